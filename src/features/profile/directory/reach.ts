/*
 * Calls a contact or opens a mail to them, and shows a message instead if the phone number is
 * empty or `zeniId` is missing or 0.
 */
import { ToastShow } from '@/core/messages/toast'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { openPlace } from '@/navigation/openPlace'
import type { Contact } from '@/services/hr/contacts/directory'

export const call = ({ phone }: Contact) =>
  phone ? OpenLinkBrowser.phoneCallHandler(phone) : ToastShow('info', 'Chưa cập nhật số điện thoại')

export const writeTo = (contact: Contact) =>
  contact.zeniId
    ? openPlace({ route: 'EditorMail', params: { listSend: [{ ...contact }] } })
    : ToastShow('info', 'Người này chưa có tài khoản để nhận thư')

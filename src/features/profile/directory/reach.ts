import { ToastShow } from '@/core/messages/toast'
import { OpenLinkBrowser } from '@/core/openLinkBrowser'
import { openPlace } from '@/navigation/openPlace'
import type { Contact } from '@/services/hr/contacts/directory'

export const call = ({ phone }: Contact) =>
  phone ? OpenLinkBrowser.phoneCallHandler(phone) : ToastShow('info', 'Chưa cập nhật số điện thoại')

export const writeTo = (contact: Contact) => openPlace({ route: 'EditorMail', params: { listSend: [{ ...contact }] } })

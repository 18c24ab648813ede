import { type ApiResult, answerOf, failureText, isRefused } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { keyStore, Storage } from '@/core/storage'
import { ownRecord } from '@/services/cache'
import { VelmoraIc } from '@/services/ic'
import type { MailboxKey, MailInfo } from '@/services/ic/mail'
import { boundActions } from '@/store'
import type { OpenedRow } from './routes'
import { type Taken, withPlaces } from './trashBuffer'

// What can be done to mails, from a list or from an open mail. Each asks the service, says how it went, tells the open
// screens through the store, and resolves to whether it worked.

/** Without the id of its `mailInfo` a mail can't get a star. */
export type KnownRow = OpenedRow & { mailInfo: Partial<MailInfo> }

const idsOf = (rows: OpenedRow[]) => rows.map(row => row.id)

async function worked(asked: Promise<ApiResult<object>>, failure = 'Có lỗi khi thực hiện, vui lòng thử lại!') {
  try {
    answerOf(await asked)
    return true
  } catch (caught) {
    ToastShow('error', failureText(caught, failure))
    // The mail may have gone on another device.
    if (isRefused(caught)) boundActions.mail.reloadDetail(true)
    return false
  }
}

/** Tells the open screens what has changed of a mail, and only that: a slow answer must not undo a later change. */
export const tellInfo = ({ id }: OpenedRow, mailInfo: Partial<MailInfo>) => boundActions.mail.infoMail({ id, mailInfo })

export const recountMails = () => boundActions.mail.reCountMail(true)

export async function starMails(rows: KnownRow[], isStarred: boolean) {
  const ids = rows.flatMap(row => row.mailInfo.id ?? [])
  if (!(await worked(VelmoraIc.statusStarMail(isStarred, ids)))) return false
  for (const row of rows) tellInfo(row, { isStarred })
  ToastShow('info', isStarred ? 'Đánh dấu sao thành công' : 'Bỏ đánh dấu sao thành công')
  return true
}

export async function markRead(rows: OpenedRow[]) {
  if (!(await worked(VelmoraIc.inter_mail_read_select(idsOf(rows))))) return false
  for (const row of rows) tellInfo(row, { isReaded: true })
  recountMails()
  ToastShow('success', 'Đã đánh dấu đọc thư')
  return true
}

const archiveTexts = {
  open: ['Đã bỏ lưu trữ cuộc trò chuyện', 'Đã lưu trữ cuộc trò chuyện'],
  one: ['Đã bỏ lưu trữ cuộc trò chuyện được chọn', 'Đã lưu trữ cuộc trò chuyện được chọn'],
  several: ['Đã bỏ lưu trữ các cuộc trò chuyện được chọn', 'Đã lưu trữ các cuộc trò chuyện được chọn'],
}

/** Takes the open mail, or the list of those selected. */
export async function archiveMails(mails: OpenedRow | OpenedRow[], isStorage: boolean, mailbox: MailboxKey) {
  const ids = idsOf([mails].flat())
  if (!(await worked(VelmoraIc.storageMail(ids, isStorage, isStorage && mailbox === 'sent?')))) return false
  boundActions.mail.storageMail({ ids, isStorage })
  recountMails()
  ToastShow('success', archiveTexts[!Array.isArray(mails) ? 'open' : ids.length > 1 ? 'several' : 'one'][+isStorage])
  return true
}

export function tellGone(rows: OpenedRow[]) {
  boundActions.mail.deleteMail({ ids: idsOf(rows) })
  recountMails()
}

/** The list that mails are taken from, and how it takes them back. It says no once it shows something else. */
export type Source = { rows: KnownRow[]; takeBack: (rows: Taken<KnownRow>[]) => boolean }

const trashBuffer = () => ownRecord<{ rows: Taken<KnownRow>[] }>(keyStore.deleteMail)

/** Into the trash, with four seconds to take it back. */
export async function trashMails(rows: OpenedRow[], source?: Source) {
  await Storage.remove(keyStore.deleteMail)
  const buffer = await trashBuffer()
  if (!(await worked(VelmoraIc.removeMail(idsOf(rows))))) return false
  await buffer.keep({ rows: withPlaces(rows as KnownRow[], source?.rows ?? []) })
  tellGone(rows)
  ToastShow({
    type: 'info',
    message: `Đã chuyển ${rows.length} thư vào thùng rác`,
    visibilityTime: 4000,
    icon: 'trash',
    buttonRightTitle: 'Hủy',
    onPressButtonRight: () => undoTrash(source),
  })
  return true
}

async function undoTrash(source?: Source) {
  const failure = 'Không thể khôi phục thư'
  const rows = (await trashBuffer()).kept?.rows
  await Storage.remove(keyStore.deleteMail)
  if (!rows?.length) return ToastShow('error', failure)
  if (!(await worked(VelmoraIc.revertMail(idsOf(rows)), failure))) return
  if (!source?.takeBack(rows)) boundActions.mail.reloadDetail(true)
  recountMails()
  ToastShow('success', `Đã khôi phục ${rows.length} thư thành công`)
}

export async function restoreMails(rows: OpenedRow[]) {
  if (!(await worked(VelmoraIc.revertMail(idsOf(rows))))) return false
  tellGone(rows)
  ToastShow('success', 'Đã khôi phục thư thành công')
  return true
}

/** For good: only what lies in the trash. */
export async function deleteMails(rows: OpenedRow[]) {
  if (!(await worked(VelmoraIc.deleteMail(idsOf(rows))))) return false
  tellGone(rows)
  ToastShow('success', 'Đã xóa thư thành công')
  return true
}

export async function emptyTrash() {
  if (!(await worked(VelmoraIc.deleteTrash()))) return false
  ToastShow('success', 'Đã làm sạch thùng rác')
  return true
}

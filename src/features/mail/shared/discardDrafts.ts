import { dataOf, failedOf, ServiceFailure } from '@/core/load/result'
import { showAlert } from '@/core/messages/alert'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraIc } from '@/services/ic'
import type { MailMessage } from '@/services/ic/mail'
import { boundActions } from '@/store'
import { recountMails, type Source, trashMails } from './mailActions'
import type { OpenedRow } from './routes'

const isSure = (warning = '') =>
  new Promise<boolean>(answer =>
    showAlert(`Thư nháp trong cuộc trò chuyện sẽ bị xóa vĩnh viễn.${warning} Bạn có chắc chắn muốn xóa không?`, [
      { text: 'Hủy', onPress: () => answer(false) },
      { text: 'Xóa', isDestructive: true, onPress: () => answer(true) },
    ]),
  )

/**
 * A draft's row carries the id of its thread, of which only the draft goes, and for good: `asksFirst` unless the user has
 * been asked. A mail that is nothing but a draft goes into the trash as any other.
 */
export async function discardDrafts(rows: OpenedRow[], source?: Source, asksFirst = false) {
  // Asking for a thread marks it read, and nobody would see what has come since the draft was left.
  const isUnread = asksFirst && rows.some(({ mailInfo }) => mailInfo?.isReaded === false)
  if (isUnread && !(await isSure(' Thư chưa đọc trong đó sẽ được đánh dấu đã đọc.'))) return false
  const threads = new Map<OpenedRow, MailMessage[]>()
  const unknown = await failedOf(rows, async row => {
    const answer = await VelmoraIc.getMailDetail(row.id, false)
    threads.set(row, dataOf(answer).message ?? [])
    return answer
  })
  const alone = rows.filter(row => threads.get(row)?.every(({ isDraft }) => isDraft))
  const answers = rows.filter(row => threads.has(row) && !alone.includes(row))
  if (answers.length && asksFirst && !isUnread && !(await isSure())) return false
  const kept = await failedOf(answers, async row => {
    const draft = threads.get(row)!.findLast(({ isDraft }) => isDraft)
    if (!draft) throw new ServiceFailure('Thư nháp này đã được gửi hoặc xóa.')
    return VelmoraIc.deletaMessageDetail(draft.id, true)
  })
  const isTrashed = !alone.length || (await trashMails(alone, source))
  const failed = [...unknown, ...kept]
  if (answers.length || failed.length) {
    boundActions.mail.reloadDetail(true)
    recountMails()
  }
  if (failed[0]) ToastShow('error', failed[0].reason)
  else if (!alone.length) ToastShow('info', 'Đã xóa thư nháp')
  return isTrashed && !failed.length
}

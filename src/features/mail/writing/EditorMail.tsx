import { useRef } from 'react'
import { isSameId } from '@/core/isSameId'
import { answerOf, dataOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import { MailForm } from './MailForm'
import { fromContact } from './recipients'
import { isDone, tell } from './refusal'
import { closing, dropDraft, failingAs, useWriting } from './useWriting'
import { emptyMail, isStarted, verifyMail } from './writtenMail'

/** A new mail. Whoever leaves it half written finds it among the drafts. */
export default function EditorMail({ route }: ScreenProps<'EditorMail'>) {
  const { me, mail, change, run, outgoing, refused } = useWriting(() => ({
    ...emptyMail,
    // The directory also knows people without an account, whom no mail reaches.
    tos: (route.params?.listSend ?? []).filter(one => one.zeniId || one.contactItemGroup).map(fromContact),
  }))
  /** A send begins with an empty draft. Every later try takes the same one, or each refusal would leave its own. */
  const draft = useRef<{ mailId: number; messageId: number }>(undefined)

  /** While the answer to a send is missing, the mail may have gone. */
  const isUnsure = useRef(false)
  async function hasGone() {
    if (!isUnsure.current) return false
    const { message } = dataOf(await VelmoraIc.getMailDetail(draft.current!.mailId, false))
    return !!message?.some(({ id, isDraft }) => isSameId(id, draft.current!.messageId) && !isDraft)
  }
  const sent = async () => closing('Gửi thư thành công')

  async function settupSendMail() {
    if (await hasGone()) return sent()
    const message = await outgoing()
    if (!draft.current) {
      const empty = { mail: { subject: '' }, message: [{ ...message, subject: '', content: '' }], userInfo: me }
      const made = dataOf(await VelmoraIc.sentMailDraft(empty, true))
      const [mailId, messageId] = [made?.mail?.id, made?.message?.[0]?.id]
      if (!mailId || !messageId) throw new ServiceFailure(failureTexts.usual)
      draft.current = { mailId, messageId }
    }
    const request = {
      mail: { subject: message.subject, id: draft.current.mailId },
      message: [{ ...message, isDraft: false, id: draft.current.messageId }],
      userInfo: me,
    }
    const send = async (consent?: { byPassWarningCount: true }) => {
      isUnsure.current = true
      const result = await VelmoraIc.sentMailCreate({ ...request, ...consent }, false)
      isUnsure.current = false
      return result
    }
    const result = await send()
    if (isDone(result)) return sent()
    const resend = () => send({ byPassWarningCount: true })
    return refused(result, { silent: 'Lỗi rồi bạn ơi !!', resend, sent })
  }

  async function saveMailDraf() {
    if (await hasGone()) return sent()
    const message = await outgoing()
    const request = {
      mail: { subject: message.subject, id: draft.current?.mailId },
      message: [{ ...message, id: draft.current?.messageId }],
      userInfo: me,
    }
    answerOf(await VelmoraIc.sentMailDraft(request, true))
    return closing('Đã lưu thư nháp')
  }

  async function cancelSendMail() {
    // Without a connection this is the only way out, so an empty draft that stays behind doesn't bar it.
    if (draft.current) await dropDraft(draft.current.messageId)
    return closing()
  }

  useBeforeLeaving(isStarted(mail) || !!draft.current, () =>
    run(isStarted(mail) ? () => failingAs('Không thể lưu thư nháp', saveMailDraf) : cancelSendMail),
  )
  return (
    <MailForm
      title="Soạn Thư"
      mail={mail}
      onChange={change}
      isBusy={run.isBusy}
      onSend={() => {
        const missing = verifyMail(mail, true)
        if (missing) tell(missing)
        else run(settupSendMail)
      }}
      question="Bạn có chắc chắn muốn xóa thư này?"
      onDiscard={() => run(cancelSendMail)}
    />
  )
}

import { useRef } from 'react'
import { answerOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { askToLeave } from '@/kit/sheets/holds'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { OutgoingMessage } from '@/services/ic/mailSending'
import { type Draft, dropDraft, fateOf, savedAnew, unsure } from './drafts'
import { MailForm } from './MailForm'
import { fromContact } from './recipients'
import { isDone, tell } from './refusal'
import { closing, failingAs, tellSentBefore, useWriting } from './useWriting'
import { emptyMail, isStarted, verifyMail } from './writtenMail'

/** A new mail. Whoever leaves it half written finds it among the drafts. */
export default function EditorMail({ route }: ScreenProps<'EditorMail'>) {
  const { me, mail, change, run, outgoing, refused } = useWriting(() => ({
    ...emptyMail,
    // The directory also knows people without an account, whom no mail reaches.
    tos: (route.params?.listSend ?? []).filter(one => one.zeniId || one.contactItemGroup).map(fromContact),
  }))
  /** A send begins with an empty draft. Every later try takes the same one, or each refusal would leave its own. */
  const draft = useRef<Draft>(undefined)
  /** The last draft that was to be saved, while its answer is missing. */
  const unconfirmed = useRef<OutgoingMessage>(undefined)
  const sentAs = useRef<string>(undefined)

  /** It may have gone although the answer got lost. One that another device has thrown away is begun anew. */
  async function hasGone() {
    const fate = draft.current && (await fateOf(draft.current))
    if (fate === 'gone') draft.current = undefined
    return fate === 'sent'
  }
  async function findUnconfirmed() {
    if (!draft.current && unconfirmed.current) draft.current = await savedAnew(unconfirmed.current)
  }
  async function saveDraft(message: OutgoingMessage) {
    await findUnconfirmed()
    unconfirmed.current = message
    const { id, mailId } = draft.current ?? {}
    const request = { mail: { subject: message.subject, id: mailId }, message: [{ ...message, id }], userInfo: me }
    const result = await VelmoraIc.sentMailDraft(request, true)
    unconfirmed.current = undefined
    const { data } = answerOf(result)
    const [newMailId, newId] = [data?.mail?.id, data?.message?.[0]?.id]
    if (newMailId && newId) draft.current = { mailId: newMailId, id: newId }
  }
  const sent = async () => closing('Gửi thư thành công')

  async function settupSendMail() {
    const message = await outgoing()
    const written = JSON.stringify(message)
    if (await hasGone()) {
      if (written === sentAs.current) return sent()
      draft.current = undefined
      return tellSentBefore()
    }
    if (!draft.current) await saveDraft({ ...message, subject: '', content: '' })
    if (!draft.current) throw new ServiceFailure(failureTexts.usual)
    const request = {
      mail: { subject: message.subject, id: draft.current.mailId },
      message: [{ ...message, isDraft: false, id: draft.current.id }],
      userInfo: me,
    }
    const send = (consent?: { byPassWarningCount: true }) => {
      sentAs.current = written
      return VelmoraIc.sentMailCreate({ ...request, ...consent }, false).catch(unsure)
    }
    const result = await send()
    if (isDone(result)) return sent()
    const resend = () => send({ byPassWarningCount: true })
    return refused(result, { silent: 'Lỗi rồi bạn ơi !!', resend, sent })
  }

  async function saveMailDraf() {
    const message = await outgoing()
    const wasSent = await hasGone()
    if (wasSent && JSON.stringify(message) === sentAs.current) return sent()
    if (wasSent) draft.current = undefined
    await saveDraft(message)
    return closing(wasSent ? 'Thư đã được gửi trước khi sửa. Đã lưu thư đã sửa thành thư nháp' : 'Đã lưu thư nháp')
  }

  async function cancelSendMail() {
    // Without a connection this is the only way out, so an empty draft that stays behind doesn't bar it.
    if (await hasGone().catch(() => false)) return closing('Thư này đã được gửi trước đó')
    await findUnconfirmed().catch(() => {})
    if (draft.current) await dropDraft(draft.current)
    return closing()
  }

  useBeforeLeaving(isStarted(mail) || !!draft.current, async goOn => {
    const isSettled = await run(
      isStarted(mail) ? () => failingAs('Không thể lưu thư nháp', saveMailDraf) : cancelSendMail,
    )
    if (!isSettled) askToLeave(goOn)
  })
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

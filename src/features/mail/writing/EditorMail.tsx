/*
 * Writes a new mail and brings it to one of three ends: sent, saved as a draft, or thrown away.
 * Each path first asks `sentBefore`, since an earlier try may have gone out although its answer
 * was lost. Sending needs a draft on the service, whose ids `saveDraft` puts into `draft` for
 * later tries to reuse. `run` carries out each path, and leaving the page saves or discards
 * through the same functions as the buttons.
 */
import { useRef, useState } from 'react'
import { answerOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { askToLeave } from '@/kit/sheets/holds'
import type { ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { OutgoingMessage } from '@/services/ic/mailSending'
import { type Draft, dropDraft, fateOf, savedAnew } from './drafts'
import { MailForm } from './MailForm'
import { canGetMail, fromContact } from './recipients'
import { isDone, tell } from './refusal'
import { closing, failingAs, savedText, tellSentBefore, useWriting } from './useWriting'
import { emptyMail, isSameMail, isStarted, verifyMail } from './writtenMail'

/** A new mail. Whoever leaves it half written finds it among the drafts. */
export default function EditorMail({ route }: ScreenProps<'EditorMail'>) {
  // Contacts passed by the route that can't get mail are dropped before the form is filled.
  const { me, mail, change, run, outgoing, send, sentBefore, refused } = useWriting(() => ({
    ...emptyMail,
    tos: (route.params?.listSend ?? []).filter(canGetMail).map(fromContact),
  }))
  // Keeps the mail of the first render, so prefilled recipients alone don't count as the user's
  // work.
  const [start] = useState(mail)
  /** A send begins with an empty draft. Every later try takes the same one, or each refusal would leave its own. */
  const draft = useRef<Draft>(undefined)
  /** The last draft that was to be saved, while its answer is missing. */
  const unconfirmed = useRef<OutgoingMessage>(undefined)

  /** One that has gone, or that another device has thrown away, can't be taken again. */
  async function checkDraft() {
    // With the ref emptied, the next `saveDraft` sends no ids and so makes a new draft.
    if (draft.current && (await fateOf(draft.current)) !== 'waiting') draft.current = undefined
  }
  async function findUnconfirmed() {
    // A lost answer may still have left a draft; finding it avoids a second one.
    if (!draft.current && unconfirmed.current) draft.current = await savedAnew(unconfirmed.current)
  }
  async function saveDraft(message: OutgoingMessage) {
    // Has to come before the next line, which overwrites the message that is searched for.
    await findUnconfirmed()
    unconfirmed.current = message
    const { id, mailId } = draft.current ?? {}
    const request = { mail: { subject: message.subject, id: mailId }, message: [{ ...message, id }], userInfo: me }
    const result = await VelmoraIc.sentMailDraft(request, true)
    // Cleared before `answerOf` can throw: a refusal is an answer too, and only a request that
    // failed without one leaves the message to be looked for.
    unconfirmed.current = undefined
    const { data } = answerOf(result)
    const [newMailId, newId] = [data?.mail?.id, data?.message?.[0]?.id]
    if (newMailId && newId) draft.current = { mailId: newMailId, id: newId }
  }
  const sent = async () => closing('Gửi thư thành công')

  async function settupSendMail() {
    const message = await outgoing()
    const before = await sentBefore(message)
    if (before === 'same') return sent()
    await checkDraft()
    if (before) return tellSentBefore()
    // Only the ids are needed here; the subject and text follow in the request below.
    if (!draft.current) await saveDraft({ ...message, subject: '', content: '' })
    if (!draft.current) throw new ServiceFailure(failureTexts.usual)
    // Held apart from the ref, so that the check on a lost answer and a resend both concern this
    // draft.
    const own = draft.current
    const request = {
      mail: { subject: message.subject, id: own.mailId },
      message: [{ ...message, isDraft: false, id: own.id }],
      userInfo: me,
    }
    // After a refusal that the user may override, the same request goes out again with the consent
    // added.
    const ask = (consent?: { byPassWarningCount: true }) =>
      send(
        message,
        async () => (await fateOf(own)) === 'sent',
        () => VelmoraIc.sentMailCreate({ ...request, ...consent }, false),
      )
    const result = await ask()
    if (isDone(result)) return sent()
    const resend = () => ask({ byPassWarningCount: true })
    return refused(result, { silent: 'Lỗi rồi bạn ơi !!', resend, sent })
  }

  async function saveMailDraf() {
    const message = await outgoing()
    const before = await sentBefore(message)
    if (before === 'same') return sent()
    await checkDraft()
    await saveDraft(message)
    return closing(savedText(!!before))
  }

  async function cancelSendMail() {
    // Without a connection this is the only way out, so an empty draft that stays behind doesn't bar it.
    if (await sentBefore().catch(() => {})) return closing('Thư này đã được gửi trước đó')
    await findUnconfirmed().catch(() => {})
    if (draft.current) await dropDraft(draft.current)
    return closing()
  }

  // A draft left by a failed send also holds the page, even if the user has emptied the form
  // since; then leaving discards it instead of saving.
  useBeforeLeaving((isStarted(mail) && !isSameMail(mail, start)) || !!draft.current, async goOn => {
    const isSettled = await run(
      isStarted(mail) ? () => failingAs('Không thể lưu thư nháp', saveMailDraf) : cancelSendMail,
    )
    // Saving or discarding failed, so the user decides whether to leave all the same.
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

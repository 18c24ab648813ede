/*
 * Writes an answer, a forward or the rest of a draft, all within an existing thread. Names missing
 * from the message are fetched first, then `Reply` fills the form and keeps that state as `start`,
 * against which the user's own work is measured. Sending splits in two: an answer goes out in one
 * request, a forward first becomes a draft and is then sent. Each path asks `sentBefore` first, so
 * that a lost answer doesn't lead to a second mail. What succeeds ends in `replacingDrafts`, which
 * removes the drafts left on the way.
 */
import { useRef, useState } from 'react'
import { type ApiResult, answerOf, dataOf, ServiceFailure } from '@/core/load/result'
import { useLoad } from '@/core/load/useLoad'
import { Screen } from '@/kit/page/Screen'
import { useBeforeLeaving } from '@/kit/page/useBeforeLeaving'
import { askToLeave } from '@/kit/sheets/holds'
import { LoadView } from '@/kit/states/LoadView'
import type { Routes, ScreenProps } from '@/navigation/routes'
import { VelmoraIc } from '@/services/ic'
import type { MailMessage } from '@/services/ic/mail'
import type { OutgoingMessage } from '@/services/ic/mailSending'
import type { TypeReply } from '../shared/routes'
import { dropDraft, fateOf, isSentIn, savedIn } from './drafts'
import { MailForm } from './MailForm'
import { ModeTitle, titleOf } from './ModeTitle'
import {
  firstContent,
  isForward,
  lacksNames,
  quotesOf,
  settupMail_Reply,
  withForwarded,
  withNames,
  withoutForwarded,
} from './prefill'
import { withOwn } from './recipients'
import { checkErrorMess, explainRefusal, isDone, messageOf, tell } from './refusal'
import {
  closing,
  type Ending,
  failingAs,
  savedText,
  tellSentBefore,
  tellTakenElsewhere,
  useWriting,
} from './useWriting'
import { isSameMail, verifyMail } from './writtenMail'

const systemFailure = 'Lỗi hệ thống, vui lòng thử lại !'

/** An answer to a message, its forwarding, or the rest of a draft. */
export default function ReplyMail({ route: { params } }: ScreenProps<'ReplyMail'>) {
  // The names have to be there before `Reply` mounts, because it takes its `start` from the first
  // fill.
  return lacksNames(params.data) ? <AfterNames {...params} /> : <Reply {...params} />
}

/**
 * Shows loading or failure under the title of the answer until the names are there.
 */
function AfterNames({ data, ...rest }: Routes['ReplyMail']) {
  const named = useLoad(async () => ({ data: await withNames(data) }), [])
  if (named.value) return <Reply {...rest} data={named.value} />
  return (
    <Screen isWhite title={titleOf(rest.typeReply)}>
      <LoadView load={named}>{() => null}</LoadView>
    </Screen>
  )
}

function Reply({ data, typeReply, isNameActive }: Routes['ReplyMail']) {
  const { me, mail, change, run, outgoing, send, isUnsure, sentBefore, refused } = useWriting(me => ({
    ...settupMail_Reply(data, typeReply, me?.zeniId),
    content: firstContent(data, typeReply),
    files: data.attachments ?? [],
  }))
  const [mode, setMode] = useState(typeReply)
  // Raised to make the editor begin anew from the mail's content.
  const [editorKey, setEditorKey] = useState(0)
  /** As the screen has filled it in: what differs from this is the user's work. */
  const [start, setStart] = useState(mail)
  /** A forward begins with a draft, which every later try takes again. */
  const forwardDraft = useRef<MailMessage>(undefined)
  /** The last draft that was to be saved, while its answer is missing. */
  const unconfirmed = useRef<OutgoingMessage>(undefined)
  /** The user has been told that another device has done something with the draft. */
  const knowsOfOther = useRef(false)
  // Stays as it is for a draft, whose title is plain text without the chooser.
  const isDraft = mode === 'editDraft'
  const isTrashed = isNameActive === 'trash?'
  // `fateOf` and `dropDraft` get the draft together with whether it was opened from the trash.
  const edited = { ...data, isTrashed }
  // A draft doesn't store its kind in `mode`, so its content tells whether it is a forward.
  const forwards = mode === 'forward' || (isDraft && isForward(data.content))
  const quotes = quotesOf(data, mode)

  function changeMode(next: TypeReply) {
    if (next === mode) return
    const prefill = settupMail_Reply(data, next, me?.zeniId)
    // Recipients that the user changed since `start` are carried over into the new mode's prefill.
    const { tos, cCs } = withOwn(prefill, mail, start)
    // Text that still equals the start was filled in by the screen, so it counts as nothing
    // written.
    const written = mail.content === start.content ? '' : mail.content
    const content = next === 'forward' ? withForwarded(written, data) : withoutForwarded(written, data)
    // What was of no use in an answer belongs to the message that is passed on.
    const missing = next === 'forward' ? (data.attachments ?? []).filter(file => !mail.files.includes(file)) : []
    // `missing` is empty unless the next mode is a forward, so going back to an answer removes no
    // file.
    const files = missing.length ? [...missing, ...mail.files] : mail.files
    change({ ...prefill, tos, cCs, content, files })
    // With written text the start becomes empty, so the text goes on counting as the user's.
    // Otherwise the new prefill is the start and leaving won't save it.
    setStart({ ...start, ...prefill, content: written ? '' : content })
    // Without a change of text the editor is left alone, as a new key would restart it.
    if (content !== mail.content) setEditorKey(editorKey + 1)
    setMode(next)
  }

  async function inThread() {
    const message = await outgoing()
    // An answer takes the thread's subject; a draft keeps the one in the form.
    return { ...message, mailId: data.mailId, subject: isDraft ? message.subject : data.subject }
  }

  // Gives undefined when nothing is unconfirmed and also when the lookup fails, so a missing
  // connection doesn't stop the caller.
  const savedUnconfirmed = async () =>
    unconfirmed.current && savedIn(data.mailId, unconfirmed.current).catch(() => undefined)

  /** The drafts that earlier attempts have left. */
  async function dropAttempts() {
    for (const draft of [forwardDraft.current, await savedUnconfirmed()]) if (draft) await dropDraft(draft)
  }

  /** What has been sent or saved is a new message: the drafts that led to it go. */
  async function replacingDrafts(toast: string) {
    // Comes after the send or save has succeeded, so a failure before it leaves the earlier drafts
    // in place.
    await dropAttempts()
    // A draft that can't be removed doesn't undo the success: the page closes and the toast
    // mentions it.
    const staysBehind = isDraft && !(await dropDraft(edited))
    return closing(staysBehind ? `${toast}, nhưng chưa xóa được thư nháp cũ` : toast)
  }

  async function sendMail() {
    // Checked until the user has been told once; the next press skips this and sends.
    if (isDraft && !knowsOfOther.current && (await fateOf(edited)) !== 'waiting') {
      knowsOfOther.current = true
      return tellTakenElsewhere()
    }
    return forwards ? setupNewMail() : settupReplyMail()
  }

  async function settupReplyMail() {
    const written = await inThread()
    const before = await sentBefore(written)
    // "same" means this very mail has gone, so only the cleaning up is left. Another earlier
    // version is reported instead.
    if (before) return before === 'same' ? replacingDrafts('Đã gửi thư thành công') : tellSentBefore()
    const message = { ...written, from: { ...written.from, name: me?.fullName }, quotes }
    // After a lost answer, the thread itself shows whether the message arrived.
    const hasGone = () => isSentIn(data.mailId, message)
    const result = await send(written, hasGone, () =>
      VelmoraIc.PostreplyMailDraft({ message, userInfo: me }, false, false),
    )
    if (isDone(result)) return replacingDrafts('Đã gửi thư thành công')
    // A refused answer may still carry the id of a message the service has stored. The resend then
    // sends that one; without an id it posts the answer again.
    const id = (result as { data?: { id?: number } } | undefined)?.data?.id
    const again = { message: { ...message, id }, userInfo: me, byPassWarningCount: true }
    return refused(result, {
      silent: 'Lỗi !',
      resend: () =>
        send(
          written,
          hasGone,
          async (): Promise<ApiResult<object>> =>
            id ? VelmoraIc.sentMailCreate(again, false) : VelmoraIc.PostreplyMailDraft(again, false, false),
        ),
      sent: () => replacingDrafts('Gửi thư thành công'),
    })
  }

  // Runs a second time with `true` once the user has agreed. The draft of the first round is
  // reused if it was made.
  async function setupNewMail(byPassWarningCount = false): Promise<Ending> {
    /** So many recipients may need the user's consent, or be too many. */
    const asked = async (result: ApiResult<object>) => {
      const message = messageOf(result)
      // A message that consent can't settle ends as an ordinary failure.
      if (!checkErrorMess(message)) throw new ServiceFailure(message || systemFailure)
      await explainRefusal(message, () => run(() => setupNewMail(true)))
      // The form stays open while the question is put; agreeing starts a new run.
      return { closes: false }
    }
    const written = await inThread()
    const before = await sentBefore(written)
    if (before) return before === 'same' ? replacingDrafts('Gửi thư thành công') : tellSentBefore()
    const from = { ...written.from, name: me?.fullName, email: me?.email }
    const message = { ...written, from, quotes }
    if (!forwardDraft.current) {
      const made = await VelmoraIc.fwdMail_draft({ message, userInfo: me, byPassWarningCount }, true)
      // Looked at before `dataOf`, since the question about recipients can already come at this
      // step, when no draft exists yet.
      if (checkErrorMess(messageOf(made))) return asked(made)
      forwardDraft.current = dataOf(made)
    }
    // Kept as a constant because `hasGone` may clear the ref.
    const draft = forwardDraft.current
    const { id, subject, mailId, quotes: quoted } = draft
    // The draft's own id, subject, thread and quotes replace those of the form, while recipients,
    // text and files stay as written now.
    const forward = { ...message, id, subject, mailId, quotes: quoted ?? [] }
    const request = { message: forward, userInfo: me, ...(byPassWarningCount && { byPassWarningCount }) }
    const hasGone = async () => {
      const isSent = (await fateOf(draft)) === 'sent'
      // Once sent, the draft is the mail itself. Left in the ref, `dropAttempts` would delete it.
      if (isSent) forwardDraft.current = undefined
      return isSent
    }
    const result = await send(written, hasGone, () => VelmoraIc.ForwardMail(request, false))
    if (!isDone(result)) return asked(result)
    // For the same reason as in `hasGone`: what comes next drops whatever the ref still holds.
    forwardDraft.current = undefined
    return replacingDrafts('Gửi thư thành công')
  }

  async function saveMailDraf() {
    const written = await inThread()
    const before = await sentBefore(written)
    if (before === 'same') return replacingDrafts('Gửi thư thành công')
    const message = { ...written, quotes }
    // Looked up before the ref is overwritten with the new message.
    const former = await savedUnconfirmed()
    unconfirmed.current = message
    const result = await VelmoraIc.PostreplyMailDraft({ message, userInfo: me }, true, isTrashed)
    // Emptied before a refusal can throw, since a refused save leaves nothing to look for.
    unconfirmed.current = undefined
    answerOf(result)
    // The former copy goes only after the new one is saved, so one of them exists throughout.
    if (former) await dropDraft(former)
    return replacingDrafts(savedText(!!before))
  }

  async function checkTypeCancel() {
    if (await sentBefore().catch(() => {})) return replacingDrafts('Thư này đã được gửi trước đó')
    // The opened draft goes first; if that fails, the page stays with an error and the other
    // drafts aren't touched.
    if (isDraft && !(await dropDraft(edited))) throw new ServiceFailure(systemFailure)
    await dropAttempts()
    return closing(isDraft ? 'Đã xóa thư nháp' : undefined)
  }

  // The original's attachments are in `start.files`, so those that a forward brings back don't
  // count as the user's.
  const hasOwnFile = mail.files.some(file => !start.files.includes(file))
  // A draft is saved after any change. An answer needs text or an added file as well, so changed
  // recipients alone are let go.
  const isWorthKeeping = !isSameMail(mail, start) && (isDraft || !!mail.content || hasOwnFile)
  // A send whose outcome is unknown or still running also holds the page, even if nothing is worth
  // saving.
  useBeforeLeaving(isWorthKeeping || isUnsure || run.isBusy, async goOn => {
    const isSaved = await run(() => failingAs('Không thể lưu thư nháp', saveMailDraf))
    // There has to be a way out without a connection too, or when the thread is gone.
    if (!isSaved) askToLeave(goOn)
  })

  return (
    <MailForm
      title={isDraft ? titleOf(mode) : <ModeTitle mode={mode} disabled={run.isBusy} onChange={changeMode} />}
      mail={mail}
      onChange={change}
      isSubjectFixed={!isDraft || forwards}
      body={{ key: editorKey, autoFocus: mode === 'forward' ? 'start' : 'end' }}
      isBusy={run.isBusy}
      onSend={() => {
        const missing = verifyMail(mail)
        if (missing) tell(missing)
        else run(sendMail)
      }}
      question="Bạn có chắc chắn muốn bỏ thư nháp này?"
      onDiscard={() => run(checkTypeCancel)}
    />
  )
}

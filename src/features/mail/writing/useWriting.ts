import { useInsertionEffect, useRef, useState } from 'react'
import { type ApiResult, failureTexts, isLost, ServiceFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ToastShow } from '@/core/messages/toast'
import { finish } from '@/navigation/navigate'
import { isNew, uploadOrFail } from '@/services/files/upload'
import type { Colleague } from '@/services/hr/employee'
import { MailRecipientType } from '@/services/ic/mail'
import { boundActions, useAppState } from '@/store'
import { checkListUser } from './recipients'
import { explainRefusal, isDone, messageOf, tell } from './refusal'
import type { WrittenMail } from './writtenMail'

/** How a step has ended: the screen closes, with a toast if there is one, or it stays with all that is in it. */
export type Ending = { closes: boolean; toast?: string }
export const closing = (toast?: string): Ending => ({ closes: true, toast })

/** Whatever goes wrong in `work` is said in these words. */
export const failingAs = <Value>(text: string, work: () => Promise<Value>) =>
  work().catch((): never => {
    throw new ServiceFailure(text)
  })

/** The lists and the thread behind the form show whether a mail has gone whose confirmation got lost. */
function unsure(caught: unknown): never {
  if (!isLost(caught)) throw caught
  boundActions.mail.reloadDetail(true)
  throw new ServiceFailure(failureTexts.unsure)
}

/** A send whose answer got lost had arrived, and the text has changed since. */
export function tellSentBefore(): Ending {
  tell('Thư đã được gửi với nội dung trước khi sửa. Bấm gửi lần nữa nếu bạn muốn gửi thêm thư đã sửa.')
  return { closes: false }
}

export const savedText = (wasSentBefore: boolean) =>
  wasSentBefore ? 'Thư đã được gửi trước khi sửa. Đã lưu thư đã sửa thành thư nháp' : 'Đã lưu thư nháp'

export function tellTakenElsewhere(): Ending {
  tell('Thư nháp này đã được gửi, sửa hoặc xóa trên thiết bị khác. Bấm gửi lần nữa nếu bạn vẫn muốn gửi.')
  boundActions.mail.reloadDetail(true)
  return { closes: false }
}

/** A mail that is being written. Sending, saving and discarding all go through `run`, so only one runs at a time. */
export function useWriting(start: (me: Colleague | null) => WrittenMail) {
  const me = useAppState(state => state.app.colleague)
  const [mail, setMail] = useState(() => start(me))
  /** A phone that falls behind tells of the last words and of the press on "Gửi" before it draws either. */
  const latest = useRef(mail)
  const change = (part: Partial<WrittenMail>) => {
    latest.current = { ...latest.current, ...part }
    setMail(latest.current)
  }
  const run = useAction((step: () => Promise<Ending>) => step(), {
    onSaved: ({ toast }) => {
      if (!toast) return
      ToastShow('info', toast)
      boundActions.mail.reloadDetail(true)
    },
    onDone: ({ closes }) => closes && finish(),
  })

  const isOpen = useRef(true)
  useInsertionEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
    }
  }, [])

  /** The message as the service takes it. Its files go up once, however often it is tried. */
  async function outgoing() {
    const { files } = latest.current
    const attachments = await uploadOrFail(files)
    // Whoever leaves while a large file goes up has been told that nothing is kept.
    if (!isOpen.current) throw new ServiceFailure('Thư chưa được gửi vì bạn đã thoát.')
    if (files.some(isNew)) change({ files: attachments })
    const mail = latest.current
    return {
      attachments,
      from: { id: me!.zeniId, type: MailRecipientType.user },
      content: mail.content,
      subject: mail.subject,
      tos: checkListUser(mail.tos),
      cCs: checkListUser(mail.cCs),
    }
  }

  /** The last send, while its answer is missing. */
  const sending = useRef<{ written: string; hasGone: () => Promise<boolean> }>(undefined)

  async function send<Answer>(written: object, hasGone: () => Promise<boolean>, ask: () => Promise<Answer>) {
    sending.current = { written: JSON.stringify(written), hasGone }
    const result = await ask().catch(unsure)
    sending.current = undefined
    return result
  }

  /** Whether the last send has arrived although its answer got lost: as it is written now, or as it was then. */
  async function sentBefore(written?: object) {
    const last = sending.current
    if (!(await last?.hasGone())) return
    sending.current = undefined
    return last!.written === JSON.stringify(written) ? 'same' : 'other'
  }

  /** After a send that failed. `resend` waives the service's warning, and is asked only with the user's consent. */
  async function refused(
    result: ApiResult<object>,
    { silent, resend, sent }: { silent: string; resend: () => Promise<ApiResult<object>>; sent: () => Promise<Ending> },
  ): Promise<Ending> {
    const message = messageOf(result)
    if (!message) throw new ServiceFailure(silent)
    // The thread may have gone on another device.
    boundActions.mail.reloadDetail(true)
    const reSendMail = async () => {
      const again = await resend()
      if (isDone(again)) return sent()
      throw new ServiceFailure(`Có lỗi xảy ra. ${again ? JSON.stringify(again.error) : ''}`)
    }
    await explainRefusal(message, () => run(reSendMail))
    return { closes: false }
  }

  return { me, mail, change, run, outgoing, send, isUnsure: !!sending.current, sentBefore, refused }
}

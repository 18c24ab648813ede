import { useRef, useState } from 'react'
import { answerOf, dataOf, failureTexts, ServiceFailure, stopAtFailure } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { formatDate } from '@/core/time/formatTime'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import type { Option } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { ReasonSheet } from '@/record/page/ReasonSheet'
import { VelmoraTask } from '@/services/tasks'
import type { CampaignTicket } from '@/services/tasks/campaignTicket'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions } from '@/store'
import { DEADLINE_PATTERN } from '../shared/payload'
import { isFnish, Status } from '../shared/statuses'
import { isCancellable } from '../shared/ticketRights'

const isUnderway = (status: number) => !isFnish(status)

/** What is read before a ticket is ended or reopened. With a reopening the rating goes too. */
const readIn = ({ ticket_Status, name, content, priority, plan_End_At, result }: CampaignTicket) =>
  JSON.stringify([
    ticket_Status,
    name,
    content,
    priority,
    formatDate(plan_End_At, DEADLINE_PATTERN),
    result?.resultMark?.mark,
  ])

/** `from` and `to`: the statuses that a ticket may have before and after. */
const modes = {
  note: {
    status: Status.cancelled,
    from: isCancellable,
    to: (status: number) => status === Status.cancelled,
    title: 'Hủy phiếu',
    color: colors.text.negative,
    verb: 'huỷ',
    success: 'Đã hủy phiếu thành công',
  },
  reject: {
    status: Status.refused,
    from: isUnderway,
    to: (status: number) => status === Status.refused,
    title: 'Từ chối xử lý',
    color: colors.text.accent,
    verb: 'từ chối',
    success: 'Đã từ chối phiếu thành công',
  },
  reopen: {
    status: Status.reopen,
    from: (status: number) => status === Status.completed,
    to: isUnderway,
    title: 'Mở lại phiếu',
    color: colors.text.accent,
    verb: '',
    success: undefined,
  },
}

/** Cancelling ("note"), refusing or reopening a ticket: the line among a detail's options, and the question it opens. */
export function useModalOption(
  mode: keyof typeof modes,
  id: string,
  shown: CampaignTicket | undefined,
  reload: () => Promise<unknown>,
) {
  const { status, from, to, title, color, verb, success } = modes[mode]
  const [isOpen, setIsOpen] = useState(false)
  // Where the change went through and only its answer or the reason got lost, the next try sends only the reason.
  const isTried = useRef(false)
  const send = useAction(
    async (reason?: string) => {
      try {
        const now = dataOf(await rootOf(VelmoraTask.getTaskById(id)).catch(stopAtFailure))!
        if (!isTried.current || !to(now.ticket_Status)) {
          // A colleague has left nothing to ask: the page beneath says so.
          if (!from(now.ticket_Status)) setIsOpen(false)
          if (!shown || readIn(now) !== readIn(shown) || !from(now.ticket_Status))
            throw new ServiceFailure(failureTexts.quicker, 409)
          isTried.current = true
          answerOf(await rootOf(VelmoraTask.changeTicketStatus(id, status)))
        }
        return await rootOf(VelmoraTask.updateActiveStatusOfTask(id, reason))
      } finally {
        // Also after a failure: the answer may have got lost, or a colleague was quicker.
        boundActions.mainTen.getMaintenReload(true)
        await reload()
      }
    },
    { success, failure: failureTexts.system },
  )
  const ask = () => {
    isTried.current = false
    setIsOpen(true)
  }
  const option: Option = { title, color, onPress: ask }
  const opening = { isOpen, onClose: () => setIsOpen(false) }
  const sheet =
    mode === 'reopen' ? (
      <ConfirmSheet
        {...opening}
        title={title}
        text="Kết quả xử lý trước đó sẽ bị xoá. Bạn có muốn tiếp tục mở lại?"
        confirmText="Xác nhận"
        cancelText="Huỷ"
        onConfirm={() => send()}
      />
    ) : (
      <ReasonSheet
        {...opening}
        question={`Bạn có chắc chắn muốn ${verb} phiếu yêu cầu này?`}
        label={`Lý do ${verb}`}
        placeholder={`Nhập lý do ${verb}`}
        rule={{ maxLength: 300, allowsBlanks: true }}
        onConfirm={send}
      />
    )
  return { option, sheet }
}

import { useRef, useState } from 'react'
import { answerOf, failureTexts } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import type { Option } from '@/kit/sheets/OptionSheet'
import { colors } from '@/kit/tokens'
import { ReasonSheet } from '@/record/page/ReasonSheet'
import { VelmoraTask } from '@/services/tasks'
import { rootOf } from '@/services/transport/graphqlResult'
import { boundActions } from '@/store'
import { Status } from '../shared/statuses'

const modes = {
  note: {
    status: Status.cancelled,
    title: 'Hủy phiếu',
    color: colors.text.negative,
    verb: 'huỷ',
    success: 'Đã hủy phiếu thành công',
  },
  reject: {
    status: Status.refused,
    title: 'Từ chối xử lý',
    color: colors.text.accent,
    verb: 'từ chối',
    success: 'Đã từ chối phiếu thành công',
  },
  reopen: { status: Status.reopen, title: 'Mở lại phiếu', color: colors.text.accent, verb: '', success: undefined },
}

/** Cancelling ("note"), refusing or reopening a ticket: the line among a detail's options, and the question it opens. */
export function useModalOption(mode: keyof typeof modes, id: string, reload: () => Promise<unknown>) {
  const { status, title, color, verb, success } = modes[mode]
  const [isOpen, setIsOpen] = useState(false)
  // When only the reason got lost, the next try sends only the reason: the service changes no closed ticket.
  const isChanged = useRef(false)
  const send = useAction(
    async (reason?: string) => {
      if (!isChanged.current) answerOf(await rootOf(VelmoraTask.changeTicketStatus(id, status)))
      isChanged.current = true
      try {
        return await rootOf(VelmoraTask.updateActiveStatusOfTask(id, reason))
      } finally {
        boundActions.mainTen.getMaintenReload(true)
        await reload()
      }
    },
    { success, failure: failureTexts.system, onRefused: () => isChanged.current || reload() },
  )
  const ask = () => {
    isChanged.current = false
    setIsOpen(true)
  }
  const option: Option = { title, color, onPress: ask }
  const shown = { isOpen, onClose: () => setIsOpen(false) }
  const sheet =
    mode === 'reopen' ? (
      <ConfirmSheet
        {...shown}
        title={title}
        text="Kết quả xử lý trước đó sẽ bị xoá. Bạn có muốn tiếp tục mở lại?"
        confirmText="Xác nhận"
        cancelText="Huỷ"
        onConfirm={() => send()}
      />
    ) : (
      <ReasonSheet
        {...shown}
        question={`Bạn có chắc chắn muốn ${verb} phiếu yêu cầu này?`}
        label={`Lý do ${verb}`}
        placeholder={`Nhập lý do ${verb}`}
        rule={{ maxLength: 300, allowsBlanks: true }}
        onConfirm={send}
      />
    )
  return { option, sheet }
}

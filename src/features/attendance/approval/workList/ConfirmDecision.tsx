import { type ReactNode, useState } from 'react'
import { ConfirmSheet } from '@/kit/sheets/ConfirmSheet'
import { EApproveStatus } from '@/services/hr/attendance/approval'

/** Which decision waits for its confirmation. It is kept while the sheet leaves, so that its words stay. */
export function useDecision() {
  const [asked, setAsked] = useState<{ status: number; isOpen: boolean }>({ status: 0, isOpen: false })
  return {
    ...asked,
    ask: (status: number) => setAsked({ status, isOpen: true }),
    close: () => setAsked(old => ({ ...old, isOpen: false })),
  }
}

type ConfirmDecisionProps = {
  decision: ReturnType<typeof useDecision>
  isMany?: boolean
  onConfirm: (status: number) => unknown
  children?: ReactNode
}

export function ConfirmDecision({ decision, isMany, onConfirm, children }: ConfirmDecisionProps) {
  const isReject = decision.status === EApproveStatus.reject
  const manyText = isReject
    ? 'Bạn có chắc chắn muốn từ chối duyệt những phiếu chấm công này?'
    : 'Bạn có chắc chắn muốn duyệt những phiếu chấm công này?'
  return (
    <ConfirmSheet
      isOpen={decision.isOpen}
      onClose={decision.close}
      title={isReject ? 'Từ chối duyệt công' : 'Xác nhận duyệt công'}
      text={isMany ? manyText : manyText.replace('những ', '')}
      confirmText={isReject ? 'Từ chối' : 'Duyệt'}
      isDestructive={isReject}
      onConfirm={() => onConfirm(decision.status)}
    >
      {children}
    </ConfirmSheet>
  )
}

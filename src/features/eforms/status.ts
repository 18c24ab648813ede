import { formatDate } from '@/core/time/formatTime'
import { colors } from '@/kit/tokens'
import { type EformAction, EformActionType, EformStatus } from '@/services/eform/eform'

export type StatusIcon = 'eform_Delete' | 'eform_Wait' | 'eform_Complet' | 'eform_Reject'
type State = { icon?: StatusIcon; color: string; title: string }

/** The title for an approval, then for a completion. Words take a darker shade than their icon, to be read on white. */
const states: Record<number, [icon: StatusIcon, color: string, approval: string, completion: string]> = {
  [EformStatus.draft]: ['eform_Delete', colors.text.tertiary, 'Nháp', 'Nháp'],
  [EformStatus.waiting]: ['eform_Wait', colors.orange80, 'Đang chờ xét duyệt', 'Đang chờ hoàn tất'],
  [EformStatus.done]: ['eform_Complet', '#1D7859', 'Đã duyệt', 'Đã hoàn tất'],
  [EformStatus.rejected]: ['eform_Reject', colors.red, 'Đã từ chối', 'Đã từ chối'],
}

/** `kind` is one of `EformActionType`, and selects the wording. */
export function getIconStatus(status: number, kind: number): State {
  const state = states[status]
  if (!state || ![1, 2, 4, 5].includes(kind)) return { color: colors.baseWhite, title: '' }
  const [icon, color, approval, completion] = state
  return { icon, color, title: kind === EformActionType.approval ? approval : completion }
}

/** What administrators confirm, they approve or reject, so it reads like any approval; the rest is completed. */
export const kindOf = (type: number) =>
  type === EformActionType.approval || type === EformActionType.administration
    ? EformActionType.approval
    : EformActionType.completion

export const momentText = (time?: string) => formatDate(time, 'DD/MM/YYYY [lúc] HH:mm')

/** How far an action has come: who decided and when, or whom it waits for and until when. */
export function getStatusView(action: EformAction): State & { userId?: number | null; time: string } {
  const { approvedByUser, rejectedByUser, decidedAt } = action.approved ?? {}
  const view = (status: number, userId?: number | null, time?: string) => ({
    ...getIconStatus(status, kindOf(action.type)),
    userId,
    time: momentText(time),
  })
  if (rejectedByUser) return view(EformStatus.rejected, rejectedByUser, decidedAt)
  if (approvedByUser || action.isDone) return view(EformStatus.done, approvedByUser, decidedAt)
  if (action.isCurrentWaiting) return view(EformStatus.waiting, action.handlerId, action.deadline)
  return { icon: 'eform_Wait', color: colors.text.tertiary, title: 'Chưa xử lý', time: '' }
}

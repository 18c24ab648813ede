import { formatLocalTime } from '@/core/time/formatTime'
import { type FormFilter, initialDataFilter } from '@/services/tavro/constants'
import { EActionStatus } from '@/services/tavro/enums'
import type { FlowProcessInfo } from '@/services/tavro/flow'
import { onFilterFlowsAndActions } from '../engine/actions'
import type { Range } from './period'

/** A flow keeps its record, so that its rounds can be offered. */
export type Option = { id: string | number; name: string; note?: string; isHeading?: boolean; flow?: FlowProcessInfo }
export type ListKey = Exclude<keyof FormFilter, keyof Range>
/** The filter with the names of what is chosen. The service gets the ids. */
export type Criteria = Record<ListKey, Option[]> & Range

export const noCriteria = initialDataFilter as Record<ListKey, never[]> & Range

export type ListField = {
  key: ListKey
  label: string
  /** What is searched, in a field that can be. */
  placeHolder?: string
  /** Heads the whole list, under what is chosen. */
  allTitle?: string
  needsFlow?: boolean
}

export const listFields: ListField[] = [
  { key: 'personInCharges', label: 'Người đề xuất', placeHolder: 'Tìm nhân viên', allTitle: 'Tất cả nhân viên' },
  { key: 'departmentInCharges', label: 'Đơn vị', placeHolder: 'Tìm đơn vị', allTitle: 'Tất cả đơn vị' },
  { key: 'flowIds', label: 'Quy trình', placeHolder: 'Tìm quy trình', allTitle: 'Tất cả quy trình' },
  { key: 'currentActionIds', label: 'Vòng hiện tại', placeHolder: 'Tìm vòng', needsFlow: true },
  { key: 'actionStatusIds', label: 'Trạng thái vòng', needsFlow: true },
]

export const statusOptions: Option[] = [
  { id: EActionStatus.valid, name: 'Chờ xác nhận' },
  { id: EActionStatus.confirmed, name: 'Đã xác nhận' },
  { id: EActionStatus.rejected, name: 'Đã từ chối' },
  { id: EActionStatus.waitingResponse, name: 'Đang chờ tiến hành' },
  { id: EActionStatus.responseError, name: 'Có lỗi khi tiến hành' },
  { id: EActionStatus.actionFlowSuccess, name: 'Đã tạo phiếu tiếp theo' },
  { id: EActionStatus.actionFlowFail, name: 'Không tạo được phiếu tiếp theo' },
]

export const roundOptions = (flows: Option[]): Option[] =>
  onFilterFlowsAndActions(flows.flatMap(({ flow }) => flow ?? [])).map(({ id, title, isDisabled }) => ({
    id,
    name: title,
    isHeading: isDisabled,
  }))

/** Rounds leave with their flow, and statuses with the last flow. */
export function withChosen(criteria: Criteria, key: ListKey, chosen: Option[]): Criteria {
  if (key !== 'flowIds') return { ...criteria, [key]: chosen }
  const rounds = roundOptions(chosen).filter(({ isHeading }) => !isHeading)
  return {
    ...criteria,
    flowIds: chosen,
    currentActionIds: criteria.currentActionIds.filter(({ id }) => rounds.some(round => round.id === id)),
    actionStatusIds: chosen.length ? criteria.actionStatusIds : [],
  }
}

export const without = (criteria: Criteria, key: ListKey | 'createdAt'): Criteria =>
  key === 'createdAt' ? { ...criteria, createdAtFrom: '', createdAtTo: '' } : withChosen(criteria, key, [])

export const rangeText = ({ createdAtFrom: from, createdAtTo: to }: Range) =>
  from && to ? [from, to].map(time => formatLocalTime(time, 'DD/MM/YYYY HH:mm', true)).join(' - ') : ''

/** One entry for each criterion that is set. */
export const summaryOf = (criteria: Criteria) =>
  [
    ...listFields.map(({ key, label }) => ({ key, label, detail: criteria[key].length })),
    { key: 'createdAt' as const, label: 'Ngày tạo', detail: rangeText(criteria) },
  ].filter(({ detail }) => detail)

/** Nothing without a criterion; with one, every field. */
export function filterOf(criteria: Criteria): Partial<FormFilter> {
  if (!summaryOf(criteria).length) return {}
  const { createdAtFrom, createdAtTo } = criteria
  const ids = Object.fromEntries(listFields.map(({ key }) => [key, criteria[key].map(({ id }) => id)]))
  return { ...ids, createdAtFrom, createdAtTo }
}

import { isSameId } from '@/core/isSameId'
import type { Id } from '@/services/hr/employee'
import { ctStatusDeadline, EConfirmation, ERMConclusionInternalType, partnerTypes } from '@/services/tasks/risk/codes'
import type { RMConclusion, RMExplanation, RMPerson } from '@/services/tasks/risk/records'
import { checkDeadline } from '@/services/tasks/risk/rules'
import { orderState, orderStatus } from '../shared/orderStatus'
import type { ConclusionRow } from './feature'

const { responsibilityInformation, responConfirm, responConfirmDealine, deprtResponConfirm } = EConfirmation

/** One row for each department, and for each kind of partner, with all of its rows. The ticket's own stay as they are. */
export function groupConclusions(rows: RMConclusion[]): ConclusionRow[] {
  const groups = new Map<string, RMConclusion[]>()
  for (const row of rows) {
    const whose = row.partnerType ? `partner ${row.partnerType}` : `department ${row.departmentId}`
    groups.set(whose, [...(groups.get(whose) ?? []), row])
  }
  return [...groups.values()].map(child => ({ ...child[0]!, child }))
}

/** Departments have a name. Of partners several may share a section, which their kind names. */
export const titleOf = ({ partnerType, departmentName }: RMConclusion) =>
  partnerTypes.find(({ key }) => key === partnerType)?.value ?? departmentName ?? 'Đối tác ngoài'
export const partnerNames = ({ child, ...row }: ConclusionRow) =>
  row.partnerType ? [...new Set((child ?? [row]).flatMap(({ departmentName }) => departmentName ?? []))].join(', ') : ''

/** Whether a row waits for what the department knows of the responsibility: one of `EConfirmation`, or 0. */
export function confirmationOf(row: RMConclusion, allowHandleDeparts: Id[], now?: number) {
  if (row.responsibilityInformation) return responsibilityInformation
  if (!row.request) return 0
  if (!allowHandleDeparts.some(id => isSameId(id, row.departmentId))) return deprtResponConfirm
  return checkDeadline(1, row.request.deadline, now) ? responConfirmDealine : responConfirm
}
export type Confirmation = ReturnType<typeof confirmationOf>

/** The user's department owes an answer, even if it is too late for one. */
export const isAskedFor = (rows: RMConclusion[], allowHandleDeparts: Id[]) =>
  rows.some(row => {
    const state = confirmationOf(row, allowHandleDeparts)
    return state === responConfirm || state === responConfirmDealine
  })

/** What the conclusion says of an order's explanation. */
export function explanationStatus(explanation: RMExplanation | undefined, now?: number) {
  if (!explanation) return undefined
  const state = orderState(explanation, now)
  const last = explanation.results?.at(-1)
  if (state !== ctStatusDeadline.askForExplanationError || last?.isReject) return orderStatus[state]
  // Asked for again, but nothing was rejected: what the department said still stands.
  if (typeof last?.isConfirmResponsibility !== 'boolean') return undefined
  return orderStatus[last.isConfirmResponsibility ? ctStatusDeadline.agreeError : ctStatusDeadline.doNotAgreeError]
}

type LiabilityAnswer = {
  responsibilityInformation: NonNullable<RMConclusion['responsibilityInformation']>
  /** Left out, the whole department is responsible. */
  persons?: RMPerson[]
}

/** The rows for which one answer counts: where it covers all orders, the whole group's. */
export const coveredRows = (row: ConclusionRow, isPeculiarity: boolean | undefined): RMConclusion[] =>
  (isPeculiarity && row.child) || [row]

/** The rows as they are sent back. */
export function answeredRows(
  rows: ConclusionRow[],
  isPeculiarity: boolean | undefined,
  { responsibilityInformation, persons }: LiabilityAnswer,
): RMConclusion[] {
  const whose = persons
    ? { responsibilityPersons: persons }
    : {
        conclusionInternalType: ERMConclusionInternalType.DEPARTMENT,
        ...(!isPeculiarity && { responsibilityPersons: [] }),
      }
  return rows.map(({ child, ...one }) => ({ ...one, ...whose, responsibilityInformation }))
}

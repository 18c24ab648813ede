import { isSameId } from '@/core/isSameId'
import { timeOn } from '@/core/time/formatTime'
import { placesOf } from '@/services/files/attachment'
import {
  DROPDOWN_SCHEDULE_TYPE,
  EOvertimeStatus,
  type OvertimeConfig,
  type OvertimeTicket,
  overtimeTotal,
} from '@/services/hr/overtime'
import { clockText, dateOf, dayOf, movedTime } from './period'

/** What the approver has changed. */
export type Edits = Partial<
  Pick<OvertimeTicket, 'scheduleId' | 'typeApproveOT' | 'typeOT' | 'signDate'> &
    Record<'approvedFrom' | 'approvedTo', string>
>

/** What an approval would grant: what an earlier stage approved, or else what was asked for, with the edits. */
export function approvedValues(ticket: OvertimeTicket, edits: Edits = {}, config?: OvertimeConfig) {
  const { approvedFrom, approvedTo, approvedTotal, relaxTime, scheduleId, typeApproveOT, typeOT, salaryRate } = ticket
  const values = {
    ...(approvedFrom && approvedTo
      ? { approvedFrom, approvedTo, approvedTotal }
      : { approvedFrom: ticket.from, approvedTo: ticket.to, approvedTotal: ticket.actualTotal }),
    ...{ relaxTime, scheduleId, typeApproveOT, typeOT, salaryRate, signDate: ticket.signDate },
    ...edits,
  }
  if (edits.approvedFrom || edits.approvedTo) {
    const [from, to] = [dateOf(values.approvedFrom), dateOf(values.approvedTo)]
    const counted = overtimeTotal(from, to, config?.configTimeRelax, relaxTime, 1)
    Object.assign(values, { relaxTime: counted.relaxTime, approvedTotal: counted.total })
  }
  if (config && (edits.scheduleId || edits.typeApproveOT || edits.typeOT)) {
    values.salaryRate = config.configSalaryOTs?.find(({ id }) => isSameId(id, values.typeOT))?.value
  }
  return values
}
export type ApprovedValues = ReturnType<typeof approvedValues>

/** Nothing is left of a change that was taken back. */
export function isEdited(ticket: OvertimeTicket, edits: Edits) {
  const before: Edits = approvedValues(ticket)
  return Object.entries(edits).some(([name, value]) => value !== before[name as keyof Edits])
}

/** What a decision is about. Followers may change beside it. */
export const decidedIn = ({ status, approveRounds, from, to, approvedFrom, approvedTo, ...asked }: OvertimeTicket) => [
  ...[status, ...(approveRounds ?? []).map(round => round.status)],
  ...[from, to, approvedFrom, approvedTo, asked.signDate, asked.scheduleId, asked.relaxTime, asked.actualTotal],
  ...[asked.typeReason, asked.reasonDetail, asked.note, placesOf(asked.files)],
]

/** The same on a card, which shows no files: the lists may not know them. */
export const decidedInCard = (ticket: OvertimeTicket) => decidedIn({ ...ticket, files: [] })

/** All that saving the form replaces. */
export const writtenIn = (ticket: OvertimeTicket) => [
  ...decidedIn(ticket),
  ticket.followers?.map(one => one.employeeId ?? one.employee?.id),
]

/** Another day for the ticket. Its times go along, as it is them that are paid. */
export function editsOnDay({ signDate, approvedFrom, approvedTo }: ApprovedValues, day: string): Edits {
  const [from, to] = [approvedFrom, approvedTo].map(time => movedTime(time, dayOf(signDate), day))
  return { signDate: timeOn(day, clockText(signDate, 'HH:mm')), approvedFrom: from, approvedTo: to }
}

/** Unlike the employee, an approver may grant no time at all. */
export const isInOrder = ({ approvedFrom, approvedTo }: Pick<ApprovedValues, 'approvedFrom' | 'approvedTo'>) =>
  dateOf(approvedFrom) <= dateOf(approvedTo)

export const compensationsOf = ({ isTypeApproveSalary, isTypeApproveLeave }: OvertimeTicket) =>
  DROPDOWN_SCHEDULE_TYPE.filter(({ id }) => (id === 1 ? isTypeApproveSalary : isTypeApproveLeave))

/** The whole ticket goes back. Only a manager's approval carries other values. */
export const decisionBody = (ticket: OvertimeTicket, status: number, note: string, values: ApprovedValues) => ({
  ...ticket,
  ...(status === EOvertimeStatus.approved && ticket.isShowButtonManager && values),
  approveNote: note.trim() || null,
  status,
})

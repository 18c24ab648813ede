import type { Colleague, Id } from '@/services/hr/employee'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'

/** A store or zone that was chosen; `name` is its `department_Name`. */
export type ChosenUnit = Pick<TicketEntity, 'department_Id'> & Partial<TicketEntity> & { name?: string }
/** An employee that was chosen. */
export type ChosenPerson = Pick<Colleague, 'zeniId' | 'fullName'> & Partial<Colleague>

/** What a list of check-lists is narrowed to. */
export type CheckListFilter = {
  listTypeCheck?: { id: Id; name?: string }[]
  /** When the check-list was made. */
  timeLine?: { timeFrom?: string; timeTo?: string } | null
  listZoneCheck?: ChosenUnit[]
  listDepartCheck?: ChosenUnit[]
  listPersonCheck?: ChosenPerson[]
  /** `statusExpired`: one of `EStatusExpired`. */
  listExpCheck?: { id?: Id; name: string; statusExpired: number }[]
  /** `statusPoint`: one of `EStatusPoint`. */
  listStatusPoint?: { id?: Id; name: string; statusPoint: number }[]
  listUserCheck?: { id: Id; zeniId: Id; name: string }[]
}

/** `id` is what is sent, `name` what the filter shows. */
export type Choice = { id: Id; name: string }

/** What a list of failed checks is narrowed to. */
export type IssueFilter = {
  status?: Choice[]
  /** 1 late, 2 in time. */
  procesStatus?: Choice[]
  dateTime?: { fromDate?: string | null; toDate?: string | null }
  zones?: Choice[]
  stores?: Choice[]
  /** Handlers. */
  user?: Choice[]
  creator?: Choice[]
  resultApproved?: Choice | null
  assignerType?: number | null
  listPersonEmp?: ChosenPerson[]
  template?: Choice | null
  templateGroup?: Choice | null
  /** The tab of `EIssueTabTypeEmployee` for which the list made this filter. */
  typeTabFocus?: number
}

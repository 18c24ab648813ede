import { isSameId } from '../../../core/isSameId.ts'
import { type Done, get, gives, type Page, post } from '../../transport/operation.ts'
import type { Named } from '../attendance/shift.ts'
import type { Id } from '../employee.ts'

export const EShiftTicketStatus = { ASKED: 0, ACCEPTED: 1, REFUSED: 2, EXPIRED: 3, CANCELLED: 4, CHANGED: 5 } as const
/** In place of a target shift. */
export const noTargetShift = -1

export type TicketPerson = { zeniId?: Id; fullName?: string; jobtitleName?: string }
/** Local text without a zone, as in the schedules. */
export type TicketShift = { startDate: string; endDate: string }

/** One employee hands a shift to a colleague, with or without taking one of theirs. */
export type ShiftChangeTicket = {
  id: number
  /** The number that people see. */
  ticketId: string
  status: number
  departmentName?: string
  user?: TicketPerson | null
  userIsChanged?: TicketPerson | null
  shift?: TicketShift | null
  shiftIsChanged?: TicketShift | null
  note?: string
  rejectReason?: string
  createdAt?: string
  updatedAt?: string
  /** The approver who decided. */
  empUpdatedBy?: TicketPerson | null
  approvers?: TicketPerson[] | null
}

export type NewShiftTicket = {
  departmentId: number
  note: string
  shiftId: number
  shiftIdChanged: number
  userIdChanged: number
}
export type ShiftTicketStep = { id: number; status: number; rejectReason?: string }

/** In which parts somebody may act on a ticket now. An expired one can still be answered. */
export function rightsOn({ status, user, userIsChanged, approvers }: ShiftChangeTicket, zeniId: Id | undefined) {
  const isMe = (person: TicketPerson | null | undefined) => !!zeniId && isSameId(person?.zeniId, zeniId)
  const { ASKED, ACCEPTED, EXPIRED } = EShiftTicketStatus
  return {
    canCancel: status === ASKED && isMe(user),
    canAnswer: (status === ASKED || status === EXPIRED) && isMe(userIsChanged),
    canDecide: status === ACCEPTED && !!approvers?.some(isMe),
  }
}

/** The list that has a ticket: 0, asked by the user; 1, asked of them; 2, theirs to approve. */
export const tabOf = ({ user, userIsChanged }: ShiftChangeTicket, zeniId: Id | undefined) =>
  isSameId(user?.zeniId, zeniId) ? 0 : isSameId(userIsChanged?.zeniId, zeniId) ? 1 : 2

export const shiftTicketOperations = {
  /** `tab` as `tabOf` names it. */
  getShiftTickets: get(
    'hr',
    '/shiftTicket/getShiftTickets',
    (tab: number, page: number) => ({ tab, page, page_size: 20 }),
    gives<Page<ShiftChangeTicket>>,
  ),
  getShiftTicket: get('hr', '/shiftTicket/getShiftTicket', (id: Id) => ({ id }), gives<{ data: ShiftChangeTicket }>),
  /** The user's own store, and those to which they are lent. */
  getShiftChangeStores: get('hr', '/shiftTicket/getShiftChangeStores', () => ({}), gives<{ data: Named[] }>),
  getShiftChangeColleagues: get(
    'hr',
    '/shiftTicket/getShiftChangeColleagues',
    (departmentId: number) => ({ departmentId }),
    gives<{ data: (Named & { jobtitleName?: string })[] }>,
  ),
  /** The shifts that can be handed over: the user's, or a colleague's. */
  shift_arrange_timeworking: get(
    'hr',
    '/schedule/shift_arrange_timeworking',
    (departmentId: number, employeeId?: number) => ({ departmentId, employeeId }),
    gives<{ data: { id: number; start: string; end: string }[] }>,
  ),
  shift_arrange_tiket: post('hr', '/shiftTicket/shift_arrange_tiket', (body: NewShiftTicket) => body, gives<Done>),
  U_shift_arrange_tiket_status: post(
    'hr',
    '/shiftTicket/U_shift_arrange_tiket_status',
    (body: ShiftTicketStep) => body,
    gives<Done>,
  ),
}

/*
 * Holds the tickets with which two people change shifts, and the rules for who may change what.
 * `colleaguesFor` and `comingShifts` give the choices, and `obstacleTo` tests a chosen pair
 * against the rota as it stands now. The sample tickets are made through these same rules, so they
 * depend on the rows in `distributions`.
 */
import { EEmployeeWorkingStatus } from '../../../src/services/hr/employee.ts'
import { EShiftTicketStatus as Status, type TicketShift } from '../../../src/services/hr/shifts/shiftTicket.ts'
import { collection } from '../../collection.ts'
import { type Person, people } from '../../company.ts'
import { dateAgo, minutesAgo } from '../../time.ts'
import { clockOfUtc, departmentOf, localText } from '../attendance/shifts.ts'
import { type Assignment, distributions, isPlanned } from './rota.ts'
import { spanOfAssignment } from './schedule.ts'

/** People are employee ids; `source` and `target` are rows of `distributions`, with their times when it was asked. */
export type Ticket = {
  id: number
  status: number
  departmentId: number
  requesterId: number
  colleagueId: number
  /**
   * The shift the requester gives away. Once the change is made, its row belongs to the colleague.
   */
  source: TicketShift & { id: number }
  /**
   * Absent when the colleague takes over the shift without giving one in return.
   */
  target?: TicketShift & { id: number }
  note: string
  createdAt: string
  updatedAt: string
  deciderId?: number
  /**
   * Can be missing on a refused ticket, as can `deciderId`.
   */
  rejectReason?: string
}

/**
 * Copies the times as text, so the ticket keeps them even if the row changes later.
 */
export function ticketShift(row: Assignment) {
  const { start, end } = spanOfAssignment(row)
  return { id: row.id, startDate: localText(start), endDate: localText(end) }
}

const shiftsOf = (who: Person) =>
  distributions.all().filter(row => row.employeeId === who.id && row.shift && isPlanned(row))

/** Those that haven't begun, the next one first. */
export const comingShifts = (who: Person, departmentId?: number) =>
  shiftsOf(who)
    .filter(row => (!departmentId || row.departmentId === departmentId) && spanOfAssignment(row).start > clockOfUtc())
    .sort((one, other) => +spanOfAssignment(one).start - +spanOfAssignment(other).start)

/** The managers let sellers and cashiers stand in for each other. */
const standIns = ['Nhân viên bán hàng', 'Thu ngân']
/**
 * Sellers and cashiers both come out as the first entry of `standIns`, which makes them equal in
 * `colleaguesFor`; other titles only match themselves.
 */
const tradeOf = ({ mainPosition }: Person) =>
  standIns.includes(mainPosition?.jobtitleName ?? '') ? standIns[0] : mainPosition?.jobtitleName

export const colleaguesFor = (me: Person, departmentId: number) =>
  people
    .all()
    .filter(who => who.id !== me.id && departmentOf(who).id === departmentId && tradeOf(who) === tradeOf(me))
    .filter(who => who.mainPosition?.status === EEmployeeWorkingStatus.working)

function clashes(who: Person, taken?: Assignment, given?: Assignment) {
  if (!taken) return false
  const { start, end } = spanOfAssignment(taken)
  // The shift given away no longer counts, so a late shift can be taken on the day of the day
  // shift it replaces. It is recognised by identity: `given` must be the row from `distributions`,
  // not a copy. Shifts that only meet don't clash.
  return shiftsOf(who)
    .filter(row => row !== given)
    .map(spanOfAssignment)
    .some(own => own.start < end && own.end > start)
}

/** Why two people can't change these shifts now, if they can't. */
export function obstacleTo(requester: Person, colleague: Person, source: Assignment, target?: Assignment) {
  // Rows may have been reassigned since the ticket was written, so ownership is checked first.
  if (source.employeeId !== requester.id || (target && target.employeeId !== colleague.id))
    return 'Ca đã được xếp cho người khác'
  // A shift that starts at this very moment already counts as past.
  if ([source, target].some(row => row && spanOfAssignment(row).start <= clockOfUtc()))
    return 'Không được đổi các ca trong quá khứ'
  // Each side is tested with what it takes and without what it gives. If there is no target, the
  // requester takes nothing and can't clash.
  if (clashes(colleague, source, target)) return `${colleague.fullName} đã có ca trùng giờ với ca nguồn`
  if (clashes(requester, target, source)) return `${requester.fullName} đã có ca trùng giờ với ca đích`
}

function seeds() {
  const an = people.all()[0]!
  const [first, second, third, fourth] = colleaguesFor(an, 211) as [Person, Person, Person, Person]
  // `freeShifts` skips rows held by pending tickets in this list, so each `add` depends on the
  // calls before it.
  const made: Ticket[] = []
  // An's next days stay free for whoever tries the form.
  const freeShifts = (who: Person) =>
    comingShifts(who, 211)
      .filter(row => row.applyDay > dateAgo(who === an ? -9 : -4))
      .filter(
        row => !made.some(one => one.status <= Status.ACCEPTED && [one.source.id, one.target?.id].includes(row.id)),
      )
  const add = (status: number, from: Person, to: Person, hasTarget: boolean, note: string, more?: Partial<Ticket>) => {
    // What has been changed stands the other way round in the rota.
    const [giver, taker] = status === Status.CHANGED ? [to, from] : [from, to]
    // Tries the giver's earliest shifts first. Without a target, the single undefined stands in
    // for the taker's shifts, so one search serves both cases.
    const pair = freeShifts(giver)
      .flatMap(source => (hasTarget ? freeShifts(taker) : [undefined]).map(target => ({ source, target })))
      .find(({ source, target }) => source.shift !== target?.shift && !obstacleTo(giver, taker, source, target))
    // When no pair fits, the sample is left out and the next one gets its id.
    if (!pair) return
    // In minutes: the first pending ticket is 190 old, while a fifth one past ACCEPTED is 5 × 700
    // = 3500. If that one expired, its update lies 3500 - 2880 = 620 minutes back; with fewer
    // tickets before it, the update could fall in the future.
    const age = (made.length + 1) * (status <= Status.ACCEPTED ? 190 : 700)
    made.push({
      id: 120 - made.length,
      status,
      departmentId: 211,
      requesterId: from.id,
      colleagueId: to.id,
      source: ticketShift(pair.source),
      target: pair.target && ticketShift(pair.target),
      note,
      createdAt: minutesAgo(age),
      updatedAt: minutesAgo(status === Status.EXPIRED ? age - answerMinutes : status ? age - 95 : age),
      ...more,
    })
  }
  const byBinh = { deciderId: people.all()[1]!.id }
  add(Status.ASKED, second, an, true, 'Hôm đó mình phải đưa mẹ đi khám, An đổi giúp mình nhé.')
  add(Status.ASKED, an, third, true, 'Mình có lịch thi buổi sáng.')
  add(Status.ACCEPTED, an, second, false, 'Nhà có giỗ, nhờ bạn làm thay.')
  add(Status.ACCEPTED, third, first, true, 'Hai em đã thống nhất với nhau.')
  add(Status.EXPIRED, fourth, an, false, 'Bạn nhận giúp mình ca này được không?')
  add(Status.CHANGED, an, first, true, 'Đổi để về quê cuối tuần.', byBinh)
  add(Status.REFUSED, an, fourth, true, 'Mình bận việc riêng.', {
    ...byBinh,
    rejectReason: 'Ca này cần người cũ trực.',
  })
  add(Status.REFUSED, third, an, false, '')
  add(Status.CANCELLED, an, second, true, 'Đổi ca đi học thêm.')
  return made
}

/** A colleague has two days to answer. */
export const answerMinutes = 48 * 60
/**
 * `seeds` reads `answerMinutes`, so that constant must be set before the seeds first run.
 */
export const tickets = collection<Ticket>(seeds)

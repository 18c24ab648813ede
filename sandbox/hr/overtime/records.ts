/*
 * Builds the sandbox's overtime tickets and carries them through up to three approval rounds. A
 * new ticket starts as waiting, with its rounds laid out by `roundsFor`; `roundDue` finds the
 * round to settle next, `decidersOf` finds who can settle it, and `decide` records the outcome and
 * moves the ticket's status on. The seeded tickets go the same way: each story's decisions are
 * replayed in order, so rounds and status agree. `signUps` joins hand-written tickets, a generated
 * series and one ticket for each overtime already clocked.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import {
  type ApproveRound,
  EOvertimeStatus,
  type OvertimePerson,
  type OvertimeTicket,
  overtimeTotal,
  type SignUp,
} from '../../../src/services/hr/overtime.ts'
import { collection } from '../../collection.ts'
import { seedThreads } from '../../comment.ts'
import { jobTitles, type Person, people } from '../../company.ts'
import { dateAgo, daysAgo } from '../../time.ts'
import { overtimes } from '../attendance/records.ts'
import { clockOfLocal, clockOfUtc } from '../attendance/shifts.ts'
import { employeeBy } from '../attendance/work.ts'
import { approversOf } from '../leave/records.ts'

const { waiting, approved, rejected, cancelled, firstPassed, secondPassed } = EOvertimeStatus

export const breakSteps = [
  { toHour: 4, relaxHour: 0.5 },
  { toHour: 8, relaxHour: 1 },
]
export const overtimeTypes = [
  { id: 1, name: 'Ngày thường', value: 1.5 },
  { id: 2, name: 'Ngày nghỉ hằng tuần', value: 2 },
  { id: 3, name: 'Ngày lễ, Tết', value: 3 },
  { id: 4, name: 'Không quy đổi', value: 0 },
]

export const named = ({ id, zeniId, userId, fullName }: Person): OvertimePerson => ({ id, zeniId, userId, fullName })

/**
 * Title ids are taken as positions in `jobTitles` counted from 1, so reordering that list moves
 * this id. A name not found would give -1 + 1 = 0, which `roundDue` takes for no title at all.
 */
const confirmingTitle = jobTitles.indexOf('Trưởng phòng Nhân sự') + 1

/** Only overtime outside the plan needs the upper manager. */
export function roundsFor(who: Person, scheduleId: number): ApproveRound[] {
  // Takes the first approver of each role and drops roles that have none, so the first two found
  // become `direct` and `upper`. Without a manager, the admin's approver moves up into the first
  // round.
  const [direct, upper] = ['manager', 'admin', 'hr_api.admin'].flatMap(role => approversOf(who, role).slice(0, 1))
  const round = (order: number, name: string, approver?: Person): ApproveRound => ({
    status: waiting,
    approverId: approver?.id ?? null,
    approver: approver ? named(approver) : null,
    configRound: { order, name, jobtitleId: order === 3 ? confirmingTitle : null },
  })
  // The third round names no person, only a title. A second round without an approver has neither,
  // so `roundDue` passes over it and it stays waiting even on an approved ticket.
  return [round(1, 'Vòng 1', direct), round(2, 'Vòng 2', scheduleId === 2 ? upper : undefined), round(3, 'Vòng 3')]
}

/**
 * Gives the first waiting round that somebody can settle, or undefined once the ticket is closed.
 * The status check matters after a rejection, which leaves the later rounds waiting.
 */
export const roundDue = ({ status, approveRounds }: OvertimeTicket) =>
  [approved, rejected, cancelled].includes(status)
    ? undefined
    : approveRounds!.find(round => round.status === waiting && (round.approverId || round.configRound?.jobtitleId))

/**
 * A named approver is the sole decider. Otherwise whoever holds the round's title may decide, in a
 * main or an acting position.
 */
export const decidersOf = (round: ApproveRound | undefined) =>
  people
    .all()
    .filter(({ id, mainPosition, actingPositions = [] }) =>
      round?.approverId
        ? id === round.approverId
        : [mainPosition, ...actingPositions!].some(at => at && at.jobtitleId === round?.configRound?.jobtitleId),
    )

/** Settles the stage that is due, and with it the ticket's status. */
export function decide(ticket: OvertimeTicket, by: Person, status: number, note: string | null, at: string) {
  // The caller must make sure that a round is due: with none, `Object.assign` below throws on
  // undefined.
  const round = roundDue(ticket)!
  // This must come before the status is worked out, because `roundDue` is asked again below and
  // has to see this round as settled. In a round known by title alone, the decider now becomes its
  // approver.
  Object.assign(round, { status, approverId: by.id, approver: named(by), approverNote: note, approverDate: at })
  Object.assign(ticket, { updatedBy: by.zeniId, updatedAt: at })
  if (status === rejected) ticket.status = rejected
  else {
    // With schedule 1, approving round 1 gives `firstPassed`, and round 3 comes next since round 2
    // has no approver; approving that leaves nothing due and gives `approved`. With schedule 2 and
    // an upper approver, `secondPassed` comes in between.
    ticket.status = !roundDue(ticket) ? approved : round.configRound?.order === 1 ? firstPassed : secondPassed
    ticket.approvedDate = at
    ticket.approveNote = note ?? ticket.approveNote
    // The approved hours default to those signed up for, and hours already set by an earlier
    // approval are kept.
    ticket.approvedFrom ??= ticket.from
    ticket.approvedTo ??= ticket.to
    ticket.approvedTotal ??= ticket.actualTotal
  }
}

/**
 * The sign-up is spread first, so the fields below win over anything of the same name in it.
 */
export const newTicket = (id: number, who: Person, signUp: SignUp, at: string): OvertimeTicket => ({
  ...signUp,
  id,
  status: waiting,
  employee: named(who),
  approveRounds: roundsFor(who, signUp.scheduleId),
  isTypeApproveSalary: true,
  isTypeApproveLeave: true,
  commentToken: `overtime-${id}`,
  createdBy: who.zeniId,
  createdAt: at,
  updatedBy: who.zeniId,
  updatedAt: at,
})

/** That many days ago, or as far from the month's end: the lists open on the current month. */
function agoInMonth(days: number) {
  // On the 10th of a 30-day month, 3 stays 3, while 13 becomes 13 - 30 = -17: seventeen days
  // ahead, the 27th.
  const today = clockOfLocal(dateAgo(0))
  return days < today.date() ? days : days - today.daysInMonth()
}

type Story = Partial<SignUp> & { decisions?: [status: number, note?: string][]; isCancelled?: boolean }

function ticket(id: number, who: Person, ago: number, from: string, to: string, story: Story) {
  const { decisions = [], isCancelled, ...more } = story
  // Times are zero-padded, so they compare correctly as text. From 22:00 to 02:00 the end is the
  // smaller, and so falls on the following day, `ago - 1`.
  const [start, end] = [daysAgo(ago, from), daysAgo(to < from ? ago - 1 : ago, to)]
  const { relaxTime, total } = overtimeTotal(new Date(start), new Date(end), breakSteps, 0, 2)
  // Signed the day before the overtime, or yesterday when the overtime is today or still ahead, so
  // that no ticket is created in the future.
  const signed = Math.max(ago, 0) + 1
  const made = newTicket(
    id,
    who,
    {
      ...{ employeeId: who.id, scheduleId: 1, signDate: start, from: start, to: end, relaxTime, actualTotal: total },
      ...{ typeReason: 11, reasonDetail: '', note: '', followers: [], files: [], ...more },
    },
    daysAgo(signed, '09:15'),
  )
  // Decisions fall on the signing day at 11:30, 13:30, 15:30 and so on; the hour pattern holds for
  // at most five. One that finds no decider is not recorded: `confirmed` has three approvals, but
  // a schedule 1 ticket is closed after two.
  for (const [index, [status, note = null]] of decisions.entries()) {
    const by = decidersOf(roundDue(made))[0]
    if (by) decide(made, by, status, note, daysAgo(signed, `1${index * 2 + 1}:30`))
    if (status === approved) Object.assign(made, { typeApproveOT: 1, typeOT: 1, salaryRate: 1.5 })
  }
  if (isCancelled) Object.assign(made, { status: cancelled, updatedAt: daysAgo(signed, '10:05') })
  return made
}

const person = (index: number) => people.all()[index]!
const following = (...indexes: number[]) =>
  indexes.map(person).map(one => ({ employeeId: one.id, employee: named(one) }))
const confirmed: Story['decisions'] = [[approved, 'Đồng ý, nhớ chấm công đủ hai đầu.'], [approved], [approved]]
const works: Story[] = [
  { typeReason: 3, reasonDetail: 'Kiểm kê quầy mỹ phẩm cuối kỳ' },
  { typeReason: 2, reasonDetail: 'Nhận và xếp hàng về kho' },
  { typeReason: 4, reasonDetail: 'Trang trí cửa hàng cho đợt khuyến mãi' },
  {},
  { typeReason: 8, reasonDetail: 'Tủ mát hỏng, phải chuyển hàng sang kho lạnh', scheduleId: 2 },
]

export const signUps = collection<OvertimeTicket>(() => {
  const an = person(0)
  const file = { name: 'Kế hoạch kiểm kê.pdf', url: `${serviceOrigin('static')}/documents/handover.pdf`, size: 126_000 }
  const staff = [8, 22, 36, 50, 1, 4].map(person)
  const fates: Story['decisions'][] = [[], confirmed, [[approved]], [], [[rejected, 'Ca này đã đủ người.']]]
  // In the generated series, fates repeat every five tickets while the work shifts by one more
  // after each five, so that a reason isn't tied to one outcome: tickets 0 and 5 share a fate but
  // not a reason. Every seventh runs overnight.
  return [
    ticket(2401, an, agoInMonth(1), '17:30', '21:30', {
      ...works[0],
      note: 'Em ở lại cùng chị Ánh đếm quầy mỹ phẩm và quầy sữa, sau đó nhập số liệu lên hệ thống trước khi đóng cửa.',
      followers: following(8, 22, 36, 50),
      files: [file],
    }),
    ticket(2402, an, agoInMonth(3), '18:00', '21:00', {
      ...works[1],
      decisions: [[approved, 'Xong trước 21:00 nhé.']],
    }),
    ticket(2403, an, agoInMonth(7), '17:30', '21:45', { ...works[2], decisions: confirmed, followers: following(8) }),
    ticket(2404, an, agoInMonth(11), '18:00', '20:00', {
      ...works[4],
      decisions: [[approved], [rejected, 'Đội bảo trì đã nhận việc này.']],
    }),
    ticket(2405, an, agoInMonth(13), '18:00', '19:30', { typeReason: 7, reasonDetail: 'Họp ca', isCancelled: true }),
    ...Array.from({ length: 24 }, (_, i) =>
      ticket(2410 + i, staff[i % 6]!, agoInMonth(i + 2), i % 7 ? '18:00' : '22:00', i % 7 ? `2${i % 3}:30` : '02:00', {
        ...works[(i + Math.floor(i / 5)) % 5],
        decisions: fates[i % 5],
      }),
    ),
    // What was clocked had been signed up for.
    ...overtimes.all().map(({ id, employeeId, from, to, relaxTime, actualTotal }) => {
      const [start, end] = [clockOfUtc(from), clockOfUtc(to)]
      const ago = clockOfLocal(dateAgo(0)).diff(start.startOf('day'), 'day')
      // The clocked break and total replace those that `ticket` computes, as the story is spread
      // last there.
      const story = { ...works[1], relaxTime, actualTotal, decisions: confirmed }
      return ticket(id, employeeBy(employeeId)!, ago, start.format('HH:mm'), end.format('HH:mm'), story)
    }),
  ]
})

// The key has to equal the ticket's `commentToken`, here that of ticket 2401.
seedThreads(() => ({
  'overtime-2401': [
    { by: 'An', text: 'Anh xem giúp em phiếu này nhé @Bình' },
    { by: 'Bình', text: '↳Để anh xem lại lịch ca rồi duyệt.' },
  ],
}))

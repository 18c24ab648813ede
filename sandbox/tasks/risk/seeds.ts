/*
 * Builds the risk tickets of the sandbox: 18 from written seeds, 3301 to 3318, and 26 closed older
 * ones, 3201 to 3226. `ticketOf` makes the orders first, has each department explain them through
 * `explanationsOf` and `resultsOf`, and adds a conclusion if the seed wants one. Dates are
 * relative to today and largely derive from the ticket's age and each department's days until its
 * deadline, so a new seed has to choose numbers that fit each other. Ids follow from the position
 * in the list, and the comment threads at the end refer to them.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import { ERMRiskType as Risk, statusHandlingTicket } from '../../../src/services/tasks/risk/codes.ts'
import type {
  RMExplanation,
  RMHandleableDepartment,
  RMIncidentRow,
  RMResult,
  RMTicket,
} from '../../../src/services/tasks/risk/records.ts'
import { checkGroupIncident, isMultiOrder, isPeculiarity } from '../../../src/services/tasks/risk/rules.ts'
import { collection } from '../../collection.ts'
import { seedThreads } from '../../comment.ts'
import { departments, people, samplePeople } from '../../company.ts'
import { daysAgo, inDays, minutesAgo } from '../../time.ts'
import { conclusionOf } from './conclusions.ts'
import { ordersOf, staffOf, stories } from './incidents.ts'

const { unexplained, explained, askForExplanation } = statusHandlingTicket
/**
 * These are the statuses of a ticket as a whole. The ones above belong to a department's part and
 * to single orders; the two scales must not be mixed.
 */
const [waiting, handling, complete] = [1, 2, 4]

/** Who sorts the tickets on arrival. */
export const riskTeams = [
  { id: 1, name: 'Rủi ro Miền Nam' },
  { id: 2, name: 'Rủi ro Miền Bắc' },
  { id: 3, name: 'Đối soát và thu hồi' },
]

const file = (name: string, path: string) => ({ name, url: `${serviceOrigin('static')}/${path}`, size: 48_000 })

/** Departments answer before their deadline: `since` days ago it was over. `age`: days since the ticket was opened. */
type Times = { since: number; age: number }

/**
 * `status` decides whether there is an answer, and `n` which kind. Counted back from `since`, a
 * rejected answer is 4 days old, its rejection 2 and the latest answer 1, so the list runs from
 * oldest to newest.
 */
function resultsOf(departmentId: number, status: number, riskType: number, n: number, times: Times): RMResult[] {
  // Odd and even n take different members of the staff; a department with nobody at that place
  // borrows a sample person.
  const by = staffOf(departmentId)[n % 2] ?? samplePeople()[1]!
  // In this group an answer also says whether the department accepts responsibility. For other
  // risk types the field is left out altogether.
  const isAgreed = checkGroupIncident(riskType) === 2
  const result = (content: string, days: number): RMResult => ({
    content: `<p>${content}</p>`,
    createdBy: by.zeniId,
    createdAt: daysAgo(times.since + days, '16:40'),
    attachments: [],
  })
  const rejected: RMResult = {
    ...result('Hàng đã giao đúng quy trình, cửa hàng không giữ lại đơn nào.', 4),
    ...(isAgreed && { isConfirmResponsibility: false }),
    isReject: true,
    rejectedBy: samplePeople()[4]!.zeniId,
    rejectedAt: daysAgo(times.since + 2, '09:15'),
    reason: '<p>Chưa có <b>biên bản bàn giao</b>. Nhờ bộ phận bổ sung và giải trình lại.</p>',
    reasonAttachments: [file('Mẫu biên bản.pdf', 'documents/handover.pdf')],
  }
  if (status === unexplained) return []
  // Asked again: the rejected answer stands alone, with no newer one after it.
  if (status === askForExplanation) return [rejected]
  // Accepting responsibility needs no explanation. `content` is emptied again because `result('')`
  // would leave an empty paragraph in it.
  if (isAgreed && n % 3 === 0) {
    return [{ ...result('', 1), content: '', isConfirmResponsibility: true }]
  }
  const last = {
    ...result('Đã xem lại camera: hàng được bàn giao cho ca sau lúc 18 giờ, có ảnh kèm theo.', 1),
    attachments: [file('Tại quầy.png', 'pictures/shop.png')],
    ...(isAgreed && { isConfirmResponsibility: false }),
  }
  // The rejected answer dates from `since` + 4 days ago, so a younger ticket would have been
  // answered before it was opened. With since 1 and age 5, as for department 221 in 3303, it falls
  // on the opening day, after the opening at 08:20.
  return n % 3 === 1 && times.age > 4 ? [rejected, last] : [last]
}

/** The department's orders: some of them may already have come further than the department as a whole. */
function explanationsOf(part: RMHandleableDepartment, orders: RMIncidentRow[], times: Times): RMExplanation[] {
  const { departmentId, riskType = 0, status, deadline } = part
  return orders.map((order, n) => {
    // Even if the department still owes an answer, its second, fifth and eighth order and so on
    // count as explained. With two orders or fewer, all share the department's status.
    const isAhead = isMultiOrder(riskType) && orders.length > 2 && n % 3 === 1
    const own = isAhead ? explained : status
    // Where `isPeculiarity` holds, a fixed 2 replaces n, so all orders get the same author and the
    // same text. In an explained part, 2 passes by both the acceptance and the second round and
    // gives one plain answer.
    return {
      id: `${part.id}-${n + 1}`,
      orderCode: order.orderCode,
      status: own,
      deadline,
      results: resultsOf(Number(departmentId), own, riskType, isPeculiarity(riskType) ? 2 : n, times),
    }
  })
}

/** `dueIn`: days until the deadline, which has passed when they are negative. */
type Part = [departmentId: number, status: number, dueIn: number]
/**
 * Fields left out get their defaults in `ticketOf`: status handling, one order, no parts, and the
 * followers at places 0 and 1.
 */
type Seed = {
  riskType: number
  status?: number
  age: number
  orders?: number
  parts?: Part[]
  /** Places among the people who can sign in. */
  followers?: number[]
  /** With a conclusion; "asks" where departments are to add something to it. */
  concludes?: 'plain' | 'asks'
  changes?: Partial<RMTicket>
}

function ticketOf(id: number, seed: Seed): RMTicket {
  const { riskType, status = handling, age, orders: count = 1, parts = [], followers = [0, 1], concludes } = seed
  const code = `RR${id}`
  // Soon after the departments had to answer.
  const concluded = concludes === 'plain' ? -(parts[0]?.[2] ?? -2) - 1 : 2
  // Made once and shared, because the form, the explanations and the conclusion have to speak of
  // the same orders. The order of `parts` counts: the first department gets about two thirds of
  // them.
  const orders = ordersOf(
    id,
    riskType,
    count,
    parts.map(([at]) => at),
    age,
  )
  const creator = people.all()[13]!
  // `resultsOf` and `conclusionOf` pick the same place 4, so one person asks, rejects, takes notes
  // and concludes. Changing it here alone would split these roles.
  const inCharge = samplePeople()[4]!
  const handleableDepartments = parts.map(([departmentId, partStatus, dueIn]): RMHandleableDepartment => {
    // The id joins ticket and department: 3301 and 211 give 3301211. It stays unique as long as
    // department ids are below 1000 and a ticket names a department once.
    const part = {
      id: id * 1000 + departmentId,
      ticketId: id,
      departmentId,
      departmentName: departments.find(departmentId)?.name,
      riskType,
      status: partStatus,
      deadline: inDays(dueIn, '17:30'),
      commentToken: `rmTicket-${id}-${departmentId}`,
      receiveByZeniId: inCharge.zeniId,
      createdAt: daysAgo(age, '14:10'),
      description:
        departmentId === 221
          ? undefined
          : '<p>Nhờ bộ phận kiểm tra từng đơn, <b>gửi ảnh hoặc biên bản</b> nếu không đồng ý.</p>',
      descriptionAttachments: departmentId === 211 ? [file('Danh sách đối soát.pdf', 'documents/contract.pdf')] : [],
    }
    // In group 2 a department explains just its own orders, otherwise each one explains the whole
    // list. With own orders, a part listed third would have nothing to explain, since `ordersOf`
    // spreads them over the first two.
    const own = checkGroupIncident(riskType) === 2
    // `since` is 4 for a deadline 4 days ago and 0 for one still ahead; without the lower bound,
    // answers to a future deadline could be dated in the future.
    return {
      ...part,
      explanations: explanationsOf(
        part,
        orders.filter(({ department }) => !own || department?.departmentId === departmentId),
        { since: Math.max(0, -dueIn), age },
      ),
    }
  })
  // The spread of `conclusionOf` has to follow the empty `conclusion`, or its rows would be lost.
  // A plain conclusion comes one day after the first part's deadline: in 3311, due 12 days ago, it
  // is 11 days old. Spreading false, 0 or undefined adds nothing, which is how optional fields
  // stay out. Notes go back 3 days, hence the age above 2; they are deliberately out of date
  // order, and `days` also serves as index into their texts. At age 0 the ticket was opened 90
  // minutes ago and updated 50 minutes ago.
  return {
    id,
    code,
    status,
    priority: 1 + (id % 3),
    updatedAt: concludes ? daysAgo(concluded, '15:40') : age > 1 ? daysAgo(age - 1, '08:05') : minutesAgo(50),
    formData: {
      riskType,
      content: stories[riskType],
      attachments: riskType === Risk.CRACKY ? [file('Thùng hàng.png', 'pictures/shop.png')] : [],
      dataTable: orders,
    },
    ...(riskType === Risk.CRACKY && { damageRate: { rate: 30 } }),
    noteContent:
      age > 2 && status !== waiting
        ? [3, 1, 2].map(days => ({
            createdBy: inCharge.zeniId,
            createdAt: daysAgo(days, '11:25'),
            description: [
              '',
              '<p>Đã nhận thêm ảnh từ kho trung chuyển.</p>',
              '<p>Đã liên hệ người gửi để xác nhận giá trị hàng.</p>',
              '<p>Đã tiếp nhận và gửi cho các bộ phận liên quan.</p>',
            ][days],
            attachments: days === 1 ? [file('Ảnh kho.png', 'pictures/office.png')] : [],
          }))
        : [],
    packageCreating: {
      user_Id: creator.zeniId,
      user_Code: creator.userId,
      user_Name: creator.fullName,
      jobtitle_Name: creator.mainPosition?.jobtitleName,
      department_Name: creator.mainPosition?.departmentName,
      startedAt: age ? daysAgo(age, '08:20') : minutesAgo(90),
    },
    ...(status !== waiting && {
      packageReceiving: {
        user_Id: inCharge.zeniId,
        user_Name: inCharge.fullName,
        teamName: riskTeams[id % riskTeams.length]!.name,
      },
      ...(id % 2 && { packageFirstReceiving: { teamName: riskTeams[0]!.name } }),
    }),
    followers: followers.map(place => {
      // Followers are places in `samplePeople()`, not in `people.all()`, and each place has to
      // exist there.
      const { zeniId, fullName, userId, mainPosition } = samplePeople()[place]!
      return { type: 2, zeniId, name: fullName, userId, userJobtitleName: mainPosition?.jobtitleName }
    }),
    commentToken: `rmTicket-${id}`,
    handleableDepartments,
    conclusion: [],
    ...(concludes && conclusionOf(id, { riskType, dataTable: orders }, concludes === 'asks', [age, concluded])),
    ...seed.changes,
  }
}

/** Bình answers for store 211 and, where goods are damaged or lost, for 212. */
const seeds: Seed[] = [
  // 3301: one explanation for the whole ticket, and two departments from which Bình can choose.
  {
    riskType: Risk.CRACKY,
    age: 3,
    parts: [
      [211, unexplained, 2],
      [212, unexplained, 4],
      [221, explained, 1],
    ],
  },
  // 3302: agreed or not, order by order.
  {
    riskType: Risk.POD,
    age: 1,
    orders: 7,
    parts: [
      [211, unexplained, 3],
      [212, unexplained, 3],
    ],
  },
  // 3303: several pages of orders, and the risk team wants better answers.
  {
    riskType: Risk.TICK_LOST,
    age: 5,
    orders: 36,
    parts: [
      [211, askForExplanation, 2],
      [221, explained, -1],
    ],
  },
  // 3304: too late.
  { riskType: Risk.OUT_OF_DATE_OR_BACK_LOG, age: 9, orders: 5, parts: [[211, unexplained, -2]] },
  // 3305: misappropriation, which nobody may follow unasked.
  { riskType: Risk.APPROPRIATE, age: 4, orders: 3, parts: [[211, unexplained, 1]], followers: [] },
  // 3306 and 3307: several orders, one explanation.
  { riskType: Risk.RELEASE_CODE, age: 2, orders: 3, parts: [[211, unexplained, 2]] },
  {
    riskType: Risk.LOSING_PARCEL,
    age: 8,
    orders: 3,
    parts: [
      [211, explained, 1],
      [212, askForExplanation, 3],
    ],
    concludes: 'asks',
  },
  // 3308: every department explains every order.
  {
    riskType: Risk.CHEAT_SALARY,
    age: 4,
    orders: 4,
    parts: [
      [211, unexplained, 2],
      [130, explained, 2],
    ],
  },
  { riskType: Risk.CHEAT, age: 6, orders: 3, parts: [[211, askForExplanation, 1]] },
  // 3310: concluded, with all that can be asked of a department.
  {
    riskType: Risk.TICK_LOST,
    age: 12,
    orders: 14,
    parts: [
      [211, explained, -4],
      [221, explained, -5],
    ],
    concludes: 'asks',
  },
  // 3311: closed.
  {
    riskType: Risk.CRACKY,
    status: complete,
    age: 20,
    parts: [[211, explained, -12]],
    concludes: 'plain',
  },
  // 3312 to 3314: just come in, so no department has been asked.
  { riskType: Risk.POD, status: waiting, age: 0, orders: 2 },
  { riskType: Risk.CRACKY, status: waiting, age: 0, followers: [0] },
  { riskType: Risk.APPROPRIATE, status: waiting, age: 1, orders: 2, followers: [1, 2] },
  // 3315: none of An's or Bình's business: the service refuses it to them.
  { riskType: Risk.CHEAT, age: 2, orders: 2, parts: [[222, unexplained, 2]], followers: [] },
  // 3316: a follower without a part in it.
  {
    riskType: Risk.OUT_OF_DATE_OR_BACK_LOG,
    age: 7,
    orders: 4,
    parts: [
      [221, unexplained, -1],
      [130, askForExplanation, 2],
    ],
    followers: [0, 1, 2],
  },
  // 3317, 3318: the backlog's other tabs.
  { riskType: Risk.CHEAT, age: 14, orders: 2, parts: [[211, askForExplanation, -3]] },
  { riskType: Risk.POD, age: 15, orders: 3, parts: [[211, explained, -6]] },
]

/**
 * The types take turns by n. CRACKY stands third, hence the remainder 2 below, which gives its
 * tickets a single order; moving it would need that number changed too.
 */
const typesOfOld = [Risk.TICK_LOST, Risk.POD, Risk.CRACKY, Risk.CHEAT_SALARY, Risk.OUT_OF_DATE_OR_BACK_LOG]

/**
 * Ids are positions, so a seed inserted in the middle renumbers those after it, and the thread
 * keys and comments naming them no longer match; add new ones at the end. In the older tickets age
 * and deadline both move by 3 days: 3201 is 22 days old, was due 18 days ago and concluded 17 days
 * ago. The steady gap of 4 days is just enough for a rejected first answer.
 */
export const riskTickets = collection<RMTicket>(() => [
  ...seeds.map((seed, n) => ticketOf(3301 + n, seed)),
  ...Array.from({ length: 26 }, (_, n) =>
    ticketOf(3201 + n, {
      riskType: typesOfOld[n % typesOfOld.length]!,
      status: complete,
      age: 22 + n * 3,
      orders: n % typesOfOld.length === 2 ? 1 : 2 + (n % 3),
      parts: [[211, explained, -18 - n * 3]],
      concludes: 'plain',
    }),
  ),
])

// The keys repeat the comment tokens set in `ticketOf`: the ticket id alone for the thread of the
// whole ticket, with the department id added for that department's own. An entry may be a bare
// string instead of an object.
seedThreads(() => ({
  'rmTicket-3301': [
    { by: 'Khang', text: 'Người gửi cần câu trả lời trong tuần này, @Bình xem giúp mình nhé.' },
    { by: 'Bình', text: '↳Mình đang xem lại camera, chiều nay gửi.', reactions: ['like'] },
  ],
  'rmTicket-3301-211': [{ by: 'An', text: 'Thùng đã móp khi xe đến, em có chụp lại.', picture: 'shop' }],
  'rmTicket-3302-212': ['Hai đơn cuối khách ký trên giấy, mình đang tìm lại.'],
}))

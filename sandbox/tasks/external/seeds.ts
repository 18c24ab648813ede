/*
 * Builds the sandbox's customer tickets for the main organisation and for the staff of client
 * firms, and starts comment threads on some of them. A ticket follows from its number n:
 * remainders of n choose its story, status, people and optional parts, so the same n gives the
 * same mixture. ticketsOf makes a regular run through ticketOf and adds four special cases, while
 * resultsOf supplies the work done by a department. Ids matter beyond this data, because comment
 * tokens and the threads at the end are built from them.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import { orgOf } from '../../../src/services/orgs.ts'
import {
  type DepartmentHandling,
  EHandlingStatus,
  ETicketStatus,
  type ExternalTicket,
  type HandlingResult,
} from '../../../src/services/tasks/external/records.ts'
import { collection } from '../../collection.ts'
import { seedThreads } from '../../comment.ts'
import { clientStaff, departments, organisation, type Person, people, samplePeople } from '../../company.ts'
import { dateAgo, daysAgo } from '../../time.ts'
import { careOf } from './care.ts'
import { customers, evaluates, expects, prioritiesOf, reflects, sources, tags } from './catalogues.ts'

/**
 * The organisation is kept with the stored ticket to separate one organisation's tickets from
 * another's. Here the list of departments is required, though it may be empty.
 */
export type StoredTicket = ExternalTicket & { orgId: number; handleableDepartments: DepartmentHandling[] }

/**
 * The number expect counts from 1 and is turned into an index by subtracting 1. An empty product
 * gives a ticket without products, and a star of 0 falls outside the five star counts.
 */
type Story = [title: string, report: string, product: string, expect: number, star: number, catalogue: number]

const stories: Story[] = [
  [
    'Sữa chua hết hạn vẫn còn trên kệ',
    'Tôi mua 2 lốc sữa chua, về nhà mới thấy đã quá hạn 3 ngày.',
    'Sữa chua nha đam',
    1,
    1,
    111,
  ],
  [
    'Combo A&B #1 bị tính tiền hai lần',
    'Hoá đơn ghi 2 combo trong khi tôi chỉ lấy 1. Nhờ cửa hàng hoàn tiền.',
    'Combo A&B #1',
    1,
    2,
    12,
  ],
  [
    'Giao hàng trễ hơn hai giờ',
    'Hẹn giao 10 giờ nhưng hơn 12 giờ mới tới, không ai báo trước.',
    'Gạo thơm 5 kg',
    1,
    2,
    22,
  ],
  [
    'Muốn đổi nồi cơm điện bị móp vỏ',
    'Mở hộp thấy vỏ nồi bị móp một bên. Tôi muốn đổi cái mới.',
    'Nồi cơm điện 1,8 lít',
    2,
    3,
    112,
  ],
  ['Chờ thanh toán quá lâu vào buổi tối', 'Giờ cao điểm chỉ mở một quầy, tôi chờ gần 20 phút.', '', 3, 3, 21],
  ['Chưa nhận được hoá đơn điện tử', 'Đã gửi thông tin công ty từ tuần trước mà chưa thấy hoá đơn.', '', 4, 0, 2],
  ['Nhân viên tư vấn rất nhiệt tình', 'Cảm ơn bạn nhân viên đã giúp mẹ tôi mang hàng ra tận xe.', '', 5, 5, 21],
  ['Giá trên kệ khác giá tại quầy', 'Kệ ghi 49.000 đ nhưng quầy tính 56.000 đ.', 'Dầu ăn 1 lít', 1, 2, 12],
  ['Đề nghị bán thêm rau hữu cơ', 'Rau tươi nhưng ít loại, mong cửa hàng nhập thêm.', 'Rau cải ngọt', 3, 4, 1],
]

const { notHandled, handled, askedAgain, accepted } = EHandlingStatus

/**
 * Results stand in order of time, one day after the handling was created. No answer yet gives an
 * empty list, and a request to do it again leaves the refused first attempt as the latest one.
 */
function resultsOf(status: number, age: number, author: Person): HandlingResult[] {
  const result = (content: string, time: string) => ({
    content: `<p>${content}</p>`,
    attachments: [],
    createdBy: author.zeniId,
    createdAt: daysAgo(age - 1, time),
  })
  // A refusal comes forty minutes after its result: hour 10 gives a result at 10:00 and a refusal
  // at 10:40.
  const refused = (content: string, reason: string, hour: number) => ({
    ...result(content, `${hour}:00`),
    rejectedBy: samplePeople()[2]!.zeniId,
    rejectedAt: daysAgo(age - 1, `${hour}:40`),
    reason,
  })
  const first = refused('Đã gọi cho khách hai lần nhưng chưa liên lạc được.', 'Cần nhắn tin và gọi lại trong ngày.', 10)
  if (status === notHandled) return []
  if (status === askedAgain) return [first]
  const last = {
    ...result('Đã gặp khách, <b>xin lỗi và xử lý xong</b> tại cửa hàng. Khách hài lòng.', '16:30'),
    attachments: [
      { name: 'Tại cửa hàng.png', url: `${serviceOrigin('static')}/pictures/shop.png`, size: 48_000, ext: 'png' },
    ],
  }
  // An odd age shows a long history and an even one a short one. With age 3 there are refusals at
  // 10:00 and 13:00 before the final result at 16:30; with age 4 the final result stands alone.
  return age % 2
    ? [first, refused('Đã nhắn tin xin lỗi khách.', 'Khách chưa đồng ý với cách giải quyết.', 13), last]
    : [last]
}

/** Who works on an organisation's tickets: `care` is its person of customer relations. */
type Staff = { orgId: number; handlers: Person[]; care: Person }

/** A ticket with a status and departments of its own. */
type Special = { ticketStatus: number; parts: [departmentId: number, status: number][] }

/** The n-th ticket is n / 2 days old. The usual ones go to the store of An and Bình, every third to a second department. */
function ticketOf({ orgId, handlers, care }: Staff, id: number, n: number, special?: Special): StoredTicket {
  // There are nine stories, so n = 9 starts again with the first. Later rounds get a slightly
  // different title where the story names the combo.
  const [title, report, product, expect, star, catalogue] = stories[n % stories.length]!
  // n = 3, 6, 11 and 19 are handled, n = 5 and 13 are asked again, and n = 4 is not handled. A
  // special ticket brings its own department statuses, but this value still affects its age.
  const status = n % 8 === 3 || n === 6 ? handled : n % 8 === 5 ? askedAgain : notHandled
  // A handled ticket gets 4 when n % 16 is 3 and otherwise 3, so n = 3 gives 4 while n = 6 and n =
  // 11 give 3. The others get 2.
  const ticketStatus = special?.ticketStatus ?? (status === handled ? 3 + (n % 16 === 3 ? 1 : 0) : 2)
  // One more day is added once work has been done, because results are dated age - 1 and must lie
  // in the past. For n = 3 the age is 1 + 1 + 1 = 3, for n = 4 it is 2 + 1 = 3.
  const age = Math.floor(n / 2) + 1 + Number(status !== notHandled)
  const customer = customers[n % customers.length]!
  const handler = handlers[n % handlers.length]!
  const files = serviceOrigin('static')
  // The id joins ticket and department, so ticket 7001 at department 211 becomes 7001211;
  // department ids need to stay below 1000 for this to be unique. The deadline is three days ahead
  // for a ticket of age 1, since age - 4 is then negative. Nobody is responsible when the
  // department has no person or n % 5 is 4, and the results then still need an author, which may
  // be the handler.
  const handling = (departmentId: number, status: number, who: Person | undefined): DepartmentHandling => ({
    id: id * 1000 + departmentId,
    departmentId,
    departmentName: departments.find(departmentId)?.name,
    status,
    deadline: daysAgo(age - 4, '17:00'),
    createdAt: daysAgo(age, '09:30'),
    createdBy: samplePeople()[2]!.zeniId,
    commentToken: `externalHandling-${id}-${departmentId}`,
    note: '<p>Nhờ bộ phận <b>liên hệ khách</b>, kiểm tra sự việc và báo lại kết quả.</p>',
    responsiblePersons: who && n % 5 !== 4 ? [{ user_Id: who.zeniId, user_Name: who.fullName }] : [],
    results: resultsOf(status, age, who ?? handler),
  })
  // Department 211 is given to the ticket's own handler, so client staff find their tickets there.
  // Elsewhere the first person with a main position in the department is taken, if there is one.
  const firstIn = (departmentId: number) =>
    departmentId === 211 ? handler : people.all().find(one => one.mainPosition?.departmentId === departmentId)
  // The division is left unrounded on purpose of the lookup: n = 6 reads index 2 and gives 130,
  // while n = 7 reads 2.33, finds nothing and leaves the ticket with one department.
  const second = [110, 120, 130, 212, 213, 221, 222, 320][(n / 3) % 8]
  // An empty list of special parts is kept as it is and gives a ticket without departments. The
  // second department shares the first one's status when n is odd and has not started when n is
  // even.
  const parts = special?.parts ?? [[211, status], ...(second ? [[second, n % 2 ? status : notHandled]] : [])]
  const note = prioritiesOf(orgId)
  // PXD's tickets have one request type each.
  const hasSecondType = n % 9 === 0 && orgOf(orgId).firm !== 'PXD'
  // n % 9 is 0 just for the first story, whose type is number 1, so adding the second type cannot
  // produce a duplicate. With two types the single field expect stays undefined and readers must
  // use expects.
  const types = [expects[expect - 1]!, ...(hasSecondType ? [expects[1]!] : [])]
  // Fields after the spread of careOf replace fields of the same name from it. Bill numbers rise
  // by 37 with the id: 7001 gives HD482000 and 7003 gives HD482074. The regular ticket with n = 1
  // has a bill code with special characters instead.
  return {
    id,
    orgId,
    code: `CS${id}`,
    title: n < stories.length ? title : title.replace('A&B #1', 'gia đình'),
    status: ticketStatus,
    commentToken: `externalTicket-${id}`,
    ...careOf(care, ticketStatus, age, n),
    deadline: daysAgo(age - 5, '17:00'),
    source: sources[n % sources.length],
    note: note[note.length - 1 - (n % note.length)],
    expect: types.length === 1 ? types[0] : undefined,
    expects: types,
    expectCode: expect,
    expectName: types[0]!.name,
    evaluate: evaluates[n % evaluates.length],
    reflectionObjects: [reflects[n % reflects.length]!],
    tags: tags.filter((_, index) => (n + index) % 4 === 0),
    followers: (special
      ? [...handlers, samplePeople()[2]!]
      : n % 2 === 0
        ? [handler, samplePeople()[2]!]
        : n % 8 < 4
          ? [handler]
          : []
    ).map(({ zeniId }) => zeniId),
    catalogues: [{ id: catalogue }],
    scoringDate: dateAgo(age).split('-').reverse().join('/'),
    contract: n % 2 ? '' : `HĐ-${id}`,
    groupClient: n % 3 ? [] : [{ name: 'Khách doanh nghiệp' }],
    comment: ['Khách muốn được gọi lại sau 17 giờ.', 'Khách gọi lần hai, mong có trả lời trong hôm nay.']
      .slice(0, n % 3 ? 1 : 2)
      .map((content, index) => ({
        createdBy: samplePeople()[2]!.zeniId,
        createdAt: daysAgo(age, index ? '14:05' : '09:20'),
        content,
      })),
    reflectorParcel: {
      reflectedAt: daysAgo(age, n % 2 ? '08:15' : '08:50'),
      information: {
        ...customer,
        code: `KH${customer.customerId}`,
        email: `khach${customer.customerId}@mail.example`,
        incognito: n % 9 === 4,
      },
      content: {
        content: report,
        star,
        attachments:
          n % 3
            ? []
            : [
                { name: 'Ảnh khách gửi.png', url: `${files}/pictures/food.png`, size: 52_000, ext: 'png' },
                { name: 'Biên bản.pdf', url: `${files}/documents/handover.pdf`, size: 42_000, ext: 'pdf' },
              ],
      },
      store: { department_Id: 211, department_Name: departments.find(211)?.name },
      bill: { code: n === 1 && !special ? 'A&B #1' : `HD${482_000 + (id % 100) * 37 - 37}` },
      products: product ? [{ name: product }] : [],
    },
    handleableDepartments: parts.map(([at, status]) => handling(at!, status!, firstIn(at!))),
  }
}

/** `ownThree`: departments that the person of customer relations handles. */
function ticketsOf(staff: Staff, firstId: number, count: number, ownThree: number[]) {
  // Special tickets start 50 above the first id, so 7001 leads to 7051 and onwards. A regular run
  // must therefore stay at 50 tickets or fewer.
  const special = (place: number, n: number, ticketStatus: number, parts: Special['parts']) =>
    ticketOf(staff, firstId + 50 + place, n, { ticketStatus, parts })
  const { beingHandled, complete } = ETicketStatus
  const closed = special(3, 8, complete, [[211, accepted]])
  // The second special ticket pairs departments with three statuses by position, so ownThree may
  // hold no more than three. The last one loses its report time and so drops out of filters with a
  // report date.
  return [
    ...Array.from({ length: count }, (_, n) => ticketOf(staff, firstId + n, n)),
    special(0, 9, beingHandled, [
      [120, accepted],
      [130, askedAgain],
      [320, notHandled],
    ]),
    special(
      1,
      2,
      beingHandled,
      ownThree.map((at, index) => [at, [handled, notHandled, askedAgain][index]!]),
    ),
    // Just come in: nobody has sorted it yet.
    {
      ...special(2, 1, ETicketStatus.new, []),
      title: 'Bị tính tiền hai lần',
      expects: undefined,
      evaluate: undefined,
      tags: [],
      comment: [],
    },
    // From before the time of a report was kept.
    { ...closed, reflectorParcel: { ...closed.reflectorParcel, reflectedAt: undefined } },
  ]
}

/**
 * Client staff get blocks of 100 ids from 7101, which leaves room for 12 regular tickets and the
 * special ones at 50 to 53 above the start. The main organisation ends at 7054, below the first
 * block.
 */
export const externalTickets = collection<StoredTicket>(() => [
  ...ticketsOf(
    { orgId: organisation.id, handlers: samplePeople().slice(0, 2), care: samplePeople()[2]! },
    7001,
    40,
    [110, 111, 140],
  ),
  ...clientStaff
    .all()
    .flatMap((who, index) =>
      ticketsOf({ orgId: Number(who.orgId), handlers: [who], care: who }, 7101 + index * 100, 12, [211, 213, 221]),
    ),
])

const ticketTalk = [
  { by: 'Hà', text: 'Khách quen của cửa hàng, @Bình để ý giúp mình nhé.' },
  { by: 'Bình', text: '↳Mình đã gọi cho khách, hẹn trả lời trong ngày mai.', reactions: ['like'] },
]
const departmentTalk = [
  { by: 'Hà', text: 'Khách chỉ nghe máy sau 17 giờ, @An gọi lại giúp mình nhé.' },
  { by: 'An', text: '↳Dạ, chiều nay em gọi ạ.' },
  { by: 'Bình', text: 'Gửi mọi người ảnh chụp tại quầy sáng nay.', picture: 'shop' },
]

// Keys must equal the comment tokens built in ticketOf. Numbers 1 and 51 are the first regular and
// first special ticket of a block; 4 and 6 are n = 3 and n = 5, a handled ticket and one asked
// again.
seedThreads(() =>
  Object.fromEntries(
    [7000, 7100, 7200, 7300, 7400, 7500].flatMap(base => [
      ...[1, 51].map(n => [`externalTicket-${base + n}`, ticketTalk]),
      ...[4, 6].map(n => [`externalHandling-${base + n}-211`, departmentTalk]),
    ]),
  ),
)

import { serviceOrigin } from '../../../src/core/hosts.ts'
import {
  type DepartmentHandling,
  EHandlingStatus,
  type ExternalTicket,
  type HandlingResult,
} from '../../../src/services/tasks/external/records.ts'
import { collection } from '../../collection.ts'
import { clientStaff, departments, organisation, type Person, people, samplePeople } from '../../company.ts'
import { dateAgo, daysAgo } from '../../time.ts'
import { customers, evaluates, expects, prioritiesOf, reflects, sources, tags } from './catalogues.ts'

export type StoredTicket = ExternalTicket & { orgId: number; handleableDepartments: DepartmentHandling[] }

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

const { notHandled, handled, askedAgain } = EHandlingStatus

function resultsOf(status: number, age: number, author: Person): HandlingResult[] {
  const result = (content: string, time: string) => ({
    content: `<p>${content}</p>`,
    attachments: [],
    createdBy: author.zeniId,
    createdAt: daysAgo(age - 1, time),
  })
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
  return age % 2
    ? [first, refused('Đã nhắn tin xin lỗi khách.', 'Khách chưa đồng ý với cách giải quyết.', 13), last]
    : [last]
}

/** The n-th ticket of an organisation is n / 2 days old. All go to the store of An and Bình, every third to a second department. */
function ticketOf(orgId: number, firstId: number, handlers: Person[], n: number): StoredTicket {
  const [title, report, product, expect, star, catalogue] = stories[n % stories.length]!
  const id = firstId + n
  const status = n % 8 === 3 || n === 6 ? handled : n % 8 === 5 ? askedAgain : notHandled
  const age = Math.floor(n / 2) + 1 + Number(status !== notHandled)
  const customer = customers[n % customers.length]!
  const handler = handlers[n % handlers.length]!
  const files = serviceOrigin('static')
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
  const second = [110, 120, 130, 212, 213, 221, 222, 320][(n / 3) % 8]
  const note = prioritiesOf(orgId)
  const types = [expects[expect - 1]!, ...(n % 9 === 0 ? [expects[1]!] : [])]
  return {
    id,
    orgId,
    code: `CS${id}`,
    title: n < stories.length ? title : title.replace('A&B #1', 'gia đình'),
    status: status === handled ? 3 + (n % 16 === 3 ? 1 : 0) : 2,
    deadline: daysAgo(age - 5, '17:00'),
    source: sources[n % sources.length],
    note: note[note.length - 1 - (n % note.length)],
    expects: types,
    expectCode: expect,
    expectName: types[0]!.name,
    evaluate: evaluates[n % evaluates.length],
    reflectionObjects: [reflects[n % reflects.length]!],
    review: status === handled ? 1 : undefined,
    tags: tags.filter((_, index) => (n + index) % 4 === 0),
    followers: n % 2 ? [] : [handler.zeniId, samplePeople()[2]!.zeniId],
    catalogues: [{ id: catalogue }],
    scoringDate: dateAgo(age).split('-').reverse().join('/'),
    contract: n % 2 ? '' : `HĐ-${id}`,
    groupClient: n % 3 ? [] : [{ name: 'Khách doanh nghiệp' }],
    actives: [
      { actionType: 1, createdAt: daysAgo(age, '09:00') },
      { actionType: 2, createdAt: daysAgo(age, '09:30') },
    ],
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
      bill: { code: n === 1 ? 'A&B #1' : `HD${482_000 + n * 37}` },
      products: product ? [{ name: product }] : [],
    },
    handleableDepartments: [
      handling(211, status, handler),
      ...(second
        ? [
            handling(
              second,
              n % 2 ? status : notHandled,
              people.all().find(one => one.mainPosition?.departmentId === second),
            ),
          ]
        : []),
    ],
  }
}

const ticketsOf = (orgId: number, firstId: number, count: number, handlers: Person[]) =>
  Array.from({ length: count }, (_, n) => ticketOf(orgId, firstId, handlers, n))

export const externalTickets = collection<StoredTicket>(() => [
  ...ticketsOf(organisation.id, 7001, 40, samplePeople().slice(0, 2)),
  ...clientStaff.all().flatMap((who, index) => ticketsOf(Number(who.orgId), 7101 + index * 100, 12, [who])),
])

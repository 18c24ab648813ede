/*
 * Makes the sample tickets and the talks about some of them. `ticketOf` combines a line of
 * `stories`, which says what a ticket is about, with the same line of `courses`, which says how
 * far it has come, and fills in people and times for one unit. `sampleTickets` runs this for the
 * stores, then adds tickets for the units behind each type and for the factory, and sorts all by
 * creation time, the newest first. Ids follow from position, so moving a line changes which ticket
 * an id means.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import { getAvatarDefault } from '../../../src/services/avatars.ts'
import type { CampaignTicket } from '../../../src/services/tasks/campaignTicket.ts'
import type { TicketEntity } from '../../../src/services/tasks/ticketDepartment.ts'
import { departments, type Person, personBy } from '../../company.ts'
import { managersIn, staffIn } from '../../hr/departmentStaff.ts'
import { inDays, minutesAgo } from '../../time.ts'
import { assignersOf, entityOf, factoryUnits, isInChargeOf, stores, unitOf } from '../ticketSetting.ts'
import { formOf } from './forms.ts'

export type Ticket = CampaignTicket & { type: number }

/**
 * `id` is the person's `zeniId`, while `hr_Id` is the id of the person's own record. Somebody
 * without a main position gets undefined for the department and job title.
 */
export const userOf = (person: Person) => ({
  id: person.zeniId,
  name: person.fullName,
  email: person.email,
  avartar: getAvatarDefault(person.zeniId),
  phone: person.phone,
  hr_Id: person.id,
  departmentId: person.mainPosition?.departmentId,
  departmentName: person.mainPosition?.departmentName,
  jobtitleId: person.mainPosition?.jobtitleId,
  jobtitleName: person.mainPosition?.jobtitleName,
})
/**
 * Passes on an empty result of `personBy` rather than failing on it in `userOf`.
 */
export const userBy = (zeniId: unknown) => {
  const person = personBy(zeniId)
  return person && userOf(person)
}

/**
 * One step in a ticket's history; the status is stored as text.
 */
export const log = (status: number, person: Person, at: string) => ({
  log_Type: 1,
  value: String(status),
  created_At: at,
  created_By: userOf(person),
})

/**
 * Type 6 with number 6005 gives "BT06005". Shorter numbers are padded to five digits, and of
 * longer ones only the last five stay. Only types 6, 7 and 8 have a prefix.
 */
export const codeOf = (type: number, number: number | string) =>
  `${{ 6: 'BT', 7: 'HH', 8: 'KT' }[type]}${String(number).slice(-5).padStart(5, '0')}`

/** The title, what was done or why not, and the answers. Each line goes the way of the same line of `courses`. */
const stories: Record<number, [name: string, outcome: string, ...answers: string[]][]> = {
  6: [
    ['Máy lạnh quầy thu ngân không mát', '', 'Điện lạnh', 'Không lạnh'],
    ['Kệ trưng bày số 4 gãy chân', '', 'Nội thất', 'Gãy, vỡ'],
    ['Đèn bảng hiệu hỏng một nửa', '', 'Điện nước', 'Bóng đèn hỏng'],
    ['Tủ mát đồ uống chảy nước ra sàn', '', 'Điện lạnh', 'Chảy nước'],
    ['Vòi rửa tay trong kho rò nước', 'Đã thay ron và siết lại van.', 'Điện nước', 'Rò rỉ nước'],
    ['Ổ cắm quầy bánh mất điện', 'Đã thay cầu dao nhánh.', 'Điện nước', 'Mất điện một phần'],
    ['Tủ đông kêu to về đêm', 'Đã thay quạt dàn nóng.', 'Điện lạnh', 'Kêu to'],
    ['Sơn mặt tiền bong tróc', 'Mặt tiền do chủ nhà bảo trì theo hợp đồng thuê.', 'Nội thất', 'Bong tróc'],
    ['Đèn kho chập chờn', 'Cửa hàng đã tự thay bóng.', 'Điện nước', 'Bóng đèn hỏng'],
    ['Vệ sinh máy lạnh hằng quý', '', 'Điện lạnh', 'Không lạnh'],
    ['Bản lề cửa kho bị gãy', 'Đã thay cả hai bản lề.', 'Nội thất', 'Gãy, vỡ'],
  ],
  7: [
    ['Giao thiếu hai thùng sữa', '', 'Giao hàng', 'Giao thiếu'],
    ['Xe rau đến trễ ba giờ', '', 'Giao hàng', 'Giao trễ'],
    ['Lốc nước ngọt bị móp lon', '', 'Đổi trả', 'Hàng lỗi'],
    ['Đổi lô bánh cận hạn', '', 'Đổi trả', 'Cận hạn dùng'],
    ['Thiếu năm bao gạo', 'Đã giao bù đủ năm bao.', 'Giao hàng', 'Giao thiếu'],
    ['Trứng vỡ khi nhận hàng', 'Đã đổi bốn vỉ mới.', 'Đổi trả', 'Hàng lỗi'],
    ['Sữa chua chỉ còn ba ngày', 'Đã thu hồi và giao lô mới.', 'Đổi trả', 'Cận hạn dùng'],
    ['Trả lại mì gói bán chậm', 'Hàng còn hạn trên sáu tháng.', 'Đổi trả', 'Cận hạn dùng'],
    ['Thiếu một thùng dầu ăn', 'Đã tìm thấy trong kho.', 'Giao hàng', 'Giao thiếu'],
    ['Hàng khuyến mãi chưa về', '', 'Giao hàng', 'Giao trễ'],
    ['Kem bị chảy khi giao', 'Đã đổi cả thùng.', 'Đổi trả', 'Hàng lỗi'],
  ],
  8: [
    ['Máy bán hàng số 2 treo khi in hóa đơn', '', 'Quầy thu ngân', 'Máy bán hàng', 'Treo máy'],
    ['Hóa đơn in ra bị mờ', '', 'Quầy thu ngân', 'Máy in', 'In mờ'],
    ['Wifi trong kho rất chậm', '', 'Đường truyền', 'Wifi', 'Mạng chậm'],
    ['Cửa hàng mất mạng', '', 'Đường truyền', 'Cáp quang', 'Mất mạng'],
    ['Máy in quầy 1 kẹt giấy', 'Đã thay trục cuốn.', 'Quầy thu ngân', 'Máy in', 'Kẹt giấy', 'Mòn trục cuốn'],
    [
      'Máy bán hàng số 3 không bật được',
      'Đã thay bộ nguồn.',
      'Quầy thu ngân',
      'Máy bán hàng',
      'Không lên nguồn',
      'Hỏng bộ nguồn',
    ],
    ['Rớt mạng sau cơn mưa', 'Nhà mạng đã nối lại cáp.', 'Đường truyền', 'Cáp quang', 'Mất mạng', 'Đứt cáp'],
    ['Xin thêm wifi cho khách', 'Việc này cần đề xuất mua sắm.', 'Đường truyền', 'Wifi', 'Mạng chậm'],
    ['Máy in tem không ra giấy', 'Do lắp ngược cuộn giấy.', 'Quầy thu ngân', 'Máy in', 'Kẹt giấy'],
    ['Camera cửa sau mất hình', ''],
    ['Máy bán hàng chạy chậm', 'Đã dọn dữ liệu cũ.', 'Quầy thu ngân', 'Máy bán hàng', 'Treo máy', 'Đầy bộ nhớ'],
  ],
}

/** The statuses after the first, and the hours since the last of them. */
const courses: [steps: number[], hours: number][] = [
  [[], 0.7],
  [[1], 3],
  [[1, 2], 6],
  [[1, 2, 3], 20],
  [[2, 3, 4], 71],
  [[2, 3, 4], 73],
  [[2, 3, 4], 9],
  [[-1], 100],
  [[-2], 130],
  [[2], 50],
  [[2, 3, 4], 240],
]
/**
 * Lines counted from 0 in both tables. They have to move along when a line is inserted above them,
 * as do the line numbers written out in `sampleTickets`.
 */
const [rated, special, ratedBySystem] = [6, 9, 10]

/**
 * `isConfig` is true only for the picture taken after the work, which tickets of status 4 have.
 */
const picture = (name: string, drawing: string, isConfig: boolean) => ({
  name,
  url: `${serviceOrigin('static')}/pictures/${drawing}.png`,
  size: 48_000,
  isConfig,
})

/**
 * `place` is the unit's position: it sets the hundreds of the id, makes the ticket older and picks
 * the handler.
 */
function ticketOf(type: number, unit: TicketEntity, place: number, line: number): Ticket {
  // Each type needs a story for every line of `courses`, because both lookups assume a hit.
  const [name, outcome, ...answers] = stories[type]![line]!
  const [course, hours] = courses[line]!
  // The special line of type 7 goes straight to status 5 instead of following its course, but
  // keeps the hours.
  const steps = type === 7 && line === special ? [5] : course
  // A ticket without steps is new and has status 0.
  const status = steps.at(-1) ?? 0
  const staff = staffIn(unit.department_Id)
  // The first manager asks, or the first of the staff where there is no manager, so a unit needs
  // at least one person.
  const requester = managersIn(unit.department_Id)[0] ?? staff[0]!
  // A store with somebody in charge of devices among its own people has its technical tickets given to them.
  const onSite = type === 8 ? staff.find(one => isInChargeOf(one, unit.department_Id)) : undefined
  // Otherwise the type's assigners take turns by place: with two of them, places 0 and 2 get the
  // first. The list must not be empty.
  const handler = onSite ?? assignersOf(type)[place % assignersOf(type).length]!
  const at = (step: number) => minutesAgo((hours + place * 26 + (steps.length - step) * 4) * 60)
  const id = String(type * 1000 + place * 100 + line + 1)
  const owner = { id: requester.zeniId, name: requester.fullName }
  // Where the department isn't found, the company is undefined and `formOf` falls back to 11. The
  // answers below take their keys from these fields by position, so they must be in the order of
  // the questions.
  const fields = formOf(type, departments.find(unit.department_Id)?.companyId)
  // Several fields depend on the status: a planned end only at 3, a reason only below 0, a result
  // text only at 4. A handler is named from status 2 on, and for type 7 at any status. The history
  // starts with 0, so it has one entry more than `steps`, and its last time equals `updated_At`.
  // The requester makes the entries for 0 and -2, the handler all others.
  return {
    id,
    type,
    name,
    code: codeOf(type, id),
    ticket_Status: status,
    priority: type === 6 ? (line % 3 ? 4 : 3) : undefined,
    sub_Type: type === 6 && line === special ? 1 : 0,
    plan_End_At: status === 3 ? inDays(1, '17:00') : null,
    comment_Token: `ticket-${id}`,
    additionalInfo: answers.map((value, depth) => ({ key: fields[depth]!.id, value })),
    attachments: [
      ...(status === 4 ? [picture('Sau xử lý.png', 'office', true)] : []),
      ...(line % 4 === 1 ? [] : [picture('Hiện trạng.png', type === 7 ? 'food' : 'shop', false)]),
    ],
    assignTo: status >= 2 || type === 7 ? userOf(handler) : null,
    owner,
    followers: staff
      .filter(one => one !== requester)
      .slice(0, 2)
      .map(userOf),
    created_At: at(0),
    created_By: userOf(requester),
    updated_At: at(steps.length),
    ref_To_Entity: unit,
    logs: [0, ...steps].map((step, i) => log(step, step === 0 || step === -2 ? requester : handler, at(i))),
    ...(status < 0 && { reason: outcome }),
    ...(status === 4 && { content: outcome, result_Completed_At: at(steps.length) }),
    ...(line === rated && {
      updated_By: owner,
      result: { description: 'Xử lý nhanh, dọn dẹp sạch sẽ.', attachments: [], resultMark: { mark: 4 } },
    }),
    ...(line === ratedBySystem && { result: { description: '', attachments: [], resultMark: { mark: 5 } } }),
  }
}

/** An id is the type, the unit and the line: "6005". Each further unit's tickets are a day older. */
export const sampleTickets = () =>
  [6, 7, 8]
    .flatMap(type => [
      ...stores().flatMap((store, place) => courses.map((_, line) => ticketOf(type, entityOf(store), place, line))),
      ...[0, rated]
        .map(line => ticketOf(type, unitOf(type), 1, line))
        .map((ticket, i) => {
          // These tickets were made with place 1, so their ids would repeat those of the second
          // store. They get 6901 and 6902 instead, and the code and comment token have to change
          // along with the id. Place 8 of type 6 goes to the factory, so the stores must stay at
          // places below 8.
          const id = String(type * 1000 + 901 + i)
          return { ...ticket, id, code: codeOf(type, id), comment_Token: `ticket-${id}`, result: null }
        }),
    ])
    .concat([4, 9, 10].map((line, i) => ticketOf(6, entityOf(factoryUnits()[i % 2]!), 8, line)))
    .sort((one, other) => other.created_At.localeCompare(one.created_At))

export const sampleTicketTalks = () => ({
  'ticket-6004': [
    { by: 'Bình', text: 'Nước đọng ngay lối đi, em đã đặt biển báo trơn trượt.' },
    { by: 'Dũng', text: '@Bình chiều nay tổ hạ tầng sẽ qua thay ống thoát.' },
  ],
  'ticket-7004': [{ by: 'Bình', text: 'Lô này còn năm ngày, nhờ đổi trong chuyến sáng mai.' }],
  'ticket-8004': [{ by: 'An', text: 'Cửa hàng đang tạm dùng mạng điện thoại để bán.' }],
})

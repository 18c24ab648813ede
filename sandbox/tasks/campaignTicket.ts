import { getAvatarDefault } from '../../src/services/avatars.ts'
import {
  type CampaignTicket,
  type ConditionCampaignInput,
  campaignTicketOperations,
  type TaskInput,
} from '../../src/services/tasks/campaignTicket.ts'
import { projectOperations } from '../../src/services/tasks/project.ts'
import { collection, isAmong, newId, pageOf } from '../collection.ts'
import { departments, type Person, people, personBy } from '../company.ts'
import { answerGraphql } from '../graphql.ts'
import { answer, Refusal } from '../service.ts'
import { daysAgo, minutesAgo, now } from '../time.ts'
import { assignersOf, entityOf, formOf, stores } from './ticketSetting.ts'

type Ticket = CampaignTicket & { type: number }

const userOf = (person: Person) => ({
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
const userBy = (zeniId: unknown) => {
  const person = personBy(zeniId)
  return person && userOf(person)
}

const log = (status: number, person: Person, at: string) => ({
  log_Type: 1,
  value: String(status),
  created_At: at,
  created_By: userOf(person),
})

/** Type, title, text, status and the place of the two answers among the form's choices. */
const stories: [type: number, name: string, content: string, status: number, answers: [string, string]][] = [
  [6, 'Máy lạnh quầy thu ngân không mát', 'Nhiệt độ để 20 mà vẫn nóng.', 0, ['Điện lạnh', 'Không lạnh']],
  [6, 'Tủ mát đồ uống chảy nước ra sàn', 'Nước đọng ngay lối đi, dễ trượt.', 3, ['Điện lạnh', 'Chảy nước']],
  [6, 'Đèn bảng hiệu hỏng một nửa', 'Chữ "Phú" không sáng từ tối qua.', 2, ['Điện nước', 'Bóng đèn hỏng']],
  [6, 'Vòi rửa tay trong kho rò nước', 'Đã khóa van tổng.', 4, ['Điện nước', 'Rò rỉ nước']],
  [6, 'Kệ trưng bày số 4 gãy chân', 'Hàng trên kệ đã chuyển xuống.', 1, ['Nội thất', 'Gãy, vỡ']],
  [7, 'Giao thiếu hai thùng sữa', 'Phiếu giao ghi 12 thùng, nhận 10.', 0, ['Giao hàng', 'Giao thiếu']],
  [7, 'Đổi lô bánh cận hạn', 'Còn 5 ngày là hết hạn.', 3, ['Đổi trả', 'Cận hạn dùng']],
  [8, 'Máy bán hàng số 2 treo khi in hóa đơn', 'Khởi động lại thì được vài phút.', 0, ['Máy bán hàng', 'Treo máy']],
  [8, 'Cửa hàng mất mạng', 'Đang bán bằng sổ tay.', 4, ['Đường truyền', 'Mất mạng']],
]

const campaignTickets = collection<Ticket>(() =>
  stores().flatMap((store, s) =>
    stories.map(([type, name, content, status, [first, second]], i): Ticket => {
      const number = s * stories.length + i + 1
      const staff = people.all().filter(({ mainPosition }) => mainPosition?.departmentId === store.id)
      const requester = staff[i % staff.length]!
      const handler = assignersOf(type)[s % assignersOf(type).length]!
      const opened = s + i ? daysAgo(s * 3 + i, '09:15') : minutesAgo(40)
      const [one, two] = formOf(type)
      return {
        id: `ticket-${number}`,
        type,
        code: `${{ 6: 'BT', 7: 'HH', 8: 'KT' }[type]}${String(number).padStart(5, '0')}`,
        name,
        content,
        ticket_Status: status,
        priority: type === 6 ? (i % 2 ? 3 : 4) : undefined,
        comment_Token: `ticket-${number}`,
        additionalInfo: [
          { key: one!.id, value: first },
          { key: two!.id, value: second },
        ],
        attachments: [],
        assignTo: status >= 2 ? userOf(handler) : null,
        owner: { id: requester.zeniId, name: requester.fullName },
        followers: [],
        created_At: opened,
        created_By: userOf(requester),
        result_Completed_At: status === 4 ? opened : null,
        ref_To_Entity: entityOf(store),
        logs: [log(0, requester, opened), ...(status ? [log(status, handler, opened)] : [])],
      }
    }),
  ),
)

const matching = ({ name, ...wanted }: ConditionCampaignInput) =>
  campaignTickets
    .all()
    .filter(
      ticket =>
        ticket.type === wanted.task_Type &&
        isAmong(wanted.campaign_Filter_Status, ticket.ticket_Status) &&
        isAmong(wanted.ref_Entity_Id, ticket.ref_To_Entity?.id) &&
        (!wanted.assignTo_Id || ticket.assignTo?.id === wanted.assignTo_Id) &&
        (!wanted.owner_Id || ticket.owner?.id === wanted.owner_Id) &&
        (!wanted.from_Date_From || ticket.created_At >= wanted.from_Date_From) &&
        (!wanted.to_Date_To || ticket.created_At <= wanted.to_Date_To) &&
        pageOf([ticket.name, ticket.code], { query: name }).data.totalCount > 0,
    )

const shown = ({ type: _, ...ticket }: Ticket): CampaignTicket => ticket

for (const operation of [campaignTicketOperations.campaignTasks, campaignTicketOperations.campaignTasksList]) {
  answerGraphql(operation)(({ conditions, paging }) => {
    const { data, totalCount } = pageOf(matching(conditions), { page: paging.index, page_size: paging.size }).data
    return { data: data.map(shown), totalCount }
  })
}
answerGraphql(campaignTicketOperations.campaignTasksCount)(({ conditions }) => matching(conditions).length)

answer(campaignTicketOperations.getCountReport_Dashboard)(({ type }, me) => {
  const department = me.mainPosition?.departmentId
  const own = campaignTickets
    .all()
    .filter(ticket => String(ticket.type) === type)
    .filter(ticket => me.roles.includes('admin') || ticket.ref_To_Entity?.department_Id === department)
  const count = (...statuses: number[]) => own.filter(ticket => statuses.includes(ticket.ticket_Status)).length
  return {
    data: { newCount: count(0), doneCount: count(4), rejectCount: count(-1, -2), doingCount: count(1, 2, 3, 5) },
  }
})

answerGraphql(campaignTicketOperations.getTaskById)(({ id }) => {
  const ticket = campaignTickets.find(id)
  return ticket ? shown(ticket) : null
})

const existing = (id: string) => {
  const ticket = campaignTickets.find(id)
  if (!ticket) throw new Refusal('Phiếu không tồn tại.')
  return ticket
}
const change = (id: string, me: Person, changes: Partial<Ticket>) => {
  const ticket = existing(id)
  const status = changes.ticket_Status ?? ticket.ticket_Status
  const logs = status === ticket.ticket_Status ? ticket.logs : [...ticket.logs, log(status, me, now())]
  const completed = status === 4 ? (ticket.result_Completed_At ?? now()) : null
  const updated = { updated_At: now(), updated_By: { id: me.zeniId, name: me.fullName } }
  return shown(Object.assign(ticket, changes, updated, { logs, result_Completed_At: completed }))
}

/** What a ticket takes from the form in which it is written. */
const written = ({ assignTo_Id, owner_Id, ref_To_Entity_Id, follower_Ids, ...fields }: TaskInput) => {
  const { type: _, ...given } = fields
  const store = departments.all().find(department => entityOf(department).id === ref_To_Entity_Id)
  return {
    ...given,
    ...(assignTo_Id && { assignTo: userBy(assignTo_Id) }),
    ...(store && { ref_To_Entity: entityOf(store) }),
    ...(follower_Ids && { followers: follower_Ids.flatMap(id => userBy(id) ?? []) }),
  }
}

answerGraphql(campaignTicketOperations.createTast)(({ task }, me) => {
  if (!task.name?.trim()) throw new Refusal('Vui lòng nhập nội dung yêu cầu.')
  const number = newId()
  const owner = userBy(task.owner_Id) ?? userOf(me)
  const { id, name } = campaignTickets.add({
    id: `ticket-${number}`,
    code: `P${number}`,
    comment_Token: `ticket-${number}`,
    additionalInfo: [],
    attachments: [],
    created_At: now(),
    created_By: userOf(me),
    logs: [log(0, me, now())],
    ...written(task),
    owner: { id: owner.id, name: owner.name },
    type: task.type ?? 6,
    name: task.name,
    ticket_Status: 0,
  })
  return { id, name }
})

answerGraphql(campaignTicketOperations.updateTask)(({ id, task }, me) => {
  // Whoever gives a waiting ticket to a handler moves it on.
  const isAssigned = !!task.assignTo_Id && existing(id).ticket_Status < 2
  return change(id, me, { ...written(task), ...(isAssigned && !task.ticket_Status && { ticket_Status: 2 }) })
})
answerGraphql(campaignTicketOperations.changeTicketStatus)(
  // 99 asks for a ticket to be opened again.
  ({ id, status }, me) => !!change(id, me, { ticket_Status: status === 99 ? 3 : status }),
)
answerGraphql(campaignTicketOperations.updateActiveStatusOfTask)(
  ({ taskId, reason }, me) => !!change(taskId, me, { reason }),
)
answerGraphql(campaignTicketOperations.updateResultOfTask)(({ taskId, result }, me) => {
  change(taskId, me, { result: { ...result, resultMark: { ...result.resultMark, createdDate: now() } } })
  return result
})

answerGraphql(projectOperations.getTaskProject)((_, me) => [
  {
    id: 'project-1',
    name: 'Khai trương cửa hàng Thủ Đức',
    owner: { id: me.zeniId, name: me.fullName },
    members_Count: 1,
    member_Ids: [me.zeniId],
    last_Updated: daysAgo(1),
    createdAt: daysAgo(30),
  },
])

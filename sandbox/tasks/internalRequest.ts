import {
  internalRequestOperations,
  type TFDraft,
  type TFTicket,
  type TFTicketInput,
} from '../../src/services/tasks/internalRequest.ts'
import { collection, isAmong, newId, pageOf } from '../collection.ts'
import { departments, type Person, people } from '../company.ts'
import { answerGraphql } from '../graphql.ts'
import { Refusal } from '../service.ts'
import { daysAgo, now } from '../time.ts'
import { categories, personRef, staffOf } from './requestCategory.ts'

const departmentRef = (id: number) => ({ department_Id: id, department_Name: departments.find(id)?.name ?? null })

const texts = [
  'Đề nghị lắp thêm rèm che nắng ở quầy thu ngân, buổi chiều nắng rọi thẳng vào màn hình.',
  'In tem giá theo kệ thay vì theo mã hàng, mỗi tối đỡ được nửa giờ.',
  'Xin cho biết ngày phép năm ngoái còn lại dùng đến hết tháng nào.',
  'Phòng nghỉ trưa nên có thêm ghế, ca đông người phải đứng ăn.',
  'Gom đơn giao trong cùng quận vào một chuyến để bớt thời gian chờ của khách.',
  'Máy lọc nước tầng 2 có mùi lạ từ đầu tuần.',
]
const [waiting, received, assigned, inProgress, completed, rejected] = [2, 3, 4, 5, 6, 21]

const step = (from: number, to: number, person: number, at: string, actionType = to) => ({
  actionType,
  createdAt: at,
  createdBy: person,
  from: { operatorId: person, status: from },
  to: { operatorId: person, status: to },
})

const internalRequests = collection<TFTicket>(() =>
  [waiting, completed, inProgress, received, rejected, waiting, assigned, completed, waiting].flatMap((status, s) =>
    [0, 1, 2].map((turn): TFTicket => {
      const number = s * 3 + turn + 1
      const category = categories.all()[number % 3]!
      const creator = people.all()[turn * 7]!
      const receiver = category.assignees[0] ?? personRef(people.all()[2]!)
      const at = daysAgo(number, '10:20')
      const isHandled = status === assigned || status === inProgress
      const text = (content: string) => ({
        content: `<p>${content}</p>`,
        attachments: [],
        createdAt: at,
        updatedAt: at,
      })
      const steps = [step(1, waiting, creator.zeniId, at, 1)]
      if (status !== waiting) steps.push(step(waiting, status, receiver.user_Id, daysAgo(number - 1, '15:00')))
      return {
        id: `request-${number}`,
        code: `${category.code}${String(number).padStart(4, '0')}`,
        status,
        processType: status === waiting ? null : isHandled ? 2 : 1,
        ticketCategoryId: category.id,
        createdBy: creator.zeniId,
        createdAt: at,
        commentToken: `request-${number}`,
        followers: [people.all()[1]!.zeniId],
        receiver: status === waiting ? null : receiver,
        handler: status === inProgress ? personRef(people.all()[3]!) : null,
        handlerIds: isHandled ? staffOf(120) : [],
        personInChargeIds: category.assignees,
        departmentHandling: isHandled ? departmentRef(120) : null,
        reasonReject: status === rejected ? 'Nội dung đã có người gửi trước.' : null,
        assessContent: status === completed ? { content: 'Có tính khả thi', type: 12 } : null,
        originalContent: text(texts[number % texts.length]!),
        feedbackContent:
          status === completed
            ? { ...text('Cảm ơn bạn, việc này đã được thực hiện.'), createdBy: receiver.user_Id }
            : null,
        activities: steps,
      }
    }),
  ),
)

const ids = (persons: { user_Id: number }[]) => persons.map(({ user_Id }) => user_Id)

answerGraphql(internalRequestOperations.getTFTicketsPaging)(filter => {
  const found = internalRequests
    .all()
    .filter(
      request =>
        request.status !== 1 &&
        isAmong(filter.status, request.status) &&
        isAmong(filter.creatorIds, request.createdBy) &&
        isAmong(filter.personInChargeIds, ...ids(request.personInChargeIds)) &&
        isAmong(filter.handlerIds, ...ids(request.handlerIds)) &&
        isAmong(filter.ticketCategoryIds, request.ticketCategoryId) &&
        isAmong(filter.departmentHandlingIds, request.departmentHandling?.department_Id) &&
        (!filter.followingId || !!request.followers?.includes(filter.followingId)) &&
        (!filter.startDate || request.createdAt >= filter.startDate) &&
        (!filter.endDate || request.createdAt <= filter.endDate),
    )
  return pageOf(found, filter).data
})

const existing = (id: unknown) => {
  const request = internalRequests.find(id)
  if (!request) throw new Refusal('Phiếu góp ý không tồn tại.')
  return request
}
answerGraphql(internalRequestOperations.getTFTicket)(({ id }) => existing(id))

const draftOf = (me: Person) => internalRequests.all().find(row => row.status === 1 && row.createdBy === me.zeniId)
answerGraphql(internalRequestOperations.getDraftTFTicket)((_, me) => draftOf(me) ?? null)

type Written = Pick<TFDraft, 'id' | 'ticketCategoryId'> & Pick<TFTicketInput, 'originalContent'>
/** Everybody has one draft at most, so writing another one replaces it. */
const keepDraft = ({ ticketCategoryId = null, originalContent }: Written, me: Person) => {
  const text = { content: '', attachments: [], createdAt: now(), ...originalContent, updatedAt: now() }
  const draft = draftOf(me)
  if (draft) return Object.assign(draft, { ticketCategoryId, originalContent: text })
  const id = `request-${newId()}`
  return internalRequests.add({
    id,
    code: '',
    status: 1,
    ticketCategoryId,
    createdBy: me.zeniId,
    createdAt: now(),
    commentToken: id,
    followers: [],
    handlerIds: [],
    personInChargeIds: [],
    originalContent: text,
    activities: [],
  })
}
answerGraphql(internalRequestOperations.addTFTicket)(({ tfTicket }, me) => keepDraft(tfTicket, me))
answerGraphql(internalRequestOperations.updateTicketFeedbackForm)(({ tfTicket }, me) => keepDraft(tfTicket, me))

/** Changes a request, and writes into its history where that moves it on. */
const change = (id: unknown, me: Person, changes: Partial<TFTicket>) => {
  const request = existing(id)
  const { status = request.status } = changes
  const steps = status === request.status ? [] : [step(request.status, status, me.zeniId, now())]
  return Object.assign(request, changes, { activities: [...request.activities, ...steps] })
}
const done = (_: unknown) => ({ success: true })

answerGraphql(internalRequestOperations.submitTFTicket)(({ tfTicket, listManagers }, me) => {
  const category = categories.find(tfTicket.ticketCategoryId)
  const inCharge = listManagers?.length ? listManagers : category?.assignees
  if (!category || !inCharge?.length) throw new Refusal('Không tìm thấy người phụ trách.')
  const draft = keepDraft(tfTicket, me)
  const code = `${category.code}${newId()}`
  const sent = step(1, waiting, me.zeniId, now(), 1)
  return done(
    Object.assign(draft, { code, status: waiting, createdAt: now(), personInChargeIds: inCharge, activities: [sent] }),
  )
})

answerGraphql(internalRequestOperations.enterTFTicket)(({ tfTicket }, me) => {
  if (existing(tfTicket.id).status !== waiting) throw new Refusal('Phiếu đã được người khác tiếp nhận.')
  const department = tfTicket.departmentHandling?.department_Id
  return change(tfTicket.id, me, {
    processType: tfTicket.processType,
    feedbackContent: tfTicket.feedbackContent,
    resultContent: tfTicket.resultContent,
    departmentHandling: tfTicket.departmentHandling,
    handler: tfTicket.handler,
    handlerIds: tfTicket.handlerIds?.length ? tfTicket.handlerIds : staffOf(department),
    receiver: personRef(me),
    status: tfTicket.processType !== 2 ? received : tfTicket.handler ? inProgress : assigned,
  })
})

answerGraphql(internalRequestOperations.changePICS)(({ id, departmentId, departmentName }, me) => {
  const staff = staffOf(departmentId)
  if (!staff.length) throw new Refusal(`Không tìm thấy người phụ trách của đơn vị ${departmentName}.`)
  if (existing(id).status === waiting) return change(id, me, { personInChargeIds: staff })
  return change(id, me, { departmentHandling: departmentRef(departmentId), handlerIds: staff, handler: null })
})
answerGraphql(internalRequestOperations.changeHandlerTFTicket)(({ idTicket, idUser }, me) => {
  const person = people.all().find(({ zeniId }) => zeniId === idUser)
  if (!person) throw new Refusal('Không tìm thấy nhân viên.')
  return done(change(idTicket, me, { handler: personRef(person) }))
})
answerGraphql(internalRequestOperations.putTFTicketCategory)(({ id, ticketCategoryId }, me) => {
  const category = categories.find(ticketCategoryId)
  if (!category?.assignees.length) throw new Refusal('Chủ đề này không có người phụ trách.')
  const code = `${category.code}${newId()}`
  return done(change(id, me, { ticketCategoryId, code, personInChargeIds: category.assignees }))
})
answerGraphql(internalRequestOperations.updateTFResultContent)(({ id, resultContent }, me) =>
  done(change(id, me, { resultContent: { ...resultContent, createdAt: now(), createdBy: me.zeniId } })),
)
answerGraphql(internalRequestOperations.completeTFTicket)(({ tfTicket }, me) =>
  done(change(tfTicket.id, me, { status: completed, assessContent: tfTicket.assessContent })),
)
answerGraphql(internalRequestOperations.hideTFTicket)(({ tfTicket: { id, hiddenBox } }, me) => {
  if (!hiddenBox) throw new Refusal('Vui lòng cho biết lý do ẩn phiếu.')
  return done(change(id, me, { hiddenBox: { ...hiddenBox, createdAt: now(), createdBy: me.zeniId } }))
})
answerGraphql(internalRequestOperations.reviewContent)(({ id, reviewContent }, me) => {
  const request = existing(id)
  if (request.createdBy !== me.zeniId || request.reviewContent) throw new Refusal('Bạn không thể đánh giá phiếu này.')
  return done(change(id, me, { reviewContent: { ...reviewContent, createdAt: now(), createdBy: me.zeniId } }))
})

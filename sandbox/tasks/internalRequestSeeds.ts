/*
 * Seeds a collection of internal requests, each with a history that fits its status. Compact
 * tuples, 16 written by hand and 27 generated, pass through `make`, which starts from a draft and
 * replays the steps that lead to the wanted status. `addStep` both records a step and moves the
 * request's status, so steps have to be added oldest first. The place of a tuple in the joined
 * list decides its id, category, text and comment token, so reordering the tuples changes the data
 * and can detach the comment thread at the end.
 */
import { serviceOrigin } from '../../src/core/hosts.ts'
import type { TFActivity, TFTicket } from '../../src/services/tasks/internalRequest.ts'
import { TFActionType as Action, TFTicketStatus as Status } from '../../src/services/tasks/internalRequestRules.ts'
import { collection } from '../collection.ts'
import { seedThreads } from '../comment.ts'
import { clientStaff, departments, type Person, people } from '../company.ts'
import { minutesAgo } from '../time.ts'
import { categories, personRef, staffOf } from './requestCategory.ts'

export const departmentRef = (id: number) => ({
  department_Id: id,
  department_Name: departments.find(id)?.name ?? null,
})

/** Writes a step into the history. `to` is whom it gives the request to: a department or a handler. */
export function addStep(request: TFTicket, by: Person, at: string, status: number, actionType: number, to = by.zeniId) {
  // `from` reads the status the request still has, so this object has to be built before the
  // status is overwritten below. The first step thus runs from draft to waiting.
  const step: TFActivity = {
    actionType,
    createdAt: at,
    createdBy: by.zeniId,
    from: { operatorId: by.zeniId, status: request.status },
    to: { operatorId: to, status },
  }
  // Needs `activities` to be an array already; `make` sets an empty one before the first step.
  request.activities!.push(step)
  request.status = status
}

const texts = [
  'Đề nghị lắp thêm rèm che nắng ở quầy thu ngân, buổi chiều nắng rọi thẳng vào màn hình.',
  'In tem giá theo kệ thay vì theo mã hàng, mỗi tối đỡ được nửa giờ.',
  'Xin cho biết ngày phép năm ngoái còn lại dùng đến hết tháng nào.',
  'Phòng nghỉ trưa nên có thêm ghế, ca đông người phải đứng ăn.',
  'Gom đơn giao trong cùng quận vào một chuyến để bớt thời gian chờ của khách.',
  'Đề nghị tăng phụ cấp gửi xe cho ca tối, bãi gần cửa hàng vừa lên giá.',
  'Máy lọc nước tầng 2 có mùi lạ từ đầu tuần.',
  'Cho phép quét mã bằng điện thoại khi kiểm kê, không phải chờ máy quét.',
  'Nên có thêm một ngày nghỉ cho nhân viên có con vào lớp một.',
  'Đèn ở lối vào kho quá tối, bê hàng buổi tối dễ vấp.',
  'Gửi hoá đơn điện tử qua tin nhắn để bớt giấy in ở quầy.',
  'Xin phát đồng phục mùa mưa sớm hơn một tháng.',
]

/**
 * Places in `people.all()`, not ids: another order there would give these requests to other
 * people.
 */
const [an, binh, ha, dung, khang] = [0, 1, 2, 3, 4]
const { waiting, accepted, assigned, handling, complete, cancelled, rejected } = Status

type Seed = [status: number, creator: number, hoursAgo: number, extra?: 'rated' | 'hidden' | 'answered' | 'long']

/** "1601" and on. The hours count from the last step. */
const named: Seed[] = [
  [waiting, an, 2],
  [assigned, an, 4],
  [handling, an, 6],
  [accepted, an, 8],
  [complete, an, 5],
  [complete, an, 30],
  [complete, an, 55],
  [complete, an, 100],
  [complete, an, 120, 'rated'],
  [rejected, an, 50],
  [cancelled, an, 70],
  [handling, an, 3, 'long'],
  [handling, binh, 20, 'answered'],
  [accepted, binh, 26, 'answered'],
  [waiting, binh, 28, 'hidden'],
  [waiting, khang, 9],
]
const rota = [waiting, complete, handling, accepted, rejected, waiting, assigned, complete, handling]
/**
 * For i 0, 8, 16 and 24 the creator is at place 6, for 4, 12 and 20 it is Bình, and the others
 * take 8 + i, up to 34, so at least 35 people are needed. The ages run from 40 to 534 hours.
 */
const filling = Array.from(
  { length: 27 },
  (_, i): Seed => [rota[i % 9]!, i % 4 ? 8 + i : i % 8 ? binh : 6, 40 + i * 19],
)

const file = (name: string, path: string, size: number) => ({
  name,
  size,
  ext: name.split('.').at(-1),
  url: `${serviceOrigin('static')}/${path}`,
})

function make([status, creatorAt, hours, extra]: Seed, index: number): TFTicket {
  const everybody = people.all()
  // Some stay with Hà's own department, the others go to Dũng's.
  const [department, handlerAt] = index >= named.length && index % 2 ? [110, ha] : [120, dung]
  const [creator, receiver, handler] = [everybody[creatorAt]!, everybody[ha]!, everybody[handlerAt]!]
  // The first three categories take turns. Index 20 alone gets the fourth, which is inactive, so
  // request 1621 has the code HT0021 and a category that is listed only when inactive ones are
  // asked for.
  const category = categories.all()[index === 20 ? 3 : index % 3]!
  // Steps lie 95 minutes apart, counted back from the last one: with 6 hours, before(0) is 360
  // minutes ago and before(3) is 645. A larger number is earlier, and -1 falls after the last
  // step.
  const before = (steps: number) => minutesAgo(hours * 60 + steps * 95)
  // Creation has to come before the steps below: 4 precedes the usual assignment at 3, and 24 the
  // long one at 22. A waiting request has no later step, so it is created at 0.
  const createdAt = before(status === waiting ? 0 : extra === 'long' ? 24 : 4)
  const block = (text: string, at: string) => ({
    content: `<p>${text}</p>`,
    attachments: [],
    createdAt: at,
    updatedAt: at,
  })
  const id = String(1601 + index)
  // Receiver, handler and department start as null, and the paths below fill in what the status
  // has reached. The filter on the people in charge compares objects, which works because both
  // sides come from `everybody`; it drops Bình from 1614, his own request.
  const request: TFTicket = {
    id,
    code: `${category.code}${String(index + 1).padStart(4, '0')}`,
    status: Status.draft,
    ticketCategoryId: category.id,
    createdBy: creator.zeniId,
    createdAt,
    commentToken: `request-${index + 1}`,
    followers: (creatorAt === an ? [binh] : index % 2 ? [an, khang] : []).map(at => everybody[at]!.zeniId),
    personInChargeIds: [receiver, ...(index % 3 === 1 ? [everybody[binh]!] : [])]
      .filter(person => person !== creator)
      .map(personRef),
    handlerIds: [],
    receiver: null,
    handler: null,
    departmentHandling: null,
    originalContent: block(texts[index % texts.length]!, createdAt),
    activities: [],
  }
  if (index % 4 === 0) {
    request.originalContent!.attachments = [
      file('Hiện trạng.png', 'pictures/shop.png', 48_200),
      file('Đề xuất.pdf', 'documents/handover.pdf', 126_000),
    ]
  }
  if (extra === 'hidden') {
    const reason = 'Nội dung có nhắc đến thông tin riêng của đồng nghiệp.'
    request.hiddenBox = { hiddenType: 2, reason, createdAt: before(0), createdBy: receiver.zeniId }
    // Quyên's firm doesn't show that a request is hidden.
    request.followers = [clientStaff.all()[1]!.zeniId]
  }
  addStep(request, creator, createdAt, waiting, Action.move)
  if (status === waiting) return request
  // A cancelled request is closed by its creator and keeps a null receiver; a rejected one is
  // closed by the receiver and carries a reason.
  if (status === cancelled || status === rejected) {
    if (status === rejected) {
      request.reasonReject = 'Nội dung đã có người gửi trước và đang được xử lý.'
      request.receiver = personRef(receiver)
    }
    addStep(request, status === rejected ? receiver : creator, before(0), status, Action.move)
    return request
  }

  // 'answered' gives an answer to requests that aren't complete: 1613 has a result while still in
  // handling, 1614 a feedback while accepted.
  const isAnswered = extra === 'answered' || status === complete
  // A direct request is answered by the receiver, without a department. Completed ones alternate
  // by index: 1606 is direct, 1605 goes through assignment and handling.
  const isDirect = status === accepted || (status === complete && index % 2 === 1)
  request.receiver = personRef(receiver)
  request.processType = isDirect ? 1 : 2
  if (isDirect) {
    addStep(request, receiver, before(status === accepted ? 0 : 2), accepted, Action.move)
    const answer = block('Cảm ơn bạn. Công ty đã ghi nhận và sẽ áp dụng từ tháng sau.', before(0))
    if (isAnswered) request.feedbackContent = { ...answer, createdBy: receiver.zeniId }
  } else {
    request.departmentHandling = departmentRef(department)
    request.handlerIds = staffOf(department)
    // Times must fall from step to step: created at 4, assigned at 3, handling at 2, complete at
    // 0. Whichever status is the final one gets 0 instead.
    const givenAt = before(status === assigned ? 0 : extra === 'long' ? 22 : 3)
    addStep(request, receiver, givenAt, assigned, Action.move, department)
    // Has to stand between assignment and handling: its steps run from 20 down to 4, inside the
    // gap between 22 and 0, and leave the status at assigned.
    if (extra === 'long') passAround(request, before)
    if (status !== assigned) {
      request.handler = personRef(handler)
      addStep(request, handler, before(status === handling ? 0 : 2), handling, Action.move)
    }
    const result = block('Đã khảo sát và hoàn thành trong tuần này. Bạn kiểm tra lại giúp nhé.', before(0))
    if (isAnswered) request.resultContent = { ...result, createdBy: handler.zeniId }
  }
  if (status !== complete) return request

  addStep(request, isDirect ? receiver : handler, before(0), complete, Action.move)
  const assessments = [
    { type: 11, content: 'Góp ý xuất sắc' },
    { type: 12, content: 'Có tính khả thi' },
    { type: 13, content: 'Góp ý tích cực' },
  ]
  // The list has three entries, so a remainder of 3 finds none and gives null: 1608 is complete
  // but has no assessment.
  request.assessContent = assessments[index % 4] ?? null
  if (extra === 'rated') {
    const content = 'Rất hài lòng! Cảm ơn đã xử lý nhanh chóng!'
    const attachments = [file('Sau khi sửa.png', 'pictures/office.png', 51_000)]
    // -1 puts the review 95 minutes after completion. With 120 hours that is well in the past; a
    // seed of 1 hour would put it in the future.
    request.reviewContent = { star: 4, content, attachments, createdAt: before(-1), createdBy: creator.zeniId }
  }
  return request
}

/** Seventeen people hand it on, which makes twenty with its creator, its receiver and its handler. */
function passAround(request: TFTicket, before: (steps: number) => string) {
  const hands = people.all().slice(8, 25)
  hands.forEach((person, turn) => {
    // Each transfer goes to the next person's department. The seventeenth has nobody after them,
    // so the chain ends at 120, the department `make` has put down as handling the request.
    const next = hands[turn + 1]?.mainPosition?.departmentId ?? 120
    addStep(request, person, before(20 - turn), assigned, Action.transfer, next)
  })
}

export const internalRequests = collection<TFTicket>(() => [...named, ...filling].map(make))

// The key is a `commentToken`, which counts from 1: request-3 has index 2 and id 1603.
seedThreads(() => ({
  'request-3': [
    { by: 'Dũng', text: '@An cho mình xin giờ nào cửa hàng vắng khách nhé.' },
    { by: 'An', text: '↳Khoảng 14 giờ là vắng nhất anh ạ.' },
  ],
}))

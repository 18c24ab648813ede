/*
 * Checks how departments explain risk tickets, first on the pure rules and then through whole
 * screens. The tables fix the state of an order, the step a tap leads to and which department a
 * link names. The screen tests open the app as An or Bình, press and type as they would, and
 * compare what is in sight, what was said and what the sandbox's tickets hold afterwards. Several
 * change a ticket behind an open form or question, to prove that nothing goes out once the matter
 * has changed.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTask } from '@/services/tasks'
import { groupIncident, ctStatusDeadline as state, statusHandlingTicket as status } from '@/services/tasks/risk/codes'
import type { RMExplanation, RMHandleableDepartment, RMResult } from '@/services/tasks/risk/records'
import { riskTickets } from '../../../../sandbox/tasks/risk/seeds'
import {
  chooseFiles,
  failNext,
  goOn,
  isInSight,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { overlooked } from '../../../../tests/overlooked'
import { orderState } from '../shared/orderStatus'
import { agreement, answerWith } from './answers'
import { orderStep } from './orderStep'
import { departmentInLink } from './sections'

/**
 * `Date.UTC` counts months from 0, so 2 is March. The deadlines lie a second to either side of
 * noon, provided that a time without a zone is read as UTC.
 */
const noon = Date.UTC(2031, 2, 5, 12)
const [before, after] = ['2031-03-05T11:59:59', '2031-03-05T12:00:01']
const rejected: RMResult = { isReject: true }

// Rows three and four differ only in the rejected result before the last one, which alone turns
// `explained` into `explainedError`. In the last two rows the answer about the fault counts
// instead.
test.each<[number, string, RMResult[], number]>([
  [status.unexplained, after, [], state.confirmNow],
  [status.askForExplanation, before, [rejected], state.askForExplanationError],
  [status.explained, before, [{}], state.explained],
  [status.explained, before, [rejected, {}], state.explainedError],
  [status.explained, before, [rejected, { isConfirmResponsibility: true }], state.agreeError],
  [status.explained, before, [{ isConfirmResponsibility: false }], state.doNotAgreeError],
])('an order with status %s, due %s, after %j is in state %s', (handling, deadline, results, expected) => {
  expect(orderState({ id: 1, status: handling, deadline, results }, noon)).toBe(expected)
})

const { multilineIncident, multilineIncidentExplain } = groupIncident
// `undefined` stands for a tap that leads nowhere. In `confirmNow` the group decides the step for
// one's own order, 'choose' or 'explain'. `askForExplanationError`, overdue in the table above,
// only lets the user read, and in these rows an order of another department is never more than
// read.
test.each([
  // The user's own; another department's.
  [state.confirmNow, multilineIncident, 'choose', undefined],
  [state.askForExplanation, multilineIncident, 'choose', 'read'],
  [state.confirmNow, multilineIncidentExplain, 'explain', undefined],
  [state.unexplainedError, multilineIncident, undefined, undefined],
  [state.askForExplanationError, multilineIncident, 'read', undefined],
  [state.explained, multilineIncident, 'read', 'read'],
])('a tap on an order in state %s of group %s: %s, of another department: %s', (at, group, own, other) => {
  expect(orderStep(at, group, true)).toBe(own)
  expect(orderStep(at, group, false)).toBe(other)
})

test('only new results go, and only where something is answered', () => {
  // Every explanation starts with two old results, so that any sent along again would show.
  const part = (id: number, own: number): RMExplanation => ({ id, status: own, results: [rejected, {}] })
  const department: RMHandleableDepartment = {
    id: 1,
    ticketId: 1,
    departmentId: 1,
    status: status.askForExplanation,
    explanations: [part(1, 3), part(2, 3), part(3, 2)],
  }
  const sent = (answered: object) =>
    answerWith(agreement, { department, ...answered })?.explanations?.map(({ results }) => results)
  // The id is text here and a number in the record; `isSameId` matches them.
  expect(sent({ explanationId: '1' })).toEqual([[agreement], [], []])
  // Without an id, explanations 1 and 2 share the department's status 3, and `findLast` takes the
  // later.
  expect(sent({})).toEqual([[], [agreement], []])
  expect(sent({ isPeculiarity: true })).toEqual([[agreement], [agreement], [agreement]])
  expect(sent({ explanationId: 4 })).toBeUndefined()
  // `withResult` builds new objects, so the department passed in keeps its two results.
  expect(department.explanations![0]!.results).toHaveLength(2)
})

test.each([
  ['https://tasks.example/rmticket/detail/7?tab=1&handleableDepartments=211', '211'],
  ['https://tasks.example/rmticket/detail/7?handleableDepartments=211&tab=1', '211'],
  ['https://tasks.example/rmticket/detail/7?tab=1', undefined],
])('%s names department %s', (link, expected) => expect(departmentInLink(link)).toBe(expected))

/**
 * Gives the sandbox's own record, not a copy: tests below change a ticket by writing to it and
 * read from it what was saved.
 */
const part = (ticketId: number, departmentId = 211) =>
  riskTickets.find(ticketId)!.handleableDepartments!.find(one => one.departmentId === departmentId)!
const results = (ticketId: number, orderCode: string) =>
  part(ticketId).explanations!.find(one => one.orderCode === orderCode)!.results!
/**
 * None or several matches don't throw; one in sight is enough.
 */
const shows = (text: string | RegExp) => screen.queryAllByText(text).some(isInSight)

test('from a notice Bình explains order by order: he agrees with one fault and disputes another, with evidence', async () => {
  await openScreen('Notification', undefined, { as: 'Bình' })
  await press('Cần giải trình phiếu báo rủi ro #RR3302')
  // An order of the neighbour's isn't his to explain.
  expect(shows('GH3302003')).toBe(false)

  await press('Chưa giải trình Giải trình đơn GH3302001')
  await press('Đồng ý lỗi')
  // The first press chose to agree, the next confirms and is refused. The question stays open, so
  // one more press confirms again.
  refuseNext(VelmoraTask.post_rm_department_result, 'Bận')
  await press('Đồng ý lỗi')
  expect(results(3302, 'GH3302001')).toEqual([])
  await press('Đồng ý lỗi')
  expect(results(3302, 'GH3302001')).toMatchObject([{ isConfirmResponsibility: true, content: '' }])

  await press('Chưa giải trình Giải trình đơn GH3302004')
  await press('Không đồng ý lỗi')
  await type('Lý do', 'Khách <b>đã ký</b>{enter}Có biên bản')
  await press('Thêm file')
  await chooseFiles(['Biên bản.pdf'])
  // Neither without its file nor after a refusal is anything sent, and the form stays.
  failNext(uploadOperations.getUrlUploadFile)
  await press('Cập nhật')
  // Both calls belong to the agreement, the refused and the saved one; the failed upload stopped
  // this answer before the service was asked.
  expect(timesAsked(VelmoraTask.post_rm_department_result)).toBe(2)
  refuseNext(VelmoraTask.post_rm_department_result, 'Bận')
  await press('Cập nhật')
  expect(results(3302, 'GH3302004')).toEqual([])
  await press('Cập nhật')
  // The typed tag is escaped and the line break becomes `<br>`, all in one paragraph.
  expect(results(3302, 'GH3302004')).toMatchObject([
    {
      isConfirmResponsibility: false,
      content: '<p>Khách &lt;b&gt;đã ký&lt;/b&gt;<br>Có biên bản</p>',
      attachments: [{ name: 'Biên bản.pdf' }],
    },
  ])
  // In order: agreement refused, agreement saved, upload offline, answer refused, answer saved.
  // The service's own word 'Bận' isn't what the user hears.
  expect(said).toEqual([
    'Có lỗi xảy ra.',
    'Cập nhật giải trình thành công.',
    failureTexts.offline,
    'Có lỗi xảy ra.',
    'Cập nhật kết quả thành công.',
  ])

  await press('Đồng ý lỗi đơn GH3302001')
  expect(shows('Nội dung giải trình lần 1')).toBe(true)
  await press('Quay lại')
  await press('Không đồng ý lỗi đơn GH3302004')
  expect(shows(/Khách <b>đã ký<\/b>/)).toBe(true)
})

test('a department with a single part in a ticket with one incident explains it from its own tab', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3301 }, { as: 'An' })
  await press('Giải trình ngay')
  await type('Nội dung giải trình', 'Thùng đã móp khi xe đến')
  await press('Cập nhật')
  expect(shows('Đã giải trình')).toBe(true)
  expect(shows('Thùng đã móp khi xe đến')).toBe(true)
  // Nothing is owed any more, so the tab's footer drops its button.
  expect(screen.queryByText('Giải trình ngay')).toBeNull()
})

test('when An has explained it meanwhile, Bình hears so and keeps his words', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3301 }, { as: 'An' })
  await press('Giải trình ngay')
  await type('Nội dung giải trình', 'Thùng đã móp')
  const [explanation] = part(3301).explanations!
  // Status and number of results are both among the values that `sendAnswer` compares, so the
  // form's department no longer matches.
  Object.assign(explanation!, { status: status.explained, results: [{ content: '<p>Xe đến trễ</p>' }] })
  await press('Cập nhật')
  expect(said).toEqual([failureTexts.quicker])
  expect(explanation!.results).toHaveLength(1)
  expect(screen.getByDisplayValue('Thùng đã móp')).toBeVisible()
  // Sending again doesn't help here: the explanation stays explained, and `openIn` yields nothing
  // to answer.
  await press('Cập nhật')
  expect([said.at(-1), explanation!.results!.length]).toEqual([failureTexts.quicker, 1])
})

test('whoever is asked something else while writing hears so, and can send the same words then', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3301 }, { as: 'An' })
  await press('Giải trình ngay')
  await type('Nội dung giải trình', 'Thùng đã móp')
  // The question itself is compared too. Unlike above, the explanation is still open, so after the
  // first refusal `showAnew` takes over the new question and the second press goes through.
  part(3301).description = '<p>Ai đã nhận thùng hàng?</p>'
  await press('Cập nhật')
  await press('Cập nhật')
  expect(said).toEqual([failureTexts.quicker, 'Cập nhật kết quả thành công.'])
})

test('a department that is asked again without a reason still sees until when', async () => {
  const before = () => {
    // Without results there is no rejection and so no reason, which must not take the deadline
    // away with it.
    for (const one of part(3309).explanations!) one.results = []
  }
  await openScreen('RMTicketDetail', { ticketId: 3309 }, { as: 'Bình', before })
  expect(shows('YC giải trình lại')).toBe(true)
  expect(screen.getByText(/^Thời hạn gần nhất/)).toHaveTextContent('06/03/2031 17:30')
})

test('what a colleague has disputed meanwhile is no longer agreed to', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3302 }, { as: 'Bình' })
  await press('Chưa giải trình Giải trình đơn GH3302001')
  await press('Đồng ý lỗi')
  const disputed = { status: status.explained, results: [{ isConfirmResponsibility: false }] }
  Object.assign(part(3302).explanations![0]!, disputed)
  await press('Đồng ý lỗi')
  expect(said).toEqual([failureTexts.quicker])
  expect(screen.queryByText(/^Đồng ý lỗi/)).toBeNull()
  // Nor does the question come back for the next order.
  await press('Chưa giải trình Giải trình đơn GH3302004')
  expect(screen.queryByText(/^Đồng ý lỗi của đơn/)).toBeNull()
})

test('nobody agrees to something else than they were asked', async () => {
  const open = () => openScreen('RMTicketDetail', { ticketId: 3302 }, { as: 'Bình' })
  const agree = async () => {
    await press('Chưa giải trình Giải trình đơn GH3302001')
    await press('Đồng ý lỗi')
    await press('Đồng ý lỗi')
  }
  await open()
  const description = '<p>Cả hai đơn đều bị mất</p>'
  const handleableDepartments = riskTickets.find(3302)!.handleableDepartments!.map(one => ({ ...one, description }))
  expect(await overlooked(riskTickets, 3302, { handleableDepartments }, open, agree)).toEqual([])
})

test('one more explanation for several orders is added to each of them once', async () => {
  await openScreen('RMTicketDetail', { ticketId: 3307 }, { as: 'Bình' })
  await press('Giải trình ngay')
  await type('Nội dung giải trình', 'Có biên bản')
  await press('Cập nhật')
  const { status: now, explanations } = part(3307, 212)
  expect(now).toBe(status.explained)
  // Each list must hold two results, the earlier and the new one. Since the service appends what
  // it gets, resending the earlier one would make three.
  expect(explanations!.map(one => one.results!.map(({ content }) => content))).toEqual(
    explanations!.map(() => [expect.stringContaining('đúng quy trình'), '<p>Có biên bản</p>']),
  )
  // The service may say of a plain explanation that it agrees to nothing.
  for (const { results } of explanations!) for (const result of results!) result.isConfirmResponsibility = null
  await pull()
  await press('Xem các giải trình khác')
  expect(shows(/đúng quy trình/)).toBe(true)
  // `typeof null` isn't 'boolean', so `RMExplainOther` shows neither verdict; a mere check for a
  // falsy value would claim a dispute.
  expect(shows('Không đồng ý lỗi')).toBe(false)
})

test('a link opens the part of the department that it names', async () => {
  const link = 'http://tasks.localhost:4000/rmticket/detail/3316?handleableDepartments=221'
  await openScreen('RMTicketDetail', { ticketId: 3316, tabIndex: 'three', link }, { as: 'Bình' })
  expect(shows('GH3316001')).toBe(true)
  expect(shows(/\(Đã trễ hạn\)/)).toBe(true)
  // Nothing has been said about it yet.
  expect(screen.queryByLabelText(/^Chưa giải trình, /)).toBeNull()
  await goOn('RMTicketDetail', { ticketId: 3305, tabIndex: 'three' }, { as: 'Bình' })
  expect(shows('Không có bộ phận khác được gán xử lý')).toBe(true)
  // It is another's, though Bình handles some as well.
  await goOn('RMTicketDetail', { ticketId: 3301, tabIndex: 'two', link }, { as: 'Bình' })
  // The route asks for tab 'two', yet the department in the link decides.
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('BP khác xử lý')
})

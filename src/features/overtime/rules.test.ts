import { isLost, ServiceFailure } from '@/core/load/result'
import { type ApproveRound, type OvertimeConfig, type OvertimeTicket, overtimeTotal } from '@/services/hr/overtime'
import { inTimeZones } from '../../../tests/timeZones'
import { INIT_CREATE, isComplete, isInOrder, onDay, quotaOf, startingAt } from './form/signUp'
import { approvedValues, decisionBody, editsOnDay, isInOrder as isApprovable } from './shared/approval'
import { Finding, orFinding, questionOf } from './shared/refusal'
import {
  approverStanding,
  checkShowButtonApprove,
  createProcessArray,
  getStatus,
  isChangeable,
  ownerOf,
  ownStanding,
} from './shared/stages'

const at = (time: string) => `2031-03-0${time.replace(' ', 'T')}Z`
const steps = [
  { toHour: 4, relaxHour: 0.5 },
  { toHour: 8, relaxHour: 1 },
]

test.each([
  ['3 18:00', '3 21:59', steps, 2, 0, 3.98],
  ['3 18:00', '3 21:59', steps, 1, 0.5, 3.5],
  ['3 22:00', '4 02:00', steps, 2, 0.5, 3.5],
  ['3 08:00', '3 17:00', steps, 2, 1, 8],
  ['3 23:30', '3 18:00', steps, 2, 0.5, 5],
  ['3 08:00', '3 17:00', [], 2, 0.25, 9],
])('total of %s to %s (%#)', (from, to, given, decimals, relaxTime, total) => {
  expect(overtimeTotal(new Date(at(from)), new Date(at(to)), given, 0.25, decimals)).toEqual({ relaxTime, total })
})

test.each([
  ['3 08:00:00', '3 08:01:00', true, true],
  ['3 08:00:00', '3 08:00:00', false, true],
  ['3 08:00:10', '3 08:00:40', false, true],
  ['3 08:00:40', '3 08:00:10', false, false],
])('order of %s and %s, for the employee and the approver', (from, to, signsUp, approves) => {
  expect(isInOrder({ from: at(from), to: at(to) })).toBe(signsUp)
  expect(isApprovable({ approvedFrom: at(from), approvedTo: at(to) })).toBe(approves)
})

const local = (time: string) => new Date(`2031-${time.replace(' ', 'T')}:00+07:00`).toISOString()

inTimeZones(['Asia/Ho_Chi_Minh', 'America/Los_Angeles', 'Pacific/Auckland'], () => {
  test.each([
    ['03-05', '03-05 18:00', '03-05 21:00', '03-07', '03-07 18:00', '03-07 21:00'],
    ['03-31', '03-31 22:00', '04-01 02:00', '03-30', '03-30 22:00', '03-31 02:00'],
    ['03-31', '04-01 00:00', '04-01 06:00', '04-01', '04-02 00:00', '04-02 06:00'],
  ])('work of %s from %s to %s that moves to %s', (day, from, to, moved, newFrom, newTo) => {
    const [start, end] = [local(from), local(to)]
    const times = [local(newFrom), local(newTo)]
    const signDate = local(`${day} 10:00`)
    const draft = onDay({ ...INIT_CREATE(), signDate, from: start, to: end }, `2031-${moved}`)
    expect([draft.signDate, draft.from, draft.to]).toEqual([local(`${moved} 10:00`), ...times])
    const ticket = { signDate, from: start, to: end } as OvertimeTicket
    const approved = approvedValues(ticket, editsOnDay(approvedValues(ticket), `2031-${moved}`))
    expect([approved.approvedFrom, approved.approvedTo]).toEqual(times)
  })

  test.each([
    ['03-31 02:00', '03-31 22:00', '04-01 02:00'],
    ['03-31 23:30', '03-31 22:00', '03-31 23:30'],
    ['03-31 00:00', '03-31 18:00', '04-01 00:00'],
    ['03-30 21:00', '03-31 18:00', '03-31 21:00'],
  ])('an end at %s, chosen before a start at %s', (to, from, expected) => {
    expect(startingAt({ to: local(to) }, local(from))).toEqual({ from: local(from), to: local(expected) })
  })
})

/** Each stage is its status; with "p" it has a person, whose id is its order. */
function ticketOf(status: number, stages: string) {
  const approveRounds = stages.split(' ').map((stage, index): ApproveRound => {
    const id = stage.endsWith('p') ? index + 1 : null
    const configRound = { order: index + 1, name: '', jobtitleId: 4 }
    return {
      status: Number(stage[0]),
      approverId: id,
      approver: id ? { id, zeniId: id, fullName: 'B' } : null,
      configRound,
    }
  })
  return { status, approveRounds, employee: { fullName: 'An' } } as OvertimeTicket
}

const [due, done, refused] = ['Đang chờ xét duyệt', 'Đã duyệt', 'Đã từ chối']
test.each([
  // status, stages; overall look and stage; timeline ("w" waits, "-" won't happen); owner's and approver's line; changeable
  [1, '1p 1p 1', due, 1, '2 w 1 1', due, due, true],
  [5, '2p 1p 1', due, 2, '2 2 w 1', due, due, false],
  [1, '2p 1 1', due, 3, '2 2 2 1', due, due, false],
  [6, '2p 2p 1', 'Đã xác nhận', 3, '2 2 2 1', due, due, false],
  [2, '2p 2p 2p', 'Đã xác nhận', 3, '2 2 2 2', 'Đã xác nhận', done, false],
  [3, '2p 3p 1', refused, 2, '2 2 3 -', refused, refused, true],
  [4, '1p 1p 1', 'Đã hủy', undefined, '2 4 - - -', '', '', false],
])('status %i with stages %s', (status, stages, look, order, timeline, own, approver, changeable) => {
  const ticket = ticketOf(status, stages)
  const { statusObj, itemProcess } = getStatus(ticket)
  expect([statusObj.textContent, itemProcess?.configRound?.order]).toEqual([look, order])
  const rows = createProcessArray(ticket).map(row =>
    row.isWaiting ? 'w' : row.processString === 'Không tiến hành' ? '-' : row.processStatus,
  )
  expect(rows.join(' ')).toBe(timeline)
  expect([ownStanding(ticket).text, approverStanding(ticket).text]).toEqual([own, approver])
  expect(isChangeable(ticket)).toBe(changeable)
})

test.each([
  [1, 'Chờ duyệt'],
  [2, 'Đã duyệt'],
  [3, 'Từ chối'],
  [4, 'Đã hủy'],
])('status %i without its stages', (status, title) => {
  const ticket = { status, approveRounds: null, employee: null, createdBy: 7 } as OvertimeTicket
  expect([ownStanding(ticket), approverStanding(ticket)]).toMatchObject([{ title }, { title }])
  expect([ownerOf(ticket), isChangeable(ticket)]).toEqual([7, false])
})

test.each([
  ['the assigned person', 1, '1p 1p 1', 1, 9, true],
  ['HR too early', 1, '1p 1p 1', 7, 4, false],
  ['HR after a skipped stage', 1, '2p 1 1', 7, 4, true],
  ['another job title', 1, '2p 1', 7, 9, false],
  ['a ticket that no longer waits', 4, '1p 1', 1, 4, false],
])('approving: %s', (_, status, stages, zeniId, jobtitleId, expected) => {
  const actingPositions = [{ jobtitleId, jobtitleName: '', departmentId: 1, departmentName: '' }]
  expect(checkShowButtonApprove(ticketOf(status, stages), { zeniId, actingPositions })).toBe(expected)
})

test.each([
  [11, '', true],
  [3, ' ', false],
  [3, 'Đếm hàng', true],
  [null, 'Đếm hàng', false],
])('reason %s with the detail "%s"', (typeReason, reasonDetail, expected) => {
  expect(isComplete({ ...INIT_CREATE(), from: at('3 18:00'), to: at('3 20:00'), typeReason, reasonDetail })).toBe(
    expected,
  )
})

const configTime = { maxHour: 40, timeUnit: 1, isCheckShift: false, isCheckLeave: false }
test.each([
  [27.3, 'Tháng, bạn đã đăng ký 27.3 giờ, còn lại 12.7 giờ'],
  [40, 'Tháng, bạn đã đăng ký 40 giờ, còn lại 0 giờ'],
  [42, 'tháng, bạn đã đăng ký hết 40 giờ'],
])('the quota after %d hours', (total, text) => {
  expect(quotaOf({ configTime, total })?.text).toBe(`Tổng thời gian làm thêm của bạn là 40 giờ/ ${text}`)
})

const finding = (field?: string) => JSON.stringify({ field, message: 'Trùng' })
test.each([
  [finding('overtime_check_shift'), { isCheckShift: true }, undefined, 'Trùng'],
  [finding('overtime_check_shift'), { isCheckLeave: true }, 'thời gian làm việc.', 'Trùng'],
  [finding('overtime_check_leave'), { isCheckLeave: true }, undefined, 'Trùng'],
  [finding('overtime_check_leave'), { isCheckShift: true }, 'thời gian nghỉ phép.', 'Trùng'],
  [finding('overtime_check_split_time'), {}, 'Trùng', 'Trùng'],
  [finding(), {}, undefined, 'Trùng'],
  ['Bạn không có quyền truy cập trang này', {}, undefined, 'Có lỗi xảy ra. Vui lòng thử lại sau.'],
  ['null', {}, undefined, 'Có lỗi xảy ra. Vui lòng thử lại sau.'],
])('the refusal %s with %j', (text, checks, question, message) => {
  const found = new Finding(text)
  expect(questionOf(found, { configTime: { ...configTime, ...checks } })).toEqual(
    question && expect.stringContaining(question),
  )
  expect(found.message).toBe(message)
})

test.each([409, 502, 504])('a refusal with status %i, and whether its answer is lost', async status => {
  const caught = await orFinding(Promise.reject(new ServiceFailure('', status))).catch((failure: unknown) => failure)
  expect([isLost(caught), caught instanceof Finding]).toEqual([status > 500, status < 500])
})

test.each([
  ['a manager approves', true, 2, { approvedTotal: 4.5, relaxTime: 0.5, salaryRate: 0 }],
  ['a manager rejects', true, 3, {}],
  ['HR confirms', false, 2, {}],
])('what is sent when %s', (_, isShowButtonManager, status, changed) => {
  const own = { approvedTotal: null, relaxTime: 0, salaryRate: 1.5 }
  const ticket = { ...ticketOf(1, '1p'), ...own, from: at('3 18:00'), to: at('3 20:00'), isShowButtonManager }
  const config: OvertimeConfig = {
    employeeId: 1,
    total: 0,
    configTimeRelax: steps,
    configSalaryOTs: [{ id: 4, name: '', value: 0 }],
  }
  const values = approvedValues(ticket, { approvedTo: at('3 23:00'), typeOT: '4' }, config)
  expect(decisionBody(ticket, status, ' ', values)).toMatchObject({ ...own, ...changed, status, approveNote: null })
})

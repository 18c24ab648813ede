/*
 * Drives the request screens against the sandbox's records and compares what is said, which calls
 * are made and what the records hold afterwards. A request and the work or leave behind it are
 * changed by separate calls, so their statuses are checked separately. For requests 1 is waiting,
 * 2 approved and 3 rejected; for works 3 is approved; for leaves 2 is approved and 3 cancelled.
 * The tests rely on fixed records: 700 and 701 ask for new work, 710 for approval of work, 720 and
 * 721 for cancelling a leave, 722 for approving one.
 */
import { fireEvent, screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import type { Routes } from '@/navigation/routes'
import { leaveThreadOf } from '@/record/leave/leaveThread'
import { VelmoraHr } from '@/services/hr'
import type { EmployeeRequest } from '@/services/hr/employeeRequest'
import { people } from '../../../../sandbox/company'
import { employeeRequests, works } from '../../../../sandbox/hr/attendance/records'
import { leaves } from '../../../../sandbox/hr/leave/records'
import { notices } from '../../../../sandbox/ic/notification'
import { dateAgo, daysAgo } from '../../../../sandbox/time'
import {
  failNext,
  goOn,
  holdNext,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { listOf } from '../approval/workList/samples'
import { approveWork, cancelLeave, createWork, unreadable } from './samples'

const asBinh = { as: 'Bình' } as const
/**
 * A text may stand on the screen more than once, so the first match is taken; no match at all
 * throws.
 */
const sees = (text: string | RegExp) => expect(screen.getAllByText(text)[0]).toBeVisible()
/**
 * Hands out the stored record itself, so writing to it changes what the service finds next.
 */
const request = (id: number) => employeeRequests.find(id)!
const nameOf = (id: number) => people.find(request(id).requesterId)!.fullName
/**
 * Finds the first work that carries the request's id. A second one made for the same request would
 * not show up here, which is why some tests count the works as well.
 */
const workOf = (id: number) => works.all().find(({ requestId }) => requestId === id)!

test('Bình approves five at once while the service refuses one: four and one, and the fifth still waits', async () => {
  const five = [700, 701, 702, 710, 711]
  await openScreen('EmployeeRequest', undefined, asBinh)
  // All checkboxes are ticked below and must come to five, so the unreadable request is taken out
  // and the list pulled anew.
  employeeRequests.remove(unreadable.id)
  await pull()
  // Several buttons may carry this text; the last one leads to the choice of many.
  fireEvent.click(screen.getAllByText('Duyệt').at(-1)!)
  await settled()
  // Requests to cancel a leave must not be among those that can be ticked.
  expect(screen.queryByText(/Hủy phép/)).toBeNull()
  for (const row of screen.getAllByRole('checkbox')) {
    fireEvent.click(row)
    await settled()
  }
  expect(said.at(-1)).toBe('ĐÃ CHỌN 5 PHIẾU')
  // Only the next creation is refused. The statuses below show that it is the one for 701: its
  // request stays 1 and its work 2, while the other four go through.
  refuseNext(VelmoraHr.postCreateWorks, 'Kỳ công đã khóa')
  await press('Duyệt')
  await press('Duyệt')
  expect(said.at(-1)).toBe('- Duyệt thành công: 4 phiếu\n- Duyệt không thành công: 1 phiếu')
  expect(five.map(id => request(id).status)).toEqual([2, 1, 2, 2, 2])
  expect([700, 701, 702].map(id => workOf(id).status)).toEqual([3, 2, 3])
  expect(works.find(request(710).dataId)).toMatchObject({ status: 3, approvedWorkingHours: 8 })
  expect(screen.getByLabelText(`Duyệt yêu cầu tạo công của ${nameOf(701)}`)).toBeVisible()
  await press('Xem chi tiết')
  sees('Kỳ công đã khóa')
})

test('when only the status was lost, the work is not created again, nor can the request be rejected', async () => {
  await openScreen('EmployeeRequest', undefined, asBinh)
  const whose = `yêu cầu tạo công của ${nameOf(700)}`
  // The work is approved first and the request closed after it. Failing the second call leaves the
  // work at 3 and the request at 1, the half-done state that the rest of the test starts from.
  failNext(VelmoraHr.putEmployeeRequest)
  await press(`Duyệt ${whose}`)
  expect([workOf(700).status, request(700).status]).toEqual([3, 1])
  // Rejecting now would contradict a work that is already approved, so the confirmation is
  // answered with a message and the request stays open.
  await press(`Từ chối ${whose}`)
  await press('Xác nhận')
  expect(said.at(-1)).toMatch(/đã được thực hiện/)
  await press('Hủy')
  await press(`Duyệt ${whose}`)
  expect(said.at(-1)).toBe('Duyệt công thành công.')
  // Approved twice, but created once: the second approval only has to close the request.
  expect([timesAsked(VelmoraHr.postCreateWorks), request(700).status]).toEqual([1, 2])
})

// The last two values of a case are how many works are added and the status of the first work of
// request 700. The day case settles the waiting work, hence 0 and 3; the night case adds a record
// and leaves the waiting one at 2, hence 1 and 2.
test.each([
  ['the new work', {}, 4, ['08:00', '17:00'], 0, 3],
  // It stands under the day on which its shift began, where nothing waits for it.
  ['work after midnight', { shiftId: 4, shiftName: 'Ca đêm' }, 3, ['02:30', '06:00'], 1, 2],
])(
  'when the answer about %s was lost, the next approval closes its request',
  async (_, asked, ago, times, added, status) => {
    // The shift's id and name stand both in the JSON and on the request, so both are rewritten
    // together. Inside this function `said` is the parsed request and hides the imported list of
    // messages.
    const change = () => {
      const [checkin, checkout] = times.map(time => `${dateAgo(ago)} ${time}`)
      const said = { ...JSON.parse(request(700).requestData), ...asked, checkin, checkout }
      const [requestShiftId, requestShiftName] = [said.shiftId, said.shiftName]
      employeeRequests.change(700, { requestData: JSON.stringify(said), requestShiftId, requestShiftName })
    }
    await openScreen('EmployeeRequest', undefined, { ...asBinh, before: change })
    const button = `Duyệt yêu cầu tạo công của ${nameOf(700)}`
    const before = works.all().length
    // The first press ends in the offline message although the work may be there already. The
    // second must recognise it: one work more in the night case, not two.
    loseNext(VelmoraHr.postCreateWorks)
    await press(button)
    await press(button)
    expect(said).toEqual([failureTexts.offline, 'Duyệt công thành công.'])
    expect([works.all().length - before, workOf(700).status, request(700).status]).toEqual([added, status, 2])
  },
)

test('requests about leave: approved they change it, rejected or locked they leave it', async () => {
  // Ninety days back falls into a period whose salary data is locked.
  const old = `${dateAgo(90)} 08:00`
  await openScreen('EmployeeRequest', undefined, asBinh)
  // The changed leave is also written into the request, so the two agree and the lock is the only
  // thing left to stop the approval.
  request(721).requestData = JSON.stringify(leaves.change(17, { from: old, to: old }))
  await pull()
  await press(`Duyệt yêu cầu hủy phép của ${nameOf(721)}`)
  await press(`Duyệt yêu cầu duyệt phép của ${nameOf(722)}`)
  await press(`Từ chối yêu cầu hủy phép của ${nameOf(720)}`)
  sees('Bạn có chắc chắn muốn từ chối phiếu yêu cầu hủy phép?')
  await press('Xác nhận')
  expect(said).toEqual([
    'Dữ liệu lương đã bị khóa. Bạn không thể xử lý phiếu này.',
    'Duyệt phép thành công.',
    'Từ chối duyệt phiếu nghỉ phép thành công',
  ])
  expect([721, 722, 720].map(id => request(id).status)).toEqual([1, 2, 3])
  // All three stay or become 2 for different reasons: 17 is locked and not cancelled, 16 is
  // approved, and 15 keeps its approval because its cancelling was rejected.
  expect([17, 16, 15].map(id => leaves.find(id)?.status)).toEqual([2, 2, 2])
})

test('a leave that was approved on its own page leaves only its request to close', async () => {
  await openScreen('EmployeeRequest', undefined, asBinh)
  // Changed after the list was read, so the row still offers an approval of a leave that already
  // has one.
  leaves.change(16, { status: 2 })
  await press(`Duyệt yêu cầu duyệt phép của ${nameOf(722)}`)
  expect([said, request(722).status]).toEqual([['Duyệt phép thành công.'], 2])
})

test('what a colleague has refused meanwhile is neither brought about nor offered any longer', async () => {
  await openScreen('EmployeeRequest', undefined, asBinh)
  // Written behind the open list: the row still shows a waiting request, and the approval has to
  // find out that it is decided.
  request(700).status = 3
  const button = `Duyệt yêu cầu tạo công của ${nameOf(700)}`
  await press(button)
  expect([said, timesAsked(VelmoraHr.postCreateWorks)]).toEqual([[failureTexts.quicker], 0])
  expect(screen.queryByLabelText(button)).toBeNull()
})

test('nor is a request whose words have changed since they were read', async () => {
  await openScreen('EmployeeRequest', undefined, asBinh)
  // The status stays at waiting here; the changed note alone must stop the approval, as the
  // approver would be agreeing to words they haven't read.
  request(700).requestNote = 'Quên chấm công ca đêm'
  await press(`Duyệt yêu cầu tạo công của ${nameOf(700)}`)
  expect([said, timesAsked(VelmoraHr.postCreateWorks)]).toEqual([[failureTexts.quicker], 0])
  sees('Quên chấm công ca đêm')
})

test('nor is it offered in the list, once its own page has found it refused', async () => {
  // With `data` the request's own page opens over the list. After "Đóng" the list is back, and it
  // must have learned what that page found out.
  await openScreen('EmployeeRequest', { data: createWork }, asBinh)
  request(700).status = 3
  for (const name of ['Duyệt', 'Đóng']) await press(name)
  expect(said).toEqual([failureTexts.quicker])
  expect(screen.queryByLabelText(`Duyệt yêu cầu tạo công của ${nameOf(700)}`)).toBeNull()
})

test('an unreadable request, or one that books work for somebody else, is not approved', async () => {
  await openScreen('EmployeeRequest', undefined, asBinh)
  // Request 700 now carries the content of 701, which names another employee than the sender of
  // 700.
  request(700).requestData = request(701).requestData
  await pull()
  sees('Không đọc được nội dung yêu cầu')
  // The button of the unreadable request stays in place but disabled, whereas the one for 700 can
  // be pressed and is answered with a reason.
  expect(screen.getByLabelText(`Duyệt yêu cầu tạo công của ${nameOf(730)}`)).toHaveAttribute('aria-disabled', 'true')
  await press(`Duyệt yêu cầu tạo công của ${nameOf(700)}`)
  expect(said).toEqual(['Yêu cầu này tạo công cho một nhân viên khác với người gửi.'])
  expect(timesAsked(VelmoraHr.postCreateWorks)).toBe(0)
})

// Each case puts one thing at odds with what is stored. The first object is merged into the
// request's JSON, the second into the request record; dateAgo(-9) is a day nine days ahead.
test.each<[string, number, string, object, Partial<EmployeeRequest>]>([
  ['a leave of other days', 722, 'duyệt phép', { from: dateAgo(-9), to: dateAgo(-9) }, {}],
  ['a leave of another type', 721, 'hủy phép', { leaveTypeName: 'Nghỉ không lương' }, {}],
  ['work in another shift', 700, 'tạo công', { shiftId: 4 }, {}],
  ['work in another store', 701, 'tạo công', { departmentId: 212 }, {}],
  ["times for somebody else's work", 710, 'duyệt công', {}, { dataId: 3000 }],
])('%s is not approved from a row that says otherwise', async (_, id, what, asked, more) => {
  // Runs before the screen opens, so the row shows the altered request from the start and no later
  // change explains the refusal.
  const before = () => {
    const requestData = JSON.stringify({ ...JSON.parse(request(id).requestData), ...asked })
    employeeRequests.change(id, { requestData, ...more })
  }
  await openScreen('EmployeeRequest', undefined, { ...asBinh, before })
  await press(`Duyệt yêu cầu ${what} của ${nameOf(id)}`)
  expect(said).toEqual([expect.stringMatching(/^Yêu cầu này ghi .*khác/)])
  expect(request(id).status).toBe(1)
})

test('a request names its shift as the service does by now, and is approved', async () => {
  // subjectOf puts this name before the one in the JSON, so a renamed shift must not count as a
  // different shift when approving.
  const before = () => employeeRequests.change(700, { requestShiftName: 'Ca ngày (8 tiếng)' })
  await openScreen('EmployeeRequest', undefined, { ...asBinh, before })
  sees('Tạo công · Ca ngày (8 tiếng)')
  await press(`Duyệt yêu cầu tạo công của ${nameOf(700)}`)
  expect(request(700).status).toBe(2)
})

test('what a colleague has decided on a work since its owner asked is looked at first', async () => {
  await openScreen('EmployeeRequest', undefined, asBinh)
  const work = works.find(request(710).dataId)!
  // A colleague's decision of today with 6 hours. Approving from the list would overwrite it
  // unseen, so the list has to refuse and leave the 6.
  Object.assign(work, { status: 3, approvedWorkingHours: 6, approvedDate: `${dateAgo(0)}T09:30:00` })
  const button = `Duyệt yêu cầu duyệt công của ${nameOf(710)}`
  await press(button)
  expect([said.at(-1), work.approvedWorkingHours]).toEqual([expect.stringMatching('mở yêu cầu để xem lại'), 6])
  // The request's own page shows the present state of the work, so approving there is allowed to
  // replace 6 hours with 8.
  await goOn('DetailScreenRequest', { itemChosen: approveWork, listItem: [] }, asBinh)
  await press('Duyệt')
  expect(work.approvedWorkingHours).toBe(8)
})

test('a link opens its request; the leave is cancelled with the note, which a refusal keeps', async () => {
  // Without an id the request must be found among the waiting ones by its dataId and type.
  await openScreen('EmployeeRequest', { data: { ...cancelLeave, id: null } }, asBinh)
  await type('Ghi chú của người duyệt', 'Đồng ý')
  // Closing with a typed note asks first; "Hủy" goes back to the page, and the note has to survive
  // that as well as the failed call below.
  await press('Đóng')
  await press('Hủy')
  // The salary settings are needed before the leave is touched. When they can't be read, the
  // cancelling call must not have been sent at all.
  failNext(VelmoraHr.getSalarySettings)
  await press('Duyệt hủy phép')
  expect(timesAsked(VelmoraHr.getLeavesReject)).toBe(0)
  await press('Duyệt hủy phép')
  expect(said.at(-1)).toBe('Hủy phép thành công')
  expect([leaves.find(15), request(720)]).toMatchObject([{ status: 3, approverNote: 'Đồng ý' }, { status: 2 }])
  expect(screen.queryByLabelText(`Duyệt yêu cầu hủy phép của ${nameOf(720)}`)).toBeNull()
  await goOn('DetailScreenRequest', { itemChosen: cancelLeave, listItem: [] }, asBinh)
  sees('Đã hủy')
})

test('Bình steps to a request and approves other times; its sender only reads it', async () => {
  // approveWork is the last of the two, so there is nothing to step forward to and "Phiếu sau" is
  // disabled.
  await openScreen('DetailScreenRequest', { itemChosen: approveWork, listItem: [createWork, approveWork] }, asBinh)
  sees('Đề nghị duyệt 08:00')
  expect(screen.getByLabelText('Phiếu sau')).toHaveAttribute('aria-disabled', 'true')
  await press('Phiếu trước')
  // From 08:00 to 17:00 less an hour's break makes 8 hours. Moving the end to 15:00 leaves 7 hours
  // less that hour, the 6h0 below.
  sees('8h0')
  await press('Kết thúc ca')
  fireEvent.click(within(screen.getByLabelText('Giờ')).getByText('15'))
  await press('Xong')
  sees('6h0')
  await press('Về sớm')
  // The work is stored with 6 hours and the early mark, but its request stays open.
  failNext(VelmoraHr.putEmployeeRequest)
  await press('Duyệt')
  // Takes the early mark off before approving again. The work was already approved, so this second
  // choice is not applied and isEarly remains true.
  await press('Về sớm')
  await press('Duyệt')
  expect(said.at(-1)).toMatch(/giữ nguyên như lần duyệt trước/)
  expect(workOf(700)).toMatchObject({ status: 3, approvedWorkingHours: 6, isEarly: true })
  await goOn('EmployeeRequest', { data: createWork }, { as: 'An' })
  sees('Đã duyệt')
})

// The parameters are functions because they must read the records after the test has changed them,
// not when the table is built.
test.each<[string, keyof Routes, () => unknown, string[]]>([
  ['the list of requests', 'EmployeeRequest', () => undefined, [`Duyệt yêu cầu tạo công của ${nameOf(700)}`]],
  ['its own page', 'DetailScreenRequest', () => ({ itemChosen: createWork, listItem: [] }), ['Duyệt']],
  ['the page of its work', 'ApprovedDetail', () => ({ item: workOf(700), list: [] }), ['Duyệt', 'Duyệt']],
  ['the list of a shift', 'WorkList', () => listOf('Ca ngày', 4), ['Duyệt', 'Chọn tất cả', 'Duyệt', 'Duyệt']],
])('eleven hours that were asked for are approved as eleven in %s', async (_, route, params, presses) => {
  // Opens a screen other than the tested one, so that the records can be changed before the tested
  // page loads them.
  await openScreen('FilterScreenRequest', undefined, asBinh)
  const data = JSON.parse(request(700).requestData)
  request(700).requestData = JSON.stringify({ ...data, checkout: `${dateAgo(4)} 20:00` })
  // The last two pages start from the work and not from the request, so its checkout moves to
  // 20:00 as well. From 08:00 that is 12 hours, less the hour's break 11.
  workOf(700).checkout = daysAgo(4, '20:00')
  await goOn(route, params() as never, asBinh)
  for (const name of presses) await press(name)
  expect(workOf(700)).toMatchObject({ status: 3, approvedWorkingHours: 11, isLate: false, isEarly: false })
})

test('half a shift is approved without a mark of lateness', async () => {
  await openScreen('EmployeeRequest', undefined, asBinh)
  const asked = JSON.parse(request(700).requestData)
  // Only the arrival moves to 13:00, while the shift's frame stays 08:00 to 17:00. Measured
  // against 08:00 this would be five hours late, yet the mark must stay off.
  const checkin = asked.checkin.replace('08:00', '13:00')
  request(700).requestData = JSON.stringify({ ...asked, checkin, checkinTime: '08:00', checkoutTime: '17:00' })
  await goOn('DetailScreenRequest', { itemChosen: createWork, listItem: [] }, asBinh)
  sees('13:00')
  expect(screen.getByLabelText('Đi trễ')).not.toBeChecked()
})

test('the filter wants a department before a job title, and leave is not approved in bulk', async () => {
  // Replaced in `before` by the function that lets the held answer go. It has to be set up before
  // opening, because the screen asks for the list as it opens.
  let list = async () => {}
  const before = () => {
    list = holdNext(VelmoraHr.getListRequest)
  }
  await openScreen('EmployeeRequest', { data: createWork }, { ...asBinh, before })
  await press('Bộ lọc')
  // The linked request doesn't open over it.
  await list()
  // No department is chosen yet, so this press gives only the message; after the department is set
  // the filter goes on.
  await press('Vị trí công việc')
  expect(said).toEqual(['Vui lòng chọn đơn vị.'])
  await press('Đơn vị')
  await press('Cửa hàng Lê Lợi')
  await press('Loại yêu cầu')
  await press('Yêu cầu hủy phép')
  await press('Áp dụng')
  expect(screen.queryByText(/^Tạo công/)).toBeNull()
  // With only requests to cancel a leave in the list, nothing is left that may be approved in
  // bulk.
  expect(screen.getByRole('button', { name: 'Duyệt' })).toHaveAttribute('aria-disabled', 'true')
})

test('a comment on a leave tells its approver by another link than the others and its owner', async () => {
  await openScreen('EmployeeRequest', undefined, { as: 'Hà' })
  const leave = leaves.find(15)!
  // The second person must be neither the approver nor the owner, or the three notices expected
  // below would not be distinct.
  const [approver, other] = [leave.approverZeniId!, people.all()[0]!.zeniId]
  await leaveThreadOf(leave).onPosted?.({ mentioned: [approver, other], comment: {} as never })
  // The owner is told without being mentioned. Only the path of each link is compared, so its host
  // and query don't matter here.
  expect(notices.all().map(({ sendToUser, link }) => [sendToUser, new URL(link).pathname])).toEqual([
    [[people.find(leave.employeeId)!.zeniId], '/me/leaves/DetailOfMyLeave/15'],
    [[approver], '/supervisor/approveleave/15'],
    [[other], '/me/leaves/DetailOfMyLeave/15'],
  ])
})

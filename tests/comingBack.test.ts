/*
 * Checks that a screen loads its data again by itself once people return from another application,
 * and when it has to hold still instead. `leave` plays the absence, and most tests compare
 * `timesAsked` for an operation before and after it, so that the first load doesn't count.
 * `holdNext` keeps an answer on its way, which lets a press, a change or a new sign-in fall
 * between asking and drawing. The approvals go further and look at the record itself: nothing may
 * be decided on what has changed unseen.
 */
import { fireEvent, screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { signedInAgain } from '@/core/load/signedInAgain'
import { samples } from '@/features/allSamples'
import { goBack, open } from '@/navigation/navigate'
import type { RouteName } from '@/navigation/routes'
import { commentOperations } from '@/services/comment'
import { VelmoraHr } from '@/services/hr'
import { overtimeOperations } from '@/services/hr/overtime'
import { VelmoraIc } from '@/services/ic'
import { ClearAuthInfo, GetAuthInfo } from '@/services/identity/session'
import { VelmoraTask } from '@/services/tasks'
import { leaves } from '../sandbox/hr/leave/records'
import { tokens } from '../sandbox/identity/tokens'
import { failNext, holdNext, openScreen, press, pull, said, settled, signIn, timesAsked, type } from './openScreen'
import { personNamed } from './people'

/** People look at another application for so long. */
async function leave(seconds: number) {
  // The document is hidden only while the first event goes out. The mock has to be restored before
  // the second one, or the application would never see it visible again.
  const visibility = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  document.dispatchEvent(new Event('visibilitychange'))
  // This moves the clock without running the timers that fall due in between; `settled` then
  // advances them by a second at a time.
  jest.setSystemTime(Date.now() + seconds * 1000)
  visibility.mockRestore()
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
}

type Ask = Parameters<typeof holdNext>[0]

const commentField = 'Viết bình luận...'
const openLeave = () => openScreen('ApprovedLeaveDetail', { item: { id: 11 } }, { as: 'Bình' })
const openOver = async () => {
  open('SupportInfo')
  await settled()
}

// `times` counts the loads after the first. 59 seconds cause none and 60 cause one. After a load
// that failed or was held back by a question, even one second away is enough: in the third row the
// lost request and its repetition make 2. Text typed into the page's own field holds it still,
// text in the comment field doesn't.
test.each<[what: string, steps: (() => Promise<unknown>)[], times: number]>([
  ['after a short look elsewhere', [() => leave(59)], 0],
  ['after a minute', [() => leave(60)], 1],
  [
    'again after a lost answer',
    [async () => failNext(VelmoraHr.getLeavesDeatail), () => leave(300), () => leave(1)],
    2,
  ],
  [
    'once the connection was switched on in the settings',
    [async () => failNext(VelmoraHr.getLeavesDeatail), pull, () => leave(20)],
    2,
  ],
  ['behind a question', [() => press('Duyệt'), () => leave(300)], 0],
  ['at the next return', [() => press('Duyệt'), () => leave(300), () => press('Hủy'), () => leave(1)], 1],
  ['under typed text', [() => type('Ghi chú duyệt phép', 'Nghỉ vui nhé'), () => leave(300)], 0],
  ['beneath a comment', [() => press('Viết bình luận'), () => type(commentField, 'Ai thay?'), () => leave(300)], 1],
  ['beneath another page', [openOver, () => leave(300)], 0],
  ['once people go back to it', [openOver, () => leave(300), async () => goBack(), settled], 1],
])('a page loads again by itself: %s', async (_, steps, times) => {
  await openLeave()
  const before = timesAsked(VelmoraHr.getLeavesDeatail)
  // The steps build on each other, so each has to be finished before the next begins.
  for (const step of steps) await step()
  expect(timesAsked(VelmoraHr.getLeavesDeatail) - before).toBe(times)
})

// The three requests are the opening, the return whose answer is held, and the one after
// `signedInAgain.tell()`. The token is read before `ClearAuthInfo` removes it, and the held answer
// is let go only after that, so the page hears of the lost session last.
test('who has to sign in again then finds what is new, also where a page was the last to hear of it', async () => {
  await openLeave()
  const arrive = holdNext(VelmoraHr.getLeavesDeatail)
  await leave(300)
  tokens.revoke((await GetAuthInfo())?.auth.access_token)
  await ClearAuthInfo()
  await settled()
  await arrive()
  await signIn(personNamed('Bình'))
  signedInAgain.tell()
  await settled()
  expect(timesAsked(VelmoraHr.getLeavesDeatail)).toBe(3)
})

test.each([
  ['list', 'TaskListScreen', { project_id: 'p1' }, /^\[CV-399\]/, VelmoraTask.getProjectBoard, /^Tuỳ chọn phân đoạn/],
  ['page', 'TaskDetailScreen', { task_id: '8002' }, /^Đo diện tích/, VelmoraTask.getTaskLog, 'Trạng thái'],
] as const)('a %s shows what was just changed, also behind a sheet', async (_, route, params, name, load, sheet) => {
  await openScreen(route, params as never, { as: 'Bình' })
  const row = () => screen.getByText(name, { ignore: false }).closest('[role=button]')!
  await press(name)
  await leave(300)
  // The answers are held before the status changes, so that loads begun by the change or by the
  // way back arrive only when the sheet is already open. The row has to show the new status all
  // the same.
  const arrivals = Array.from({ length: 5 }, () => holdNext(load))
  for (const step of ['Trạng thái', 'Tạm ngưng']) await press(step)
  goBack()
  await settled()
  await press(sheet)
  for (const arrive of arrivals) await arrive()
  expect(row().querySelector('[aria-label="Tạm ngưng"]')).not.toBeNull()
})

test('a list loads again while somebody searches it, and says so to whoever pulls it meanwhile', async () => {
  await openScreen('EmployeeSignOT', undefined)
  await press('Tìm kiếm')
  const before = timesAsked(overtimeOperations.getSignOTEmployeeList)
  const arrive = holdNext(overtimeOperations.getSignOTEmployeeList)
  await leave(300)
  // The held request is counted as soon as it is sent, and `settled` doesn't wait for it. The list
  // is thus still loading in the next lines, yet shows itself busy only after the pull.
  expect(timesAsked(overtimeOperations.getSignOTEmployeeList)).toBe(before + 1)
  const control = screen.getByLabelText('Làm mới')
  expect(control).toHaveAttribute('aria-busy', 'false')
  holdNext(overtimeOperations.getSignOTEmployeeList)
  await pull()
  expect(control).toHaveAttribute('aria-busy', 'true')
  await arrive()
})

// "Một" is sent and "Hai" stays unsent in the field, which doesn't stop the thread from loading.
// Editing puts "Một" back into the same field; the second absence then adds no read, so the
// difference stays at 1.
test('a thread shows what others have answered to whoever is writing in it, but not beneath an edit', async () => {
  const { params } = samples.CommentModal!
  await openScreen('CommentModal', { ...params, idComment: 'new' } as never)
  await type(commentField, 'Một')
  await press('Gửi bình luận')
  await type(commentField, 'Hai')
  const reads = () => timesAsked(commentOperations.readThread)
  const before = reads()
  await leave(300)
  expect(reads() - before).toBe(1)
  await type(commentField, '')
  await press('Tùy chọn bình luận')
  await press('Chỉnh sửa bình luận')
  await leave(300)
  expect(reads() - before).toBe(1)
  expect(screen.getByLabelText(commentField)).toHaveValue('Một')
})

// The ticked row is approved on its own page and leaves the list. Were its tick still remembered,
// the list would hold still as for any selection.
test('a tick that went with its row holds nothing still', async () => {
  await openScreen('ApprovedLeaves', undefined, { as: 'Bình' })
  fireEvent.click(screen.getAllByRole('checkbox')[0]!)
  await press('Nguyễn Thị An')
  await press('Duyệt')
  await press('Xác nhận')
  await press('Quay lại')
  expect(screen.queryByText('Duyệt 1 phiếu')).toBeNull()
  const before = timesAsked(VelmoraHr.getSupervisorLeaves)
  await leave(300)
  expect(timesAsked(VelmoraHr.getSupervisorLeaves)).toBeGreaterThan(before)
})

describe.each<
  [what: string, route: 'ApprovedLeaveDetail' | 'ApprovedLeaves', load: Ask, steps: () => Promise<unknown>]
>([
  ['while the question stands open', 'ApprovedLeaveDetail', VelmoraHr.getLeavesDeatail, () => press('Duyệt')],
  [
    'while it is ticked',
    'ApprovedLeaves',
    VelmoraHr.getSupervisorLeaves,
    async () => {
      // Ticking every box makes sure that leave 11 is among the chosen ones, wherever it stands in
      // the list.
      for (const box of screen.getAllByRole('checkbox')) fireEvent.click(box)
      await settled()
      await press(/^Duyệt \d phiếu/)
    },
  ],
])('nobody approves unread what has got longer %s', (_, route, load, steps) => {
  beforeEach(() => openScreen(route, { item: { id: 11 } } as never, { as: 'Bình' }))
  const getsLonger = () => leaves.change(11, { actualLeavingTime: 5 })
  const isRefused = async () => {
    await press('Xác nhận')
    // Both are compared at once: the record must keep its status 1, and the toasts must tell that
    // somebody else was quicker.
    expect([leaves.find(11)!.status, said.join()]).toEqual([1, expect.stringContaining(failureTexts.quicker)])
  }

  // Here the question is opened on the old length, and the record changes behind it.
  test('and people are away', async () => {
    await steps()
    getsLonger()
    await leave(300)
    await isRefused()
  })

  // Here the record changes first, but the answer that tells of it is held until the question
  // stands open, so the page changes beneath the question.
  test('and the page, on a slow line, loads again', async () => {
    getsLonger()
    const arrive = holdNext(load)
    await leave(300)
    await steps()
    await arrive()
    await isRefused()
  })
})

/** Pages that once stayed as they were. */
test.each([
  ['ApprovedDetail', VelmoraHr.getApprovedDetail],
  ['DetailPoint', VelmoraTask.getDetailCheckPoint],
  ['Discuss', VelmoraIc.GetListInteresting],
  ['HistoryLeaves', VelmoraHr.leaveHistory],
  ['OverviewScreen', VelmoraIc.getMyExamLists],
  ['QualityReport', VelmoraTask.getReportOverview],
  ['RMTicketDetail', VelmoraTask.get_rm_ticket_detail],
  ['SubjectRating', VelmoraIc.getSubjectRating],
  ['TaskReportScreen', VelmoraTask.getTaskInProject],
] as const)('%s shows what others have done once people come back to the application', async (route, operation) => {
  // A sample without `as` passes undefined on, for which `openScreen` takes "An".
  const { as, params } = samples[route as RouteName]!
  await openScreen(route, params as never, { as })
  const before = timesAsked(operation)
  await leave(300)
  expect(timesAsked(operation) - before).toBe(1)
})

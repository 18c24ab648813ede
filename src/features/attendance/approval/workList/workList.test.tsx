/*
 * Drives the list and both detail pages against the sandbox, and checks the toasts, the stored
 * records and what the screens show afterwards. A test takes its rows first and opens a screen
 * with them. Many then change the sandbox behind that screen, as a colleague would, before they
 * decide. `works` and `overtimes` are therefore the service's side, while the rows are what the
 * manager has seen.
 */
import { fireEvent, screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import type { WorkMember } from '@/services/hr/attendance/approval'
import { store } from '@/store'
import { startAfresh } from '../../../../../sandbox/collection'
import { employeeRequests, overtimes, works } from '../../../../../sandbox/hr/attendance/records'
import { dateAgo, daysAgo } from '../../../../../sandbox/time'
import {
  failNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { listOf, membersOf, overTimeMembers } from './samples'

// 03:00 UTC is 10:00 at +07:00, so yesterday's day shift and the night after it are both over.
beforeEach(() => {
  // The rows are taken before the screen opens, which sets the same time.
  jest.setSystemTime(new Date('2031-03-05T03:00Z'))
  startAfresh()
})

/**
 * The manager's own employee id. His rows are filtered out where a test needs entries he may
 * decide on.
 */
const binh = 5102
const openList = (members: WorkMember[]) => openScreen('WorkList', listOf('Ca', 1, members), { as: 'Bình' })
const sees = (text: string | RegExp) => expect(screen.getAllByText(text)[0]).toBeVisible()
/**
 * The first press opens the confirmation, the second confirms it by the button of the same name.
 * In the list, the ticking mode has to be on already.
 */
async function decide(word: 'Duyệt' | 'Từ chối') {
  await press(word)
  await press(word)
}
/**
 * Changes the hour and leaves the minutes: the night shift below gets "01" and is saved as 01:30.
 */
async function pick(row: string, hour: string) {
  await press(row)
  fireEvent.click(within(screen.getByLabelText('Giờ')).getByText(hour))
  await press('Xong')
}
async function back() {
  goBack()
  await settled()
}

test('Bình corrects a time, must say why, and approves; a refusal loses nothing', async () => {
  const members = membersOf('Ca ngày', 1)
  const late = members.find(work => work.checkinNote)!
  await openList(members)
  sees(/Ngoài IP/)
  await press(late.employeeName!)
  sees('Địa chỉ IP/ vị trí không hợp lệ')
  sees('7h40')
  await pick('Kết thúc ca', '18')
  // The end moves from 17 to 18, one hour past the shift. That hour calls for a note, and turns
  // 7h40 into the 8h40 seen at the end.
  sees('Ngoài ca: 1h00')
  await press('Duyệt')
  expect(said).toEqual(['Vui lòng nhập ghi chú'])
  // Back at 17 no note is demanded: the confirmation opens, and cancelling it adds no toast.
  await pick('Kết thúc ca', '17')
  await press('Duyệt')
  await press('Hủy')
  expect(said).toHaveLength(1)

  await pick('Kết thúc ca', '18')
  await type('Ghi chú', 'Ở lại kiểm kê')
  refuseNext(VelmoraHr.postApprovedWorks, 'Kỳ công đã khóa')
  await decide('Duyệt')
  // Nothing is entered again after the refusal, so this passes only if the page has kept the time
  // and the note.
  await decide('Duyệt')
  expect(said.slice(1)).toEqual(['Kỳ công đã khóa', `Đã duyệt công cho ${late.employeeName}.`])
  // The manager's note is stored beside the employee's own reason and doesn't replace it.
  expect(works.find(late.id)).toMatchObject({
    approveOut: `${dateAgo(1)}T18:00:00`,
    approverNote: 'Ở lại kiểm kê',
    checkinNote: late.checkinNote,
    isLate: true,
  })
  sees('8h40')
  expect(screen.queryByText('Duyệt')).toBeNull()
  expect(store.getState().approvedWork.workListStatus).toBe(true)
  await back()
  expect(screen.getAllByText('Đã duyệt')).toHaveLength(1)
})

test('who comes second is told and sees the first decision; arrows ask before a note is left', async () => {
  const [first, second] = membersOf('Ca ngày', 1).filter(work => work.employeeId !== binh)
  await openList([first!, second!])
  await press(first!.employeeName!)
  await type('Ghi chú', 'Của Bình')
  await press('Phiếu sau')
  await press('Hủy')
  // The colleague decides while the page is open, so the attempt below must end without a single
  // post.
  Object.assign(works.find(first!.id)!, { status: 3, approveIn: `${dateAgo(1)}T09:00:00`, approverNote: 'Của Hà' })
  await decide('Duyệt')
  expect([said, timesAsked(VelmoraHr.postApprovedWorks)]).toEqual([[failureTexts.quicker], 0])
  sees('Của Hà')
  expect(screen.queryByText('Duyệt')).toBeNull()

  await press('Phiếu sau')
  await type('Ghi chú', 'Của Bình')
  // With two rows, the one after the second is the first again, which is why the colleague's note
  // is seen next.
  await press('Phiếu sau')
  await press('Thoát')
  sees('Của Hà')
  await back()
  sees(/· 1 chờ duyệt/)
})

test('a night shift and a request keep their hours, and the arrows wrap round', async () => {
  const [night] = membersOf('Ca đêm', 2)
  const request = membersOf('Ca ngày', 4).find(work => work.statusRequest)!
  await openList([night!, request])
  await press(night!.employeeName!)
  sees('1h20')
  await pick('Kết thúc ca', '01')
  await type('Ghi chú', 'Trông kho')
  await decide('Duyệt')
  // The shift began two days ago, but its end after midnight carries the date of the following
  // day.
  expect(works.find(night!.id)?.approveOut).toBe(`${dateAgo(1)}T01:30:00`)
  sees('3h20')

  const { requestData } = employeeRequests.find(700)!
  const checkinNote = 'Đi công tác'
  // The request keeps its data as a JSON string, so it is parsed, extended and written back whole.
  employeeRequests.change(700, { requestData: JSON.stringify({ ...JSON.parse(requestData), checkinNote }) })
  // From the first row, "previous" wraps round to the last one, here the request.
  await press('Phiếu trước')
  sees(/^08:00 - /)
  await decide('Duyệt')
  expect(works.find(request.id)).toMatchObject({
    approveIn: `${dateAgo(4)}T08:00:00`,
    approverNote: null,
    checkinNote,
  })
  sees('8h00')
  // Once decided, the note comes from the record and no longer from the request. Going away and
  // back loads the entry anew.
  works.change(request.id, { checkinNote: 'Quên chấm công' })
  await press('Phiếu sau')
  await press('Phiếu trước')
  sees('Quên chấm công')
  expect(screen.queryByText(checkinNote)).toBeNull()
})

test('a request that says no times leaves those of its record', async () => {
  const request = membersOf('Ca ngày', 4).find(work => work.statusRequest)!
  // Without times in the request, `loadDataRequest` falls back to `loadData`.
  const before = () => employeeRequests.change(700, { requestData: '{}' })
  await openScreen('ApprovedDetail', { item: request, list: [] }, { as: 'Bình', before })
  // The seconds tell the source: the record's times show them, while those of a request read
  // "08:00 - " as in the test above.
  sees(/^08:00:00 - /)
  sees('8h00')
})

test('overtime past midnight is rejected, then approved with its hours', async () => {
  const [entry] = overTimeMembers(803)
  await openList([entry!])
  sees(/Chờ duyệt/)
  await press(entry!.employeeName)
  await decide('Từ chối')
  // A rejected entry loses only this button; it can still be approved, as the next step does.
  expect(screen.queryByText('Từ chối')).toBeNull()
  await decide('Duyệt')
  sees('3h30')
  // The decision stands in the inner `overTimeCheckIn`, while the outer status stays 2. The 3h30
  // on the page are stored as 3.5.
  expect(overtimes.find(803)).toMatchObject({
    status: 2,
    overTimeCheckIn: { status: 3, approvedOut: `${dateAgo(2)} 01:30`, approvedHours: 3.5 },
  })
  await back()
  sees('Đã duyệt')
})

test.each([
  ['timekeeping', () => membersOf('Ca ngày', 1).filter(work => work.employeeId === binh)],
  ['overtime', () => overTimeMembers(802)],
])("he can't approve his own %s", async (_, own) => {
  const members = own()
  await openList(members)
  await press('Duyệt')
  // While ticking, a press on his own row gives only the refusal. After "Hủy" the same press opens
  // the page, which has no buttons to decide with.
  await press(members[0]!.employeeName!)
  expect(said).toEqual(['Bạn không thể duyệt công cho chính mình.'])
  await press('Hủy')
  await press(members[0]!.employeeName!)
  sees('Thông tin chấm công')
  expect(screen.queryByText(/^(Duyệt|Từ chối)$/)).toBeNull()
})

test('many at once: only what the service took is counted, and nothing at all is a failure', async () => {
  const members = membersOf('Ca ngày', 1)
  const others = members.filter(work => work.employeeId !== binh)
  await openList([...members, ...overTimeMembers(801)])
  await press('Duyệt')
  await press(others[1]!.employeeName!)
  failNext(VelmoraHr.postApprovedWorks)
  await decide('Từ chối')
  // The only chosen entry failed, so the toast is the bare reason, without a count of 0.
  expect(said).toEqual(['ĐÃ CHỌN 1 PHIẾU', failureTexts.offline])

  // The ticking mode ended with the failure and has to be started again.
  await press('Duyệt')
  await press('Chọn tất cả')
  await press('Duyệt')
  await press('Như đã chấm')
  await press('Nửa ca đầu')
  refuseNext(VelmoraHr.postApprovedWorks, 'Kỳ công đã khóa')
  await press('Duyệt')
  // All the others and one overtime entry were sent and one was refused, which leaves exactly
  // `others.length`.
  expect(said.at(-1)).toBe(`Đã duyệt công cho ${others.length} nhân viên. Không thành công 1 phiếu: Kỳ công đã khóa`)
  expect(timesAsked(VelmoraHr.postApproveOverTime)).toBe(1)
  // The type "Nửa ca đầu" reached the record as 4 hours; overtime is posted without a type.
  expect(works.find(others[1]!.id)?.approvedWorkingHours).toBe(4)
  // Still waiting are the refused entry and the manager's own, which "Chọn tất cả" passed over.
  sees(/· 2 chờ duyệt/)
})

test('nor do many at once, or overtime, undo what a colleague has decided', async () => {
  const [overtime] = overTimeMembers(801)
  // Leaves out the employee of the overtime too, so that a press on that name finds a single row.
  const [first, second] = membersOf('Ca ngày', 1).filter(
    work => ![binh, overtime!.employeeId].includes(work.employeeId),
  )
  const decideElsewhere = () => {
    works.change(first!.id, { status: 4 })
    Object.assign(overtimes.find(801)!.overTimeCheckIn!, { status: 4, approvedNote: 'Của Hà' })
  }
  await openList([first!, second!, overtime!])
  await press('Duyệt')
  await press('Chọn tất cả')
  // Has to happen after the ticking and before the decision, so that the rows on the screen are
  // out of date.
  decideElsewhere()
  await decide('Duyệt')
  expect(said.at(-1)).toMatch(/^Đã duyệt công cho 1 nhân viên. Không thành công 2 phiếu: Người khác/)
  expect([works.find(first!.id)!.status, overtimes.find(801)!.overTimeCheckIn!.status]).toEqual([4, 4])

  // Neither was decided here: `changeNow` has reread both refused entries and brought their state
  // into the list.
  expect(screen.getAllByText('Đã từ chối')).toHaveLength(2)

  await press(overtime!.employeeName)
  Object.assign(overtimes.find(801)!.overTimeCheckIn!, { status: 3 })
  await decide('Duyệt')
  expect(said.at(-1)).toBe(failureTexts.quicker)
  expect(screen.queryByText('Duyệt')).toBeNull()
  await back()
  // The overtime has become approved meanwhile, and the list learned it from the detail page; only
  // the first record is still rejected.
  expect(screen.getAllByText('Đã từ chối')).toHaveLength(1)
})

test.each([
  ['among many', true],
  ['alone', false],
])('overtime that was left early counts as it was worked, approved %s', async (_, isMany) => {
  const [entry] = overTimeMembers(801)
  entry!.overTimeCheckIn.checkOut = daysAgo(1, '19:30')
  // Gives the sandbox the same check-out as the row. If they differed, the decision would be
  // refused as out of date.
  const before = () => void overtimes.change(801, { overTimeCheckIn: { ...entry!.overTimeCheckIn } })
  await openScreen('WorkList', listOf('Ca', 1, [entry!]), { as: 'Bình', before })
  if (isMany) await press('Duyệt')
  await press(entry!.employeeName)
  await decide('Duyệt')
  expect(overtimes.find(801)!.overTimeCheckIn).toMatchObject({
    status: 3,
    approvedIn: `${dateAgo(1)} 18:00`,
    approvedOut: `${dateAgo(1)} 19:30`,
    approvedHours: 1,
  })
})

// The limit is strict: at 20:59 the planned end is still ahead and approval is refused, at 21:00
// it is no longer ahead and approval passes.
test.each([
  ['20:59', 'Nhân viên chưa thực hiện kết ca, bạn không thể duyệt phiếu này.', 2],
  ['21:00', 'Đã duyệt công cho 1 nhân viên.', 3],
])('at %s, overtime until 21:00 without its check-out', async (time, expected, status) => {
  const [entry] = overTimeMembers(801)
  entry!.overTimeCheckIn.checkOut = null
  const before = () => {
    overtimes.change(801, { overTimeCheckIn: { ...entry!.overTimeCheckIn } })
    jest.setSystemTime(new Date(daysAgo(1, time)))
  }
  await openScreen('WorkList', listOf('Ca', 1, [entry!]), { as: 'Bình', before })
  await press('Duyệt')
  await press(entry!.employeeName)
  await decide('Duyệt')
  expect([said.at(-1), overtimes.find(801)!.overTimeCheckIn!.status]).toEqual([expected, status])
  if (status === 3) return
  // The same refusal must come from the entry's own page, there at the first press already.
  await press(entry!.employeeName)
  await press('Duyệt')
  expect(said.at(-1)).toBe(expected)
})

test('what is approved already stays as a colleague has corrected it when it is ticked once more', async () => {
  const [done, other] = membersOf('Ca ngày', 1).filter(work => work.employeeId !== binh)
  await openList([{ ...done!, status: 3 }, other!])
  // The row is listed as approved already, so `checkModal` leaves it out. One entry is counted,
  // and the colleague's 6 hours stay.
  works.change(done!.id, { status: 3, approvedWorkingHours: 6 })
  await press('Duyệt')
  for (const { employeeName } of [done!, other!]) await press(employeeName!)
  await decide('Duyệt')
  expect(said.at(-1)).toBe('Đã duyệt công cho 1 nhân viên.')
  expect(works.find(done!.id)!.approvedWorkingHours).toBe(6)
})

// Lateness and the reason are not part of `seenOfWork`, so the detail page has to watch more than
// the list does.
test.each([
  ['the time of the check-out', { checkout: '2031-03-04T05:00:00' }],
  ['the mark of lateness', { isLate: true }],
  ['the reason', { checkinNote: 'Đi công tác' }],
])('where %s has changed since, nothing is decided unseen', async (_, change) => {
  const [entry] = membersOf('Ca ngày', 1).filter(work => work.employeeId !== binh)
  await openScreen('ApprovedDetail', { item: entry!, list: [] }, { as: 'Bình' })
  works.change(entry!.id, change)
  await decide('Duyệt')
  expect([said, timesAsked(VelmoraHr.postApprovedWorks)]).toEqual([[failureTexts.quicker], 0])
  // After the refusal the page knows the new state, so the same decision now goes through.
  await decide('Duyệt')
  expect(works.find(entry!.id)!.status).toBe(3)
})

test('who has left meanwhile stands in the list with the new time', async () => {
  const [entry] = membersOf('Ca ngày', 1).filter(work => work.employeeId !== binh)
  // The row is made older than the sandbox, which has the check-out already.
  await openList([{ ...entry!, status: 1, checkout: null }])
  sees(/Chưa chấm ra/)
  await press('Duyệt')
  await press(entry!.employeeName!)
  await decide('Duyệt')
  expect(said.at(-1)).toBe(failureTexts.quicker)
  // The refused entry was read again, so its times are filled in although nothing was decided.
  sees(/07:56 – 17:03/)
})

// The planned end of last night's shift lies between the two times; only after it can an entry
// without a check-out be approved.
test.each([
  ['05:59', ['Nhân viên chưa thực hiện kết ca, bạn không thể duyệt phiếu này.']],
  ['06:01', [expect.stringMatching('^Đã duyệt công')]],
])('at %s, a night without its check-out', async (time, expected) => {
  const [night] = membersOf('Ca đêm', 1)
  const before = () => {
    works.change(night!.id, { checkout: undefined })
    jest.setSystemTime(new Date(`2031-03-05T${time}+07:00`))
  }
  await openScreen('ApprovedDetail', { item: night!, list: [] }, { as: 'Bình', before })
  await decide('Duyệt')
  // Each press says it.
  expect([...new Set(said)]).toEqual(expected)
})

/*
 * Drives the issue screens as different colleagues against the sandbox and checks what they show,
 * say and send. A test opens a screen as somebody, presses and types by visible text, and reads
 * the outcome from the page, from `said` or from the sandbox's record. Changing that record
 * directly stands for a colleague acting elsewhere, and the helpers that fail, lose, refuse or
 * hold the next call are set before the step that triggers it. In these records a `status` of 2
 * waits for approval, 3 is rejected and 4 is complete.
 */
import { fireEvent, screen } from '@testing-library/dom'
import { dataOf, failureTexts } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { EEmployeeWorkingStatus } from '@/services/hr/employee'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTask } from '@/services/tasks'
import { issues } from '../../../../sandbox/tasks/servicePoints/issues'
import { setting } from '../../../../sandbox/tasks/servicePoints/members'
import {
  choosePhotos,
  failNext,
  goOn,
  holdNext,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { overlooked } from '../../../../tests/overlooked'
import { personNamed } from '../../../../tests/people'

const tab = (name: string | RegExp) => screen.getByRole('tab', { name })

async function addPhoto(name: string) {
  await press('Thêm hình ảnh, video kết quả xử lý')
  await press('Chọn từ thư viện')
  await choosePhotos([name])
}

test('a result is rejected, gets more time, and is approved the second time', async () => {
  const id = 5901
  await openScreen('DetailIssue', { id }, { as: 'Bình' })
  await press('Hoàn tất xử lý')
  await addPhoto('quay.jpg')
  // For this issue a photo isn't enough: the form also has to be told who broke the rule, here
  // somebody outside the system.
  expect(screen.getByRole('button', { name: 'Đồng ý' })).toHaveAttribute('aria-disabled', 'true')
  await press('Chưa có trong hệ thống')
  await type('Tên nhân viên vi phạm', 'Lê Tú')
  await type('Mô tả', 'Đã nhắc cả ca')
  await press('Đồng ý')
  expect(said).toEqual(['Phiếu đã chuyển trạng thái thành chờ duyệt'])
  expect(screen.getByText(/chờ xét duyệt bởi Đặng Phương Thảo/)).toBeVisible()
  await press('Đóng')
  expect(screen.getByText('Đã nhắc cả ca')).toBeVisible()

  await goOn('DetailIssue', { id }, { as: 'Thảo' })
  await press('Từ chối')
  await type('Lý do từ chối', 'Ảnh mờ')
  await press('Xác nhận')
  expect(screen.getByText('Lý do: Ảnh mờ')).toBeVisible()
  await press('Tuỳ chọn')
  await press('Thay đổi thời hạn xử lý')
  await press('31 tháng 3, 2031')
  await press('Xong')
  expect(said).toEqual(['Phiếu đã chuyển trạng thái thành bị từ chối', 'Thay đổi thời hạn xử lý thành công.'])

  await goOn('DetailIssue', { id }, { as: 'Bình' })
  await press('Cập nhật lại kết quả')
  await addPhoto('ro.jpg')
  await press('Đồng ý')
  await press('Đóng')
  // One rejection and a newer submission make this attempt 1 + 1 = 2.
  expect(screen.getByText('Kết quả xử lý lần 2')).toBeVisible()

  await goOn('DetailIssue', { id }, { as: 'Thảo' })
  await press('Duyệt')
  await press('Không trừ điểm tiêu chí này')
  await press('Duyệt kết quả')
  expect(said).toEqual(['Phiếu đã chuyển trạng thái thành hoàn tất'])
  expect(screen.queryByText('Duyệt')).toBeNull()
  // The name was entered with the first result alone, so the second has to carry it over.
  expect(issues.find(id)).toMatchObject({ status: 4, pointCriteria: 0, nameEmployeeViolate: 'Lê Tú' })
})

test('points that an approval gives back show in the check-list beneath', async () => {
  await openScreen('DetailPoint', { data: { id: 7010 } }, { as: 'Thảo' })
  expect(screen.getByText('5.5')).toBeVisible()
  await press('Phiếu không đạt')
  // Makes the issue ready for approval and worth 1.5 points, behind the back of the check-list
  // that is already open.
  Object.assign(issues.find(5001)!, { status: 2, pointCriteria: 1.5 })
  await press('Mức sạch của khu sơ chế')
  await press('Duyệt')
  await press('Không trừ điểm tiêu chí này')
  await press('Duyệt kết quả')
  await press('Quay lại')
  await press('Thông tin')
  // The 1.5 points are added to the 5.5 from above, on the same screen and without opening it
  // anew.
  expect(screen.getByText('7')).toBeVisible()
})

test('a result without its photo is not sent, and the form stays', async () => {
  await openScreen('DetailIssue', { id: 5905 }, { as: 'Bình' })
  await press('Hoàn tất xử lý')
  await type('Mô tả', 'Đã cảm ơn khách')
  await addPhoto('khach.jpg')
  failNext(uploadOperations.postImage)
  await press('Đồng ý')
  expect(said).toEqual([failureTexts.offline])
  expect(timesAsked(VelmoraTask.proessingStatus)).toBe(0)
  expect(screen.getByLabelText('Mô tả')).toHaveValue('Đã cảm ơn khách')
  // Now it arrives, and only the answer gets lost.
  loseNext(VelmoraTask.proessingStatus)
  await press('Đồng ý')
  // The service already holds the first text, so a changed one isn't sent after it and is answered
  // with `onlyEarlier`.
  await type('Mô tả', 'Đã cảm ơn khách, có ảnh')
  await press('Đồng ý')
  expect(said.at(-1)).toBe(failureTexts.onlyEarlier)
  await type('Mô tả', 'Đã cảm ơn khách')
  await press('Đồng ý')
  expect(said.at(-1)).toBe('Phiếu đã chuyển trạng thái thành chờ duyệt')
  // The call whose answer was lost is the one counted here. The last press found its result
  // already stored and sent nothing.
  expect(timesAsked(VelmoraTask.proessingStatus)).toBe(1)
  await press('Đóng')
  expect(issues.find(5905)).toMatchObject({ status: 2, resultDescription: 'Đã cảm ơn khách' })
})

test('a result that arrived without an answer shows in the issue, and in the check-list that it belongs to', async () => {
  await openScreen('DetailPoint', { data: { id: 7010 } }, { as: 'Bình' })
  await press('Phiếu không đạt')
  // Counted beforehand, as other issues of the check-list may wait for approval too.
  const waiting = screen.getAllByText('Chờ duyệt').length
  await press('Mức sạch của khu sơ chế')
  await press('Hoàn tất xử lý')
  await addPhoto('bep.jpg')
  loseNext(VelmoraTask.proessingStatus)
  await press('Đồng ý')
  expect(said).toEqual([failureTexts.unsure])
  await press('Đóng')
  await press('Thoát')
  expect(screen.queryByText('Hoàn tất xử lý')).toBeNull()
  await press('Quay lại')
  expect(screen.getAllByText('Chờ duyệt')).toHaveLength(waiting + 1)
})

test('a result that was lost and then rejected is called so, and one that comes too late hears why', async () => {
  await openScreen('DetailIssue', { id: 5905 }, { as: 'Bình' })
  const issue = issues.find(5905)!
  await press('Hoàn tất xử lý')
  await addPhoto('khach.jpg')
  loseNext(VelmoraTask.proessingStatus)
  await press('Đồng ý')
  // The lost result had arrived and was rejected meanwhile, so pressing again reports that status
  // instead of a success.
  issue.status = 3
  await press('Đồng ý')
  expect(said.at(-1)).toBe('Phiếu đã chuyển trạng thái thành bị từ chối')
  await press('Cập nhật lại kết quả')
  await addPhoto('khach-2.jpg')
  // This lies before the tests' present, so the deadline has passed while the form was open.
  issue.duration = '2031-03-05T02:00:00Z'
  await press('Đồng ý')
  expect(said.at(-1)).toBe('Đã hết thời hạn xử lý phiếu này.')
})

test('a result that came while the question was open is not approved unseen', async () => {
  const issue = () => issues.find(5903)!
  await openScreen('DetailIssue', { id: 5903 }, { as: 'Thảo' })
  await press('Duyệt')
  // The question was asked about the earlier result. The new time and text show that another has
  // replaced it.
  Object.assign(issue(), { lastTimeSuccess: '2031-03-05T03:00:00Z', resultDescription: 'Đã lau lại' })
  await press('Duyệt kết quả')
  expect([said, issue().status]).toEqual([[failureTexts.quicker], 2])
  expect(screen.getByText('Đã lau lại')).toBeVisible()
})

test('a failed check is decided only as it was read', async () => {
  const approve = async () => {
    await press('Duyệt')
    await press('Duyệt kết quả')
  }
  const read = { description: 'Sàn trơn', assignTo: 1, duration: '2031-04-30T10:00:00Z', evidenceAttachments: [] }
  const open = () => openScreen('DetailIssue', { id: 5903 }, { as: 'Thảo' })
  expect(await overlooked(issues, 5903, read, open, approve)).toEqual([])
})

test('neither a new address of the same photo nor their own change keeps an approver from deciding', async () => {
  await openScreen('DetailIssue', { id: 5903 }, { as: 'Thảo' })
  await press('Tuỳ chọn')
  await press('Thay đổi thời hạn xử lý')
  await press('31 tháng 3, 2031')
  // The answer is held back so that the failure of the next reload can be set up before it
  // arrives. The screen then has just its own knowledge of the new deadline to compare with.
  const arrive = holdNext(VelmoraTask.updateEndDate)
  await press('Xong')
  failNext(VelmoraTask.getDetailIssue)
  await arrive()
  const issue = issues.find(5903)!
  // The address alone changes, and the same files must still count as the ones that were seen.
  issue.evidenceAttachments = issue.evidenceAttachments!.map(file => ({ ...file, url: `${file.url}?until=noon` }))
  await press('Duyệt')
  await press('Duyệt kết quả')
  expect(said).toEqual(['Thay đổi thời hạn xử lý thành công.', 'Phiếu đã chuyển trạng thái thành hoàn tất'])
})

test('the list learns from an opened issue that a colleague has handled it', async () => {
  await openScreen('ListIssue', undefined, { as: 'Bình' })
  // Read anew at each call, since the tab's text carries its count.
  const count = () => tab(/^Cần xử lý/).textContent
  const before = count()
  // The open list doesn't know of this yet; it learns it by way of the detail screen.
  issues.find(5901)!.status = 2
  await press('KD005901')
  await press('Quay lại')
  expect(count()).not.toBe(before)
})

test('of two results the later one goes nowhere, and the issue shows the first', async () => {
  await openScreen('DetailIssue', { id: 5905 }, { as: 'Bình' })
  await press('Hoàn tất xử lý')
  await addPhoto('khach.jpg')
  Object.assign(issues.find(5905)!, { status: 2, resultDescription: 'An đã gọi khách' })
  await press('Đồng ý')
  // The form looks at the issue before it sends, so the later result causes no call at all.
  expect([said, timesAsked(VelmoraTask.proessingStatus)]).toEqual([[failureTexts.quicker], 0])
  await press('Đóng')
  await press('Thoát')
  expect(screen.getByText('An đã gọi khách')).toBeVisible()
  expect(screen.queryByText('Hoàn tất xử lý')).toBeNull()
})

test('a refused change puts the earlier handler back', async () => {
  const before = () => {
    // Neither somebody who has stopped working nor somebody without an id may be offered as
    // handler.
    personNamed('Hà').mainPosition!.status = EEmployeeWorkingStatus.notWorking
    personNamed('Khang').zeniId = null!
  }
  await openScreen('DetailIssue', { id: 5905 }, { as: 'Thảo', before })
  refuseNext(VelmoraTask.updateAssigner, 'Phiếu đã hoàn tất.')
  // Both rounds pick the same person. The first is refused and falls back to the earlier handler,
  // the second goes through.
  for (const handler of ['Trần Văn Bình', 'Nguyễn Thị An']) {
    await press('Tuỳ chọn')
    await press('Thay đổi người xử lý')
    expect(screen.queryByText(/^(Lê Thu Hà|Võ Minh Khang)$/)).toBeNull()
    await press('Nguyễn Thị An')
    expect(screen.getByText(handler)).toBeVisible()
  }
  // Who handles it already stays, and hears nothing.
  await press('Tuỳ chọn')
  await press('Thay đổi người xử lý')
  // The name now stands in the issue as well as in the picker, and the picker's comes last.
  fireEvent.click(screen.getAllByText('Nguyễn Thị An').at(-1)!)
  await settled()
  expect(said).toEqual(['Thay đổi người xử lý thất bại.', 'Thay đổi người xử lý thành công.'])
  // So does the deadline.
  await press('Tuỳ chọn')
  await press('Thay đổi thời hạn xử lý')
  await press('Xong')
  expect(timesAsked(VelmoraTask.updateEndDate)).toBe(0)
  // A colleague gives more time while the picker is open.
  const duration = '2031-04-30T10:00:00Z'
  // The page still shows the former deadline, so the change below rests on one that no longer
  // holds.
  issues.find(5905)!.duration = duration
  await press('Tuỳ chọn')
  await press('Thay đổi thời hạn xử lý')
  await press('31 tháng 3, 2031')
  await press('Xong')
  expect([said.at(-1), issues.find(5905)!.duration]).toEqual([failureTexts.quicker, duration])
  // 10:00 in UTC is 17:00 where the tests run, seven hours ahead.
  expect(screen.getByText('30/04/2031 17:00')).toBeVisible()
})

test.each([
  ['Bình', 'Cần xử lý'],
  ['Thảo', 'Tôi tạo'],
])('the figure on the home is what %s sees first', async (as, title) => {
  await openScreen('ListIssue', undefined, { as })
  const { issueCount } = dataOf(await VelmoraTask.get_checklist_count())
  expect(tab(new RegExp(`^${title} ${issueCount}`))).toBeVisible()
})

test('each side of the list keeps its own filter', async () => {
  await openScreen('ListIssue', undefined, { as: 'Bình' })
  await press('Bộ lọc')
  await press('Trạng thái phiếu')
  await press('Bị từ chối')
  await press('Áp dụng')
  expect(screen.getByText('KD005902')).toBeVisible()
  expect(screen.queryByText('KD005901')).toBeNull()
  await press('Nhân viên')
  await press(/^Cần xử lý/)
  expect(screen.getByText('KD005905')).toBeVisible()
  await press(/^Bộ lọc/)
  // This is what the tab starts with, not the pick made for stores: new and rejected issues
  // handled by the reader.
  expect(screen.getByText('Mới, Bị từ chối')).toBeVisible()
  expect(screen.getByText('Trần Văn Bình')).toBeVisible()
  await press('Áp dụng')
  await press('Cửa hàng')
  expect(screen.getByText('KD005902')).toBeVisible()
  expect(screen.queryByText('KD005901')).toBeNull()
})

test('a list that stays open over midnight shows the new month, and counts no filter', async () => {
  await openScreen('ListIssue', undefined, { as: 'Bình' })
  await press('Nhân viên')
  jest.setSystemTime(dayjs().add(1, 'day').toDate())
  // Typing renders the screen again, which takes the start filter from the new day.
  await type('Tìm phiếu không đạt', 'KD')
  // A string has to match the whole label, so a count added to it would fail here.
  expect(screen.getByLabelText('Bộ lọc')).toBeVisible()
})

test('who belongs to no store of a limited organisation sees what was handed to them', async () => {
  await openScreen('DetailIssue', { id: 5901 }, { as: 'Thảo' })
  await press('Tuỳ chọn')
  await press('Thay đổi người xử lý')
  await press('Lê Thu Hà')
  setting.limitAcceptDate = ['LimitDataByZone']
  await goOn('ListIssue', undefined, { as: 'Hà' })
  expect(tab(/^Tất cả 1/)).toBeVisible()
  // The tabs load side by side, so the same issue may stand in more than one of them.
  expect(screen.getAllByText('KD005901')[0]).toBeVisible()
})

test('the quality report asks about one store', async () => {
  const dataFillTerIssue = { stores: [{ id: 212, name: 'Cửa hàng Phan Xích Long' }] }
  await openScreen('ListIssue', { dataFillTerIssue }, { as: 'Thảo' })
  // With a filter from the report the tabs are those of a viewer who grades nothing and has no
  // store, whatever Thảo's own role is.
  expect(tab(/^Chưa hoàn tất/)).toBeVisible()
  // The store asked for has to show, or the absence of the other would prove nothing.
  expect(screen.getAllByText('Cửa hàng Phan Xích Long').length).toBeGreaterThan(1)
  expect(screen.queryByText('Cửa hàng Lê Lợi')).toBeNull()
})

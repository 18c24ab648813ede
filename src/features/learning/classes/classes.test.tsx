import { screen, waitFor } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { dataOf, failureTexts } from '@/core/load/result'
import { VelmoraIc } from '@/services/ic'
import { EClassStudentLearningTurn, EExamStatus, ERoleString } from '@/services/ic/learning/codes'
import { network } from '../../../../sandbox/ic/learning/classes'
import { classes } from '../../../../sandbox/ic/learning/classSeeds'
import { wipe } from '../../../../sandbox/ic/learning/marking'
import { attemptAt } from '../../../../sandbox/ic/learning/progress'
import { turns } from '../../../../sandbox/ic/learning/turnSeeds'
import { user } from '../../../../tests/draw'
import {
  failNext,
  goOn,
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
import { overlooked } from '../../../../tests/overlooked'
import { personNamed } from '../../../../tests/people'
import { sent } from '../../../../tests/requests'

const an = () => new RegExp(`^${personNamed('An').fullName}`)
const anName = () => personNamed('An').fullName
const openClass = (class_id: string, as: string) => openScreen('ClassDetailScreen', { class_id }, { as })
const openExams = (before?: () => unknown) =>
  openScreen('ClassExamManagementScreen', { class_detail: { id: 'sales' } }, { as: 'Nghĩa', before })
const inDialog = { selector: '[role=dialog] [role=button] *' }
const buttonOf = (text: string) => screen.getByText(text, inDialog).closest('[role=button]')!
/** Where the title of a sheet reads as its button does. */
const confirm = async (text: string) => {
  buttonOf(text).setAttribute('aria-label', 'the confirming button')
  await press('the confirming button')
}
const pickEnd = async () => {
  await press(/^Thời gian đóng đề/)
  await press('Xong')
}
const reopen = async () => {
  await press('Thao tác')
  await press('Mở thi lại')
  await press('Mở thi ngay')
  await pickEnd()
  await press('Tiếp tục mở thi lại')
}

test('An registers for a class and takes attendance from its network', async () => {
  await openClass('aid', 'An')
  expect(screen.getByText('Đã đăng ký: 3/6')).toBeVisible()
  expect(screen.queryByText('Kỳ thi')).toBeNull()
  await press('Đăng ký ngay')
  await confirm('Đăng ký lớp học')
  expect(said).toEqual(['Đăng ký lớp học thành công'])

  failNext(VelmoraIc.checkIpSchedule)
  await press('Điểm danh tiết 1')
  expect(buttonOf('Điểm danh')).toHaveAttribute('aria-disabled', 'true')
  await press('Kiểm tra lại mạng')
  await press('Điểm danh')
  await screen.findByText('Điểm danh thành công')
  await press('Đóng')
  expect(await screen.findByText('Học viên (4)')).toBeVisible()
  expect(screen.queryByText('Điểm danh tiết 1')).toBeNull()
})

test('learners who have joined since count also in the pages beneath, once the class was opened', async () => {
  await openScreen('AllListClassScreen', { role: ERoleString.lecturer }, { as: 'Nghĩa' })
  const { students } = classes.find('aid')!
  const join = (name: string) => students.push({ ...students[0]!, zeniId: personNamed(name).zeniId })
  join('Bình')
  await press('Xem chi tiết: Sơ cấp cứu tại cửa hàng K3')
  join('Dũng')
  await press('Học viên (4)')
  await press('Quay lại')
  expect(screen.getByText('Học viên (5)')).toBeVisible()
  await press('Quay lại')
  expect(screen.getByText('5/6 học viên')).toBeVisible()
})

test('a refused registration is not asked about again when the class takes students again', async () => {
  await openClass('aid', 'An')
  await press('Đăng ký ngay')
  const aid = classes.find('aid')!
  aid.status = 1
  await confirm('Đăng ký lớp học')
  aid.status = 0
  await pull()
  await waitFor(() => expect(screen.getByText('Đăng ký ngay')).toBeVisible())
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('a registration and a cancelled exam show although their answers got lost', async () => {
  await openClass('aid', 'An')
  await press('Đăng ký ngay')
  loseNext(VelmoraIc.registerClass)
  await confirm('Đăng ký lớp học')
  expect(await screen.findByText('Học viên (4)')).toBeVisible()
  expect(screen.queryByRole('dialog')).toBeNull()

  await goOn('ClassExamManagementScreen', { class_detail: { id: 'sales' } }, { as: 'Nghĩa' })
  await press('Sắp diễn ra')
  await press('Tuỳ chọn kỳ thi')
  await press('Huỷ kỳ thi')
  loseNext(VelmoraIc.cancelClassExam)
  await confirm('Huỷ kỳ thi')
  expect(await screen.findByText('Kỳ thi chưa được tạo')).toBeVisible()
})

test('from another network she gives a reason, which the lecturer reads', async () => {
  await openScreen('ScheduleDetailScreen', { data: { classroomId: 'sales', scheduleId: 'sales-s3' } })
  network.isOutside = true
  await press('Điểm danh')
  await screen.findByText(/không dùng mạng của lớp học/)
  expect(buttonOf('Điểm danh')).toHaveAttribute('aria-disabled', 'true')
  await type('Lý do điểm danh ngoài IP', 'Wi-Fi hỏng')
  await press('Điểm danh')
  await goOn('ClassAttendedManagementScreen', { class_detail: { id: 'sales' } }, { as: 'Nghĩa' })
  expect(screen.getByText('Ngoài IP: Wi-Fi hỏng')).toBeVisible()
})

test('attendance after the end of the session is refused here, and not offered again', async () => {
  await openClass('sales', 'An')
  classes.find('sales')!.sessions[2]!.toDate = new Date(Date.now() - 1000).toISOString()
  await pull()
  await press('Điểm danh tiết 3')
  await press('Điểm danh')
  expect(said).toEqual(['Đã hết thời gian điểm danh. Vui lòng kiểm tra lại.'])
  expect(timesAsked(VelmoraIc.attendanceByStudent)).toBe(0)
  expect(await screen.findByText('Lịch học')).toBeVisible()
  expect(screen.queryByText('Điểm danh tiết 3')).toBeNull()
})

test('the lecturer opens an exam', async () => {
  await openExams()
  await press('Chưa mở')
  expect(screen.getByText('Kỳ thi chưa được tạo')).toBeVisible()
  await press('Mở kỳ thi')
  await pickEnd()
  await press('Xác nhận')
  expect(screen.getByText('Vui lòng nhập khoảng thời gian mở đề')).toBeVisible()
  await press(/^Thời gian mở đề/)
  await press('Xong')
  await press('Xác nhận')
  expect(said.at(-1)).toMatch(/^Mở kỳ thi .+ thành công\.$/)

  await waitFor(() => expect(screen.getAllByText('Sắp diễn ra')).toHaveLength(2))
})

test('who teaches one subject has its exams alone, and is shown that a colleague has cancelled one', async () => {
  const sales = () => classes.find('sales')!
  await openExams(() => Object.assign(sales(), { lecturerId: personNamed('Hà').zeniId }))
  expect(screen.queryByText('Môn học:')).toBeNull()
  expect(screen.queryByText(/Xử lý khiếu nại/)).toBeNull()
  await press('Sắp diễn ra')
  Object.assign(sales().exams.find(({ examId }) => examId === 'advice-3')!, { startDateTime: undefined })
  await press('Tuỳ chọn kỳ thi')
  await press('Chỉnh sửa thời gian')
  await press('Cập nhật')
  expect(said).toEqual([failureTexts.quicker])
  expect(await screen.findByText('Kỳ thi chưa được tạo')).toBeVisible()
  expect(screen.queryByText('Cập nhật')).toBeNull()
})

test('a pull shows the window that a colleague has set, and an exam that begins meanwhile is not reopened', async () => {
  await openExams()
  await press('Chưa mở')
  await pull()
  expect(screen.getByText('Kỳ thi chưa được tạo')).toBeVisible()
  const exam = classes.find('sales')!.exams.find(({ startDateTime }) => !startDateTime)!
  const [startDateTime, endDateTime] = [10, 20].map(minutes => new Date(Date.now() + minutes * 60_000).toISOString())
  Object.assign(exam, { startDateTime, endDateTime })
  await pull()
  await press('Tuỳ chọn kỳ thi')
  jest.setSystemTime(Date.now() + 11 * 60_000)
  await press('Chỉnh sửa thời gian')
  await press('Mở thi ngay')
  await press('Cập nhật')
  expect(said).toEqual(['Chỉ đổi được thời gian của kỳ thi chưa bắt đầu.'])
  expect(screen.queryByText('Cập nhật')).toBeNull()
})

test('a suspended exam is not listed, and a subject left without exams says so', async () => {
  await openExams()
  for (const exam of classes.find('sales')!.exams) Object.assign(exam, { isSuspension: exam.subjectId === 'complaint' })
  await pull()
  expect(screen.queryByText('Chưa mở')).toBeNull()
  await press('Môn học:')
  await press('Xử lý khiếu nại')
  expect(screen.getByText('Không có kết quả')).toBeVisible()
})

test('the lecturer moves a waiting exam, which cannot be reopened for one learner yet', async () => {
  await openExams()
  await press('Sắp diễn ra')
  await press(an())
  expect(screen.queryByLabelText('Thao tác')).toBeNull()
  await userEvent.setup({ delay: null }).keyboard('{Escape}')
  await waitFor(() => expect(screen.queryByText('Chi tiết học viên')).toBeNull())
  await press('Tuỳ chọn kỳ thi')
  await press('Chỉnh sửa thời gian')
  await press('Mở thi ngay')
  const { students } = classes.find('sales')!
  students.push({ ...students[0]!, zeniId: personNamed('Bình').zeniId })
  await press('Cập nhật')
  expect(said.at(-1)).toBe('Cập nhật thời gian mở kỳ thi thành công.')
  const taking = sent.flatMap(({ body }) => (body.includes('studentIds') ? JSON.parse(body).studentIds : []))
  expect(taking).toContain(personNamed('Bình').zeniId)
})

test('the lecturer reopens an exam for one learner alone', async () => {
  const attempts = async () => dataOf(await VelmoraIc.getLearningTurnExamList('sales-advice-2'))
  await openExams()
  const before = await attempts()
  await press('Đã kết thúc')
  await press(an())
  await reopen()
  expect(said.at(-1)).toContain(`cho học viên ${anName()} thành công.`)
  const after = await attempts()
  expect(after[0]).not.toEqual(before[0])
  expect(after.slice(1)).toEqual(before.slice(1))

  await goOn('ClassExamManagementScreen', { class_detail: { id: 'sales' } }, { as: 'An' })
  const info = screen.getAllByLabelText('Thông tin bài thi')
  await userEvent.setup({ delay: null }).click(info[1]!)
  expect(await screen.findByText('10:00 - 11:00')).toBeVisible()
})

test('an exam that a learner has missed since the list came is reopened at once', async () => {
  await openExams(() => {
    const attempt = wipe(attemptAt(turns.find('sales-advice-student0')!, 'advice-2')!)
    attempt.examEndTime = new Date(Date.now() + 60_000).toISOString()
  })
  await press('Đã kết thúc')
  await press(an())
  jest.setSystemTime(Date.now() + 60_000)
  await reopen()
  expect(said.at(-1)).toContain(`cho học viên ${anName()} thành công.`)
})

test.each([
  ['Mở thi lại', VelmoraIc.reOpenClassExam],
  ['Huỷ kết quả', VelmoraIc.cancelClassExamByStudent],
])('"%s" spares what the learner has begun since the list came', async (action, operation) => {
  await openExams()
  await press('Đã kết thúc')
  await press(an())
  const startTime = new Date().toISOString()
  const attempt = attemptAt(turns.find('sales-advice-student0')!, 'advice-2')!
  Object.assign(attempt, { status: EExamStatus.taking, startTime })
  if (action === 'Mở thi lại') await reopen()
  else {
    await press('Thao tác')
    await press(action)
    await confirm(action)
  }
  expect(said).toEqual([failureTexts.quicker])
  expect(timesAsked(operation)).toBe(0)
  expect(screen.queryByRole('dialog')).toBeNull()
})

test.each([
  ['Chỉnh sửa thời gian', 'Cập nhật'],
  ['Huỷ kỳ thi', 'Huỷ kỳ thi'],
])('"%s" undoes no window that a colleague has set, and needs the class as it is', async (action, button) => {
  await openExams()
  await press('Sắp diễn ra')
  const exam = classes.find('sales')!.exams.find(({ examId }) => examId === 'advice-3')!
  exam.endDateTime = '2031-03-06T05:00:00Z'
  const decide = async () => {
    await press('Tuỳ chọn kỳ thi')
    await press(action)
    await confirm(button)
  }
  await decide()
  expect(said).toEqual([failureTexts.quicker])
  expect(screen.queryByRole('dialog')).toBeNull()
  expect(screen.getByText(/06\/03\/2031/)).toBeVisible()
  failNext(VelmoraIc.getClassDetail)
  await decide()
  expect(said.at(-1)).toBe(failureTexts.offline)
  expect(exam.endDateTime).toBe('2031-03-06T05:00:00Z')
})

test('times that were picked for another window are not sent after a pause either', async () => {
  await openExams()
  await press('Sắp diễn ra')
  await press('Tuỳ chọn kỳ thi')
  await press('Chỉnh sửa thời gian')
  classes.find('sales')!.exams.find(({ examId }) => examId === 'advice-3')!.endDateTime = '2031-03-06T05:00:00Z'
  // Back in the application, the page beneath has loaded what the colleague has set.
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  await press('Cập nhật')
  expect(said).toEqual([failureTexts.quicker])
})

test('a reopening whose answer got lost must be asked for anew, after a look at the list', async () => {
  await openExams()
  await press('Đã kết thúc')
  await press(an())
  loseNext(VelmoraIc.reOpenClassExam)
  await reopen()
  await waitFor(() => expect(screen.queryByText('Tiếp tục mở thi lại')).toBeNull())
  expect(screen.getAllByText('Chưa bắt đầu')).toHaveLength(1)
})

test('a waiting exam is cancelled, and so is one result', async () => {
  await openExams()
  await press('Sắp diễn ra')
  await press('Tuỳ chọn kỳ thi')
  await press('Huỷ kỳ thi')
  await confirm('Huỷ kỳ thi')
  expect(await screen.findByText('Kỳ thi chưa được tạo')).toBeVisible()
  await press('Quay lại')
  await press('Đã kết thúc')
  await press(an())
  await press('Thao tác')
  await press('Huỷ kết quả')
  await confirm('Huỷ kết quả')
  await goOn('ClassExamManagementScreen', { class_detail: { id: 'sales' } }, { as: 'An' })
  expect(screen.getByText('Bị huỷ kết quả')).toBeVisible()
})

test('the lecturer corrects attendance, and a failed save keeps the marks', async () => {
  const present = () => screen.queryAllByText('Có mặt').length
  await openScreen('ClassAttendedManagementScreen', { class_detail: { id: 'sales' } }, { as: 'Nghĩa' })
  expect(present()).toBe(3)
  await press('Chỉnh sửa điểm danh')
  await press(an())
  await press('Cập nhật')
  refuseNext(VelmoraIc.updateAttendance, 'Thử lại sau.')
  await press('Lưu')
  await press('Lưu')
  await waitFor(() => expect(present()).toBe(4))
  await press('Chỉnh sửa điểm danh')
  await press('Chọn tất cả')
  await press('Điểm danh tất cả')
  await waitFor(() => expect(present()).toBe(8))
  await press('Chỉnh sửa điểm danh')
  await press('Chọn tất cả')
  await press('Điểm danh tất cả')
  expect(timesAsked(VelmoraIc.updateAttendance)).toBe(3)
})

test('who checks in meanwhile keeps the reason, and the attendance of all is wiped only after a question', async () => {
  await openScreen('ClassAttendedManagementScreen', { class_detail: { id: 'sales' } }, { as: 'Nghĩa' })
  const { students } = classes.find('sales')!
  const records = () => students.flatMap(one => one.attendances.filter(({ scheduleId }) => scheduleId === 'sales-s3'))
  const own = { scheduleId: 'sales-s3', status: true, reason: 'Wi-Fi hỏng' }
  students[0]!.attendances.push(own)
  const markAll = async (action: string) => {
    await press('Chỉnh sửa điểm danh')
    await press('Chọn tất cả')
    await press(action)
  }
  await markAll('Điểm danh tất cả')
  expect(records()).toHaveLength(8)
  expect(records()).toContain(own)

  await markAll('Bỏ điểm danh tất cả')
  expect(screen.getByText(/^Điểm danh của 8 học viên/)).toBeVisible()
  expect(records()).toHaveLength(8)
  loseNext(VelmoraIc.updateAttendance)
  await press('Bỏ điểm danh')
  expect(records()).toEqual([])
  expect(screen.queryByRole('dialog')).toBeNull()
})

test('the lecturer finds a result and suspends it', async () => {
  await openClass('sales', 'Nghĩa')
  await press('Kết quả học tập')
  await press('Bộ lọc')
  await press('Môn học')
  await press('Xử lý khiếu nại')
  await press('Áp dụng')
  await press(an())
  await press('Thao tác')
  await press('Đình chỉ học viên')
  await type('Nhập lý do (bắt buộc)', 'Thi hộ')
  await press('Đình chỉ')
  await waitFor(() => expect(said).toEqual([`Đình chỉ học viên ${anName()} thành công.`]))
  await goOn('ClassLearningResultScreen', { class_detail: { id: 'sales', role: 'student' } }, { as: 'An' })
  await press('Bị đình chỉ')
  expect(screen.getByText('Lý do: Thi hộ')).toBeVisible()
  expect(screen.queryByLabelText('Thao tác')).toBeNull()
})

test("a learner's result is suspended only as the lecturer sees it", async () => {
  const open = () =>
    openScreen('ClassLearningResultScreen', { class_detail: { id: 'sales', role: 'admin' } }, { as: 'Nghĩa' })
  const suspendAn = async () => {
    await user.click(screen.getAllByText(an())[0]!)
    await press('Thao tác')
    await press('Đình chỉ học viên')
    await type('Nhập lý do (bắt buộc)', 'Thi hộ')
    await press('Đình chỉ')
  }
  const byColleague = { status: EClassStudentLearningTurn.suspended, reasonSuspension: 'Vắng' }
  expect(await overlooked(turns, 'sales-advice-student0', byColleague, open, suspendAn)).toEqual([])

  await open()
  await press('Bộ lọc')
  await press('Kết quả')
  await press('Chưa có kết quả')
  await press('Áp dụng')
  // Her last exam runs out meanwhile.
  for (const one of turns.find('sales-advice-student0')!.learningTurnExams) one.status = EExamStatus.completed
  await suspendAn()
  expect(turns.find('sales-advice-student0')).toMatchObject({ status: EClassStudentLearningTurn.suspended })
})

test('students are added and removed until an exam is opened, and the class can be cancelled', async () => {
  await openClass('aid', 'Nghĩa')
  await press('Học viên (3)')
  await press('Thêm học viên')
  await type('Tìm theo tên, mã nhân viên', anName())
  await press(an())
  await press('Xong (1)')
  await press(an())
  await press('Thao tác')
  await press('Xoá học viên')
  await confirm('Xoá học viên')
  expect(said).toEqual(['Xoá học viên khỏi lớp học thành công.'])
  await press('Quay lại')
  await press('Tuỳ chọn lớp học')
  await press('Huỷ lớp học')
  await type('Nhập lý do (bắt buộc)', 'Thiếu phòng')
  await confirm('Huỷ lớp học')
  expect(await screen.findByText('Lý do: Thiếu phòng')).toBeVisible()

  await goOn('ClassStudentScreen', { class_detail: { id: 'sales' } }, { as: 'Nghĩa' })
  await press('Thêm học viên')
  expect(said.at(-1)).toBe('Không thể thêm học viên khi đã tồn tại kỳ thi trong lớp!')
})

import { screen } from '@testing-library/dom'
import { dataOf } from '@/core/load/result'
import { goBack, open, startWith } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { EExamStatus } from '@/services/ic/learning/codes'
import { store } from '@/store'
import { deadlineOf, wipe } from '../../../../sandbox/ic/learning/marking'
import { exams, questionsOf } from '../../../../sandbox/ic/learning/questions'
import { letTimePass } from '../../../../sandbox/ic/learning/switches'
import { assigned, turns } from '../../../../sandbox/ic/learning/turnSeeds'
import { user } from '../../../../tests/draw'
import {
  failNext,
  goOn,
  holdNext,
  isInSight,
  openScreen,
  press,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { samples } from './samples'

const attemptOf = (subject: string) => turns.find(`${subject}-turn0`)!.learningTurnExams[0]!
const begun = () => assigned.find('my-begun')!
const openBegun = (before?: () => unknown) =>
  openScreen('ExamScreen', samples.ExamScreen!.params, { as: 'Bình', before })
const paramsOf = (subject: string, itemId: string, examId = itemId) => ({
  exam: exams.get(examId)!,
  lesson: { itemId, name: '', type: examId === itemId ? 2 : 1 },
  learning_turn: { id: `${subject}-turn0` },
  is_exam: examId === itemId,
})

const cashier = { learning_turn_id: 'cashier-turn0', subject_id: 'cashier' }

function secondsShown() {
  const timer = screen.getAllByRole('timer').findLast(isInSight)!
  const [, minutes, seconds] = /(\d\d):(\d\d)$/.exec(timer.textContent!)!
  return Number(minutes) * 60 + Number(seconds)
}

test('after a reload her answers and the right time are there, and when it runs out the exam is handed in', async () => {
  await openScreen('LessonScreen', cashier)
  await press(/^Bắt đầu làm bài thi/)
  await press('Bắt đầu')
  await press('Đầu ca và cuối ca')
  await press('180.000 đ')

  await goOn('LessonScreen', cashier, { before: () => letTimePass(20) })
  await press(/^Tiếp tục làm bài thi/)
  expect(screen.getAllByRole('radio', { checked: true }).map(one => one.textContent)).toEqual([
    'AĐầu ca và cuối ca',
    'B180.000 đ',
  ])
  const left = 120 - (Date.now() - Date.parse(attemptOf('cashier').startTime!)) / 1000
  expect(Math.abs(secondsShown() - left)).toBeLessThanOrEqual(3)

  // The phone sleeps: no timer ticks meanwhile.
  jest.setSystemTime(Date.now() + left * 1000)
  await settled()
  expect(screen.getByText('Hệ thống ghi nhận bạn đã trả lời 2/4 câu.')).toBeVisible()
  expect(attemptOf('cashier')).toMatchObject({ status: EExamStatus.completed, totalRightAnswers: 2 })
  const arrive = holdNext(VelmoraIc.getLearningTurnById)
  await press('Xem kết quả')
  await arrive()
  expect(screen.getByText('BẠN CHƯA ĐẠT')).toBeVisible()
  expect(timesAsked(VelmoraIc.submitExam)).toBe(1)
})

test('a failed save is taken back and named, its text is kept, and the submit waits for it', async () => {
  await openBegun()
  await press('Trả lời câu 3')
  await type('Nhập đáp án của bạn...', 'Cảm ơn')
  failNext(VelmoraIc.completeMyExam)
  await press('Xong')
  expect(said).toEqual(['Không có kết nối. Vui lòng kiểm tra mạng rồi thử lại.'])
  expect(screen.getByText('1/5')).toBeVisible()
  expect(screen.getByText('Cảm ơn')).toBeVisible()
  expect(screen.getByText('Lưu lại')).toBeVisible()

  await press('Xem lại & Nộp bài')
  await press('Nộp bài')
  expect(screen.getByText(/^Bạn còn thiếu 4 câu/)).toBeVisible()
  failNext(VelmoraIc.completeMyExam)
  await press('Nộp luôn')
  expect(screen.getByText(/^Câu 3 chưa được lưu. Nếu nộp/)).toBeVisible()

  const arrive = holdNext(VelmoraIc.completeMyExam)
  await press('Nộp luôn')
  expect(timesAsked(VelmoraIc.submitMyExam)).toBe(0)
  await arrive()
  expect(begun()).toMatchObject({ status: EExamStatus.completed, totalRightAnswers: 2 })
  expect(store.getState().lnd.passingCongratulation).toMatchObject({ status: 'failed' })
})

test('an essay that is being typed when the time runs out is handed in too', async () => {
  await openBegun(() => letTimePass(174 * 60))
  await press('Trả lời câu 5')
  await type('Nhập câu trả lời...', 'Em nghe')
  jest.advanceTimersByTime(deadlineOf(begun()) - Date.now() - 1000)
  await settled()
  expect(screen.getByText('Hệ thống ghi nhận bạn đã trả lời 2/5 câu.')).toBeVisible()
  expect(begun().results).toContainEqual(expect.objectContaining({ essayAnswer: 'Em nghe' }))
})

test('when the time runs out on a slow line, an answer that had failed is sent at once', async () => {
  await openBegun(() => letTimePass(174 * 60))
  await press('Trả lời câu 3')
  await type('Nhập đáp án của bạn...', 'Cảm ơn')
  failNext(VelmoraIc.completeMyExam)
  await press('Xong')
  const held = [VelmoraIc.getMyExamDetails, VelmoraHr.getDateTimeServer].map(holdNext)
  jest.setSystemTime(deadlineOf(begun()))
  for (let second = 0; second < 2; second++) {
    jest.advanceTimersByTime(1000)
    do await nextTurn()
    while (isDrawing())
  }
  expect(timesAsked(VelmoraIc.completeMyExam)).toBe(2)
  for (const arrive of held) await arrive()
  expect(begun().results).toContainEqual(expect.objectContaining({ examItemOptionIds: ['Cảm ơn'] }))
})

test('an essay is safe while she is called away, and can still be dropped', async () => {
  await openBegun()
  await press('Trả lời câu 5')
  await type('Nhập câu trả lời...', 'Em nghe')
  const inSight = jest.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden')
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  inSight.mockRestore()
  const essay = () => begun().results.find(({ essayAnswer }) => essayAnswer !== undefined)?.essayAnswer
  expect(essay()).toBe('Em nghe')
  expect(screen.getByDisplayValue('Em nghe')).toBeVisible()
  await press('Hủy')
  expect(essay()).toBe('')
})

test('a clock of the phone that is set forward hands nothing in', async () => {
  await openBegun()
  const time = Date.now()
  const arrive = holdNext(VelmoraHr.getDateTimeServer)
  jest.setSystemTime(deadlineOf(begun()) + 1000)
  await settled()
  expect(screen.getAllByRole('timer').findLast(isInSight)).toHaveTextContent(/00:00$/)
  // Here the service reads the same clock, which stood right all the while.
  jest.setSystemTime(time)
  await arrive()
  expect(timesAsked(VelmoraIc.submitMyExam)).toBe(0)
  expect(screen.getAllByRole('timer').findLast(isInSight)).toHaveTextContent(/02:5\d:\d\d$/)
  await press('Trả lời câu 3')
  expect(screen.getByText('Câu hỏi số 3')).toBeVisible()
})

test.each([
  ['sheet', () => goOn('ExamScreen', paramsOf('cashier', 'cashier-2'))],
  ['lesson', () => goOn('LessonScreen', cashier)],
])('the %s of an old attempt does not hand in the one that goes on elsewhere', async (_, openOld) => {
  await openScreen('LessonScreen', cashier)
  await VelmoraIc.completeExam({ id: 'cashier-turn0', contentItemId: 'cashier-2' })
  await openOld()
  attemptOf('cashier').startTime = new Date(Date.now() + 60_000).toISOString()
  jest.advanceTimersByTime(120_000)
  await settled()
  expect(timesAsked(VelmoraIc.submitExam)).toBe(0)
  expect(said).toEqual(['Bài thi này đã được mở lại.'])
})

test('an answer that had not arrived is there after a restart, unless she has answered elsewhere since', async () => {
  const restart = async () => {
    startWith('ExamScreen', samples.ExamScreen!.params!)
    await settled()
  }
  await openBegun()
  await press('Trả lời câu 3')
  await type('Nhập đáp án của bạn...', 'Cảm ơn')
  failNext(VelmoraIc.completeMyExam)
  await press('Xong')
  await restart()
  expect(screen.getByText('Cảm ơn')).toBeVisible()
  expect(screen.getByText('Lưu lại')).toBeVisible()
  const examItemId = questionsOf(exams.get(begun().contentItemExamId)!)[2]!.id
  begun().results.push({ examItemId, examItemOptionIds: ['Xin lỗi'] })
  await restart()
  expect(screen.getByText('Xin lỗi')).toBeVisible()
  expect(screen.queryByText('Lưu lại')).toBeNull()
})

test('what she has answered on another device stands when she comes back to this one', async () => {
  await openBegun()
  await press('Trả lời câu 3')
  await type('Nhập đáp án của bạn...', 'Cảm ơn')
  failNext(VelmoraIc.completeMyExam)
  await press('Xong')
  const elsewhere = { 'begun-q2': ['begun-q2-o1'], 'begun-q3': ['Xin lỗi'] }
  for (const [examItemId, examItemOptionIds] of Object.entries(elsewhere))
    dataOf(await VelmoraIc.completeMyExam({ learningExamId: 'my-begun', result: { examItemId, examItemOptionIds } }))
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect(screen.getByText('Xin lỗi')).toBeVisible()
  expect(screen.queryByText('Lưu lại')).toBeNull()
  await press('Nhắc lại ý chính')
  expect(begun().results[1]).toMatchObject({ examItemOptionIds: ['begun-q2-o1', 'begun-q2-o3'] })
})

test('what an attempt has left unsaved stays out of the next one, which she sits on another device', async () => {
  await openScreen('LessonScreen', cashier)
  await press(/^Bắt đầu làm bài thi/)
  await press('Bắt đầu')
  failNext(VelmoraIc.completeExam)
  await press('Cuối tuần')
  const elsewhere = { examItemId: 'cashier-2-q1', examItemOptionIds: ['cashier-2-q1-o1'] }
  const startTime = new Date(Date.now() + 60_000).toISOString()
  Object.assign(attemptOf('cashier'), { startTime, results: [{ ...elsewhere }] })
  jest.advanceTimersByTime(121_000)
  await settled()
  expect(attemptOf('cashier').results).toEqual([elsewhere])
})

test('an attempt that was handed in on another device shows its result with the next answer', async () => {
  await openBegun()
  dataOf(await VelmoraIc.submitMyExam('my-begun'))
  await press('Trả lời câu 3')
  await type('Nhập đáp án của bạn...', 'Cảm ơn')
  await press('Xong')
  expect(screen.getByText('Số câu đúng')).toBeVisible()
  expect(screen.queryAllByRole('timer')).toHaveLength(0)
})

test('an exam that is reopened while she sits it can be begun anew', async () => {
  await openScreen('LessonScreen', cashier)
  await press(/^Bắt đầu làm bài thi/)
  await press('Bắt đầu')
  wipe(attemptOf('cashier'))
  await press('180.000 đ')
  expect(screen.getByText('Bài thi chưa bắt đầu')).toBeVisible()
  await press('Đóng')
  expect(screen.getByText(/^Bắt đầu làm bài thi/)).toBeVisible()
})

test('time that runs out beneath another screen is told when she comes back', async () => {
  await openBegun()
  open('ReviewAnswerScreen', samples.ReviewAnswerScreen!.params!)
  await settled()
  jest.setSystemTime(deadlineOf(begun()))
  jest.advanceTimersByTime(1000)
  await settled()
  expect(timesAsked(VelmoraIc.submitMyExam)).toBe(1)
  expect(screen.queryByText('Xem kết quả')).toBeNull()
  goBack()
  await settled()
  expect(screen.getByText('Xem kết quả')).toBeVisible()
})

test('an exercise is sent whole, and the shuffled exam after it saves under both ids', async () => {
  await openScreen('ExamScreen', paramsOf('security', 'security-3', 'security-3-exercise'))
  for (const option of ['Một cụm từ dài, chỉ dùng ở một nơi', 'Giục làm ngay', 'Hỏi mật khẩu']) await press(option)
  await press('Nộp bài')
  await press('Xem lại')
  expect(screen.getAllByText('Chưa trả lời')).toHaveLength(2)
  await press('Trả lời câu 3')
  await type('Nhập đáp án của bạn...', 'Khóa')
  // Closed by the way, the sheet takes it too.
  await user.keyboard('{Escape}')
  await settled()
  await press('Ghép với: Mất điện thoại')
  await press('Phòng Công nghệ')
  failNext(VelmoraIc.completeLesson)
  await press('Nộp bài')
  expect(said).toEqual(['Không có kết nối. Vui lòng kiểm tra mạng rồi thử lại.'])
  await press('Nộp bài')
  expect(screen.getByText('Bạn trả lời đúng 3/4 câu.')).toBeVisible()
  expect(screen.getByText('Bài học tiếp theo')).toBeVisible()

  dataOf(await VelmoraIc.completeExam({ id: 'security-turn0', contentItemId: 'security-4' }))
  await goOn('ExamScreen', paramsOf('security', 'security-4'))
  await press('Hỏi mật khẩu')
  expect(attemptOf('security').results[0]).toMatchObject({
    examRandomItemId: 'drawn-security-4-q2',
    examItemOptionIds: ['security-4-q2-o2'],
  })
})

test.each([
  ['all', {}, 5, 4],
  ['no right answers', { viewAnswer: 1 }, 5, 0],
  ['only its essay', { isAllowViewResult: false }, 1, 0],
])('a finished exam shows %s', async (_, setting, questions, keys) => {
  const before = () => Object.assign(attemptOf('member').setting!, setting)
  await openScreen('ExamScreen', paramsOf('member', 'member-3'), { before })
  expect(screen.getAllByText(/^Câu \d$/)).toHaveLength(questions)
  expect(screen.queryAllByText(/^Đáp án đúng/)).toHaveLength(keys)
  expect(screen.getByText(/^Em nghe khách nói hết/)).toBeVisible()
})

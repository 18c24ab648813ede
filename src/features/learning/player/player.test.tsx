/*
 * Plays the lesson screen from the learner's side against the sandbox service, and checks what
 * stands on the screen, which messages were told and how often the service was asked. A test
 * brings a turn into the wanted state through the service or a `before` hook where the seeds don't
 * do, then opens the screen and presses its buttons. failNext and loseNext have to be set before
 * the press or the passing of time whose request they are to hit.
 */
import { screen } from '@testing-library/dom'
import { dataOf } from '@/core/load/result'
import { VelmoraIc } from '@/services/ic'
import { EExamStatus } from '@/services/ic/learning/codes'
import { addAttempt } from '../../../../sandbox/ic/learning/progress'
import { letTimePass } from '../../../../sandbox/ic/learning/switches'
import { turns } from '../../../../sandbox/ic/learning/turnSeeds'
import { inDays, minutesAgo } from '../../../../sandbox/time'
import {
  failNext,
  goOn,
  loseNext,
  openScreen,
  press,
  pull,
  said,
  settled,
  timesAsked,
} from '../../../../tests/openScreen'

const title = () => screen.getAllByRole('heading')[0]?.textContent
const turn = (subject: string) => ({ learning_turn_id: `${subject}-turn0`, subject_id: subject })

test('each completed lesson unlocks the next, and a failed completion is told', async () => {
  await openScreen('LessonScreen', turn('cashier'))
  await VelmoraIc.postLearningTurn({ subjectId: 'service' })
  await goOn('LessonScreen', { subject_id: 'service' })
  await press('Nội dung tiếp theo')
  await press('Chuyển nội dung')
  expect(screen.getByText('Đã bị khoá')).toBeVisible()
  await press('Đã hiểu')

  failNext(VelmoraIc.completeLesson)
  await press('Hoàn thành bài học')
  await press('Xác nhận')
  // One message was told and the title is still the same: a failed completion must not move the
  // learner on. The second try below goes through, because the failure was set for one request.
  expect([said.length, title()]).toEqual([1, 'Bốn bước đón khách'])

  await press('Hoàn thành bài học')
  await press('Xác nhận')
  expect(title()).toBe('Sổ tay phục vụ')
  expect(screen.getByText(/^ViewPdfDevelop http/)).toBeVisible()
  await press('Nội dung trước')
  expect(screen.getByText('Đã hoàn thành bài học')).toBeVisible()
})

test('an exam whose time is about to end is handed in by the player, and can be retaken', async () => {
  await openScreen('LessonScreen', turn('cashier'))
  // The exam is begun through the service, so the screen finds an attempt that is already running.
  await VelmoraIc.completeExam({ id: 'cashier-turn0', contentItemId: 'cashier-2' })
  letTimePass(120)
  await goOn('LessonScreen', turn('cashier'))
  expect(await screen.findByText('BẠN CHƯA ĐẠT')).toBeVisible()
  expect(screen.getByText('0 điểm')).toBeVisible()
  await press('Đóng')
  expect(screen.getByText('0/4')).toBeVisible()
  await press('Thi lại')
  // Only the answer gets lost: the earlier result is gone all the same.
  loseNext(VelmoraIc.retestExam)
  await press('Xác nhận')
  expect(screen.getByText('Bắt đầu làm bài thi')).toBeVisible()
})

test('an exam that ended without a connection is handed in by the next press', async () => {
  await openScreen('LessonScreen', turn('cashier'))
  await VelmoraIc.completeExam({ id: 'cashier-turn0', contentItemId: 'cashier-2' })
  await goOn('LessonScreen', turn('cashier'))
  // Set before the clock moves, because the timer sends the hand-in by itself.
  failNext(VelmoraIc.submitExam)
  jest.advanceTimersByTime(120_000)
  await settled()
  expect(said).toHaveLength(1)
  await press('Tiếp tục làm bài thi')
  // One request came from the timer and one from the press. The player doesn't repeat the failed
  // one by itself, since it remembers the attempt whose end it has seen to.
  expect(timesAsked(VelmoraIc.submitExam)).toBe(2)
  expect(await screen.findByText('BẠN CHƯA ĐẠT')).toBeVisible()
})

test('an exam that ended while the phone slept is handed in when it wakes', async () => {
  await openScreen('LessonScreen', turn('cashier'))
  await VelmoraIc.completeExam({ id: 'cashier-turn0', contentItemId: 'cashier-2' })
  await goOn('LessonScreen', turn('cashier'))
  // The clock goes on, timers don't.
  jest.setSystemTime(Date.now() + 120_000)
  // Coming back into view makes the player work out the time left anew; it is zero by now, so the
  // exam is handed in without the old timer.
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  expect(timesAsked(VelmoraIc.submitExam)).toBe(1)
  expect(await screen.findByText('BẠN CHƯA ĐẠT')).toBeVisible()
})

test('an exam that was handed in shows its result, also when only the answer got lost', async () => {
  await openScreen('LessonScreen', turn('cashier'))
  await VelmoraIc.completeExam({ id: 'cashier-turn0', contentItemId: 'cashier-2' })
  await goOn('LessonScreen', turn('cashier'))
  loseNext(VelmoraIc.submitExam)
  jest.advanceTimersByTime(120_000)
  await settled()
  // The lost answer leads to a reload, and that brings the result the service already has.
  expect(screen.getByText('0/4')).toBeVisible()
  expect(screen.queryByText('Tiếp tục làm bài thi')).toBeNull()
})

test('an exam without a test time can be left and gone on with', async () => {
  await openScreen('LessonScreen', turn('cashier'))
  const started = dataOf(await VelmoraIc.postLearningTurn({ subjectId: 'online' })).learningTurnManager
  // With both lessons done, the exam is the item to go on with, and the screen opens there.
  for (const number of [1, 2]) await VelmoraIc.completeLesson({ id: started.id, contentItemId: `online-${number}` })
  await goOn('LessonScreen', { subject_id: 'online' })
  await press('Bắt đầu làm bài thi')
  expect(screen.getByText('Bài thi có 4 câu hỏi, không giới hạn thời gian làm.')).toBeVisible()
  await press('Bắt đầu')
  await press('Chị định dùng vào dịp nào?')
  await press('Đóng')
  await press('Rời khỏi')
  // A whole day passes. Without a test time the end is NaN, so no timer is set and nothing is
  // handed in.
  letTimePass(24 * 3600)
  await pull()
  expect(timesAsked(VelmoraIc.submitExam)).toBe(0)
  await press('Tiếp tục làm bài thi')
  // The one answer given before leaving is still there.
  expect(screen.getByText('1/4')).toBeVisible()
})

test('an exam whose start was never answered shows that its time runs', async () => {
  await openScreen('LessonScreen', turn('cashier'))
  await press('Bắt đầu làm bài thi')
  // The service has begun the exam although the player never hears of it; the reload that follows
  // a lost start must show the running attempt.
  loseNext(VelmoraIc.completeExam)
  await press('Bắt đầu')
  expect(screen.getByText('Tiếp tục làm bài thi')).toBeVisible()
  expect(screen.queryByText('Bắt đầu làm bài thi?')).toBeNull()
  // The attempt ends behind the player's back, and the pull must not bring the question about
  // starting up again.
  await VelmoraIc.submitExam('cashier-turn0', 'cashier-2')
  await pull()
  expect(screen.queryByText('Bắt đầu làm bài thi?')).toBeNull()
})

test("a class's last exam tells its own points while another one is still to come", async () => {
  const id = 'sales-complaint-student0'
  const before = () => {
    // The window opened five minutes ago, so the exam can be begun at once.
    const window = { startDateTime: minutesAgo(5), endDateTime: inDays(1) }
    addAttempt(turns.find(id)!, 'complaint-3', { id: '', subjectId: 'complaint', examId: 'complaint-3', ...window })
  }
  await openScreen('LessonScreen', { learning_turn_id: id, lesson: { itemId: 'complaint-3' } }, { before })
  // The pattern leaves room for a countdown after the button's text.
  await press(/^Bắt đầu làm bài thi/)
  await press('Bắt đầu')
  await press('Chị định dùng vào dịp nào?')
  await press('Xem lại & Nộp bài')
  await press('Nộp bài')
  await press('Nộp luôn')
  expect(await screen.findByText('25 điểm')).toBeVisible()
})

test('one who only looks passes every lock and has no button', async () => {
  // With this flag the learner moves on without completing the lesson, where the first test meets
  // a lock.
  await openScreen('LessonScreen', { ...turn('security'), isFromMyLearningTurn: true })
  await press('Nội dung tiếp theo')
  expect(title()).toBe('Bài thi an toàn thông tin')
  expect(screen.queryByText('Bắt đầu làm bài thi')).toBeNull()
})

test('deleted content leads to the learning home', async () => {
  await openScreen('LessonScreen', { subject_id: 'gone' })
  // The message is told once, though the screen is left in the same step.
  expect(said).toEqual(['Nội dung này đã bị xóa. Vui lòng kiểm tra lại.'])
  expect(title()).not.toBe('Bài học')
})

test('an essay that was marked while the result stood open counts once its answers have been read', async () => {
  const before = () => {
    const attempt = turns.find('member-turn0')!.learningTurnExams[0]!
    // Puts the seeded attempt into the state of an essay just handed in and not yet marked.
    Object.assign(attempt, { status: EExamStatus.waitingForExamEssay, timeSubmit: new Date().toISOString() })
  }
  await openScreen('LessonScreen', { ...turn('member'), lesson: { itemId: 'member-3' } }, { before })
  expect(screen.getByText(/chưa bao gồm điểm tự luận/)).toBeVisible()
  // The screen loaded before these twenty seconds, so opening and closing the answers must be
  // enough to bring the marking in, without a pull.
  letTimePass(20)
  await press('Xem bài thi')
  await press('Đóng')
  expect(screen.queryByText(/chưa bao gồm điểm tự luận/)).toBeNull()
})

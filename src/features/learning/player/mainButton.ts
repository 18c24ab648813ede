import { EExamStatus, ELearningType } from '@/services/ic/learning/codes'
import { onFormatDateHour } from '../common/rules'
import { isAttendedEnough, isInClass, type Standing, timeLeftText } from './standing'

export type MainButton = {
  text: string
  /** A second line. */
  note?: string
  icon?: 'exam' | 'check' | 'arrow'
  disable?: boolean
  /** Drawn white on a filled button. */
  completed?: boolean
}

const off = (text: string) => ({ text, disable: true })
const withTime = (text: string, { count }: Standing) => `${text} (${timeLeftText(count)})`

function lessonButton(standing: Standing): MainButton {
  const { completed, hasExercise, isCounting, isExpired } = standing
  const finish: MainButton = { text: 'Hoàn thành bài học', icon: 'check' }
  if (isExpired) return completed ? { ...finish, disable: true } : off('Lượt học đã hết hạn')
  if (completed) return { ...off('Đã hoàn thành bài học'), icon: 'check', completed }
  if (!hasExercise) return finish
  return { text: isCounting ? withTime('Làm bài tập', standing) : 'Làm bài tập', icon: 'exam', disable: isCounting }
}

/** The first rule that holds decides. */
function onGetExamButton(standing: Standing): MainButton {
  const { turn, attempt, isExpired, isCounting, opensLater, isEarlyOnDevice } = standing
  if (turn.learningType === ELearningType.self_study && isExpired) return off('Lượt học đã hết hạn')
  if (isInClass(turn) && turn.status === EExamStatus.reject) return off('Bài thi đã bị đình chỉ')
  if (isInClass(turn) && !isAttendedEnough(turn)) return off('Bạn chưa điểm danh đủ tiết học')
  if (standing.completed) return off('Đã hoàn thành bài thi')
  if (attempt?.status === EExamStatus.waiting && isCounting) {
    if (opensLater) return off('Kỳ thi được mở sau')
    return { text: attempt.startTime ? 'Tiếp tục làm bài thi' : 'Bắt đầu làm bài thi' }
  }
  if (attempt?.status === EExamStatus.taking) return { text: 'Tiếp tục làm bài thi' }
  return isEarlyOnDevice ? off('Thời gian mở kỳ thi') : { text: 'Bắt đầu làm bài thi' }
}

function examButton(standing: Standing, isMyExam: boolean): MainButton {
  const { turn, attempt, completed, isAllowViewResult, isCounting } = standing
  if (isInClass(turn) && !attempt?.examStartTime) return off('Chưa mở kỳ thi')
  if (completed && isAllowViewResult) return { text: 'Xem bài thi', icon: 'exam' }
  if (completed && (standing.isWaitingEssayExam || standing.isHaveEssayExam))
    return { text: 'Xem câu tự luận', icon: 'exam' }
  if (completed && !standing.isExpired) return { ...off('Đã hoàn thành bài thi'), icon: 'check', completed }
  const button = onGetExamButton(standing)
  const isDue = attempt?.status === EExamStatus.waiting && (isMyExam || isAttendedEnough(turn))
  const timed = withTime(button.text, standing)
  if (turn.learningType === ELearningType.self_study)
    return { ...button, text: isDue && isCounting ? timed : button.text, icon: 'arrow' }
  if (isDue && isCounting && standing.opensLater) return { ...button, text: timed }
  if (isDue && !isCounting && standing.isEarlyOnDevice)
    return { ...button, note: onFormatDateHour(attempt.examStartTime) }
  return button
}

/** Nothing for an exam that was missed. */
export function onGetButton(standing: Standing, isMyExam = false): MainButton | undefined {
  if (standing.attempt?.status === EExamStatus.expired) return undefined
  const button = standing.is_exam ? examButton(standing, isMyExam) : lessonButton(standing)
  return standing.isExpired ? { ...button, icon: undefined } : button
}

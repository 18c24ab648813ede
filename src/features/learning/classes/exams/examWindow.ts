import { readUtc } from '@/core/time/formatTime'
import { EClassExamStatus } from '@/services/ic/learning/codes'
import { tryLater } from '../parts/texts'

export type Field = 'fromDate' | 'toDate'
/** While it opens at once, it has no `fromDate`. */
export type ExamTimes = { fromDate: string | null; toDate: string | null; isOpenNow: boolean }

const minuteOf = (time: string | number) => Math.floor(readUtc(time).valueOf() / 60_000)
const afterClassStart = 'Thời gian mở đề thi phải sau thời gian bắt đầu lớp học'
const endsTooEarly = 'Thời gian đóng thi không được trước thời gian bắt đầu'

/** What is wrong with one field, counted to the minute. A start may share the class's first minute, an end may not. */
export function handleCheckError(field: Field, times: ExamTimes, classStart?: string, now = Date.now()) {
  const { fromDate, toDate, isOpenNow } = times
  const value = times[field]
  if (!value) return 'Vui lòng nhập khoảng thời gian mở đề'
  const picked = minuteOf(value)
  if (field === 'fromDate') {
    if (picked < minuteOf(now)) return 'Thời gian bắt đầu mở thi không được trước thời gian hiện tại'
    if (classStart && picked < minuteOf(classStart)) return afterClassStart
    return toDate && picked >= minuteOf(toDate) ? endsTooEarly : undefined
  }
  if (picked < minuteOf(now)) return 'Thời gian đóng thi không được trước thời gian hiện tại'
  if (classStart && picked <= minuteOf(classStart)) return 'Thời gian đóng đề thi phải sau thời gian bắt đầu lớp học'
  const start = isOpenNow ? now : fromDate
  return start && picked <= minuteOf(start) ? endsTooEarly : undefined
}

/** The toast that stands in the way of sending. */
export function refusalOf({ fromDate, toDate, isOpenNow }: ExamTimes, classStart?: string, now = Date.now()) {
  if (!toDate) return tryLater
  const start = isOpenNow ? now : fromDate
  return start && classStart && minuteOf(start) < minuteOf(classStart) ? afterClassStart : undefined
}

/** What setting a window does to an exam of this status. */
export function actionOf(status: number | undefined, exam = '', learner = '') {
  if (status === EClassExamStatus.not_open)
    return {
      type: 'isOpen',
      title: 'Xác nhận mở kỳ thi',
      textButton: 'Xác nhận',
      toastMessage: `Mở kỳ thi ${exam} thành công.`,
    } as const
  if (status === EClassExamStatus.waiting)
    return {
      type: 'isUpdate',
      title: 'Chỉnh sửa mở kỳ thi',
      textButton: 'Cập nhật',
      toastMessage: 'Cập nhật thời gian mở kỳ thi thành công.',
    } as const
  return {
    type: 'isReOpen',
    title: 'Xác nhận mở thi lại',
    textButton: 'Tiếp tục mở thi lại',
    toastMessage: `Mở thi lại bài thi ${exam} cho học viên ${learner} thành công.`,
  } as const
}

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

export type WindowAction = 'isOpen' | 'isUpdate' | 'isReOpen'

/** What setting a window does to an exam of this status. */
export const actionOf = (status: number | undefined): WindowAction =>
  status === EClassExamStatus.not_open ? 'isOpen' : status === EClassExamStatus.waiting ? 'isUpdate' : 'isReOpen'

export const wordsOf = (action: WindowAction, exam: string, learner: string) =>
  ({
    isOpen: {
      title: 'Xác nhận mở kỳ thi',
      textButton: 'Xác nhận',
      toastMessage: `Mở kỳ thi ${exam} thành công.`,
    },
    isUpdate: {
      title: 'Chỉnh sửa mở kỳ thi',
      textButton: 'Cập nhật',
      toastMessage: 'Cập nhật thời gian mở kỳ thi thành công.',
    },
    isReOpen: {
      title: 'Xác nhận mở thi lại',
      textButton: 'Tiếp tục mở thi lại',
      toastMessage: `Mở thi lại bài thi ${exam} cho học viên ${learner} thành công.`,
    },
  })[action]

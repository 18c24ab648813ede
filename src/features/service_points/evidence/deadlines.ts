import { formatTime } from '@/core/time/formatTime'
import type { DeadlineChoice } from './feature'

/** The code of a time that the user picks; the others stand for their label. */
export const pickedTime = 8

export const deadlines: DeadlineChoice[] = [
  '1 tiếng',
  '2 tiếng',
  '4 tiếng',
  '8 tiếng',
  'Hết hôm nay',
  'Đến 12h trưa mai',
  'Hết ngày mai',
  'Khác',
].map((value, index) => ({ value, typeTime: index + 1 }))

export const twoHours: DeadlineChoice = { value: '2 tiếng', typeTime: 2 }

export const deadlineText = ({ value, typeTime }: DeadlineChoice) =>
  typeTime === pickedTime ? formatTime(value, 'DD/MM/YYYY HH:mm') : value

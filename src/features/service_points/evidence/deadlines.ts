import { formatDate } from '@/core/time/formatTime'
import { deadlineLabels, otherDeadline } from '@/services/tasks/servicePoints/issueRules'
import type { DeadlineChoice } from './feature'

export const deadlines: DeadlineChoice[] = deadlineLabels.map((value, index) => ({ value, typeTime: index + 1 }))
export const twoHours: DeadlineChoice = { value: '2 tiếng', typeTime: 2 }

export const deadlineText = ({ value, typeTime }: DeadlineChoice) =>
  typeTime === otherDeadline ? formatDate(value, 'DD/MM/YYYY HH:mm') : value

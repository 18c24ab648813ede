import { colors } from '@/kit/tokens'
import type { SortField } from '@/services/tasks/task'
import { EMemberRole, ETaskStatus, statusLabels, TaskStatus } from '@/services/tasks/taskRules'

const status = (key: keyof typeof TaskStatus, color: string, textColor: string, order: number) => {
  const value: number = TaskStatus[key]
  return { value, key, label: statusLabels[value]!, color, textColor, order }
}

/** In the order in which they are offered. `order` is that of the report's legend; `color` is too pale for words. */
export const statusArray = [
  status('new', '#4E5A73', '#4E5A73', 5),
  status('in_process', '#2161CC', '#2161CC', 4),
  status('pending', '#CA9734', '#8A6212', 3),
  status('finish', '#26A076', colors.green70, 0),
  status('late', '#CA4E4A', colors.red, 6),
  status('pause', '#CC7700', colors.orange80, 2),
  status('reject', '#CA4E4A', colors.red, 1),
]

/** An unknown status looks like a new task's. */
export const statusOf = (value: number | undefined) => statusArray.find(row => row.value === value) ?? statusArray[0]!

/** For the dates and names of late tasks. */
export const lateColor = statusOf(TaskStatus.late).textColor

export const statusOptions = statusArray.map(({ value, label }) => ({ id: value, name: label, value: String(value) }))

const sort = (value: SortField, name: string) => ({ id: value, name, value })
export const sortOptions = [
  sort('planEndAt', 'Ngày hoàn thành gần nhất'),
  sort('planStartAt', 'Ngày bắt đầu sớm nhất'),
  sort('priority', 'Độ ưu tiên cao nhất'),
  sort('createdAt', 'Mới tạo gần đây'),
  sort('name', 'Tên công việc (A - Z)'),
]

/** Numbered from 1: the service takes 0 for none. */
export const priorityArray = [
  { value: 1, label: 'Thấp', color: colors.text.tertiary },
  { value: 2, label: 'Trung bình', color: '#2161CC' },
  { value: 3, label: 'Cao', color: colors.orange80 },
  { value: 4, label: 'Khẩn cấp', color: colors.red },
]

export const memberRole: Record<number, string> = {
  [EMemberRole.manager]: 'Quản lý dự án',
  [EMemberRole.member]: 'Thành viên',
}

export const reportStaffArray = [ETaskStatus.completed, ETaskStatus.progress, ETaskStatus.late].map(kind => {
  const { value, label, textColor } = statusOf(kind)
  return { value, key: label, color: textColor }
})

/** Of projects; the first six are those of labels too. White letters can be read on each. */
export const palette =
  '#2161CC #087B51 #A65100 #CE2732 #6744C0 #B42372 #0E7490 #4D7C0F #8A6212 #7F1D1D #1E3A8A #4E5A73'.split(' ')

/** Of the plus that stands where no project is chosen. */
export const iconColor = colors.text.tertiary

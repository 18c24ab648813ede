// biome-ignore-all lint/suspicious/noTemplateCurlyInString: the application fills these placeholders
import type { TaskLog } from '../../../src/services/tasks/task.ts'
import { ELogType, statusLabels } from '../../../src/services/tasks/taskRules.ts'
import type { Person } from '../../company.ts'
import { now } from '../../time.ts'

/**
 * Plain quotes keep the placeholders as literal text. Their values travel beside the sentence in
 * the entry's value array.
 */
const sentences: Record<number, string> = {
  [ELogType.created]: 'đã tạo công việc',
  [ELogType.status]: 'đã chuyển trạng thái từ ${from} sang ${to}',
  [ELogType.assignee]: 'đã đổi người thực hiện: ${person}',
  [ELogType.approver]: 'đã đổi người duyệt: ${person}',
  [ELogType.start]: 'đã đổi ngày bắt đầu: ${date}',
  [ELogType.end]: 'đã đổi ngày hoàn thành: ${date}',
  [ELogType.name]: 'đã đổi tên công việc thành ${name}',
  [ELogType.child]: 'đã tạo công việc con ${name}',
}

/**
 * The default time is taken at each call, and also applies when undefined is passed on, as
 * statusEntry does without a time.
 */
export const logEntry = (by: Person, logType: number, value: string[] = [], createdAt = now()): TaskLog => ({
  logType,
  logContent: sentences[logType],
  value,
  createdByName: by.fullName,
  createdAt,
})

/**
 * The old status comes first, as in the sentence. A status without a label becomes blank text, so
 * the array keeps two entries.
 */
export const statusEntry = (by: Person, from: number, to: number, at?: string) =>
  logEntry(by, ELogType.status, [statusLabels[from] ?? '', statusLabels[to] ?? ''], at)

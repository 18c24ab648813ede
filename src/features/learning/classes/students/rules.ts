import { isSameId } from '@/core/isSameId'
import { readUtc } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import type { ClassroomSchedule } from '@/services/ic/learning/classroom'

/** About those who were added although they were in the class. */
export function alreadyInText(ids: Id[] | undefined, people: { zeniId: Id; fullName?: string }[]) {
  if (!ids?.length) return undefined
  const names = ids.flatMap(id => people.find(({ zeniId }) => isSameId(zeniId, id))?.fullName ?? [])
  const listed = names.slice(0, 3).join(', ') + (names.length > 3 ? ',...' : '')
  return `Học viên ${listed} đã thuộc danh sách học viên. Vui lòng kiểm tra lại.`
}

/** The last one whose attendance has opened; before the class, its first. */
export const latestSession = (sessions: ClassroomSchedule[], now = Date.now()) =>
  sessions.findLast(({ fromDate }) => fromDate && readUtc(fromDate).valueOf() - 15 * 60_000 <= now) ?? sessions[0]

import { removeVietnameseTones } from '@/core/text/foldText'
import { readUtc } from '@/core/time/formatTime'
import type { ClassEntry } from '@/services/ic/learning/classroom'
import { LearningTurnStatus } from '@/services/ic/learning/codes'
import type { Learner } from '@/services/ic/learning/learner'
import type { SubjectReportRow } from '@/services/ic/learning/report'

const holds = (text: string | undefined, search: string) =>
  removeVietnameseTones(text ?? '').includes(removeVietnameseTones(search))

export const isFound = (person: Learner | null | undefined, search: string) =>
  holds(person?.fullName, search) || holds(person?.userId, search)

/** How full the class would be. One without a maximum takes everybody. */
export function capacityOf(totalStudent: number, ticked: number, totalMaxStudent?: number) {
  const count = totalStudent + ticked
  const isOver = count > (totalMaxStudent || Infinity)
  return { count, isOver, canAssign: ticked > 0 && !isOver }
}

export type ClassOrder = 'time' | 'registerNumber'

/** One without dates comes last. */
function startOf({ scheduleStartDate, fromDate }: ClassEntry) {
  const start = scheduleStartDate || fromDate
  return start ? readUtc(start).valueOf() : Number.MAX_VALUE
}
const registered = (entry: ClassEntry) => entry.totalStudentRegister ?? entry.totalStudent ?? 0

/** The earliest first, or the fullest. */
export const sortClasses = (classes: ClassEntry[], order: ClassOrder) =>
  [...classes].sort((a, b) => (order === 'time' ? startOf(a) - startOf(b) : registered(b) - registered(a)))

export const matchingTurns = (rows: SubjectReportRow[], search: string) =>
  search
    ? rows.filter(row => row.subjectName && (holds(row.subjectName, search) || holds(row.subjectCode, search)))
    : rows

/** One row for each subject. Codes that are whole numbers come first and rise, as the keys of an object do. */
export function lastTurns(rows: SubjectReportRow[]) {
  const held: Record<string, SubjectReportRow> = Object.create(null)
  for (const row of rows) {
    const code = row.subjectCode ?? ''
    const before = held[code]
    if (!before || (row.createdAt && readUtc(row.createdAt).isAfter(readUtc(before.createdAt)))) held[code] = row
  }
  return Object.values(held)
}

/** What the reader did last. It matters where a subject has changed its name between two turns. */
export type ReportStep = 'refresh' | 'search' | 'view'

export function shownTurns(rows: SubjectReportRow[], search: string, isShort: boolean, step: ReportStep) {
  if (step === 'refresh') return rows
  if (!isShort) return matchingTurns(rows, search)
  return step === 'search' ? lastTurns(matchingTurns(rows, search)) : matchingTurns(lastTurns(rows), search)
}

export const hasEnded = ({ learningResult }: SubjectReportRow) =>
  learningResult === LearningTurnStatus.finished || learningResult === LearningTurnStatus.expired

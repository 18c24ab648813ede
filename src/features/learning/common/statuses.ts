/*
 * Holds the words and colours in which classes, exams, attempts and learning turns show their
 * state. The status tables pair a code with a label and one of the shared colour pairs, and
 * `statusOf` looks a code up in them. It takes the first entry for a missing value or 0, so the
 * first row of a table is its default and must stay in front. The two maps at the end are read by
 * key instead.
 */
import { colors } from '@/kit/tokens'
import {
  EClassExamStatus,
  EClassStatus,
  EClassStudentLearningTurn,
  EExamStatus,
  ELearningTurnResultFull,
  ELearningType,
} from '@/services/ic/learning/codes'

/** `color` can be read on white and on `backgroundColor`. */
export type Status = { value: number; label: string; color: string; backgroundColor: string }

/**
 * These pairs are spread into the rows below, so a change here recolours each status that uses the
 * pair.
 */
const grey = { color: colors.gray70, backgroundColor: colors.gray20 }
const blue = { color: colors.blue70, backgroundColor: colors.blue10 }
const green = { color: colors.green80, backgroundColor: colors.green10 }
const red = { color: colors.red80, backgroundColor: colors.red10 }
/**
 * The one pair of two hues: orange text on a yellow background.
 */
const orange = { color: colors.orange80, backgroundColor: colors.yellow10 }
const purple = { color: colors.purple80, backgroundColor: colors.purple20 }

/**
 * The order counts beyond the default: the tests take the first two entries as not begun and in
 * progress. `as const satisfies` checks the rows as `Status` and still keeps the exact labels in
 * the type.
 */
export const classStatus = [
  { value: EClassStatus.yet_started, label: 'Chưa bắt đầu', ...orange },
  { value: EClassStatus.in_progress, label: 'Đang diễn ra', ...blue },
  { value: EClassStatus.ended, label: 'Đã kết thúc', ...grey },
  { value: EClassStatus.canceled, label: 'Đã huỷ', ...red },
] as const satisfies Status[]

/**
 * Not in the order of time: an exam goes from waiting through running and finishing to closed,
 * while `not_open` is for one without a start. Find an entry by its value, not by its place.
 */
export const classExamStatus = [
  { value: EClassExamStatus.not_open, label: 'Chưa mở', ...grey },
  { value: EClassExamStatus.finishing, label: 'Chờ nộp bài', ...purple },
  { value: EClassExamStatus.closed, label: 'Đã kết thúc', ...green },
  { value: EClassExamStatus.waiting, label: 'Sắp diễn ra', ...orange },
  { value: EClassExamStatus.running, label: 'Đang diễn ra', ...blue },
] as const satisfies Status[]

/** Of an attempt at an exam. */
export const classStudentLearningTurnStatus: Status[] = [
  { value: EExamStatus.waiting, label: 'Chưa bắt đầu', ...grey },
  { value: EExamStatus.taking, label: 'Đang làm bài', ...blue },
  { value: EExamStatus.completed, label: 'Hoàn thành', ...green },
  { value: EExamStatus.reject, label: 'Bị huỷ kết quả', ...red },
  { value: EExamStatus.expired, label: 'Hết hạn', ...red },
  { value: EExamStatus.waitingForExamEssay, label: 'Chờ chấm điểm', ...orange },
]

/** Of a learning turn. */
export const learningTurnStatusArray: Status[] = [
  { value: EClassStudentLearningTurn.notStarted, label: 'Chưa bắt đầu', ...grey },
  { value: EClassStudentLearningTurn.learning, label: 'Đang học', ...blue },
  { value: EClassStudentLearningTurn.finish, label: 'Hoàn thành', ...green },
  { value: EClassStudentLearningTurn.suspended, label: 'Bị đình chỉ', ...red },
  { value: EClassStudentLearningTurn.expired, label: 'Hết hạn', ...orange },
]

/** The results of a learning turn, each at the place of its value. */
export const learningTurnResultClass: Status[] = [
  { value: 0, label: 'Chưa có kết quả', ...grey },
  { value: ELearningTurnResultFull.successful, label: 'Đạt', ...green },
  { value: ELearningTurnResultFull.failed, label: 'Không đạt', ...red },
  { value: ELearningTurnResultFull.suspended, label: 'Bị đình chỉ', ...red },
]

/** A missing value reads as the first entry; one that the table lacks, as nothing. */
export const statusOf = (table: readonly Status[], value?: number | null) =>
  value ? table.find(status => status.value === value) : table[0]

/**
 * Keyed by a text and so without a `value`. The `undefined` in the type makes callers handle a key
 * that isn't listed.
 */
export const classType: Record<string, Omit<Status, 'value'> | undefined> = {
  offline: { label: 'Trực tiếp', ...blue },
  online: { label: 'Trực tuyến', ...purple },
  practice: { label: 'Thực hành', ...green },
}

export const GetTextLearningType: Record<number, string | undefined> = {
  [ELearningType.self_study]: 'Tự học',
  [ELearningType.class_opening]: 'Học theo lớp',
}

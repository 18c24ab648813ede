/*
 * Works out which lessons and exams of a subject are complete and which are locked, and picks the
 * one to go on with. Both list builders run the items through the same check against the learning
 * turn, then open further ones by their own rules. `mapFullLessonList` gives a flat list,
 * `mapListLesson` nests the items under their headings. The records passed in stay unchanged,
 * since the check returns copies.
 */
import { ELearningResult, ELearningType, ELessonType, ERoleString } from '@/services/ic/learning/codes'
import type { ExamItem } from '@/services/ic/learning/exam'
import type { LearningSubject, SubjectContentItem } from '@/services/ic/learning/subject'
import type { LearningTurn } from '@/services/ic/learning/turn'
import { getRoleString } from './rules'

type Progress = Pick<LearningTurn, 'learningTurnExams' | 'learningTurnLessons' | 'learningType' | 'isOutside'>
type Role = string | null | undefined

const isInClass = (learningType?: number) => learningType === ELearningType.class_opening

/** In a class the lecturer sets the order, so only those who aren't in it are kept out. */
const lockItemTypeClassOpening = (role: string) => getRoleString(role) === ERoleString.visitor

/**
 * An exam counts once it is handed in. A lesson with an exercise needs the exercise passed; one
 * without needs just an entry in the turn.
 */
function isCompleted({ type, itemId, lesson }: SubjectContentItem, turn: Progress) {
  if (type === ELessonType.exam)
    return !!turn.learningTurnExams?.find(one => one.contentItemExamId === itemId)?.isSubmit
  if (type !== ELessonType.lesson) return false
  const entry = turn.learningTurnLessons?.find(one => one.contentItemId === itemId)
  return lesson?.exam?.items?.length ? entry?.learningTurnExam?.status === ELearningResult.success : !!entry
}

function checkLessonCompletedOrExam(item: SubjectContentItem, turn: Progress, role: Role): SubjectContentItem {
  const isComplete = isCompleted(item, turn)
  // Without a role, even a class falls back to the general rule: what isn't complete is locked.
  const isLock = role && isInClass(turn.learningType) ? lockItemTypeClassOpening(role) : !isComplete
  return { ...item, isComplete, isLock }
}

/** A subject's lessons and exams, without the headings. */
export const lessonsOf = (subject?: LearningSubject | null) =>
  subject?.subjectContent?.items?.filter(({ type }) => type !== ELessonType.segment) ?? []

/** For the player: what is complete and the first item that isn't are open; in a class everything is. */
export function mapFullLessonList(
  items: SubjectContentItem[] | null | undefined,
  turn?: Progress | null,
  role?: Role,
  subject?: LearningSubject | null,
) {
  const checked = (items ?? []).map(item => checkLessonCompletedOrExam(item, turn ?? {}, role))
  const next = checked.find(item => !item.isComplete)
  // `next` is compared by reference, so outside a class a single item is opened even where ids
  // repeat.
  return checked.map(item => (item === next || isInClass(subject?.learningType) ? { ...item, isLock: false } : item))
}

type ListOptions = { approved?: boolean; userRole?: Role }
type Subject = LearningSubject | null | undefined

function groupLessons(subject: Subject, turn: Progress | null | undefined, { approved, userRole }: ListOptions) {
  // The subject's learning type overrides that of the turn, and is there even without a turn.
  const progress = { ...turn, learningType: subject?.learningType }
  const items = subject?.subjectContent?.items ?? []
  const list: SubjectContentItem[] = []
  // Undefined until the first heading; items before it go to the top level of the list.
  let segment: SubjectContentItem[] | undefined
  let current: SubjectContentItem | null = null
  let hasUnfinished = false
  for (const [index, given] of items.entries()) {
    const isLast = index === items.length - 1
    if (given.type === ELessonType.segment) {
      segment = []
      // The array goes in empty and is filled by the pushes below. A heading that ends the content
      // is left out, as nothing can follow it.
      if (!isLast) list.push({ ...given, listItem: segment })
      continue
    }
    const item = checkLessonCompletedOrExam(given, progress, userRole)
    if (!item.isComplete && !hasUnfinished && approved) {
      // Copied before the unlocking, so `current` keeps the lock that the check gave it.
      current = { ...item }
      item.isLock = false
    }
    // Has to come after the test above, or no item would count as the first unfinished one.
    hasUnfinished ||= !item.isComplete
    // In a class this opens just the items before the first heading; those under one keep the lock
    // set by the role.
    if (turn?.isOutside || (!segment && isInClass(subject?.learningType))) item.isLock = false
    ;(segment ?? list).push(item)
    // With everything complete, the last item under a heading is chosen: '#ab' with both done
    // gives b, while 'ab' without a heading gives null.
    if (segment && isLast && !item.isLock && !hasUnfinished) current = item
  }
  return { list, current }
}

/** The content under its headings or, with `getCurrentLesson`, the one item to go on with. */
export function mapListLesson(
  subject: Subject,
  turn: Progress | null | undefined,
  options: ListOptions & { getCurrentLesson: true },
): SubjectContentItem | null
export function mapListLesson(
  subject: Subject,
  turn: Progress | null | undefined,
  options?: ListOptions,
): SubjectContentItem[]
export function mapListLesson(
  subject: Subject,
  turn: Progress | null | undefined,
  options: ListOptions & { getCurrentLesson?: boolean } = {},
) {
  const { list, current } = groupLessons(subject, turn, options)
  return options.getCurrentLesson ? current : list
}

/** Whether every required subject has been passed. */
export const equal2Array = (
  required: LearningSubject['subJectRequired'] | null,
  passed: LearningSubject['passedSubjects'] | null,
) =>
  (required?.length ?? 0) <= (passed?.length ?? 0) &&
  (required ?? []).every(({ id }) => passed?.some(({ subjectId, isPassed }) => subjectId === id && isPassed))

/** Numbers the questions from 1, straight through the headings, which get 0. */
export function mappingData(items: ExamItem[] | null | undefined) {
  // Item types 0, 1, 0, 1 get the orders 0, 1, 0, 2.
  let number = 0
  return (items ?? []).map(item => ({ ...item, order: item.itemType === 0 ? 0 : ++number }))
}

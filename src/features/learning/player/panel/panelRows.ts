/*
 * Decides which rows and groups an exam panel shows and what text stands in each row. panelGroups
 * filters the given table through isShown, joins the remaining rows with their texts from
 * valuesOf, and spreads them over the groups of dataGroupLesson. Rows follow the status in the
 * facts, while the two result groups look at the attempt's own, and the two can differ.
 */
import { formatDate } from '@/core/time/formatTime'
import type { ClassroomExam } from '@/services/ic/learning/classroom'
import { ASSIGNED_EXAM, EExamStatus, ELearningType } from '@/services/ic/learning/codes'
import type { Exam, LearningTurnExam } from '@/services/ic/learning/exam'
import { dataGroupLesson, type infoEssayArray } from '../../common/examRows'
import { onFormatDateHour, pointsText } from '../../common/rules'
import { timeLeftText } from '../standing'

export type PanelFacts = {
  exam?: Exam | null
  learningTurnExam?: Partial<LearningTurnExam>
  /** As the player sees it: `reject` also when the whole turn is suspended. */
  status?: number
  /** The learning type of the turn. */
  type?: number
  isExpired?: boolean
  /** Milliseconds. */
  restTime?: number
  classRoomMyExam?: ClassroomExam | null
}

export type PanelTable = typeof infoEssayArray
type Key = PanelTable[number]['key']
const { taking, completed, reject, waitingForExamEssay } = EExamStatus

/**
 * Items of type 0 don't count as questions, while an item without a type does; without an exam the
 * count is 0.
 */
export const questionCount = (exam?: Exam | null) => exam?.items?.filter(({ itemType }) => itemType !== 0).length ?? 0

function isShown(key: Key, { learningTurnExam: attempt = {}, status, type, isExpired }: PanelFacts) {
  const isAmong = (...keys: Key[]) => keys.includes(key)
  // Expiry goes before the learning type and the status, and no later branch lets the percentage
  // through.
  if (isExpired) return isAmong('questions', 'open', 'times', 'percentage')
  if (key === 'open') return type !== ELearningType.self_study
  if (status === taking) return !isAmong('end', 'score', 'answers', 'people', 'percentage')
  if (status !== completed && status !== reject && status !== waitingForExamEssay) return isAmong('questions', 'times')
  // An exam that was not assigned tells no verdict, whatever its points are.
  if (attempt.learningType !== ASSIGNED_EXAM) return !isAmong('rest', 'percentage', 'passed', 'notPassed', 'people')
  if (status === waitingForExamEssay && isAmong('passed', 'notPassed')) return false
  // Exactly one verdict stays: 40 average points against a rate of 50 hide 'passed', and where
  // both are missing, 0 >= 0 hides 'notPassed'.
  return !isAmong(
    'rest',
    'percentage',
    (attempt.averagePoint ?? 0) >= (attempt.scoreRate ?? 0) ? 'notPassed' : 'passed',
  )
}

function valuesOf({ exam, learningTurnExam: attempt = {}, status, restTime, classRoomMyExam }: PanelFacts) {
  const exactly = (time?: string) => formatDate(time, 'DD/MM/YYYY HH:mm:ss')
  // A total of 0 counts as missing too, and the exam's own items are counted then.
  const questions = attempt.totalQuestion || questionCount(exam)
  // Either the text or false, so that a test time of 15 falls through to '15 phút' below.
  const unlimited = !exam?.testTime && 'Không giới hạn'
  return {
    passed: 'Đạt',
    notPassed: 'Không đạt',
    answers: `${attempt.totalRightAnswers ?? 0}/${questions}`,
    score: pointsText(attempt.sumPoint, Math.round(attempt.totalPoint ?? 0) || 100),
    start: exactly(attempt.startTime) || (status === taking ? 'Chưa bắt đầu' : '-'),
    end: exactly(attempt.timeSubmit),
    essayScorer: attempt.essayScorer?.fullName ?? '',
    essayScoreDate: onFormatDateHour(attempt.essayScoreDate) || '-',
    questions: `${questions} câu`,
    open: onFormatDateHour(attempt.examStartTime),
    times: unlimited || `${exam?.testTime} phút`,
    percentage: `${exam?.weight ?? 0}%`,
    rest: unlimited || (restTime === undefined ? 'Chưa bắt đầu' : timeLeftText(restTime)),
    people: classRoomMyExam?.personInChargeInfo?.fullName || '-',
  } satisfies Record<Key, string>
}

/** The groups that have something to tell, with their rows and values. */
export function panelGroups(table: PanelTable, facts: PanelFacts) {
  const { status, timeSubmit, essayScorer } = facts.learningTurnExam ?? {}
  // The attempt's own status counts here: a completed attempt in a suspended turn keeps its result
  // group, though the facts say `reject`.
  const isTold = {
    result: (status === completed || status === waitingForExamEssay) && !!timeSubmit,
    essayScoreInfo: status === completed && !!essayScorer?.fullName,
    examInfo: true,
  }
  const values = valuesOf(facts)
  const rows = table.filter(({ key }) => isShown(key, facts)).map(row => ({ ...row, value: values[row.key] }))
  return dataGroupLesson
    .map(group => ({ ...group, rows: rows.filter(row => row.group === group.key) }))
    .filter(({ key, rows }) => isTold[key] && rows.length)
}

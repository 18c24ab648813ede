/*
 * Holds the life of an exam attempt and the marking of its answers. `begin`, `handIn`,
 * `readEssays` and `wipe` change the given attempt in place. `mark` does the counting for both
 * `handIn` and `readEssays`: the first leaves written essays unread, the second gives them their
 * points. The right answers come from `keys`, looked up by question id.
 */
import { EExamStatus, EnumLnDExamItemType as Kind } from '../../../src/services/ic/learning/codes.ts'
import type { Exam, ExamAnswerResult, ExamItem, LearningTurnExam } from '../../../src/services/ic/learning/exam.ts'
import { newId } from '../../collection.ts'
import { exams, keys, questionsOf } from './questions.ts'

export type Attempt = LearningTurnExam & { results: ExamAnswerResult[] }

export const examOf = (attempt: Attempt) => exams.get(attempt.contentItemExamId)!
/**
 * An attempt whose essay is still unread is not over.
 */
export const isOver = ({ status }: Attempt) =>
  status === EExamStatus.completed || status === EExamStatus.reject || status === EExamStatus.expired
/**
 * Without a mark yet, the attempt counts as having 0 points.
 */
export const isPassed = (attempt: Attempt) => (attempt.averagePoint ?? 0) >= attempt.scoreRate!
/** An exam without a test time has none. */
export const deadlineOf = (attempt: Attempt) =>
  Date.parse(attempt.startTime!) + (examOf(attempt).testTime || Infinity) * 60_000

export const newAttempt = (exam: Exam, more?: Partial<Attempt>): Attempt => ({
  id: `attempt-${newId()}`,
  contentItemExamId: exam.id,
  status: EExamStatus.waiting,
  totalQuestion: questionsOf(exam).length,
  totalPoint: 100,
  scoreRate: exam.setting!.scoreRate,
  setting: exam.setting,
  numberRetest: 0,
  results: [],
  ...more,
})

/** As if it had never been begun. */
export const wipe = (attempt: Attempt) =>
  Object.assign(attempt, {
    status: EExamStatus.waiting,
    isSubmit: false,
    results: [],
    startTime: undefined,
    timeSubmit: undefined,
    totalRightAnswers: undefined,
    sumPoint: undefined,
    averagePoint: undefined,
    essayScorer: undefined,
    essayScoreDate: undefined,
  })

export function begin(attempt: Attempt, at: string) {
  Object.assign(attempt, { status: EExamStatus.taking, startTime: at })
  if (!attempt.setting?.isRandom) return
  const questions = questionsOf(examOf(attempt))
  // Turns the list by 1 up to one less than its length, so a longer list never starts in its usual
  // order. With 5 questions the first try gives 2, 3, 4, 5, 1, and the fourth retest is back at
  // the same order. A single question gives NaN, which `slice` takes as 0, so it stays as it is.
  const cut = (attempt.numberRetest! % (questions.length - 1)) + 1
  const drawn = [...questions.slice(cut), ...questions.slice(0, cut)]
  // The empty entries fix the order and the drawn ids, which `save` compares with each answer.
  attempt.results = drawn.map(({ id }) => ({ examItemId: id, examRandomItemId: `drawn-${id}`, examItemOptionIds: [] }))
}

/**
 * Ignores case and spaces. NFC makes an accented letter equal to the same letter typed with
 * separate marks.
 */
const plain = (text = '') => text.normalize('NFC').replaceAll(' ', '').toLowerCase()

function isRight({ id, questionType }: ExamItem, { examItemOptionIds: given = [], essayAnswer }: ExamAnswerResult) {
  const key = keys.get(id) ?? []
  if (questionType === Kind.Essay) return !!essayAnswer?.trim()
  if (questionType === Kind.WordFill) return key.some(word => plain(word) === plain(given![0]))
  // All or nothing: one option missing or one too many earns no points.
  return given!.length === key.length && key.every(part => given!.includes(part))
}

/** Marks every question. An essay earns its points for any text, but only `withEssays`. Tells whether one is unread. */
export function mark(attempt: Attempt, withEssays: boolean) {
  let hasUnread = false
  // Goes through the questions of the exam, not the answers, so a skipped question gets an entry
  // too. Results end up in the order of the exam, even if they were drawn in another.
  attempt.results = questionsOf(examOf(attempt)).map(question => {
    const given = attempt.results.find(({ examItemId }) => examItemId === question.id) ?? { examItemId: question.id }
    const right = isRight(question, given)
    // An empty essay is not unread. It gets its 0 at once, and nobody has to wait for it.
    if (question.questionType === Kind.Essay && right && !withEssays) {
      hasUnread = true
      return given
    }
    return { ...given, answers: keys.get(question.id)?.join(','), point: right ? question.point : 0 }
  })
  // Rounds to one decimal, since adding fractions leaves traces: 0.1 + 0.2 would give
  // 0.30000000000000004.
  const sum = Math.round(attempt.results.reduce((all, { point = 0 }) => all + point, 0) * 10) / 10
  const totalRightAnswers = attempt.results.filter(({ point }) => point).length
  Object.assign(attempt, { totalRightAnswers, sumPoint: sum, averagePoint: sum })
  return hasUnread
}

export function handIn(attempt: Attempt, at: string) {
  const status = mark(attempt, false) ? EExamStatus.waitingForExamEssay : EExamStatus.completed
  Object.assign(attempt, { status, isSubmit: true, timeSubmit: at })
}

export function readEssays(attempt: Attempt, fullName: string, at: string) {
  mark(attempt, true)
  Object.assign(attempt, { status: EExamStatus.completed, essayScorer: { fullName }, essayScoreDate: at })
}

/** Sample answers, of which so many are right. */
export function answerRight(attempt: Attempt, count: number) {
  // The first `count` questions are right and the rest wrong, but essays are always answered,
  // whatever the count. Nothing is marked yet: that takes `handIn`.
  attempt.results = questionsOf(examOf(attempt)).map(({ id, questionType, listOption }, index) => {
    const given = { ...attempt.results.find(({ examItemId }) => examItemId === id), examItemId: id }
    const key = keys.get(id) ?? []
    if (questionType === Kind.Essay) {
      return {
        ...given,
        essayAnswer: 'Em nghe khách nói hết, xin lỗi rồi đổi món khác. Hôm sau khách quay lại mua thêm.',
      }
    }
    if (questionType === Kind.WordFill) return { ...given, examItemOptionIds: [index < count ? key[0]! : 'tắt'] }
    // A wrong single choice is the first option that is not the key. Otherwise the key loses its
    // first part and is too short to match.
    const wrong = questionType === Kind.SingleChoice ? [listOption!.find(one => one.id !== key[0])!.id] : key.slice(1)
    return { ...given, examItemOptionIds: index < count ? key : wrong }
  })
}

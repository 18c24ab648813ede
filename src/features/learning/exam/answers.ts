import { toggled } from '@/core/toggled'
import { ELearningResult, EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'
import type { Exam, ExamAnswerResult, ExamItem, ExamOption, LearningTurnExam } from '@/services/ic/learning/exam'
import type { LearningTurnLesson } from '@/services/ic/learning/turn'

type Entry = ExamAnswerResult | undefined

/** A shuffled attempt shows each question under the id of its drawing. */
export const questionIdOf = (entry: ExamAnswerResult) => entry.examRandomItemId || entry.examItemId
export const byQuestion = (sheet?: ExamAnswerResult[] | null) =>
  new Map(sheet?.map(entry => [questionIdOf(entry), entry]))

export const isQuestion = (item: ExamItem) => item.itemType !== 0
export const isAnswered = (entry: Entry) =>
  !!(entry?.essayAnswer || entry?.examItemOptionIds?.length || entry?.examRandomItemOptionIds?.length)

export function unansweredOf(items: ExamItem[], sheet: ExamAnswerResult[]) {
  const entries = byQuestion(sheet)
  return items.filter(item => isQuestion(item) && !isAnswered(entries.get(item.id)))
}

export const textOf = (question: ExamItem, entry: Entry) =>
  (question.questionType === Kind.Essay ? entry?.essayAnswer : entry?.examItemOptionIds?.[0]) ?? ''

/** The service may give the options of a question as bare ids. */
export const optionsOf = ({ listOption }: { listOption?: (ExamOption | string)[] | null }): ExamOption[] =>
  (listOption ?? []).map(option =>
    typeof option === 'string'
      ? (listOption?.find((one): one is ExamOption => typeof one !== 'string' && one.id === option) ?? { id: option })
      : option,
  )

/** The options or pairs that were chosen. A shuffled attempt may name them by ids of its own. */
function chosenOf(question: ExamItem, entry: Entry) {
  const { examItemOptionIds: plain, examRandomItemOptionIds: drawn } = entry ?? {}
  const isHere = (chosen: string) => optionsOf(question).some(({ id }) => id === chosen.split('/')[0])
  return (drawn?.some(isHere) ? drawn : plain) ?? []
}

export function isChosen(question: ExamItem, entry: Entry, { id }: ExamOption) {
  const chosen = chosenOf(question, entry)
  return question.questionType === Kind.MultiChoice ? chosen.includes(id) : chosen[0] === id
}

export const isKey = (entry: Entry, { id }: ExamOption) => !!entry?.answers?.split(',').includes(id)

const isPairOf = (left: ExamOption) => (pair: string) => pair.split('/')[0] === left.id

export function partnerOf(question: ExamItem, entry: Entry, left: ExamOption) {
  const id = chosenOf(question, entry).find(isPairOf(left))?.split('/')[1]
  return question.answerMapOptions?.find(right => right.id === id)
}

// Some keyboards type an accent as a letter of its own, or a curly apostrophe.
const plain = (text: string) => text.normalize('NFC').replaceAll(' ', '').replace(/[‘’]/g, "'").toLowerCase()

/** Case and spaces don't count; accents do. `match` is the place of the first accepted text that fits, or -1. */
export function checkWord(entry: Entry) {
  const given = entry?.examItemOptionIds?.[0] ?? ''
  const accepted = entry?.answers ? entry.answers.split(',') : []
  return { given, accepted, match: given ? accepted.findIndex(text => plain(text) === plain(given)) : -1 }
}

/** Nothing where it can't be told: an essay, or a question whose right answer isn't shown. */
export function isRight(question: ExamItem, entry: Entry) {
  const { questionType } = question
  if (!isAnswered(entry)) return false
  if (questionType === Kind.Essay) return undefined
  if (questionType === Kind.WordFill) return checkWord(entry).match >= 0
  const options = optionsOf(question)
  if (questionType !== Kind.PairQuestion) {
    return entry?.answers ? options.every(one => isChosen(question, entry, one) === isKey(entry, one)) : undefined
  }
  if (!options.every(left => left.answerMapOptionId)) return undefined
  return options.every(left => partnerOf(question, entry, left)?.id === left.answerMapOptionId)
}

/** The questions as this attempt has them: a shuffled one begins with an entry for each, in its order. */
export function questionsOf(exam: Exam, attempt?: LearningTurnExam | null) {
  const items = exam.items ?? []
  const drawn = (attempt?.results ?? []).flatMap(({ examItemId, examRandomItemId: id }) => {
    const item = id && items.find(one => one.id === examItemId)
    return item ? { ...item, id } : []
  })
  return drawn.length && drawn.length >= (attempt?.totalQuestion || items.filter(isQuestion).length) ? drawn : items
}

/** What was answered, in words. */
export function wordsOf(question: ExamItem, entry: Entry) {
  const { questionType } = question
  if (questionType === Kind.Essay || questionType === Kind.WordFill) return textOf(question, entry)
  const parts = optionsOf(question).map(option => {
    if (questionType !== Kind.PairQuestion) return isChosen(question, entry, option) && option.name
    const right = partnerOf(question, entry, option)
    return right && `${option.name ?? ''} – ${right.name ?? ''}`
  })
  return parts.filter(Boolean).join(', ')
}

/** What follows makes the entry after a choice, which is also all that its save carries. */
const idsOf = (question: ExamItem, entry: Entry) =>
  entry?.examRandomItemId
    ? { examItemId: entry.examItemId, examRandomItemId: entry.examRandomItemId }
    : { examItemId: question.id }

export const withValue = (question: ExamItem, entry: Entry, value: string): ExamAnswerResult => ({
  ...idsOf(question, entry),
  ...(question.questionType === Kind.Essay ? { essayAnswer: value } : { examItemOptionIds: [value] }),
})

export function withToggled(question: ExamItem, entry: Entry, { id }: ExamOption): ExamAnswerResult {
  return { ...idsOf(question, entry), examItemOptionIds: toggled(chosenOf(question, entry), id) }
}

export function withPair(question: ExamItem, entry: Entry, left: ExamOption, right: ExamOption): ExamAnswerResult {
  const examItemOptionIds = [...chosenOf(question, entry)]
  const place = examItemOptionIds.findIndex(isPairOf(left))
  examItemOptionIds[place < 0 ? examItemOptionIds.length : place] = `${left.id}/${right.id}`
  return { ...idsOf(question, entry), examItemOptionIds }
}

export function exerciseResult(lessons: LearningTurnLesson[] | null | undefined, itemId: string) {
  const attempt = (lessons?.find(({ contentItemId }) => contentItemId === itemId) ?? lessons?.[0])?.learningTurnExam
  const totalRightAnswers = attempt?.totalRightAnswers ?? 0
  return { totalRightAnswers, hasPassExercise: totalRightAnswers > 0 && attempt?.status === ELearningResult.success }
}

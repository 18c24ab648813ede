import { EnumLnDExamItemType as Kind } from '@/services/ic/learning/codes'
import type { ExamAnswerResult, ExamItem } from '@/services/ic/learning/exam'
import { answerSheet } from './answerSheet'
import { byQuestion, checkWord, exerciseResult, isRight, questionIdOf, questionsOf, unansweredOf } from './answers'

test.each([
  ['conmèo', 'Con mèo,mèo', 0],
  [' MÈO ', 'Con mèo,mèo', 1],
  ['mèo'.normalize('NFD'), 'mèo', 0],
  ["it's", 'It’s', 0],
  ['con meo', 'Con mèo,mèo', -1],
  ['', 'mèo,', -1],
  ['mèo', undefined, -1],
])('the word "%s" among "%s"', (given, answers, match) => {
  expect(checkWord({ examItemId: 'q', examItemOptionIds: [given], answers }).match).toBe(match)
})

test.each([
  ['b', 3, 1, true],
  ['b', 3, 2, false],
  ['b', 0, 1, false],
  ['unknown', 3, 1, false],
])('the exercise of lesson %s with %i right and status %i', (itemId, totalRightAnswers, status, isPassed) => {
  const learningTurnExam = { id: '', contentItemExamId: '', totalRightAnswers, status }
  const lessons = [{ contentItemId: 'a' }, { contentItemId: 'b', learningTurnExam }]
  expect(exerciseResult(lessons, itemId).hasPassExercise).toBe(isPassed)
})

const questions: ExamItem[] = Object.entries(Kind).map(([id, questionType]) => ({ id, questionType }))
const [single, multiple, word, pairs, essay] = questions as [ExamItem, ExamItem, ExamItem, ExamItem, ExamItem]

const options = ['a', 'b', 'c'].map(id => ({ id }))
const lefts = [
  { id: 'a', answerMapOptionId: '1' },
  { id: 'b', answerMapOptionId: '2' },
]
const rights = [{ id: '1' }, { id: '2' }]

test.each<[ExamItem, string[], string | undefined, boolean | undefined]>([
  [single, ['b'], 'b', true],
  [single, ['a'], 'b', false],
  [single, [], 'b', false],
  [single, ['b'], undefined, undefined],
  [multiple, ['c', 'a'], 'a,c', true],
  [multiple, ['a'], 'a,c', false],
  [multiple, ['a', 'b', 'c'], 'a,c', false],
  [word, ['Mèo'], 'mèo', true],
  [{ ...pairs, listOption: lefts }, ['b/2', 'a/1'], undefined, true],
  [{ ...pairs, listOption: lefts }, ['a/1'], undefined, false],
  [essay, ['x'], 'x', undefined],
])('%j answered with %j, where "%s" is right', (question, examItemOptionIds, answers, expected) => {
  const asked = { listOption: options, answerMapOptions: rights, ...question }
  expect(isRight(asked, { examItemId: question.id, examItemOptionIds, answers })).toBe(expected)
})

test('a shuffled attempt has its questions in its own order, under its own ids', () => {
  const exam = { id: 'e', items: [{ id: 'h', itemType: 0 }, single, word] }
  const drawn = [word, single].map(({ id }) => ({ examItemId: id, examRandomItemId: `drawn-${id}` }))
  const ids = (results: ExamAnswerResult[], totalQuestion?: number) =>
    questionsOf(exam, { id: 'a', contentItemExamId: 'e', results, totalQuestion }).map(({ id }) => id)
  expect(ids(drawn)).toEqual([`drawn-${word.id}`, `drawn-${single.id}`])
  expect(ids(drawn.slice(1), 1)).toEqual([`drawn-${single.id}`])
  // Entries that come only with an answer don't name every question.
  expect(ids(drawn.slice(1))).toEqual(['h', single.id, word.id])
})

test.each([single, multiple])('%j of a shuffled attempt is read by the ids that its options have there', question => {
  const entry = { examItemId: question.id, examItemOptionIds: ['1'], examRandomItemOptionIds: ['b'], answers: 'b' }
  expect(isRight({ ...question, listOption: options }, entry)).toBe(true)
  expect(isRight({ ...question, listOption: [{ id: '1' }] }, { ...entry, answers: '1' })).toBe(true)
})

test('each kind of choice makes its entry, and a shuffled one keeps both ids', () => {
  const drawn = { examItemId: 'first', examRandomItemId: pairs.id }
  const { choices, read } = answerSheet([{ ...drawn, examRandomItemOptionIds: ['a/1'] }])
  for (const id of ['a', 'b']) choices.onSelectAnswer(single, { id })
  for (const id of ['c', 'a', 'b', 'a']) choices.onSelectMultiChoice(multiple, { id })
  for (const [left, right] of ['b2', 'a3'])
    choices.onSelectPairAnswer({ ...pairs, listOption: lefts }, { id: left! }, { id: right! })
  choices.onSelectAnswer(word, ' Mèo')
  choices.onSelectAnswer(essay, '')
  expect(read().answers).toEqual([
    { ...drawn, examItemOptionIds: ['a/3', 'b/2'] },
    { examItemId: single.id, examItemOptionIds: ['b'] },
    { examItemId: multiple.id, examItemOptionIds: ['c', 'b'] },
    { examItemId: word.id, examItemOptionIds: [' Mèo'] },
    { examItemId: essay.id, essayAnswer: '' },
  ])
  expect(unansweredOf(questions, read().answers)).toEqual([essay])
})

/** The same numbers below `limit` for the same seed. */
const dice = (seed: number) => (limit: number) => {
  seed = (seed * 48_271) % 2_147_483_647
  return seed % limit
}

test('whatever is chosen, delayed or lost, the service has what is shown, or the question is named', async () => {
  const endings = new Set<boolean>()
  for (let seed = 1; seed <= 200; seed++) {
    const roll = dice(seed * 7919)
    const service = new Map<string, ExamAnswerResult>()
    /** Each request is two steps, there and back, and the steps of all requests come in any order. */
    const steps: (() => void)[] = []
    const save = (entry: ExamAnswerResult) =>
      new Promise<void>((arrive, fail) => {
        const fate = (['lost', 'reply lost'] as const)[roll(6)]
        steps.push(() => {
          if (fate !== 'lost') service.set(questionIdOf(entry), entry)
          steps.push(fate ? fail : arrive)
        })
      })
    const step = async () => {
      steps.splice(roll(steps.length || 1), 1)[0]?.()
      for (let turn = 0; turn < 20; turn++) await undefined
    }
    const { choices, read, saveAll } = answerSheet([], { save, onFailed() {} })
    const option = () => ({ id: String(roll(3)) })
    const given = new Map<string, ExamAnswerResult | undefined>()
    for (let move = 0; move < 25; move++) {
      const question = questions[roll(questions.length)]!
      if (question === multiple) choices.onSelectMultiChoice(question, option())
      else if (question === pairs) choices.onSelectPairAnswer(question, option(), option())
      else choices.onSelectAnswer(question, `${move}`)
      given.set(question.id, byQuestion(read().answers).get(question.id))
      for (let count = roll(4); count > 0; count--) await step()
    }

    let named: ExamItem[] | undefined
    saveAll().then(found => {
      named = found
    })
    while (!named) await step()
    expect({ seed, underWay: steps.length }).toEqual({ seed, underWay: 0 })
    const shown = byQuestion(read().answers)
    for (const question of questions) {
      const { id } = question
      const kept = named.includes(question) ? [read().unsaved.get(id)] : [shown.get(id), service.get(id)]
      for (const entry of kept) expect({ seed, entry }).toEqual({ seed, entry: given.get(id) })
    }
    endings.add(named.length > 0)
  }
  expect(endings.size).toBe(2)
})

test('a save that never ends is named after a while, and no longer once it has arrived', async () => {
  const { promise, resolve } = Promise.withResolvers<void>()
  const { choices, read, saveAll } = answerSheet([], { save: () => promise, onFailed() {} })
  choices.onSelectAnswer(word, 'mèo')
  const named = saveAll()
  jest.advanceTimersByTime(20_000)
  expect(await named).toEqual([word])
  resolve()
  await jest.advanceTimersByTimeAsync(0)
  expect(read().unsaved.size).toBe(0)
})

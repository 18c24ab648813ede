import { draw } from '../../../tests/draw'
import { toasts } from '../messages/toast'
import { type ApiResult, allOf, answerOf, failedOf, failureTexts } from './result'
import { useAction } from './useAction'

type Answer = ApiResult<{ data: number }>
const refusal = { error: true, message: 'Phiếu đã đóng' } as const

let happened: string[]
toasts.add(toast => toast && happened.push(toast.message))

async function form(act: () => Promise<Answer>, more: { failure?: string; onDone?: () => unknown } = {}) {
  happened = []
  let save!: () => Promise<boolean>
  function Form() {
    save = useAction(act, {
      success: 'Đã lưu',
      onSaved: () => happened.push('saved'),
      onDone: () => happened.push('done'),
      ...more,
    })
    return null
  }
  await draw(<Form />)
  return save
}

test.each<[string, Answer, string | undefined, string[]]>([
  ['an answer', { data: 1 }, 'Chưa lưu', ['Đã lưu', 'saved', 'done']],
  ['a refusal', refusal, undefined, ['Phiếu đã đóng']],
  ['a refusal, with words of our own', refusal, 'Chưa lưu', ['Chưa lưu']],
  ['a broken service', false, undefined, [failureTexts.system]],
])('two presses and %s', async (_, answer, failure, expected) => {
  const save = await form(async () => answer, { failure })
  expect(await Promise.all([save(), save()])).toEqual([expected.includes('saved'), false])
  expect(happened).toEqual(expected)
})

test('who leaves during a save still hears of it, and so do other screens', async () => {
  let answer!: (answer: Answer) => void
  const saving = (await form(() => new Promise(done => (answer = done))))()
  await draw(<div />)
  answer({ data: 1 })
  await saving
  expect(happened).toEqual(['Đã lưu', 'saved'])
})

test('a fault after the save does not make it a failed one', async () => {
  const save = await form(async () => ({ data: 1 }), { failure: 'Chưa lưu', onDone: () => answerOf(refusal) })
  expect(await save()).toBe(true)
  expect(happened).toEqual(['Đã lưu', 'saved', 'Phiếu đã đóng'])
})

/** For the type check only. */
export const useStepsWithoutAnswer = (step: () => Promise<Answer>) =>
  // @ts-expect-error: it would always say that the session has ended
  useAction(async () => {
    answerOf(await step())
  })

test('of several calls, each kind of failure counts', async () => {
  const answers: Answer[] = [{ data: 0 }, refusal, false, undefined]
  const send = async (index: number) => (index in answers ? answers[index] : Promise.reject(new Error('network')))
  expect(await failedOf([0, 1, 2, 3, 4], send)).toEqual([1, 2, 3, 4])
  expect(await allOf({ one: send(0) })).toEqual({ data: { one: 0 } })
  await expect(allOf({ one: send(0), other: send(1) })).rejects.toThrow('Phiếu đã đóng')
})

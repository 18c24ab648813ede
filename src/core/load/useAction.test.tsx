import { Activity, type ComponentType, Fragment, type PropsWithChildren, useState } from 'react'
import { draw, drawn } from '../../../tests/draw'
import { lastToast, toasts } from '../messages/toast'
import { type ApiResult, allOf, answerOf, failedOf, failureTexts, stopAtFailure } from './result'
import { stillAs } from './stillAs'
import { useAction } from './useAction'

type Answer = ApiResult<{ data: number }>
const refusal = { error: true, message: 'Phiếu đã đóng' } as const

let happened: string[]
toasts.add(toast => toast && happened.push(toast.message))

type More = { failure?: string; onDone?: () => unknown; onLost?: () => unknown }
async function form(act: () => Promise<Answer>, more: More = {}, Around: ComponentType<PropsWithChildren> = Fragment) {
  happened = []
  let save!: () => Promise<boolean>
  function Form() {
    save = useAction(act, {
      success: 'Đã lưu',
      onSaved: () => happened.push('saved'),
      onDone: () => happened.push('done'),
      onRefused: () => happened.push('loads again'),
      ...more,
    })
    return null
  }
  await draw(
    <Around>
      <Form />
    </Around>,
  )
  return save
}

test.each<[string, Answer, string | undefined, string[]]>([
  ['an answer', { data: 1 }, 'Chưa lưu', ['Đã lưu', 'saved', 'done']],
  ['a refusal', refusal, undefined, ['Phiếu đã đóng', 'loads again']],
  ['a refusal, with words of our own', refusal, 'Chưa lưu', ['Chưa lưu', 'loads again']],
  ['a broken service', false, undefined, [failureTexts.system]],
  ['an ended session, with words of our own', undefined, 'Chưa lưu', [failureTexts.signedOut]],
])('two presses and %s', async (_, answer, failure, expected) => {
  const save = await form(async () => answer, { failure })
  expect(await Promise.all([save(), save()])).toEqual([expected.includes('saved'), false])
  expect(happened).toEqual(expected)
})

const lost = async () => Promise.reject(new TypeError('Failed to fetch'))

test('a lost connection keeps its words, and after a creation the list loads again', async () => {
  await (await form(lost, { failure: 'Chưa lưu' }))()
  expect(happened).toEqual([failureTexts.offline])
  await (await form(lost, { failure: 'Chưa tạo', onLost: () => happened.push('list') }))()
  expect(happened).toEqual([failureTexts.unsure, 'list'])
})

test.each<[string, () => Promise<Answer>]>([
  ['a page of its own', () => new Response('<html>Gateway Time-out</html>', { status: 504 }).json()],
  ['nothing', () => new Response(null, { status: 502 }).json()],
  ['a refusal', async () => ({ error: true, status: 504 })],
])('a gateway that gave up waiting and answers with %s: the service may have done it', async (_, act) => {
  await (await form(act, { onLost: () => happened.push('list') }))()
  expect(happened).toEqual([failureTexts.unsure, 'list'])
  const before = () => act().then(answerOf).catch(stopAtFailure)
  await (await form(before, { onLost: () => happened.push('list') }))()
  expect(happened).toEqual([failureTexts.usual])
})

test('a failure is no longer in sight while it is tried again', async () => {
  const answers: Answer[] = [refusal, { data: 1 }]
  const save = await form(async () => {
    happened.push(lastToast() ? 'seen' : 'gone')
    return answers.shift()!
  })
  await save()
  happened = []
  await save()
  expect(happened[0]).toBe('gone')
})

test('a record is sent only while it is as the user saw it', async () => {
  const shown = { status: 1, note: null, seen: 3 }
  const read = (now: object) =>
    stillAs(shown, Promise.resolve({ data: { ...shown, ...now } }), ({ status, note }) => [status, note])
  expect(await read({ note: undefined, seen: 4 })).toMatchObject({ seen: 4 })
  const save = await form(() => read({ status: 2 }).then(() => ({ data: 1 })), { failure: 'Chưa lưu' })
  await save()
  expect(happened).toEqual([failureTexts.quicker, 'loads again'])
})

test('nobody is blamed for what an earlier press has done, whose answer got lost', async () => {
  const quicker = async () => answerOf<never>({ error: true, status: 409, message: failureTexts.quicker })
  const beforeSending = () => lost().catch(stopAtFailure)
  const answers = [lost, beforeSending, quicker, quicker]
  const save = await form(() => answers.shift()!())
  for (const _ of [1, 2, 3, 4]) await save()
  const own = [failureTexts.unsure, 'loads again']
  expect(happened).toEqual([failureTexts.offline, failureTexts.offline, ...own, ...own])
})

test('who leaves during a save still hears of it, and so do other screens', async () => {
  let answer!: (answer: Answer) => void
  const saving = (await form(() => new Promise(done => (answer = done))))()
  await draw(<div />)
  answer({ data: 1 })
  await saving
  expect(happened).toEqual(['Đã lưu', 'saved'])
})

test('a save that is done while the lock covers its sheet has its effect there', async () => {
  let answer!: (answer: Answer) => void
  let lock!: () => void
  function Lockable({ children }: PropsWithChildren) {
    const [isLocked, setIsLocked] = useState(false)
    lock = () => setIsLocked(true)
    return <Activity mode={isLocked ? 'hidden' : 'visible'}>{children}</Activity>
  }
  const saving = (await form(() => new Promise(done => (answer = done)), {}, Lockable))()
  lock()
  await drawn()
  answer({ data: 1 })
  await saving
  expect(happened).toContain('done')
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
  expect(await failedOf([0, 1, 2, 3, 4], send)).toEqual([
    { item: 1, reason: 'Phiếu đã đóng' },
    { item: 2, reason: failureTexts.system },
    { item: 3, reason: failureTexts.signedOut },
    { item: 4, reason: failureTexts.offline },
  ])
  expect(await allOf({ one: send(0) })).toEqual({ data: { one: 0 } })
  await expect(allOf({ one: send(0), other: send(1) })).rejects.toThrow('Phiếu đã đóng')
})

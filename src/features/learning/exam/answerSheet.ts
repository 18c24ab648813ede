import { listeners } from '@/core/listeners'
import type { ExamAnswerResult, ExamItem, ExamOption } from '@/services/ic/learning/exam'
import { byQuestion, withPair, withToggled, withValue, wordsOf } from './answers'

type Answer = { question: ExamItem; entry: ExamAnswerResult }
/** An answer that the service lacks, and the one that it has in its place. */
export type Unsaved = { entry: ExamAnswerResult; stored?: ExamAnswerResult }

type Saving = {
  /** Throws when it fails. */
  save: (entry: ExamAnswerResult) => Promise<unknown>
  /** The newest answer to this question has been taken back. */
  onFailed: (question: ExamItem, caught: unknown) => void
  /** Keeps them on the device, each time that one is given or has arrived: a phone may end the application before. */
  keep?: (answers: Unsaved[]) => unknown
  /** Those that were kept when it ended. */
  kept?: Answer[]
}

/** So long a submit waits for a save that neither arrives nor fails. */
const patience = 20_000

/**
 * The answers of one sitting. With `saving` each is sent as it is given, but one at a time per question, so that an
 * older one never lands on a newer one. An answer whose save fails is taken off the sheet and kept in `unsaved`.
 */
export function answerSheet(results?: ExamAnswerResult[] | null, saving?: Saving) {
  const shown = byQuestion(results)
  const stored = new Map(shown)
  const unsaved = new Map(saving?.kept?.map(answer => [answer.question.id, answer]))
  const sending = new Map<string, { question: ExamItem; done: Promise<void> }>()
  /** When the last save of a question ended. */
  const sentAt = new Map<string, number>()
  const changed = listeners()

  const snapshot = () => ({
    answers: [...shown.values()],
    unsaved: new Map([...unsaved].map(([id, { entry }]) => [id, entry])),
  })
  let state = snapshot()
  function tell() {
    state = snapshot()
    changed.tell()
  }

  function keep() {
    const missing = new Set([...unsaved.keys(), ...sending.keys()])
    saving?.keep?.(
      [...missing].map(id => ({ entry: unsaved.get(id)?.entry ?? shown.get(id)!, stored: stored.get(id) })),
    )
  }

  async function send(question: ExamItem, { save, onFailed }: Saving) {
    const { id } = question
    let entry: ExamAnswerResult
    let failure: { caught: unknown } | undefined
    do {
      entry = shown.get(id)!
      failure = await save(entry).then(
        () => undefined,
        caught => ({ caught }),
      )
      if (!failure) stored.set(id, entry)
      keep()
    } while (shown.get(id) !== entry)
    sending.delete(id)
    sentAt.set(id, performance.now())
    if (!failure) {
      if (unsaved.delete(id)) tell()
      keep()
      return
    }
    unsaved.set(id, { question, entry })
    const before = stored.get(id)
    if (before) shown.set(id, before)
    else shown.delete(id)
    tell()
    onFailed(question, failure.caught)
  }

  function give(question: ExamItem, entry: ExamAnswerResult) {
    shown.set(question.id, entry)
    unsaved.delete(question.id)
    tell()
    if (saving && !sending.has(question.id)) sending.set(question.id, { question, done: send(question, saving) })
    keep()
  }

  function saveAgain({ id }: ExamItem) {
    const failed = unsaved.get(id)
    if (failed) give(failed.question, failed.entry)
  }

  async function arrived() {
    while (sending.size) await Promise.all([...sending.values()].map(({ done }) => done))
  }

  /** Tries the failed saves once more and waits for all. Gives the questions whose answer the service may lack. */
  async function saveAll() {
    for (const { question } of [...unsaved.values()]) saveAgain(question)
    let timer: ReturnType<typeof setTimeout> | undefined
    const tooLate = new Promise(giveUp => {
      timer = setTimeout(giveUp, patience)
    })
    await Promise.race([arrived(), tooLate])
    clearTimeout(timer)
    for (const [id, { question }] of sending) unsaved.set(id, { question, entry: shown.get(id)! })
    tell()
    return [...unsaved.values()].map(({ question }) => question)
  }

  /** The service's answers, read at that time: some may come from another device. Newer ones from here stay. */
  function takeIn(results: ExamAnswerResult[] | null | undefined, readAt: number) {
    for (const [id, entry] of byQuestion(results)) {
      if (sending.has(id) || sentAt.get(id)! >= readAt) continue
      const question = unsaved.get(id)?.question
      if (question && wordsOf(question, stored.get(id)) !== wordsOf(question, entry)) unsaved.delete(id)
      stored.set(id, entry)
      shown.set(id, entry)
    }
    tell()
  }

  return {
    subscribe: changed.add,
    read: () => state,
    entryOf: ({ id }: ExamItem) => shown.get(id),
    saveAll,
    takeIn,
    choices: {
      onSelectAnswer: (question: ExamItem, value: ExamOption | string) =>
        give(question, withValue(question, shown.get(question.id), typeof value === 'string' ? value : value.id)),
      onSelectMultiChoice: (question: ExamItem, option: ExamOption) =>
        give(question, withToggled(question, shown.get(question.id), option)),
      onSelectPairAnswer: (question: ExamItem, left: ExamOption, right: ExamOption) =>
        give(question, withPair(question, shown.get(question.id), left, right)),
      onSaveAgain: saveAgain,
    },
  }
}

export type AnswerSheet = ReturnType<typeof answerSheet>
export type Choices = AnswerSheet['choices']

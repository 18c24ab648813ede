import { dayjs } from '../../../../core/time/day.ts'
import { optionFault } from '../../../../services/ic/poll.ts'
import type { NewThread } from '../../../../services/ic/thread.ts'

export type DraftOption = { name: string; isCorrect?: boolean }
export type DraftQuestion = { name: string; isMultiple?: boolean; options: DraftOption[] }

/** A poll or a card of questions while it is written. A poll is one question, and has no title beside it. */
export type Ballot = {
  kind: 'poll' | 'quest'
  title: string
  questions: DraftQuestion[]
  isAnonymous?: boolean
  /** "YYYY-MM-DD": it ends with that day. */
  lastDay?: string
}

export const newQuestion = (): DraftQuestion => ({ name: '', options: [{ name: '' }, { name: '' }] })
export const newBallot = (kind: Ballot['kind']): Ballot => ({ kind, title: '', questions: [newQuestion()] })
export const nameOf = ({ kind, title, questions }: Ballot) => (kind === 'poll' ? questions[0]!.name : title).trim()

const filled = (options: DraftOption[]) =>
  options.map(option => ({ ...option, name: option.name.trim() })).filter(({ name }) => name)

/** What keeps a question from being asked. Empty options are left out. */
export function faultOf({ name, options }: DraftQuestion) {
  const names = filled(options).map(({ name }) => name)
  if (!name.trim()) return 'Vui lòng nhập câu hỏi.'
  if (names.length < 2) return 'Cần ít nhất hai lựa chọn.'
  return optionFault(names)
}

const endOf = ({ lastDay }: Ballot) => lastDay && dayjs(lastDay).endOf('day').toISOString()

/** As the service takes them; a thread without any says nothing of them. */
export function ballotFields(ballots: Ballot[]): Pick<NewThread, 'polls' | 'questions'> {
  const polls = ballots
    .filter(({ kind }) => kind === 'poll')
    .map(poll => ({
      title: nameOf(poll),
      endDate: endOf(poll),
      isAnonymousVoting: !!poll.isAnonymous,
      isMultiChoice: !!poll.questions[0]!.isMultiple,
      options: filled(poll.questions[0]!.options),
    }))
  const questions = ballots
    .filter(({ kind }) => kind === 'quest')
    .map(quest => ({
      title: nameOf(quest),
      endDate: endOf(quest),
      questions: quest.questions.map(({ name, isMultiple, options }) => ({
        name: name.trim(),
        typeQuestion: isMultiple ? ('Multiple' as const) : ('Single' as const),
        options: filled(options),
      })),
    }))
  return { ...(polls.length > 0 && { polls }), ...(questions.length > 0 && { questions }) }
}

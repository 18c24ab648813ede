import type { Id } from '../hr/employee.ts'
import { type Done, gives, post } from '../transport/operation.ts'

/** In an anonymous poll, the votes of others have no name, and a `voteId` that is nobody's. */
export type ThreadVote = { voteId: Id; voteName?: string; userId?: string; jobtitleName?: string }

type Ending = { isEndDate?: boolean; endDate?: string }

export type ThreadPollOption = { id: Id; name: string; pollId: Id; votes: ThreadVote[] | null }

export type ThreadPoll = Ending & {
  id: Id
  title: string
  /** Goes with every vote, as `threadId`. */
  tokenId: string
  isMultiChoice?: boolean
  isAnonymousVoting?: boolean
  options: ThreadPollOption[] | null
}

/** Who gave one answer. `isCorrect` comes only where the question has a right answer, and it may be told. */
export type AnswerResult = { dbId: Id; votes: ThreadVote[] | null; isCorrect?: boolean }

export type ThreadQuestion = {
  id: Id
  name: string
  typeQuestion: 'Single' | 'Multiple'
  /** `dbId` is what gets chosen. */
  options: { id: Id; dbId: Id; name: string }[] | null
  myVotes: { dbId: Id }[] | null
  /** Comes once the reader has answered, or the card has ended. */
  voteResult?: AnswerResult[] | null
}

/** A card of questions that are answered together. */
export type ThreadQuest = Ending & { id: Id; title: string; questions: ThreadQuestion[] | null }

export type QuestAnswer = { questionId: Id; dbIds: Id[] }

export type NewThreadPoll = Pick<ThreadPoll, 'title' | 'isMultiChoice' | 'isAnonymousVoting' | 'endDate'> & {
  options: { name: string }[]
}
export type NewThreadQuest = Pick<ThreadQuest, 'title' | 'endDate'> & {
  questions: (Pick<ThreadQuestion, 'name' | 'typeQuestion'> & { options: { name: string; isCorrect?: boolean }[] })[]
}

export const threadPollOperations = {
  votePollNew: post(
    'ic',
    '/poll/votePollNew',
    (vote: { optionIds: Id[]; threadId: string; pollId: Id }) => vote,
    gives<Done>,
  ),
  /** Takes the user's vote back. */
  removePollNew: post('ic', '/poll/removePollNew', (pollId: Id) => ({ pollId }), gives<Done>),
  /** Every question of the card wants an answer. They replace the user's earlier ones. */
  answerQuestions: post(
    'ic',
    '/question/answerQuestions',
    (threadId: Id, questId: Id, answers: QuestAnswer[]) => ({ threadId, questId, answers }),
    gives<Done>,
  ),
}

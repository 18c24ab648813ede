/*
 * Turns the polls and question sets of a thread into stored records, and those records into what
 * one reader may see. Votes live as user ids on each option, and everything shown is worked out
 * from them at the time of asking. Because of that, the same record can look different to two
 * people: anonymous polls hide other voters, and question sets hold back results until the reader
 * has answered or the time is up.
 */
import type {
  NewThreadPoll,
  NewThreadQuest,
  ThreadPoll,
  ThreadQuest,
  ThreadVote,
} from '../../../src/services/ic/threadPoll.ts'
import { type Person, personBy } from '../../company.ts'
import { now } from '../../time.ts'

/** An option of a poll or an answer to a question, with the user ids of those who chose it. */
export type Choice = { id: string; name: string; isCorrect?: boolean; voters: number[] }

/**
 * Ids are built from places counted from 1: the third option of the second poll in thread 7 is
 * “7-p2-3”. They stay unique only while the order of the options is kept.
 */
const choicesOf = (owner: string, options: { name: string; isCorrect?: boolean }[]) =>
  options.map(({ name, isCorrect }, place): Choice => ({ id: `${owner}-${place + 1}`, name, isCorrect, voters: [] }))

export const makePolls = (threadId: number, polls: NewThreadPoll[] = []) =>
  polls.map((poll, place) => {
    const id = `${threadId}-p${place + 1}`
    return { ...poll, id, options: choicesOf(id, poll.options) }
  })

export const makeQuests = (threadId: number, quests: NewThreadQuest[] = []) =>
  quests.map((quest, place) => {
    const id = `${threadId}-q${place + 1}`
    const questions = quest.questions.map((question, number) => {
      const own = `${id}-${number + 1}`
      return { ...question, id: own, options: choicesOf(own, question.options) }
    })
    return { ...quest, id, questions }
  })

export type StoredPoll = ReturnType<typeof makePolls>[number]
export type StoredQuest = ReturnType<typeof makeQuests>[number]

/**
 * Without an end date nothing ever ends.
 */
export const hasEnded = ({ endDate }: { endDate?: string }) => !!endDate && new Date(endDate) < new Date(now())
/**
 * Someone who chose several options is counted once, at the place where they first appear.
 */
export const votersOf = (options: Choice[]) => [...new Set(options.flatMap(({ voters }) => voters))]

function voteOf(zeniId: number): ThreadVote {
  const { fullName, userId, mainPosition } = personBy(zeniId)!
  return { voteId: zeniId, voteName: fullName, userId, jobtitleName: mainPosition?.jobtitleName }
}

/** A poll without an end still carries a date: the day it was written. */
export function shownPoll(
  poll: StoredPoll,
  thread: { commentToken: string; createdAt: string },
  me: Person,
): ThreadPoll {
  const everybody = votersOf(poll.options)
  // The number comes from the list of all voters, so one person has the same hidden id under every
  // option. With voters [5, 9] and [9], user 9 is “hidden-1” in both. Readers see their own vote
  // by name.
  const told = (zeniId: number) =>
    poll.isAnonymousVoting && zeniId !== me.zeniId ? { voteId: `hidden-${everybody.indexOf(zeniId)}` } : voteOf(zeniId)
  return {
    ...poll,
    tokenId: thread.commentToken,
    isEndDate: !!poll.endDate,
    endDate: poll.endDate ?? thread.createdAt,
    options: poll.options.map(({ id, name, voters }) => ({ id, name, pollId: poll.id, votes: voters.map(told) })),
  }
}

/** Results come after one's own answer. The right answers wait for the end, where there is one. */
export const shownQuest = (quest: StoredQuest, me: Person): ThreadQuest => ({
  ...quest,
  isEndDate: !!quest.endDate,
  questions: quest.questions.map(({ options, ...question }) => {
    const mine = options.filter(({ voters }) => voters.includes(me.zeniId))
    // Without an end date the right answers are ready at once, but they travel inside the result,
    // so a reader still has to answer first.
    const tellsRight = options.some(({ isCorrect }) => isCorrect) && (!quest.endDate || hasEnded(quest))
    // Once the right answers may be told, an unmarked option is sent as false rather than left
    // out.
    const result = options.map(({ id, voters, isCorrect = false }) => ({
      dbId: id,
      votes: voters.map(voteOf),
      ...(tellsRight && { isCorrect }),
    }))
    // The options sent here carry only id and name. Votes and right answers go out through
    // voteResult alone, which stays undefined until the reader has answered or the time is up.
    return {
      ...question,
      options: options.map(({ id, name }) => ({ id, dbId: id, name })),
      myVotes: mine.map(({ id }) => ({ dbId: id })),
      voteResult: mine.length || hasEnded(quest) ? result : undefined,
    }
  }),
})

import { isSameId } from '@/core/isSameId'
import { dayjs } from '@/core/time/day'
import { alphabet } from '@/services/codes'
import type { HomePoll, PollUser } from '@/services/ic/poll'

/** "A" to "Z", then "AA", "AB" and so on. */
export const letterAt = (index: number): string =>
  (index < alphabet.length ? '' : letterAt(Math.floor(index / alphabet.length) - 1)) + alphabet[index % alphabet.length]

export const hasEnded = ({ fromDate, toDate }: HomePoll) => !!fromDate && !!toDate && dayjs().isAfter(dayjs.utc(toDate))

/** A poll with all its lists. */
export const shownPoll = (poll: HomePoll) => ({
  ...poll,
  settings: poll.settings ?? [],
  items: (poll.items ?? []).map(item => ({
    ...item,
    name: item.name || '-',
    participantZeniIds: item.participantZeniIds ?? [],
    participantUsers: item.participantUsers ?? [],
  })),
})
export type ShownPoll = ReturnType<typeof shownPoll>

/** What somebody chose, as codes. */
export const choicesOf = ({ items }: ShownPoll, zeniId?: number) =>
  items.filter(item => item.participantZeniIds.some(id => isSameId(id, zeniId))).map(({ code }) => code)

export const countVoters = ({ items }: ShownPoll) =>
  new Set(items.flatMap(item => item.participantZeniIds.map(String))).size

/** A whole number; halves go up. */
export const percentOf = (count: number, total: number) => (total ? Math.round((count * 100) / total) : 0)

/** The poll after somebody has chosen these options and no others. */
export const withVote = (poll: ShownPoll, voter: PollUser, codes: string[]): ShownPoll => ({
  ...poll,
  items: poll.items.map(item => {
    const ids = item.participantZeniIds.filter(id => !isSameId(id, voter.zeniId))
    const users = item.participantUsers.filter(({ zeniId }) => !isSameId(zeniId, voter.zeniId))
    if (!codes.includes(item.code)) return { ...item, participantZeniIds: ids, participantUsers: users }
    return { ...item, participantZeniIds: [...ids, voter.zeniId], participantUsers: [...users, voter] }
  }),
})

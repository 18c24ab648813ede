import { isSameId } from '@/core/isSameId'
import { type DateValue, dayjs } from '@/core/time/day'
import { readUtc } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import type { ThreadPoll, ThreadVote } from '@/services/ic/threadPoll'

export type Voter = {
  /** Some votes don't say whose they are. */
  zeniId?: string
  name?: string
  /** The employee number. */
  userId?: string
  userJobtitleName?: string
  departmentName?: string
}

type Ending = Pick<ThreadPoll, 'isEndDate' | 'endDate'>

/** `userVote` counts people, `countVote` their votes, `voteResult` those of each option. */
export function getVoteResult(options: { id: Id; votes: ThreadVote[] | null }[]) {
  const all = options.flatMap(({ votes }) => votes ?? [])
  const voteResult: Record<Id, { count: number; totalVote: number }> = {}
  for (const { id, votes } of options) {
    voteResult[id] = { count: (voteResult[id]?.count ?? 0) + (votes?.length ?? 0), totalVote: all.length }
  }
  const people = new Set(all.flatMap(({ voteId }) => (voteId ? String(voteId) : [])))
  return { userVote: people.size, countVote: all.length, voteResult }
}

export const percentOf = (count: number, totalVote: number) => (count && totalVote ? (count / totalVote) * 100 : 0)
export const percentText = (percent: number) => `${Number.isInteger(percent) ? percent : percent.toFixed(2)}%`

export const hasVoteOf = (votes: ThreadVote[] | null, zeniId: Id | undefined) =>
  !!votes?.some(({ voteId }) => isSameId(voteId, zeniId))

/** The newest first. */
export const votersOf = (votes: ThreadVote[] | null): Voter[] =>
  (votes ?? [])
    .map(({ voteId, voteName, userId, jobtitleName }) => ({
      zeniId: voteId ? String(voteId) : undefined,
      name: voteName,
      userId,
      userJobtitleName: jobtitleName,
    }))
    .reverse()

export const hasEnded = ({ isEndDate, endDate }: Ending) =>
  !!isEndDate && !!endDate && readUtc(endDate).isBefore(dayjs())

/** The last minute of a day stands for the day, and this year goes without saying. */
export function formatThreadDateTime(date: DateValue) {
  const day = readUtc(date)
  const time = day.hour() === 23 && day.minute() === 59 ? '' : 'HH:mm '
  return day.format(`${time}DD [thg] MM${day.year() === dayjs().year() ? '' : ', YYYY'}`)
}

/** Who hasn't voted learns how many did only at the end. */
export function bottomText(
  { isEndDate, endDate }: Ending,
  { userVote, meVote, isExpried }: { userVote: number; meVote: boolean; isExpried: boolean },
) {
  if (!endDate) return ''
  const voters = meVote || isExpried ? `${userVote} lượt bình chọn ・` : ''
  if (!isEndDate) return `${voters} Bình chọn không giới hạn thời gian`.trim()
  if (isExpried) return `${voters} Bình chọn đã kết thúc`
  return `${voters} Bình chọn sẽ kết thúc vào ${formatThreadDateTime(endDate)}`.trim()
}

/*
 * Scores forum activity and answers two requests from it: the week's liveliest threads and the
 * most active colleagues. Both turn stored threads, comments, votes and reactions into deeds, each
 * with a doer and a value, and then add them up either by thread or by person. Nothing is stored,
 * so a new comment or vote counts at the next request.
 */
import { threadOperations as operations } from '../../../src/services/ic/thread.ts'
import { comments } from '../../comment.ts'
import { answer } from '../../service.ts'
import { minutesAgo } from '../../time.ts'
import { votersOf } from './ballots.ts'
import { staffOf } from './groupSeeds.ts'
import { groupOf, listed, threads, threadsFor } from './records.ts'
import type { StoredThread } from './threadSeeds.ts'

/** In tenths of a point, which add up exactly. */
const worth = { thread: 30, comment: 10, vote: 5, reaction: 1 }

/** What people have done in a thread: who, and what it is worth. */
function deedsIn({ createdBy, commentToken, polls, questions, action = [] }: StoredThread) {
  // Comments live in their own collection and are tied to a thread by token. Deleted ones earn
  // nothing.
  const written = comments.all().filter(({ token, isDelete }) => token === commentToken && !isDelete)
  const ballots = [...polls, ...questions.flatMap(quest => quest.questions)]
  return [
    { by: createdBy, tenths: worth.thread },
    ...written.map(({ created_By }) => ({ by: created_By!.id, tenths: worth.comment })),
    ...ballots.flatMap(({ options }) => votersOf(options)).map(by => ({ by, tenths: worth.vote })),
    ...action!.map(({ createdBy: by }) => ({ by, tenths: worth.reaction })),
  ]
}

/**
 * Dividing once at the end avoids the drift of adding 0.1 repeatedly: a thread with two comments
 * and three reactions is 30 + 20 + 3 = 53 tenths, or 5.3.
 */
const pointsOf = (deeds: { tenths: number }[]) => deeds.reduce((sum, { tenths }) => sum + tenths, 0) / 10

// The sort is stable, so threads with equal points stay newest first, as threadsFor gave them.
answer(operations.GetListInteresting)((_, me) => {
  const weekAgo = minutesAgo(7 * 24 * 60)
  const listData = threadsFor(me)
    .filter(({ createdAt }) => createdAt > weekAgo)
    .map(thread => ({ thread, points: pointsOf(deedsIn(thread)) }))
    .toSorted((a, b) => b.points - a.points)
    .slice(0, 5)
    .map(({ thread }) => listed(thread, me))
  return { data: { listData } }
})

answer(operations.topUserComment)((_, me) => {
  // Chosen by company rather than by what the asker may open, so all colleagues get the same
  // ranking.
  const deeds = threads
    .all()
    .filter(thread => groupOf(thread).companyId === me.selectedCompany)
    .flatMap(deedsIn)
  const ranked = staffOf(me.selectedCompany)
    .map(({ zeniId, fullName }) => ({
      zeniId,
      createdByName: fullName,
      point: pointsOf(deeds.filter(({ by }) => by === zeniId)),
    }))
    .filter(({ point }) => point > 0)
    .toSorted((a, b) => b.point - a.point)
  // Looked up before the cut to ten, so someone at index 14 still learns they are 15th. Whoever
  // has no points gets no entry.
  const own = ranked.findIndex(({ zeniId }) => zeniId === me.zeniId)
  const ownEntry = own < 0 ? [] : [{ userId: me.userId, point: ranked[own]!.point, position: own + 1 }]
  return { data: [{ list: ranked.slice(0, 10) }, ...ownEntry] }
})

/*
 * Moves attempts and turns on to where they should be by now. There is no timer: each request to a
 * learning route first runs `catchUp`, so handlers can rely on the statuses they read.
 */
import { serverTimeOperations } from '../../../src/services/hr/serverTime.ts'
import { EExamStatus } from '../../../src/services/ic/learning/codes.ts'
import { answer, service } from '../../service.ts'
import { now } from '../../time.ts'
import { notify } from '../notification.ts'
import { Nghia, person } from './cast.ts'
import { type Attempt, deadlineOf, handIn, readEssays } from './marking.ts'
import { settle } from './progress.ts'
import { assigned, turns } from './turnSeeds.ts'

export const LEARNING = 24
/** An answer given in the last second may still be on its way. */
const grace = 5000
const essayWait = 10_000

/**
 * The last step reads `attempt.status` anew, because `handIn` may just have changed it. If time
 * ran out at 10:00:00 and the next request comes at 10:00:20, the attempt is handed in as of
 * 10:00:00 and its essays are read in the same call. Without a test time the deadline is infinite
 * and never passes.
 */
function moveOn(attempt: Attempt, zeniId: number) {
  const { status, examEndTime } = attempt
  if (status === EExamStatus.waiting && examEndTime && examEndTime < now()) attempt.status = EExamStatus.expired
  if (status === EExamStatus.taking && Date.now() > deadlineOf(attempt) + grace) {
    handIn(attempt, new Date(deadlineOf(attempt)).toISOString())
  }
  if (attempt.status === EExamStatus.waitingForExamEssay && Date.now() >= Date.parse(attempt.timeSubmit!) + essayWait) {
    readEssays(attempt, person(Nghia).fullName, now())
    const link = attempt.learningTurnId ? `ic/lnd/turn/${attempt.learningTurnId}` : 'ic/lnd/exams'
    notify(person(Nghia), [zeniId], `Đã chấm xong phần tự luận của "${attempt.classroomExamName}"`, link, LEARNING)
  }
}

/** What happens by itself: exams close, time runs out, turns expire, and the lecturer reads essays. */
export function catchUp() {
  for (const attempt of assigned.all()) moveOn(attempt, Number(attempt.createByStudent!.zeniId))
  // Attempts move first, since `settle` works on the turn they belong to.
  for (const turn of turns.all()) {
    for (const attempt of turn.learningTurnExams) moveOn(attempt, turn.createByStudentId)
    settle(turn)
  }
}

for (const kind of [
  'subject',
  'learningTurn',
  'myExam',
  'classroom',
  'classSession',
  'classExam',
  'rating',
  'certificate',
]) {
  service.use(`/ic/api/${kind}/*`, (_, next) => {
    catchUp()
    return next()
  })
}

answer(serverTimeOperations.getDateTimeServer)(now)

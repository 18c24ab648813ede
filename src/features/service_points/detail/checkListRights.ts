import { isSameId } from '@/core/isSameId'
import { type DateValue, dayjs } from '@/core/time/day'
import { readUtc } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { EAssignerType } from '@/services/tasks/servicePoints/codes'
import { isServicePointAdmin } from '@/services/tasks/servicePoints/storeScope'

type Scorers = Pick<Partial<CheckList>, 'assignToId' | 'assignTos'>
/** Who may score, by the record of a check-list. Where that names nobody, the list has said it. */
export function scorersOf(record: Scorers, listed: Scorers = {}): Scorers {
  const { assignToId, assignTos } = record.assignToId || record.assignTos?.length ? record : listed
  return { assignToId, assignTos }
}

/** Alone, or as one of several who may. */
export const isCalled = ({ assignToId, assignTos }: Scorers, me: Id | undefined) =>
  [assignToId, ...(assignTos ?? [])].some(id => isSameId(id, me))

/** What this person may do with a check-list as it stands. */
export function checkListRights(
  { assignToId, assignTos, assignerType, createdBy, endDate, completedDate }: CheckList,
  me: Id | undefined,
  role: string[] | string | null | undefined,
  now: DateValue = new Date(),
) {
  const isExpired = !!endDate && dayjs(now).isAfter(readUtc(endDate))
  const isScorer = isSameId(assignToId, me)
  /** Started by the scorer on the spot: no schedule ends it. */
  const isOwnIdea = isScorer && assignerType === EAssignerType.ServicePointOnDemand && isSameId(createdBy, me)
  return {
    isExpired,
    canScore: !completedDate && (isOwnIdea || (isCalled({ assignToId, assignTos }, me) && !!endDate && !isExpired)),
    /** Changes a scoring that was sent already. */
    canScoreAgain: !!completedDate && (isOwnIdea || (isScorer && !isExpired)),
    canChangeScorer: !completedDate && !isExpired && isServicePointAdmin(role),
  }
}

import type { Dayjs } from 'dayjs'
import { isSameId } from '@/core/isSameId'
import { rounded } from '@/core/text/rounded'
import { type DateValue, dayjs } from '@/core/time/day'
import { formatTime, readUtc } from '@/core/time/formatTime'
import type { Id } from '@/services/hr/employee'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { ETypeApplyTo } from '@/services/tasks/servicePoints/codes'

type Known = { isExpired: boolean; isMine: boolean; hasEnd: boolean; hasScorer: boolean; isOfEmployee: boolean }

type Kind = {
  /** From when on it is too late to score. Without this a row never expires. */
  endOf?: (end: Dayjs) => Dayjs
  /** Of one that isn't scored: whether it says so, and whether the user can begin. */
  saysNotScored: (known: Known) => boolean
  canStart?: (known: Known) => boolean
  /** The zone has a line of its own. */
  hasZoneLine?: boolean
  /** Rows of employees tell the name of the check-list. */
  hasName?: boolean
  /** Until it is scored, everybody who may do it is named. */
  namesCandidates?: boolean
  /** Where the number of failed criteria comes from. Where nobody knows it, the row leaves it out. */
  failed?: 'asked' | 'fromItems'
}

const filtered: Kind = {
  endOf: end => end,
  saysNotScored: ({ isExpired, isMine, isOfEmployee }) => !isOfEmployee && (isExpired || !isMine),
  canStart: ({ isMine, hasEnd, isExpired }) => isMine && hasEnd && !isExpired,
  hasZoneLine: true,
  hasName: true,
  failed: 'fromItems',
}

/** How rows differ by the list in which they stand. */
export const rowKinds: Record<'onDemand' | 'selfAssessment' | 'filtered' | 'scored', Kind> = {
  /** What the user has scored without being told to. */
  onDemand: { saysNotScored: ({ isOfEmployee }) => !isOfEmployee, hasZoneLine: true, hasName: true, failed: 'asked' },
  /** What a store scores itself, up to the minute in which it ends. */
  selfAssessment: {
    endOf: end => end.startOf('minute'),
    saysNotScored: ({ isExpired, isMine, hasScorer }) => isExpired || (!isMine && !hasScorer),
    canStart: ({ isMine, isExpired }) => isMine && !isExpired,
    namesCandidates: true,
    failed: 'fromItems',
  },
  /** The filtered list … */
  filtered,
  /** … and its tab of scored check-lists. */
  scored: { ...filtered, failed: 'asked' },
}
export type RowKind = keyof typeof rowKinds

/** How a check-list stands, to the person who looks at it. */
export function stateOf(row: CheckList, kind: RowKind, me: Id | undefined, now: DateValue = new Date()) {
  const { endOf, saysNotScored, canStart } = rowKinds[kind]
  const end = row.endDate ? readUtc(row.endDate) : undefined
  const isScored = !!row.completedDate
  const isExpired = !!end?.isValid() && !!endOf && endOf(end).isBefore(dayjs(now))
  const isMine = !!row.assignTos?.some(id => isSameId(id, me))
  const isOfEmployee = row.typeApplyTo !== ETypeApplyTo.Department
  const known: Known = { isExpired, isMine, hasEnd: !!end, hasScorer: !!row.assignToId, isOfEmployee }
  return {
    isScored,
    isExpired,
    isMine,
    isOfEmployee,
    saysNotScored: !isScored && saysNotScored(known),
    canStart: !isScored && !!canStart?.(known),
  }
}

/** Who scores it: a name, or the id of somebody whose name the row doesn't bring. */
export function scorerOf({ assignToId, tempInfoUsers, completedDate }: CheckList, kind: RowKind) {
  const { namesCandidates } = rowKinds[kind]
  if (!assignToId || (namesCandidates && !completedDate)) {
    return { name: (tempInfoUsers ?? []).map(({ userName }) => userName).join(', ') }
  }
  const name = tempInfoUsers?.find(({ userId }) => isSameId(userId, assignToId))?.userName
  return name ? { name } : { zeniId: assignToId }
}

const timeText = (time: DateValue) => formatTime(time, 'DD/MM/YYYY HH:mm', true) || '--'
export const periodOf = ({ createdAt, endDate }: CheckList) => `${timeText(createdAt)} - ${timeText(endDate)}`

/** At most two decimals: 7.456 gives "7.46 điểm". */
export const pointText = (point: number | null | undefined) => `${rounded(point)} điểm`

/** Nothing where the row came without its criteria. */
export const failedIn = ({ items }: CheckList) =>
  items?.length ? items.filter(({ isCheck }) => isCheck === false).length : undefined

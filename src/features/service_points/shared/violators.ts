import { isSameId } from '@/core/isSameId'
import { toggled } from '@/core/toggled'
import { EViolatorType } from '@/services/tasks/servicePoints/codes'
import type { IssueViolator, Violation } from '@/services/tasks/servicePoints/issue'

const nobody: Violation = { violators: [], violatorIds: [], causedById: null, nameEmployeeViolate: '' }
/** Whom a new issue names. */
export const noViolators: Violation = {
  ...nobody,
  violatorType: EViolatorType.InStore,
  isChangeEmployeeViolator: true,
}

export type ViolatorChange =
  | Pick<Violation, 'nameEmployeeViolate' | 'isChangeEmployeeViolator'>
  | { violatorType: number }
  /** A list is the whole new choice. One person comes or goes where several may be named, and else takes the place. */
  | { picked: IssueViolator | IssueViolator[]; isManyViolator: boolean }

export function changeViolators(now: Violation, change: ViolatorChange): Violation {
  if ('violatorType' in change) return change.violatorType === now.violatorType ? now : { ...now, ...nobody, ...change }
  if (!('picked' in change)) return { ...now, ...change }
  const { picked, isManyViolator } = change
  if (now.violatorType === EViolatorType.OutCompany) return now
  const violators =
    isManyViolator && !Array.isArray(picked) ? toggled(now.violators ?? [], picked, isSame) : [picked].flat()
  const violatorIds = violators.map(({ zeniId }) => zeniId)
  // Until somebody chooses where to look, it is in the store.
  const violatorType = now.violatorType || EViolatorType.InStore
  return { ...now, violatorType, violators, violatorIds, causedById: isManyViolator ? now.causedById : violatorIds[0] }
}

const isSame = (one: IssueViolator, other: IssueViolator) => isSameId(one.zeniId, other.zeniId)

export const hasViolator = ({ violatorIds, causedById, nameEmployeeViolate }: Violation) =>
  !!violatorIds?.length || !!causedById || !!nameEmployeeViolate?.trim()

/** "Trần Văn Bình (+2)" */
export function violatorNames(people: IssueViolator[] | null | undefined) {
  const [first, ...others] = people ?? []
  return first && `${first.fullName}${others.length ? ` (+${others.length})` : ''}`
}

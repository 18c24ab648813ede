import { isSameId } from '@/core/isSameId'
import { statusHandlingTicket } from '@/services/tasks/risk/codes'
import type { RMDeptRiskPair, RMTicket } from '@/services/tasks/risk/records'
import { utcMilliseconds } from '@/services/tasks/risk/rules'

/** The parts of a ticket that are the user's and have one of the statuses "1,3", the one that is due first before all others. */
export function ownPartsOf({ formData, handleableDepartments }: RMTicket, pairs: RMDeptRiskPair[], statuses?: string) {
  const isOwn = (departmentId: unknown) =>
    pairs.some(
      pair => isSameId(pair.departmentId, departmentId) && !!pair.riskTypes?.some(type => type === formData?.riskType),
    )
  const rank = ({ status }: { status: number }) => Number(status === statusHandlingTicket.explained)
  return (handleableDepartments ?? [])
    .filter(
      ({ departmentId, status }) => isOwn(departmentId) && (!statuses || statuses.split(',').includes(`${status}`)),
    )
    .sort((a, b) => rank(a) - rank(b) || utcMilliseconds(a.deadline) - utcMilliseconds(b.deadline))
}

import type { Id } from '@/services/hr/employee'
import type { CheckListQuery } from '@/services/tasks/servicePoints/checkList'
import { EStatusExpired, EStatusPoint, ETabTypeEmployee, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'

/** Tabs of stores by name, those of employees by `ETabTypeEmployee`, and everything about employees. */
export type CheckListTab =
  'checkPoint' | 'nonCheck' | 'finishCheck' | (typeof ETabTypeEmployee)[keyof typeof ETabTypeEmployee] | 'all'

const stores: Partial<Record<CheckListTab, CheckListQuery>> = {
  checkPoint: { statusPoint: EStatusPoint.scored, statusExpired: EStatusExpired.notExpired },
  nonCheck: { statusPoint: EStatusPoint.notScored, statusExpired: EStatusExpired.notExpired },
}

/** The question of a whole list, narrowed to one of its tabs. `seesAll`: everybody's, whatever the list asks for. */
export function tabQuery(tab: CheckListTab, query: CheckListQuery, me: Id | undefined, seesAll = false) {
  if (query.typeApplyTo === ETypeApplyTo.Department) {
    return { ...query, ...(stores[tab] ?? { statusPoint: undefined, statusExpired: EStatusExpired.expired }) }
  }
  if (query.typeApplyTo !== ETypeApplyTo.Employee) return query
  const ofEmployees: CheckListQuery = { ...query, departmentIds: undefined }
  const anyState = { statusPoint: undefined, statusExpired: undefined }
  if (tab === ETabTypeEmployee.ICheckPoint) {
    return { ...ofEmployees, personIds: undefined, assignToIds: String(me), statusExpired: undefined }
  }
  if (tab === ETabTypeEmployee.CheckPointForMe) {
    return { ...ofEmployees, ...anyState, assignToIds: undefined, personIds: String(me) }
  }
  return seesAll ? { ...ofEmployees, ...anyState, personIds: undefined, assignToIds: undefined } : ofEmployees
}

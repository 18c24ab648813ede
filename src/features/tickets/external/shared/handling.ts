import { dataOf } from '@/core/load/result'
import { readUtc } from '@/core/time/formatTime'
import { openPlace } from '@/navigation/openPlace'
import { externalOperations } from '@/services/tasks/external/operations'
import { type DepartmentHandling, EHandlingStatus } from '@/services/tasks/external/records'
import { boundActions, store } from '@/store'
import { firmOf } from './firms'

export const getExpectName = ({ expects, expectName }: Pick<DepartmentHandling, 'expects' | 'expectName'>) =>
  expects?.flatMap(({ name }) => name || []).join(', ') || expectName || '--'

export const hasPassed = (time: string | undefined, now = Date.now()) => !!time && readUtc(time).valueOf() < now

export const check_miss_deadline = (
  { deadline, status }: Pick<DepartmentHandling, 'deadline' | 'status'>,
  now = Date.now(),
) => status !== EHandlingStatus.handled && hasPassed(deadline, now)

/** In an organisation with one company, neither side names it. */
export const isOfMyCompany = ({ subCompanyId }: { subCompanyId?: unknown }) =>
  String(subCompanyId ?? '') === String(store.getState().app.colleague?.subCompanyId ?? '')

/** The departments of the employee's own company that handle tickets for them. */
export const ownDepartments = async () =>
  (dataOf(await externalOperations.get_department_ticket()) ?? []).flatMap(entry =>
    entry.departmentId && isOfMyCompany(entry) ? [{ id: entry.departmentId, name: entry.departmentName ?? '' }] : [],
  )

/** For pages that no list has opened, such as a notice's: the lists may lie beneath all the same. */
export const reloadLists = () => boundActions.task.reloadTab(true)

export type HandlingParams = {
  data_props: DepartmentHandling
  is_type_item: 'is_assign' | 'is_follow' | 'child'
  /** Gets the record when the detail has loaded it with another status or a new result. */
  reset_list?: (record: DepartmentHandling) => void
  /** Gets the record after its responsible persons have changed. */
  reloadData_params?: (record: DepartmentHandling) => void
}

export const openHandling = (params: HandlingParams) =>
  openPlace({ route: firmOf(store.getState().app.colleague?.orgId).departmentRoute, params })

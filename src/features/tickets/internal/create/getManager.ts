import { isSameId } from '@/core/isSameId'
import { dataIfAny } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { ManagedDepartment } from '@/services/hr/department'
import type { Colleague } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { TFPicType } from '@/services/tasks/internalRequestRules'
import type { PersonRef } from '@/services/tasks/requestCategory'
import { rootOf } from '@/services/transport/graphqlResult'

/** Nobody receives a request of their own: a set of people with the creator in it is passed over. */
const canReceive = (persons: PersonRef[], creator: number) =>
  persons.length > 0 && !persons.some(({ user_Id }) => isSameId(user_Id, creator))

/**
 * The department's managers, or else the nearest above; those without an account can't receive anything. An empty list:
 * there are none. Null: it can't be told.
 */
export function nearestManagers(department: Pick<ManagedDepartment, 'managers' | 'paths'>, creator: number) {
  const found = [department, ...(department.paths ?? [])]
    .map(({ managers }) =>
      (managers ?? []).flatMap(({ zeniId, fullName }) => (zeniId ? { user_Id: zeniId, user_Name: fullName } : [])),
    )
    .find(persons => canReceive(persons, creator))
  return found ?? (department.paths ? [] : null)
}

/** Who is to receive a new request, by the rule of its category. With null the service decides. */
export async function getManager(categoryId: string, me: Colleague | null): Promise<PersonRef[] | null> {
  const departmentId = me?.mainPosition?.departmentId
  if (!departmentId) return null
  const category = await dataIfAny(rootOf(VelmoraTask.getTFCategory(categoryId)))
  if (category?.picType === TFPicType.settingThenManagers) {
    const setting = await dataIfAny(rootOf(VelmoraTask.getPicsByDepartmentId(departmentId)))
    const assignees = (setting?.assignees ?? []).map(({ user_Id, user_Name }) => ({ user_Id, user_Name }))
    if (canReceive(assignees, me.zeniId)) return assignees
  } else if (category?.picType !== TFPicType.managers) return null
  const department = await dataIfAny(VelmoraHr.getFullInfoDepart(departmentId))
  return department ? nearestManagers(department, me.zeniId) : null
}

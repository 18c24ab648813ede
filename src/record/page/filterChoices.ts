import { dataOf } from '@/core/load/result'
import { wordsFirst } from '@/core/text/foldText'
import type { FilterChoice } from '@/kit/lists/filterLines'
import { getAvatarDefault } from '@/services/avatars'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { ETopSearch } from '@/services/hr/employeeSearch'

type Employee = { id: Id; fullName?: string; jobtitleName?: string; departmentName?: string }

export const positionOf = ({ jobtitleName, departmentName }: Omit<Employee, 'id'>) =>
  jobtitleName && departmentName ? `${jobtitleName} - ${departmentName}` : undefined

/** For a filter line of people: those whom the user searches most, and a search. `id` is the employee's, `zeniId` the user's. */
export function peopleChoices({ showsPosition = false } = {}) {
  // The filters ask by user id. Whoever has none would leave the list as it is.
  const choiceOf = (employee: Employee, zeniId: Id | undefined): FilterChoice | [] =>
    zeniId
      ? {
          id: employee.id,
          zeniId,
          name: employee.fullName ?? '',
          picture: getAvatarDefault(zeniId),
          description: showsPosition ? positionOf(employee) : undefined,
        }
      : []
  return {
    hasAvatars: true,
    load: async () =>
      dataOf(await VelmoraHr.getTopSearch(ETopSearch.people)).flatMap(({ employee }) =>
        employee ? choiceOf(employee, employee.zeniid) : [],
      ),
    find: async (text: string) =>
      wordsFirst(dataOf(await VelmoraHr.getTotalEmploy(text)).data, text, one => one.fullName).flatMap(one =>
        choiceOf(one, one.zeniId),
      ),
  }
}

/** Of the whole organisation; without a text, the first twenty. */
export const findDepartments = async (text = '') => dataOf(await VelmoraHr.searchDepartmentsTicket(1, text)).data

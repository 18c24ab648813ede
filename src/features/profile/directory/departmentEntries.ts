import { searchASCII } from '@/core/text/foldText'
import type { CountedDepartment } from '@/services/hr/contacts/directory'

export const allEmployees: CountedDepartment = { id: 0, count: 0, name: 'Tất cả nhân viên' }

/** The entry that stands for the choice: at first nobody knows the first department, nor how many people there are. */
export const currentEntry = (departments: CountedDepartment[], countAll: number, chosen: CountedDepartment) =>
  chosen.id ? chosen : (departmentEntries(departments, countAll)[0] ?? { ...chosen, count: countAll })

/** What the dropdown offers. A first department that holds everybody stands for the whole organisation itself. */
export function departmentEntries(departments: CountedDepartment[], countAll: number, search = '') {
  if (search) return departments.filter(({ name }) => searchASCII(name, search))
  const [first] = departments
  return !first || first.count === countAll ? departments : [{ ...allEmployees, count: countAll }, ...departments]
}

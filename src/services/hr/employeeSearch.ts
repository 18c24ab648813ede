import { get, gives, type Page } from '../transport/operation.ts'
import type { ListedColleague } from './colleague.ts'
import type { Department } from './employee.ts'

export const ETopSearch = { departments: 1, people: 2 } as const

/** Here alone the service spells the user id in lower case. */
export type SearchedEmployee = Pick<
  ListedColleague,
  'id' | 'fullName' | 'userId' | 'jobtitleName' | 'departmentName'
> & { zeniid: number }

export const employeeSearchOperations = {
  /** The organisation's employees whose name or code holds the text; without a text, all. */
  getTotalEmploy: get('hr', '/employee/getTotalEmploy', (query?: string) => ({ query }), gives<Page<ListedColleague>>),
  /** What the user has searched most: `type` is one of `ETopSearch`. */
  getTopSearch: get(
    'hr',
    '/topSearch/getTopSearch',
    (type: number) => ({ type }),
    gives<{ data: { employee?: SearchedEmployee; department?: Department }[] }>,
  ),
}

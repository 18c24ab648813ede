import { get, gives, type Page, post } from '../transport/operation.ts'
import type { ListedColleague } from './colleague.ts'
import type { Colleague, Department, Id } from './employee.ts'

export const ETopSearch = { departments: 1, people: 2 } as const

/** Here alone the service spells the user id in lower case. */
export type SearchedEmployee = Pick<
  ListedColleague,
  'id' | 'fullName' | 'userId' | 'jobtitleName' | 'departmentName'
> & { zeniid: number }

export type EmployeeCondition = { departmentId?: Id; jobtitleId?: Id }

const byText = (query: string) => ({ query })

export const employeeSearchOperations = {
  searchDepartments: get('hr', '/department/searchDepartments', byText, gives<Page<Department & { code?: string }>>),
  /** In the whole organisation, twenty a page. */
  searchDepartmentsTicket: get(
    'hr',
    '/department/searchDepartmentsTicket',
    (page: number, query: string) => ({ page, query }),
    gives<Page<Department & { code?: string; subCompanyId?: number }>>,
  ),
  searchJobtitle: get(
    'hr',
    '/jobtitle/searchJobtitle',
    byText,
    gives<Page<{ id: Id; name: string; departmentId?: Id }>>,
  ),
  searchColleague: get('hr', '/employee/searchColleague', byText, gives<Page<ListedColleague>>),
  /** By name, in all companies of the organisation. */
  searchAllColleague: get('hr', '/employee/searchAllColleague', byText, gives<Page<ListedColleague>>),
  /** Everybody who meets one of the conditions, twenty a page. */
  getListJotitleEmploy: post(
    'hr',
    '/employee/getListJotitleEmploy',
    (conditions: EmployeeCondition[], page: number) => ({ conditions, page }),
    gives<Page<Colleague>>,
  ),
  /** The organisation's employees whose name or code holds the text; without a text, all. */
  getTotalEmploy: get(
    'hr',
    '/employee/getTotalEmploy',
    // Some keyboards write accents as signs of their own.
    (query?: string) => ({ query: query?.normalize('NFC') }),
    gives<Page<ListedColleague>>,
  ),
  /** What the user has searched most: `type` is one of `ETopSearch`. */
  getTopSearch: get(
    'hr',
    '/topSearch/getTopSearch',
    (type: number) => ({ type }),
    gives<{ data: { employee?: SearchedEmployee | null; department?: Department | null }[] }>,
  ),
}

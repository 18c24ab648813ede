/*
 * Declares the paged HR query for employees with a birthday in a range of days, typed down to
 * their two ids and name.
 */
import { get, gives, type Page } from '../transport/operation.ts'
import type { Colleague, Id } from './employee.ts'

export type Birthday = Pick<Colleague, 'id' | 'zeniId' | 'fullName'>

export const birthdayOperations = {
  /** Whose birthday falls between two days, written "YYYY/MM/DD". */
  listBirthday: get(
    'hr',
    '/employee/listBirthday',
    (page: number, orgId: Id, from: string, to: string) => ({ page, orgId, from, to }),
    gives<Page<Birthday>>,
  ),
}

/*
 * Holds the choices that narrow the list of requests and turns them into what the service is asked
 * for. handleSetKey gives a new filter for one changed choice, and conditionOf then maps a filter
 * to a query with null for each missing choice.
 */
import type { Choice } from '@/kit/fields/ChoiceRow'
import type { RequestCondition } from '@/services/hr/employeeRequest'

/** What the list is narrowed to. A missing key means all. */
export type RequestFilter = { typeRequest?: Choice & { type: number }; departmentId?: Choice; jobtitleId?: Choice }
export const filterKeys = ['typeRequest', 'departmentId', 'jobtitleId'] as const
export type EFilterCondition = (typeof filterKeys)[number]

/**
 * Looks at the choice objects, not at their numbers, so a chosen type 0 counts too.
 */
export const isFiltering = (filter: RequestFilter) => filterKeys.some(key => filter[key])

/** Without a department there is no job title either. */
export const handleSetKey = <Key extends EFilterCondition>(
  filter: RequestFilter,
  key: Key,
  item?: RequestFilter[Key],
): RequestFilter => (key === 'departmentId' && !item ? { typeRequest: filter.typeRequest } : { ...filter, [key]: item })

/**
 * Type 0 must pass through: `??` keeps it, where `||` would send null and so ask for all types.
 */
export const conditionOf = (filter: RequestFilter, page: number, query: string): RequestCondition => ({
  page,
  page_size: 20,
  query,
  type: filter.typeRequest?.type ?? null,
  jobtitleId: filter.jobtitleId?.id ?? null,
  departmentId: filter.departmentId?.id ?? null,
})

import { countOfFilter } from '@/kit/lists/filterLines'
import type { SortField, TaskFilter } from '@/services/tasks/task'
import { defaultStatuses, EListType, type ListType } from '@/services/tasks/taskRules'

/** The values chosen in each line of the filter screen. */
export type Chosen = { status: string[]; project: string[]; sort_by: string[] }

/** What the filter screen hands to a board. */
export type BoardChoice = { listStatus: { status: string }[]; listSortBy: { status: string }[] }

export const chosenOf = (filter: TaskFilter | null, listType: ListType): Chosen => ({
  status: filter ? (filter.Statuses ?? []) : defaultStatuses[listType],
  project: filter?.ProjectIds ?? [],
  sort_by: filter?.SortField ? [filter.SortField] : [],
})

/** The number on the filter's button. A list's usual statuses don't count. */
export const countOf = (filter: TaskFilter | null, listType: ListType) => {
  const usual = chosenOf(null, listType)
  return countOfFilter(usual, chosenOf(filter, listType), usual)
}

/** An empty filter lists every status; no filter lists the list's usual ones. */
export const filterOf = ({ status, project, sort_by: [sort] }: Chosen): TaskFilter => ({
  ...(status.length > 0 && { Statuses: status }),
  ...(project.length > 0 && { ProjectIds: project }),
  ...(sort && { SortField: sort as SortField }),
})

export const boardChoiceOf = ({ status, sort_by }: Chosen): BoardChoice => ({
  listStatus: status.map(value => ({ status: value })),
  listSortBy: sort_by.map(value => ({ status: value })),
})

/** A board goes by one status. */
export const boardFilterOf = (choice?: BoardChoice) =>
  filterOf({
    status: choice?.listStatus.slice(0, 1).map(({ status }) => status) ?? [],
    project: [],
    sort_by: choice?.listSortBy.map(({ status }) => status) ?? [],
  })

/** While a filter is in force there is always something to change, or it could never be taken away. */
export function buttonsOf({ status, project, sort_by }: Chosen, listType: ListType, isInForce: boolean) {
  const isUsual = !project.length && !sort_by.length && [...status].sort().join() === defaultStatuses[listType].join()
  if (listType === EListType.project) return { canApply: !isUsual, canReset: true }
  return { canApply: !isUsual || isInForce, canReset: !isUsual || isInForce }
}

import { dayjs } from '@/core/time/day'
import { countOfFilter, type FilterChoice } from '@/kit/lists/filterLines'
import type { RMCondition, RMFollowingCondition } from '@/services/tasks/risk/records'

export const firstCondition: RMCondition = {
  query: '',
  page: 1,
  page_size: 20,
  status_Handling_Department: '',
  listType: '',
  riskType: '',
  status: '',
  handleableDepartments: '',
  conclusion: '',
  startDeadline: '',
  endDeadline: '',
  responsibility: '',
}

export const firstFollowingCondition: RMFollowingCondition = {
  query: '',
  followingIds: '',
  page: 1,
  page_Size: 20,
  listType: '',
  riskType: '',
  status: '',
  handleableDepartments: '',
  conclusion: '',
  responsibility: '',
  priorities: '',
  responsibleDepartmentIds: '',
  receiveBy: '',
  startCreatedAt: '',
  endCreatedAt: '',
  riskTeam: '',
}

type Both = RMCondition & RMFollowingCondition
type Field = { [Name in keyof Both]: Both[Name] extends string ? Name : never }[keyof Both]
/** What a list is narrowed by, as far as a filter cares. */
export type Condition = { [Name in Field]?: string }

/** Where the values of a criterion come from. Those of a service have to be asked for their names. */
export type Values =
  | { items: FilterChoice[] }
  | {
      search: (query: string, page: number) => Promise<FilterChoice[]>
      named: (ids: string[]) => Promise<FilterChoice[]>
    }

export type Criterion = { title: string } & ((Values & { field: Field }) | { period: [start: Field, end: Field] })

const idsIn = (text = '') => text.split(',').filter(Boolean)

/** The values of a criterion as the service takes them. */
export const getKeyIdValue = (chosen: Pick<FilterChoice, 'id'>[]) => chosen.map(({ id }) => id).join(',')

export const withItems = <Given extends Condition>(condition: Given, field: Field, chosen: FilterChoice[]): Given => ({
  ...condition,
  [field]: getKeyIdValue(chosen),
})

export const withoutItem = <Given extends Condition>(condition: Given, field: Field, { id }: FilterChoice): Given => ({
  ...condition,
  [field]: idsIn(condition[field])
    .filter(one => one !== String(id))
    .join(','),
})

/** Days, "YYYY-MM-DD", both included. */
export const withPeriod = <Given extends Condition>(
  condition: Given,
  [start, end]: [Field, Field],
  days?: { firstDate: string; secondDate: string },
): Given => ({
  ...condition,
  [start]: days ? dayjs(days.firstDate).toISOString() : '',
  [end]: days ? dayjs(days.secondDate).endOf('day').toISOString() : '',
})

/** The chosen values, as far as they are known. Those of a list stand in its order. */
export function chosenOf(criterion: Criterion, condition: Condition, known: FilterChoice[] = []): FilterChoice[] {
  if ('period' in criterion) return []
  const ids = idsIn(condition[criterion.field])
  if ('items' in criterion) return criterion.items.filter(({ id }) => ids.includes(String(id)))
  return ids.map(id => known.find(one => String(one.id) === id) ?? { id, name: '--' })
}

/** How many criteria narrow a list further than `start`, which is what it shows by itself. */
export const countOf = (criteria: Criterion[], condition: Condition, start?: Condition) =>
  countOfFilter(
    Object.fromEntries(criteria.map(one => ['period' in one ? one.period[0] : one.field, one])),
    condition,
    start,
  )

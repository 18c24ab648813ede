/*
 * Describes the filter of the store list and turns a choice made in it into the query for the
 * results. Each line either loads its options, searches them page by page or has them fixed, and
 * StoreFilter takes its keys from these lines. A new line therefore needs its own parameter in
 * storeQuery as well, or choosing it changes nothing.
 */
import { dataOf } from '@/core/load/result'
import { SerializeParam } from '@/core/text/query'
import type { Filter, FilterLines } from '@/kit/lists/filterLines'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import { companyUnits } from '@/services/tasks/companyUnits'
import { resultLooks, resultStatuses } from '@/services/tasks/deployments/resultStatus'

/**
 * Returns a loader, so nothing is requested until the options are needed. Level 1 gives stores, 2
 * zones and 3 regions.
 */
const units = (level: 1 | 2 | 3) => async () =>
  (await companyUnits(level)).data.map(({ department_Id = 0, department_Name = '--' }) => ({
    id: department_Id,
    name: department_Name,
  }))
const working = 1

/** What the stores of a work can be narrowed to. */
export const storeFilterLines = {
  region: { title: 'Miền', load: units(3) },
  zones: { title: 'Khu vực', load: units(2) },
  stores: { title: 'Cửa hàng', load: units(1) },
  status: {
    title: 'Trạng thái',
    isSingle: true,
    items: resultStatuses.flatMap(id => {
      // A status without a filterName gives an empty list, which flatMap drops, so it is not
      // offered as a choice.
      const name = resultLooks[id].filterName
      return name ? [{ id, name }] : []
    }),
  },
  employees: {
    title: 'Người duyệt',
    search: async (query: string, page: number) =>
      dataOf(await VelmoraHr.getListContact(page, working, query, '', '')).data.map(
        ({ zeniId = '', fullName = '' }) => ({ id: zeniId, name: fullName }),
      ),
  },
} satisfies FilterLines

export type StoreFilter = Filter<typeof storeFilterLines>

/**
 * A line that was not touched stays undefined, while an emptied one gives []. Units 210 and 211
 * give [210, 211]. The status skips this helper, because it is single and only its first id
 * counts.
 */
const idsOf = (chosen: { id: Id }[] | undefined) => chosen?.map(({ id }) => id)

/** Asks for the stores of one work. Without a filter, for all of them. */
export const storeQuery = (deploymentId: Id, itemCode: string, filter: StoreFilter = {}) =>
  SerializeParam({
    deploymentId,
    itemCode,
    query: '',
    regionIds: idsOf(filter.region),
    zoneIds: idsOf(filter.zones),
    deptIds: idsOf(filter.stores),
    status: filter.status?.[0]?.id,
    approverIds: idsOf(filter.employees),
  })

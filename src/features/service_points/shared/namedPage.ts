import { type ApiResult, dataOf } from '@/core/load/result'
import { companyUnits } from '@/services/tasks/companyUnits'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { type ListedCheckList, withStoreNames } from '@/services/tasks/servicePoints/storeScope'
import type { Page } from '@/services/transport/operation'

/** A list without the names of its stores is better than none. */
const unitsOf = (level: 1 | 2, status?: string) =>
  companyUnits(level, 10, status).then(
    ({ data }) => data,
    () => [],
  )

/** A page of check-lists as its rows want it: `usePagedList(page => namedPage(VelmoraTask.getListCheckPoint(page, query)), …)`. */
export async function namedPage(asked: Promise<ApiResult<Page<CheckList>>>): Promise<Page<ListedCheckList>> {
  const [answer, stores, zones] = await Promise.all([asked, unitsOf(1, '0,1'), unitsOf(2)])
  const { data, totalCount } = dataOf(answer)
  return { data: { data: withStoreNames(data ?? [], stores, zones), totalCount } }
}

import type { Colleague, Id } from '../hr/employee.ts'
import { get, gives } from '../transport/operation.ts'
import type { ApiConfig } from './control.ts'
import type { SystemSetting } from './form.ts'

/** `value` is what the option counts as in an equation. A tree's row names its parent in `group`, else in `parentId`. */
export type DataSourceRow = { id: string; name: string; value?: number; group?: string; parentId?: string }

export const dataSourceOperations = {
  getAllAPI: get('bpm', '/apiConfig/getAllAPI', () => ({}), gives<{ data: ApiConfig[] }>),
  getSetting: get('bpm', '/setting/getSetting', () => ({}), gives<{ data: SystemSetting }>),
  getDataSources: get(
    'bpm',
    '/dataSource/getDataSources',
    (id: string) => ({ id }),
    gives<{ data: { data: DataSourceRow[] } }>,
  ),
  /** By `zeniId`: a list, or one text with commas. */
  getListColleague: get(
    'bpm',
    '/employee/getListColleague',
    (ids: string | Id[]) => ({ ids: String(ids) }),
    gives<{ data: Colleague[] }>,
  ),
}

import { dayjs } from '@/core/time/day'
import type { FilterChoice } from '@/kit/lists/filterLines'

export type EformChoice = FilterChoice & { status?: number | string }

/** Two days, "DD/MM/YYYY". */
export type DataTime = { from: string; to: string }

export type EformListFilter = {
  listProcess: EformChoice[]
  listUserRequest: EformChoice[]
  listDepart: EformChoice[]
  listStatus: EformChoice[]
  dataTime: DataTime
}

export const defaultFilter = (today = dayjs()): EformListFilter => ({
  listProcess: [],
  listUserRequest: [],
  listDepart: [],
  listStatus: [],
  dataTime: { from: today.subtract(1, 'month').format('DD/MM/YYYY'), to: today.format('DD/MM/YYYY') },
})

const all = 111
export const statuses = [
  { id: all, name: 'Tất cả', status: '2,3,4' },
  { id: 222, name: 'Đang xử lý', status: 2 },
  { id: 333, name: 'Đã xử lý', status: 3 },
  { id: 444, name: 'Đã từ chối', status: 4 },
]

/** "Tất cả" stands alone. */
export const settleStatuses = (ticked: FilterChoice[]) =>
  ticked.at(-1)?.id === all ? ticked.slice(-1) : ticked.filter(({ id }) => id !== all)

/** The tail of a list's request. The service wants slashes and commas as they are. */
export function getLinkFill(filter?: Partial<EformListFilter> | null) {
  const { dataTime, listDepart, listProcess, listUserRequest, listStatus } = filter ?? {}
  const part = (key: string, list: EformChoice[] | undefined, field: 'id' | 'zeniId' | 'status') =>
    list?.length ? `&${key}=${list.map(one => one[field] || '').join(',')}` : ''
  return [
    dataTime?.to ? `&fromDate=${dataTime.from}&toDate=${dataTime.to}` : '',
    part('fromDepartmentId', listDepart, 'id'),
    part('flows', listProcess, 'id'),
    part('creators', listUserRequest, 'zeniId'),
    part('status', listStatus, 'status'),
  ].join('')
}

/*
 * Holds the shape of a list filter and turns it into the tail of a request. Periods are kept as
 * "DD/MM/YYYY" here and as year-first days with dashes in the picker, with periodOf and dataTimeOf
 * between them.
 */
import { dayjs } from '@/core/time/day'
import type { FilterChoice, Period } from '@/kit/lists/filterLines'

export type EformChoice = FilterChoice & { status?: number | string }

/** Two days, "DD/MM/YYYY". */
export type DataTime = { from: string; to: string }

/** What was chosen. A missing part filters nothing. */
export type EformListFilter = {
  listProcess?: EformChoice[]
  listUserRequest?: EformChoice[]
  listDepart?: EformChoice[]
  listStatus?: EformChoice[]
  dataTime?: DataTime
}

/** What is proposed to whoever looks for a period. */
export const lastMonth = (today = dayjs()): DataTime => ({
  from: today.subtract(1, 'month').format('DD/MM/YYYY'),
  to: today.format('DD/MM/YYYY'),
})

/**
 * "05/03/2024" becomes "2024-03-05", and the same steps lead back. A missing day becomes an empty
 * string.
 */
const turned = (day: string | undefined, from: string, to: string) => day?.split(from).reverse().join(to) ?? ''

export const periodOf = ({ from, to }: DataTime): Period => ({ from: turned(from, '/', '-'), to: turned(to, '/', '-') })
export const dataTimeOf = ({ from, to }: Period): DataTime => ({
  from: turned(from, '-', '/'),
  to: turned(to, '-', '/'),
})

/**
 * settleStatuses goes by the last tick: 222 and then 111 leaves 111 alone, 111 and then 222 leaves
 * 222.
 */
const all = 111
export const statuses: EformChoice[] = [
  { id: all, name: 'Tất cả', status: '2,3,4' },
  { id: 222, name: 'Đang xử lý', status: 2 },
  { id: 333, name: 'Đã xử lý', status: 3 },
  { id: 444, name: 'Đã từ chối', status: 4 },
]

/** "Tất cả" stands alone. */
export const settleStatuses = (ticked: FilterChoice[]) =>
  ticked.at(-1)?.id === all ? ticked.slice(-1) : ticked.filter(({ id }) => id !== all)

/** The tail of a list's request. The service wants slashes and commas as they are. */
export function getLinkFill(filter?: EformListFilter | null) {
  const { dataTime, listDepart, listProcess, listUserRequest, listStatus } = filter ?? {}
  const part = (key: string, list: EformChoice[] | undefined, field: 'id' | 'zeniId' | 'status') =>
    list?.length ? `&${key}=${list.map(one => one[field] || '').join(',')}` : ''
  // Statuses 222 and 444 give "&status=2,4". An empty part adds nothing, so no filter at all gives
  // an empty string.
  return [
    dataTime?.to ? `&fromDate=${dataTime.from}&toDate=${dataTime.to}` : '',
    part('fromDepartmentId', listDepart, 'id'),
    part('flows', listProcess, 'id'),
    part('creators', listUserRequest, 'zeniId'),
    part('status', listStatus, 'status'),
  ].join('')
}

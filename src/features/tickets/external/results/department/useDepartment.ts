import { useRef, useState } from 'react'
import { type ApiResult, dataOf } from '@/core/load/result'
import { type Load, useLoad } from '@/core/load/useLoad'
import type { DepartmentHandling } from '@/services/tasks/external/records'
import { isAdmin } from '../../shared/rights'
import { useTicketThread } from '../../shared/useTicketThread'
import { handlingIn, ticketIdOf, ticketOf } from '../ticketOf'
import type { DepartmentParams } from './params'

type SheetName = 'entry' | 'earlier' | 'ticket' | 'departments'

/** Asks the service whether the user may handle a record. */
type Check = (record: DepartmentHandling) => Promise<ApiResult<{ data: { isValid: boolean } }>>

/** What the pages of a department have in common: its record, the ticket, the user's right, the comments. */
export function useDepartment({ data_props, is_type_item, reset_list }: DepartmentParams, check: Check) {
  const [wanted, setWanted] = useState(data_props)
  const [sheet, setSheet] = useState<SheetName>()
  const [isReloading, setIsReloading] = useState(false)

  // The list hears of a new result with the first load that brings it, also when the user has left by then.
  const unreported = useRef<DepartmentHandling>(undefined)
  const ticket = useLoad(async () => {
    const posted = unreported.current
    const data = dataOf(await ticketOf(data_props))
    const fresh = posted && handlingIn(data, posted)
    if (fresh) {
      unreported.current = undefined
      reset_list?.(fresh)
    }
    return { data }
  }, [ticketIdOf(data_props)])
  const record = handlingIn(ticket.value, wanted) ?? ('status' in wanted ? wanted : undefined)

  const right = useLoad(async () => {
    const isValid = !!record && !isAdmin() && dataOf(await check(record)).isValid
    return { data: { id: record?.id, isValid } }
  }, [record?.id])

  const thread = useTicketThread({
    token: record?.commentToken,
    ticketId: ticketIdOf(wanted),
    code: record?.ticketCode,
    departmentId: wanted.departmentId,
  })

  const isMissing = ticket.value && !record
  const load: Load<DepartmentHandling> = {
    value: record,
    isLoading: ticket.isLoading,
    failure: ticket.failure ?? (isMissing ? { message: 'Bộ phận này không còn xử lý ticket.' } : right.failure),
    reload: async () => void (await Promise.all([ticket.reload(), right.reload()])),
  }
  const close = () => setSheet(undefined)
  return {
    load,
    ticket,
    thread,
    is_handle: isAdmin() || (!!right.value?.isValid && right.value.id === record?.id),
    hasOptions: is_type_item === 'is_assign',
    isReloading,
    open: setSheet,
    shown: (name: SheetName) => ({ visible: sheet === name, close }),
    /** After a result. */
    async reLoad() {
      close()
      unreported.current = record
      setIsReloading(true)
      await ticket.reload()
      setIsReloading(false)
    },
    /** Shows another department of the same ticket. */
    reloadData_detail(other: DepartmentHandling) {
      close()
      setWanted(other)
    },
  }
}

export type Department = ReturnType<typeof useDepartment>

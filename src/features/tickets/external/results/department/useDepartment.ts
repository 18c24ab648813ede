import { useEffect, useRef, useState } from 'react'
import { type ApiResult, dataOf } from '@/core/load/result'
import { useAction } from '@/core/load/useAction'
import { type Load, useLoad } from '@/core/load/useLoad'
import { useAskFirst } from '@/kit/page/useBeforeLeaving'
import { openPlace } from '@/navigation/openPlace'
import type { DepartmentHandling, ResponsiblePerson } from '@/services/tasks/external/records'
import { useFirm } from '../../shared/firms'
import { reloadLists } from '../../shared/handling'
import { isAdmin } from '../../shared/rights'
import { useTicketThread } from '../../shared/useTicketThread'
import type { TicketParams } from '../../ticket/feature'
import { savePersons } from '../persons/savePersons'
import { handlingIn, ticketIdOf, ticketOf } from '../ticketOf'
import type { DepartmentParams } from './params'

type SheetName = 'entry' | 'earlier' | 'persons' | 'departments'

/** Asks the service whether the user may handle a record. */
type Check = (record: DepartmentHandling) => Promise<ApiResult<{ data: { isValid: boolean } | null }>>

/** What the list shows of it. */
const shownOf = ({ status, results, responsiblePersons }: DepartmentHandling) =>
  JSON.stringify([status, results?.length ?? 0, responsiblePersons ?? []])

/** What the pages of a department have in common: its record, the ticket, the user's right, the comments. */
export function useDepartment(params: DepartmentParams, check: Check) {
  const { data_props, is_type_item, reset_list = reloadLists, reloadData_params = reloadLists } = params
  const { ticketRoute } = useFirm()
  const [wanted, setWanted] = useState(data_props)
  const [sheet, setSheet] = useState<SheetName>()
  const [opened, setOpened] = useState<SheetName[]>([])
  const [isReloading, setIsReloading] = useState(false)
  const askFirst = useAskFirst()

  // The list hears of a new result, the user's or a colleague's, with the first load that brings it, also when the user
  // has left by then.
  const told = useRef('status' in data_props ? data_props : undefined)
  const ticket = useLoad(async () => {
    const known = told.current
    const data = dataOf(await ticketOf(data_props))
    const fresh = handlingIn(data, known ?? data_props)
    // Meanwhile the page may have gone on to another department.
    if (fresh && told.current === known) told.current = fresh
    if (fresh && known && shownOf(fresh) !== shownOf(known)) reset_list(fresh)
    return { data }
  }, [ticketIdOf(data_props)])
  const loaded = handlingIn(ticket.value, wanted) ?? ('status' in wanted ? wanted : undefined)

  // Saved persons stand at once, until a load that began after the save has come.
  const [saved, setSaved] = useState<DepartmentHandling[]>([])
  useEffect(() => setSaved(now => (now.length ? [] : now)), [ticket.value])
  const record = saved.findLast(({ id }) => id === loaded?.id) ?? loaded
  const save = useAction(savePersons, {
    onRefusedOrLost: ticket.reload,
    onSaved: ({ data }) => reloadData_params(data),
    onDone({ data }) {
      setSaved(now => [...now, data])
      ticket.reload()
    },
  })

  const expects = record?.expects?.length ? record.expects : ticket.value?.expects
  const right = useLoad(async () => {
    const isValid = !!record && !isAdmin() && !!dataOf(await check({ ...record, expects }))?.isValid
    return { data: { id: record?.id, isValid } }
  }, [record?.id, !expects?.length])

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
    failure: ticket.failure ?? (isMissing ? { message: '', status: 403 } : right.failure),
    reload: async () => void (await Promise.all([ticket.reload(), right.reload()])),
  }
  const close = () => setSheet(undefined)
  return {
    load,
    ticket,
    thread,
    is_handle: isAdmin() || (!!right.value?.isValid && right.value.id === record?.id),
    hasOptions: is_type_item === 'is_assign',
    isBusy: isReloading || save.isBusy,
    open(name: SheetName) {
      setSheet(name)
      setOpened(now => [...now, name])
    },
    /** A form loads when it is first wanted, and then stays. */
    wasOpened: (name: SheetName) => opened.includes(name),
    openTicket() {
      const whole: TicketParams = { data_props: ticket.value, data_ticket_parent: record, hide_option: true }
      openPlace({ route: ticketRoute, params: whole })
    },
    updateList(responsiblePersons: ResponsiblePerson[]) {
      close()
      if (record) save(record, responsiblePersons)
    },
    shown: (name: SheetName) => ({ visible: sheet === name, close }),
    /** After a result. */
    async reLoad() {
      close()
      setIsReloading(true)
      await ticket.reload()
      setIsReloading(false)
    },
    /** Shows another department of the same ticket. */
    reloadData_detail(other: DepartmentHandling) {
      close()
      // A result that was begun for this one goes.
      askFirst(() => {
        setOpened([])
        told.current = other
        setWanted(other)
      })
    },
  }
}

export type Department = ReturnType<typeof useDepartment>

import { useRef, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { isoDay } from '@/core/time/day'
import type { Id } from '@/services/hr/employee'
import type { LeaveBalance } from '@/services/hr/leave/terms'
import { useAppState } from '@/store'
import { getUpdateLeaveInfo, type LeaveRecord, newRecord, pickDay, withDefaults } from './leaveRecord'
import { getListLeaves, loadFirst, noTerms, saySystemFault } from './leaveTerms'
import { isRegime } from './leaveTypes'

/** What stands in a record otherwise than in the one before it. */
const changesOf = (record: LeaveRecord, start: LeaveRecord): Partial<LeaveRecord> =>
  Object.fromEntries(
    (Object.keys({ ...record, ...start }) as (keyof LeaveRecord)[])
      .filter(key => JSON.stringify(record[key]) !== JSON.stringify(start[key]))
      .map(key => [key, record[key]]),
  )

/** The record being written, new or that of a waiting leave, and what there is to choose from. */
export function useLeaveForm(leaveId?: Id) {
  const employeeId = useAppState(state => state.app.colleague?.id) ?? ''
  const [record, setRecord] = useState(() => newRecord(isoDay()))
  const [start, setStart] = useState(record)
  const changes = changesOf(record, start)
  const isChanged = Object.keys(changes).length > 0
  const [laterBalances, setLaterBalances] = useState<LeaveBalance[]>()
  const balanceTurn = useRef(0)
  const balanceDay = useRef(record.firstDay)
  const load = useLoad(() => loadFirst(employeeId, record.firstDay, leaveId), [employeeId, leaveId])

  const [taken, setTaken] = useState(load.value)
  if (load.value && load.value !== taken) {
    const { leave } = load.value
    setTaken(load.value)
    const next = leave ? getUpdateLeaveInfo(leave, load.value) : withDefaults(start, load.value)
    setStart(next)
    // A second load takes back nothing that the user has chosen. Before the first there is no leave to change: what a
    // keyboard reaches under the spinner would move it to today.
    setRecord(leave ? { ...next, ...(taken && changes) } : isChanged ? withDefaults(record, load.value) : next)
  }
  const loaded = load.value ?? noTerms
  const terms = laterBalances ? { ...loaded, balances: laterBalances } : loaded

  const change = (more: Partial<LeaveRecord>) => setRecord(old => ({ ...old, ...more }))

  /** Without a day, what is left by now: another leave may have been approved meanwhile. */
  async function loadBalances(day?: string) {
    balanceDay.current = day ?? balanceDay.current
    const mine = ++balanceTurn.current
    const balances = await getListLeaves(balanceDay.current)
    if (mine !== balanceTurn.current) return
    if (balances.length) setLaterBalances(balances)
    else if (day) saySystemFault()
  }

  function handleOnChangeDate(key: 'from' | 'to', day: string) {
    change(pickDay(record, key, day, terms))
    if (key === 'from' && isRegime(record.leaveTypeId, terms)) loadBalances(day)
  }

  return { load, terms, record, isChanged, change, loadBalances, handleOnChangeDate }
}
export type LeaveFormState = ReturnType<typeof useLeaveForm>

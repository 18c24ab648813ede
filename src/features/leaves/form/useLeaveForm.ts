import { useRef, useState } from 'react'
import { useLoad } from '@/core/load/useLoad'
import { isoDay } from '@/core/time/day'
import type { Id } from '@/services/hr/employee'
import type { LeaveBalance } from '@/services/hr/leave/terms'
import { useAppState } from '@/store'
import { getUpdateLeaveInfo, type LeaveRecord, newRecord, pickDay, withDefaults } from './leaveRecord'
import { getListLeaves, loadFirst, noTerms, saySystemFault } from './leaveTerms'
import { isRegime } from './leaveTypes'

const differ = (one: LeaveRecord, other: LeaveRecord) =>
  (Object.keys({ ...one, ...other }) as (keyof LeaveRecord)[]).some(
    key => JSON.stringify(one[key]) !== JSON.stringify(other[key]),
  )

/** The record being written, new or that of a waiting leave, and what there is to choose from. */
export function useLeaveForm(leaveId?: Id) {
  const employeeId = useAppState(state => state.app.colleague?.id) ?? ''
  const [record, setRecord] = useState(() => newRecord(isoDay()))
  const [start, setStart] = useState(record)
  const isChanged = differ(record, start)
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
    // A second load, after a failure, takes back nothing that the user has chosen. Before the first there is no leave
    // to change: what a keyboard reaches under the spinner would move it to today.
    setRecord(isChanged && (taken || !leave) ? withDefaults(record, load.value) : next)
  }
  const loaded = load.value ?? noTerms
  const terms = laterBalances ? { ...loaded, balances: laterBalances } : loaded

  const change = (changes: Partial<LeaveRecord>) => setRecord(old => ({ ...old, ...changes }))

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

/*
 * Loads what the leave form offers, asking for its independent parts at the same time. Most parts
 * fall back to an empty or undefined value when they don't come, so the form can still open, and
 * one message tells the user about it. Shifts, approvers and the department each need more than
 * one source, which their own loaders try in order.
 */
import { isSameId } from '@/core/isSameId'
import { dataIfAny, dataOf } from '@/core/load/result'
import { ToastShow } from '@/core/messages/toast'
import { VelmoraHr } from '@/services/hr'
import type { Shift } from '@/services/hr/attendance/shift'
import type { Id } from '@/services/hr/employee'
import type { Leave } from '@/services/hr/leave/leave'
import type { LeaveApprover, LeaveBalance, LeaveType } from '@/services/hr/leave/terms'

/** What the form offers. Whatever didn't come is empty; without `approvers`, nobody knows whether there are any. */
export type LeaveTerms = {
  types: LeaveType[]
  balances: LeaveBalance[]
  shifts: Shift[]
  defaultShiftId?: number
  isShiftFixed?: boolean
  approvers?: LeaveApprover[]
  departmentId?: number
  /** The one being edited. */
  leave?: Leave
}
export const noTerms: LeaveTerms = { types: [], balances: [], shifts: [] }

export const saySystemFault = () => ToastShow('error', 'Lỗi hệ thống. Vui lòng thử lại.')

export const getListLeaves = async (day: string) => (await dataIfAny(VelmoraHr.detailLeave(day)))?.data ?? []

async function loadShiftLeave(): Promise<Pick<LeaveTerms, 'shifts' | 'defaultShiftId' | 'isShiftFixed'>> {
  // Most people choose among several, so these don't wait for the answer whether there is only one.
  const listed = dataIfAny(VelmoraHr.getShiftJob())
  const own = await dataIfAny(VelmoraHr.getshiftleave())
  if (!own) return { shifts: [] }
  const { shiftId, shift, shiftName, shiftDefaultId } = own
  if (shiftId) {
    // The service's own id and name win over those inside `shift`, and the empty `timeframes`
    // remain only if `shift` brings none.
    const fixed: Shift = { timeframes: [], ...shift, id: shiftId, name: shiftName ?? shift?.name ?? '' }
    return { shifts: [fixed], defaultShiftId: shiftId, isShiftFixed: true }
  }
  const shifts = (await listed) ?? []
  // Falls back to the first shift when the default isn't listed, and to undefined for an empty
  // list.
  return { shifts, defaultShiftId: (shifts.find(({ id }) => isSameId(id, shiftDefaultId)) ?? shifts[0])?.id }
}

/**
 * Asks the second source only if the first names nobody. An empty list means that both answered
 * without approvers; undefined means that at least one gave no answer, so nothing is certain.
 */
async function getListApprover() {
  try {
    let hasBroken = false
    for (const ask of [VelmoraHr.userApproved, VelmoraHr.hrApproved]) {
      const answer = await ask()
      if (answer && !answer.error && answer.data?.length) return answer.data
      hasBroken ||= !answer
    }
    return hasBroken ? undefined : []
  } catch {
    return undefined
  }
}

async function loadDepartmentCheckInForLeave(day: string) {
  const status = await VelmoraHr.getCheckInStatus().catch(() => undefined)
  if (!status) return undefined
  if (!status.error) return status.data?.departmentId
  // A refusal that carries a message leads to the second source; one without a message leaves the
  // department open.
  return status.message ? (await dataIfAny(VelmoraHr.getconfigtimeworkinginfo(day)))?.departmentId : undefined
}

/** Fails only without the leave to edit: saving an empty form over it would wipe it. */
export async function loadFirst(employeeId: Id, day: string, leaveId?: Id): Promise<{ data: LeaveTerms }> {
  const [shift, types, balances, approvers, departmentId, leave] = await Promise.all([
    loadShiftLeave(),
    dataIfAny(VelmoraHr.leaveTypeEdit(employeeId)),
    getListLeaves(day),
    getListApprover(),
    loadDepartmentCheckInForLeave(day),
    leaveId === undefined ? undefined : VelmoraHr.meLeaveDetail(leaveId).then(dataOf),
  ])
  // An empty approver list is a valid answer and raises no message.
  if (!balances.length || !shift.shifts.length || !approvers) saySystemFault()
  return { data: { ...shift, types: types?.data ?? [], balances, approvers, departmentId, leave } }
}

import { dataOf, failureTexts, ServiceFailure } from '@/core/load/result'
import { formatLocalTime } from '@/core/time/formatTime'
import { VelmoraHr } from '@/services/hr'
import type { RegistrationWeek } from '@/services/hr/attendance/ownTime'
import type { Colleague } from '@/services/hr/employee'
import { type DayFrames, fillFrames, type RegisterFrame } from './registerFrames'

/** `days` are those that have shifts. */
export type RegistrationPeriod = { from: string; to: string; days: DayFrames[]; hourOneDay: number }

/** The coming period of the main department with the own registrations. Without a period there are no days. */
export async function loadPeriod(
  me: (Colleague & { error?: boolean; message?: string }) | null,
): Promise<RegistrationPeriod> {
  if (!me || me.error) throw new ServiceFailure(me?.message || failureTexts.usual)
  const position = me.mainPosition
  const days = position ? dataOf(await VelmoraHr.getMeShift(position.departmentId)) : []
  const from = formatLocalTime(days[0]?.date, 'YYYY-MM-DD')
  const to = formatLocalTime(days.at(-1)?.date, 'YYYY-MM-DD')
  if (!position || !days.length) return { from, to, days: [], hourOneDay: 0 }
  // Without the registrations every frame would look free, and be registered a second time.
  const { data: records } = dataOf(
    await VelmoraHr.getMeshiftdistributions(from, to, position.departmentId, position.jobtitleId, me.id),
  )
  const week: RegistrationWeek = {
    ...records.findLast(record => record.employeeShiftDistributions),
    employeeLeaves: records.at(-1)?.employeeLeaves,
  }
  return {
    from,
    to,
    days: days.filter(day => day.shifts?.length).map(day => ({ date: day.date, frames: fillFrames(day, week) })),
    hourOneDay: week.hourOneDay ?? 0,
  }
}

/** Changes the registration that a frame has, or makes one. */
export function register(me: Colleague, frame: RegisterFrame, kind: number, note: string) {
  const change = { ApproveTypeDistribution: 0, Status: 1, TypeDistribution: kind, EmployeeNote: note }
  if (frame.checkShift !== undefined) return VelmoraHr.registUpdateWorks(frame.checkShift, change)
  return VelmoraHr.registCreateWorks({
    ...change,
    ApplyDay: frame.date,
    // The service wants the employee here too; it finds the manager itself.
    ApproverId: me.id,
    DepartmentId: me.mainPosition!.departmentId,
    DistributorId: me.id,
    EmployeeId: me.id,
    IsOT: false,
    JobTitleId: me.mainPosition!.jobtitleId,
    ShiftId: frame.shiftId,
    TimeframeId: frame.id,
  })
}

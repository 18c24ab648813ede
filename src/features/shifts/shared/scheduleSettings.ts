import { dataIfAny } from '@/core/load/result'
import { dayjs } from '@/core/time/day'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'
import type { WorkingWindow } from '@/services/hr/shifts/schedule'

/** What a schedule shows besides its events, and can do without. It never fails. */
export async function loadScheduleSettings(departmentId?: Id) {
  const [places, areas, window] = await Promise.all([
    dataIfAny(VelmoraHr.getIpDepartment(departmentId)),
    dataIfAny(VelmoraHr.getWorkingAreas()),
    dataIfAny(VelmoraHr.getWorkingWindow(departmentId)),
  ])
  return { places, areas, window }
}

const todayAt = (minutes?: number) => (minutes === undefined ? undefined : dayjs().startOf('day').minute(minutes))

/** The working window as a grid takes it. */
export const gridWindow = (window?: WorkingWindow) => ({
  dateTimerStart: todayAt(window?.timeFrom),
  dateTimerEnd: todayAt(window?.timeTo),
})

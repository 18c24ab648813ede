import { dataIfAny } from '@/core/load/result'
import { VelmoraHr } from '@/services/hr'
import type { Id } from '@/services/hr/employee'

/** What a schedule shows besides its events, and can do without. It never fails. */
export async function loadScheduleSettings(departmentId?: Id) {
  const [places, areas, window] = await Promise.all([
    dataIfAny(VelmoraHr.getIpDepartment(departmentId)),
    dataIfAny(VelmoraHr.getWorkingAreas()),
    dataIfAny(VelmoraHr.getWorkingWindow(departmentId)),
  ])
  return { places, areas, window }
}

import { dataIfAny } from '@/core/load/result'
import { type DepartmentAddress, departmentStaffOperations } from '@/services/hr/departmentStaff'
import { loadColleague } from '@/services/hr/useColleague'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import type { BlockLook } from './looks'

export type Manager = { zeniId?: number; fullName?: string; phone?: string }
type UnitContact = { name?: string; address?: string; managers: Manager[] }

/** A part of an address would lead somebody to the wrong door. */
export function addressOf(address: DepartmentAddress | null | undefined) {
  const { street, wardName, districtName, cityName, countryName } = address ?? {}
  const parts = [street, wardName, districtName, cityName, countryName]
  return parts.every(Boolean) ? parts.join(', ') : undefined
}

/** Where a unit is and who leads it; nothing when that can't be found out. */
export async function unitContact(
  unit: TicketEntity | null | undefined,
  look: BlockLook,
): Promise<UnitContact | undefined> {
  if (unit && unit.type === look.selfDescribedUnit) {
    const manager = { zeniId: unit.user_Id, fullName: unit.user_Name, phone: unit.user_Phone }
    return { name: unit.department_Name, address: unit.address, managers: [manager] }
  }
  const found = unit?.department_Id && (await dataIfAny(departmentStaffOperations.getInfoDepart(unit.department_Id)))
  if (!found) return undefined
  const managers = await Promise.all(
    (found.managers ?? []).map(async (one): Promise<Manager | undefined> => {
      if (one.fullName && one.phone) return one
      return (await loadColleague(one.zeniId)) ?? (one.fullName ? one : undefined)
    }),
  )
  return { name: found.name || '--', address: addressOf(found.address), managers: managers.flatMap(one => one ?? []) }
}

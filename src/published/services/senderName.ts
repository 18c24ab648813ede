/*
 * Turns a notification's type and number into a name to show. Types 1 and 2 are looked up through
 * VelmoraHr; the others come from the fixed team table, or give an empty text.
 */
import { type ApiResult, dataIfAny } from '../../core/load/result.ts'
import type { Id } from '../../services/hr/employee.ts'
import { VelmoraHr } from '../../services/hr/index.ts'

const teams = new Map([
  [11, 'Quorvane Team'],
  [12, 'Product QVN Team'],
  [13, 'Support QVN Team'],
  [14, 'Tech QVN Team'],
  [15, 'Velmora Team'],
])
const unknown = '--'

const nameFrom = async <Data>(asked: Promise<ApiResult<{ data: Data }>>, name: (data: Data) => string | undefined) => {
  const data = await dataIfAny(asked)
  // With || an empty name becomes '--' too, not just a missing one.
  return (data && name(data)) || unknown
}

/** Who sent a notification: a person (100 is the system itself), a department or one of the product's teams. */
export async function getNameNotifitcation({ type, numberId }: { type: number; numberId?: Id | null }) {
  if (type !== 1 && type !== 2) return teams.get(type) ?? ''
  if (!numberId) return unknown
  if (type === 2) return nameFrom(VelmoraHr.getDepartmentsInfoById(numberId), ({ name }) => name)
  // String makes 100 and '100' match alike, and no colleague is asked for.
  if (String(numberId) === '100') return 'Hệ thống'
  return nameFrom(VelmoraHr.getColleague(numberId), ({ fullName }) => fullName)
}

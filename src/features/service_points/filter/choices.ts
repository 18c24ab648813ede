import { dataOf } from '@/core/load/result'
import type { Routes } from '@/navigation/routes'
import { VelmoraHr } from '@/services/hr'
import type { Colleague, Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { ECheckListFilter as Kind } from '@/services/tasks/servicePoints/codes'
import { loadGrading } from '@/services/tasks/servicePoints/loading'
import { getStoreByZone } from '@/services/tasks/servicePoints/storeScope'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import type { FilterEntry } from './feature'
import { expiryStates, scoringStates } from './selection'

/** Units are told apart by the department they stand for: the report knows nothing else of its store. */
export const keyOfEntry = ({ department_Id, zeniId, id }: FilterEntry) => String(department_Id ?? zeniId ?? id)

const unitEntry = (unit: TicketEntity): FilterEntry => ({ ...unit, name: unit.department_Name })
const personEntry = ({ zeniId, fullName }: { zeniId: Id; fullName: string }): FilterEntry => ({
  id: zeniId,
  zeniId,
  name: fullName,
})

/** By name, in the whole organisation. Nobody without an account scores. */
export const findScorers = async (text: string) =>
  dataOf(await VelmoraHr.searchAllColleague(text))
    .data.filter(({ zeniId }) => zeniId)
    .map(personEntry)

/** What a line of the filter offers before anybody searches. */
export async function choicesOf(
  { type, typeApplyTo, listZone }: Routes['FilterContent'],
  me: Colleague | null,
  role: string[] | string | undefined,
): Promise<FilterEntry[]> {
  switch (type) {
    case Kind.templates:
      return dataOf(await VelmoraTask.getTemplates()).filter(one => !typeApplyTo || one.typeApplyTo === typeApplyTo)
    case Kind.expired:
      return expiryStates
    case Kind.scored:
      return scoringStates
    case Kind.scorer:
      return dataOf(await VelmoraTask.getScorers()).map(personEntry)
  }
  if (type !== Kind.zone && type !== Kind.stores) return []
  const { stores, zones } = (await loadGrading('checkLists', me, role)).data.scope
  if (type === Kind.zone) return zones.map(unitEntry)
  const zoneIds = listZone?.flatMap(({ department_Id }) => department_Id ?? []) ?? []
  return (zoneIds.length ? getStoreByZone(stores, zoneIds) : stores).map(unitEntry)
}

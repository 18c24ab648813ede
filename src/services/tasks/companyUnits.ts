import { onPersonChange } from '@/core/forget'
import { answerOf } from '@/core/load/result'
import { rootOf } from '../transport/graphqlResult'
import { VelmoraTask } from './index'
import { EnumEntityType, type TicketEntity } from './ticketDepartment'

const asked = new Map<string, Promise<{ data: TicketEntity[] }>>()
onPersonChange(() => asked.clear())

/** Level 1 also names the unit that handles tickets of the type, which is no store. */
async function ask(level: number, type: number, status: string) {
  const { data } = answerOf(await rootOf(VelmoraTask.getTicketDepart(level, type, false, false, status)))
  return { data: data.filter(unit => unit.type === EnumEntityType.Department) }
}

/**
 * The stores (level 1), zones (2) and regions (3) of the company, as one kind of record knows them. Many screens need
 * them and they hardly ever change, so they are asked for once. Status "0,1" includes stores that have closed.
 */
export function companyUnits(level: 1 | 2 | 3, type = 6, status = '') {
  const key = `${level} ${type} ${status}`
  const known = asked.get(key) ?? ask(level, type, status)
  asked.set(key, known)
  known.catch(() => asked.delete(key))
  return known
}

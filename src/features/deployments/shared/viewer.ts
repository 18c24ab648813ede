/*
 * Joins a colleague with their stores and the choices derived from both; a missing store list
 * becomes empty in `stores`, but reaches `getInfoUserColleague` as it came.
 */
import { dataIfAny } from '@/core/load/result'
import type { Colleague } from '@/services/hr/employee'
import { companyUnits } from '@/services/tasks/companyUnits'
import { getInfoUserColleague } from '@/services/tasks/deployments/rules'

/** The user with the stores for which they act. */
export async function viewerOf(colleague: Colleague | null | undefined) {
  const stores = await dataIfAny(companyUnits(1))
  return { colleague, stores: stores ?? [], choices: getInfoUserColleague(colleague, stores) }
}
export type Viewer = Awaited<ReturnType<typeof viewerOf>>

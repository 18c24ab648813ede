/*
 * Gathers what the store list shows and what approving from it needs. The results, the programme,
 * the viewer's programme types and two levels of company units are requested together, then joined
 * by withNames. Failing side requests cost names or the right by type, but not the list.
 */
import { dataIfAny, dataOf } from '@/core/load/result'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { companyUnits } from '@/services/tasks/companyUnits'
import type { DeploymentTask } from '@/services/tasks/deployments/records'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import type { StoreResult } from './feature'
import { type StoreFilter, storeQuery } from './filter'

/** Adds the names of stores and zones. "--" for those that nobody knows. */
export function withNames(results: DeploymentTask[], stores: TicketEntity[] = [], zones: TicketEntity[] = []) {
  // Keys are strings, so that a departmentId of 212 finds a unit whose id came as '212'. A store's
  // path is searched for the first id that is a known zone: '1, 210' splits into '1' and ' 210',
  // hence the trimming both in the search and in the lookup after it.
  const byId = (units: TicketEntity[]) => new Map(units.map(unit => [String(unit.department_Id), unit]))
  const [storesById, zonesById] = [byId(stores), byId(zones)]
  return results.map((result): StoreResult => {
    const store = storesById.get(String(result.departmentId))
    const zoneId = store?.department_Path?.split(',').find(id => zonesById.has(id.trim()))
    return {
      ...result,
      departmentName: store?.department_Name ?? '--',
      zoneName: (zoneId && zonesById.get(zoneId.trim())?.department_Name) || '--',
    }
  })
}

/** The results of a work with what their rows and approval need; only the results themselves have to come. */
export async function loadStores(deploymentId: Id, itemCode: string, filter: StoreFilter) {
  // The order of the names has to match the order of the requests. Only the first goes without
  // dataIfAny, so its failure reaches the caller.
  const [results, programme, types, stores, zones] = await Promise.all([
    VelmoraTask.getAllDeploymentTaskDetail(storeQuery(deploymentId, itemCode, filter)),
    dataIfAny(VelmoraTask.getAllDeploymentDetail(deploymentId)),
    dataIfAny(VelmoraTask.checkDeploymentTypeApplyFor()),
    dataIfAny(companyUnits(1)),
    dataIfAny(companyUnits(2)),
  ])
  // Without stores or zones withNames falls back to empty lists and '--'. Without types the list
  // is empty, so approvesType in approval.ts is false and approval rests on roles and named
  // approvers.
  return {
    data: {
      results: withNames(dataOf(results), stores, zones),
      typeDeployment: programme?.typeDeployment,
      deploymentTypeApplyForMe: types?.deploymentTypeIds ?? [],
    },
  }
}
export type Stores = Awaited<ReturnType<typeof loadStores>>['data']

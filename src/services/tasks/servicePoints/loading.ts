import { onPersonChange } from '@/core/forget'
import { isSameId } from '@/core/isSameId'
import { type ApiResult, dataOf } from '@/core/load/result'
import type { Colleague } from '../../hr/employee'
import { isCheckPermissionCDDV } from '../../permissions'
import { VelmoraTask } from '..'
import { companyUnits } from '../companyUnits'
import { ECommands } from './codes'
import { isServicePointAdmin, ownDepartments, storeScope } from './storeScope'

const asked = new Map<string, Promise<unknown>>()
onPersonChange(() => asked.clear())

/** What hardly ever changes is asked for once; a failure isn't kept. */
function once<Data>(name: string, ask: () => Promise<ApiResult<{ data: Data }>>) {
  const known = (asked.get(name) as Promise<Data> | undefined) ?? ask().then(dataOf)
  asked.set(name, known)
  known.catch(() => asked.delete(name))
  return known
}

export const servicePointSetting = () => once('setting', VelmoraTask.getServicePointSetting)
/** What the user may do: `ECommands`. */
export const servicePointPermissions = () => once('permissions', VelmoraTask.getPermissionCDDV)
/** Those who grade the service points. */
export const graders = () => once('graders', () => VelmoraTask.getMember(1))

/**
 * All that lists of check-lists or issues and their filters need to know first, for `useLoad`. Without the limits and
 * the stores a list would show too much, so then it fails; without the graders and permissions it shows too little.
 */
export async function loadGrading(
  use: 'checkLists' | 'issues',
  me: Colleague | null | undefined,
  role: string[] | string | null | undefined,
) {
  const unitType = use === 'checkLists' ? 10 : 6
  const [setting, stores, zones, members, permissions] = await Promise.all([
    servicePointSetting(),
    companyUnits(1, unitType, '0,1'),
    companyUnits(2, unitType),
    graders().catch(() => []),
    servicePointPermissions().catch((): string[] => []),
  ])
  const isGrader = members.some(({ zeniId }) => isSameId(zeniId, me?.zeniId))
  const seesAll = isServicePointAdmin(role) || isCheckPermissionCDDV(permissions, [ECommands.checklistViewAll])
  const units = { stores: stores.data, zones: zones.data }
  const own = ownDepartments(me)
  return {
    data: {
      ...units,
      setting,
      permissions,
      isGrader,
      /** Administrators and whoever has that permission. Graders are only free of the limits. */
      seesAll,
      /** May choose between stores and employees. */
      hasApplyTo: isCheckPermissionCDDV(permissions, [ECommands.configEnableTypeApplyByOrg]),
      own,
      scope: storeScope(use, { ...units, setting, own, isExempt: seesAll || isGrader }),
    },
  }
}

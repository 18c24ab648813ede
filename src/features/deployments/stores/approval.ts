import { isSameId } from '@/core/isSameId'
import type { Id } from '@/services/hr/employee'
import { checkRoleWithUserPermission } from '@/services/permissions'
import {
  type DeploymentTask,
  EDeployDetailStoreStatus as EStatus,
  SETTINGS,
} from '@/services/tasks/deployments/records'
import { resultLook } from '@/services/tasks/deployments/resultStatus'

const deployAdmins = ['ta_deploy.admin', 'admin']

/** Who looks at a result, and the types of programme whose results they approve. */
export type Approver = { zeniId?: Id; roles?: string[]; deploymentTypeApplyForMe?: Id[]; typeDeployment?: Id }

const approvesType = ({ deploymentTypeApplyForMe = [], typeDeployment }: Approver) =>
  deploymentTypeApplyForMe.some(type => isSameId(type, typeDeployment))

/** Whether somebody may approve or return a result that waits for it. */
export function checkRoleAccept(
  { status, approvers, programApproverId, reProcessBy }: DeploymentTask,
  me: Approver,
): boolean {
  const ids = [programApproverId, reProcessBy, ...(approvers ?? []).map(({ zeniId }) => zeniId)]
  return (
    status === EStatus.WaitingApprove &&
    (checkRoleWithUserPermission(me.roles, deployAdmins) || approvesType(me) || ids.some(id => isSameId(id, me.zeniId)))
  )
}

/** Whether somebody may return a result that is done already. `userIds`: those who answer for it. */
export function checkPermission(
  status: number,
  userIds: (Id | null | undefined)[],
  settings: number[] | null | undefined,
  me: Approver,
) {
  if (!resultLook(status)?.isDone) return false
  if (approvesType(me)) return true
  return (
    !!settings?.some(kind => kind !== SETTINGS.markOnly) &&
    (checkRoleWithUserPermission(me.roles, deployAdmins) || userIds.some(id => isSameId(id, me.zeniId)))
  )
}

/** What a result still lacks. */
export function checkSetting(settings: number[] | null | undefined) {
  if (settings?.includes(SETTINGS.photos)) {
    return 'Công việc chưa được đính kèm file hình ảnh và đánh dấu hoàn thành'
  }
  if (settings?.includes(SETTINGS.files)) {
    return 'Công việc chưa được đính kèm file kết quả và  đánh dấu hoàn thành'
  }
  return settings?.includes(SETTINGS.markOnly) ? 'Công việc chưa được đánh dấu hoàn thành' : ''
}

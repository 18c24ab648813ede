import { isSameId } from '@/core/isSameId'
import type { Id } from '@/services/hr/employee'
import type { DeploymentProgram, DeploymentWorkItem, ResultStatus } from '@/services/tasks/deployments/records'
import type { WorkRule } from '@/services/tasks/deployments/rules'

type Opened = {
  /** Those who look after the programme, as far as the page before knew them. */
  creatorId?: Id | null
  approverId?: Id | null
  /** How the result stood there. */
  status?: ResultStatus
}

/** One of the user's own works. `taskParentId`: the parent work's task, for a child work. */
export type MyWork = Opened & { fromMyWork: true; taskId: Id; deploymentId: Id; taskParentId?: Id | null }

/** A work of a programme. */
export type WorkOfProgramme = Opened & Pick<WorkRule, 'taskId' | 'itemCode'> & { deploymentId: Id }

/** How the result stands that a row of works opens. */
export const listedStatus = ({ assigns }: DeploymentWorkItem, rule: WorkRule) =>
  assigns?.find(({ taskId }) => isSameId(taskId, rule.taskId))?.status

/** What the works of a programme open with. */
export const workParams = (
  work: DeploymentWorkItem,
  rule: WorkRule,
  { id, creator, approver }: DeploymentProgram,
): WorkOfProgramme => ({
  taskId: rule.taskId,
  itemCode: rule.itemCode,
  status: listedStatus(work, rule),
  deploymentId: id,
  creatorId: creator?.zeniId,
  approverId: approver?.zeniId,
})

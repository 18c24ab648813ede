import type { Id } from '@/services/hr/employee'
import type { DeploymentProgram } from '@/services/tasks/deployments/records'
import type { WorkRule } from '@/services/tasks/deployments/rules'

/** Those who look after the programme, as far as the page before knew them. */
type Leaders = { creatorId?: Id | null; approverId?: Id | null }

/** One of the user's own works. `taskParentId`: the parent work's task, for a child work. */
export type MyWork = Leaders & { fromMyWork: true; taskId: Id; deploymentId: Id; taskParentId?: Id | null }

/** A work of a programme. */
export type WorkOfProgramme = Leaders & Pick<WorkRule, 'taskId' | 'itemCode'> & { deploymentId: Id }

/** What the works of a programme open with: `open('DetailWork_Deploy', { data_props: workParams(rule, programme) })`. */
export const workParams = (
  { taskId, itemCode }: WorkRule,
  { id, creator, approver }: DeploymentProgram,
): WorkOfProgramme => ({
  taskId,
  itemCode,
  deploymentId: id,
  creatorId: creator?.zeniId,
  approverId: approver?.zeniId,
})

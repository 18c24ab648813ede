import { isSameId } from '@/core/isSameId'
import { dataOf, ServiceFailure } from '@/core/load/result'
import type { Routes } from '@/navigation/routes'
import type { Colleague, Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import { type DeploymentTask, type DeploymentWorkItem, USER } from '@/services/tasks/deployments/records'
import { checkRuleRenderWork, childWorksOf, ownStoreOf, type WorkRule } from '@/services/tasks/deployments/rules'
import { type Viewer, viewerOf } from '../shared/viewer'

/** A work as its screen knows it: what it means for the user, and where it belongs. */
export type ShownWork = WorkRule & {
  /** The user acts for no store. */
  isNonStoreUser: boolean
  /** Of the user's store, or of the one that is shown in its place. */
  userDepartmentName?: string
  dataName: string
  deploymentId: Id
  creatorId?: Id | null
  approverId?: Id | null
  /** Who performs the parent of a child work. */
  personParentWork?: Id
  isChildJob: boolean
  childs: DeploymentWorkItem[]
  /** The programme's period. */
  programme: { startDate: string; endDate: string }
  viewer: Viewer
}

type Way = Pick<ShownWork, 'deploymentId' | 'creatorId' | 'approverId'> & {
  taskId?: Id | null
  childTaskId?: Id | null
}

/** From the list of a programme, from the user's own works or from a notice. */
function wayOf(params: Routes['DetailWork_Deploy']): Way {
  if ('isFormNotify' in params) {
    return { taskId: params.taskId, childTaskId: params.taskIdSub, deploymentId: params.dataId }
  }
  const { data_props: given } = params
  if (!('fromMyWork' in given)) return given
  const { taskId, taskParentId } = given
  return taskParentId ? { ...given, taskId: taskParentId, childTaskId: taskId } : { ...given, taskId }
}

/** Whose store the screen speaks of. */
function storeOf({ isUserUnContainerStore, currentDepartmentId }: WorkRule, { stores, choices }: Viewer) {
  const own = ownStoreOf(choices)
  if (isUserUnContainerStore && own) {
    return { userDepartmentName: own.departmentName, currentDepartmentId: own.departmentId }
  }
  const store = stores.find(({ department_Id }) => isSameId(department_Id, currentDepartmentId))
  return { userDepartmentName: store?.department_Name, currentDepartmentId }
}

/** Whoever acts for several stores reports for the one whose task was opened. */
function inStoreOf(taskId: Id, { assigns }: DeploymentWorkItem, viewer: Viewer): Viewer {
  const store = assigns?.find(one => isSameId(one.taskId, taskId))?.assignToDepartmentId
  const choices = viewer.choices.map(choice => ({ ...choice, isCheck: isSameId(choice.departmentId, store) }))
  return ownStoreOf(choices) ? { ...viewer, choices } : viewer
}

const recordOf = async (taskId: Id) => dataOf(await VelmoraTask.get_detail_stage(taskId))

/** The work with the task that the user is to see: that of their store, their own, or of others the first. */
export async function loadWork(params: Routes['DetailWork_Deploy'], colleague: Colleague | null) {
  const { taskId, childTaskId, deploymentId, creatorId, approverId } = wayOf(params)
  if (!taskId) throw new ServiceFailure('Công việc này chưa có người thực hiện.')
  const [everywhere, first] = await Promise.all([viewerOf(colleague), recordOf(taskId)])
  const programme = dataOf(await VelmoraTask.getDetailDeployByItemCode(deploymentId, first.itemCode))
  const isMeant = ({ assigns }: DeploymentWorkItem) => !!assigns?.some(({ taskId }) => isSameId(taskId, childTaskId))
  const work = childTaskId ? first.childs?.find(isMeant) : programme.items?.[0]
  if (!work) throw new ServiceFailure('Không tìm thấy công việc.', 404)

  const viewer = inStoreOf(childTaskId ?? taskId, work, everywhere)
  const found = checkRuleRenderWork(work, programme, viewer.choices, colleague)
  const isKnown = !found.taskId || isSameId(found.taskId, first.id)
  const record: DeploymentTask = isKnown ? first : await recordOf(found.taskId!)
  const rule: ShownWork = {
    ...found,
    ...storeOf(found, viewer),
    // The record of a store elsewhere says nothing of the whole work.
    status: found.isUserUnContainerStore ? null : record.status,
    isNonStoreUser: !ownStoreOf(viewer.choices),
    dataName: programme.name,
    deploymentId,
    creatorId,
    approverId: approverId ?? record.programApproverId,
    personParentWork: first.assignTo?.userId,
    isChildJob: !!childTaskId,
    childs: childWorksOf(work).length ? (work.childs ?? []) : [],
    programme,
    viewer,
  }
  return { data: { record, rule } }
}

export type OpenWork = Awaited<ReturnType<typeof loadWork>>['data']

/** Whoever answers for a person's result: those of the programme, and for a child work who performs its parent. */
export const isReviewerOf = (rule: ShownWork, zeniId: Id | undefined, roles: unknown) =>
  !!roles &&
  ([rule.creatorId, rule.approverId].some(id => isSameId(id, zeniId)) ||
    (rule.isChildJob && isSameId(rule.personParentWork, zeniId)))

/** History and comments belong to those who have a part in the work. */
export const isWholeVisible = ({ assignType, isUserUnContainerStore }: ShownWork) =>
  assignType === USER || !isUserUnContainerStore

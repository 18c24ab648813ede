import { isSameId } from '@/core/isSameId'
import type { Colleague, Id } from '@/services/hr/employee'
import type {
  DepartmentChoice,
  DeploymentProgram,
  DeploymentWorkItem,
  Supporter,
} from '@/services/tasks/deployments/records'
import { checkRuleRenderWork, ownStoreOf, type WorkRule } from '@/services/tasks/deployments/rules'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'

/** A work as its screen knows it: what it means for the user, and where it belongs. */
export type ShownWork = WorkRule & {
  /** The user works in no store. */
  isNonStoreUser?: boolean
  /** Of the user's store, or of the one that is shown in its place. */
  userDepartmentName?: string
  dataName?: string
  deploymentId?: Id
  creatorId?: Id
  approverId?: Id
  /** Who performs the parent of a child work. */
  personParentWork?: Id
  hasChild?: boolean
  isChildJob?: boolean
  titleHead?: string
  /** These stand in until the record has come, or where it says nothing. */
  userNameAssign?: string
  itemStartDate?: string
  itemEndDate?: string
  settingItem?: number[]
  nameParent?: string
  description?: string
  supporter?: Supporter[]
}

export type MyWork = { fromMyWork: true; taskId: Id; deploymentId: Id; taskParentId?: Id | null }

type Viewer = { colleague: Colleague | null | undefined; stores: TicketEntity[]; choices: DepartmentChoice[] }

/** Whose store the screen speaks of. */
export function storeOfWork(
  { isUserUnContainerStore, currentDepartmentId }: WorkRule,
  { stores, choices }: Omit<Viewer, 'colleague'>,
) {
  const own = ownStoreOf(choices)
  if (isUserUnContainerStore && own) {
    return { userDepartmentName: own.departmentName, currentDepartmentId: own.departmentId }
  }
  const store = stores.find(({ department_Id }) => isSameId(department_Id, currentDepartmentId))
  return { userDepartmentName: store?.department_Name, currentDepartmentId }
}

/** What the list of a programme hands on to the screen of one of its works, as `data_props`. */
export function workParams(work: DeploymentWorkItem, programme: DeploymentProgram, viewer: Viewer): ShownWork {
  const rule = checkRuleRenderWork(work, programme, viewer.choices, viewer.colleague)
  return {
    ...rule,
    ...storeOfWork(rule, viewer),
    isNonStoreUser: !ownStoreOf(viewer.choices),
    dataName: programme.name,
    deploymentId: programme.id,
    creatorId: programme.creator?.zeniId,
    approverId: programme.approver?.zeniId,
    hasChild: rule.totalChild > 0,
    userNameAssign: work.assigns[0]?.assignToUserName ?? undefined,
    itemStartDate: work.startDate,
    itemEndDate: work.endDate,
    settingItem: work.settings,
    nameParent: work.name,
  }
}

import { isSameId } from '../../../core/isSameId.ts'
import { dayjs } from '../../../core/time/day.ts'
import { checkStatusDeploymentNew } from '../../codes.ts'
import type { Colleague } from '../../hr/employee.ts'
import type { TicketEntity } from '../ticketDepartment.ts'
import {
  type AssignType,
  type DepartmentChoice,
  type DeploymentProgram,
  type DeploymentWorkItem,
  DeployTimeState,
  EDeployDetailStoreStatus as EStatus,
  type ResultStatus,
  STORE,
  USER,
  type WorkAssignment,
  workItemTypes,
} from './records.ts'
import { isDone } from './resultStatus.ts'

type Viewer = Pick<Colleague, 'zeniId' | 'mainPosition' | 'actingPositions'>
type Period = { startDate: string; endDate: string }
type Named = WorkAssignment['assignToUserOfDepartment']

/** True for a missing value and for an object without keys. */
export const checkObjectEmpty = (value: object | null | undefined) => !value || !Object.keys(value).length

/**
 * The stores in which somebody works, the main position's first. The main one is marked; otherwise a single store is,
 * and of several none. While the list of stores doesn't come, every place where they work may be one.
 */
export function getInfoUserColleague(
  colleague: Viewer | null | undefined,
  stores: TicketEntity[] | null | undefined,
): DepartmentChoice[] {
  const positions = [colleague?.mainPosition, ...(colleague?.actingPositions ?? [])]
  const choices = positions.flatMap((position, index) => {
    const isStore = !stores || stores.some(({ department_Id }) => isSameId(department_Id, position?.departmentId))
    if (!position || !isStore) return []
    const { departmentId, departmentName } = position
    return [{ departmentId, departmentName, isCheck: !!stores && index === 0 }]
  })
  return stores && choices.length === 1 ? choices.map(choice => ({ ...choice, isCheck: true })) : choices
}

export const ownStoreOf = (choices: DepartmentChoice[]) => choices.find(({ isCheck }) => isCheck)

export const checkAssignType = (assigns: WorkAssignment[]): AssignType =>
  assigns[0]?.assignToUserId && !assigns[0].assignToDepartmentId ? USER : STORE

const isOf =
  (choices: DepartmentChoice[]) =>
  ({ assignToDepartmentId }: WorkAssignment) =>
    choices.some(({ departmentId }) => isSameId(departmentId, assignToDepartmentId))

/**
 * What a work asks of the user's store, or where that has no part in it, of the only other one for which they act. Of
 * several the state of one would say nothing of the rest.
 */
function ofOwnStore(assigns: WorkAssignment[], choices: DepartmentChoice[]) {
  const marked = assigns.find(isOf(choices.filter(({ isCheck }) => isCheck)))
  const all = marked ? [marked] : assigns.filter(isOf(choices))
  return all.length === 1 ? all[0] : undefined
}

export type OwnAssignment = {
  assignToUsers: Partial<WorkAssignment>
  taskId: WorkAssignment['taskId'] | null
  status: ResultStatus | null
}

/** What the user's store has to do; empty for a person's work, and for whoever has no store in it. */
export function getUsersStore(assigns: WorkAssignment[], type: AssignType, choices: DepartmentChoice[]): OwnAssignment {
  const own = type === STORE ? ofOwnStore(assigns, choices) : undefined
  return own
    ? { assignToUsers: own, taskId: own.taskId, status: own.status }
    : { assignToUsers: {}, taskId: null, status: null }
}

/** Whether the user's assignment was returned. */
export const checkUserAssignReject = (assigns: WorkAssignment[], type: AssignType, choices: DepartmentChoice[]) =>
  (type === STORE ? [ofOwnStore(assigns, choices)] : assigns).some(one => one?.status === EStatus.Reject)

/** Whether results are taken now: as long as the programme runs, and otherwise within the work's own period. */
export function checkTodayAssign(programmeState: number, start: string, end: string) {
  const now = dayjs()
  return programmeState === DeployTimeState.running || !(now.isBefore(dayjs.utc(start)) || now.isAfter(dayjs.utc(end)))
}

/** Whether a work has begun and results are still taken. */
export const checkDoItNow = (programmeState: number, start: string, end: string) =>
  checkTodayAssign(programmeState, start, end) && !dayjs().isBefore(dayjs.utc(start))

export const childWorksOf = ({ childs }: Pick<DeploymentWorkItem, 'childs'>) =>
  (childs ?? []).filter(({ type }) => type !== workItemTypes.stage)

/** How many child works everybody has done who was assigned to them. */
export const checkAssignCompleteChilds = (childs: DeploymentWorkItem[]) =>
  childWorksOf({ childs }).filter(({ assigns }) => !!assigns?.length && assigns.every(isDone)).length

/** What one work means for the signed-in user. */
export type WorkRule = {
  assignType: AssignType
  /** The time state of the work's own period: of `DeployTimeState`. */
  checkTime: number
  itemCode: string
  assignsStoreTotal: number
  assignCompleteTotal: number
  listUserStore: OwnAssignment
  assignToUserOfDepartment: NonNullable<Named>
  /** A work of stores, and the user's store isn't among them. */
  isUserUnContainerStore: boolean
  /** The user is named in their store's assignment; whether it names anybody. */
  isCurrentUserStore: boolean
  isAssignUserStore: boolean
  /** A person's work, and it is the user's. */
  isAssignToUser: boolean
  /** The task to open for this user, and the store whose task it is. */
  taskId?: WorkAssignment['taskId'] | null
  currentDepartmentId?: WorkAssignment['assignToDepartmentId']
  /** Of the user's store's assignment. */
  status: ResultStatus | null
  userAssignReject: boolean
  /** The assignment of `currentDepartmentId`, once it is done. */
  userEqualStore?: WorkAssignment
  isComplete: boolean
  /** The user may report now; the work waits for the user. */
  isAllow: boolean
  isDoItNow: boolean
  totalChild: number
  assignChildComplete: number
  supporter?: DeploymentProgram['supporter']
}

export function checkRuleRenderWork(
  work: DeploymentWorkItem,
  programme: Period & Partial<Pick<DeploymentProgram, 'supporter'>>,
  choices: DepartmentChoice[],
  colleague: Pick<Colleague, 'zeniId'> | null | undefined,
): WorkRule {
  const { startDate, endDate, itemCode } = work
  const assigns = work.assigns ?? []
  const childs = childWorksOf(work)
  const programmeState = checkStatusDeploymentNew(programme.startDate, programme.endDate)
  const assignType = checkAssignType(assigns)
  const listUserStore = getUsersStore(assigns, assignType, choices)
  const { assignToUsers } = listUserStore
  const assignToUserOfDepartment = assignToUsers.assignToUserOfDepartment ?? []

  const isOwn = !checkObjectEmpty(assignToUsers)
  const isUserUnContainerStore = assignType === STORE && !isOwn
  const isCurrentUserStore = assignToUserOfDepartment.some(({ userId }) => isSameId(userId, colleague?.zeniId))
  const isAssignToUser = assignType === USER && isSameId(assigns[0]?.assignToUserId, colleague?.zeniId)
  const isMine = isCurrentUserStore || isAssignToUser

  const currentDepartmentId = (isUserUnContainerStore ? assigns[0] : assignToUsers)?.assignToDepartmentId
  const done = assigns.filter(isDone)
  const userEqualStore = done.find(({ assignToDepartmentId }) => isSameId(assignToDepartmentId, currentDepartmentId))
  const userAssignReject = checkUserAssignReject(assigns, assignType, choices)
  const isOwnDone = done.some(({ taskId }) => isSameId(taskId, listUserStore.taskId))

  return {
    assignType,
    checkTime: checkStatusDeploymentNew(startDate, endDate),
    itemCode,
    assignsStoreTotal: assigns.length,
    assignCompleteTotal: done.length,
    listUserStore,
    assignToUserOfDepartment,
    isUserUnContainerStore,
    isCurrentUserStore,
    isAssignUserStore: assignToUserOfDepartment.length > 0,
    isAssignToUser,
    taskId: (isOwn ? assignToUsers : (assigns.find(isOf(choices)) ?? assigns[0]))?.taskId,
    currentDepartmentId,
    status: listUserStore.status,
    userAssignReject,
    userEqualStore,
    isComplete: !userAssignReject && (isOwnDone || (assigns.length > 0 && done.length === assigns.length)),
    isAllow: isMine && checkTodayAssign(programmeState, startDate, endDate),
    isDoItNow: isMine && checkDoItNow(programmeState, startDate, endDate),
    totalChild: childs.length,
    assignChildComplete: checkAssignCompleteChilds(childs),
    supporter: programme.supporter,
  }
}

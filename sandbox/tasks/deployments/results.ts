/*
 * Answers the calls that read tasks of a deployment programme and move a task through its states:
 * reported, waiting for approval, approved, sent back, removed or given to somebody else. The
 * handlers that change something first load a `Part` with `taskFor`, then check who is asking, and
 * refuse by throwing before anything is written. A change of state is written to the task, logged
 * with `note`, announced with `tell` where others are concerned, and carried up by `settleParent`.
 * That last step reads the stored statuses, so it has to run after the task's own status is set.
 */
import { checkStatusDeploymentNew } from '../../../src/services/codes.ts'
import {
  type DeploymentResult,
  deploymentOperations as operations,
} from '../../../src/services/tasks/deployments/operations.ts'
import {
  EDeployDetailStoreStatus as EStatus,
  type ResultStatus,
  SETTINGS,
} from '../../../src/services/tasks/deployments/records.ts'
import { isDone } from '../../../src/services/tasks/deployments/resultStatus.ts'
import { checkTodayAssign } from '../../../src/services/tasks/deployments/rules.ts'
import { isAmong } from '../../collection.ts'
import { isWithin, type Person, personBy } from '../../company.ts'
import { notify } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import { typesApprovedBy } from './programmes.ts'
import {
  approversOf,
  childsOf,
  isDeployAdmin,
  isIssued,
  programmeFor,
  type StoredProgramme,
  type StoredTask,
  type StoredWork,
  shownTask,
  taskFor,
  tasksOf,
  workOf,
} from './records.ts'

/**
 * What the helpers below pass around: they write to `task` in place and read `programme` and
 * `work` for dates, settings and approvers.
 */
type Part = { task: StoredTask; programme: StoredProgramme; work: StoredWork }

answer(operations.get_detail_stage)(({ taskId }, me) => {
  const { task, programme } = taskFor(taskId, me)
  return { data: shownTask(task, programme) }
})

answer(operations.getAllDeploymentTaskDetail)(
  ({ deploymentId, itemCode, regionIds, zoneIds, deptIds, status, approverIds }, me) => {
    const programme = programmeFor(deploymentId, me)
    const work = workOf(programme, itemCode)
    if (!work) throw new Refusal('Công việc không còn trong chương trình.')
    // This list is the same for every task of the work, so `approverIds` keeps or drops them all
    // together.
    const approvers = [programme.approver!.zeniId, ...approversOf(work).map(({ zeniId }) => zeniId)]
    // Each filter is a comma-separated list of ids. One that is missing or empty is dropped here
    // and so excludes nothing. Of those left, a task must lie within at least one id of every
    // list: regions "1,2" with zone "5" means in 1 or 2, and also in 5.
    const places = [regionIds, zoneIds, deptIds].filter(ids => !!ids).map(ids => ids!.split(','))
    const found = tasksOf(programme.id, itemCode).filter(
      task =>
        places.every(ids => ids.some(id => isWithin(task.departmentId, id))) &&
        isAmong(status, task.status) &&
        isAmong(approverIds, ...approvers),
    )
    return {
      data: found.map(task => {
        // Callers of this list expect the task's id as `taskId`, so `id` is taken out and put back
        // under that name.
        const { id, ...shown } = shownTask(task, programme)
        return { ...shown, taskId: id }
      }),
    }
  },
)

/**
 * Puts the newest entry first. The status is passed in and not read from the task, because a
 * removal is logged as `Delete` while the task itself goes back to `New`.
 */
const note = ({ task }: Part, status: ResultStatus, me: Person, description = '') => {
  const { departmentId } = task
  task.logs.unshift({ status, departmentId, createdAt: now(), createdByName: me.fullName, description })
}

/** Tells everybody but the one who did it. With the store in its link, a notice opens the store's result. */
function tell(me: Person, { task, programme, work }: Part, ids: number[], deed: string, ofStore = false) {
  const store = ofStore && task.departmentId ? `?departmentId=${task.departmentId}` : ''
  // The programme's approver may also approve the work and so come twice in `ids`; the set keeps
  // it to one notice each.
  const others = [...new Set(ids)].filter(id => id !== me.zeniId)
  const parents = work.parentCode ? tasksOf(programme.id, work.parentCode) : []
  // The link runs through the parent's task for the same store. If that store has none, the first
  // task of the parent work stands in, and a work without a parent gets the shorter path of
  // programme and task.
  const parent = parents.find(({ departmentId }) => departmentId === task.departmentId) ?? parents[0]
  const path = [programme.id, ...(parent ? [parent.id] : []), task.id].join('/')
  const link = `tasks/deploy/doing/detail/${path}${store}`
  if (others.length) notify(me, others, `${deed} “${work.name}”`, link, 19)
}

/** A work that consists of its child works is done when they are, store by store, and no longer when one isn't. */
function settleParent({ task, programme, work }: Part, me: Person) {
  // Goes up one level only, and only to a parent whose setting makes it depend on its child works;
  // other parents keep their own results.
  const parent = work.parentCode ? workOf(programme, work.parentCode) : undefined
  if (!parent?.settings.includes(SETTINGS.childWorks)) return
  const children = childsOf(programme, parent.itemCode).flatMap(({ itemCode }) => tasksOf(programme.id, itemCode))
  for (const own of tasksOf(programme.id, parent.itemCode)) {
    // A child task without a store counts for every store. With children done for 211 and 212 but
    // one person's task still open, neither store's parent is complete.
    const concerned = children.filter(({ departmentId }) => !departmentId || departmentId === own.departmentId)
    const status = concerned.every(isDone) ? EStatus.Completed : EStatus.New
    // An unchanged status is skipped so that the completion date stays and the log gets no second
    // entry. A task of one store can't affect the parent of another, so those are passed over too.
    if (status === own.status || (task.departmentId && task.departmentId !== own.departmentId)) continue
    // `status` is `Completed` or `New` here, and the truth test relies on `New` being zero.
    // Reopening clears the date and writes no log entry.
    Object.assign(own, { status, completedDate: status ? now() : null })
    if (status) note({ task: own, programme, work: parent }, status, me)
  }
}

/** Whoever one of these holds for decides on a store's result. */
const mayApprove = ({ task, programme, work }: Part, me: Person) =>
  isDeployAdmin(me) ||
  [programme.approver!.zeniId, task.reProcessBy, ...approversOf(work).map(({ zeniId }) => zeniId)].includes(
    me.zeniId,
  ) ||
  typesApprovedBy(me).some(type => type === programme.typeDeployment)

/**
 * Guards both reporting and removing a result, so a result can be taken back only while one could
 * also be handed in.
 */
function checkPerformer({ task, programme, work }: Part, me: Person) {
  if (!isIssued(programme)) throw new Refusal('Chương trình chưa được ban hành.')
  if (!task.userIds.includes(me.zeniId)) throw new Refusal('Bạn không được giao công việc này.')
  // The status of such a work comes from `settleParent`; a result of its own would contradict its
  // children.
  if (work.settings.includes(SETTINGS.childWorks)) {
    throw new Refusal('Công việc này hoàn thành khi xong tất cả công việc con.')
  }
  const state = checkStatusDeploymentNew(programme.startDate, programme.endDate)
  if (!checkTodayAssign(state, work.startDate, work.endDate)) throw new Refusal('Công việc không nhận kết quả lúc này.')
}

/**
 * Stores a result for both ways of sending one. With `waits` the status sent along is ignored, the
 * task becomes `WaitingApprove` and the approvers are told; without it the sent status is stored
 * and nobody is notified.
 */
function report(part: Part, { attachment, description, status }: DeploymentResult, me: Person, waits: boolean) {
  const { task, programme, work } = part
  checkPerformer(part, me)
  const needsFiles = work.settings.some(kind => kind === SETTINGS.photos || kind === SETTINGS.files)
  if (needsFiles && !attachment?.length) throw new Refusal('Kết quả chưa có hình ảnh hoặc file.')
  const next = waits ? EStatus.WaitingApprove : status
  // `completedDate` is set even while approval is pending. Removal and reassignment test this
  // date, not the status, to know whether there is a result.
  Object.assign(task, { status: next, attachments: attachment ?? [], completedDate: now(), noteCompleted: null })
  note(part, next, me, description)
  const approvers = [...approversOf(work).map(({ zeniId }) => zeniId), programme.approver!.zeniId]
  if (waits) tell(me, part, approvers, 'đã gửi kết quả công việc', true)
  settleParent(part, me)
  return { data: true }
}

// One call serves the performer who reports and the approver who accepts; the task's state and the
// caller's role tell them apart. While a result waits, the call approves it unless
// `waitingAndAllowed` marks it as a new submission, which then goes on waiting.
answer(operations.deploymentTaskUpdate)(({ id, waitingAndAllowed, ...result }, me) => {
  const part = taskFor(id, me)
  const isWaiting = part.task.status === EStatus.WaitingApprove
  // For a task that isn't waiting, an approver who isn't its performer still counts as approving.
  // If two approvers act on one result, the second therefore reads that it no longer waits, not
  // that the task isn't assigned to them.
  const isApproval = isWaiting ? !waitingAndAllowed : !part.task.userIds.includes(me.zeniId) && mayApprove(part, me)
  if (!isApproval) return report(part, { id, ...result }, me, isWaiting)
  if (!mayApprove(part, me)) throw new Refusal('Bạn không duyệt được kết quả này.')
  if (!isWaiting) throw new Refusal('Kết quả này không còn chờ duyệt.')
  // `completedDate` keeps the time of the report, not that of the approval.
  Object.assign(part.task, { status: EStatus.Completed, noteCompleted: result.description || null })
  note(part, EStatus.Completed, me, result.description)
  tell(me, part, part.task.userIds, 'đã duyệt kết quả công việc')
  settleParent(part, me)
  return { data: true }
})

answer(operations.deploymentTaskUpdateWaitingApprove)((result, me) => report(taskFor(result.id, me), result, me, true))

answer(operations.deploymentRemoveResult)(({ taskId }, me) => {
  const part = taskFor(taskId, me)
  checkPerformer(part, me)
  if (!part.task.completedDate) throw new Refusal('Công việc chưa có kết quả.')
  Object.assign(part.task, { status: EStatus.New, attachments: [], completedDate: null, noteCompleted: null })
  note(part, EStatus.Delete, me)
  settleParent(part, me)
  return { data: true }
})

/**
 * Shared by both ways of rejecting; the callers check who may do it, this function checks the
 * reason and the state.
 */
function giveBack(part: Part, reason: string, me: Person) {
  const { task } = part
  if (!reason?.trim()) throw new Refusal('Vui lòng nhập lý do.')
  if (!isDone(task) && task.status !== EStatus.WaitingApprove) throw new Refusal('Chưa có kết quả để xử lý lại.')
  // `reProcessBy` lets whoever sent the task back decide on the next result through `mayApprove`,
  // even if only `isReviewer` admitted them. Attachments and `completedDate` stay, so
  // `deploymentRemoveResult` can still clear the result.
  Object.assign(task, { status: EStatus.Reject, reason, reProcessBy: me.zeniId, noteCompleted: null })
  note(part, EStatus.Reject, me, reason)
  tell(me, part, task.userIds, 'đã yêu cầu xử lý lại công việc')
  settleParent(part, me)
  return { data: true }
}

answer(operations.deployment_task_reject)(({ id, reason }, me) => {
  const part = taskFor(id, me)
  if (!mayApprove(part, me)) throw new Refusal('Bạn không duyệt được kết quả này.')
  return giveBack(part, reason, me)
})

/** The creator and the approver of the programme, and who performs the parent work. */
const isReviewer = ({ programme, work }: Part, me: Person) =>
  [programme.creator!.zeniId, programme.approver!.zeniId].includes(me.zeniId) ||
  (!!work.parentCode && tasksOf(programme.id, work.parentCode)[0]?.userIds[0] === me.zeniId)

// Differs from `deployment_task_reject` only in who is let in: `isReviewer` admits the programme's
// creator and the parent work's performer, but not an admin as such.
answer(operations.deployment_reject)(({ id, reason }, me) => {
  const part = taskFor(id, me)
  if (!isReviewer(part, me)) throw new Refusal('Bạn không từ chối được kết quả này.')
  return giveBack(part, reason, me)
})

answer(operations.post_deployment_employee)(({ id, userIds }, me) => {
  const part = taskFor(id, me)
  const { task } = part
  const chosen = personBy(userIds)
  if (!chosen) throw new Refusal('Không tìm thấy nhân viên.')
  if (!task.userIds.includes(me.zeniId) && !isReviewer(part, me)) {
    throw new Refusal('Bạn không đổi được người thực hiện.')
  }
  if (task.completedDate) throw new Refusal('Công việc đã có kết quả.')
  // A store's task can go only to somebody whose main position is in that store. A task without a
  // store can go to anyone found.
  if (task.departmentId && chosen.mainPosition?.departmentId !== task.departmentId) {
    throw new Refusal('Người thực hiện phải thuộc cửa hàng.')
  }
  // The new performer replaces all earlier ones. Choosing oneself sends no notice, since `tell`
  // leaves out the one who acts.
  task.userIds = [chosen.zeniId]
  tell(me, part, task.userIds, 'đã giao cho bạn công việc')
  return { data: true }
})

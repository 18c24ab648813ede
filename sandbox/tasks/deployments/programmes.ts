/*
 * Answers the operations on deployment programmes: lists, details, the approver's decision,
 * confirmations and the caller's own works. Requests for a single programme go through
 * programmeFor, which refuses what the caller may not see, and the lists apply their own filters.
 * A waiting programme changes status once, through changeStatusProgramMe. Once it is issued, its
 * performers are notified and its tasks turn up among their works.
 */
import { deploymentOperations as operations } from '../../../src/services/tasks/deployments/operations.ts'
import { DeployProgramStatus as EProgramme } from '../../../src/services/tasks/deployments/records.ts'
import { isAmong, pageOf } from '../../collection.ts'
import { departments, type Person } from '../../company.ts'
import { notify } from '../../ic/notification.ts'
import { answer, Refusal } from '../../service.ts'
import { now } from '../../time.ts'
import {
  isDeployAdmin,
  isIssued,
  itemOf,
  programmeFor,
  programmes,
  type StoredProgramme,
  seesProgramme,
  shownProgramme,
  tasks,
  tasksOf,
  workOf,
} from './records.ts'
import { channelSeeds, programmeTypes } from './seeds.ts'

const linkOf = ({ id }: StoredProgramme) => `tasks/deploy/doing/detail/${id}`
/**
 * Dates are compared as text, which follows time as long as both have the same ISO form.
 */
const hasEnded = ({ endDate }: StoredProgramme) => endDate < now()
const newestFirst = (rows: StoredProgramme[]) => rows.toSorted((a, b) => b.startDate.localeCompare(a.startDate))

answer(operations.getPagingDeploymentNew)(({ page, query, isFinished, deploymentTaskCountType: count }, me) => {
  // Both filters arrive as text. An empty isFinished lets everything pass, 'true' keeps ended
  // programmes and other values the running ones. For the count, '1' keeps programmes with works,
  // another non-zero number those without, and 0 switches the filter off.
  const found = programmes.all().filter(programme => {
    const hasWorks = programme.works.length > 0
    return (
      seesProgramme(me, programme) &&
      (!isFinished || hasEnded(programme) === (isFinished === 'true')) &&
      (!Number(count) || hasWorks === (count === '1'))
    )
  })
  // Rows of id and name leave a query no other text to match, and the costly shownProgramme runs
  // only for the programmes of the page.
  const byName = newestFirst(found).map(({ id, name }) => ({ id, name }))
  return { data: pageOf(byName, { page, query }).data.data.map(({ id }) => shownProgramme(programmes.find(id)!, me)) }
})

answer(operations.getAllDeploymentDetail)(({ id }, me) => ({ data: shownProgramme(programmeFor(id, me), me) }))

answer(operations.getDetailDeployByItemCode)(({ deploymentId, itemCode }, me) => {
  const programme = programmeFor(deploymentId, me)
  const work = workOf(programme, itemCode)
  if (!work) throw new Refusal('Công việc không còn trong chương trình.')
  const { id, name, startDate, endDate, supporter } = programme
  return { data: { id, name, startDate, endDate, supporter, items: [itemOf(programme, work)] } }
})

answer(operations.getAllDeploymentChannel)(() => ({ data: channelSeeds() }))

answer(operations.changeStatusProgramMe)(({ id, status, reason }, me) => {
  const programme = programmeFor(id, me)
  if (programme.approver!.zeniId !== me.zeniId && !isDeployAdmin(me)) {
    throw new Refusal('Chỉ người duyệt mới ban hành hoặc từ chối được chương trình.')
  }
  // A programme that is already decided keeps its status and log; the caller gets success false
  // instead of a refusal.
  if (programme.status !== EProgramme.waiting) return { data: { success: false } }
  if (status === EProgramme.refused && !reason.trim()) throw new Refusal('Vui lòng nhập lý do từ chối.')
  programme.status = status
  // The newest entry goes to the front.
  programme.logs!.unshift({ status, createdAt: now(), createdByName: me.fullName, description: reason })
  // This must follow the new status, which decides whether the message speaks of issuing or
  // refusing.
  tellOfDecision(programme, me)
  return { data: { success: true } }
})

function tellOfDecision(programme: StoredProgramme, me: Person) {
  const isNew = isIssued(programme)
  const others = (ids: number[]) => [...new Set(ids)].filter(id => id !== me.zeniId)
  const creator = others([programme.creator!.zeniId])
  notify(me, creator, `đã ${isNew ? 'ban hành' : 'từ chối'} chương trình ${programme.name}`, linkOf(programme), 19)
  // Somebody with tasks in several works gets one message. Performers hear only of an issued
  // programme; a refusal goes to the creator alone.
  const performers = others(tasksOf(programme.id).flatMap(({ userIds }) => userIds))
  if (isNew && performers.length) {
    notify(me, performers, `đã giao việc cho bạn trong chương trình ${programme.name}`, linkOf(programme), 19)
  }
}

answer(operations.confirmDeployment)(({ id }, me) => {
  const { confirmedBy } = programmeFor(id, me)
  // Confirming twice leaves one entry and still answers true.
  if (!confirmedBy.includes(me.zeniId)) confirmedBy.push(me.zeniId)
  return { data: true }
})

answer(operations.getDeploymentsToApprove)(({ page }, me) => {
  const own = newestFirst(programmes.all().filter(({ approver }) => approver!.zeniId === me.zeniId))
  const isWaiting = ({ status }: StoredProgramme) => Number(status === EProgramme.waiting)
  // Sorting is stable, so waiting programmes come first and both groups stay newest first within
  // themselves.
  const sorted = own.toSorted((one, other) => isWaiting(other) - isWaiting(one))
  return { data: pageOf(sorted, { page }).data.data.map(programme => shownProgramme(programme, me)) }
})

/**
 * The approver of a type is given as the last word of a full name. The space in front of it keeps
 * a longer word with the same ending from matching.
 */
export const typesApprovedBy = (me: Person) =>
  Object.entries(programmeTypes).flatMap(([id, { approver }]) =>
    approver && me.fullName.endsWith(` ${approver}`) ? [Number(id)] : [],
  )
answer(operations.checkDeploymentTypeApplyFor)((_, me) => ({ data: { deploymentTypeIds: typesApprovedBy(me) } }))

answer(operations.getMyDeploymentWorks)(({ page, status, query }, me) => {
  const mine = tasks.all().flatMap(task => {
    const programme = programmes.find(task.programmeId)!
    // Being a performer is what counts here: admins, too, get only their own tasks, and nothing
    // from a programme that is not issued.
    if (!task.userIds.includes(me.zeniId) || !isIssued(programme) || !isAmong(status, task.status)) return []
    const { name, startDate, endDate, parentCode } = workOf(programme, task.itemCode)!
    const parents = parentCode ? tasksOf(programme.id, parentCode) : []
    // The parent task of the same department is preferred, then the first one of the parent work.
    // A work without a parent has none, and its taskParentId becomes null.
    const parent = parents.find(({ departmentId }) => departmentId === task.departmentId) ?? parents[0]
    return [{ task, programme, parent, name, startDate, endDate }]
  })
  // What ends next comes first, then what ended last.
  const isOver = ({ endDate }: { endDate: string }) => Number(endDate < now())
  // Works still running go up by end date, ended ones go down. On the 10th, ends on the 3rd, 20th,
  // 8th and 12th come out as 12th, 20th, 8th, 3rd.
  const rows = mine
    .toSorted((a, b) => isOver(a) - isOver(b) || a.endDate.localeCompare(b.endDate) * (isOver(a) ? -1 : 1))
    .map(({ task, programme, parent, ...work }) => ({ ...work, task, programme, parent }))
  // The search sees names only, and the index leads from a found name back to its full row.
  const { data, totalCount } = pageOf(
    rows.map(({ name }, index) => ({ name, index })),
    { page, query },
  ).data
  return {
    data: {
      totalCount,
      data: data.map(({ index }) => {
        const { task, programme, parent, ...work } = rows[index]!
        return {
          ...work,
          taskId: task.id,
          status: task.status,
          deploymentId: programme.id,
          deploymentName: programme.name,
          departmentName: departments.find(task.departmentId)?.name,
          taskParentId: parent?.id ?? null,
        }
      }),
    },
  }
})

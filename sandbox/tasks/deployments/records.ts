/*
 * Expands programme seeds into stored programmes and tasks, and joins the two again into the
 * records that operations send. A programme holds its works as a flat list; a task points to its
 * work by programmeId and itemCode, and a child work to its parent by parentCode. Reads of a
 * single record go through programmeFor or taskFor, which refuse a programme that the caller may
 * not see. After that itemOf, shownProgramme and shownTask build the answer from the current state
 * of both collections.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import type { AttachmentItem } from '../../../src/services/files/attachment.ts'
import type { Id } from '../../../src/services/hr/employee.ts'
import {
  type DeploymentLog,
  type DeploymentProgram,
  type DeploymentTask,
  type DeploymentWorkItem,
  EDeployStoreApproveType as EApprove,
  DeployProgramStatus as EProgramme,
  EDeployDetailStoreStatus as EStatus,
  type ResultStatus,
  SETTINGS,
  STORE,
  USER,
  workItemTypes,
} from '../../../src/services/tasks/deployments/records.ts'
import { collection } from '../../collection.ts'
import { type Person, people, personBy } from '../../company.ts'
import { Refusal } from '../../service.ts'
import { daysAgo, inDays } from '../../time.ts'
import { type ProgrammeSeed, paper, picture, programmeSeeds, programmeTypes, type WorkSeed } from './seeds.ts'

/** One assignee's part of a work: a store's, or a person's without a store. */
export type StoredTask = {
  id: number
  programmeId: number
  itemCode: string
  /**
   * Null marks a task given to a person, who is then the one entry in userIds.
   */
  departmentId: number | null
  /** Those who perform it. */
  userIds: number[]
  /**
   * For seeded results, late and on-time completion are both stored as plain Completed.
   */
  status: ResultStatus
  attachments: AttachmentItem[]
  completedDate: string | null
  noteCompleted: string | null
  reason: string | null
  reProcessBy: number | null
  /** The newest first. */
  logs: DeploymentLog[]
}

export type StoredWork = Pick<DeploymentWorkItem, 'type' | 'name' | 'itemCode' | 'startDate' | 'endDate'> & {
  /**
   * The itemCode of the parent work. Stages and works at the top level have none, so a work
   * belongs to a stage only by standing behind it.
   */
  parentCode?: string
  settings: number[]
  approveType: number
  description: string
  sample: AttachmentItem[]
  files: AttachmentItem[]
}

export type StoredProgramme = Omit<
  DeploymentProgram,
  'items' | 'is_Confirm' | 'is_Confirm_Seen' | 'commentToken' | 'supporter'
> & {
  /** Stages and works in their order, child works behind their parents. */
  works: StoredWork[]
  supporter: DeploymentProgram['supporter']
  /** Those who said that they understood it. */
  confirmedBy: number[]
}

/**
 * Takes the first person whose full name ends in this word after a space. The result is not
 * checked, so a name used in a seed must exist among the people, or its first use fails.
 */
export const named = (name: string) => people.all().find(({ fullName }) => fullName.endsWith(` ${name}`))!
const contact = (person: Person) => ({ userName: person.fullName, phone: person.phone })
/**
 * Days are counted from today, and without times the period covers whole days: [-3, 30] runs from
 * inDays(-3, '00:00') to inDays(30, '23:59').
 */
const period = ([from, to]: [number, number], [start, end] = ['00:00', '23:59']) => ({
  startDate: inDays(from, start),
  endDate: inDays(to, end),
})

/** The manager of a store and those next to them in the company's list; works name them. */
const staffOf = (departmentId: number) => {
  // Only the main position counts, and people marked as refused are left out.
  const staff = people
    .all()
    .filter(({ mainPosition, refused }) => mainPosition?.departmentId === departmentId && !refused)
  const isHead = ({ mainPosition }: Person) => Number(mainPosition?.jobtitleName === 'Cửa hàng trưởng')
  // The sort is stable, so the manager comes first and the others keep their order. managerNameOf
  // reads the first place, which goes to somebody else when a store has no manager.
  return staff.toSorted((one, other) => isHead(other) - isHead(one))
}

/** Who approves the results of a work, beside the approver of the programme. */
export const approversOf = ({ approveType }: StoredWork) => {
  // An empty list means that a result is complete without approval; resultOf builds its history by
  // that.
  if (approveType === EApprove.Optional) return []
  return [named(approveType === EApprove.ByManager ? 'Thảo' : 'Hà')]
}

const entry = (
  status: ResultStatus,
  by: Person,
  createdAt: string,
  departmentId: number | null,
  description = '',
): DeploymentLog => ({ status, departmentId, createdAt, createdByName: by.fullName, description })

/**
 * The count may be negative or a fraction: 1.5 adds 90 minutes.
 */
const hours = (from: string, count: number) => new Date(new Date(from).getTime() + count * 3_600_000).toISOString()
/** Two days ago, or the day before the work ended. */
const sentAt = ({ endDate }: StoredWork) => [daysAgo(2, '09:15'), hours(endDate, -30)].sort()[0]!

/** What a task looks like that has come to that state. */
function resultOf(task: StoredTask, work: StoredWork, status: ResultStatus): StoredTask {
  // A status of 0 means that nothing is done yet, so the task stays without date, pictures and
  // history.
  if (!status) return task
  // A store without staff has no performer, and its history then needs this stand-by name.
  const [performer = named('Bình')] = task.userIds.map(id => personBy(id)!)
  const approver = approversOf(work)[0]
  const isLate = status === EStatus.CompletedLate
  const isOnTime = status === EStatus.CompletedOnTime
  // A late result comes 90 minutes after the end of the work.
  const completedDate = isLate ? hours(work.endDate, 1.5) : sentAt(work)
  // Times in the history are counted in hours from the completion: 0 is the sending itself, 5 the
  // answer to it.
  const log = (state: ResultStatus, by: Person, after: number, text?: string) =>
    entry(state, by, hours(completedDate, after), task.departmentId, text)
  // With an approver the first step only asks for approval; without one the same step already
  // completes the task.
  const sent = approver
    ? log(EStatus.WaitingApprove, performer, 0, 'Cửa hàng đã làm xong, nhờ anh chị xem giúp.')
    : log(EStatus.Completed, performer, 0)
  // These states have a history of their own, newest first. A rejection needs an approver to write
  // it, so without one only the sending is left.
  const special: Partial<Record<ResultStatus, DeploymentLog[]>> = {
    [EStatus.WaitingApprove]: [sent],
    [EStatus.Reject]: approver ? [log(EStatus.Reject, approver, 5, 'Ảnh bị mờ.'), sent] : [sent],
    [EStatus.Update]: [log(EStatus.Update, performer, 5), sent],
  }
  // Other states end in completion. With an approver, the approval stands above the sending.
  // Without one, the single entry takes the exact status, so a late result shows CompletedLate
  // here while the task says Completed.
  const logs =
    special[status] ?? (approver ? [log(EStatus.Completed, approver, 5, 'Làm tốt lắm.'), sent] : [{ ...sent, status }])
  return {
    ...task,
    // Whether it came in time is written in the history only.
    status: isLate || isOnTime ? EStatus.Completed : status,
    attachments: work.settings.includes(SETTINGS.markOnly) ? [] : [picture('shop'), picture('office')],
    completedDate,
    noteCompleted: approver && status === EStatus.Completed ? 'Làm tốt lắm.' : null,
    reason: status === EStatus.Reject ? 'Ảnh bị mờ, chụp lại giúp mình nhé.' : null,
    logs,
  }
}

/** Ids tell where a task belongs: programme 501, second work, store 211. */
const taskId = (programmeId: number, work: string, assignee: number) =>
  Number(`${programmeId}${work.padStart(2, '0')}${assignee}`)

/**
 * Builds a programme and its tasks from one seed. The inner add walks the items in order and calls
 * itself for child works, filling both lists as it goes.
 */
export function expand(seed: ProgrammeSeed): { programme: StoredProgramme; tasks: StoredTask[] } {
  const works: StoredWork[] = []
  const made: StoredTask[] = []

  function add(given: WorkSeed | string, parentCode?: string) {
    // The number is the place in the flat list, children included: a stage, a work, its child and
    // the next work get 1 to 4. It must be taken before the push, and inserting an item in a seed
    // shifts the codes and task ids behind it.
    const number = String(works.length + 1)
    const shared = { itemCode: `${seed.id}-${number}`, parentCode }
    // A bare text is a stage: it spans the whole programme and gets no tasks.
    if (typeof given === 'string') {
      const empty = { settings: [], approveType: 0, description: '', sample: [], files: [] }
      works.push({ ...shared, ...empty, ...period(seed.days), type: workItemTypes.stage, name: given })
      return
    }
    const work: StoredWork = {
      ...shared,
      ...period(given.days, given.times),
      type: workItemTypes.work,
      name: given.name,
      settings: given.settings ?? [SETTINGS.markOnly],
      approveType: given.approve ?? EApprove.Optional,
      description: given.about ?? '',
      sample: given.sample ? [picture(given.sample)] : [],
      files: given.file ? [paper(given.file)] : [],
    }
    // The work goes in before its children, which keeps parents in front and gives the children
    // higher numbers.
    works.push(work)
    // A text names one person who performs the work; otherwise the seed lists department ids, and
    // each of them gets a task.
    const person = typeof given.for === 'string' ? named(given.for) : undefined
    for (const assignee of person ? [person.zeniId] : (given.for as number[])) {
      // The id is made by joining digits: programme 501, work 2 and store 211 give 50102211. For a
      // person the last three digits of zeniId take the place of the store. A store's task goes to
      // at most three of its staff, the manager first.
      const task: StoredTask = {
        id: taskId(seed.id, number, person ? assignee % 1000 : assignee),
        programmeId: seed.id,
        itemCode: work.itemCode,
        departmentId: person ? null : assignee,
        userIds: person
          ? [assignee]
          : staffOf(assignee)
              .slice(0, 3)
              .map(({ zeniId }) => zeniId),
        status: EStatus.New,
        attachments: [],
        completedDate: null,
        noteCompleted: null,
        reason: null,
        reProcessBy: null,
        logs: [],
      }
      // Results are keyed by department id, or by 0 when the work belongs to a person. An assignee
      // without a result starts as New.
      made.push(resultOf(task, work, given.results?.[person ? 0 : assignee] ?? EStatus.New))
    }
    for (const child of given.childs ?? []) add(child, work.itemCode)
  }
  for (const item of seed.items ?? []) add(item)

  const creator = named('Kiệt')
  const approver = named(seed.approver ?? 'Hà')
  // The refusal is one day old and the request two, so putting it in front keeps the newest entry
  // first.
  const refusal = seed.refusal ? [entry(EProgramme.refused, approver, daysAgo(1), null, seed.refusal)] : []
  const programme: StoredProgramme = {
    id: seed.id,
    name: seed.name,
    ...period(seed.days, seed.times),
    status: seed.status ?? EProgramme.issued,
    logs: [...refusal, entry(EProgramme.waiting, creator, daysAgo(2), null)],
    priority: seed.priority ?? null,
    typeDeployment: seed.type ?? 0,
    typeDeploymentName: programmeTypes[seed.type ?? 0]?.name,
    description: seed.about,
    channels: seed.channels ?? [],
    departmentIds: seed.stores ?? [],
    attachments: seed.file ? [paper(seed.file)] : [],
    supporter: (seed.supporters ?? []).map(name => contact(named(name))),
    creator: { ...contact(creator), zeniId: creator.zeniId },
    approver: { userName: approver.fullName, zeniId: approver.zeniId },
    works,
    confirmedBy: seed.id === 506 ? [named('Bình').zeniId] : [],
  }
  return { programme, tasks: made }
}

/**
 * Both collections expand the seeds for themselves and keep one half. The halves fit together
 * because codes and ids come from the seed alone, not from a running counter.
 */
const seeded = () => programmeSeeds().map(expand)
export const programmes = collection<StoredProgramme>(() => seeded().map(({ programme }) => programme))
export const tasks = collection<StoredTask>(() => seeded().flatMap(({ tasks }) => tasks))

export const isDeployAdmin = (me: Person) => me.roles.some(role => role === 'admin' || role === 'ta_deploy.admin')
export const isIssued = ({ status }: StoredProgramme) => status === EProgramme.issued
/**
 * Admins count as leaders, so they also see programmes that are not issued yet.
 */
const isLeader = (me: Person, { creator, approver }: StoredProgramme) =>
  isDeployAdmin(me) || [creator!.zeniId, approver!.zeniId].includes(me.zeniId)

/** Until it is issued, a programme is known to its creator and approver only. */
export const seesProgramme = (me: Person, programme: StoredProgramme) => isIssued(programme) || isLeader(me, programme)

/**
 * An unknown id and a programme out of the caller's sight give the same refusal, so the answer
 * does not reveal which it was.
 */
export function programmeFor(id: unknown, me: Person) {
  const programme = programmes.find(id)
  if (!programme || !seesProgramme(me, programme)) {
    throw new Refusal('Chương trình không tồn tại hoặc bạn không có quyền xem.')
  }
  return programme
}

export const workOf = ({ works }: StoredProgramme, itemCode: string) => works.find(work => work.itemCode === itemCode)

/**
 * The right to a task comes from its programme: sight of the programme is what is checked, not
 * whether the caller performs the task. The work is expected to exist, as expand makes both
 * together.
 */
export function taskFor(id: unknown, me: Person) {
  const task = tasks.find(id)
  if (!task) throw new Refusal('Công việc không tồn tại.')
  const programme = programmeFor(task.programmeId, me)
  return { task, programme, work: workOf(programme, task.itemCode)! }
}

/**
 * Without an itemCode it gives the tasks of all works in the programme.
 */
export const tasksOf = (programmeId: unknown, itemCode?: string) =>
  tasks.all().filter(task => isSameId(task.programmeId, programmeId) && (!itemCode || task.itemCode === itemCode))

const person = (zeniId: number) => ({ userId: zeniId, userName: personBy(zeniId)?.fullName ?? '' })

/** A work as programmes list it, with everybody who has a part in it. */
export function itemOf(programme: StoredProgramme, work: StoredWork, of = tasksOf(programme.id)): DeploymentWorkItem {
  const { type, name, itemCode, startDate, endDate, settings } = work
  return {
    type,
    name,
    itemCode,
    startDate,
    endDate,
    settings,
    assigns: of
      .filter(task => task.itemCode === itemCode)
      .map(({ id, status, departmentId, userIds }) => ({
        taskId: id,
        status,
        ...(departmentId
          ? { assignToDepartmentId: departmentId, assignToUserOfDepartment: userIds.map(person) }
          : { assignToUserId: userIds[0], assignToUserName: person(userIds[0]!).userName }),
      })),
    childs: childsOf(programme, itemCode).map(child => itemOf(programme, child, of)),
  }
}
/**
 * Without a parentCode it matches works that have none themselves, which gives the top level:
 * stages and works in their order.
 */
export const childsOf = ({ works }: StoredProgramme, parentCode?: string) =>
  works.filter(work => work.parentCode === parentCode)

export function shownProgramme(programme: StoredProgramme, me: Person): DeploymentProgram {
  // The flat works and the list of confirmations stay inside. The caller gets nested items
  // instead, and learns only whether they have confirmed themselves.
  const { works: _, confirmedBy, ...known } = programme
  // One list of tasks serves all items below. The comment token is given out only once the
  // programme is issued.
  const of = tasksOf(programme.id)
  const hasConfirmed = confirmedBy.includes(me.zeniId)
  return {
    ...known,
    items: childsOf(programme).map(work => itemOf(programme, work, of)),
    commentToken: isIssued(programme) ? `deployment-${programme.id}` : undefined,
    is_Confirm: hasConfirmed,
    is_Confirm_Seen: hasConfirmed,
  }
}

/**
 * A person's task has no department and so no manager; a store without staff gives null as well.
 */
const managerNameOf = (departmentId: number | null) =>
  departmentId === null ? null : (staffOf(departmentId)[0]?.fullName ?? null)

/** A task as one record has it. Rows of a list call its id `taskId`. */
export function shownTask(task: StoredTask, programme: StoredProgramme): DeploymentTask & { id: Id } {
  const work = workOf(programme, task.itemCode)!
  const approvers = approversOf(work).map(({ zeniId, fullName }) => ({ zeniId, fullName }))
  const { id, departmentId, userIds, status, attachments, completedDate, noteCompleted, reason, reProcessBy } = task
  // Much of the record comes from the work and the programme, so a change to them shows in all
  // their tasks. A sample is required only if the work has one and its settings ask for files. The
  // childs carry the tasks of all their assignees, not just those of this department.
  return {
    id,
    departmentId,
    status,
    attachments,
    completedDate,
    noteCompleted,
    reason,
    reProcessBy,
    logs: task.logs,
    name: work.name,
    deploymentId: programme.id,
    itemCode: task.itemCode,
    startDate: work.startDate,
    endDate: work.endDate,
    deploymentStartDate: programme.startDate,
    deploymentEndDate: programme.endDate,
    assignType: departmentId ? STORE : USER,
    assignTos: userIds.map(person),
    assignTo: userIds[0] ? { userId: userIds[0] } : null,
    storeApproveType: work.approveType,
    settings: work.settings,
    description: work.description,
    attachmentsSample: work.sample,
    attachmentsFile: work.files,
    isRequireFileSample: work.sample.length > 0 && work.settings.includes(SETTINGS.files),
    approvers,
    programApproverId: programme.approver!.zeniId,
    dept_Manager_Name: managerNameOf(departmentId),
    commentTokenByDept: `deploy-task-${id}`,
    childs: childsOf(programme, task.itemCode).map(child => itemOf(programme, child)),
    isAllowEditResultJob: true,
  }
}

/*
 * Answers the service point issue operations of the sandbox from one collection, seeded from the
 * check-lists and the rare cases. A scoring, or somebody by hand, adds issues through makeIssue;
 * the handler then sends a result, which the creator or, for a store's issue, an admin approves or
 * rejects, and a rejection leads back to the handler. These steps change the stored issue in place
 * and go into its log. Deadline and handler can be changed until the issue is Complete. Scoring
 * and approval also write to the check-lists, and the figures for the home are counted from both.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import { checkListOperations } from '../../../src/services/tasks/servicePoints/checkList.ts'
import {
  createdByHand,
  ECheckListLogAction as EAction,
  EAssignerType,
  ECriterionSetting,
  EIssueLogAction,
  EIssueStatus as EStatus,
  ETypeApplyTo,
} from '../../../src/services/tasks/servicePoints/codes.ts'
import {
  type IssueLogEntry,
  type NewIssue,
  servicePointIssueOperations as operations,
  type ServicePointIssue,
} from '../../../src/services/tasks/servicePoints/issue.ts'
import { CheckIssueIsLate } from '../../../src/services/tasks/servicePoints/issueRules.ts'
import { collection, isAmong, newId, pageOf } from '../../collection.ts'
import { departments, jobTitles, type Person, personBy } from '../../company.ts'
import { notify, ownersByLink } from '../../ic/notification.ts'
import { answer, Refusal, refuseAtFactory } from '../../service.ts'
import { now } from '../../time.ts'
import { checkLists, complete, concerning, isOpen, isWithinPeriod, logCheckList, scorable } from './checkLists.ts'
import { issueSeeds, makeIssue, type StoredIssue, violationOf, violatorsBy } from './issueSeeds.ts'
import { departmentOf, isAdmin, isGrader, mayStart } from './members.ts'
import { rareIssues } from './rareIssues.ts'

export const issues = collection<StoredIssue>(() => [...issueSeeds(checkLists.all()), ...rareIssues()])

/**
 * ownersByLink below reads the id back out of this text, so path and pattern have to change
 * together.
 */
const linkTo = (id: unknown) => `tasks/servicepoint/violate/detail/${id}`
const issueBy = (id: unknown) => {
  const issue = issues.find(id)
  if (!issue) throw new Refusal('Không tìm thấy phiếu không đạt.')
  return issue
}
ownersByLink.push(link => {
  const issue = issues.find(/servicepoint\/violate\/detail\/(\w+)/.exec(link)?.[1])
  return issue && Number(issue.assignTo)
})

/** A failure raises one issue, however often it is sent; a later scoring changes what that one says. */
function raise(given: NewIssue, me: Person) {
  const list = checkLists.find(given.checklistId)
  const known = list && issues.all().find(one => one.checklistId === list.id && one.code === given.code)
  if (known) {
    // status is left out so that a repeated scoring does not reset the progress of an issue, and
    // duration replaces the old one only if it was sent. This branch skips tell, so the handler is
    // not notified again.
    const { duration, status, ...said } = given
    const graded = personBy(list.personZeniId)
    const violation = graded ? violationOf(graded) : { violators: violatorsBy(said.violatorIds!) }
    return Object.assign(known, said, violation, duration && { duration })
  }
  return tell(issues.add(makeIssue({ id: newId(), given, me, createdAt: now(), list })), me)
}

function tell(issue: StoredIssue, me: Person) {
  if (issue.assignTo && !isSameId(issue.assignTo, me.zeniId)) {
    notify(me, [Number(issue.assignTo)], `đã tạo phiếu không đạt ${issue.issueCode}`, linkTo(issue.id), 18)
  }
  return issue
}

answer(checkListOperations.updateCheckPointAndIssues)(({ id, items, issues: raised }, me) => {
  // Those of earlier scorings come to be when somebody first asks for them, and this scoring raises its own.
  issues.all()
  // Once completed, this list would count among those that issueSeeds makes issues of. Seeding
  // afterwards would give its failures made-up courses, and raise would then find those instead of
  // adding new ones.
  const list = complete(scorable(id, me), items, me)
  for (const issue of raised) raise({ ...issue, checklistId: list.id }, me)
  const { logs, ...answered } = list
  return { data: answered }
})

answer(operations.deleteIssueAll)(({ $body }, me) => {
  for (const { checkListId, code } of $body) {
    // A pair that matches nothing is passed over, so sending the same deletion twice is no error
    // and logs nothing the second time.
    const issue = issues.all().find(one => one.checklistId === checkListId && one.code === code)
    if (!issue) continue
    issues.remove(issue.id)
    logCheckList(checkListId, EAction.DeleteIssue, me)
  }
  return { data: true }
})

answer(operations.putListIssue)(({ departmentId, issues: given, zeniId }, me) => {
  if (!mayStart(me)) throw new Refusal('Bạn không có quyền tạo phiếu không đạt.')
  const graded = personBy(zeniId)
  // A missing, zero or non-numeric departmentId falls back to the department of the graded
  // employee. This is settled before the loop, so a refusal here leaves no issue behind.
  const place = Number(departmentId) || graded?.mainPosition?.departmentId
  if (!place) throw new Refusal('Vui lòng chọn cửa hàng hoặc nhân viên.')
  for (const one of given) {
    const issue = { ...one, assignerType: createdByHand }
    tell(issues.add(makeIssue({ id: newId(), given: issue, me, createdAt: now(), departmentId: place, graded })), me)
  }
  return { data: true }
})

const withoutLogs = ({ logs, ...issue }: StoredIssue): ServicePointIssue => issue
/**
 * An absent, empty or zero filter becomes undefined; other values become text, a list such as [1,
 * 2] turning into "1,2".
 */
const csv = (value: unknown) => (value ? String(value) : undefined)

answer(operations.getListIssusePoint)(asked => {
  const found = issues.all().filter(issue => {
    const isLate = CheckIssueIsLate(issue.duration, issue.lastTimeSuccess, issue.status)
    // An issue has to pass all filters. creator and resultApproved both test createdBy, because
    // whoever raised an issue approves it; causedByIds looks at the violators as well as at
    // causedById.
    return (
      isAmong(csv(asked.typeApplyTo), issue.typeApplyTo) &&
      isAmong(csv(asked.status), issue.status) &&
      isAmong(csv(asked.processingStatus), isLate ? 1 : 2) &&
      isAmong(csv(asked.departmentIds), issue.departmentId) &&
      isAmong(csv(asked.zonesDepartmentId), departments.find(issue.departmentId)?.parentId) &&
      isAmong(csv(asked.assignTo), issue.assignTo) &&
      isAmong(csv(asked.creator), issue.createdBy) &&
      isAmong(csv(asked.resultApproved), issue.createdBy) &&
      isAmong(csv(asked.assignerType ?? asked.AssignerType), issue.assignerType) &&
      isAmong(csv(asked.causedByIds), ...(issue.violatorIds ?? []), issue.causedById) &&
      isAmong(csv(asked.templateId), issue.templateId) &&
      isAmong(csv(asked.groupId), issue.groupId) &&
      isWithinPeriod(issue.createdAt, asked.from, asked.to)
    )
  })
  // filter made a new array, so sorting it leaves the order of the collection alone.
  found.sort((one, other) => String(other.createdAt).localeCompare(String(one.createdAt)))
  return pageOf(found.map(withoutLogs), asked)
})
const ofCheckList = (id: unknown) =>
  issues
    .all()
    .filter(({ checklistId }) => isSameId(checklistId, id))
    .map(withoutLogs)
answer(operations.getCheckListIssue)(({ checkListId }) => ({ data: ofCheckList(checkListId) }))
answer(operations.getCountIssueByCheckId)(({ checkListId }) => ({ data: { total: ofCheckList(checkListId).length } }))

const isOfStore = ({ typeApplyTo }: StoredIssue) => typeApplyTo === ETypeApplyTo.Department
const approves = (issue: StoredIssue, me: Person) =>
  isSameId(issue.createdBy, me.zeniId) || (isOfStore(issue) && isAdmin(me))
/** A store's manager handles its issues beside whoever is named. */
const handlingTitles = (issue: StoredIssue, me: Person) =>
  isOfStore(issue) && departmentOf(me)?.id === issue.departmentId
    ? [{ jobtitleId: jobTitles.indexOf('Cửa hàng trưởng') + 1 }]
    : []
/**
 * The title counts only inside the issue's own department: handlingTitles is empty for the manager
 * of another store and for an issue against an employee, which leaves the named handler alone.
 */
const handles = (issue: StoredIssue, me: Person) =>
  isSameId(issue.assignTo, me.zeniId) ||
  handlingTitles(issue, me).some(({ jobtitleId }) => jobtitleId === me.mainPosition?.jobtitleId)

answer(operations.getDetailIssue)(({ id }, me) => {
  const issue = issueBy(id)
  return {
    data: {
      issue: withoutLogs(issue),
      logs: issue.logs,
      jobtitles: handlingTitles(issue, me),
      isApprover: isSameId(issue.createdBy, me.zeniId),
      isCheckPermApprove: false,
      settings: { isHandleOnlyMobile: !!checkLists.find(issue.checklistId)?.isRatingOnlyMobile },
    },
  }
})

/**
 * more comes last and may replace the defaults. The handler is read from the issue, so a change of
 * assignTo has to be made before logging.
 */
const log = (issue: StoredIssue, me: Person, more: Partial<IssueLogEntry>) =>
  issue.logs.unshift({
    id: newId(),
    action: EIssueLogAction.None,
    createdAt: now(),
    createdBy: me.zeniId,
    createdByName: me.fullName,
    assignTo: issue.assignTo ?? undefined,
    assignToName: issue.assignToName,
    ...more,
  })

answer(operations.proessingStatus)((process, me) => {
  const issue = issueBy(process.id)
  const { status } = issue
  // One operation serves both sides: WaitingForApproval brings the handler's result, and what
  // follows this block is the approver's decision.
  if (process.status === EStatus.WaitingForApproval) {
    if (status !== EStatus.New && status !== EStatus.Reject) throw new Refusal('Phiếu không còn chờ xử lý.')
    if (!handles(issue, me)) throw new Refusal('Bạn không được giao xử lý phiếu này.')
    // null is passed in place of lastTimeSuccess, so the time of an earlier, rejected result does
    // not count here.
    if (CheckIssueIsLate(issue.duration, null, status)) throw new Refusal('Đã hết hạn xử lý phiếu.')
    const { id, status: sent, ...result } = process
    // Against an employee, or for a criterion marked isPersonal, the handler may also change the
    // violators and the other fields sent; otherwise only text and pictures are taken over.
    const isPersonal = !isOfStore(issue) || issue.templateItemSettings?.includes(ECriterionSetting.isPersonal)
    const { resultDescription, evidenceAttachments } = result
    // What a store finds by itself outside a campaign, nobody has to approve.
    const isDone = issue.assignerType === EAssignerType.ServicePointStore && !issue.campaignId
    const named = { ...result, violators: violatorsBy(result.violatorIds!) }
    Object.assign(issue, isPersonal ? named : { resultDescription, evidenceAttachments }, {
      status: isDone ? EStatus.Complete : EStatus.WaitingForApproval,
      lastTimeSuccess: now(),
    })
    log(issue, me, { statusUpdate: EStatus.WaitingForApproval, resultDescription, evidenceAttachments })
    if (!isDone) notify(me, [Number(issue.createdBy)], `đã xử lý phiếu ${issue.issueCode}`, linkTo(issue.id), 18)
    return { data: { status: issue.status } }
  }
  if (status !== EStatus.WaitingForApproval) throw new Refusal('Phiếu không chờ duyệt.')
  if (!approves(issue, me)) throw new Refusal('Bạn không có quyền duyệt phiếu này.')
  // Kept in the log entry as well, because the next result overwrites both on the issue.
  const { resultDescription, evidenceAttachments } = issue
  const isRejected = process.status === EStatus.Reject
  const rejectReason = isRejected ? process.rejectReason : undefined
  // The time that comes with a rejection says when it was made. The issue is due as before.
  Object.assign(issue, { status: process.status }, isRejected ? { rejectReason } : {})
  // An approval can waive the deduction: a list at 90 with a criterion worth 5 goes to 95.
  // pointCriteria then becomes 0, so the same points cannot be added twice.
  if (!isRejected && process.isCheckNotMinusPoint) {
    const list = checkLists.find(issue.checklistId)
    if (list) list.point = (list.point ?? 0) + (issue.pointCriteria ?? 0)
    issue.pointCriteria = 0
  }
  log(issue, me, { statusUpdate: process.status, resultDescription, evidenceAttachments, rejectReason })
  const what = isRejected ? 'đã từ chối kết quả của phiếu' : 'đã duyệt phiếu'
  notify(me, [Number(issue.assignTo)], `${what} ${issue.issueCode}`, linkTo(issue.id), 18)
  return { data: { status: issue.status } }
})

function changeable(id: unknown, me: Person) {
  // Changes of deadline and handler share these checks: a Complete issue is closed to both, and
  // only those who may approve it can make them.
  const issue = issueBy(id)
  if (issue.status === EStatus.Complete) throw new Refusal('Phiếu đã hoàn tất.')
  if (!approves(issue, me)) throw new Refusal('Bạn không có quyền thay đổi phiếu này.')
  return issue
}
answer(operations.updateEndDate)(({ id, endDate }, me) => {
  const issue = changeable(id, me)
  // An unreadable endDate makes toISOString throw before the issue is changed or logged.
  issue.duration = new Date(endDate).toISOString()
  log(issue, me, { action: EIssueLogAction.ChangeDuration })
  return { data: true }
})
answer(operations.updateAssigner)(({ id, assignTo }, me) => {
  const issue = changeable(id, me)
  const handler = personBy(assignTo)
  if (!handler) throw new Refusal('Không tìm thấy nhân viên.')
  // Done before log, so that the entry names the new handler. createdBy stays, and with it who
  // approves.
  Object.assign(issue, { assignTo: handler.zeniId, assignToName: handler.fullName })
  log(issue, me, { action: EIssueLogAction.ChangeAssignTo })
  notify(me, [handler.zeniId], `đã giao cho bạn phiếu không đạt ${issue.issueCode}`, linkTo(issue.id), 18)
  return { data: true }
})

/** What the list shows first when its figure on the home is pressed. */
function firstIssues(me: Person) {
  const at = departmentOf(me)
  const ofStores = issues.all().filter(isOfStore)
  // The order of these tests decides for people with several roles: a grader gets the issues they
  // raised, finished ones included, even when also an admin.
  if (isGrader(me)) return ofStores.filter(({ createdBy }) => isSameId(createdBy, me.zeniId))
  const open = ofStores.filter(({ status }) => status !== EStatus.Complete)
  // Outside a store an admin gets the open issues of all stores and others get none. An admin who
  // works in a store gets that store's, like its staff.
  if (!at?.isStore) return isAdmin(me) ? open : []
  // Issues waiting for approval are left out, since the next step there is the approver's.
  return open.filter(one => one.departmentId === at.id && one.status !== EStatus.WaitingForApproval)
}

answer(checkListOperations.get_checklist_count)((_, me) => {
  refuseAtFactory(me)
  const lists = concerning(me)
  const done = lists.filter(({ completedDate }) => completedDate)
  // A completed list without points counts as 0 and still lowers the average. Points of 90, 85 and
  // 82 make 257 / 3, rounded to 85.67; with no completed list the average is 0 instead of NaN.
  const sum = done.reduce((points, { point = 0 }) => points + point, 0)
  return {
    data: {
      newCount: lists.filter(isOpen).length,
      doneCount: done.length,
      issueCount: firstIssues(me).length,
      averagePoint: done.length ? Math.round((sum / done.length) * 100) / 100 : 0,
    },
  }
})

/*
 * Builds the stored form of service point issues and seeds the sandbox with some that are already
 * under way. makeIssue turns a reported failure into an issue, drawing on the check-list where
 * there is one and on its other arguments and the template where there is none. issueSeeds does
 * this for the failures of completed lists and passes each to settle, which plays a course of
 * steps on the issue and its log. Ids count up from 5000 and select both course and time limit, so
 * the order of making them matters.
 */
import { serviceOrigin } from '../../../src/core/hosts.ts'
import type { Id } from '../../../src/services/hr/employee.ts'
import {
  createdByHand,
  ECriterionSetting,
  EIssueLogAction,
  EIssueStatus as EStatus,
  ETypeApplyTo,
  EViolatorType,
} from '../../../src/services/tasks/servicePoints/codes.ts'
import { isCriterion, isFailed } from '../../../src/services/tasks/servicePoints/criterionRules.ts'
import type { IssueLogEntry, NewIssue, ServicePointIssue } from '../../../src/services/tasks/servicePoints/issue.ts'
import { seedThreads } from '../../comment.ts'
import { departments, type Person, personBy } from '../../company.ts'
import { dateAgo } from '../../time.ts'
import type { StoredCheckList } from './checkListSeeds.ts'
import { inspector, managerOf } from './members.ts'
import { freshItems, templateBy } from './templates.ts'

export type StoredIssue = ServicePointIssue & { logs: IssueLogEntry[] }

type Raised = {
  id: number
  given: NewIssue
  me: Person
  createdAt: string
  list?: StoredCheckList
  /** Of an issue without a check-list. */
  departmentId?: number
  /**
   * Read only when there is no list; with one, the list's personZeniId decides.
   */
  graded?: Person
}

/** New ones count on above those that were there from the beginning. */
const codeOf = (id: number) => `KD${String((id % 1_000_000) + (id > 1_000_000 ? 10_000 : 0)).padStart(6, '0')}`

/** What the service adds to a reported failure: names, and who has to put it right. */
export function makeIssue({ id, given, me, createdAt, list, ...alone }: Raised): StoredIssue {
  const departmentId = list?.departmentId ?? alone.departmentId ?? 0
  const graded = list ? personBy(list.personZeniId) : alone.graded
  // Without a list the criterion is looked up in a fresh copy of the template, so given.templateId
  // must name the template that given.code belongs to; otherwise points and settings stay empty.
  const items = list?.items ?? freshItems(given.templateId)
  const criterion = items.find(({ code }) => code === given.code)
  const group = items.find(({ groupId, type }) => groupId === criterion?.groupId && !isCriterion({ type }))
  // managerOf needs at least one employee in the department, because the handler's id and name are
  // read below.
  const handler = graded ?? managerOf(departmentId)
  const isNotNeedApprovalIssue = !!criterion?.settings?.includes(ECriterionSetting.isNotNeedApproveIssue)
  // Order matters in this literal: given comes first so that the service's own values win, and the
  // violation of a graded person replaces whatever violators were reported.
  return {
    ...given,
    violators: violatorsBy(given.violatorIds!),
    ...(graded && violationOf(graded)),
    id,
    // Nobody would ever close what nobody has to put right.
    status: isNotNeedApprovalIssue ? EStatus.Complete : given.status,
    issueCode: codeOf(id),
    createdAt,
    createdBy: me.zeniId,
    userName: me.fullName,
    userPhone: me.phone,
    userDepartment: me.mainPosition?.departmentName,
    userJobtitle: me.mainPosition?.jobtitleName,
    assignTo: handler.zeniId,
    assignToName: handler.fullName,
    resultApprovedName: me.fullName,
    typeApplyTo: graded ? ETypeApplyTo.Employee : ETypeApplyTo.Department,
    departmentId,
    departmentName: departments.find(departmentId)?.name,
    depInGroup: [],
    templateItemName: criterion?.name ?? given.name,
    templateItemGroupName: group?.name,
    pointCriteria: criterion?.point,
    templateItemSettings: criterion?.settings ?? [],
    isNotNeedApprovalIssue,
    commentToken: `servicePointIssue-${id}`,
    logs: [],
  }
}

/** A scorer names people by their ids alone. */
export const violatorsBy = (ids: Id[] = []) =>
  ids.flatMap(id => {
    // An id that belongs to nobody is dropped, so the result can be shorter than ids.
    const { zeniId, fullName = '', mainPosition: at } = personBy(id) ?? {}
    return zeniId ? { zeniId, fullName, jobtitleName: at?.jobtitleName, departmentName: at?.departmentName } : []
  })

/** An employee who was graded is the one who failed. */
export const violationOf = ({ zeniId }: Person) => ({
  violatorType: EViolatorType.InCompany,
  violatorIds: [zeniId],
  violators: violatorsBy([zeniId]),
  causedById: zeniId,
})

export const picture = (name: string) => ({
  name: `${name}.png`,
  url: `${serviceOrigin('static')}/pictures/${name}.png`,
})
/**
 * Negative hours go back in time. A time that cannot be parsed makes toISOString throw.
 */
export const later = (time: string, hours: number) => new Date(Date.parse(time) + hours * 3_600_000).toISOString()

/** How far the issues of past scorings have come: "n" a result, "x" a rejection, "v" an approval; in turn. */
const courses = ['nv', '', 'n', 'nx', 'nxnv', 'nv', 'nxnxn', 'nv']

/** Lets an issue go its way, each step some hours after the one before. */
export function settle(issue: StoredIssue, course: string) {
  // Such an issue is Complete from the start; a course would reopen it.
  if (issue.isNotNeedApprovalIssue) return issue
  const [approver, handler] = [personBy(issue.createdBy)!, personBy(issue.assignTo)!]
  let createdAt = issue.createdAt!
  for (const [place, step] of [...course].entries()) {
    // Steps lie 1.5 hours apart: an issue made at 08:00 with the course "nxnv" gets its result at
    // 09:30, the rejection at 11:00, the new result at 12:30 and the approval at 14:00.
    createdAt = later(createdAt, 1.5)
    const by = step === 'n' ? handler : approver
    if (step === 'n') {
      issue.resultDescription = place ? 'Đã làm lại và chụp ảnh rõ hơn.' : 'Cửa hàng đã khắc phục xong.'
      issue.evidenceAttachments = place ? [picture('shop'), picture('food')] : [picture('shop')]
      issue.lastTimeSuccess = createdAt
    }
    if (step === 'x') issue.rejectReason = 'Ảnh chưa thấy rõ nơi đã khắc phục, nhờ cửa hàng chụp lại.'
    issue.status = { n: EStatus.WaitingForApproval, x: EStatus.Reject, v: EStatus.Complete }[step] ?? EStatus.New
    // Newest first, as log in issues.ts keeps them too. The entry id joins issue id and place,
    // 5003 and 1 giving 50031, which stays unique for courses of up to ten steps.
    issue.logs.unshift({
      id: issue.id * 10 + place,
      action: EIssueLogAction.None,
      statusUpdate: issue.status,
      createdAt,
      createdBy: by.zeniId,
      createdByName: by.fullName,
      assignTo: handler.zeniId,
      assignToName: handler.fullName,
      resultDescription: issue.resultDescription,
      evidenceAttachments: issue.evidenceAttachments,
      rejectReason: step === 'x' ? issue.rejectReason : undefined,
    })
  }
  return issue
}

/** One for each failure of the scorings that are already there, and two that nobody scored. */
export function issueSeeds(lists: StoredCheckList[]): StoredIssue[] {
  let id = 5000
  const scored = lists.flatMap(list =>
    list.completedDate
      ? list.items
          .filter(item => isFailed(item) && !item.settings?.includes(ECriterionSetting.isNotCreatedIssue))
          .map(item => {
            const { code, name, groupId, description, attachments, errorClassifications } = item
            const { violatorType, violatorIds, violators, causedById } = item
            const createdAt = list.completedDate!
            const isRecent = createdAt > `${dateAgo(5)}T`
            const given: NewIssue = {
              ...{ code, name, groupId, description, attachments, errorClassifications },
              ...{ violatorType, violatorIds, violators, causedById, isChangeEmployeeViolator: true },
              checklistId: list.id,
              campaignId: list.campaignId,
              templateId: list.templateId,
              assignerType: list.assignerType,
              status: EStatus.New,
              // Those of the last days can still be handled; of the others every third took too long.
              duration: later(createdAt, isRecent ? 24 * 9 : id % 3 ? 24 : 1),
            }
            // The duration above still saw the id before this increment, while courses sees the
            // one after. The first issue has 5001 % 8 = 1, hence the empty course, which leaves
            // its status as it was made. The second has 5001 % 3 = 0, so unless it is recent it
            // gets one hour and is due before its first step at 1.5 hours.
            const issue = makeIssue({ id: ++id, given, me: personBy(list.assignToId)!, createdAt, list })
            return settle(issue, courses[id % courses.length]!)
          })
      : [],
  )
  const [criterion] = freshItems(1).filter(isCriterion)
  // Runs after scored, so these two take the next ids; moving it up would shift the ids, courses
  // and time limits of the scored issues. Made 5 and 25 hours ago and due after 48, they have 43
  // and 23 hours left.
  const byHand = [211, 212].map((departmentId, place) => {
    const createdAt = later(new Date().toISOString(), -5 - place * 20)
    const given: NewIssue = {
      code: criterion!.code,
      name: criterion!.name,
      groupId: criterion!.groupId,
      description: 'Sàn trước quầy thu ngân còn ướt, khách suýt trượt.',
      attachments: [picture('shop')],
      errorClassifications: ['Sàn ướt'],
      templateId: 1,
      assignerType: createdByHand,
      status: EStatus.New,
      duration: later(createdAt, 48),
      violatorType: EViolatorType.OutCompany,
      nameEmployeeViolate: 'Nhân viên vệ sinh thuê ngoài',
      allowIssue: templateBy(1)?.allowIssue,
      type: 1,
    }
    return makeIssue({ id: ++id, given, me: inspector(), createdAt, departmentId })
  })
  return [...byHand, ...scored]
}

// The key has to equal the commentToken that makeIssue builds; 5903 is one of the rare issues.
// Seeded ids stay clear of those from 5901 on only while there are at most 900 of them.
seedThreads(() => ({
  'servicePointIssue-5903': [
    { by: 'Bình', text: 'Từ mai giờ cao điểm cửa hàng mở cả ba quầy.' },
    { by: 'Thảo', text: '↳Cảm ơn anh, nhớ gửi em lịch ca của cả hai cửa hàng.' },
  ],
}))

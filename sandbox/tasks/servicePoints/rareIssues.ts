/*
 * Makes a fixed set of unusual issues that join the seeded ones. Each entry gives its age, time
 * limit and special fields; rareIssues sends it through makeIssue as a failure the inspector found
 * at one store, lays the special fields over the result and lets settle play its course. Times are
 * reckoned from the moment of the call.
 */
import {
  EAssignerType,
  ECriterionSetting,
  EIssueStatus,
  EViolatorType,
} from '../../../src/services/tasks/servicePoints/codes.ts'
import type { IssueViolator, ServicePointIssue } from '../../../src/services/tasks/servicePoints/issue.ts'
import { people, personBy } from '../../company.ts'
import { later, makeIssue, picture, type StoredIssue, settle } from './issueSeeds.ts'
import { inspector, managerOf, staffOf } from './members.ts'

type Rare = {
  id: number
  /** Of template 3. */
  code: string
  description: string
  /** Hours ago, and those until it is due. */
  age: number
  /**
   * Counted from creation, not from now: 5902, made 30 hours ago with 8 hours allowed, was due 22
   * hours ago. Its four steps ended 24 hours ago with a rejection, so it is open and overdue.
   */
  time: number
  course?: string
  /** An employee was graded, not the store. */
  graded?: number
  more?: Partial<ServicePointIssue>
}

/**
 * Gives fewer than count where the department has fewer employees.
 */
const violatorsAt = (departmentId: number, count: number): IssueViolator[] =>
  staffOf(departmentId)
    .slice(0, count)
    .map(({ zeniId, fullName, mainPosition: at }) => ({
      zeniId,
      fullName: fullName ?? '',
      jobtitleName: at?.jobtitleName,
      departmentName: at?.departmentName,
    }))

const store = 211

/** What scorings bring only now and then. Tests and screens count on these ids. */
const rare = (): Rare[] => [
  {
    id: 5901,
    code: 'C32-1',
    description: 'Hai thu ngân dùng điện thoại khi khách đang chờ.',
    age: 3,
    time: 48,
    more: { violatorType: EViolatorType.InStore, isChangeEmployeeViolator: true },
  },
  {
    id: 5902,
    code: 'C32-1',
    description: 'Ca tối không chào khách, đã xem lại camera.',
    age: 30,
    time: 8,
    course: 'nxnx',
    more: {
      violatorType: EViolatorType.InStore,
      violators: violatorsAt(store, 3),
      violatorIds: violatorsAt(store, 3).map(({ zeniId }) => zeniId),
      isChangeEmployeeViolator: false,
    },
  },
  {
    id: 5903,
    code: 'C32-2',
    description: 'Giờ cao điểm cả hai cửa hàng chỉ mở một quầy thu ngân.',
    age: 20,
    time: 72,
    course: 'n',
    more: {
      departmentName: 'Nhóm trung tâm',
      depInGroup: [{ department_Name: 'Cửa hàng Lê Lợi' }, { department_Name: 'Cửa hàng Phan Xích Long' }],
      errorClassifications: ['Thiếu người', 'Quầy đóng'],
    },
  },
  {
    id: 5904,
    code: 'C32-3',
    description: 'Ghế cho khách lớn tuổi đang được sửa, tuần sau có lại.',
    age: 26,
    time: 48,
    more: {
      status: EIssueStatus.Complete,
      isNotNeedApprovalIssue: true,
      templateItemSettings: [ECriterionSetting.isNotNeedApproveIssue],
    },
  },
  {
    id: 5905,
    code: 'C32-1',
    description: 'Chưa cảm ơn khách khi trả lại tiền thừa.',
    age: 6,
    time: 48,
    graded: managerOf(store).zeniId,
  },
  {
    id: 5906,
    code: 'C32-1',
    description: 'Nói chuyện riêng khi khách hỏi hàng.',
    age: 28,
    time: 72,
    course: 'n',
    graded: people.all()[0]!.zeniId,
  },
]

export const rareIssues = (): StoredIssue[] =>
  rare().map(({ id, code, description, age, time, course = '', graded, more }) => {
    const createdAt = later(new Date().toISOString(), -age)
    const given = {
      code,
      description,
      attachments: [picture('shop')],
      templateId: 3,
      assignerType: EAssignerType.ServicePointQC,
      status: 1,
      duration: later(createdAt, time),
    }
    // Without graded the issue is against the store and its manager handles it; with graded, that
    // employee does.
    const place = { departmentId: store, graded: personBy(graded) }
    const issue = makeIssue({ id, given, me: inspector(), createdAt, ...place })
    // more goes on before settle: the flag of 5904 then makes settle return early, and the status
    // a course ends with is not overwritten. Violators given in more likewise replace those that
    // makeIssue filled in.
    return settle(Object.assign(issue, more), course)
  })

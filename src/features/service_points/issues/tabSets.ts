import { EIssueStatus, EIssueTabTypeEmployee, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'

export type IssueTab = {
  key: string
  title: string
  /** One of `EIssueTabTypeEmployee`: each of those tabs begins with a filter of its own. */
  kind?: number
  /** What the tab lists, whatever the filter says: these statuses … */
  statuses?: number[]
  /** … and only issues in which the user has this part … */
  mine?: 'creator' | 'resultApproved' | 'assignTo'
  /** … or which concern the store where the user works. */
  isOfOwnStore?: true
}

const { New, WaitingForApproval, Reject, Complete } = EIssueStatus
const all: IssueTab = { key: 'all', title: 'Tất cả' }
const pending = { key: 'pending', title: 'Chờ duyệt', statuses: [WaitingForApproval] }

/** For those who grade, for the staff of a store, and for everybody else. */
const storeTabs: Record<'member' | 'memberStore' | 'other', IssueTab[]> = {
  member: [{ key: 'creator', title: 'Tôi tạo', mine: 'creator' }, { ...pending, mine: 'resultApproved' }, all],
  memberStore: [
    { key: 'handle', title: 'Cần xử lý', statuses: [New, Reject], isOfOwnStore: true },
    { ...pending, isOfOwnStore: true },
    all,
  ],
  other: [
    { key: 'unComplete', title: 'Chưa hoàn tất', statuses: [New, WaitingForApproval, Reject] },
    { key: 'complete', title: 'Đã hoàn tất', statuses: [Complete] },
    all,
  ],
}

const { NeedApproval, AssignTo, All } = EIssueTabTypeEmployee
const employeeTabs: IssueTab[] = [
  { key: 'needApproval', title: 'Cần duyệt', kind: NeedApproval, mine: 'resultApproved' },
  { key: 'assignTo', title: 'Cần xử lý', kind: AssignTo, mine: 'assignTo' },
]

export type Viewer = { isGrader: boolean; hasStore: boolean /** Sees the issues of all stores. */; seesAll: boolean }

export function tabsFor(typeApplyTo: number, { isGrader, hasStore, seesAll }: Viewer): IssueTab[] {
  if (typeApplyTo === ETypeApplyTo.Employee) return seesAll ? [...employeeTabs, { ...all, kind: All }] : employeeTabs
  return storeTabs[isGrader ? 'member' : hasStore ? 'memberStore' : 'other']
}

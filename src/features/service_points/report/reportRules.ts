import { isSameId } from '@/core/isSameId'
import { rounded } from '@/core/text/rounded'
import { type DateValue, dayjs } from '@/core/time/day'
import { EAssignerType } from '@/services/tasks/servicePoints/codes'
import type { ReportFilter, ReportIssues, ReportOverview, StoreRank } from '@/services/tasks/servicePoints/report'
import type { TicketEntity } from '@/services/tasks/ticketDepartment'

export const LIST_INFO_REPORT = [
  { icon: 'calendar_date', title: 'Kiểm tra theo kỳ', keyValue: EAssignerType.ServicePointQC },
  { icon: 'line_chart_up_01', title: 'Chấm điểm chủ động', keyValue: EAssignerType.ServicePointOnDemand },
  { icon: 'building_02', title: 'Cửa hàng tự đánh giá', keyValue: EAssignerType.ServicePointStore },
] as const

export const STATUS_ARRAY_ISSUE: { title: string; color: string; keyValue: keyof ReportIssues }[] = [
  { title: 'Chưa hoàn tất', color: '#5494FF', keyValue: 'totalIssueYetComplete' },
  { title: 'Hoàn tất đúng hạn', color: '#30C894', keyValue: 'totalIssueCompletedOnTime' },
  { title: 'Hoàn tất trễ hạn', color: '#FC625D', keyValue: 'totalIssueLateComplete' },
]

/** How the report wants the ends of its period, to the second. */
export const formatTimeFilter = (time: DateValue) => dayjs(time).utc().format('YYYY-MM-DDTHH:mm:ss[Z]')

/** What the report begins with: the last month of the user's own store, or of the first one they may see. */
export function firstFilter(stores: TicketEntity[], own: number[], now: DateValue = new Date()): ReportFilter {
  const isOwn = ({ department_Id }: TicketEntity) => own.some(id => isSameId(id, department_Id))
  return {
    departmentIds: String((stores.find(isOwn) ?? stores[0])?.department_Id ?? ''),
    from: formatTimeFilter(dayjs(now).subtract(1, 'month').startOf('day')),
    to: formatTimeFilter(dayjs(now).endOf('day')),
    templateIds: '',
  }
}

export const idsIn = (ids: string) => ids.split(',').filter(Boolean)

/** How many check-lists there are, and what they brought on average. */
export function scoreOf(entries: ReportOverview[]) {
  const sum = (field: 'total' | 'totalPoint') => entries.reduce((all, entry) => all + (entry[field] || 0), 0)
  const total = sum('total')
  return { total, average: total ? rounded(sum('totalPoint') / total, 1) : 0 }
}

export const calculatePercent = (part: number, whole: number) => (part && whole ? rounded((part / whole) * 100, 1) : 0)

/** The place of a store in the country. One that wasn't graded has none, and without any score there is no ranking. */
export function rankOf(listRank: StoreRank[], departmentId: string) {
  const index = listRank.findIndex(store => isSameId(store.departmentId, departmentId) && store.avgPoint !== '-')
  return index < 0 ? undefined : index + 1
}
export const hasRanking = ([first]: StoreRank[]) => !!first && first.avgPoint !== '-'

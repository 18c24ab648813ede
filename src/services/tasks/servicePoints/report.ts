import { get, gives } from '../../transport/operation.ts'

/** Of one store; no templates mean all. */
export type ReportFilter = { departmentIds: string; from: string; to: string; templateIds: string }

/** Check-lists that were scored, by how they came about. */
export type ReportOverview = { _id: { assignerType: number } | null; total: number; totalPoint: number }

/** `avgPoint` is "-" for a store that wasn't graded. */
export type StoreRank = { departmentId: number; departmentName?: string; areaName?: string; avgPoint: number | '-' }

export type ReportIssues = {
  totalIssueYetComplete: number
  totalIssueCompletedOnTime: number
  totalIssueLateComplete: number
}

export const servicePointReportOperations = {
  getReportOverview: get(
    'tasks',
    '/report/getReportOverview',
    (filter: ReportFilter) => filter,
    gives<{ data: ReportOverview[] }>,
  ),
  /** All stores of the country, the best first. */
  getReportRank: get(
    'tasks',
    '/report/getReportRank',
    ({ from, to, templateIds }: ReportFilter) => ({ from, to, templateIds }),
    gives<{ data: StoreRank[] }>,
  ),
  getReportIssues: get(
    'tasks',
    '/report/getReportIssues',
    (filter: ReportFilter) => filter,
    gives<{ data: ReportIssues }>,
  ),
}

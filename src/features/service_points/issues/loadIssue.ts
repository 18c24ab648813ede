import { dataOf, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
import { placesOf } from '@/services/files/attachment'
import type { Id } from '@/services/hr/employee'
import { VelmoraTask } from '@/services/tasks'
import type { IssueDetail, IssueLogEntry, ServicePointIssue } from '@/services/tasks/servicePoints/issue'

/** What the page of an issue can't do without. */
export type OpenIssue = IssueDetail & { issue: ServicePointIssue; logs: IssueLogEntry[] }

export async function loadIssue(id: Id): Promise<{ data: OpenIssue }> {
  const { issue, logs, ...more } = dataOf(await VelmoraTask.getDetailIssue(id))
  if (!issue) throw new ServiceFailure('Không tìm thấy phiếu không đạt.', 404)
  return { data: { ...more, issue, logs: logs ?? [] } }
}

/** The handler's result, and what became of it. */
export const handlingOf = ({ status, lastTimeSuccess, resultDescription, evidenceAttachments }: ServicePointIssue) => [
  ...[status, lastTimeSuccess, resultDescription],
  placesOf(evidenceAttachments),
]

/** Fails when somebody else has changed this part of the issue. */
export const issueStillAs = (issue: ServicePointIssue, part: (issue: ServicePointIssue) => unknown[]) =>
  stillAs(
    issue,
    loadIssue(issue.id).then(({ data }) => ({ data: data.issue })),
    part,
  )

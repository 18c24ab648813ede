import { dataOf, ServiceFailure } from '@/core/load/result'
import { stillAs } from '@/core/load/stillAs'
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

/** Fails when somebody else has taken the issue a step further, or has changed `more` of it. */
export const issueStillAs = (issue: ServicePointIssue, ...more: ('duration' | 'assignTo' | 'description')[]) =>
  stillAs(
    issue,
    loadIssue(issue.id).then(({ data }) => ({ data: data.issue })),
    now => [
      ...[now.status, now.lastTimeSuccess, now.resultDescription, ...more.map(field => now[field])],
      now.evidenceAttachments?.map(({ url }) => url),
    ],
  )

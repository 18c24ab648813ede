import { type AttachmentItem, placesOf } from '@/services/files/attachment'
import { ECriterionSetting, EIssueStatus, ETypeApplyTo } from '@/services/tasks/servicePoints/codes'
import type { IssueProcess, ServicePointIssue, Violation } from '@/services/tasks/servicePoints/issue'
import { hasViolator } from '../shared/violators'

const isPersonal = ({ templateItemSettings }: ServicePointIssue) =>
  !!templateItemSettings?.includes(ECriterionSetting.isPersonal)

/** Who broke the rule is asked in stores. An employee's own issue knows it. */
export const hasViolatorBlock = (issue: ServicePointIssue) =>
  isPersonal(issue) && issue.typeApplyTo === ETypeApplyTo.Department

/** A violator is needed only where the handler can name one. */
export const canSend = (issue: ServicePointIssue, media: unknown[], violation: Violation) =>
  media.length > 0 && (!hasViolatorBlock(issue) || !issue.isChangeEmployeeViolator || hasViolator(violation))

export function resultOf(
  issue: ServicePointIssue,
  evidenceAttachments: AttachmentItem[],
  resultDescription: string,
  { violatorType, causedById, violatorIds, nameEmployeeViolate }: Violation,
): IssueProcess {
  return {
    evidenceAttachments,
    status: EIssueStatus.WaitingForApproval,
    resultDescription,
    id: issue.id,
    ...(isPersonal(issue) ? { violatorType, causedById, violatorIds, nameEmployeeViolate } : { causedById: null }),
  }
}

/** The issue has the result that was sent with these files: no two uploads get the same address. */
export const hasArrived = (sent: AttachmentItem[], { evidenceAttachments }: ServicePointIssue) =>
  placesOf(sent).join() === placesOf(evidenceAttachments).join()

/*
 * Holds the rules for an issue entered by hand, as pure functions over an IssueDraft. A form
 * starts from emptyIssue and passes each edit through changeIssue, which returns a new draft
 * without the parts that no longer fit. canCreate tells whether the draft is complete, and issueOf
 * turns it into the record to send, with the deadline worked out at that moment.
 */
import type { MediaItem } from '@/kit/media/mediaItem'
import type { AttachmentItem } from '@/services/files/attachment'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { createdByHand, EIssueStatus, ETypeApplyTo, EViolatorType } from '@/services/tasks/servicePoints/codes'
import { criterionFlags, evidenceRules } from '@/services/tasks/servicePoints/criterionRules'
import type { NewIssue, Violation } from '@/services/tasks/servicePoints/issue'
import { CheckIssueIsLate, getTimeLine } from '@/services/tasks/servicePoints/issueRules'
import type { CheckListTemplate, GradedEmployee } from '@/services/tasks/servicePoints/template'
import { twoHours } from '../evidence/deadlines'
import { checkRuleRequireNote } from '../evidence/evidence'
import type { DeadlineChoice } from '../evidence/feature'
import type { TypeApplyTo } from '../shared/lastChoice'
import { changeViolators, hasViolator, noViolators } from '../shared/violators'

/** What the user enters for an issue that no scoring has raised. */
export type IssueDraft = {
  typeApplyTo: TypeApplyTo
  template?: CheckListTemplate
  store?: { id: number; name: string }
  criterion?: CheckListItem
  errorClassifications: string[]
  files: MediaItem[]
  content: string
  deadline: DeadlineChoice
  violation: Violation
}

export const emptyIssue: IssueDraft = {
  typeApplyTo: ETypeApplyTo.Department,
  errorClassifications: [],
  files: [],
  content: '',
  deadline: twoHours,
  violation: noViolators,
}

/**
 * The part of a draft that belongs to its criterion. Photos, content and deadline are not in it,
 * so they survive a change of template or criterion.
 */
const ofCriterion = { errorClassifications: [], violation: noViolators }

/** What hangs on a choice goes with it: the criteria on the template, the classes of error on the criterion. */
export function changeIssue(draft: IssueDraft, change: Partial<IssueDraft>): IssueDraft {
  // Each list brings new records of the same things.
  const namesOf = ({ typeApplyTo, template, store, criterion }: Partial<IssueDraft>) => ({
    ...{ typeApplyTo, template: template?.id, store: store?.id, criterion: criterion?.code },
  })
  // A field counts as changed only if the change names it and its id or code differs. Store 211 in
  // a fresh record is the same store; an explicit undefined in place of 211 is a change.
  const isOther = (name: keyof ReturnType<typeof namesOf>) =>
    name in change && namesOf(change)[name] !== namesOf(draft)[name]
  // The checks run from the widest choice to the narrowest, and the first that applies resets all
  // that depends on it. The change is spread last, so a template and criterion given together are
  // both kept.
  if (isOther('typeApplyTo')) return { ...draft, ...ofCriterion, template: undefined, criterion: undefined, ...change }
  if (isOther('template')) return { ...draft, ...ofCriterion, criterion: undefined, ...change }
  if (isOther('criterion')) return { ...draft, ...ofCriterion, ...change }
  // Violators are dropped with the store only if they are of the InStore type; other types do not
  // depend on which store it is.
  const leavesStaff = isOther('store') && draft.violation.violatorType === EViolatorType.InStore
  const violation = leavesStaff
    ? changeViolators(draft.violation, { picked: [], isManyViolator: false })
    : draft.violation
  return { ...draft, violation, ...change }
}

export const asksViolator = ({ typeApplyTo, criterion }: IssueDraft) =>
  typeApplyTo === ETypeApplyTo.Department && !!criterion && criterionFlags(criterion).isPersonal

export const needsContent = ({ criterion }: IssueDraft) =>
  !!criterion && checkRuleRequireNote(criterion.issues, evidenceRules(null, criterion.settings).isCheckNote)

/**
 * The employee is no part of the draft, so a draft of the Employee kind needs it as the second
 * argument.
 */
export function canCreate(draft: IssueDraft, employee?: GradedEmployee) {
  const { typeApplyTo, template, store, criterion, errorClassifications, files, content, violation } = draft
  const isFor = typeApplyTo === ETypeApplyTo.Department ? store : employee
  if (!isFor || !template || !criterion || !files.length) return false
  // Classes of error are required only where the criterion offers some; with none on offer an
  // empty choice passes this check.
  if (criterion.issues?.length && !errorClassifications.length) return false
  // Content of spaces alone counts as empty.
  if (needsContent(draft) && !content.trim()) return false
  // A violator is needed only for a personal criterion in a store, and isChangeEmployeeViolator
  // stands in for a named one.
  return !asksViolator(draft) || !!violation.isChangeEmployeeViolator || hasViolator(violation)
}

/** The picked deadline has passed since. What nobody has to handle has none. */
export const isDeadlinePast = ({ criterion, deadline }: IssueDraft) =>
  !(criterion && criterionFlags(criterion).isWithoutHandling) &&
  CheckIssueIsLate(getTimeLine(deadline.typeTime, deadline.value), null, EIssueStatus.New)

/** As it is sent: the deadline counts from now, not from when it was chosen. */
export const issueOf = (draft: IssueDraft, attachments: AttachmentItem[]): NewIssue => {
  // The draft's files are not read here: the attachments come as an argument of their own, in the
  // form the service takes.
  const { template, criterion, deadline, content, errorClassifications, violation } = draft
  const { violatorType, causedById, violatorIds, nameEmployeeViolate, isChangeEmployeeViolator } = violation
  return {
    allowIssue: template?.allowIssue,
    assignerType: createdByHand,
    attachments,
    code: criterion?.code ?? '',
    description: content,
    duration: getTimeLine(deadline.typeTime, deadline.value),
    groupId: criterion?.groupId,
    name: criterion?.name,
    status: EIssueStatus.New,
    templateId: template?.id,
    type: 1,
    errorClassifications,
    ...{ violatorType, causedById, violatorIds, nameEmployeeViolate, isChangeEmployeeViolator },
  }
}

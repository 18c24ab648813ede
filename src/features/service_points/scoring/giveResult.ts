import { open } from '@/navigation/navigate'
import type { CheckList, CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { EAssignerType, EIssueStatus } from '@/services/tasks/servicePoints/codes'
import { criterionFlags, evidenceRules } from '@/services/tasks/servicePoints/criterionRules'
import { CheckIssueIsLate } from '@/services/tasks/servicePoints/issueRules'
import { isDeadlineFixed } from '../evidence/evidence'
import { earlierEvidence, isPass, isScale, markAtOnce, markWithEvidence, resultOf } from './results'
import { submissionOf } from './scoring'
import type { ScoringSession } from './session'

/** What the check-list says about the evidence of all its criteria. */
const commonRules = (checkList: CheckList) => ({
  typeApplyTo: checkList.typeApplyTo,
  departmentId: checkList.departmentId,
  isRatingOnlyMobile: checkList.isRatingOnlyMobile,
  scheduleDurationDateExpired: checkList.scheduleDurationDateExpired,
  scheduleIsAutoTimeHandleViolate: checkList.scheduleIsAutoTimeHandleViolate,
  // A store that grades itself, outside a campaign, sets itself no deadlines.
  isRuleShowBox:
    checkList.assignerType === EAssignerType.ServicePointStore && !checkList.campaignId && !checkList.scheduleId,
})

const rulesOf = (session: ScoringSession, item: CheckListItem) =>
  evidenceRules(session.read().dataDetail.templateSettings, item.settings)

/** Changes the evidence of the result that a criterion has; nothing if that result needs none. */
export function evidenceEditor(session: ScoringSession, item: CheckListItem) {
  const result = resultOf(item)
  if (!result || markAtOnce(item, result, rulesOf(session, item))) return undefined
  return () => giveResult(session, item.code, result)
}

/** A failed criterion whose deadline has passed since it was chosen, where the scorer may choose another. */
export function withPastDeadline(session: ScoringSession) {
  const scoring = session.read()
  const common = commonRules(scoring.dataDetail)
  if (common.isRuleShowBox || isDeadlineFixed(common)) return undefined
  const late = submissionOf(scoring).issues.filter(({ duration }) => CheckIssueIsLate(duration, null, EIssueStatus.New))
  return scoring.items.find(
    item => !criterionFlags(item).isWithoutHandling && late.some(({ code }) => code === item.code),
  )
}

/** The user has chosen a result. It is taken at once, or after the sheet has asked for what belongs to it. */
export function giveResult(session: ScoringSession, code: string, value: number) {
  const item = session.item(code)
  if (!item) return
  const { dataDetail } = session.read()
  const rules = rulesOf(session, item)
  const mark = markAtOnce(item, value, rules)
  if (mark) return session.mark(mark)
  open('DetailMarkTarget', {
    ...commonRules(dataDetail),
    ...rules,
    data: item,
    status: isPass(item, value) ? 1 : 2,
    valueCheck: value,
    ...(isScale(item) && { linearScale: value }),
    dataDefaul: earlierEvidence(resultOf(item) === value ? item : (session.itemWith(code, value) ?? item)),
    getMarkData(draft) {
      const evidenced = markWithEvidence(item, value, draft, rules)
      if (evidenced) session.mark(evidenced)
    },
  })
}

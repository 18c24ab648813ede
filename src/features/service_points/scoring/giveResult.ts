import { open } from '@/navigation/navigate'
import type { CheckList } from '@/services/tasks/servicePoints/checkList'
import { EAssignerType } from '@/services/tasks/servicePoints/codes'
import { evidenceRules } from '@/services/tasks/servicePoints/criterionRules'
import { earlierEvidence, isPass, isScale, markAtOnce, markWithEvidence } from './results'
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

/** The user has chosen a result. It is taken at once, or after the sheet has asked for what belongs to it. */
export function giveResult(session: ScoringSession, code: string, value: number) {
  const item = session.item(code)
  if (!item) return
  const { dataDetail } = session.read()
  const rules = evidenceRules(dataDetail.templateSettings, item.settings)
  const mark = markAtOnce(item, value, rules)
  if (mark) return session.mark(mark)
  open('DetailMarkTarget', {
    ...commonRules(dataDetail),
    ...rules,
    data: item,
    status: isPass(item, value) ? 1 : 2,
    valueCheck: value,
    ...(isScale(item) && { linearScale: value }),
    dataDefaul: earlierEvidence(item, value),
    getMarkData(draft) {
      const evidenced = markWithEvidence(item, value, draft, rules)
      if (evidenced) session.mark(evidenced)
    },
  })
}

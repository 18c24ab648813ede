import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { EPointType } from '@/services/tasks/servicePoints/codes'
import { criterionFlags, type evidenceRules } from '@/services/tasks/servicePoints/criterionRules'
import { getTimeLine } from '@/services/tasks/servicePoints/issueRules'
import type { CriterionEvidenceDraft, EarlierEvidence } from '../evidence/feature'
import { noViolators } from '../shared/violators'
import type { Mark } from './scoring'

type Rules = ReturnType<typeof evidenceRules>

export const isScale = ({ typePoint }: CheckListItem) => typePoint === EPointType.scale

/** The result that a criterion has: 1 passed, 2 failed, on a scale the `stt` of its step; 0 none. */
export function resultOf(item: CheckListItem) {
  if (isScale(item)) return item.actualPointSetting?.stt ?? 0
  return item.isCheck == null ? 0 : item.isCheck ? 1 : 2
}

/** Whether a result counts as passed: on a scale the step says so. */
export const isPass = (item: CheckListItem, value: number) =>
  isScale(item) ? !!item.settingPoints?.find(({ stt }) => stt === value)?.isCheckAchieved : value === 1

/** The mark for a result that needs nothing more. Otherwise the sheet asks for its evidence first. */
export function markAtOnce(item: CheckListItem, value: number, { isPicture }: Rules): Mark | undefined {
  const hasPassed = isPass(item, value)
  // Without an issue nobody asks why it failed. On a scale no step needs evidence then.
  const isExcused = criterionFlags(item).isWithoutIssue && (isScale(item) || !hasPassed)
  if (!isExcused && (isPicture || !hasPassed)) return undefined
  // What proved the other result would say the opposite of this one.
  const bare = { ...item, ...noViolators, description: '', attachments: [], errorClassifications: [] }
  return { status: value, item: resultOf(item) === value ? item : bare }
}

/** What was given for the result that the criterion has. */
export const earlierEvidence = (item: CheckListItem): EarlierEvidence => {
  const { attachments, description = '', timeLine, typeTime, errorClassifications } = item
  const { isChangeEmployeeViolator, violatorIds, violators, violatorType, nameEmployeeViolate, causedById } = item
  return {
    ...{ attachments, valueReadson: description, timeLine, typeTime, errorClassifications },
    ...{ isChangeEmployeeViolator, violatorIds, violators, violatorType, nameEmployeeViolate, causedById },
    statusDefaul: resultOf(item),
    ...(isScale(item) && { linearScale: resultOf(item) }),
  }
}

/** The mark with what the sheet brought; none if the result still lacks its evidence. */
export function markWithEvidence(
  item: CheckListItem,
  value: number,
  draft: CriterionEvidenceDraft,
  { isPicture, isRequiredPicture, isCheckNote }: Rules,
): Mark | undefined {
  const { node, valueCheck, attachments, ...given } = draft
  const hasPassed = isPass(item, value)
  const isExplained = !!node || !!given.errorClassifications.length
  const hasEvidence =
    attachments.length > 0 ||
    (isPicture && ((isExplained && (hasPassed || isScale(item))) || (!isRequiredPicture && !isCheckNote)))
  if (!hasEvidence && (isPicture || !hasPassed)) return undefined
  return {
    status: value,
    item: {
      ...item,
      ...given,
      // Also when the sheet was opened once more for something else.
      isChangeTime: given.isChangeTime || item.isChangeTime,
      description: node,
      attachments: hasPassed && !isPicture ? [] : attachments,
      duration: getTimeLine(given.typeTime, given.timeLine),
    },
  }
}

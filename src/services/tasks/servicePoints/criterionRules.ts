import type { CheckListItem } from './checkList.ts'
import { ECriterionSetting, EEvidenceSetting, EItemType, EPointType } from './codes.ts'

type Result = Pick<CheckListItem, 'typePoint' | 'isCheck' | 'actualPointSetting'>

export const isCriterion = ({ type }: Pick<CheckListItem, 'type'>) => type === EItemType.criterion
export const isShown = (item: Pick<CheckListItem, 'type'>) => item.type === EItemType.section || isCriterion(item)

export const isScored = ({ isCheck, actualPointSetting }: Result) => isCheck != null || !!actualPointSetting
/** On a scale it can have been scored, brought points, and failed all the same. */
export const isFailed = ({ isCheck, actualPointSetting }: Result) =>
  isCheck === false || (!!actualPointSetting && !actualPointSetting.isCheckAchieved)
export const isPassed = ({ typePoint, isCheck, actualPointSetting }: Result) =>
  typePoint === EPointType.scale
    ? !!actualPointSetting?.isCheckAchieved
    : typePoint === EPointType.passOrFail && !!isCheck

/** What a criterion's settings say about it. */
export function criterionFlags({ settings }: Pick<CheckListItem, 'settings'>) {
  const has = (flag: string) => !!settings?.includes(flag)
  return {
    isCritical: has(ECriterionSetting.isCritical),
    isCriticalAll: has(ECriterionSetting.isCriticalAll),
    isPersonal: has(ECriterionSetting.isPersonal),
    isWithoutIssue: has(ECriterionSetting.isNotCreatedIssue),
    /** Its issue is only a record. */
    isWithoutHandling: has(ECriterionSetting.isNotNeedApproveIssue),
    isShowCommonIssues: has(ECriterionSetting.isShowCommonIssues),
  }
}

/**
 * What has to come with a criterion's result. A template that takes pictures decides alone; one that requires them
 * without taking any switches them off.
 */
export function evidenceRules(template?: string[] | null, settings?: string[] | null) {
  const { isCheckPicture, isRequiredPicture, isRequiredDescription } = EEvidenceSetting
  const all = (flag: string) => !!template?.includes(flag)
  const own = (flag: string) => !!settings?.includes(flag)
  if (all(isCheckPicture)) {
    return { isPicture: true, isRequiredPicture: all(isRequiredPicture), isCheckNote: all(isRequiredDescription) }
  }
  return {
    isPicture: !all(isRequiredPicture) && own(isCheckPicture),
    isRequiredPicture: own(isRequiredPicture),
    isCheckNote: all(isRequiredDescription) || own(isRequiredDescription),
  }
}

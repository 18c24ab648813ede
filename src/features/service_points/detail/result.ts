import { rounded } from '@/core/text/rounded'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { EPointType } from '@/services/tasks/servicePoints/codes'
import { earnedBy, mostOf } from '@/services/tasks/servicePoints/points'

type Result = Pick<CheckListItem, 'typePoint' | 'isCheck' | 'actualPointSetting' | 'settingPoints'>

/** "Đạt", or on a scale the step of how many: "3/5". Nothing before it was scored. */
export function resultOf({ typePoint, isCheck, actualPointSetting, settingPoints }: Result) {
  if (typePoint === EPointType.scale) {
    if (!actualPointSetting) return undefined
    const { stt, isCheckAchieved } = actualPointSetting
    return {
      text: `${stt}/${Math.max(stt, ...(settingPoints ?? []).map(step => step.stt))}`,
      isAchieved: isCheckAchieved,
    }
  }
  if (typePoint !== EPointType.passOrFail || isCheck == null) return undefined
  return { text: isCheck ? 'Đạt' : 'Không đạt', isAchieved: isCheck }
}

/** What it brought, and the most it can bring: "7.5/10 điểm". */
export function pointsOf(item: CheckListItem) {
  const most = item.typePoint === EPointType.scale ? mostOf(item) : item.point
  return `${rounded(earnedBy(item))}/${rounded(most)} điểm`
}

import type { CheckListItem } from './checkList.ts'
import { EItemType, EPointType } from './codes.ts'
import { criterionFlags, isCriterion, isFailed, isPassed, isShown } from './criterionRules.ts'

/** `idGroupItem` is the same for a section and its criteria: a failed critical one takes the points of them all. */
export type GroupedItem = CheckListItem & { idGroupItem: string }

/** What is shown and scored, each with its section. Criteria before the first section form one of their own. */
export function withSections(items: CheckListItem[]): GroupedItem[] {
  let key = ''
  return items.flatMap((item, index) => {
    if (!isShown(item)) return []
    if (item.type === EItemType.section || !key) key = `${index}${item.type}`
    return { ...item, idGroupItem: key }
  })
}

/** What the result of one element brings, and its step of the scale with the points that count. */
function pointsOf(item: GroupedItem, isZeroed: boolean): Pick<CheckListItem, 'actualPoint' | 'actualPointSetting'> {
  const { type, typePoint, actualPoint, actualPointSetting: chosen } = item
  if (type === EItemType.section) return { actualPoint: isZeroed ? 0 : actualPoint, actualPointSetting: chosen }
  if (typePoint !== EPointType.scale) {
    const isKnown = item.isCheck != null
    return {
      actualPoint: isZeroed || item.isCheck === false ? 0 : isKnown ? item.point : actualPoint,
      actualPointSetting: chosen,
    }
  }
  if (!chosen) return { actualPoint: isZeroed ? 0 : actualPoint, actualPointSetting: chosen }
  // A step that lost its points gets them back from the scale.
  const step = item.settingPoints?.find(({ stt }) => stt === chosen.stt) ?? chosen
  const point = isZeroed ? 0 : step.point
  return {
    actualPoint: isFailed(item) ? 0 : point,
    actualPointSetting: point === chosen.point ? chosen : { ...step, point },
  }
}

/** The points of every element after a result has changed. Whatever keeps its points stays the same object. */
export function withPoints(items: GroupedItem[]): GroupedItem[] {
  const failed = items.filter(isFailed)
  const isAllZeroed = failed.some(item => criterionFlags(item).isCriticalAll)
  const zeroed = new Set(failed.filter(item => criterionFlags(item).isCritical).map(({ idGroupItem }) => idGroupItem))
  return items.map(item => {
    const points = pointsOf(item, isAllZeroed || zeroed.has(item.idGroupItem))
    const isSame = points.actualPoint === item.actualPoint && points.actualPointSetting === item.actualPointSetting
    return isSame ? item : { ...item, ...points }
  })
}

/** What a result brought. A step of a scale counts even if it isn't an achieved one. */
export const earnedBy = ({
  typePoint,
  actualPoint,
  actualPointSetting,
}: Pick<CheckListItem, 'typePoint' | 'actualPoint' | 'actualPointSetting'>) =>
  (typePoint === EPointType.scale ? actualPointSetting?.point : actualPoint) ?? 0

/** The running total. Sections may have points too, but bring none. */
export const countPoint = (items: CheckListItem[]) =>
  items
    .filter(item => isCriterion(item) && (item.typePoint === EPointType.scale || isPassed(item)))
    .reduce((sum, item) => sum + earnedBy(item), 0)

/** The most that a scale can bring. */
export const mostOf = ({ settingPoints }: Pick<CheckListItem, 'settingPoints'>) =>
  Math.max(0, ...(settingPoints ?? []).map(({ point = 0 }) => point))

/** The most that a check-list can bring. */
export const maximumOf = (items: CheckListItem[]) =>
  items.reduce((sum, item) => {
    if (!isCriterion(item) || item.typePoint === EPointType.uncounted) return sum
    return sum + (item.typePoint === EPointType.scale ? mostOf(item) : (item.point ?? 0))
  }, 0)

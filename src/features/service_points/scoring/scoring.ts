import { rounded } from '@/core/text/rounded'
import type { CheckList, CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { EIssueStatus, EItemType, EPointType, isAutoCheck } from '@/services/tasks/servicePoints/codes'
import { criterionFlags, isCriterion, isFailed, isScored } from '@/services/tasks/servicePoints/criterionRules'
import type { NewIssue } from '@/services/tasks/servicePoints/issue'
import { getTimeLine } from '@/services/tasks/servicePoints/issueRules'
import {
  countPoint,
  type GroupedItem,
  maximumOf,
  withPoints,
  withSections,
} from '@/services/tasks/servicePoints/points'

/** A check-list while somebody scores it. */
export type Scoring = {
  /** As it was loaded, without its criteria. */
  dataDetail: CheckList
  /** Its sections and criteria with their results. */
  items: GroupedItem[]
  /** Codes of the criteria that had failed when it was loaded: they have issues already. */
  failedBefore: string[]
  /** An earlier scoring is changed. */
  isEdit: boolean
}

/** One result: 1 passed, 2 failed, or on a scale the `stt` of the step. `item` brings what belongs to it. */
export type Mark = { status: number; item: CheckListItem }

/** The achieved step that brings most. */
const bestStep = ({ settingPoints }: CheckListItem) =>
  (settingPoints ?? [])
    .filter(({ isCheckAchieved }) => isCheckAchieved)
    .reduce<CheckListItem['actualPointSetting']>((best, step) => (best && best.point >= step.point ? best : step), null)

/** Passed with full points. On a scale where no step counts as achieved there is nothing to choose for the scorer. */
function passed(item: GroupedItem): GroupedItem {
  if (item.typePoint !== EPointType.scale) return { ...item, isCheck: true, actualPoint: item.point }
  const step = bestStep(item)
  return step ? { ...item, isCheck: true, actualPointSetting: step, actualPoint: step.point } : item
}

/** By its number a step is chosen: one that came without has that of its place. */
const withNumbers = ({ settingPoints, ...item }: CheckListItem): CheckListItem => ({
  ...item,
  ...(settingPoints && {
    settingPoints: settingPoints.map((step, index) => ({ ...step, stt: step.stt ?? index + 1 })),
  }),
})

/** `isFirst`: the scoring begins now, so what the template passes by itself is passed. */
export function beginScoring(checkList: CheckList, { isFirst = false, isEdit = false } = {}): Scoring {
  const { items: listed, ...dataDetail } = checkList
  const loaded = listed ?? []
  // Whoever chose a deadline last time hasn't chosen it anew.
  const items = withSections(loaded.map(({ isChangeTime, ...item }) => withNumbers(item)))
  const isAuto = isFirst && !dataDetail.completedDate && !!dataDetail.templateSettings?.includes(isAutoCheck)
  return {
    dataDetail,
    items: isAuto ? items.map(passed) : items,
    failedBefore: loaded.filter(isFailed).map(({ code }) => code),
    isEdit: isEdit || !!dataDetail.completedDate,
  }
}

/** What a criterion asks for and brings, as the template says. The rest is the scorer's. */
const termsOf = ({ name, settings, point, settingPoints }: CheckListItem) => ({ name, settings, point, settingPoints })

/** A draft on its check-list as it is by now: what that has got since waits for a result, and what it has lost is gone. */
export function withNewCriteria(draft: Scoring, now: CheckList): Scoring {
  const marked = new Map(draft.items.filter(isCriterion).map(item => [item.code, item]))
  const items = beginScoring(now).items.map(item => ({
    ...item,
    ...(isCriterion(item) && marked.get(item.code)),
    ...termsOf(item),
    idGroupItem: item.idGroupItem,
  }))
  return { ...draft, dataDetail: { ...draft.dataDetail, totalPoint: now.totalPoint }, items: withPoints(items) }
}

/** The criteria with what they bring, however the service writes and orders that. */
const worthOf = (items: CheckListItem[]) =>
  items
    .filter(isCriterion)
    .map(({ code, point, settingPoints }) => {
      const steps = (settingPoints ?? []).map(step => rounded(step.point)).sort()
      return [code, rounded(point), ...steps].join(' ')
    })
    .sort()
    .join()

/** Sent as it is, the scoring would undo for everybody what has changed in the check-list since. */
export const isOutdated = ({ items }: Scoring, now: CheckList) => !!now.items && worthOf(items) !== worthOf(now.items)

function withResult({ status, item }: Mark, { idGroupItem }: GroupedItem): GroupedItem {
  if (item.typePoint !== EPointType.scale) return { ...item, idGroupItem, isCheck: status === 1 }
  const step = item.settingPoints?.find(({ stt }) => stt === status)
  return { ...item, idGroupItem, ...(step && { actualPointSetting: step, isCheck: step.isCheckAchieved }) }
}

/** Takes a result, wherever it was given, and reckons what it does to the points of all others. */
export function takeResult(scoring: Scoring, mark: Mark): Scoring {
  const isMeant = (one: GroupedItem) => isCriterion(one) && one.code === mark.item.code
  return { ...scoring, items: withPoints(scoring.items.map(one => (isMeant(one) ? withResult(mark, one) : one))) }
}

/** How far a scoring is, as its pages show it. */
export function progressOf({ items, dataDetail, isEdit }: Scoring) {
  const criteria = items.filter(isCriterion)
  const done = criteria.filter(isScored).length
  return {
    point: countPoint(items),
    totalPoint: dataDetail.totalPoint ?? maximumOf(items),
    progress: criteria.length ? done / criteria.length : 0,
    targetDone: `${done}/${criteria.length}`,
    editTarget: isEdit,
    disabled: !criteria.length || done < criteria.length,
  }
}
export type ScoringProgress = ReturnType<typeof progressOf>

/** An "is_All_critical" that failed leaves nothing to any criterion. */
const withoutPoints = ({ typePoint }: CheckListItem): Partial<CheckListItem> =>
  typePoint === EPointType.passOrFail ? { actualPoint: 0 } : typePoint === EPointType.scale ? { point: 0 } : {}

const isSettled = ({ failedBefore }: Scoring, item: CheckListItem) =>
  failedBefore.includes(item.code) && isScored(item) && !isFailed(item)

/** Earlier failures have passed, so their issues go when the scoring is sent. */
export const deletesIssues = (scoring: Scoring) =>
  scoring.items.some(item => isSettled(scoring, item) && !criterionFlags(item).isWithoutIssue)

/** The check-list has more points than its results bring: some were given back when an issue was approved. */
export const hasGivenBack = ({ completedDate, point, items }: CheckList) =>
  !!completedDate && rounded(point) > rounded(countPoint(withPoints(withSections(items ?? []))))

/** What the service gets: the results, an issue for each failure, and the earlier issues that are settled by now. */
export function submissionOf(scoring: Scoring) {
  const { dataDetail, items, failedBefore, isEdit } = scoring
  const { id, campaignId, templateId, assignerType } = dataDetail
  const isAllZeroed = items.some(item => isFailed(item) && criterionFlags(item).isCriticalAll)
  const issues = items
    .filter(item => isFailed(item) && !criterionFlags(item).isWithoutIssue)
    .map((item): NewIssue => {
      const { code, name, groupId, description, attachments, errorClassifications, typeTime, timeLine } = item
      const { violatorType, violatorIds, causedById, nameEmployeeViolate, isChangeEmployeeViolator } = item
      // Its issue has a deadline, which stays unless the scorer chose another.
      const isDueAsBefore = isEdit && failedBefore.includes(code) && !item.isChangeTime
      return {
        ...{ code, name, groupId, description, attachments, errorClassifications },
        ...{ violatorType, violatorIds, causedById, nameEmployeeViolate, isChangeEmployeeViolator },
        ...{ checklistId: id, campaignId, templateId, assignerType },
        status: EIssueStatus.New,
        duration: isDueAsBefore ? null : getTimeLine(typeTime, timeLine),
      }
    })
  return {
    items: items.map(({ idGroupItem, ...item }): CheckListItem => {
      if (item.type === EItemType.section) return { ...item, assignerType }
      return isAllZeroed ? { ...item, ...withoutPoints(item) } : item
    }),
    issues,
    settled: items.filter(item => isSettled(scoring, item)).map(({ code }) => ({ checkListId: id, code })),
  }
}

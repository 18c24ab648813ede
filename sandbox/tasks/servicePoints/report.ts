/*
 * Answers three report requests about the check-lists and issues of stores: totals by kind of
 * assigner, a ranking of stores by average points, and a count of issues by how they were
 * completed. The first two start from the same filtered check-lists, while the third applies
 * similar filters to issues. The figures are worked out anew for each request and nothing is
 * stored.
 */
import { isSameId } from '../../../src/core/isSameId.ts'
import type { CheckList } from '../../../src/services/tasks/servicePoints/checkList.ts'
import { EAssignerType, EIssueStatus, ETypeApplyTo } from '../../../src/services/tasks/servicePoints/codes.ts'
import { CheckIssueIsLate } from '../../../src/services/tasks/servicePoints/issueRules.ts'
import {
  servicePointReportOperations as operations,
  type ReportFilter,
  type StoreRank,
} from '../../../src/services/tasks/servicePoints/report.ts'
import { isAmong } from '../../collection.ts'
import { departments } from '../../company.ts'
import { answer } from '../../service.ts'
import { checkLists, isWithinPeriod } from './checkLists.ts'
import { issues } from './issues.ts'
import { stores } from './members.ts'

/** Scored check-lists of stores, by the day on which they were made, as the list that the report leads to. */
const scored = ({ from, to, templateIds }: Omit<ReportFilter, 'departmentIds'>) =>
  checkLists
    .all()
    .filter(
      list =>
        list.typeApplyTo === ETypeApplyTo.Department &&
        list.completedDate &&
        isAmong(templateIds, list.templateId) &&
        isWithinPeriod(list.createdAt, from, to),
    )
/**
 * A check-list without a point counts as 0, and an empty array sums to 0.
 */
const pointsOf = (lists: CheckList[]) => lists.reduce((sum, { point = 0 }) => sum + point, 0)

answer(operations.getReportOverview)(filter => {
  // The shared filter leaves departments alone, because the ranking compares stores with one
  // another; the overview narrows them here.
  const own = scored(filter).filter(({ departmentId }) => isSameId(departmentId, filter.departmentIds))
  return {
    data: Object.values(EAssignerType).flatMap(assignerType => {
      // An assigner type without check-lists gets no row, rather than a row of zeros.
      const lists = own.filter(list => list.assignerType === assignerType)
      return lists.length ? [{ _id: { assignerType }, total: lists.length, totalPoint: pointsOf(lists) }] : []
    }),
  }
})

answer(operations.getReportRank)(filter => {
  const lists = scored(filter)
  const ranks = stores().map(({ id, name, parentId }): StoreRank => {
    const own = lists.filter(({ departmentId }) => departmentId === id)
    // Two check-lists of 8 and 6 points average 14 / 2 = 7. A store without check-lists gets a
    // dash, since dividing by 0 would give NaN.
    const avgPoint = own.length ? pointsOf(own) / own.length : '-'
    return { departmentId: id, departmentName: name, areaName: departments.find(parentId)?.name, avgPoint }
  })
  // The dash ranks as -1, so a store nobody scored stands below one that averaged 0.
  const score = ({ avgPoint }: StoreRank) => (avgPoint === '-' ? -1 : avgPoint)
  return { data: ranks.sort((one, other) => score(other) - score(one)) }
})

answer(operations.getReportIssues)(({ departmentIds, from, to, templateIds }) => {
  const own = issues
    .all()
    .filter(
      issue =>
        issue.typeApplyTo === ETypeApplyTo.Department &&
        isSameId(issue.departmentId, departmentIds) &&
        isAmong(templateIds, issue.templateId) &&
        isWithinPeriod(issue.createdAt, from, to),
    )
  const done = own.filter(({ status }) => status === EIssueStatus.Complete)
  // Lateness is counted among completed issues, so the three figures add up to the total: of 10
  // issues with 6 done and 2 of those late, the answer is 4, 4 and 2.
  const late = done.filter(one => CheckIssueIsLate(one.duration, one.lastTimeSuccess, one.status)).length
  return {
    data: {
      totalIssueYetComplete: own.length - done.length,
      totalIssueCompletedOnTime: done.length - late,
      totalIssueLateComplete: late,
    },
  }
})

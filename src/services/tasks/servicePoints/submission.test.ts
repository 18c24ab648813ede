/*
 * Sends one scoring twice through the service and compares the counters before and after, so that
 * repeating a submission is shown to change nothing more.
 */
import { dataOf } from '@/core/load/result'
import { VelmoraTask } from '@/services/tasks'
import { callAs } from '../../../../tests/services'
import type { CheckListItem } from './checkList'
import { isCriterion } from './criterionRules'

const failing = 'C31-1'
const mark = (item: CheckListItem): CheckListItem => {
  if (!isCriterion(item)) return item
  const chosen = item.settingPoints?.at(-1)
  // The failing criterion keeps its full `actualPoint` as well; only `isCheck` sets it apart.
  return { ...item, isCheck: item.code !== failing, actualPoint: item.point, actualPointSetting: chosen }
}

test('a scoring moves every figure, and raises an issue once however often it is sent', async () => {
  await callAs('Thảo')
  const list = dataOf(await VelmoraTask.getDetailCheckPoint(7001))
  // Has to be read before the first sending, as the last assertion compares against it.
  const before = dataOf(await VelmoraTask.get_checklist_count())
  const items = list.items!.map(mark)
  const issue = { code: failing, checklistId: list.id, templateId: list.templateId, status: 1 }
  const send = () => VelmoraTask.updateCheckPointAndIssues(list.id, list.departmentId, items, [issue], false)
  // The first section is lost with its critical criterion.
  expect(dataOf(await send())).toMatchObject({ point: 4, completedDate: expect.any(String) })
  // The same payload again: the counters below may still move by one only, and the issue total
  // stays 1.
  await send()
  expect(dataOf(await VelmoraTask.getCountIssueByCheckId(list.id))).toEqual({ total: 1 })
  expect(dataOf(await VelmoraTask.get_checklist_count())).toMatchObject({
    newCount: before.newCount! - 1,
    doneCount: before.doneCount! + 1,
    issueCount: before.issueCount! + 1,
  })
})

/*
 * Answers the checklist count with fixed numbers, the same for every caller.
 */
import { checkListOperations } from '../../src/services/tasks/servicePoints/checkList.ts'
import { answer } from '../service.ts'

answer(checkListOperations.get_checklist_count)(() => ({
  data: { newCount: 2, doneCount: 14, issueCount: 1, averagePoint: 8.25 },
}))

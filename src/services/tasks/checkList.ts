import { get, gives } from '../transport/operation.ts'

/** The gradings of service points that concern the user. */
export type CheckListCount = {
  newCount?: number | null
  doneCount?: number | null
  issueCount?: number | null
  averagePoint?: number | null
}

export const checkListOperations = {
  get_checklist_count: get('tasks', '/checkList/get_checklist_count', () => ({}), gives<{ data: CheckListCount }>),
}

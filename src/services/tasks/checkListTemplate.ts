import { get, gives } from '../transport/operation.ts'

export type CheckListTemplate = { id: string; name: string }

export const checkListTemplateOperations = {
  /** By which the user may grade service points; nobody without one may. */
  getTemplateCreate: get(
    'tasks',
    '/checkListTemplate/getTemplateCreate',
    () => ({}),
    gives<{ data: CheckListTemplate[] }>,
  ),
}

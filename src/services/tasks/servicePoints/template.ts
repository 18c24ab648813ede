import type { Colleague, Id } from '../../hr/employee.ts'
import { get, gives, type Page } from '../../transport/operation.ts'
import type { CheckListItem } from './checkList.ts'

/** By which stores or employees are graded. */
export type CheckListTemplate = {
  id: number
  name: string
  /** One of `ETypeApplyTo`. */
  typeApplyTo: number
  /** Copied onto an issue that is created by hand. */
  allowIssue?: boolean
}

/** An employee as the pickers of grading give them back. */
export type GradedEmployee = Pick<Colleague, 'zeniId' | 'fullName'> & {
  userId?: string
  photo?: string
  departmentId?: number
  departmentName?: string
  jobtitleName?: string
}

export const checkListTemplateOperations = {
  /** By which the user may grade service points; nobody without one may. */
  getTemplateCreate: get(
    'tasks',
    '/checkListTemplate/getTemplateCreate',
    () => ({}),
    gives<{ data: CheckListTemplate[] }>,
  ),
  /** `query` is query text with its question mark: "?status=1&&allowCreatorId=…&jobtitleId=…". */
  getTemplateBy: get(
    'tasks',
    '/checkListTemplate/getTemplateBy',
    (query: string): { $query: string; status?: string; allowCreatorId?: string; jobtitleId?: string } => ({
      $query: query,
    }),
    gives<{ data: CheckListTemplate[] }>,
  ),
  /** All of the organisation, for filters and reports. */
  getTemplates: get('tasks', '/checkListTemplate/getTemplates', () => ({}), gives<{ data: CheckListTemplate[] }>),
  /** Groups of criteria, for filters. */
  getTemplateGroups: get(
    'tasks',
    '/checkListTemplate/getTemplateGroups',
    () => ({}),
    gives<{ data: { id: number; name: string }[] }>,
  ),
  /** Its sections and criteria, not yet scored. */
  getTemplateItems: get(
    'tasks',
    '/checkListTemplate/getTemplateItems',
    (templateId: Id) => ({ templateId }),
    gives<{ data: CheckListItem[] }>,
  ),
  /** Whom the user may grade by the template, twenty a page. */
  getEmployeesByTemplate: get(
    'tasks',
    '/checkListTemplate/getEmployeesByTemplate',
    (templateId: Id, page: number, query: string) => ({ templateId, page, query }),
    gives<Page<GradedEmployee>>,
  ),
}

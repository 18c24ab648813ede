/*
 * Answers the request for checklist templates from a fixed list. Callers with the role manager or
 * admin get the whole list, others an empty one instead of a refusal.
 */
import { type CheckListTemplate, checkListTemplateOperations } from '../../src/services/tasks/servicePoints/template.ts'
import { rolesOf } from '../hr/permission.ts'
import { answer } from '../service.ts'

const templates: CheckListTemplate[] = [
  { id: 1, name: 'Vệ sinh và trưng bày', typeApplyTo: 1 },
  { id: 2, name: 'Thái độ phục vụ', typeApplyTo: 2 },
]

answer(checkListTemplateOperations.getTemplateCreate)((_, me) => ({
  data: rolesOf(me).some(role => role === 'manager' || role === 'admin') ? templates : [],
}))

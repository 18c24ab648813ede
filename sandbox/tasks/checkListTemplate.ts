import { type CheckListTemplate, checkListTemplateOperations } from '../../src/services/tasks/checkListTemplate.ts'
import { rolesOf } from '../hr/permission.ts'
import { answer } from '../service.ts'

const templates: CheckListTemplate[] = [
  { id: 'template-1', name: 'Vệ sinh và trưng bày' },
  { id: 'template-2', name: 'Thái độ phục vụ' },
]

answer(checkListTemplateOperations.getTemplateCreate)((_, me) => ({
  data: rolesOf(me).some(role => role === 'manager' || role === 'admin') ? templates : [],
}))

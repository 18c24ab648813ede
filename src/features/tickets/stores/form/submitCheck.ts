import type { TicketEntity } from '@/services/tasks/ticketDepartment'
import type { TicketFormField } from '@/services/tasks/ticketSetting'
import { type Answer, type FieldRules, isChoice, missingField } from '../shared/answers'

/** Leaves out a text that was erased, and a choice that the earlier answers no longer offer. */
export const validAnswers = (rules: FieldRules, fields: TicketFormField[], answers: Answer[]) =>
  answers.filter(({ key, value }) => {
    const field = fields.find(({ id }) => id === key)
    return field && isChoice(field)
      ? rules.options(fields, answers, field).some(option => option.value === value)
      : !!value.trim()
  })

export const PICTURE_MISSING = 'Vui lòng thêm hình ảnh hoặc video'

type Entries = { store?: TicketEntity; name: string; answers: Answer[]; lacksPicture: boolean }

/** What is still missing, from the top of the form down. */
export function checkButton(rules: FieldRules, fields: TicketFormField[], entries: Entries) {
  if (!entries.store) return 'Vui lòng chọn đơn vị phát sinh'
  if (!entries.name.trim()) return 'Vui lòng nhập vấn đề gặp phải'
  const field = missingField(rules, fields, entries.answers)
  if (field) return `Vui lòng ${isChoice(field) ? 'chọn' : 'nhập'} ${field.title}`
  return entries.lacksPicture ? PICTURE_MISSING : undefined
}

import { settings } from '@/core/settings'
import type { KeyValue } from '@/services/tasks/ticketDepartment'
import type { TicketFormField as Field } from '@/services/tasks/ticketSetting'
import {
  type Answer,
  answerTo,
  dependsOn,
  type FieldOption,
  type FieldRules,
  isChoice,
  NOT_CHOSEN,
  optionsOf,
  withAnswer,
} from './answers'

const isDependent = ({ formType }: Field) => formType === 'select-depend'
const namedParent = (field: Field) => optionsOf(field)[0]?.depend?.[0]?.id

const underParent =
  (isParent: (other: Field, field: Field) => boolean): FieldRules['options'] =>
  (fields, answers, field) => {
    if (!isDependent(field)) return optionsOf(field)
    const parent = fields.find(other => isParent(other, field))
    return optionsOf(field).filter(option => dependsOn(option, [answerTo(answers, parent?.id)]))
  }
const underNamedParent = underParent((other, field) => other.id === namedParent(field))
const isFixedParent = ({ formType, id }: Field) => formType === 'select' && id === settings.ticketParentField
/** Only one organisation has the field with the fixed id. */
const underFixedParent: FieldRules['options'] = (fields, answers, field) =>
  (fields.some(isFixedParent) ? underParent(isFixedParent) : underNamedParent)(fields, answers, field)

/** In a new ticket the answer that depended on a choice goes. */
const answerInForm: FieldRules['answer'] = (fields, answers, field, { value }) => {
  const dropped = field.formType === 'select' ? fields.find(one => one.is_Required && isDependent(one)) : undefined
  return withAnswer(answers, { key: field.id, value }).filter(({ key }) => key !== dropped?.id)
}

/** In a stored ticket it stays, marked as not chosen. */
const answerInDetail =
  (isChild: (other: Field, field: Field) => boolean): FieldRules['answer'] =>
  (fields, answers, field, { value }) => {
    const reset = field.formType === 'select' ? fields.find(one => isDependent(one) && isChild(one, field)) : undefined
    return withAnswer(answers, { key: field.id, value }).map(one =>
      one.key === reset?.id ? { key: one.key, value: NOT_CHOSEN } : one,
    )
  }

export const maintenanceFormFields: FieldRules = { options: underFixedParent, answer: answerInForm }
export const maintenanceDetailFields: FieldRules = { options: underFixedParent, answer: answerInDetail(() => true) }
export const scmFormFields: FieldRules = { options: underNamedParent, answer: answerInForm }
export const scmDetailFields: FieldRules = {
  options: underNamedParent,
  answer: answerInDetail((other, field) => namedParent(other) === field.id),
}

const once = (options: FieldOption[]) =>
  options.filter((option, place) => options.findIndex(({ value }) => value === option.value) === place)
const chainOf = ({ depend, value }: FieldOption) => [...(depend ?? []).map(entry => entry.value), value]
const allowedBy = (field: Field, values: string[]) =>
  once(optionsOf(field).filter(option => !option.depend?.length || dependsOn(option, values)))

/** Each choice narrows the next field. */
function inChain(fields: Field[], answers: Answer[], field: Field): FieldOption[] {
  const chain = fields.filter(isChoice)
  const before = chain[chain.findIndex(({ id }) => id === field.id) - 1]
  if (!before) return optionsOf(field)
  const chosen = inChain(fields, answers, before).find(({ value }) => value === answerTo(answers, before.id))
  return chosen ? once(optionsOf(field).filter(option => dependsOn(option, chainOf(chosen)))) : []
}
export const iotFormFields: FieldRules = { options: inChain, answer: answerInForm }

/** The stored answers in their order, then an empty one for each field that has none. */
export const entriesOf = (fields: Field[], answers: Answer[] = []): Answer[] => [
  ...answers,
  ...fields.filter(({ id }) => !answers.some(({ key }) => key === id)).map(({ id }) => ({ key: id, value: '' })),
]

/** What was typed has no say in what the choices after it offer. */
const choicesIn = (fields: Field[], entries: Answer[]) =>
  entries.filter(({ key }) => fields.some(one => one.id === key && isChoice(one)))

/** The chain follows the order of the stored answers, not that of the form. */
export const iotDetailFields: FieldRules = {
  options(fields, answers, field) {
    if (field.id === fields[0]?.id) return optionsOf(field)
    const entries = choicesIn(fields, entriesOf(fields, answers))
    const before = entries[entries.findIndex(({ key }) => key === field.id) - 1]
    return before ? allowedBy(field, chainOf(before)) : []
  },
  answer(fields, answers, field, { value, depend }) {
    const entries = entriesOf(fields, answers)
    const place = entries.findIndex(({ key }) => key === field.id)
    return entries.map((entry, at) => {
      if (at === place) return { key: field.id, value, depend }
      const isReset = at > place && fields.some(one => one.id === entry.key && isChoice(one))
      return isReset ? { key: entry.key, value: NOT_CHOSEN } : entry
    })
  },
}

/**
 * What a handler of technical support is asked on completing: the fields that the requester wasn't asked. An answer
 * that the earlier ones no longer allow is shown empty.
 */
export function completionFields(fields: Field[], answers: KeyValue[]) {
  const entries = entriesOf(fields, answers)
  return fields.flatMap(field => {
    const place = entries.findIndex(({ key }) => key === field.id)
    if ((field.is_Required && field.is_Show_On_Form) || place === 0) return []
    const options = allowedBy(
      field,
      choicesIn(fields, entries.slice(0, place)).map(({ value }) => value),
    )
    const value = answerTo(entries, field.id)
    const isKept = !options.length || options.some(option => option.value === value)
    return { field, options, value: isKept ? value : '' }
  })
}

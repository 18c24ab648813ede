import { isSameId } from '@/core/isSameId'
import type { KeyValue } from '@/services/tasks/ticketDepartment'
import type { TicketFormField } from '@/services/tasks/ticketSetting'

/** `depend` names the answers of earlier fields under which an option is offered. */
export type FieldOption = { value: string; label?: string; depend?: { id?: string; value: string }[] | null }
export type Answer = KeyValue & Pick<FieldOption, 'depend'>

/** How the fields of a form bear on each other. `fields` are those of the screen, in the service's order. */
export type FieldRules = {
  options: (fields: TicketFormField[], answers: Answer[], field: TicketFormField) => FieldOption[]
  /** The answers after an option was chosen or a text typed (`{ value }`). */
  answer: (fields: TicketFormField[], answers: Answer[], field: TicketFormField, option: FieldOption) => Answer[]
}

/** Stored in place of an answer that has to be given again. */
export const NOT_CHOSEN = 'Vui lòng chọn'

/** A field of an unknown kind is no choice: it is shown as text. */
export const isChoice = ({ formType }: TicketFormField) => formType === 'select' || formType === 'select-depend'

export function listIn<Item>(json: string | null | undefined): Item[] | undefined {
  try {
    const list = JSON.parse(json ?? '')
    return Array.isArray(list) ? list : undefined
  } catch {
    return undefined
  }
}

export const optionsOf = (field: TicketFormField | undefined) =>
  (listIn<FieldOption | null>(field?.defaultData) ?? []).flatMap(option =>
    option?.value == null ? [] : { ...option, value: String(option.value) },
  )

/** '' when there is none. */
export function answerTo(answers: KeyValue[] | null | undefined, key: string | undefined) {
  const value = String(answers?.find(answer => answer.key === key)?.value ?? '')
  return value === NOT_CHOSEN ? '' : value
}

/** The name of the option that was chosen; nothing when the answer is none of them. */
export function labelOf(field: TicketFormField, answers: KeyValue[] | null | undefined) {
  const option = optionsOf(field).find(({ value }) => value === answerTo(answers, field.id))
  return option && (option.label ?? option.value)
}

/** The field that offers the ticket's first answer, with that answer's name; of several fields the last. */
export function firstAnswerOf(fields: TicketFormField[], answers: KeyValue[] | null | undefined) {
  const titled = (field: TicketFormField) =>
    optionsOf(field)
      .filter(({ value }) => isSameId(value, answers?.[0]?.value))
      .map(({ value, label }) => ({ title: field.title, label: label ?? value }))
  return fields.flatMap(titled).at(-1)
}

export const withAnswer = (answers: Answer[], answer: Answer) =>
  answers.some(({ key }) => key === answer.key)
    ? answers.map(one => (one.key === answer.key ? answer : one))
    : [...answers, answer]

export const withAnswers = (answers: Answer[] | null | undefined, given: Answer[] = []) =>
  given.reduce(withAnswer, answers ?? [])

/** The answers that the stored ones don't have, or have otherwise. */
export const newAnswers = (stored: Answer[] | null | undefined, answers: Answer[]) =>
  answers.filter(({ key, value }) => stored?.find(one => one.key === key)?.value !== value)

export const dependsOn = ({ depend }: FieldOption, values: string[]) =>
  values.every(value => depend?.some(entry => isSameId(entry.value, value)))

/**
 * The first required field without an answer. One that is no longer offered counts as none. Where the choices before it
 * leave nothing to choose, none is missing.
 */
export function missingField(rules: FieldRules, fields: TicketFormField[], answers: Answer[]) {
  const offered = (field: TicketFormField) => rules.options(fields, answers, field)
  const isOpen = (field: TicketFormField) =>
    isChoice(field) &&
    offered(field).length > 0 &&
    !offered(field).some(({ value }) => value === answerTo(answers, field.id))
  return fields.find((field, place) => {
    if (!field.is_Required) return false
    if (!isChoice(field)) return !answerTo(answers, field.id).trim()
    return isOpen(field) || (!offered(field).length && fields.slice(0, place).some(isOpen))
  })
}

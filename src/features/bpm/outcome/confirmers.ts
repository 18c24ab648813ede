import type { FormHandlingResult } from '@/services/tavro/handling'

/** The confirmer chosen for each round of the next step, by the round's id. */
export type Choices = Record<string, number>
export type NextStep = Pick<FormHandlingResult, 'form' | 'nextValidStepIndex'>

/** The rounds of the next step that more than one person could take. */
export const roundsToStaff = ({ form, nextValidStepIndex }: NextStep) =>
  (form?.process?.[nextValidStepIndex]?.actions ?? [])
    .map(({ id, name, confirmationInfo }) => ({ id, name, people: confirmationInfo?.validConfirmers ?? [] }))
    .filter(({ id, people }) => id && people.length > 1)

export const defaultChoices = (next: NextStep): Choices =>
  Object.fromEntries(roundsToStaff(next).map(({ id, people }) => [id, people[0]!]))

/** The service's form, with these confirmers in its next step. */
export const withConfirmers = ({ form, nextValidStepIndex }: NextStep, choices: Choices) =>
  form && {
    ...form,
    process: (form.process ?? []).map((step, index) => {
      if (index !== nextValidStepIndex) return step
      const actions = (step.actions ?? []).map(action => {
        const chosen = choices[action.id]
        return chosen
          ? { ...action, confirmationInfo: { ...action.confirmationInfo, selectedConfirmers: [chosen] } }
          : action
      })
      return { ...step, actions }
    }),
  }

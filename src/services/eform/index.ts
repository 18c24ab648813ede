import { eformOperations } from './eform.ts'
import { filterChoiceOperations } from './filterChoices.ts'

/** The older form service: one line for each kind of record. */
export const VelmoraEform = {
  ...eformOperations,
  ...filterChoiceOperations,
}

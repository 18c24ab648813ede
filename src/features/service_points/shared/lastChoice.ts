import { askedAhead } from '@/services/askedAhead'
import { getTypeTabApplyToDefault } from '@/services/cache'
import { ETypeApplyTo } from '@/services/tasks/servicePoints/codes'

export type TypeApplyTo = typeof ETypeApplyTo.Department | typeof ETypeApplyTo.Employee

/** Whether this person last looked at the grading of stores or of employees. Nothing until the device has told. */
export const lastChoice = askedAhead<TypeApplyTo | undefined>(undefined, async () =>
  Number(await getTypeTabApplyToDefault()) === ETypeApplyTo.Employee ? ETypeApplyTo.Employee : ETypeApplyTo.Department,
)

/** The device tells while the screen's script is on its way, so the first drawing asks for the list already. */
export const withLastChoice =
  <Loaded>(load: () => Promise<Loaded>) =>
  async () =>
    (await Promise.all([load(), lastChoice.load()]))[0]

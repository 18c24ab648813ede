/*
 * Turns a flow, a draft or a stored form into a `FormSession`, the object through which values are
 * then read and set. Both entry points work on a copy and hand over the object they were given as
 * `stored`, so the session holds the old state beside the one being edited. Controls are closed
 * first and the session is created last; a draft may then have foreign sections reset through the
 * session's own `setValue`.
 */
import type { Colleague } from '@/services/hr/employee'
import { nullToEmptyString } from '@/services/tavro/constants'
import type { ApiConfig, Currency } from '@/services/tavro/control'
import { EControlType, EFlowStatus, EFormDataBaseOn } from '@/services/tavro/enums'
import type { BpmFlow } from '@/services/tavro/flow'
import { type BpmForm, defaultCurrencyOf, type SystemSetting } from '@/services/tavro/form'
import { decodeControl } from '../values/controlData'
import {
  controlsOf,
  copyOf,
  getControlFromSection,
  isComputed,
  isTable,
  linesOf,
  placesOf,
  sectionsOf,
  storedData,
} from './controls'
import { FormSession } from './FormSession'
import { closeControls, createNewForm, initControlData, takeManualLists } from './prepare'
import { waitingActions } from './rights'

export type { Cell, ErrorBudget } from './cell'
export type { FormSession }

type Given = { colleague: Colleague; apis?: ApiConfig[] }

/** A stored form, to be read or handled. Opening it changes no value. */
export function openForm(given: Given & { form: BpmForm; flow?: BpmFlow | null; selectedActionIds?: string[] }) {
  const form = copyOf(given.form)
  // Without a choice, all rounds waiting for this colleague are selected. An empty array counts as
  // a choice and stays empty.
  const selectedActionIds = given.selectedActionIds ?? waitingActions(form, given.colleague.zeniId).map(({ id }) => id)
  closeControls(form)
  // Its writer has sent it with every section marked as not seen.
  for (const section of sectionsOf(form)) section.isView = undefined
  return new FormSession({ ...given, form, stored: given.form, selectedActionIds, variant: 'detail' })
}

/**
 * Checked only when there is no draft. `notAllowCreateForm` belongs here because `createNewForm`
 * bases its forms on `byUser`, never on `byProcess`.
 */
const closedFlows: EFlowStatus[] = [
  EFlowStatus.draft,
  EFlowStatus.inActive,
  EFlowStatus.deleted,
  EFlowStatus.notAllowCreateForm,
]

/** Writers once filled other people's sections too. What a draft still holds of that isn't theirs to say. */
function emptyOthersSections(session: FormSession, flow: BpmFlow) {
  for (const { control, section } of placesOf(session.form).values()) {
    const { id, type, controlConfig } = control
    const isAutomatic = isComputed(control) || controlConfig?.autoInput?.isActive || type === EControlType.remoteData
    // A table is passed over as a whole, since `placesOf` yields its columns one by one.
    if (session.isSectionOpen(section.id) || isTable(control) || isAutomatic) continue
    const designed = getControlFromSection(id, flow)?.data ?? nullToEmptyString
    for (const lineId of linesOf(control)) {
      // With a designed value of "5", a stored "7" goes back to "5", while "5" and an empty cell
      // are left alone.
      if (![designed, nullToEmptyString].includes(storedData(control, lineId))) {
        session.setValue(id, decodeControl(type, designed), lineId)
      }
    }
  }
  // Must follow the loop, so that these resets don't count as input.
  session.hasInputData = false
}

/** A new form of the flow, or a draft to go on with. */
export function startForm({
  draft,
  systemSetting,
  defaultCurrency = defaultCurrencyOf(systemSetting),
  ...given
}: Given & {
  flow: BpmFlow
  draft?: BpmForm | null
  systemSetting?: SystemSetting | null
  defaultCurrency?: Currency
}) {
  const { flow, colleague } = given
  if (!draft && closedFlows.includes(flow.status)) throw new Error('Invalid flow status')
  const form = draft ? copyOf(draft) : { ...createNewForm(flow, colleague), systemSetting, structureVersion: 1 }
  closeControls(form)
  takeManualLists(form, flow)
  if (!draft) initControlData(form)
  // Has to come after `closeControls`, which sets every control to read-only.
  for (const control of controlsOf(form)) control.isReadOnly = false
  const session = new FormSession({
    ...given,
    form,
    stored: draft ?? undefined,
    defaultCurrency,
    variant: 'creating',
    isNew: !draft,
  })
  // What another form has handed over stays.
  if (draft && draft.dataBaseOn?.type !== EFormDataBaseOn.byProcess) emptyOthersSections(session, flow)
  return session
}

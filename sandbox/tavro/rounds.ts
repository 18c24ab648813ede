/** How a form moves through its process, once nothing speaks against it. */
import {
  EActionStatus,
  EFormDataBaseOn,
  EFormStatus,
  EPreventEditAfterKeptMoneyType as ELock,
  EProcessActionType,
} from '../../src/services/tavro/enums.ts'
import type { BpmForm } from '../../src/services/tavro/form.ts'
import { confirmersOf, type ProcessAction } from '../../src/services/tavro/process.ts'
import { newId } from '../collection.ts'
import { personBy } from '../company.ts'
import { checkBudget } from './budgetCheck.ts'
import { copyOf, flows, type StoredForm } from './records.ts'
import { inCharge, unitInCharge } from './staff.ts'
import { controlsOf, fill } from './values.ts'

/** Who acts and when. `all` holds every form, and takes those that a round creates. */
export type Act = { by: number; at: string; note?: string; all: StoredForm[] }
/** The confirmers picked for the next step, by round. */
export type Picked = Record<string, number[] | undefined>

/**
 * Flattens the steps in their order. Callers count on the first being the creator's round, and on
 * getting the form's own objects, since they change them in place.
 */
export const actionsOf = (form: BpmForm) => form.process!.flatMap(({ actions }) => actions!)
/**
 * The form carries plain data only. Conditions and other functions stay with the flow's round,
 * found by the same id.
 */
export const roundOf = (form: BpmForm, { id }: ProcessAction) =>
  flows.find(form.flowId)?.rounds.find(round => round.id === id)
const isOpen = ({ status }: ProcessAction) => status === EActionStatus.valid
export const waitingFor = (form: BpmForm, zeniId: number) =>
  actionsOf(form).filter(action => isOpen(action) && confirmersOf(action).includes(zeniId))

/** The rounds of a step whose condition holds. */
export const dueIn = (form: BpmForm, index: number) =>
  (form.process![index]?.actions ?? []).filter(action => roundOf(form, action)?.onlyIf?.(form) ?? true)

/**
 * Passes over steps in which no round is due: from step 1, with nothing due in step 2, it gives 3.
 * At the end it gives -1.
 */
const stepAfter = (form: BpmForm, index: number) =>
  form.process!.findIndex((_, later) => later > index && dueIn(form, later).length > 0)

/** The step that opens when these rounds are confirmed; -1 when there is none, or a parallel round still waits. */
export function nextStepOf(form: BpmForm, actionIds: string[]) {
  // The ids are taken to belong to one step, the first that contains any of them.
  const index = form.process!.findIndex(({ actions }) => actions!.some(({ id }) => actionIds.includes(id)))
  const othersWait = form.process![index]?.actions?.some(action => isOpen(action) && !actionIds.includes(action.id))
  return othersWait ? -1 : stepAfter(form, index)
}

/** A draft that holds nothing yet. */
export function blankForm(flowId: string, createdBy: number, createdAt: string, id = `form-${newId()}`): StoredForm {
  // The flow is copied first, because rounds and values are written into the form's sections and
  // process and would otherwise change the flow for every later form.
  const { title, flowVersion, guideline, totalColumn, sections, process, permission, costControl, ...rest } = copyOf(
    flows.find(flowId)!.flow,
  )
  const form: BpmForm = {
    ...{ id, flowId, flowTitle: title, description: '', status: EFormStatus.draft, baseOnFlowVersion: flowVersion },
    ...{ guideline, totalColumn, sections, process, permission, costControl, allControls: [] },
    ...{ usedBy: rest.usedBy, usedByGroupByLevel: rest.usedByGroupByLevel },
    ...{ createdAt, createdBy, updatedAt: createdAt, updatedBy: createdBy },
    dataBaseOn: { type: EFormDataBaseOn.byUser, sourceId: '', createdAt },
    personInCharge: inCharge(createdBy),
    departmentInCharge: unitInCharge(personBy(createdBy)!.mainPosition!.departmentId),
    followers: [],
    followerSearchEntities: [],
    currentActions: [],
  }
  fill(form, {})
  return { id, form, log: [] }
}

/**
 * Ends one round on the form and in its log. `currentActions` holds just this round until
 * `confirm` puts waiting ones in its place, so a finished or rejected form still shows the last
 * one handled.
 */
function close({ form, log }: StoredForm, action: ProcessAction, status: EActionStatus, { by, at, note }: Act) {
  const who =
    status === EActionStatus.rejected ? { rejectedBy: by, rejectedAt: at } : { confirmedBy: by, confirmedAt: at }
  const confirmationInfo = { ...action.confirmationInfo, ...who }
  Object.assign(action, { status, confirmationInfo })
  const round = { actionId: action.id, actionName: action.name, actionType: action.type, actionStatus: status }
  // The log only grows, so its length gives a fresh number: after three entries the next id ends
  // in "-log-4".
  log.push({ id: `${form.id}-log-${log.length + 1}`, ...round, confirmationInfo, note, createdAt: at })
  Object.assign(form, { updatedAt: at, currentActions: [action] })
}

/**
 * Notes the deducted records on the stored form, where other forms' budget checks find them, and
 * then locks the fields that the amounts came from.
 */
function keepMoney(stored: StoredForm) {
  const { form } = stored
  stored.kept = checkBudget(form, []).records!
  const controls = controlsOf(form.sections!)
  const feeding = controls.filter(control => control.isCostControlField).map(({ id }) => id)
  // `usedBy` links a control to the one that uses it. Here it yields the controls that feed a cost
  // field directly, which are locked with a type of their own.
  const parameters = form.usedBy?.filter(({ usedById }) => feeding.includes(usedById)).map(({ refId }) => refId)
  for (const control of controls) {
    if (control.isCostControlField) control.preventEditAfterKeptMoneyType = ELock.costControlField
    else if (parameters?.includes(control.id))
      control.preventEditAfterKeptMoneyType = ELock.controlUsedByCostControlField
  }
}

/** A round of people begins to wait; one that calls a system or starts a flow is over at once. */
function open(stored: StoredForm, action: ProcessAction, act: Act, picked: Picked) {
  const { form } = stored
  const { by, system, startsFlow } = roundOf(form, action)!
  // Automatic rounds are logged under -1 and without the note, which would otherwise appear again
  // as if the system had written it.
  const bySystem = { ...act, by: -1, note: undefined }
  if (action.type === EProcessActionType.confirmation) {
    // Two days after the round opens, weekends included: opened on the 3rd at 08:00, due on the
    // 5th at 08:00.
    const deadline = new Date(Date.parse(act.at) + 2 * 24 * 3_600_000).toISOString()
    action.status = EActionStatus.valid
    action.confirmationInfo = { validConfirmers: by, selectedConfirmers: picked[action.id] ?? by, deadline }
  } else if (startsFlow) {
    // The id is derived from the parent, so form "leaving-1" starting the flow "handover" would
    // give "leaving-1-handover".
    const child = blankForm(startsFlow, form.createdBy!, act.at, `${form.id}-${startsFlow}`)
    child.form.dataBaseOn = { type: EFormDataBaseOn.byProcess, sourceId: form.id, createdAt: act.at }
    act.all.unshift(child)
    // The started form is sent in the creator's name and runs through its own first rounds before
    // the parent's round is closed.
    submit(child, { ...bySystem, by: form.createdBy! })
    close(stored, action, EActionStatus.actionFlowSuccess, bySystem)
  } else {
    // A message from `failure` leaves the round in `responseError`, which `confirm` counts as
    // unfinished, so the form stops at this step.
    const errorResponse = system?.failure?.(form)
    action.actionAPI = { errorResponse }
    const status = errorResponse ? EActionStatus.responseError : EActionStatus.confirmed
    close(stored, action, status, { ...bySystem, note: errorResponse })
  }
}

/**
 * Closes the given rounds, then opens steps until one has something unfinished. The caller must
 * have checked that the rounds are waiting and that the actor may confirm them.
 */
export function confirm(stored: StoredForm, actionIds: string[], act: Act, picked: Picked = {}) {
  const { form } = stored
  let next = nextStepOf(form, actionIds)
  for (const action of actionsOf(form).filter(({ id }) => actionIds.includes(id))) {
    close(stored, action, EActionStatus.confirmed, act)
    if (form.costControl?.keepMoneyActionIds?.includes(action.id)) keepMoney(stored)
  }
  const unfinished = () => actionsOf(form).filter(one => isOpen(one) || one.status === EActionStatus.responseError)
  // A step made up of automatic rounds is over as soon as it opens, so the loop goes straight on
  // to the next one due. With a parallel round still waiting, `next` is -1 and no step opens.
  for (; next >= 0 && !unfinished().length; next = stepAfter(form, next)) {
    for (const action of dueIn(form, next)) open(stored, action, act, picked)
  }
  if (unfinished().length) form.currentActions = unfinished()
  else form.status = EFormStatus.completed
}

export function submit(stored: StoredForm, act: Act, picked?: Picked) {
  const { form } = stored
  // Only sent forms have a code, so drafts take no number: with three sent forms in this flow, the
  // next code ends in "-0004".
  const number = act.all.filter(other => other.form.flowId === form.flowId && other.form.code).length + 1
  const code = `${flows.find(form.flowId)!.prefix}-${String(number).padStart(4, '0')}`
  // Set before `confirm`, which may already complete the form and would have its status
  // overwritten afterwards. The creation time becomes the time of sending.
  Object.assign(form, { code, status: EFormStatus.inProgress, createdAt: act.at })
  confirm(stored, [actionsOf(form)[0]!.id], act, picked)
}

/** Nothing waits any longer, and deducted money goes back. */
function end(stored: StoredForm, status: EFormStatus) {
  // Only open rounds are reset; those already confirmed or rejected keep their status.
  for (const action of actionsOf(stored.form).filter(isOpen)) action.status = EActionStatus.none
  stored.form.status = status
  stored.kept = undefined
}

export function reject(stored: StoredForm, actionIds: string[], act: Act) {
  for (const action of actionsOf(stored.form).filter(({ id }) => actionIds.includes(id))) {
    // Closed before `end` runs, which would otherwise reset these rounds to `none` as still open.
    close(stored, action, EActionStatus.rejected, act)
  }
  end(stored, EFormStatus.rejected)
}

/**
 * Unlike a rejection, this adds nothing to the log; who cancelled is noted on the form itself.
 */
export function cancel(stored: StoredForm, { by, at }: Act) {
  end(stored, EFormStatus.canceled)
  Object.assign(stored.form, { canceledBy: by, updatedAt: at })
}

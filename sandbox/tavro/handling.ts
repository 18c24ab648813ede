/*
 * Answers what people do with a form: send, confirm, reject or cancel it, read its log, and check
 * budgets. Sending and confirming both pass through `decide`, which returns objections without
 * storing anything and calls back to make the move only when there are none. The moves themselves
 * are made by the round functions, after which the people concerned are notified. Rejecting and
 * cancelling skip `decide`, as they bring no answers to check.
 */
import { budgetOperations } from '../../src/services/tavro/budget.ts'
import {
  EBMSCheckBudgetResponseCode as Code,
  EActionStatus,
  EFormStatus,
  ETriggerActionType,
} from '../../src/services/tavro/enums.ts'
import type { BpmForm } from '../../src/services/tavro/form.ts'
import { formIdOfLink } from '../../src/services/tavro/formLink.ts'
import {
  type FormHandlingRequest,
  type FormHandlingResult,
  handlingOperations as operations,
} from '../../src/services/tavro/handling.ts'
import { confirmersOf } from '../../src/services/tavro/process.ts'
import type { Person } from '../company.ts'
import { notify, ownersByLink } from '../ic/notification.ts'
import { answer, Refusal } from '../service.ts'
import { now } from '../time.ts'
import { budgetsOf, checkBudget } from './budgetCheck.ts'
import { formFor, forms, keep, whole, written } from './form.ts'
import { errorsIn, warningsFor } from './objections.ts'
import { flows } from './records.ts'
import {
  actionsOf,
  cancel,
  confirm,
  dueIn,
  nextStepOf,
  type Picked,
  reject,
  roundOf,
  submit,
  waitingFor,
} from './rounds.ts'

type Verdict = Omit<FormHandlingResult, 'form'>

/**
 * `all` takes in the forms that a round starts, so `forms.all()` has to be the collection's own
 * array; in a copy they would be lost.
 */
const actOf = (me: Person, note?: string) => ({ by: me.zeniId, at: now(), note, all: forms.all() })
/**
 * The money that other forms have deducted. The form's own deductions are left out, or it would be
 * counted against itself.
 */
const keptBeside = ({ id }: BpmForm) => forms.all().flatMap(other => (other.id === id ? [] : (other.kept ?? [])))

/**
 * The person acting is left out of the recipients. The message quotes the form's code, so a new
 * form has to be submitted first.
 */
const tell = (me: Person, to: number[], form: BpmForm, words: string) =>
  notify(
    me,
    to.filter(id => id !== me.zeniId),
    `${words}: ${form.code} · ${form.flowTitle}`,
    `bpm/forms/detail/${form.id}`,
    30,
  )

/** The rounds of the next step for which somebody has to be picked, each with the valid pick that the request brings. */
function picksIn(request: FormHandlingRequest, form: BpmForm, step: number): Picked {
  // A step of -1 finds no rounds, so nothing has to be picked when the process ends or a parallel
  // round still waits.
  const toPick = dueIn(form, step).filter(action => roundOf(form, action)?.isPicked)
  return Object.fromEntries(
    toPick.map(({ id, confirmationInfo }) => {
      const sent = confirmersOf(actionsOf(request.form).find(action => action.id === id))
      const valid = sent.filter(zeniId => confirmationInfo?.validConfirmers?.includes(zeniId))
      // Sent people who aren't valid are dropped: of 5 and 9 with 9 and 12 valid, 9 remains.
      // Undefined means that the pick is still to be made, either because none was valid or
      // because the request doesn't set the flag.
      return [id, request.isSkipGenerateConfirmerForNextStep && valid.length ? valid : undefined]
    }),
  )
}

/** Runs `move` unless there is an objection. Until then nothing is stored, so every request must bring all answers. */
function decide(
  request: FormHandlingRequest,
  form: BpmForm,
  filled: string[],
  move: (picked: Picked) => void,
): Verdict {
  const { actionIds } = request
  const nextValidStepIndex = nextStepOf(form, actionIds)
  const picked = picksIn(request, form, nextValidStepIndex)
  // The objections come in turn: a missing pick hides any budget trouble, and that hides errors
  // and warnings. The caller repeats the request after each answer.
  if (Object.values(picked).includes(undefined)) return { nextValidStepIndex, needToSelectConfirmer: true }

  const { checkBudgetActionIds = [], keepMoneyActionIds = [] } = form.costControl ?? {}
  // The budget is looked at only when one of these rounds checks it or deducts from it.
  if (actionIds.some(id => checkBudgetActionIds!.includes(id) || keepMoneyActionIds!.includes(id))) {
    const costControlResponse = checkBudget(form, keptBeside(form))
    const code = costControlResponse.responseCode
    // A warning can be waved through by the request; every other code except success stops the
    // form.
    const passes = code === Code.success || (code === Code.warning && request.isIgnoreCheckBudgetWarning)
    if (!passes) return { nextValidStepIndex, isCostControlError: true, costControlResponse }
  }
  const errors = errorsIn(form.sections!.filter(({ id }) => filled.includes(id)))
  // Skipping warnings doesn't skip errors, which still stop the move.
  const warnings = request.isSkipWarning ? [] : warningsFor(form, forms.all())
  // Two empty lists in the answer therefore mean that the form has moved.
  if (!errors.length && !warnings.length) move(picked)
  return { nextValidStepIndex, errors, warnings }
}

function tellNext(me: Person, form: BpmForm) {
  if (form.status === EFormStatus.completed) tell(me, [form.createdBy!], form, 'Phiếu của bạn đã hoàn tất')
  const waiting = form.currentActions!.filter(({ status }) => status === EActionStatus.valid)
  // The Set keeps somebody who confirms several parallel rounds from being told more than once.
  if (waiting.length) tell(me, [...new Set(waiting.flatMap(confirmersOf))], form, 'Có phiếu chờ bạn xử lý')
}

function create(request: FormHandlingRequest, me: Person): FormHandlingResult {
  const stored = written(request.form, me)
  const { form } = stored
  if (!form.departmentInCharge) throw new Refusal('Vui lòng chọn đơn vị đề xuất')
  // Compared as text, so that 3 and "3" agree. A form filled in against an older version of the
  // flow may no longer fit its sections.
  if (String(request.form.baseOnFlowVersion) !== String(flows.find(form.flowId)?.flow.flowVersion)) {
    throw new Refusal('Quy trình đã thay đổi. Vui lòng tạo lại phiếu.')
  }
  const filled = form.permission?.permissionCreator?.inputSectionIds ?? []
  // Whatever rounds the request names, a new form starts with the creator's own, the first of the
  // process.
  const verdict = decide({ ...request, actionIds: [actionsOf(form)[0]!.id] }, form, filled, picked => {
    // Stored before it is submitted, so that a form started along the way is placed above it.
    submit(keep(stored), actOf(me), picked)
    tellNext(me, form)
  })
  // A form that wasn't stored goes back as it came, without an id.
  return { ...verdict, form: form.code ? whole(form, me) : request.form }
}

function handle(request: FormHandlingRequest, isRejected: boolean, me: Person): FormHandlingResult {
  const { actionIds, note } = request
  const stored = formFor(request.form.id, me)
  const { form } = stored
  const rounds = waitingFor(form, me.zeniId).filter(({ id }) => actionIds.includes(id))
  // Each id must be a round that waits for this person: with two sent and one waiting, nothing is
  // handled. An empty list is refused as well.
  if (!rounds.length || rounds.length < actionIds.length) throw new Refusal('Vòng này không còn chờ bạn xử lý.')
  if (isRejected) {
    reject(stored, actionIds, actOf(me, note))
    tell(me, [form.createdBy!], form, 'Phiếu của bạn bị từ chối')
    return { form: whole(form, me), nextValidStepIndex: -1 }
  }
  // Only the sections that these rounds open can change.
  const filled = rounds.flatMap(({ inputSectionIds }) => inputSectionIds ?? [])
  // Sections that aren't open, or that the request leaves out, stay as stored.
  const sections = form.sections!.map(
    section => (filled.includes(section.id) && request.form.sections!.find(({ id }) => id === section.id)) || section,
  )
  // When there are objections the form goes back as it was sent, so the answers aren't lost on the
  // caller.
  let answered = request.form
  // The new sections are tried on a shallow copy, and the stored form gets them only in the
  // callback. There they go in before `confirm`, which reads them for conditions and deductions.
  const verdict = decide(request, { ...form, sections }, filled, picked => {
    form.sections = sections
    confirm(stored, actionIds, actOf(me, note), picked)
    // While a parallel round still waits, `nextStepOf` gives -1 and nobody is told again of a
    // round they already know about. A finished process gives -1 too, hence the test for the
    // status.
    if (form.status === EFormStatus.completed || nextStepOf(form, actionIds) >= 0) tellNext(me, form)
    answered = whole(form, me)
  })
  return { ...verdict, form: answered }
}

// Any trigger other than creating or rejecting is taken as a confirmation.
answer(operations.postFormHandling)(({ triggerType, ...request }, me) => ({
  data:
    triggerType === ETriggerActionType.createNew
      ? create(request, me)
      : handle(request, triggerType === ETriggerActionType.reject, me),
}))

answer(operations.cancelForm)(({ formId }, me) => {
  const stored = formFor(formId, me)
  const { form } = stored
  if (form.createdBy !== me.zeniId) throw new Refusal('Chỉ người tạo mới được huỷ phiếu.')
  // Step 0 is the creator's own and is confirmed on sending, so the form can be cancelled only
  // while the round after it is waiting.
  if (form.process![1]?.actions?.[0]?.status !== EActionStatus.valid)
    throw new Refusal('Phiếu đã được xử lý nên không thể huỷ.')
  tell(me, form.currentActions!.flatMap(confirmersOf), form, 'Phiếu đã được huỷ')
  cancel(stored, actOf(me))
  return { data: true }
})

answer(operations.getProcessLog)(({ formId }, me) => ({ data: formFor(formId, me).log }))

answer(budgetOperations.getBudgets)(({ departmentId }) => ({ data: { data: budgetsOf(departmentId) } }))
// Checks the form as it was sent, which needn't be stored yet. The records are worked out either
// way but handed over only on request.
answer(budgetOperations.getBudgetChecking)(({ form, getRecordsTable }) => {
  const { records, ...result } = checkBudget(form, keptBeside(form))
  return { data: { ...result, records: getRecordsTable ? records : undefined } }
})

// Lets a link lead to the form's creator, or to undefined when there is no such form.
ownersByLink.push(link => forms.find(formIdOfLink(link))?.form.createdBy)

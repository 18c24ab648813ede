/*
 * Drives the workflow operations end to end against the sandbox: a form is read, changed in memory
 * and sent back whole, and the answer shows whether it moved on. Each request runs as the current
 * person, whom `callAs` sets at the start of a test and `changePerson` switches midway, so the
 * order of these calls decides who may read, confirm or cancel. Later steps of a test build on
 * what earlier ones stored.
 */
import { dataOf } from '@/core/load/result'
import { notices } from '../../../sandbox/ic/notification'
import { Dũng, Hà } from '../../../sandbox/tavro/staff'
import { callAs, changePerson } from '../../../tests/services'
import { VelmoraTavro as Tavro } from '.'
import {
  EBMSCheckBudgetResponseCode as Code,
  EBMSFormAction,
  EFormStatus,
  ERequestClientType,
  ETriggerActionType as Trigger,
} from './enums'
import type { BpmForm } from './form'
import { formIdOfLink, formLink } from './formLink'
import type { FormHandlingRequest } from './handling'

const read = async (id: string) => dataOf(await Tavro.getFormDetail(id))
const plain = {
  note: '',
  isSkipGenerateConfirmerForNextStep: false,
  isIgnoreCheckBudgetWarning: false,
  isSkipWarning: false,
}
/**
 * `more` is spread last, so a test can override any default answer in `plain`.
 */
const send = async (trigger: Trigger, form: BpmForm, actionId: string, more?: Partial<FormHandlingRequest>) =>
  dataOf(await Tavro.postFormHandling(trigger, { ...plain, form, actionIds: [actionId], ...more }))
/**
 * `step` counts from 0, the step of the start action. The form itself is changed, and the returned
 * flag must travel with it to say that it carries the chosen confirmer.
 */
const pick = (form: BpmForm, step: number, zeniId: number) => {
  form.process![step]!.actions![0]!.confirmationInfo!.selectedConfirmers = [zeniId]
  return { isSkipGenerateConfirmerForNextStep: true }
}

// An id ends at "?", a link inside another address fails the prefix test, and a lone "%" can't be
// decoded, which gives undefined instead of an exception.
test.each([
  [formLink('a b'), 'a b'],
  [`${formLink('7')}?tab=1`, '7'],
  [`https://example.com/?to=${formLink('7')}`, undefined],
  [`${formLink('')}%`, undefined],
])('the link %s names the form %p', (link, id) => {
  expect(formIdOfLink(link)).toBe(id)
})

test('a confirmation is stored only when one request answers every objection', async () => {
  await callAs('Hà')
  const form = await read('purchase-waiting')
  const confirm = (more?: Partial<FormHandlingRequest>) => send(Trigger.confirmation, form, 'purchase-review', more)
  expect(await confirm()).toMatchObject({ needToSelectConfirmer: true, nextValidStepIndex: 2 })
  const picked = pick(form, 2, Dũng)
  expect((await confirm(picked)).costControlResponse?.responseCode).toBe(Code.warning)
  const accepted = { ...picked, isIgnoreCheckBudgetWarning: true }
  // With the status cleared, the expected error can't rest on a visibility that the form carries.
  Object.assign(form.sections![2]!.lines![0]![0]!, { data: '{"text":"Chỉ định","value":"3"}' })
  Object.assign(form.sections![2]!.lines![1]![0]!, { visibilityStatus: undefined })
  expect((await confirm(accepted)).errors?.[0]?.controlId).toBe('methodReason')
  Object.assign(form.sections![2]!.lines![1]![0]!, { data: 'Nơi duy nhất có hàng' })
  expect((await confirm(accepted)).errors).toEqual([])
  // The same request is refused the second time, because the first one already confirmed the
  // round.
  await expect(confirm(accepted)).rejects.toThrow('không còn chờ bạn')
  expect(notices.all()[0]?.sendToUser).toEqual([Dũng])

  await changePerson('Dũng')
  // Read again as the next confirmer, since `form` is still the copy from before the confirmation.
  const done = await send(Trigger.confirmation, await read(form.id), 'purchase-pay', {
    isIgnoreCheckBudgetWarning: true,
  })
  expect(done.form!.status).toBe(EFormStatus.completed)
  expect(dataOf(await Tavro.getProcessLog(form.id))).toHaveLength(4)
})

test('of two parallel rounds, one confirmed waits for the other, and one rejected ends the form', async () => {
  await callAs('Hà')
  const { form } = await send(Trigger.confirmation, await read('event-parallel'), 'event-content')
  expect(form!.currentActions!.map(({ id }) => id)).toEqual(['event-technical'])
  expect((await send(Trigger.reject, form!, 'event-technical')).form!.status).toBe(EFormStatus.rejected)
})

test('a draft is its writer’s alone, is sent once, and can be cancelled while the first round waits', async () => {
  await callAs('Hà')
  await expect(read('purchase-draft')).rejects.toThrow('không có quyền')
  await changePerson('An')
  const form = dataOf(await Tavro.saveFormDraft(ERequestClientType.mobile, await read('purchase-draft')))
  // `pick` runs while the arguments are evaluated, so the form holds its confirmer before it is
  // sent.
  const create = () => send(Trigger.createNew, form, 'purchase-start', pick(form, 1, Hà))
  expect((await create()).form).toMatchObject({ id: form.id, status: EFormStatus.inProgress })
  await expect(create()).rejects.toThrow('đã được gửi')
  // Without `dataOf` the refusal arrives as a plain result that can be matched.
  expect(await Tavro.cancelForm('purchase-reviewed')).toMatchObject({ error: true })
  dataOf(await Tavro.cancelForm(form.id))
  // Hà was the confirmer picked above, so the cancelled form would otherwise be expected in this
  // list.
  await changePerson('Hà')
  expect(dataOf(await Tavro.getFormList('waiting')).data.map(({ id }) => id)).not.toContain(form.id)
})

test.each([
  ['payment-waiting', Code.success],
  ['payment-uneven', Code.error802],
  ['purchase-over', Code.error1001],
])('the budget check of %s answers %d', async (id, code) => {
  await callAs('Hà')
  const asked = {
    formAction: EBMSFormAction.confirm,
    getRecordsTable: true,
    skipValidateDeadline: true,
    validateDeadlineOnly: false,
  }
  expect(dataOf(await Tavro.getBudgetChecking({ ...asked, form: await read(id) })).responseCode).toBe(code)
})

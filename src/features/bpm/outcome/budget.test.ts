/*
 * Checks that a failed budget check can be marked in the form only when a field it names is on
 * show there.
 */
import { EBMSCheckBudgetResponseCode, EBMSCostControlField } from '@/services/tavro/enums'
import { field, handle, shownIf, start } from '../engine/tests/forms'
import { canMark } from './budget'

const { cost, usedMoney } = EBMSCostControlField
test.each([
  ['a field', [cost], true],
  ['no field', [], false],
  ['a field that is hidden', [usedMoney], false],
])('a budget check that names %s', (_, errorFields, expected) => {
  // The amount is hidden until the account has a value, and none is given here, so usedMoney leads
  // to a hidden field.
  const fields = [field('account'), field('amount', 'number', shownIf('account', 'hasValue'))]
  const session = handle(start(fields))
  session.setProps({ costControl: { cost: { value: 'account' }, usedMoney: { value: 'amount' } } })
  const result = { responseCode: EBMSCheckBudgetResponseCode.error803, messages: [{ errorFields }] }
  expect(canMark(session, result)).toBe(expected)
})

/*
 * Checks how leave balances, lengths and periods are put into words, and who may see or change a
 * profile item and what it is called. The cases pass literal rows straight to the functions; the
 * one on periods also sets the clock.
 */
import { checkDateTimeLeave, getTypeTimeLeave, getUseableLeaveById } from './leaveRules'
import { enumViewSetting } from './profileItems'
import { checkStatusViewEmployee, getViewSettingName } from './profileRights'

// Rounds down to half days: 2.79 doubles to 5.58, floors to 5 and gives 2.5, so 0.3 leaves
// nothing.
test.each([
  [2.79, 2.5],
  [12.96, 12.5],
  [1.25, 1],
  [0.3, 0],
])('of a balance of %d days %d can be used', (usable, expected) => {
  expect(getUseableLeaveById(7, [{ leaveTypeId: 7, usable }])).toBe(expected)
})

test('a balance without a row, without a type, of the preferred type', () => {
  const balances = [{ leaveTypeId: 7, usable: 3 }]
  expect(getUseableLeaveById(8, balances)).toBe('Không giới hạn')
  expect(getUseableLeaveById(null, balances)).toBe('')
  expect(getUseableLeaveById(8, balances, 7)).toBe(3)
})

test.each([
  [1.5, 0, 'Nghỉ 1.5 ngày'],
  [1, 0, 'Nghỉ 1 ngày'],
  [0.5, 2, 'Nghỉ ca sáng'],
  [0.75, -1, 'Nghỉ 1 ngày'],
  [0.5, -1, 'Nghỉ nửa ngày'],
  [0, 0, ''],
])('%d days of kind %d', (actualLeavingTime, typeTimeLeave, text) => {
  expect(getTypeTimeLeave({ actualLeavingTime, typeTimeLeave })).toBe(text)
})

// The trailing space in the second text is expected: it follows a period of several days within
// the current year.
test.each([
  ['2026-03-05 08:00', '2026-03-05 17:00', '08:00 - 17:00 5 thg 3'],
  ['2026-03-05 08:00', '2026-03-06 17:00', '08:00 5 thg 3 - 17:00 6 thg 3 '],
  ['2026-12-31 08:00', '2027-01-01 17:00', '08:00 31 thg 12 - 17:00 1 thg 1, 2027'],
])('a leave from %s to %s', (from, to, text) => {
  jest.setSystemTime(new Date('2026-06-01'))
  expect(checkDateTimeLeave(from, to)).toBe(text)
})

test('who may see and change an item of the profile', () => {
  const { Profile, Phone, Bank } = enumViewSetting
  const line = { status: 1, employeeViewSettingId: 'a', type: 0, itemIdType: 0 }
  // Bank stands only under `old`, the id of the Profile row with status 0, and is expected to stay
  // hidden without a role.
  const settings = [
    { ...line, itemId: Profile, status: 0, employeeViewSettingId: 'old' },
    { ...line, itemId: Bank, employeeViewSettingId: 'old' },
    { ...line, itemId: Profile },
    { ...line, itemId: Phone },
  ]
  const may = (item: number, roles: string[], type = 0) =>
    checkStatusViewEmployee(item, settings, Profile, undefined, roles, type)
  expect([may(Phone, []), may(Phone, [], 1), may(Bank, [])]).toEqual([true, false, false])
  // The admin role opens Bank, yet type 1 stays refused.
  expect([may(Bank, ['admin']), may(Phone, ['admin'], 1)]).toEqual([true, false])
  expect(checkStatusViewEmployee(Phone, undefined, Profile, ['CanEmployeeRead'], undefined)).toBe(true)
  expect(checkStatusViewEmployee(Phone, undefined, Profile, [], [])).toBe(false)
})

test('what an item of the profile is called', () => {
  expect(getViewSettingName(enumViewSetting.FamilieContact, 2)).toMatchObject({ name: 'Mối quan hệ' })
  const custom = { id: 9, customField: { fieldType: 'datetime', fieldName: 'Ngày vào Đảng' } }
  expect(getViewSettingName(9, null, custom)).toEqual({
    type: 9,
    name: 'Ngày vào Đảng',
    typeView: 'date',
    dataField: 'employeecustomfield_9',
  })
})

/*
 * Tables of cases pin down when a clocking counts as outside a department's network or place,
 * which kind and marks a record gets, and when registration is closed. Each row calls pure lookups
 * on literal data, so no service is needed.
 */
import { checkLocationTimeKeeping } from './outsideIp'
import { getTypeInStatusShift, getTypeStatus, isCheckDisabled, isCheckRegister } from './schedule'

const listIp = [
  { departmentId: 1, ipAddresses: ['1.1.1.1'], locations: '10.7731;106.7005;', tolerate: 100 },
  { departmentId: 2, ipAddresses: ['2.2.2.2'] },
  { departmentId: 4, ipAddresses: null, locations: '' },
]
// Latitude alone differs here: 0.0008 degrees is about 89 metres, within the `tolerate` of 100,
// and 0.0010 is about 111, beyond it.
test.each([
  ['its address', { ipAddress: '1.1.1.1' }, 1, false],
  ['the address of another', { ipAddress: '2.2.2.2' }, 1, true],
  ['any address, without a department', { ipAddress: '2.2.2.2' }, null, false],
  ['89 metres away', { ipAddress: '9.9.9.9', locations: '10.7739;106.7005' }, 1, false],
  ['111 metres away', { ipAddress: '9.9.9.9', locations: '10.7741;106.7005' }, 1, true],
  ['no position on either side', { ipAddress: '9.9.9.9', locations: '' }, 2, true],
  ['a department without a rule', { ipAddress: '9.9.9.9' }, 3, false],
  ['a department whose rule says nothing', { ipAddress: '9.9.9.9' }, 4, false],
  ['no trace', null, 1, false],
])('outside: %s', (_, trace, department, expected) => {
  expect(checkLocationTimeKeeping(listIp, trace, department)).toBe(expected)
})

// A check-in whose planned end has passed counts as 2, like a check-out. The years 2099 and 2020
// keep both rows clear of the current time.
test.each([
  [undefined, 0],
  [{}, 0],
  [{ status: 1 }, 1],
  [{ status: 1, rpzkCheckoutTime: '2099-01-01T00:00:00' }, 1],
  [{ status: 1, rpzkCheckoutTime: '2020-01-01T00:00:00' }, 2],
  [{ status: 2 }, 2],
  [{ status: 4 }, 4],
])('the kind of %j', (record, kind) => expect(getTypeInStatusShift(record)).toBe(kind))

test('the marks of a record', () => {
  expect(getTypeStatus({ statusRequest: 1 }, undefined, false, true)).toEqual(['fromRequest', 'outsideIp'])
})

// At 12:00 the two checks part: the window's end can't begin a shift but can end one. Title 2 and
// 11 March match no window, so both are true.
test.each([
  ['2031-03-10 07:59', 1, true, true],
  ['2031-03-10 08:00', 1, false, false],
  ['2031-03-10 12:00', 1, true, false],
  ['2031-03-10 09:00', 2, true, true],
  ['2031-03-11 09:00', 1, true, true],
])('registering at %s as title %i', (time, jobtitleId, isDisabled, isClosed) => {
  const timeSettings = [{ timeFrom: '2031-03-10 08:00', timeTo: '2031-03-10 12:00' }]
  const days = [{ date: '2031-03-10', assignJobtitleTimes: [{ jobtitleId: 1, timeSettings }] }]
  const me = { mainPosition: { departmentId: 1, departmentName: '', jobtitleId, jobtitleName: '' } }
  expect([isCheckDisabled(time, me, days), isCheckRegister(time, me, days)]).toEqual([isDisabled, isClosed])
  // The override wins before any window is looked up, even in closed rows.
  expect(isCheckDisabled(time, me, days, true)).toBe(false)
})

/*
 * Checks the helpers that need no screen: reading a subject out of a request's JSON, writing its
 * period, and turning a filter into a query. The samples are plain objects, and the type given
 * with them decides which of their times are read.
 */
import type { RequestType } from '@/services/hr/employeeRequest'
import { inTimeZones } from '../../../../tests/timeZones'
import { conditionOf, handleSetKey } from './filter'
import { REQUEST_TYPE_ARRAY, requestTimes, subjectOf } from './request'

/**
 * A night shift, whose checkout lies on the next day. Its shiftId 0 must not make the work count
 * as incomplete.
 */
const work = { checkin: '2031-03-04 22:00', checkout: '2031-03-05 06:00', employeeId: 1, departmentId: 2, shiftId: 0 }
const leave = { from: '2031-03-04T08:00:00', to: '2031-03-04T17:00:00' }

test.each([
  [work, 1, '04/03/2031 22:00 - 05/03/2031 06:00'],
  [{ checkin: work.checkin }, 3, '04/03/2031 22:00'],
  [{ checkout: work.checkout }, 3, ' - 05/03/2031 06:00'],
  [leave, 0, '04/03/2031 08:00 - 04/03/2031 17:00'],
  [work, 4, ''],
])('the period of %j, type %s', (subject, type, text) => expect(requestTimes(subject, type)).toBe(text))

inTimeZones(['Europe/London', 'Asia/Tokyo'], () =>
  test('a day off stays that day', () => {
    // Midnight at +07:00 is 17:00 on 3 March in London, and 23:59 is 01:59 on 5 March in Tokyo.
    // Converting to the device's zone would therefore move one end to another day in either zone.
    const day = { from: '2031-03-04T00:00:00+07:00', to: '2031-03-04T23:59:00+07:00' }
    expect(requestTimes(day, 0)).toBe('04/03/2031 00:00 - 04/03/2031 23:59')
  }),
)

// The text "null" is valid JSON, and type 4 has no times to check. It is taking the names out of
// null that throws, and the catch that turns this into undefined.
test.each<[string, string, RequestType, boolean]>([
  ['work', JSON.stringify(work), 1, true],
  ['a leave', JSON.stringify(leave), 2, true],
  ['broken JSON', '{"checkin":"', 1, false],
  ['null', 'null', 4, false],
  ['work where a leave belongs', JSON.stringify(work), 0, false],
  ['work for nobody', JSON.stringify({ ...work, employeeId: null }), 1, false],
  ['a time that is none', JSON.stringify({ ...work, checkout: 'chiều' }), 3, false],
  ['a name that is no text', JSON.stringify({ ...work, shiftName: {} }), 1, false],
])('%s as a subject', (_, requestData, type, isRead) => expect(!!subjectOf({ requestData, type })).toBe(isRead))

test('a job title outlasts another department, but not the lack of one; type 0 is a type', () => {
  const [departmentId, jobtitleId] = [12, 3].map(id => ({ id, name: '' }))
  const filter = { typeRequest: REQUEST_TYPE_ARRAY[2], departmentId, jobtitleId }
  // Called without an item, this clears the department, which must take the job title with it.
  const after = (item?: typeof departmentId) => conditionOf(handleSetKey(filter, 'departmentId', item), 1, '')
  expect(after({ id: 7, name: '' })).toMatchObject({ type: 0, departmentId: 7, jobtitleId: 3 })
  expect(after()).toMatchObject({ type: 0, departmentId: null, jobtitleId: null })
})

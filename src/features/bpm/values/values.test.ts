/*
 * Pins down how form values travel: stored as text and read back, compared, put into query
 * strings, picked out of JSON and shown. Most tests are tables whose columns are an input and the
 * results expected of it, so a new case is usually one more row. Dates in the formatting and
 * storing tests are expected as seen from a device at UTC+7, and the last test runs under another
 * zone.
 */
import { selectJsonPath } from '@/core/text/jsonPath'
import type { FormSection } from '@/services/tavro/control'
import { ESourceType, EAPIJsonDataFormat as Format, EControlType as Type } from '@/services/tavro/enums'
import { inTimeZones } from '../../../../tests/timeZones'
import { getAPIPath } from '../engine/urls'
import { serializeParam, updateApiParams } from './apiPath'
import { decodeControl, encodeControl, getValueFromControlData, isControlNullData, isUnreadable } from './controlData'
import { convertByAPIJsonData } from './convertByAPIJsonData'
import { partsOf, subStringDateTime } from './dates'
import { formatCompositeNumber, numberWithCommas } from './numbers'
import { isValidISODate, removeSpecialKey, splitURLFromString } from './texts'
import { convertHierarchyToString, convertToNestArray, flattenTreeData, searchInTree } from './trees'

const option = { text: 'Miền Nam', value: 'south' }
const an = { text: 'An', value: 101, userId: 'AP101' }

// The columns are the control type, the value, what it compares as, and what null is stored as.
// Comparison differs by type: currency '0' becomes the number 0, one day after the epoch becomes
// 86,400,000 ms, an employee compares by userId rather than by value 101, and a tree by the JSON
// of its whole option.
test.each<[keyof typeof Type, unknown, compared: unknown, cleared: string | null]>([
  ['textBox', 'a', 'a', ''],
  ['currency', '0', 0, ''],
  ['date', '1970-01-02T00:00:00.000Z', 86_400_000, ''],
  ['singleSelect', option, 'south', '{}'],
  ['budget', option, 'south', null],
  ['tree', option, JSON.stringify(option), null],
  ['employee', an, 'AP101', null],
  ['multiCheck', [option], ['south'], '[]'],
])('a %s is stored, read, compared and cleared', (name, value, compared, cleared) => {
  const type = Type[name]
  const data = encodeControl(type, value as never)
  expect([decodeControl(type, data), getValueFromControlData(type, data)]).toEqual([value, compared])
  expect(encodeControl(type, null)).toBe(cleared)
  expect([isControlNullData(data), isControlNullData(cleared)]).toEqual([false, true])
  // The `|| null` folds '' and undefined into null. An empty array is truthy, so a cleared
  // multiCheck has to compare as something falsy, not as [].
  expect(getValueFromControlData(type, cleared) || null).toBeNull()
})

// Covers both cut-off JSON and valid JSON of the wrong shape, such as an object where a list
// belongs. Reading falls back to null or [], and only `isUnreadable` tells that apart from a value
// that was cleared.
test.each([
  [Type.singleSelect, '{"text":', null],
  [Type.employee, '7', null],
  [Type.multiSelect, '{"value":1}', []],
])('type %d reads %s as no value, and says so', (type, data, value) => {
  expect([decodeControl(type, data), isUnreadable(type, data)]).toEqual([value, true])
})

// The shown text is made from the stored text, not from the typed one: '-' is stored as '' and
// that is shown as '-'. The 20-digit row fails if either step goes through a JavaScript number,
// which can't hold that many digits exactly.
test.each([
  ['1,234,567', '1234567', '1,234,567'],
  ['-0012.3456', '-12.3456', '-12.3456'],
  ['.5', '0.5', '0.5'],
  ['5.', '5', '5'],
  ['-0', '0', '0'],
  ['-', '', '-'],
  ['12345678901234567891', '12345678901234567891', '12,345,678,901,234,567,891'],
])('the number %s is stored as %p and shown as %s', (typed, stored, shown) => {
  expect([formatCompositeNumber(typed), numberWithCommas(stored)]).toEqual([stored, shown])
})

test('no value can add to a query, and the rest of an address stays as it is', () => {
  // Only the value of x changes. Its & = # are escaped, so they can't start a parameter or a
  // fragment, while the {configId} placeholder keeps its braces.
  expect(updateApiParams('/a?x=1&id={configId}&y=2', 'x', 'b&y=#')).toBe('/a?x=b%26y%3D%23&id={configId}&y=2')
  // Empty text and empty lists drop out, but 0 stays because it is a real value. List items are
  // escaped one by one and joined by plain commas.
  expect(serializeParam({ a: '', b: [], c: [1, '&'], d: 0, e: new Date(0) })).toBe(
    'c=1,%26&d=0&e=1970-01-01T00%3A00%3A00.000Z',
  )
})

test("a source's parameters come from the same line, and empty ones are left out", () => {
  const itemInfo = [{ lineId: 'a' }, { lineId: 'b', data: JSON.stringify(an) }]
  const controls = [{ id: 'who', type: Type.employee, tableId: 't', itemInfo }]
  const sections: FormSection[] = [{ id: 's', name: '', lines: [[{ id: 't', type: Type.table, controls }]] }]
  const params = [
    { name: 'u', valueType: ESourceType.controlData, fieldId: 'who', format: '{query}-{query}' },
    { name: 'q', valueType: ESourceType.thisCurrentField },
  ]
  // Line b holds the employee, so both {query} marks become AP101, and 'x' is the current field's
  // value.
  expect(getAPIPath(params, '/p', { sections }, 'b', 'x')).toBe('/p?u=AP101-AP101&q=x')
  // Line a has no data and no current value is given, so both parameters go and no bare ? is left.
  expect(getAPIPath(params, '/p', { sections }, 'a')).toBe('/p')
})

// In the filter row, the first item has the right kind but n is 1, and the second has no kind, so
// only 3 remains. Inherited names such as constructor select nothing, and a call inside a filter
// must not run: process.exit() would end the test run.
test.each([
  ['$.data.rows[*].n', [1, 2, 3]],
  ["$['data'].rows[-1].n", [3]],
  ['$..n', [1, 2, 3]],
  ['data.rows[0:2].n', [1, 2]],
  ["$.data.rows[?(@.n > 1 && @.kind == 'a')].n", [3]],
  ['$.constructor', []],
  ['$.data.rows[?(process.exit())]', []],
])('the path %s selects %j', (path, found) => {
  expect(selectJsonPath({ data: { rows: [{ n: 1, kind: 'a' }, { n: 2 }, { n: 3, kind: 'a' }] } }, path)).toEqual(found)
})

// 18:00 UTC on 4 March is 01:00 on 5 March at UTC+7, hence the later day. Text that doesn't fit
// the format comes back unchanged.
test.each([
  ['2031-03-04T18:00:00Z', Format.dateDMY, '05/03/2031'],
  ['2031-03-04T01:02:03Z', Format.dateTimeMDYHms, '03/04/2031 08:02:03'],
  ['chưa rõ', Format.dateYMD, 'chưa rõ'],
  [1234.5678, Format.number, '1,234.5678'],
  ['A1234', Format.number, 'A1234'],
])('%p in format %d reads %s', (value, format, shown) => {
  expect(convertByAPIJsonData(value, format)).toBe(shown)
})

test('texts keep their accents and signs, and their links stand apart', () => {
  expect(removeSpecialKey('Dưới –18°C, 20m² ≥ 5\u200b')).toBe('Dưới –18°C, 20m² ≥ 5')
  // The input is decomposed first, so letters and accents must be joined again to match. The emoji
  // goes; the middle dot and the line break stay.
  expect(removeSpecialKey('Nguyễn Đức 😀·\n'.normalize('NFD'))).toBe('Nguyễn Đức ·\n')
  expect(
    splitURLFromString('xem tại https://a.example/b nhé\n1.5')?.map(line => line.map(({ value }) => value)),
  ).toEqual([['xem tại ', 'https://a.example/b ', 'nhé '], ['1.5 ']])
  expect(['2031-02-28T00:00:00Z', '2031-02-30T00:00:00Z', '12'].map(isValidISODate)).toEqual([true, false, false])
})

test('a tree is built, folded and searched by its leaves', () => {
  // Parent ids match across types: '1' finds the row with value 1. The last row names a parent
  // that isn't in the list, so it never appears in the tree.
  const rows = [
    { value: 1, text: 'Nam' },
    { value: 2, text: 'Cần Thơ', parentId: '1' },
    { value: 3, text: 'Chợ Cần Thơ', parentId: 2 },
    { value: 4, text: 'Mồ côi', parentId: 9 },
  ]
  const tree = convertToNestArray(rows)
  const shown = (...given: Parameters<typeof flattenTreeData>) =>
    flattenTreeData(...given).flattenList.map(({ value }) => value)
  // Depth 0 shows the root alone. Depth -1 with 1 in the set unfolds that node only, so 2 appears
  // and its child 3 stays folded.
  expect([shown(tree), shown(tree, 0), shown(tree, -1, new Set([1]))]).toEqual([[1, 2, 3], [1], [1, 2]])
  // Passing 2 leaves out that row together with its child 3.
  expect(shown(convertToNestArray(rows, 2))).toEqual([1])
  // The search ignores accents. Both 2 and 3 contain the words, but only 3 is a leaf, so it is the
  // only hit.
  expect(searchInTree(tree, 'can tho').map(leaf => convertHierarchyToString(leaf, { short: true }))).toEqual([
    'Nam > ... > Chợ Cần Thơ',
  ])
})

test('a day and a time are stored as the instant they are on the device', () => {
  expect(subStringDateTime('2031-03-05', '08:30')).toBe('2031-03-05T01:30:00.000Z')
  // A day that doesn't exist, or none at all, gives '' rather than rolling over into March.
  expect(subStringDateTime('2031-02-30', '08:30')).toBe('')
  expect(subStringDateTime(undefined, '08:30')).toBe('')
})

inTimeZones(['America/New_York'], () =>
  test('a picked day is read back as that day', () => {
    // At UTC-5 this instant is 04:30 UTC on 6 March, so taking the day from the stored text would
    // be a day off.
    expect(partsOf(subStringDateTime('2031-03-05', '23:30'))).toEqual({ day: '2031-03-05', time: '23:30' })
  }),
)

/*
 * Checks the pure rules of grading: how results and evidence settings are read, when an issue is
 * late or due, and which stores and zones somebody is limited to. The cases call the functions
 * directly with literal data, and those that depend on the clock pass in a fixed `now`. The scope
 * and name cases share one small tree: zones 21 and 22 with three stores below them, and store 299
 * outside both. The expected times hold only where dayjs reads and prints local time at UTC+7.
 */
import { dayjs } from '@/core/time/day'
import { criterionFlags, evidenceRules, isFailed, isPassed, isScored } from './criterionRules'
import { CheckIssueIsLate, getTimeLine } from './issueRules'
import { getDepartmentByZone, isServicePointAdmin, storeScope, withStoreNames } from './storeScope'

const step = (isCheckAchieved: boolean) => ({ stt: 1, point: 3, isCheckAchieved })

// Uncounted criteria are the odd case: scored once checked, yet neither passed nor failed, so "not
// passed" must not be read as failed.
test.each([
  ['untouched', { typePoint: 0, isCheck: null }, [false, false, false]],
  ['passed', { typePoint: 0, isCheck: true }, [true, true, false]],
  ['failed', { typePoint: 0, isCheck: false }, [true, false, true]],
  ['achieved step', { typePoint: 2, actualPointSetting: step(true) }, [true, true, false]],
  ['other step', { typePoint: 2, actualPointSetting: step(false) }, [true, false, true]],
  ['uncounted', { typePoint: 1, isCheck: true }, [true, false, false]],
])('%s: scored, passed, failed', (_, item, expected) => {
  expect([isScored(item), isPassed(item), isFailed(item)]).toEqual(expected)
})

const [picture, required, note] = ['is_check_picture', 'is_required_picture', 'is_required_desscription']
// A template that names either picture setting overrules the criterion on both; the note is
// required if either side asks for it. Requiring pictures without enabling them yields neither
// flag.
test.each([
  ['nothing said', null, undefined, [false, false, false]],
  ['the criterion decides', [], [picture, required, note], [true, true, true]],
  ['a template with pictures decides alone', [picture], [required, note], [true, false, false]],
  ['a template that only requires them switches them off', [required], [picture], [false, false, false]],
  ['a note from either', [note], [picture], [true, false, true]],
])('evidence: %s', (_, template, own, [isPicture, isRequiredPicture, isCheckNote]) => {
  expect(evidenceRules(template, own)).toEqual({ isPicture, isRequiredPicture, isCheckNote })
})

test('a criterion without settings has no flags', () => {
  expect(Object.values(criterionFlags({ settings: null }))).not.toContain(true)
})

const now = '2031-04-01T05:00:00Z'
/**
 * One minute either side of `now`, which is 12:00 at UTC+7. The first has no offset on purpose, so
 * it also covers times that are read as local.
 */
const [before, after] = ['2031-04-01T11:59:00', '2031-04-01T12:01:00+07:00']
// New and rejected issues (1, 3) are measured against `now`, waiting and complete ones (2, 4)
// against the time of sending. A result sent exactly at the deadline is in time, because the
// comparison is strict.
test.each([
  ['no deadline', null, after, 4, false],
  ['new, over', before, null, 1, true],
  ['new, running', after, null, 1, false],
  ['rejected, over', before, before, 3, true],
  ['waiting, sent in time', before, before, 2, false],
  ['complete, sent too late', before, after, 4, true],
  ['complete, nothing sent', before, null, 4, false],
  ['unknown', before, after, 9, false],
])('late: %s', (_, duration, sent, status, expected) => {
  expect(CheckIssueIsLate(duration, sent, status, now)).toBe(expected)
})

// Codes 0 and undefined fall back to four hours: 12:00 becomes 16:00.
test.each([
  [1, '13:00 01'],
  [4, '20:00 01'],
  [5, '23:59 01'],
  [6, '12:00 02'],
  [7, '23:59 02'],
  [0, '16:00 01'],
  [undefined, '16:00 01'],
])('deadline code %s', (code, expected) => {
  expect(dayjs(getTimeLine(code, '4 tiếng', now)).format('HH:mm DD')).toBe(expected)
})
test('a picked deadline stays as it is', () => {
  expect([getTimeLine(8, before), getTimeLine(8)]).toEqual([before, ''])
})

const unit = (department_Id: number, department_Path?: string) => ({
  id: `e${department_Id}`,
  type: 1,
  department_Id,
  department_Name: `Đơn vị ${department_Id}`,
  department_Path,
})
const zones = [unit(21, '2,21'), unit(22, '2,22')]
/**
 * Store 299 has no path, so no zone can be found for it.
 */
const stores = [unit(211, '2,21,211'), unit(212, '2,21,212'), unit(221, '2,22,221'), unit(299)]
const ids = (units: { department_Id?: number }[]) => units.map(({ department_Id }) => department_Id)

test('stores of the own zones', () => {
  expect(ids(getDepartmentByZone(stores, zones, [212]))).toEqual([211, 212])
  expect(getDepartmentByZone(stores, zones, [299])).toEqual([])
  expect(getDepartmentByZone(null, zones, [212])).toEqual([])
})

const allStores = ids(stores)
const both = ['LimitData', 'LimitDataByZone']
// Columns after the title: limits, own departments, the list's filter, stores offered, zones
// offered for check-lists, zones offered for issues. An undefined filter means unlimited, an empty
// one that nothing may be seen; hence 299 falls back to itself, while 130, which isn't among the
// stores, gets nothing.
test.each([
  ['no limit', undefined, [211], undefined, allStores, [21, 22], [21, 22]],
  ['own stores', ['LimitData'], [211], [211], [211], [21, 22], [21]],
  ['own zones', ['LimitDataByZone'], [211], [211, 212], [211, 212], [21], [21]],
  ['both', both, [211], [211, 212], [211], [21], [21]],
  ['a store in no zone', ['LimitDataByZone'], [299], [299], [299], [], []],
  ['no store, own zones', ['LimitDataByZone'], [130], [], [], [], []],
  ['nowhere', ['LimitData'], [], [], [], [21, 22], []],
])('limits: %s', (_, limitAcceptDate, own, filter, choices, listZones, issueZones) => {
  const given = { setting: { limitAcceptDate }, isExempt: false, stores, zones, own }
  for (const [use, offered] of [['checkLists', listZones] as const, ['issues', issueZones] as const]) {
    const scope = storeScope(use, given)
    expect([scope.filter, ids(scope.stores), ids(scope.zones)]).toEqual([filter, choices, offered])
  }
  expect(storeScope('issues', { ...given, isExempt: true }).filter).toBeUndefined()
})
// For check-lists a plain text is searched for "LimitData", which "LimitDataByZone" contains; for
// issues the whole text has to match.
test('one text with the longer name holds both limits for check-lists only', () => {
  const given = { setting: { limitAcceptDate: 'LimitDataByZone' }, isExempt: false, stores, zones, own: [211] }
  expect(ids(storeScope('checkLists', given).stores)).toEqual([211])
  expect(ids(storeScope('issues', given).stores)).toEqual([211, 212])
})

test('a role counts as a whole', () => {
  expect(['ta_servicepoint_admin', ['employee', 'admin'], 'rm_api.admin', undefined].map(isServicePointAdmin)).toEqual([
    true,
    true,
    false,
    false,
  ])
})

test('rows get the names of store and zone', () => {
  const row = { id: 1, name: 'Phiếu', templateId: 1, typeApplyTo: 1 }
  // 212 is found with its zone, 299 without one, and 7 isn't among the stores at all.
  const names = withStoreNames(
    [212, 299, 7].map(departmentId => ({ ...row, departmentId })),
    stores,
    zones,
  )
  expect(names.map(({ departmentName, zoneName }) => `${departmentName}, ${zoneName}`)).toEqual([
    'Đơn vị 212, Đơn vị 21',
    'Đơn vị 299, --',
    '--, --',
  ])
})

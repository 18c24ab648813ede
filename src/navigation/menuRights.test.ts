import { type Facts, isInCharge, noRights, rightsOf } from './menuRights'

const at = (jobtitleId: number) => ({ departmentId: 1, departmentName: '', jobtitleId, jobtitleName: '' })
const colleague = { zeniId: 7, mainPosition: at(1), actingPositions: [at(2)] }
const assigner = (user_Id: number, ...types: string[]) => ({
  user_Id,
  additionalInfo: types.map(value => ({ key: 'Type', value })),
})

test.each<[string, Facts, (keyof typeof noRights)[]]>([
  ['nothing known', {}, []],
  [
    'an administrator',
    { roles: ['admin'] },
    ['hasPermissionMaintent', 'hasPermissionSCM', 'hasPermissionIOT', 'hasPermissionLibrary'],
  ],
  ['goods service by role', { roles: ['ta_scm_admin'] }, ['hasPermissionSCM']],
  ['documents by role', { roles: ['ic_api.document.admin'] }, ['hasPermissionLibrary']],
  [
    'two ticket types by name',
    { assigners: [assigner(7, '6'), assigner(7, '8')] },
    ['hasPermissionMaintent', 'hasPermissionIOT'],
  ],
  ["another's ticket types", { assigners: [assigner(8, '6', '7', '8')] }, []],
  [
    'a role that the own entry lacks',
    { roles: ['ta_iot_admin'], assigners: [assigner(7, '6')] },
    ['hasPermissionMaintent', 'hasPermissionIOT'],
  ],
  ['the directory', { permissions: ['contacR1'] }, ['hasPermissionContact']],
  ['electronic signatures', { permissions: ['hr_api.signature.admin'] }, ['hasPermissionSignature']],
  ['registering shifts', { shifts: { isRegisterShift: true } }, ['hasPermissionRegisterShiftRPZK']],
  ['changing shifts', { generalShifts: { isChangeShift: true } }, ['hasPermissionChangeShiftRPZK']],
  ['a supervisor', { supervised: [{}] }, ['supervisorHasPermission']],
  ['no supervisor', { supervised: [] }, []],
])('%s', (_, facts, expected) => {
  const rights = rightsOf({ colleague, ...facts })
  expect(Object.keys(rights).filter(name => rights[name as keyof typeof rights])).toEqual(expected)
})

test('a right is lost by an answer, never by the lack of one', () => {
  const all = Object.fromEntries(Object.keys(noRights).map(name => [name, true])) as typeof noRights
  // This one comes with the sign-in.
  expect(rightsOf({ colleague }, all)).toEqual({ ...all, hasPermissionLibrary: false })
  const answers = { permissions: [], supervised: [], shifts: {}, generalShifts: {}, assigners: [] }
  expect(rightsOf({ colleague, ...answers }, all)).toEqual({ ...noRights, hasPermissionIOT: true })
  expect(rightsOf({ colleague, ...answers, incharge: {} }, all)).toEqual(noRights)
})

test.each([
  ['no setting', undefined, false],
  ['the main position', { jobtitleIdsInCharge: [1] }, true],
  ['an acting position', { jobtitleIdsInCharge: [2] }, true],
  ['the default beside a list', { jobtitleIdsInCharge: [9], defaultJobtitleIdInCharge: 2 }, true],
  ['the default alone', { jobtitleIdsInCharge: [], defaultJobtitleIdInCharge: 2 }, false],
  ['another job title', { jobtitleIdsInCharge: [3] }, false],
  ['switched off', { jobtitleIdsInCharge: [1], isApplyInChargeByJobtitle: false }, false],
])('in charge of technical support by %s', (_, setting, expected) => {
  expect(isInCharge(setting, colleague)).toBe(expected)
})

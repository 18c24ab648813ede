/*
 * Checks who may decide on a store's result, how stores get their names, and how the list and an
 * opened result stay in step. The first tests call the functions directly; the others drive the
 * screens against sandbox records. Several of them change a stored record behind an open screen,
 * as a colleague would, and then look at the messages, the record and the list. In these flows the
 * first press on "Duyệt" opens the sheet and the second confirms it.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { VelmoraTask } from '@/services/tasks'
import type { DeploymentTask } from '@/services/tasks/deployments/records'
import { tasks } from '../../../../sandbox/tasks/deployments/records'
import { failNext, openScreen, press, said, settled, timesAsked, type } from '../../../../tests/openScreen'
import { overlooked } from '../../../../tests/overlooked'
import { checkPermission, checkRoleAccept } from './approval'
import { withNames } from './loadStores'
import { samples } from './samples'

/**
 * Waits for approval as it stands, so each case below changes only what it is about.
 */
const result: DeploymentTask = samples.DetailStoreWorkScreen!.params.data[0]!

// Ids are mixed on purpose: '200000000103' has to match the number, and type '2' the type 2. An
// undefined programme type matches no type, even for somebody who approves some.
test.each([
  ['named among its approvers', {}, { zeniId: 200000000120 }, true],
  ['approver of the programme', {}, { zeniId: '200000000103' }, true],
  ['who returned it before', { reProcessBy: 7 }, { zeniId: 7 }, true],
  ['administrator', {}, { roles: ['employee', 'ta_deploy.admin'] }, true],
  ['administrator of something else', {}, { roles: ['hr_api.admin'] }, false],
  ['approver of the type', {}, { typeDeployment: 2, deploymentTypeApplyForMe: ['2'] }, true],
  ['approver of other types', {}, { typeDeployment: undefined, deploymentTypeApplyForMe: [2] }, false],
  ['administrator, of a result that is done', { status: 2 as const }, { roles: ['admin'] }, false],
])('who decides on a result: %s', (_, changes, me, expected) =>
  expect(checkRoleAccept({ ...result, ...changes }, me)).toBe(expected),
)

// The only person who answers for the result is 5. Statuses 2 and 3 count as done and 0 does not.
// Setting 2 is the mark-only kind: it bars even an administrator, while the approver of the type
// passes before settings are looked at.
test.each([
  ['done, by who answers for it', 2, [0], { zeniId: 5 }, true],
  ['done, by somebody else', 2, [0], { zeniId: 6 }, false],
  ['only marked, by an administrator', 3, [2], { roles: ['admin'] }, false],
  ['only marked, by the approver of the type', 3, [2], { typeDeployment: 2, deploymentTypeApplyForMe: [2] }, true],
  ['not there yet, by the approver of the type', 0, [0], { typeDeployment: 2, deploymentTypeApplyForMe: [2] }, false],
])('returning a result that is %s', (_, status, settings, me, expected) =>
  expect(checkPermission(status, [5], settings, me)).toBe(expected),
)

test('stores and zones that nobody knows are called "--"', () => {
  // The blank in '1, 210' is deliberate: the zone is found only if the parts of the path are
  // trimmed.
  const store = { id: 's', type: 1, department_Id: 212, department_Name: 'Cửa hàng A', department_Path: '1, 210' }
  const zone = { id: 'z', type: 1, department_Id: 210, department_Name: 'Vùng B' }
  // The type takes the parameters of withNames without the first, so leaving out both lists tests
  // its defaults.
  const named = (...units: Parameters<typeof withNames> extends [unknown, ...infer Units] ? Units : never) =>
    withNames([result], ...units).map(({ departmentName, zoneName }) => [departmentName, zoneName])
  expect(named([store], [zone])).toEqual([['Cửa hàng A', 'Vùng B']])
  expect(named([store], [])).toEqual([['Cửa hàng A', '--']])
  expect(named()).toEqual([['--', '--']])
})

const list = { data_params: { deploymentId: 501, name: 'Sắp xếp quầy chính' }, itemCode: '501-3' }
/**
 * Store names in the order of the screen. The pattern wants a name after the two words, so a label
 * followed by a colon does not count.
 */
const shown = () => screen.queryAllByText(/^Cửa hàng [^:]/).map(({ textContent }) => textContent)

test('a search widens again with every letter taken back', async () => {
  await openScreen('ListDepart_Deploy', list, { as: 'Hà' })
  expect(shown()).toHaveLength(5)
  await type('Tìm tên cửa hàng', 'la')
  // Typed without its tone mark, 'la' still finds 'Lạch' but not 'Lê Lợi'.
  expect(shown()).toEqual(['Cửa hàng Lạch Tray'])
  await type('Tìm tên cửa hàng', 'l')
  expect(shown()).toEqual(['Cửa hàng Lê Lợi', 'Cửa hàng Phan Xích Long', 'Cửa hàng Lạch Tray'])
})

test('an approval reloads the list within its filter; a cleared filter brings all stores back', async () => {
  await openScreen('ListDepart_Deploy', list, { as: 'Hà' })
  await press('Bộ lọc')
  await press('Khu vực')
  await press('Vùng Miền Nam')
  await press('Chọn 1 mục')
  await press('Áp dụng')
  expect(shown()).toHaveLength(3)
  screen.getByRole('tab', { name: /^Chờ duyệt/ }).click()
  await settled()
  await press('Cửa hàng Phan Xích Long')
  await press('Duyệt')
  // Set only now, because the press before merely opened the sheet. The next press sends and loses
  // its answer, the status stays 100, and the sheet is still open for the third press to succeed.
  failNext(VelmoraTask.deploymentTaskUpdate)
  await press('Duyệt')
  expect(tasks.find(50103212)!.status).toBe(100)
  await press('Duyệt')
  expect(said).toEqual([failureTexts.unsure, 'Đã duyệt kết quả'])
  // The tab of waiting results is empty, yet the zone filter still holds: all tabs together show 3
  // stores, and 5 only once it is cleared.
  expect(shown()).toEqual([])
  await press('Tất cả')
  expect(shown()).toHaveLength(3)
  await press('Bộ lọc (1)')
  await press('Xóa lọc')
  expect(shown()).toHaveLength(5)
})

test('an approver decides on the result that stands there by now', async () => {
  await openScreen('ListDepart_Deploy', list, { as: 'Hà' })
  await press('Cửa hàng Phan Xích Long')
  const stored = tasks.find(50103212)!
  const newer = [{ name: 'mới.jpg', url: 'https://static/moi.jpg' }]
  // Changed after the screen has read the result, so the approver would be confirming files they
  // have not seen.
  stored.attachments = newer
  await press('Duyệt')
  await press('Duyệt')
  // Nothing was approved: the status is still 100, and the newer file now stands on the screen.
  // The sheet has closed too, so the next attempt needs both presses again.
  expect([said, stored.status]).toEqual([[failureTexts.quicker], 100])
  expect(screen.getByLabelText(/mới.jpg/)).toBeVisible()
  // The same file under a renewed address is no news.
  const renewed = [{ name: 'mới.jpg', url: 'https://static/moi.jpg?until=noon' }]
  stored.attachments = renewed
  await press('Duyệt')
  await press('Duyệt')
  // The renewed address has to survive the approval, which shows that the files of the last read
  // are sent and not those on screen.
  expect(stored).toMatchObject({ status: 2, attachments: renewed })
})

test('a result is returned only as it was read', async () => {
  // Opening and returning are handed over as two steps, so that the record can change between
  // them.
  const giveBack = async () => {
    await press('Yêu cầu xử lý lại')
    await type('Lý do', 'Ảnh mờ')
    await press('Gửi yêu cầu')
  }
  const open = async () => {
    await openScreen('ListDepart_Deploy', list, { as: 'Hà' })
    await press('Cửa hàng Phan Xích Long')
  }
  // Differs from the sample in its files, its completion time and its note, the things a reader
  // may have based the decision on.
  const read = { attachments: [], completedDate: '2031-03-05T01:00:00Z', noteCompleted: 'Thiếu một kệ' }
  expect(await overlooked(tasks, 50103212, read, open, giveBack)).toEqual([])
})

test('a result that a colleague has approved meanwhile waits no longer, in the list behind neither', async () => {
  await openScreen('ListDepart_Deploy', list, { as: 'Hà' })
  await press('Cửa hàng Phan Xích Long')
  // Changed while the result is open, so it comes to light only when the approval is confirmed.
  // The refusal has to reach the list as well, whose tab then counts 0.
  tasks.find(50103212)!.status = 2
  await press('Duyệt')
  await press('Duyệt')
  expect(said).toEqual([failureTexts.quicker])
  await press('Quay lại')
  expect(screen.getByRole('tab', { name: /^Chờ duyệt/ })).toHaveTextContent('Chờ duyệt0')
})

test('the list learns from an opened result that a colleague has approved it', async () => {
  await openScreen('ListDepart_Deploy', list, { as: 'Hà' })
  // Changed before the result is opened. No decision is tried here: the difference between the
  // listed and the read status alone has to update the list.
  tasks.find(50103212)!.status = 2
  await press('Cửa hàng Phan Xích Long')
  await press('Quay lại')
  expect(screen.getByRole('tab', { name: /^Chờ duyệt/ })).toHaveTextContent('Chờ duyệt0')
})

test('a notice opens the result of its store once, also when the list loads again', async () => {
  // The id is a string as it may stand in a notice, while the records hold the number 212.
  const data_params = { ...list.data_params, departmentId: '212', isFormNotify: true }
  await openScreen('ListDepart_Deploy', { ...list, data_params }, { as: 'Hà' })
  await settled()
  expect(screen.getByText('Kết quả của cửa hàng')).toBeVisible()
  await press('Yêu cầu xử lý lại')
  await type('Lý do', 'Ảnh mờ')
  await press('Gửi yêu cầu')
  // Once for opening the list and once after the return. The second load still has the notice's
  // parameters but must not open the result again.
  expect(timesAsked(VelmoraTask.getAllDeploymentTaskDetail)).toBe(2)
  expect(screen.queryByText('Kết quả của cửa hàng')).toBeNull()
  expect(shown()).toHaveLength(5)
})

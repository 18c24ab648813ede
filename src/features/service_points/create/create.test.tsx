/*
 * Checks the creation of scorings and issues on two levels. The first tests call the pure
 * functions of choices and newIssue with small fixtures; the later ones open real screens as a
 * named user and press what is labelled, with service failures arranged beforehand. The fixture
 * called whole is a draft that can be created, and the issue tests alter one part of it at a time.
 */
import { screen } from '@testing-library/dom'
import { open } from '@/navigation/navigate'
import type { CheckListItem } from '@/services/tasks/servicePoints/checkList'
import { checkListOperations } from '@/services/tasks/servicePoints/checkList'
import { servicePointIssueOperations } from '@/services/tasks/servicePoints/issue'
import {
  choosePhotos,
  failNext,
  goOn,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
} from '../../../../tests/openScreen'
import { findStores, storesHere } from './choices'
import { canCreate, changeIssue, emptyIssue, type IssueDraft, isDeadlinePast, issueOf } from './newIssue'

/**
 * Two of the stores share a name on purpose, and their one-letter ids let ids() write a result as
 * a short string.
 */
const store = (id: string, department_Id: number, department_Name: string) => ({
  id,
  type: 1,
  department_Id,
  department_Name,
})
const stores = [store('a', 1, 'Lê Lợi'), store('b', 2, 'Lê Lợi'), store('c', 3, 'Ninh Kiều')]
const ids = (found: { id: string }[]) => found.map(({ id }) => id).join('')

// An empty query returns both stores of the same name. "LÊ" ignores case and drops the second Lê
// Lợi, while "le" finds nothing because accents count.
test.each([
  ['', 'abc'],
  ['LÊ', 'a'],
  ['le', ''],
])('the store search for "%s" finds "%s"', (query, found) => expect(ids(findStores(stores, query))).toBe(found))

test('the stores of the network stand in its order', () => {
  // 3 finds c although one id is text and the other a number, 9 matches no store, and 1 finds a:
  // hence "ca".
  expect(ids(storesHere(stores, [{ departmentId: '3' }, { departmentId: 9 }, { departmentId: 1 }]))).toBe('ca')
})

const template = { id: 1, name: 'Vệ sinh', typeApplyTo: 1, allowIssue: true }
const criterion: CheckListItem = { type: 2, code: 'c1', groupId: 11, name: 'Sàn sạch', issues: ['Sàn ướt'] }
const whole: IssueDraft = {
  ...emptyIssue,
  store: { id: 211, name: 'Lê Lợi' },
  template,
  criterion,
  errorClassifications: ['Sàn ướt'],
  files: [{ name: 'sàn.jpg', url: 'https://static/san.jpg' }],
}

// Each change is laid over whole. In the last row the store is still set but no longer counts,
// because kind 2 looks at the employee argument, which is not passed.
test.each<[string, Partial<IssueDraft>, boolean]>([
  ['with all that has a star', {}, true],
  ['without a store', { store: undefined }, false],
  ['without a photo', { files: [] }, false],
  ['without a class of error', { errorClassifications: [] }, false],
  ['without words where there are no classes', { criterion: { ...criterion, issues: [] } }, false],
  ['for an employee whom nobody has chosen', { typeApplyTo: 2 }, false],
])('an issue %s can be created or not', (_, change, expected) => {
  expect(canCreate({ ...whole, ...change })).toBe(expected)
})

test('another template drops the criterion with its classes, another store the staff that was named', () => {
  const an = { zeniId: 1, fullName: 'An' }
  // Names a violator first, so that there is something for the change of store to drop.
  const named = changeIssue(whole, { violation: { ...whole.violation, violators: [an], violatorIds: [1] } })
  expect(changeIssue(named, { store: { id: 212, name: 'Khác' } }).violation).toMatchObject({ violatorIds: [] })
  expect(changeIssue(named, { template: { ...template, id: 3 } })).toMatchObject({
    criterion: undefined,
    errorClassifications: [],
    store: whole.store,
  })
  // Lists bring new records each time: the same choice again changes nothing.
  const again = { store: { ...whole.store! }, template: { ...template }, criterion: { ...criterion } }
  // The copies are new objects with equal ids and code, so a comparison by reference would wrongly
  // reset the classes and the violators here.
  expect(changeIssue(named, again)).toEqual(named)
})

test('the deadline counts from the moment of sending', () => {
  // 03:00Z is 10:00 at +07:00, so a deadline of two hours falls at 12:00, and 09:59 lies one
  // minute back.
  jest.setSystemTime(new Date('2031-03-05T03:00Z'))
  expect(issueOf(whole, [])).toMatchObject({ code: 'c1', assignerType: 4, duration: '2031-03-05T12:00:00+07:00' })
  expect(isDeadlinePast(whole)).toBe(false)
  expect(isDeadlinePast({ ...whole, deadline: { value: '2031-03-05T09:59:00+07:00', typeTime: 8 } })).toBe(true)
})

test('an inspector scores a store on the spot, one criterion after the other, and reports what no check-list asks', async () => {
  await openScreen('ActiveGrading', undefined, { as: 'Thảo' })
  await press('Tạo phiếu chấm điểm')
  // The store was never picked: it is the single one nearby. That leaves the template's field as
  // the one "Vui lòng chọn" to press next.
  expect(screen.getByText('Cửa hàng Lê Lợi')).toBeVisible()
  await press('Vui lòng chọn')
  await press('Vệ sinh và trưng bày')
  // The first attempt fails with one message and keeps the form filled, so a second press is
  // enough and the service has then been asked twice.
  failNext(checkListOperations.createVote)
  await press('Chấm ngay')
  expect(said).toHaveLength(1)
  await press('Chấm ngay')
  expect(timesAsked(checkListOperations.createVote)).toBe(2)

  await press('Chấm từng tiêu chí')
  // The first criterion is already open, so going on to the next one starts with the second of the
  // six.
  for (let place = 1; place <= 6; place++) {
    if (place > 1) await press('Tiêu chí sau')
    await press('Đạt')
  }
  await press('Hoàn tất')
  expect(screen.getByText('/ 10 điểm')).toBeVisible()
  // The form beneath is ready for another one.
  await press('Quay lại')
  // getByText needs exactly one match: the template has been cleared, while the store is filled in
  // again by itself.
  expect(screen.getByText('Vui lòng chọn')).toBeVisible()
  await press('Đóng')
  expect(screen.getByText('Cửa hàng Lê Lợi')).toBeVisible()

  await goOn('ListIssue', undefined, { as: 'Thảo' })
  await press('Tạo phiếu không đạt')
  await press('Chọn cửa hàng')
  await press('Cửa hàng Ninh Kiều')
  await press('Vệ sinh và trưng bày')
  await press('Chọn tiêu chí')
  await press('Sàn nhà khô ráo, không rác')
  await press('Chọn')
  await press('Sàn ướt')
  await press('Chọn 1 mục')
  await press('Thêm hình ảnh, video không đạt')
  await press('Chọn từ thư viện')
  await choosePhotos(['sàn.jpg'])
  // The first press meets this refusal and the second succeeds with the same draft. The last two
  // messages are compared, as an earlier failure also left one.
  refuseNext(servicePointIssueOperations.putListIssue, 'Không có quyền.')
  await press('Tạo phiếu')
  await press('Tạo phiếu')
  expect(said.slice(-2)).toEqual(['Có lỗi xảy ra.', 'Tạo phiếu không đạt thành công.'])
  expect(screen.getAllByText('Cửa hàng Ninh Kiều')[0]).toBeVisible()
})

test('whoever has an unfinished scoring is asked before another check-list is created', async () => {
  await openScreen('DetailCheckPoint', { data: { id: 7002 } }, { as: 'Thảo' })
  await press('Chấm từng tiêu chí')
  // One answer out of six leaves the scoring unfinished, which makes the form ask later.
  await press('Đạt')
  open('CreatePointScreen', undefined)
  await settled()
  await press('Vui lòng chọn')
  await press('Vệ sinh và trưng bày')
  await press('Chấm ngay')
  // The question comes before the request, so nothing has been created until "Vẫn chấm" is
  // pressed.
  expect(timesAsked(checkListOperations.createVote)).toBe(0)
  await press('Vẫn chấm')
  expect(screen.getByText('Đã chấm 0/6 tiêu chí')).toBeVisible()
  expect(screen.queryByText(/chấm dở/)).toBeNull()
})

test('an employee is scored by a template for employees', async () => {
  await openScreen('CreatePointScreen', undefined, { as: 'Bình' })
  await press('Nhân viên')
  // The template has to come first, because the employee field cannot be pressed without one.
  await press('Mẫu chấm điểm')
  await press('Thái độ phục vụ')
  await press('Chấm điểm cho nhân viên')
  await press('Nguyễn Thị An')
  await press('Chấm ngay')
  expect(screen.getByText('Mức độ nhiệt tình')).toBeVisible()
})

import { screen } from '@testing-library/dom'
import { ETabTypeEmployee } from '@/services/tasks/servicePoints/codes'
import { checkLists } from '../../../../sandbox/tasks/servicePoints/checkLists'
import { setting } from '../../../../sandbox/tasks/servicePoints/members'
import { goOn, openScreen, press, said, type } from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { sent } from '../../../../tests/requests'
import { inTimeZones } from '../../../../tests/timeZones'
import type { CheckListFilter } from '../shared/filters'
import { type Days, daysOf, timeLineOf, withEnd } from './period'
import { queryOf } from './selection'

const tooEarly = 'Ngày kết thúc phải lớn hơn hoặc bằng ngày bắt đầu'
const tooLate = 'Ngày bắt đầu phải bé hơn hoặc bằng ngày kết thúc'
const tooLong = 'Khoảng thời gian lọc dữ liệu tối đa 6 tháng'
const may = { from: '2031-05-01', to: '2031-05-31' }

test.each<[string, Days, keyof Days, string, Days, string | undefined]>([
  ['the first start', {}, 'from', '2031-05-01', { from: '2031-05-01' }, undefined],
  [
    'another start before there is an end',
    { from: '2031-05-01' },
    'from',
    '2031-06-01',
    { from: '2031-06-01' },
    undefined,
  ],
  ['a start on the end', may, 'from', '2031-05-31', { from: '2031-05-31', to: '2031-05-31' }, undefined],
  ['a start after the end', may, 'from', '2031-06-01', { from: '2031-05-31', to: '2031-05-31' }, tooLate],
  ['an end before the start', may, 'to', '2031-04-30', { from: '2031-05-01', to: '2031-05-01' }, tooEarly],
  ['180 days', may, 'to', '2031-10-28', { from: '2031-05-01', to: '2031-10-28' }, undefined],
  ['181 days', may, 'to', '2031-10-29', may, tooLong],
  ['181 days back', may, 'from', '2030-12-01', may, tooLong],
])('a period with %s', (_, days, end, day, expected, warning) => {
  expect(withEnd(days, end, day)).toEqual({ days: expected, warning })
})

inTimeZones(['Asia/Ho_Chi_Minh', 'UTC', 'America/New_York'], () =>
  test('a list is asked for whole days, and the filter still shows those that were chosen', () => {
    const asked = timeLineOf(may)
    const times = [asked!.timeFrom, asked!.timeTo].map(time => new Date(time!))
    expect(times).toEqual([new Date('2031-05-01T00:00:00'), new Date('2031-05-31T23:59:59')])
    expect(daysOf(asked!)).toEqual(may)
  }),
)

const store = (id: number, path: string) => ({ id: `${id}`, type: 1, department_Id: id, department_Path: path })
const stores = [store(211, '1,210,211'), store(212, '1,210,212'), store(221, '1,220,221')]
const zone = [{ department_Id: 210 }]
test.each<[string, CheckListFilter, number[] | undefined, object]>([
  ['nothing chosen', {}, undefined, { departmentIds: undefined }],
  ['nothing chosen under a limit', {}, [221], { departmentIds: '221' }],
  ['a zone', { listZoneCheck: zone }, undefined, { departmentIds: '211,212', zonesDepartmentId: 210 }],
  [
    'a zone without a store',
    { listZoneCheck: [{ department_Id: 230 }] },
    [221],
    { departmentIds: '221', zonesDepartmentId: 230 },
  ],
  [
    'a store in spite of a zone',
    { listZoneCheck: zone, listDepartCheck: [{ department_Id: 221 }] },
    undefined,
    { departmentIds: '221' },
  ],
])('stores that are asked for: %s', (_, filter, limit, expected) => {
  const query = queryOf(filter, 1, { filter: limit, stores }, { zeniId: 7 })
  expect(query).toMatchObject(expected)
  if (filter.listDepartCheck) expect(query.zonesDepartmentId).toBeUndefined()
})

const lastQuery = () =>
  new URL(sent.filter(({ request }) => /ByParam/.test(request.url)).at(-1)!.request.url).searchParams

test('a filter finds, loses a condition, and gives the tabs back', async () => {
  await openScreen('ListCheckPoint', undefined, { as: 'Thảo' })
  await press('Bộ lọc')
  await press('Đặt lại')
  await press('Cửa hàng')
  await type('Tìm kiếm', 'hang bong')
  await press('Cửa hàng Hàng Bông')
  await press('Xác nhận')
  await press('Tình trạng chấm')
  await press('Đã chấm')
  await press('Áp dụng')
  expect(Object.fromEntries(lastQuery())).toMatchObject({ departmentIds: '221', statusPoint: '2', typeApplyTo: '1' })
  expect(lastQuery().has('assignToIds')).toBe(false)

  await press('Đã chấm')
  expect(lastQuery().has('statusPoint')).toBe(false)
  expect(screen.getByLabelText('Bộ lọc (1)')).toBeVisible()
  await press('Huỷ bộ lọc')
  expect(screen.getByRole('tab', { name: /Chưa chấm/ })).toBeVisible()
})

test('in the tab of those whom I score, nobody else can be put in my place', async () => {
  await openScreen('ListCheckPoint', undefined, { as: 'Thảo' })
  await press('Nhân viên')
  await press('Bộ lọc')
  await press('Người chấm')
  await press('Đặt lại')
  await press('Trạng thái hết hạn')
  await press('Đã hết hạn')
  await press('Áp dụng')
  const mine = lastQuery().get('assignToIds')
  expect(mine).toMatch(/^\d+$/)
  expect(lastQuery().get('typeApplyTo')).toBe('2')
  // A filter that was opened from the tab about me keeps me as the one who is graded.
  await openScreen(
    'FilterCheckPoint',
    { typeApplyTo: 2, typeTabFocus: ETabTypeEmployee.CheckPointForMe },
    { as: 'Thảo' },
  )
  await press('Nhân viên được chấm điểm')
  expect(screen.queryByText('Chọn nhân viên')).toBeNull()
})

test('limited to their stores, people without one see only what they have to score', async () => {
  const before = () => {
    setting.limitAcceptDate = 'LimitDataByZone'
    checkLists.find(7002)!.assignTos = [personNamed('Hà').zeniId]
  }
  await openScreen('ListCheckPoint', undefined, { as: 'Hà', before })
  expect(screen.getByRole('tab', { name: /^Chưa chấm 1/ })).toBeVisible()
  expect(screen.getByText('Bắt đầu chấm')).toBeVisible()
  expect(screen.getByRole('tab', { name: /^Đã hết hạn 0/ })).toBeVisible()
  await press('Bộ lọc')
  await press('Người chấm')
  await press('Đặng Phương Thảo')
  await press('Áp dụng')
  expect(screen.getByText('Bạn chưa thuộc cửa hàng nào.')).toBeVisible()
  await goOn('FilterContent', { type: 4, title: 'Cửa hàng', isMultiple: true }, { as: 'Hà' })
  expect(screen.getByText('Danh sách đang trống')).toBeVisible()
  expect(said).toEqual([])
})

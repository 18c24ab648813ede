import { screen, within } from '@testing-library/dom'
import { dayjs } from '@/core/time/day'
import { goBack, open } from '@/navigation/navigate'
import { EProcessActionType } from '@/services/tavro/enums'
import { user } from '../../../../tests/draw'
import { isInSight, openScreen, press, settled, type } from '../../../../tests/openScreen'
import { sent } from '../../../../tests/requests'
import { inTimeZones } from '../../../../tests/timeZones'
import { filterOf, noCriteria, type Option, withChosen } from './criteria'
import { onDayPress, periodOf, rangeOf } from './period'

const march = (day?: number) => (day ? `2031-03-${String(day).padStart(2, '0')}` : '')

test.each([
  [[], 5, [5]],
  [[5], 5, [5, 5]],
  [[5], 9, [5, 9]],
  [[5], 2, [2, 5]],
  [[1, 11], 5, [5, 11]],
  [[1, 11], 6, [1, 6]],
  [[1, 11], 11, [11, 11]],
  [[3, 11], 1, [1, 11]],
  [[3, 11], 20, [3, 20]],
])('the period %j and a press on day %d give %j', ([start, end], day, expected) => {
  expect(onDayPress({ start: march(start), end: march(end) }, march(day))).toEqual({
    start: march(expected[0]),
    end: march(expected[1]),
  })
})

test('one day reaches to its last millisecond', () => {
  expect(rangeOf({ start: march(5), end: '', startTime: '', endTime: '' })).toEqual({
    createdAtFrom: '2031-03-04T17:00:00.000Z',
    createdAtTo: '2031-03-05T16:59:59.999Z',
  })
})

inTimeZones(['UTC', 'America/New_York'], () =>
  test('a picked period opens again as it was', () => {
    const period = { start: march(5), end: march(12), startTime: '08:30', endTime: '17:15' }
    expect(periodOf(rangeOf(period))).toEqual(period)
  }),
)

test('rounds leave the filter with their flow, statuses with the last one', () => {
  const round = (id: string) => ({ id, name: id, type: EProcessActionType.confirmation })
  const flows = ['a', 'b'].map(
    (id): Option => ({ id, name: id, flow: { id, title: id, process: [{ id, actions: [round(`${id}1`)] }] } }),
  )
  const actionStatusIds = [{ id: 1, name: 'Chờ xác nhận' }]
  const both = { ...noCriteria, flowIds: flows, currentActionIds: [round('a1'), round('b1')], actionStatusIds }
  expect(filterOf(withChosen(both, 'flowIds', flows.slice(1)))).toEqual({
    ...noCriteria,
    flowIds: ['b'],
    currentActionIds: ['b1'],
    actionStatusIds: [1],
  })
  expect(filterOf(withChosen(both, 'flowIds', []))).toEqual({})
})

const codes = () => screen.queryAllByText(/^[A-Z]{2}-\d{4}$/).map(code => code.textContent)
const lastAsked = () => new URL(sent.findLast(({ request }) => request.url.includes('getFormList'))!.request.url)
async function pick(text: string | RegExp) {
  const sheet = screen.getAllByRole('dialog').findLast(isInSight)!
  await user.click((await within(sheet).findAllByText(text)).at(-1)!)
  await settled()
}
const openList = (keyApp = 'kwf_handled_list', as = 'Hà') => openScreen('FormListScreen', { keyApp }, { as })

test('Hà searches what waits for her, and the back button leaves the search', async () => {
  await openScreen('GuideLineScreen', {}, { as: 'Hà' })
  open('FormListScreen', { keyApp: 'kwf_handled_list' })
  await settled()
  const all = codes()
  await press('Tìm kiếm')
  await type(/^Tìm theo Mã phiếu/, 'tu mat{Enter}')
  expect(screen.getByText('Tìm thấy 2 kết quả')).toBeVisible()
  await type(/^Tìm theo Mã phiếu/, 'không có{Enter}')
  expect(screen.getByText('Bạn có thể tìm theo Mã phiếu, Tên quy trình, Mô tả phiếu')).toBeVisible()
  goBack()
  await settled()
  expect(codes()).toEqual(all)
})

test('she filters it, and takes the criteria away one by one', async () => {
  await openList()
  const all = codes()
  await press('Bộ lọc')
  expect((await screen.findByText('Vòng hiện tại')).closest('[aria-disabled=true]')).not.toBeNull()
  await pick('Quy trình')
  await pick(/sự kiện/i)
  await pick('Xong')
  await pick('Vòng hiện tại')
  await pick('Duyệt kỹ thuật')
  await pick('Xong')
  await pick('Người đề xuất')
  await type('Tìm nhân viên', 'van binh{Enter}')
  await pick('Trần Văn Bình')
  await pick('Xong')
  // The draft outlasts the calendar, which is a page of its own.
  await pick('Ngày tạo')
  await press(dayjs().format('D [tháng] M, YYYY'))
  await press('Xong')
  await pick('Áp dụng')
  expect(lastAsked().searchParams.get('createdAtFrom')).toBe(dayjs().startOf('day').toISOString())
  expect(screen.getByText('Không tìm thấy phiếu')).toBeVisible()

  expect(screen.getByText(dayjs().format('[Ngày tạo (]DD/MM/YYYY [00:00 -] DD/MM/YYYY [23:59)]'))).toBeVisible()
  await press('Bỏ lọc Ngày tạo')
  expect(codes()).toHaveLength(1)
  expect(screen.getByText('Giới thiệu dòng trà mới')).toBeVisible()
  await press('và 1 vòng khác')
  expect((await screen.findByRole('dialog')).textContent).toMatch(/Danh sách vòngDuyệt nội dung.*Duyệt kỹ thuật/)
  await user.keyboard('{Escape}')
  await settled()
  await press('Bỏ lọc Quy trình')
  expect(screen.queryByText('Vòng hiện tại (1)')).toBeNull()
  await press('Đặt lại')
  expect(codes()).toEqual(all)
  expect(lastAsked().searchParams.has('createdAtFrom')).toBe(false)
})

test('a confirmed form moves from the waiting ones to the handled ones', async () => {
  await openList()
  await press('Tìm kiếm')
  await type(/^Tìm theo Mã phiếu/, 'thị thực{Enter}')
  await press('Xác nhận để xin thị thực')
  await press('Xác nhận')
  await pick('Xác nhận')
  goBack()
  await settled()
  expect(await screen.findByText('Không tìm thấy phiếu')).toBeVisible()
  await press('Quay lại')
  await press('Chờ tôi xử lý')
  await press('Tôi đã xử lý')
  expect(screen.getByText('Xác nhận để xin thị thực')).toBeVisible()
})

test('only the followed forms are narrowed by how they are followed', async () => {
  await openList('kwf_created_list', 'An')
  await press('Tôi đã tạo')
  await press('Tôi theo dõi')
  await press('Trực tiếp')
  expect(codes()).toHaveLength(2)
  await press('Tôi theo dõi')
  await press('Tôi đã tạo')
  expect(lastAsked().searchParams.has('followerFilter')).toBe(false)
})

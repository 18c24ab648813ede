/*
 * Drives the three ticket lists through the rendered screens as different sample users, and checks
 * a few pure helpers with tables first. The screen tests open a route, act by visible texts and
 * labels, and compare the ticket codes in sight, in their order. Some change a stored record
 * directly, as a colleague would, or make an operation fail or wait. Expected codes therefore
 * depend on the sample records and on the user named in `as`.
 */
import { screen } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { dayjs } from '@/core/time/day'
import { withDay } from '@/kit/lists/filterLines'
import { externalOperations } from '@/services/tasks/external/operations'
import { store } from '@/store'
import {
  failNext,
  goOn,
  holdNext,
  isInSight,
  openScreen,
  press,
  pull,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { personNamed } from '../../../../../tests/people'
import { sent } from '../../../../../tests/requests'
import { stored, tick } from '../results/testSteps'
import { check_orgid, firmOf } from '../shared/firms'
import { check_miss_deadline } from '../shared/handling'
import { GetNameMasterDataType } from '../shared/masterData'
import { arrange } from './usePinnedList'

/**
 * Gives the codes in document order, so the tests can compare positions too. It takes the last
 * four characters: "Ticket #CS7002" becomes 7002, and a code of another length would be cut
 * wrongly.
 */
const codes = () =>
  screen
    .queryAllByText(/^Ticket #CS/)
    .filter(isInSight)
    .map(({ textContent }) => Number(textContent!.slice(-4)))
const shows = (text: string | RegExp) => screen.queryAllByText(text).some(isInSight)
/**
 * Where a text stands several times, the last one in sight is pressed. It waits for the screen to
 * settle, so that the next expectation sees the outcome.
 */
const pressInSight = async (text: string | RegExp) => {
  await userEvent.setup({ delay: null }).click(screen.getAllByText(text).findLast(isInSight)!)
  await settled()
}
async function search(prompt: string, text: string) {
  await type(prompt, `${text}{Enter}`)
}
/**
 * Goes through the ticket's options. A pinned ticket is released by its own "Bỏ ghim" label
 * instead, as below.
 */
async function pin(code: number) {
  await press(`Tuỳ chọn #CS${code}`)
  await press('Ghim lên trên')
}

// The id may come as a number or as text. An id without a firm of its own, or none at all, gives
// TKV.
test.each([
  [1000376681, 'PXD'],
  ['200000322533', 'WQT'],
  [200000660799, 'TD'],
  [1, 'TKV'],
  [undefined, 'TKV'],
])('organisation %s is of firm %s', (orgId, code) => expect(check_orgid(orgId)).toBe(code))

// A built-in label is used when the kind has no entry: kind 1 gives "Nguồn" although the data only
// names kind 2. An entry with an empty name is kept as empty, and kind 0 has no label even when
// the data names it.
test.each([
  [null, 2, 'Ghi chú'],
  [[{ type: 2, name: '' }], 2, ''],
  [[{ type: 2, name: 'Mức độ' }], 1, 'Nguồn'],
  [[{ type: 0, name: 'Lạ' }], 0, ''],
])('master data %j calls field %i "%s"', (masterData, kind, label) =>
  expect(GetNameMasterDataType(masterData, kind)).toBe(label),
)

// The clock stands at 10:00 UTC. A deadline of 09:59 is missed at status 1, one of exactly 10:00
// is not yet, and at status 2 a past deadline no longer counts.
test.each([
  ['2031-03-01T09:59:00', 1, true],
  ['2031-03-01T10:00:00', 1, false],
  ['2031-03-01T09:59:00', 2, false],
  [undefined, 3, false],
])('deadline %s at status %i is missed: %s', (deadline, status, isMissed) =>
  expect(check_miss_deadline({ deadline, status }, Date.parse('2031-03-01T10:00:00Z'))).toBe(isMissed),
)

// A day equal to the other end is allowed. A start of 03-12 lies past the end 03-10, so it is
// replaced with a warning: by today if that is 03-01, but by 03-10 if today is 03-20, so the
// period never runs backwards.
test.each([
  ['from', '03-10', '03-01', '03-10', '03-10', false],
  ['from', '03-12', '03-01', '03-01', '03-10', true],
  ['from', '03-12', '03-20', '03-10', '03-10', true],
  ['to', '03-05', '03-01', '03-05', '03-05', false],
  ['to', '03-04', '03-01', '03-05', '03-05', true],
] as const)('in 03-05 to 03-10, "%s" %s on %s gives %s to %s', (end, day, today, from, to, warns) => {
  const { period, warning } = withDay({ from: '03-05', to: '03-10' }, end, day, today)
  expect([period, !!warning]).toEqual([{ from, to }, warns])
})

test('an unpinned record stays after the rows that were there, also when its own page comes', () => {
  const rows = [1, 2, 3, 4, 5].map(id => ({ id }))
  // Rows have the places 0 to 4. Record 5 leaves its place 4 and goes to 3 - 0.5 = 2.5, between
  // record 3 at 2 and record 4 at 3. Record 2 is pinned, so it comes first and its copy among the
  // rows is dropped.
  const shown = arrange(rows, { pinned: [{ id: 2 }], unpinned: [{ row: { id: 5 }, after: 3 }] })
  expect(shown.map(({ id }) => id)).toEqual([2, 1, 3, 5, 4])
})

test('a department pins two tickets, which stay on top for the one who pinned them', async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Bình' })
  await pin(7002)
  failNext(externalOperations.pin_ticket)
  await pin(7003)
  // The failed pin leaves 7003 where it was; a ticket moves only after the service has agreed.
  expect(codes().slice(0, 3)).toEqual([7002, 7001, 7003])
  await pin(7003)
  expect(said).toEqual(['Ghim phiếu thành công', 'Có lỗi xảy ra, vui lòng thử lại!', 'Ghim phiếu thành công'])
  await pull()
  // The order now comes from the service's own pin list, and it agrees with what was shown before:
  // the latest pinned first.
  expect(codes().slice(0, 4)).toEqual([7003, 7002, 7001, 7005])
  await press('Bỏ ghim #CS7003')
  // Once unpinned, 7003 goes behind the rows loaded so far, not back to its old place.
  expect(codes().slice(0, 3)).toEqual([7002, 7001, 7005])
  await press('Yêu cầu xử lý lại')
  expect(codes()[0]).toBe(7006)
  await goOn('TFExternal_Assign', undefined, { as: 'An' })
  expect(codes()[0]).toBe(7001)
})

test('searches for "A&B #1", then filters by priority and dates', async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Bình' })
  // Both "&" and "#" have a meaning in a web address, so the search finds 7002 only if the text
  // arrives encoded.
  await search('Tìm theo mã ticket hoặc mã bill', 'A&B #1')
  expect(codes()).toEqual([7002])
  await press('Xoá')

  await press('Bộ lọc')
  expect(shows('Cửa hàng Lê Lợi')).toBe(true)
  await pressInSight('Độ ưu tiên')
  await pressInSight('Khẩn cấp')
  await pressInSight('Xong')
  await pressInSight('Thời gian phản ánh')
  await pressInSight('Từ ngày')
  const from = dayjs().subtract(5, 'day')
  // Five days ago may lie in the month before: on 3 July it is 28 June, and the calendar has to be
  // turned back first.
  if (from.month() !== dayjs().month()) await press('Tháng trước')
  await press(from.format('D [tháng] M, YYYY'))
  await pressInSight('Xong')
  await pressInSight('Áp dụng')
  expect(codes()).toEqual([7001, 7010])
  expect(shows('Có 2 kết quả tìm được')).toBe(true)

  // Counted before the filter opens again, to show that its departments are not asked for a second
  // time.
  const asked = timesAsked(externalOperations.get_department_ticket)
  // The number counts the fields that are set: priority is one, and the period is the other
  // although only its start was chosen.
  await press('Bộ lọc (2)')
  expect([shows('Khẩn cấp'), timesAsked(externalOperations.get_department_ticket)]).toEqual([true, asked])
  await pressInSight('Đặt lại')
  await press('Áp dụng')
  expect([shows('Quay về mặc định'), codes()[1]]).toEqual([false, 7002])
})

test("a tick in the customers' picker ends the search, and the filter finds their tickets", async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Quyên' })
  await press('Đã xử lý')
  await press('Bộ lọc')
  expect(shows('Số sao')).toBe(false)
  await pressInSight('Khách hàng')
  // Typed without accents, "viet" still has to find "Việt".
  await search('Tìm kiếm theo SĐT hoặc tên khách', 'viet')
  await pressInSight('Lương Quốc Việt')
  expect([shows('Lương Quốc Việt'), shows('Tô Hoài Nam')]).toEqual([true, false])
  await pressInSight('Xong')
  await pressInSight('Áp dụng')
  expect(codes()).toEqual([7204])
})

test("who may see all departments finds another company's, and a customer by phone", async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Dũng' })
  await press('Bộ lọc')
  // The filter starts with the status of the open tab, which would otherwise limit the search as
  // well.
  await press('Bỏ lọc trạng thái')
  await pressInSight('Bộ phận xử lý')
  // The second department comes into sight only once it is searched for.
  expect([shows('Phòng Nhân sự'), shows('Phòng Chất lượng')]).toEqual([true, false])
  await search('Tìm kiếm', 'chất lượng')
  await pressInSight('Phòng Chất lượng')
  await pressInSight('Xong')
  await type('Nhập thông tin cần tìm', '0903456120')
  await pressInSight('Áp dụng')
  expect(codes()).toEqual([7022])
})

test('the own list holds what the user answers for, also in a search, until somebody else does', async () => {
  await openScreen('TFExternal_Me', undefined, { as: 'Bình' })
  expect(codes().slice(0, 2)).toEqual([7002, 7008])
  await press('Đã xử lý')
  expect(codes()[0]).toBe(7004)
  await search('Tìm theo mã ticket hoặc mã bill', 'CS700')
  // A search covers both tabs: 7002 and 7008 came from the first, 7004 from the second.
  expect(codes()).toEqual([7002, 7004, 7006, 7008])
  await press('Ticket #CS7002')
  await press('Trần Văn Bình')
  await tick('Trần Văn Bình')
  await press('Xong')
  await press('Quay lại')
  // No pull comes before this: the change made on the ticket's page must itself take 7002 out of
  // the results.
  expect(codes()).toEqual([7004, 7006, 7008])
})

test('a followed ticket that is pinned outlasts a refresh, and a search still finds it', async () => {
  await openScreen('TFExternal_Follow', undefined, { as: 'Hà' })
  expect(codes().slice(0, 3)).toEqual([7001, 7002, 7053])
  failNext(externalOperations.pin_ticket_follow)
  await pin(7053)
  // After a failed pin the ticket must not offer to be unpinned.
  expect(screen.queryByLabelText('Bỏ ghim #CS7053')).toBeNull()
  await pin(7053)
  expect(JSON.parse(sent.findLast(({ request }) => request.method === 'POST')!.body)).toEqual({
    id: 7053,
    isPin: true,
    type: 5,
  })
  // Holding back the page makes the pin of 7002 fall into a running refresh. The pins asked for at
  // its start lack 7002, so the list has to ask again when it sees that the user has pinned
  // meanwhile; otherwise 7002 would lose its place on top.
  const arrive = holdNext(externalOperations.getList_ticket_external_cr)
  await pull()
  await pin(7002)
  await arrive()
  expect(codes().slice(0, 3)).toEqual([7002, 7053, 7001])
  await search('Tìm theo mã ticket hoặc mã bill', 'CS705')
  expect(codes().slice(0, 2)).toEqual([7053, 7052])
})

test('after a pull, what a colleague has handled is in the other tab', async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Bình' })
  // Changes the stored record behind the app's back, so the list learns of it only by loading
  // again.
  stored(7001).handleableDepartments[0]!.status = 2
  await pull()
  expect(codes()).not.toContain(7001)
  await press('Đã xử lý')
  expect(codes()).toContain(7001)
})

test('a ticket that a colleague has given to somebody else leaves the own list once that was seen', async () => {
  await openScreen('TFExternal_Me', undefined, { as: 'Bình' })
  await press('Ticket #CS7002')
  const { zeniId: user_Id, fullName: user_Name } = personNamed('An')
  stored(7002).handleableDepartments[0]!.responsiblePersons = [{ user_Id, user_Name }]
  // This pull is on the ticket's page. The list beneath is not pulled, yet must drop the ticket.
  await pull()
  await press('Quay lại')
  expect(codes()).not.toContain(7002)
})

test('a followed ticket that was settled meanwhile changes its tab once it is opened', async () => {
  await openScreen('TFExternal_Follow', undefined, { as: 'Vân' })
  // Changed before the ticket is opened, so that opening it is what brings the news to the list.
  stored(7453).status = 3
  await press('Ticket #CS7453')
  await press('Quay lại')
  expect(codes()).not.toContain(7453)
  await press('Đã xử lý với khách')
  expect(codes()).toContain(7453)
})

test.each([
  ['Hà', 'CS7012', ['Thời hạn (quá hạn)', 'ĐÃ XỬ LÝ VỚI KHÁCH', '2']],
  ['Quyên', 'CS7201', ['Độ ưu tiên:', 'Khiếu nại, Đổi trả']],
  ['Vân', 'CS7453', ['Mức độ:', 'Khiếu nại', 'MỚI']],
  ['Khôi', 'CS7301', ['Kênh tiếp nhận', 'Mã hoá đơn']],
  ['Phong', 'CS7101', ['Urgent', 'Mã đơn hàng']],
])('the followed card as %s sees it', async (as, code, texts) => {
  await openScreen('TFExternal_Follow', undefined, { as })
  // The prompt depends on the user's firm, so it can be read only after `openScreen` has set who
  // is signed in.
  await search(firmOf(store.getState().app.colleague?.orgId).searchPrompt, code)
  // Comparing the absent texts with an empty list makes a failure name them.
  expect(texts.filter(text => !shows(text))).toEqual([])
})

test.each([
  ['TFExternal_Assign', 'Bình'],
  ['TFExternal_Assign', 'Phong'],
  ['TFExternal_Me', 'Bình'],
  ['TFExternal_Follow', 'Phong'],
  ['TFExternal_Follow', 'Hà'],
] as const)(
  '%s as %s: each tab is counted from the start, and its filter unchanged leaves it as it is',
  async (route, as) => {
    await openScreen(route, undefined, { as })
    const tabs = () =>
      screen
        .queryAllByRole('tab')
        .filter(isInSight)
        .map(tab => tab.textContent)
    const before = [tabs(), codes()]
    // Titles must end in a digit, also for the tab that has not been opened yet.
    expect(tabs().filter(text => !/\d$/.test(text ?? ''))).toEqual([])
    await press('Bộ lọc')
    await pressInSight('Áp dụng')
    expect([tabs(), codes()]).toEqual(before)
    // The label must match in full, so "Bộ lọc (1)" would fail: the tab's own preset does not
    // count as a filter.
    expect(screen.getByLabelText('Bộ lọc')).toBeVisible()
  },
)

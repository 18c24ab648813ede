/*
 * Tests the filters of customer tickets, first as plain functions: the statuses a tab begins with
 * and the gathering of pages. The rest opens whole screens as one of the sandbox users, presses
 * what is written on them, and checks what is in sight, what was last requested or what the list
 * gets back. Steps within a test build on each other, as a picker's choices can be tapped only
 * after its line has been opened.
 */
import { screen } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { dayjs } from '@/core/time/day'
import { externalOperations } from '@/services/tasks/external/operations'
import { boundActions, store } from '@/store'
import { holdNext, isInSight, openScreen, press, settled, timesAsked } from '../../../../../tests/openScreen'
import { sent } from '../../../../../tests/requests'
import { allPagesOf } from './criteria'
import { kinds } from './kinds'

/**
 * Finding the text isn't enough: one of its elements has to be in sight.
 */
const shows = (text: string | RegExp) => screen.queryAllByText(text).some(isInSight)
/**
 * The text must occur exactly once, or `getByText` throws. A disabled ancestor counts too.
 */
const isOff = (text: string) => !!screen.getByText(text).closest('[aria-disabled=true], :disabled')
/**
 * Takes the last four characters of a ticket's heading, so one that ends in 7002 gives 7002.
 */
const codes = () => screen.queryAllByText(/^Ticket #CS/).map(({ textContent }) => Number(textContent!.slice(-4)))
/**
 * The query of the latest request whose address contains `path`; it throws if none was sent.
 */
const lastAsked = (path: string) =>
  Object.fromEntries(new URL(sent.findLast(({ request }) => request.url.includes(path))!.request.url).searchParams)
async function tap(...texts: string[]) {
  for (const text of texts) {
    // Of several matches in sight the last one is clicked. Waiting after each click lets the next
    // text appear first.
    await userEvent.setup({ delay: null }).click(screen.getAllByText(text).findLast(isInSight)!)
    await settled()
  }
}

test.each([
  ['Follow', undefined, [333, 111]],
  ['Follow_PXD', 'done', [222, 444]],
  ['Assign_PXD', undefined, [111]],
  ['Assign_PXD', 'request', [222]],
  ['Assign_PXD', 'completed', [333]],
  ['Assign', 'me_not_completed', [111]],
  ['Assign', 'me_completed', [333]],
] as const)('the filter %s begins on tab %s with the statuses %j', (kind, tab, ids) => {
  // The ids are gathered from all three status fields, so a row checks which ids a tab gives but
  // not the field that holds them. For `Follow`, 333 and 111 are "new" and "being handled".
  const { listStatus, listStatus_Follow, listStatus_Ticket_Check } = kinds[`Fillter_TFExternal_${kind}`].ofTab(tab)
  expect(
    [listStatus, listStatus_Follow, listStatus_Ticket_Check].flatMap(one => one ?? []).map(({ id }) => id),
  ).toEqual(ids)
})

// A null stands for a page that is refused. The later rows offer a further page, c, to show that
// it is no longer read.
test.each([
  ['an empty page', [['a'], ['b'], ['c'], []], 'abc'],
  ['a refusal', [['a'], null, ['c']], 'a'],
  ['a page that repeats', [['a'], ['a'], ['c']], 'a'],
])('a catalogue is gathered until %s', async (_, pages, ids) => {
  const catalogue = async (page: number) => {
    // Pages count from 1, the rows from 0.
    const data = pages[page - 1]?.map(_id => ({ _id }))
    return data ? { data } : { error: 'Không được' }
  }
  expect((await allPagesOf(catalogue as never)).map(({ id }) => id).join('')).toBe(ids)
})

test('clearing the state forgets the tab; an end alone is no period', async () => {
  await openScreen('Fillter_TFExternal_Follow', undefined, { as: 'Hà' })
  // Set first, so that the null below proves the tab was forgotten rather than never there.
  boundActions.get_router_active('doing')
  await settled()
  await press('Bỏ lọc trạng thái ticket')
  expect([store.getState().app.get_router_active, isOff('Đặt lại')]).toEqual([null, true])
  await tap('Thời gian tạo', 'Đến ngày')
  await press(dayjs().format('D [tháng] M, YYYY'))
  // Only the end was picked, so the period can't be confirmed.
  expect(isOff('Xong')).toBe(true)
})

test("a status that isn't the tab's is a filter, also once the tab's own was cleared", async () => {
  await openScreen('TFExternal_Me', undefined, { as: 'Bình' })
  await tap('Đã xử lý')
  await press('Bộ lọc')
  await press('Bỏ lọc trạng thái')
  await tap('Trạng thái', 'Chưa xử lý', 'Xong', 'Áp dụng')
  // The tab's own status doesn't count as a filter, but the one picked in its place does.
  expect(screen.getByLabelText('Bộ lọc (1)')).toBeVisible()
})

test("without a status the user's own tickets come whole, also those to be handled again", async () => {
  await openScreen('TFExternal_Me', undefined, { as: 'Bình' })
  await press('Bộ lọc')
  await press('Bỏ lọc trạng thái')
  await press('Áp dụng')
  // The list may hold other tickets as well.
  expect(codes()).toEqual(expect.arrayContaining([7002, 7004, 7006]))
})

test('a priority that was changed is the one that comes back ticked', async () => {
  await openScreen('TFExternal_Follow', undefined, { as: 'Quyên' })
  await press('Bộ lọc')
  await tap('Độ ưu tiên', 'Cao', 'Xong', 'Áp dụng')
  await press('Bộ lọc (1)')
  // The first tap opens the line by its current value, the second unticks it. After confirming,
  // the line is opened again by its new value.
  await tap('Cao', 'Cao', 'Khẩn cấp', 'Xong', 'Khẩn cấp')
  expect(screen.getAllByRole('checkbox', { checked: true }).map(one => one.textContent)).toEqual(['Khẩn cấp'])
})

test('followed tickets are narrowed by state, creator and source', async () => {
  await openScreen('TFExternal_Follow', undefined, { as: 'Hà' })
  await press('Bộ lọc')
  await tap('Người tạo', 'Hệ thống', 'Xong')
  await tap('Nguồn', 'Tổng đài', 'Mạng xã hội', 'Xong', 'Áp dụng')
  // The status wasn't picked here: it is what this filter begins with, new and being handled. The
  // creator 999 is the `system` entry of the criteria.
  expect(lastAsked('_external_cr')).toMatchObject({ status: '1,2', creatorIds: '999', sourceCodes: '1,3' })
  expect(codes().length).toBeGreaterThan(0)
  // Creator and source make two; the status it began with isn't counted.
  await press('Bộ lọc (2)')
  expect(shows('Tổng đài, Mạng xã hội')).toBe(true)
})

test("PXD's late departments and another tab leave the user's picks alone", async () => {
  await openScreen('TFExternal_Assign', undefined, { as: 'Phong' })
  // Has to come before the filter opens, which is when the departments are requested. Holding the
  // answer back lets the user pick first.
  const arrive = holdNext(externalOperations.get_department_ticket)
  await press('Bộ lọc')
  await tap('Trạng thái ticket', 'Đang xử lý', 'Đã hoàn tất', 'Xong')
  await arrive()
  // This tab brings a status for the departments, whose line the user hasn't touched.
  boundActions.get_router_active('me_not_completed')
  await settled()
  // The user's two statuses stay, while the tab's status and the late departments fill the lines
  // still free.
  expect(['Đang xử lý, Đã hoàn tất', 'Chưa xử lý', /Cửa hàng Lê Lợi/].map(shows)).toEqual([true, true, true])
  await tap('Độ ưu tiên', 'Urgent', 'Xong', 'Áp dụng')
  expect(codes()[0]).toBe(7101)
  expect(lastAsked('_depart_handling')).toMatchObject({
    status: '2,4',
    status_Handling_Department: '1',
    noteCodes: '4',
  })
})

// A cleared filter isn't handed back as an empty object: its fields are there, null for a period
// and an empty list for choices.
test.each([
  ['Fillter_TFExternal_Assign_PXD', 15],
  ['Fillter_TFExternal_Follow_PXD', 14],
  ['Fillter_TFExternal_Follow', 16],
] as const)('%s, cleared, hands back its %i fields empty', async (route, count) => {
  const [getSubmit, clearFill] = [jest.fn(), jest.fn()]
  await openScreen(route, { getSubmit, clearFill }, { as: 'Phong' })
  await tap('Đặt lại')
  // Resetting tells the list at once, before anything is applied.
  expect([clearFill.mock.calls.length, isOff('Đặt lại')]).toEqual([1, true])
  await tap('Áp dụng')
  const [filter] = getSubmit.mock.lastCall
  expect(Object.keys(filter)).toHaveLength(count)
  expect(filter).toMatchObject({ timeLine: null, timeLine_create: null, listStatus_Follow: [], listStar: [] })
})

test.each([
  ['Bình', 'Bộ phận xử lý'],
  ['Phong', 'Bộ phận tiếp nhận'],
])("the filter of %s's own list knows no departments", async (as, line) => {
  await openScreen('TFExternal_Me', undefined, { as })
  await press('Bộ lọc')
  expect([shows(line), shows('Chưa xử lý')]).toEqual([false, true])
  // The hidden line isn't among the untouched ones, so the screen never asks for the departments.
  expect(timesAsked(externalOperations.get_department_ticket)).toBe(0)
})

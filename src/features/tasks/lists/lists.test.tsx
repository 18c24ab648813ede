import { screen, waitFor } from '@testing-library/dom'
import { forgetPerson } from '@/core/forget'
import { open } from '@/navigation/navigate'
import { VelmoraTask } from '@/services/tasks'
import type { ListType } from '@/services/tasks/taskRules'
import { boundActions, store } from '@/store'
import { goOn, openScreen, press, refuseNext, said, settled, timesAsked, type } from '../../../../tests/openScreen'
import { sent } from '../../../../tests/requests'
import { boardFilterOf, buttonsOf, type Chosen, chosenOf } from './filterRules'

const titles = () => screen.queryAllByText(/^\[.+\] /).map(title => title.textContent!.replace(/^\[.+?\] /, ''))
const queriesOf = (name: string) =>
  sent
    .map(({ request }) => new URL(request.url))
    .flatMap(url =>
      url.pathname.endsWith(name) ? [Object.fromEntries([...url.searchParams].filter(([key]) => key !== '_hid'))] : [],
    )
const board = { project_id: 'p1' }

test.each<[string, ListType, Partial<Chosen>, boolean, boolean, boolean]>([
  ['the usual statuses', 1, {}, false, false, false],
  ['them in another order', 1, { status: ['6', '4', '2', '1', '0'] }, false, false, false],
  ['them while a filter is in force', 1, {}, true, true, true],
  ['one status less', 3, { status: ['0', '1', '2', '4', '5'] }, false, true, true],
  ['a project besides', 4, { project: ['p1'] }, false, true, true],
  ['nothing', 5, { status: [] }, false, true, true],
  ['nothing on a board', 2, {}, true, false, true],
  ['an order on a board', 2, { sort_by: ['name'] }, false, true, true],
])('the filter buttons with %s', (_, listType, change, isInForce, canApply, canReset) => {
  expect(buttonsOf({ ...chosenOf(null, listType), ...change }, listType, isInForce)).toEqual({ canApply, canReset })
})

test('a board goes by the first status', () => {
  expect(boardFilterOf({ listStatus: [{ status: '3' }, { status: '1' }], listSortBy: [] })).toEqual({ Statuses: ['3'] })
})

test('further rows keep the statuses; a search goes by name or code, with accents, and asks nothing', async () => {
  await openScreen('TaskAssignToMe', undefined)
  await waitFor(() => expect(queriesOf('getTaskInvolvedMe')).toHaveLength(2))
  const [first, second] = queriesOf('getTaskInvolvedMe')
  expect(second).toEqual({ type: '1', lastId: expect.any(String), Statuses: first!.Statuses })
  const code = /\[(.+?)\]/.exec(screen.getByText(/Lên sơ đồ/).textContent!)![1]!
  for (const [text, found] of [
    ['SƠ ĐỒ TRƯNG', 1],
    ['so do trung', 0],
    [code.toLowerCase(), 1],
  ] as const) {
    await type('Tìm theo tên hoặc mã công việc', `${text}{Enter}`)
    expect(titles()).toHaveLength(found)
  }
  expect(timesAsked(VelmoraTask.getTaskInvolvedMe)).toBe(2)
})

test("a search finds what hadn't been loaded yet", async () => {
  await openScreen('TaskAssignToMe', undefined, { as: 'Khang' })
  await type('Tìm theo tên hoặc mã công việc', 'gia dụng, dãy 20{Enter}')
  await screen.findByText(/dãy 20$/)
})

test('one filter serves all lists until "Giao cho tôi" is left', async () => {
  await openScreen('TaskFollowed', undefined)
  open('TaskAssignToMe')
  await settled()
  await press('Bộ lọc')
  for (const status of ['Mới', 'Đang làm', 'Chờ duyệt', 'Trễ hạn', 'Từ chối']) await press(`Bỏ ${status}`)
  await press('Dự án')
  await press(/^Khai trương/)
  await press('Chọn 1 mục')
  await press('Áp dụng')
  expect(titles()).toContain('Khảo sát giá quanh khu vực')
  expect(titles()).not.toContain('Thay bảng giá khu bánh kẹo')
  expect(queriesOf('getTaskInvolvedMe')).toContainEqual({ type: '4', page: '1', page_size: '20', ProjectIds: 'p1' })
  await press('Quay lại')
  expect(store.getState().task.filterSort).toBeNull()
})

test('a filter is not taken along to another company', async () => {
  await openScreen('TaskFollowed', undefined)
  await press('Bộ lọc')
  await press('Bỏ Đang làm')
  await press('Áp dụng')
  expect(store.getState().task.filterSort).not.toBeNull()
  forgetPerson()
  expect(store.getState().task.filterSort).toBeNull()
})

test.each([
  ['TaskAssignByMe', 2],
  ['TaskApproved', 1],
] as const)('after a change elsewhere %s has asked %i times', async (route, times) => {
  await openScreen(route, undefined, { as: 'Hà' })
  boundActions.task.setReload(true, 'taskList')
  await settled()
  expect(timesAsked(VelmoraTask.getTaskInvolvedMe)).toBe(times)
})

test('a new order lasts; a refused one goes back and says so', async () => {
  await openScreen('TaskAssignByMe', undefined, { as: 'Hà' })
  const [a, b, ...rest] = titles()
  await press(`Chuyển lên: ${b}`)
  expect(Object.keys(queriesOf('updatePositionTask')[0]!)).toEqual(['id', 'listType', 'next_id'])
  await goOn('TaskAssignByMe', undefined, { as: 'Hà' })
  expect(titles()).toEqual([b, a, ...rest])
  refuseNext(VelmoraTask.updatePositionTask, 'Không được')
  refuseNext(VelmoraTask.getTaskInvolvedMe, 'Không được')
  await press(`Chuyển xuống: ${b}`)
  expect(said).toContain('Đã có lỗi xảy ra. Vui lòng thử lại.')
  expect(titles()).toEqual([b, a, ...rest])
})

test("the rows of a sorted list stay where they are, and its usual statuses don't count as a filter", async () => {
  await openScreen('TaskAssignByMe', undefined, { as: 'Hà' })
  expect(screen.queryAllByLabelText(/^Chuyển lên/)).not.toEqual([])
  await press('Bộ lọc')
  await press('Sắp xếp theo')
  await press('Tên công việc (A - Z)')
  await press('Áp dụng')
  expect(screen.queryAllByLabelText(/^Chuyển lên/)).toEqual([])
  expect(screen.getByLabelText('Bộ lọc (1)')).toBeVisible()
})

test('a stage is added, renamed, given a task and deleted', async () => {
  await openScreen('TaskListScreen', { project_id: 'p4' }, { as: 'Bình' })
  expect(screen.getByText('Thêm công việc mới')).toBeVisible()
  await press('Thêm phân đoạn')
  await type('Tên phân đoạn', 'Chuẩn bị')
  await press('Thêm')
  await press('Tìm kiếm')
  await press('Chuẩn bị')
  await type('Tên phân đoạn', ' {Enter}')
  await press('Huỷ')
  await press('Chuẩn bị')
  refuseNext(VelmoraTask.updateTaskInfo, 'Không được')
  await type('Tên phân đoạn', 'Đợt 1{Enter}')
  await press('Lưu')

  await press('Tuỳ chọn phân đoạn Đợt 1')
  await press('Xoá phân đoạn')
  await press('Huỷ')
  await press('Thêm công việc trong phân đoạn')
  await waitFor(() => expect(screen.getByLabelText('Tên công việc mới')).toHaveFocus())
  await type('Tên công việc mới', 'Đo')
  await press('Đợt 1')
  await press('Hủy')
  await type('Tên công việc mới', ' Đo mặt bằng {Enter}')
  expect(queriesOf('createTask').at(-1)).toEqual({ prevId: expect.any(String) })
  await waitFor(() => expect(said).toContain('Tạo công việc trong phân đoạn thành công'), { timeout: 5000 })

  await press('Tuỳ chọn phân đoạn Đợt 1')
  await press('Xoá phân đoạn')
  await press('Xác nhận')
  expect(screen.queryByText('Đợt 1')).toBeNull()
  expect(titles()).toEqual(['Đo mặt bằng'])
  expect(said).toEqual([
    'Tạo phân đoạn thành công',
    'Có lỗi xảy ra. Vui lòng thử lại.',
    'Không được',
    'Chỉnh sửa phân đoạn thành công',
    'Tạo công việc trong phân đoạn thành công',
    'Xoá phân đoạn thành công',
  ])
})

test("a board's filter and search are its own", async () => {
  await openScreen('TaskListScreen', board, { as: 'Bình' })
  await press('Bộ lọc')
  await press('Trạng thái')
  await press('Tạm ngưng')
  await press('Áp dụng')
  expect(titles()).toEqual(['Mời đoàn lân và chuẩn bị âm thanh'])
  expect(store.getState().task.filterSort).toBeNull()
  await press('Bộ lọc (1)')
  await press('Đặt lại')
  await press('Tìm kiếm')
  await type('Nhập tên công việc để tìm', 'không có{Enter}')
  expect(screen.getByText('Không tìm thấy kết quả')).toBeVisible()
  expect(screen.queryByText('Thêm công việc mới')).toBeNull()
  await press('Huỷ')
  expect(titles()).toContain('Ký hợp đồng thuê mặt bằng')
})

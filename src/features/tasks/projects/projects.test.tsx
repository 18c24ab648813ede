import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { timeOn } from '@/core/time/formatTime'
import { VelmoraTask } from '@/services/tasks'
import { projects } from '../../../../sandbox/tasks/work/records'
import {
  goOn,
  isInSight,
  loseNext,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'
import { sent } from '../../../../tests/requests'
import { inTimeZones } from '../../../../tests/timeZones'
import { dateRefusal, dayOf } from './projectDraft'
import { slicesOf } from './report/reportRules'

/** The page's title has the same words. */
function submit(name: string) {
  screen.getByRole('button', { name }).click()
  return settled()
}
const titles = () => screen.queryAllByText(/^\[.+\] /).map(title => title.textContent!.replace(/^\[.+?\] /, ''))
const opening = 'Tuỳ chọn Khai trương cửa hàng Thủ Đức'

test.each([
  ['2031-03-06', '2031-03-05', 'start_date', 'Ngày bắt đầu phải trước ngày hoàn thành'],
  ['2031-03-06', '2031-03-05', 'end_date', 'Ngày hoàn thành phải sau ngày bắt đầu'],
  ['2031-03-05', '2031-03-05', 'end_date', undefined],
  ['2031-03-06', undefined, 'start_date', undefined],
] as const)('a project from %s to %s', (start, end, picked, refusal) => {
  expect(dateRefusal(start, end, picked)).toBe(refusal)
})

inTimeZones(['America/Los_Angeles', 'Pacific/Auckland'], () =>
  test('a project begins on its day', () => {
    expect(timeOn('2031-03-05')).toBe('2031-03-04T17:00:00.000Z')
    expect(dayOf('2031-03-04T17:00:00.000Z')).toBe('2031-03-05')
  }),
)

test.each([
  [
    [1, 0, 2],
    ['33.3%', '66.7%'],
  ],
  [
    [1, 3],
    ['25%', '75%'],
  ],
  [
    [7, 93],
    ['7%', '93%'],
  ],
  [[0], []],
])('the slices of %j', (counts, labels) => {
  const data = counts.map((totalCount, status) => ({ status, totalCount }))
  expect(slicesOf({ data, sum: counts.reduce((a, b) => a + b) }).map(({ label }) => label)).toEqual(labels)
})

test('Bình makes a project with a member and a stage, orders its board and reads its chart', async () => {
  await openScreen('CreateProjectScreen', undefined, { as: 'Bình' })
  await type('Tên dự án', 'Sửa kho')
  await press(/^Quản lý dự án/)
  await press('Trần Văn Bình')
  await press('Thành viên')
  await press('Thêm')
  await press('Nguyễn Thị An')
  await press('Quay lại')
  expect(screen.getByText('Xác nhận thoát')).toBeVisible()
  await press('Hủy')
  await press('Xong (1)')
  await press('Xong')
  await submit('Tạo dự án')
  expect(said).toEqual(['Tạo dự án thành công'])

  await press('Thêm phân đoạn')
  await type('Tên phân đoạn', 'Tuần 1')
  await press('Thêm')
  for (const name of ['Dọn kệ', 'Sơn tường']) {
    await press('Thêm công việc')
    await type('Tên Công Việc', name)
    await submit('Tạo công việc')
  }
  const [first, second] = titles()
  await press(`Chuyển xuống: ${first}`)

  await goOn('ProjectListScreen', undefined, { as: 'Bình' })
  expect(screen.getByText('2 thành viên · 2 công việc')).toBeVisible()
  await press('Sửa kho')
  expect(titles()).toEqual([second, first])

  await goOn('TaskReportScreen', undefined, { as: 'Bình' })
  expect(screen.getByLabelText('Biểu đồ: 2 công việc, Mới 100%')).toBeVisible()
  await press('Sửa kho')
  await press(/^Khai trương/)
  const shown = titles().length
  await press('Xem tất cả 5 việc')
  expect(titles()).toHaveLength(shown + 1)
})

test('editing a project keeps its members and what a colleague has written; deleting asks first', async () => {
  await openScreen('ProjectListScreen', undefined, { as: 'Bình' })
  await press(opening)
  await press('Chỉnh sửa dự án')
  await type('Tên dự án', 'Mở cửa')
  for (const manager of [/ Thị An$/, / Văn Bình$/]) {
    await press(/^Quản lý dự án/)
    await press(manager)
  }
  Object.assign(projects.find('p1')!, { description: 'Của Hà', departmentId: 121 })
  await press('Lưu thay đổi')
  const { data } = (await VelmoraTask.getProject('p1')) as { data: { member_Ids: unknown[] } }
  expect(data.member_Ids).toHaveLength(5)
  const body = JSON.parse(sent.find(({ request }) => request.url.includes('updateProject'))!.body)
  expect(body).toMatchObject({ name: 'Mở cửa', description: 'Của Hà', status: 0, key: '', departmentId: 121 })

  await press('Tuỳ chọn Mở cửa')
  await press('Xoá dự án')
  await press('Huỷ')
  await press('Xoá dự án')
  await press('Xác nhận')
  expect(said.at(-1)).toBe('Xoá dự án thành công')
  expect(screen.queryByLabelText('Tuỳ chọn Mở cửa')).toBeNull()
})

test('a description written over that of a colleague, and members changed by both', async () => {
  await openScreen('ProjectListScreen', undefined, { as: 'Bình' })
  await press(opening)
  await press('Chỉnh sửa dự án')
  await press('Thành viên')
  await press('Xoá Nguyễn Thị An')
  await press('Xong')
  await type('Mô tả', 'Của Bình')
  const stored = projects.find('p1')!
  const [an, _removed, ...others] = stored.member_Ids!
  Object.assign(stored, { description: 'Của Hà', member_Ids: [an, ...others] })
  await press('Lưu thay đổi')
  expect(said).toEqual([failureTexts.quicker])
  expect(screen.getByText('Của Hà')).toBeVisible()
  loseNext(VelmoraTask.updateProject)
  await press('Lưu thay đổi')
  await press('Lưu thay đổi')
  expect(said.slice(1)).toEqual([failureTexts.unsure, 'Cập nhật thông tin thành công'])
  expect(stored).toMatchObject({ description: 'Của Bình', member_Ids: others })
})

const madeBy = (id: string, name: string) => () => projects.change(id, { createdBy: personNamed(name).zeniId })

test('who hands a project over stays in it; its maker goes on changing it, and members see who is there', async () => {
  const more = 'Tuỳ chọn Đào tạo nhân viên mới'
  await openScreen('ProjectListScreen', undefined, { as: 'Hà', before: madeBy('p3', 'Dũng') })
  await press(more)
  await press('Chỉnh sửa dự án')
  await press(/^Quản lý dự án/)
  await press(/ Thị An$/)
  await press('Lưu thay đổi')
  for (const [as, mayChange] of [
    ['Dũng', true],
    ['Hà', false],
  ] as const) {
    await goOn('ProjectListScreen', undefined, { as })
    await press(more)
    expect(screen.queryAllByText(/^(Chỉnh sửa|Xoá) dự án$/)).toHaveLength(mayChange ? 2 : 0)
  }
  await press('Quản lý thành viên')
  expect(screen.getByText(/^Trần Văn Bình - /)).toBeVisible()
  expect(screen.queryAllByLabelText(/^Tuỳ chọn/).filter(isInSight)).toEqual([])
})

test('the manager can be replaced, but not removed, and then changes nothing more', async () => {
  await openScreen('ProjectListScreen', undefined, { as: 'Bình', before: madeBy('p1', 'Hà') })
  await press(opening)
  await press('Quản lý thành viên')
  await press('Tuỳ chọn Trần Văn Bình')
  await press('Xoá thành viên')
  expect(timesAsked(VelmoraTask.deleteProjectMember)).toBe(0)
  await press('Tuỳ chọn Lê Thu Hà')
  await press('Xoá thành viên')
  await press('Xác nhận')
  expect(screen.queryByText(/^Lê Thu Hà - /)).toBeNull()
  refuseNext(VelmoraTask.updateProjectManager, 'Không')
  for (const _ of ['refused', 'accepted']) {
    await press('Tuỳ chọn Nguyễn Thị An')
    await press('Chỉ định thành quản lý dự án')
  }
  expect(screen.getAllByText(/ - /)[0]).toHaveTextContent('Nguyễn Thị An')
  expect(screen.queryAllByLabelText(/^Tuỳ chọn/).filter(isInSight)).toEqual([])
  expect(said).toEqual([
    'Không thể xoá quản lý dự án',
    'Xoá thành viên thành công',
    'Có lỗi xảy ra, vui lòng thử lại',
    'Thay đổi thành công',
  ])
})

test('a manager whom a colleague has just named is shown before they are replaced', async () => {
  await openScreen('ProjectListScreen', undefined, { as: 'Bình' })
  await press(opening)
  await press('Quản lý thành viên')
  const stored = projects.change('p1', { manager_Id: personNamed('Hà').zeniId })!
  await press('Tuỳ chọn Nguyễn Thị An')
  await press('Chỉ định thành quản lý dự án')
  expect(said).toEqual([failureTexts.quicker])
  expect(stored.manager_Id).toBe(personNamed('Hà').zeniId)
  expect(screen.getAllByText(/ - /)[0]).toHaveTextContent('Lê Thu Hà')
  loseNext(VelmoraTask.updateProjectManager)
  await press('Tuỳ chọn Nguyễn Thị An')
  await press('Chỉ định thành quản lý dự án')
  expect(screen.getAllByText(/ - /)[0]).toHaveTextContent('Nguyễn Thị An')
})

test('whoever has a task is offered once, also when the tasks service writes their id as text', async () => {
  const people = ['200000000102'].map((id: number | string) => ({ zeniId: id as number, fullName: 'Trần Văn Bình' }))
  const offer = { title: 'Người thực hiện', get_all_employee: true }
  await openScreen('StaffListScreen', { ...offer, key: 'assignTo', active_item: people[0] })
  expect(screen.getAllByText('Trần Văn Bình')).toHaveLength(1)
})

import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { VelmoraTask } from '@/services/tasks'
import { tasks } from '../../../../sandbox/tasks/deployments/records'
import {
  chooseFiles,
  choosePhotos,
  goOn,
  loseNext,
  openScreen,
  press,
  pull,
  said,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'

const work = (taskId: number) => ({
  data_props: { taskId, itemCode: '', deploymentId: Math.floor(taskId / 100_000) },
})
const stored = (id: number) => tasks.find(id)!

test('a waiting result that was decided on meanwhile is not edited', async () => {
  const shelves = 50205211
  await openScreen('DetailWork_Deploy', work(shelves), { as: 'Bình' })
  stored(shelves).status = 2
  await press('Chỉnh sửa kết quả')
  expect(screen.getByText('Không thể chỉnh sửa')).toBeVisible()
  await press('Đồng ý')
  expect(screen.queryByText('Đánh dấu hoàn tất')).toBeNull()
  expect(screen.getByText('Đã duyệt', { exact: false })).toBeVisible()
})

test('a result goes nowhere when a colleague of the store has sent theirs', async () => {
  const shelf = 50103211
  await openScreen('DetailWork_Deploy', work(shelf), { as: 'Bình' })
  await press('Thêm file kết quả')
  await press('Chọn từ thư viện')
  await choosePhotos(['quay.jpg'])
  await press('Đánh dấu hoàn thành')
  Object.assign(stored(shelf), { status: 2, completedDate: new Date().toISOString(), noteCompleted: 'Của An' })
  await press('Hoàn thành')
  expect([said, stored(shelf).noteCompleted]).toEqual([[failureTexts.quicker], 'Của An'])
  expect(screen.queryByText(/^(Đánh dấu hoàn thành|Hoàn thành)$/)).toBeNull()
})

test('a result whose answer got lost stands there, and its photo is not kept to be sent again', async () => {
  const shelf = 50103211
  await openScreen('DetailWork_Deploy', work(shelf), { as: 'Bình' })
  await press('Thêm file kết quả')
  await press('Chọn từ thư viện')
  await choosePhotos(['quay.jpg'])
  await press('Đánh dấu hoàn thành')
  loseNext(VelmoraTask.deploymentTaskUpdateWaitingApprove)
  await press('Hoàn thành')
  expect(said).toEqual([failureTexts.unsure])
  await press('Chỉnh sửa kết quả')
  expect(screen.getAllByLabelText(/^Xóa /)).toHaveLength(1)
  // With its address signed anew it is still the same photo, and there is nothing to send.
  stored(shelf).attachments[0]!.url += '?signature=2'
  await pull()
  await press('Đánh dấu hoàn tất')
  expect(screen.queryByText('Hoàn thành')).toBeNull()
})

test("a person's result is removed by them, sent again, and returned by the programme's approver", async () => {
  const cash = 50207102
  await openScreen('DetailWork_Deploy', work(cash), { as: 'Bình' })
  await press('Tuỳ chọn kết quả')
  await press('Xóa')
  await press('Xóa')
  expect(stored(cash)).toMatchObject({ status: 0, attachments: [] })
  await press('Thêm file')
  await chooseFiles(['Quỹ.pdf'])
  await press('Đánh dấu hoàn thành')
  await press('Hoàn thành')
  expect(screen.queryByText(/rồi đánh dấu hoàn thành/)).toBeNull()

  await goOn('DetailWork_Deploy', work(cash), { as: 'Hà' })
  await press('Từ chối kết quả')
  await type('Lý do từ chối', 'Thiếu chữ ký')
  await press('Từ chối')
  expect(stored(cash)).toMatchObject({ status: 1, reason: 'Thiếu chữ ký' })
  expect(screen.queryByText('Từ chối kết quả')).toBeNull()
})

test('a work is done with the last of its child works', async () => {
  const sale = 50107211
  await openScreen('DetailWork_Deploy', work(sale), { as: 'Bình' })
  for (const id of [50110211, 50111102]) stored(id).status = 2
  expect(screen.queryByText('Đánh dấu hoàn thành')).toBeNull()
  await press('Dán bảng giá mới')
  expect(screen.getByText('Chi tiết công việc con')).toBeVisible()
  await press('Đánh dấu hoàn thành')
  await press('Hoàn thành')
  await press('Quay lại')
  expect(screen.getByText('1/2 cửa hàng đã hoàn thành công việc này.')).toBeVisible()
})

test('somebody of another store sees how far all are, but neither history nor comments', async () => {
  await openScreen('DetailWork_Deploy', work(50104211), { as: 'Phúc' })
  expect(screen.getByText('3 cửa hàng')).toBeVisible()
  expect(screen.getByText('HOÀN THÀNH 1/3')).toBeVisible()
  expect(screen.getByText(/^Cửa hàng của bạn không nằm trong danh sách/)).toBeVisible()
  expect(screen.queryByText('Bình luận')).toBeNull()
})

test('whoever performs a work hands it to a colleague of the store', async () => {
  const papers = 50104211
  await openScreen('DetailWork_Deploy', work(papers), { as: 'An' })
  Object.assign(personNamed('Bình'), { zeniId: undefined })
  await press('Đổi người thực hiện')
  expect(screen.queryByRole('radio', { name: /Bình/ })).toBeNull()
  expect(screen.queryByText('Bùi Thị Lan')).toBeNull()
  await press('Lý Quang Huy')
  await press('Giao việc')
  expect(said).toEqual([])
  // Somebody else has given it away meanwhile.
  stored(papers).userIds.pop()
  await press('Đồng ý')
  expect(said).toEqual([failureTexts.quicker])
  await press('Đổi người thực hiện')
  await press('Lý Quang Huy')
  await press('Giao việc')
  await press('Đồng ý')
  expect(said.at(-1)).toBe('Đã thay đổi người thực hiện thành công')
  expect(screen.getAllByText('Lý Quang Huy').length).toBeGreaterThan(0)
  expect(screen.queryByText('Thêm file')).toBeNull()
})

test.each([
  ['a work', 50104, ['Biên bản.pdf']],
  ['a child work', 50108, []],
])('who acts for two stores reports %s for the one whose task was opened', async (_, place, files) => {
  const inStore = (id: number) => stored(Number(`${place}${id}`))
  function before() {
    const binh = personNamed('Bình')
    binh.actingPositions = [{ ...binh.mainPosition!, departmentId: 212, departmentName: 'Cửa hàng Phan Xích Long' }]
    Object.assign(inStore(212), { status: 0, completedDate: null, attachments: [], userIds: [binh.zeniId] })
  }
  await openScreen('DeploymentWork', undefined, { as: 'Bình', before })
  await press(/ · Cửa hàng Phan Xích Long/)
  if (files.length) {
    await press('Thêm file')
    await chooseFiles(files)
  }
  await press('Đánh dấu hoàn thành')
  await press('Hoàn thành')
  expect([211, 212].map(id => inStore(id).status)).toEqual([0, 2])
})

/*
 * Follows one programme through the whole feature, from going out to a store's approved result.
 * The same sandbox records carry over from person to person, so each step depends on those before
 * it. Failures are set up along the way to check that a retry works and keeps what was entered.
 */
import { screen } from '@testing-library/dom'
import { openPlace } from '@/navigation/openPlace'
import { uploadOperations } from '@/services/ic/upload'
import { VelmoraTask } from '@/services/tasks'
import { notices } from '../../../sandbox/ic/notification'
import { tasks } from '../../../sandbox/tasks/deployments/records'
import {
  chooseFiles,
  choosePhotos,
  failNext,
  goOn,
  openScreen,
  press,
  refuseNext,
  said,
  settled,
  type,
} from '../../../tests/openScreen'

const programme = 'Khai trương dịch vụ giao nhanh'
const packing = 'Dựng góc đóng gói'
/**
 * A function, so that each check reads the record as it is at that moment.
 */
const result = () => tasks.find(50302211)!
const countIs = (done: number) =>
  expect(screen.getByText(`${done}/3 cửa hàng đã hoàn thành công việc này.`)).toBeVisible()
const isOff = (name: string) => screen.getByRole('button', { name }).getAttribute('aria-disabled') === 'true'

/** Goes on as somebody else, with what the newest notice leads them to. */
async function followNotice(as: string) {
  await goOn('DeploymentWork', undefined, { as })
  // The newest notice is expected first. Going through its link also tests that the link leads to
  // the right screen.
  const { link, module } = notices.all()[0]!
  expect(module).toBe(19)
  await openPlace({ link, module })
  await settled()
}

test('a programme goes out; a store reports, is asked again, and counts once its result is approved', async () => {
  await openScreen('ProgramMe', undefined, { as: 'Hà' })
  await press(programme)
  await press('Ban hành')
  await press('Ban hành')

  await goOn('DeploymentWork', undefined, { as: 'Bình' })
  await press(packing)
  countIs(0)
  // The work asks for a result file, so it cannot be marked as done before one is added.
  expect(isOff('Đánh dấu hoàn thành')).toBe(true)
  await press('Thêm file')
  await chooseFiles(['Người trực.pdf'])
  await press('Thêm hình ảnh, video')
  await press('Chọn từ thư viện')
  await choosePhotos(['góc.jpg', 'kệ.jpg'])
  await press('Đánh dấu hoàn thành')
  await type('Ghi chú', 'Cạnh cửa sau')
  // Emptied in place, because the array is shared with the helpers; the check below then sees only
  // the three attempts.
  said.length = 0
  // The first attempt fails while a photo is uploaded, the second is refused when the result is
  // handed in, and the third goes through. Until then the status stays 0.
  failNext(uploadOperations.postImage)
  await press('Hoàn thành')
  refuseNext(VelmoraTask.deploymentTaskUpdateWaitingApprove, 'Hệ thống đang bận')
  await press('Hoàn thành')
  expect(result().status).toBe(0)
  await press('Hoàn thành')
  expect(said).toEqual([expect.stringMatching(/^Không có kết nối/), 'Hệ thống đang bận', 'Đã gửi kết quả'])
  // One file and two photos make three attachments.
  expect(result()).toMatchObject({ status: 100, attachments: [{}, {}, {}], logs: [{ description: 'Cạnh cửa sau' }] })
  expect(screen.queryByText('Đánh dấu hoàn thành')).toBeNull()
  // A result that waits for approval does not count as finished.
  countIs(0)

  await followNotice('Hà')
  await press('Yêu cầu xử lý lại')
  await type('Lý do', 'Ảnh bị tối')
  refuseNext(VelmoraTask.deployment_task_reject, 'Hệ thống đang bận')
  await press('Gửi yêu cầu')
  // A refused return keeps its sheet open with the reason still in it.
  expect(screen.getByLabelText('Lý do')).toHaveValue('Ảnh bị tối')
  await press('Gửi yêu cầu')
  // The results of all stores are behind the one.
  for (const store of ['Lê Lợi', 'Phan Xích Long', 'Ninh Kiều'])
    expect(screen.getByText(`Cửa hàng ${store}`)).toBeVisible()

  await followNotice('Bình')
  expect(screen.getByText('Ảnh bị tối')).toBeVisible()
  countIs(0)
  await press('Chỉnh sửa kết quả')
  // An unchanged result cannot be sent again; adding a photo is what allows it, and the three
  // earlier attachments then become four.
  expect(isOff('Cập nhật kết quả')).toBe(true)
  await press('Thêm hình ảnh, video')
  await press('Chọn từ thư viện')
  await choosePhotos(['góc sáng.jpg'])
  await press('Cập nhật kết quả')
  await press('Hoàn thành')
  expect(result()).toMatchObject({ status: 100, attachments: [{}, {}, {}, {}] })
  countIs(0)

  await followNotice('Hà')
  await press('Duyệt')
  await press('Duyệt')
  expect(said.at(-1)).toBe('Đã duyệt kết quả')
  await press('Quay lại')
  // The work was open behind the list, so its count can only be right if the approval made it load
  // again.
  countIs(1)
  await followNotice('Bình')
  countIs(1)
}, 60_000)

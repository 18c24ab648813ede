/*
 * Drives the ticket pages as a user would, against sample tickets, and checks texts, routes and
 * stored records. The cases cover the way from a list through a department to the whole ticket,
 * the view a page begins with, the differences between firms, and the rights over followers.
 * Sample people are chosen for what they handle, so a name and a ticket number belong together.
 */
import { screen } from '@testing-library/dom'
import { serviceOrigin } from '@/core/hosts'
import { settings } from '@/core/settings'
import { navigation, open } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import { externalOperations as operations } from '@/services/tasks/external/operations'
import { organisation, samplePeople } from '../../../../../sandbox/company'
import {
  failNext,
  goOn,
  holdNext,
  openScreen,
  press,
  pull,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../../tests/openScreen'
import { option, shows, stored, texts, tick } from '../results/testSteps'
import { toRead } from './samples'

const inFront = () => navigation.getCurrentRoute()?.name
/**
 * Gives back the texts that are missing, so an empty array means that all are shown and a failure
 * names the culprits.
 */
const notShown = (...wanted: (string | RegExp)[]) => wanted.filter(text => !shows(text))

test.each([
  ['Bình', 7000, 'Nhận xử lý', 'DetailTicketExternal', ['Nội dung cập nhật', 'CR phụ trách', 'Số sao']],
  ['Phong', 7100, 'Thêm kết quả xử lý', 'DetailTicketExternal_PXD', ['Nội dung phản ánh PXD', 'Bưu cục']],
  ['Khôi', 7300, 'Nhận xử lý', 'DetailTicketExternalKorvo', ['Kết quả làm việc với khách', 'Mã hoá đơn']],
] as const)(
  '%s takes a ticket, names who answers, is asked again, and follows another',
  async (as, base, take, route, lines) => {
    // Serves both the first result and the later one; only the button that opens the form differs.
    const post = async (button: string, text: string) => {
      await press(button)
      await type('Nội dung', text)
      await press('Cập nhật')
    }
    // Looked up anew at each call, for ticket 7005 when the base is 7000. The test also writes to
    // this record, to play the part of the other side.
    const handling = () => stored(base + 5).handleableDepartments[0]!
    await openScreen('TFExternal_Assign', undefined, { as })
    await press(`Ticket #CS${base + 5}`)
    await post(take, 'Đã mở thêm quầy')
    await press('+ Thêm')
    await tick(samplePeople()[0]!.fullName)
    await press('Xong')
    expect(notShown('ĐÃ XỬ LÝ', 'Kết quả xử lý lần 1', handling().responsiblePersons![0]!.user_Name)).toEqual([])

    // The result is sent back behind the page's back; the page learns of it only through the pull
    // below.
    handling().status = 3
    Object.assign(handling().results![0]!, { rejectedBy: samplePeople()[2]!.zeniId, reason: 'Chưa gọi khách' })
    await pull()
    expect(notShown('YÊU CẦU XỬ LÝ LẠI', 'Lý do: Chưa gọi khách')).toEqual([])
    await post('Cập nhật kết quả mới', 'Đã gọi khách')
    // The new result joins the first instead of replacing it, and the responsible person stays.
    expect(handling()).toMatchObject({ status: 2, results: { length: 2 }, responsiblePersons: { length: 1 } })

    await option('Xem thông tin ticket')
    expect(inFront()).toBe(route)
    expect(notShown('Thông tin chung', ...lines)).toEqual([])

    await goOn(route, { data_props: { id: base + 51 } }, { as })
    expect(notShown(/Khách quen của cửa hàng/, ...lines)).toEqual([])
    await option('Các bộ phận xử lý')
    // The general information is the one text expected to be missing, which proves that the view
    // has changed.
    expect(notShown('KẾT QUẢ ĐÃ ĐƯỢC ĐỒNG Ý', 'YÊU CẦU XỬ LÝ LẠI', 'CHƯA XỬ LÝ', 'Thông tin chung')).toEqual([
      'Thông tin chung',
    ])
    await press('YÊU CẦU XỬ LÝ LẠI')
    // The reason can be read here, but no button offers a new result.
    expect(notShown(/^Lý do: Cần nhắn tin/, 'Cập nhật kết quả mới')).toEqual(['Cập nhật kết quả mới'])
  },
)

test.each([
  ['DetailTicketExternal', 'An', 7001, 'DetailTicketDepart'],
  ['DetailTicketExternalKorvo', 'Khôi', 7301, 'DetailTicketKorvoDepart'],
] as const)('%s opens the only department of %s once, and learns of its result', async (route, as, id, department) => {
  const onChanged = jest.fn()
  await openScreen(route, { data_props: { id }, onChanged }, { as })
  // The ticket was opened, yet its only department handled by this user is in front.
  expect(inFront()).toBe(department)
  await press('Nhận xử lý')
  await type('Nội dung', 'Đã đổi hàng')
  await press('Cập nhật')
  await press('Quay lại')
  await pull()
  // Coming back and pulling must not open the department a second time, and the one result is
  // reported once.
  expect([inFront(), onChanged.mock.calls.length]).toEqual([route, 1])
  await option('Các bộ phận xử lý')
  expect(texts(/^(ĐÃ|CHƯA) XỬ LÝ$/)).toEqual(['ĐÃ XỬ LÝ', 'CHƯA XỬ LÝ'])
})

test('the only department stays away from a page that was opened meanwhile', async () => {
  await openScreen('TFExternal_Follow', undefined, { as: 'Khôi' })
  // Holds back the ticket's answer, so that another page can be opened before the ticket knows its
  // departments.
  const arrive = holdNext(operations.get_detail_ticket_external_jobTitle)
  await press('Ticket #CS7301')
  open('TFExternal_Assign')
  await settled()
  await arrive()
  // The late answer must not put a department in front of the page that the user has since chosen.
  expect(inFront()).toBe('TFExternal_Assign')
})

test.each([
  ['one department', 'Bình', 7001],
  ['several departments', 'Hà', 7052],
])('a notice leads somebody who handles %s to the comments of the whole ticket', async (_, as, id) => {
  await openScreen('TabStack', undefined, { as })
  // A link must end at the comments, although handling one department can lead on to its page and
  // handling several begins with their list.
  await openPlace({ link: `${serviceOrigin('tasks')}/tfexticket/ticket/${id}`, module: 10 })
  await settled()
  expect([inFront(), shows('Viết bình luận')]).toEqual(['DetailTicketExternal', true])
})

test('who handles several departments begins with them', async () => {
  await openScreen('DetailTicketExternal', { data_props: { id: 7052 } }, { as: 'Hà' })
  expect(['CHƯA XỬ LÝ', 'Thông tin chung'].map(shows)).toEqual([true, false])
  await option('Xem thông tin ticket')
  expect(shows('Thông tin chung')).toBe(true)
})

test.each([
  ['DWE', 'DetailTicketExternal', 7005, ['Ngày mua', 'Sản phẩm liên quan', 'Người phụ trách'], ['Ẩn danh']],
  ['LUF', 'DetailTicketExternal', 7004, ['Nhóm phụ trách', 'Thông báo kết quả với khách'], ['Chức danh']],
  ['MBR', 'DetailTicketExternalKorvo', 7005, ['Ẩn danh', 'Số sao', 'Nội dung làm việc'], ['Ý kiến khách hàng']],
  ['MBR', 'DetailTicketExternalKorvo', 7054, ['Không có', 'Kênh gửi kết quả'], ['Nội dung trao đổi']],
] as const)('a setting makes an organisation one of firm %s: %s %i', async (firm, route, id, there, absent) => {
  // The setting is a list of ids in one string; putting the organisation second also tests that
  // the list is split.
  const setting = jest.replaceProperty(settings.firmOrgs, firm, `5, ${organisation.id}`)
  try {
    await openScreen(route, toRead(id), { as: 'Bình' })
    // The filter keeps the order, so this one comparison proves both that every text of `there` is
    // shown and that none of `absent` is.
    expect([...there, ...absent].filter(shows)).toEqual(there)
  } finally {
    // Runs after a failed expectation too, or the next case would still belong to this firm.
    setting.restore()
  }
})

test('a new ticket has nobody in charge, and its group has set the status', async () => {
  await openScreen('DetailTicketExternal', { data_props: { id: 7053 } }, { as: 'Bình' })
  // Nobody is in charge yet, so `Top` says 'bởi nhóm' before the name.
  expect(texts(/^Trạng thái/)).toEqual([expect.stringMatching(/^Trạng thái Mới bởi nhóm Chăm sóc khách hàng lúc \d/)])
  // `check_admin` asks for the handler's right only if the ticket has departments, and this one
  // has none.
  expect([shows('CR phụ trách'), timesAsked(operations.get_handles_follow)]).toEqual([false, 0])
  await option('Các bộ phận xử lý')
  expect(shows('Danh sách đang trống')).toBe(true)
})

test('a manager stops following and starts again; a mere follower can only stop', async () => {
  await openScreen('DetailTicketExternal', toRead(7051), { as: 'Hà' })
  await press('3 người theo dõi')
  await press('Bỏ theo dõi')
  await press('Bắt đầu theo dõi')
  // Exactly these two messages, in this order: stopping, then starting again.
  expect(said).toEqual(['Xóa người theo dõi thành công', 'Theo dõi phiếu thành công'])

  await goOn('DetailTicketExternal', toRead(7051), { as: 'An' })
  await press('3 người theo dõi')
  expect(shows(/Vuốt sang trái/)).toBe(false)
  await press('Bỏ theo dõi')
  // After stopping, neither button is left, so this user can't start again.
  expect(['Bỏ theo dõi', 'Bắt đầu theo dõi'].filter(shows)).toEqual([])
  await press('Đóng')
  expect(screen.getByLabelText('2 người theo dõi')).toBeVisible()
})

test.each([
  ['DetailTicketExternal', 'Quyên', 7251, false],
  ['DetailTicketExternal_PXD', 'Phong', 7151, true],
] as const)('%s after rights that could not be checked again', async (route, as, id, isKept) => {
  await openScreen(route, toRead(id), { as })
  // The page has opened with its rights checked; both checks then fail during the pull.
  failNext(operations.get_handles_follow)
  failNext(operations.checkHandleFollower)
  await pull()
  // Searches the label's element and its ancestors for a disabled one; finding none means that the
  // followers can be pressed.
  const isDisabled = screen.getByLabelText(/^\d người theo dõi/).closest('[aria-disabled=true]')
  // The right to add is lost on both pages; only the PXD page, which sets `keepsFollowerRight`,
  // still opens the followers.
  expect([shows('+ Thêm người'), !isDisabled]).toEqual([false, isKept])
})

/*
 * Walks through overtime as its users do: signing up, correcting, approving, rejecting, cancelling
 * and filtering, on real screens over sandbox records. Each test opens a screen as one person and
 * may go on as another, with the same records behind both, so what one does is checked by what the
 * other sees. Helpers make the next call of an operation fail, get refused, wait or lose its
 * answer. Steps within a test build on each other and can't be reordered.
 */
import { fireEvent, screen, waitFor, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { overtimeOperations as operations } from '@/services/hr/overtime'
import { uploadOperations } from '@/services/ic/upload'
import { leaves } from '../../../sandbox/hr/leave/records'
import { signUps } from '../../../sandbox/hr/overtime/records'
import { notices } from '../../../sandbox/ic/notification'
import {
  chooseFiles,
  failNext,
  goOn,
  holdNext,
  isInSight,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../tests/openScreen'
import { overlooked } from '../../../tests/overlooked'

/**
 * Keeps only what is in sight, as a screen or dialog that is covered may still be in the document.
 */
const inSight = (text: string | RegExp) => screen.queryAllByText(text).filter(isInSight)
const sees = (text: string | RegExp) => expect(inSight(text)).not.toEqual([])
/**
 * For text that arrives only after further loading: tries for up to five seconds, then lets the
 * rest settle.
 */
const comesTo = (text: string | RegExp) => waitFor(() => sees(text), { timeout: 5000 }).then(settled)
const tap = async (text: string | RegExp) => {
  // Takes the last match, since a dialog or sheet comes after the page beneath it and may repeat
  // its words.
  fireEvent.click(inSight(text).at(-1)!)
  await settled()
}

/**
 * Works the two wheels of the time picker. '18:00' splits into '18' for 'Giờ' and '00' for 'Phút',
 * so both parts need the two digits the wheels show.
 */
async function setTime(row: string, time: string) {
  await press(new RegExp(`^${row}, giờ`))
  for (const [index, name] of ['Giờ', 'Phút'].entries()) {
    const wheel = screen.getAllByLabelText(name).at(-1)!
    fireEvent.click(within(wheel).getByText(time.split(':')[index]!))
    await settled()
  }
  await tap('Xong')
}
/**
 * The pattern allows for the star of a required field, so callers name a row the same way whether
 * it must be filled or not.
 */
async function choose(row: string, item: string) {
  await tap(new RegExp(`^${row}( \\*)?$`))
  await tap(item)
}

test('An signs up for a night, Bình corrects the hours and approves, and Hà confirms', async () => {
  await openScreen('RegisterSignOT', undefined, { as: 'An' })
  // Empties the sandbox's own array in place, so that no recorded leave can interfere with the
  // hours.
  leaves.all().length = 0
  await setTime('Làm thêm từ', '18:00')
  await setTime('Làm thêm đến', '21:00')
  await setTime('Làm thêm từ', '22:00')
  await setTime('Làm thêm đến', '23:00')
  sees('1 giờ')
  // From 22:00 to 02:00 is four hours across midnight. The half hour shown on its own comes off,
  // which leaves 3.5.
  await setTime('Làm thêm đến', '02:00')
  sees('0.5 giờ')
  sees('3.5 giờ')
  await choose('Loại lý do', 'Kiểm kê')
  await type('Chi tiết lý do', 'Đếm kho')
  await tap('Người theo dõi')
  await tap('Bùi Thị Lan')
  await tap('Xong (1)')

  // A start at 16:00 runs into working time, and the question about it is declined. Back at 22:00
  // only the question about midnight remains, and that one is accepted.
  await setTime('Làm thêm từ', '16:00')
  await tap('Gửi phiếu')
  sees(/trùng với thời gian làm việc\. Bạn có muốn tiếp tục/)
  await tap('Đóng')
  await setTime('Làm thêm từ', '22:00')
  await tap('Gửi phiếu')
  sees(/kéo dài qua 0 giờ/)
  await tap('Tiếp tục')
  expect(said).toEqual(['Tạo phiếu thành công.'])
  // The newest ticket stands first in the records.
  const ticket = signUps.all()[0]!
  const code = `#${ticket.id}`
  expect(ticket).toMatchObject({ actualTotal: 3.5, followers: [{ employee: { fullName: 'Bùi Thị Lan' } }] })
  await comesTo(code)

  // The link has its id as text under `data` and no `isDetail`, so the list reads the ticket and
  // then opens its page. The configuration fails on the way, and pulling loads it again before the
  // type is chosen.
  const before = () => failNext(operations.getSignOTConfigByEmployeeID)
  await goOn('ApprovedSignOT', { data: { id: String(ticket.id) } }, { as: 'Bình', before })
  await comesTo('Loại OT')
  await pull()
  await choose('Loại OT', 'Ngày nghỉ hằng tuần')
  // Ending at 01:00 leaves three hours from 22:00, and this time nothing comes off.
  await setTime('Làm thêm đến', '01:00')
  await tap('Duyệt')
  await type('Lý do duyệt', 'Đến 1 giờ thôi')
  await tap('Xác nhận')
  // Status 5 isn't the end: the ticket still waits for the confirmation below, which turns it into
  // 2.
  expect(ticket).toMatchObject({ status: 5, approvedTotal: 3, salaryRate: 2, approveNote: 'Đến 1 giờ thôi' })
  sees('Thông tin được duyệt')

  await goOn('EmployeeSignOT', undefined, { as: 'An' })
  await tap(code)
  await tap('Nhân sự xác nhận')
  sees('Đến 1 giờ thôi')
  sees('Tất cả Trưởng phòng Nhân sự')

  await goOn('ApprovedSignOT', undefined, { as: 'Hà' })
  await press(`Duyệt phiếu ${ticket.id}`)
  await tap('Xác nhận')
  // The second approval comes from the card, where no hours are entered. It must keep the
  // corrected 3 and not fall back to the 3.5 asked for.
  expect(ticket).toMatchObject({ status: 2, approvedTotal: 3 })
  expect(inSight(code)).toEqual([])
  // Two approvals, two notices to the person who signed up.
  expect(notices.all().filter(({ sendToUser }) => sendToUser?.includes(ticket.createdBy))).toHaveLength(2)
}, 60_000)

test('a queried approval goes again with its note, a split one never, and the next ticket starts clean', async () => {
  const before = () => failNext(operations.getSignOTConfigByEmployeeID)
  await openScreen('DetailApprovedOT', { id: 2401, listId: [2410, 2401] }, { as: 'Bình', before })
  // A start behind the end is refused with a message, and 16:00 is accepted after it.
  await setTime('Làm thêm từ', '23:00')
  expect(said.at(-1)).toMatch(/^Thời gian làm thêm từ không được lớn hơn/)
  await setTime('Làm thêm từ', '16:00')
  sees('5 giờ')
  // With an unsaved correction, even a step to the next ticket asks first. Staying keeps the
  // correction for the approval below.
  await press('Phiếu sau')
  sees('Xác nhận thoát')
  await tap('Hủy')
  await tap('Từ chối')
  await type('Lý do từ chối', 'Thôi khỏi')
  // The reason typed for a rejection must not turn up as the note of an approval.
  await tap('Hủy')
  await tap('Duyệt')
  expect(screen.getByLabelText<HTMLTextAreaElement>('Lý do duyệt').value).toBe('')
  await type('Lý do duyệt', 'Vào sớm')
  // Approval is refused because the overtime runs over midnight. The message offers no way to
  // continue, unlike the question that follows the next attempt.
  refuseNext(operations.putSignOTApprove, JSON.stringify({ field: 'overtime_check_split_time', message: 'Qua đêm' }))
  await tap('Xác nhận')
  sees('Qua đêm')
  expect(inSight('Tiếp tục')).toEqual([])
  await tap('Đóng')
  // The note isn't typed again here, yet the record below has it: it survived the refusal.
  await tap('Duyệt')
  await tap('Xác nhận')
  await tap('Tiếp tục')
  expect(signUps.find(2401)).toMatchObject({ approvedTotal: 5, approveNote: 'Vào sớm' })

  // No question this time, as the correction went out with the approval.
  await press('Phiếu sau')
  await tap('Từ chối')
  await type('Lý do từ chối', 'Đủ người rồi')
  await tap('Xác nhận')
  // The employee reads the rejection's reason on their own page.
  await goOn('DetailEmployeeOT', { id: 2410 }, { as: 'Ánh' })
  sees('Lý do: Đủ người rồi')
}, 30_000)

// Only a time is entered, yet the day has to follow when it crosses midnight. The totals prove it:
// with the day left as it was, the period would be off by 24 hours and neither 1.5 nor 6.5 could
// come out.
test.each([
  ['the end of a night back before midnight', 2410, 'Làm thêm đến', '23:30', '1.5 giờ'],
  ['the start of a night behind midnight', 2410, 'Làm thêm từ', '00:30', '1.5 giờ'],
  ['the end of an evening behind midnight', 2401, 'Làm thêm đến', '00:30', '6.5 giờ'],
])('whoever sets %s has the day set too', async (_, id, row, time, total) => {
  await openScreen('DetailApprovedOT', { id }, { as: 'Bình' })
  await setTime(row, time)
  sees(total)
  // No message may appear either: a wrong day would put the ends in the wrong order and be
  // refused.
  expect(said).toEqual([])
})

test('a comment leads its readers to the page on which they can act', async () => {
  // Part of a name after the @ brings up people to choose from; tapping one makes it a mention.
  const comment = async (text: string, name: string) => {
    await press('Viết bình luận')
    await type('Viết bình luận...', text)
    await tap(name)
    await press('Gửi')
  }
  await openScreen('DetailEmployeeOT', { id: 2401 }, { as: 'An' })
  await comment('Nhờ @văn bình', 'Trần Văn Bình')
  await goOn('DetailApprovedOT', { id: 2401 }, { as: 'Bình' })
  await comment('Được @thị an', 'Nguyễn Thị An')
  expect(notices.all().map(({ link }) => link.slice(link.indexOf('/', 9)))).toEqual([
    '/me/overtime/detail/2401',
    '/supervisor/overtime/detail/2401',
  ])
})

test('a ticket that was changed meanwhile is shown anew, and not decided', async () => {
  await openScreen('DetailApprovedOT', { id: 2401 }, { as: 'Bình' })
  await setTime('Làm thêm đến', '20:00')
  // Changes the record behind the open page, as another person would: the end moves by 3,600,000
  // ms, one hour, and the total with it.
  const ticket = signUps.find(2401)!
  ticket.to = new Date(Date.parse(ticket.to) + 3_600_000).toISOString()
  ticket.actualTotal = 7.25
  await tap('Duyệt')
  await tap('Xác nhận')
  expect(said.at(-1)).toMatch(/^Người khác vừa thay đổi/)
  // Being told isn't enough; the request itself must not have gone out.
  expect(timesAsked(operations.putSignOTApprove)).toBe(0)
  // As asked for, and as it would be approved: nothing is left of the correction.
  expect(inSight('7.25 giờ')).toHaveLength(2)
  // The dialog is closed as well, so the approver has to start again from the new figures.
  expect(inSight('Duyệt phiếu làm thêm')).toEqual([])
})

test('overtime is approved only for the reason and on the proof that were read', async () => {
  const approve = async () => {
    for (const name of ['Duyệt', 'Xác nhận']) await press(name)
  }
  const open = () => openScreen('DetailApprovedOT', { id: 2401 }, { as: 'Bình' })
  // Both are things an approver reads before deciding. The helper gets the changes along with the
  // ways to open and to approve, and is expected to report none.
  const changes = { reasonDetail: 'Khác', files: [{ name: 'Khác.pdf', url: 'https://a.vn/2.pdf' }] }
  expect(await overlooked(signUps, 2401, changes, open, approve)).toEqual([])
})

// The confirming step stands twice in each row: the answer to the first is lost, and the second
// sends it again. An approved ticket must then be gone from the waiting tab, while a cancelled one
// stays in its owner's list with its new status.
test.each([
  {
    what: 'an approval',
    list: 'ApprovedSignOT',
    as: 'Bình',
    operation: operations.putSignOTApprove,
    steps: ['Duyệt', 'Xác nhận', 'Xác nhận'],
    check: () => expect(inSight('#2401')).toEqual([]),
  },
  {
    what: 'a cancellation',
    list: 'EmployeeSignOT',
    as: 'An',
    operation: operations.putSignOTEmployee,
    steps: ['Tùy chọn', 'Hủy phiếu làm thêm', 'Hủy phiếu', 'Hủy phiếu'],
    check: () => sees('Đã hủy'),
  },
] as const)(
  '$what whose answer got lost is found in the list too',
  async ({ list, as, operation, steps, check }) => {
    await openScreen(list, undefined, { as })
    await tap('#2401')
    loseNext(operation)
    for (const name of [...steps, 'Quay lại']) await press(name)
    // The first message is the one about the connection; what the repeated step says is left open.
    expect(said[0]).toBe(failureTexts.offline)
    check()
  },
  30_000,
)

test('an edit is not saved without its files; a cancelled ticket can be signed up for again', async () => {
  await openScreen('DetailEmployeeOT', { id: 2401 }, { as: 'An' })
  leaves.all().length = 0
  await press('Tùy chọn')
  await tap('Chỉnh sửa')
  await type('Chi tiết lý do', 'Đếm lại quầy sữa')
  await press('Thêm File đính kèm')
  await tap('File')
  await chooseFiles(['Biên bản.pdf'])
  // The file can't be uploaded at the first attempt, so the edit must not be sent without it.
  failNext(uploadOperations.getUrlUploadFile)
  await tap('Lưu thay đổi')
  expect(timesAsked(operations.putEditSignOTEmployee)).toBe(0)
  // Before the second attempt the ticket is rejected from elsewhere, which stops the save with a
  // message. The third attempt, made knowing this, goes through.
  signUps.find(2401)!.status = 3
  await tap('Lưu thay đổi')
  expect(said.at(-1)).toMatch(/^Người khác vừa thay đổi/)
  expect(timesAsked(operations.putEditSignOTEmployee)).toBe(0)
  await tap('Lưu thay đổi')
  // Counted after three attempts: a file or follower added once per attempt, or lost in one, would
  // change these numbers.
  expect(signUps.find(2401)?.files).toHaveLength(2)
  expect(signUps.find(2401)?.followers).toHaveLength(4)
  await comesTo('Đếm lại quầy sữa')

  await press('Tùy chọn')
  await tap('Hủy phiếu làm thêm')
  await tap('Hủy phiếu')
  sees('bởi Nguyễn Thị An')
  await tap('Đăng ký lại')
  // Signing up again starts from the cancelled ticket's contents, with the edited reason.
  expect(screen.getByLabelText('Chi tiết lý do')).toHaveValue('Đếm lại quầy sữa')

  await goOn('ApprovedSignOT', { data: { id: 2401 } }, { as: 'Bình' })
  // The list reads a linked ticket before opening it, finds it cancelled, and stays on its tabs
  // with this message.
  expect(said.at(-1)).toBe('Phiếu làm thêm #2401 đã bị hủy.')
  sees(/^Chờ xử lý/)
}, 30_000)

test('a filter stays in front of a late ticket and narrows to an employee; a reset brings the tabs back', async () => {
  let linked = async () => {}
  const before = () => {
    // Holds back the ticket's answer; calling `linked` later lets it through. It has to be set up
    // before the screen opens, since the list asks as soon as it mounts.
    linked = holdNext(operations.getDetailSignOT_supervisor)
  }
  await openScreen('ApprovedSignOT', { data: { id: 2410 } }, { as: 'Bình', before })
  await tap('Bộ lọc')
  // The answer comes while the filter is open. The list isn't focused then, so the ticket must not
  // open over it.
  await linked()
  await choose('Nhân viên', 'Nguyễn Thị An')
  await tap('Xong (1)')
  await tap('Áp dụng')
  expect(inSight(/^#\d+$/).map(code => code.textContent)).toEqual(['#2401'])
  await tap('Bộ lọc')
  await tap('Đặt lại')
  // The reset has already reached the list, so leaving the filter by 'Hủy' keeps it, and the tabs
  // return with their counts.
  await press('Hủy')
  sees(/^Chờ xử lý \([1-9]/)

  await press('Tìm kiếm')
  await type('Nhập mã phiếu, tên nhân viên', 'Thanh Tâm{Enter}')
  // A search alone isn't held to the waiting tab's status, so an approved ticket shows up as well.
  sees('Đã duyệt vòng 1')
  await tap('Bộ lọc')
  await choose('Trạng thái', 'Chờ duyệt')
  await tap('Chọn 1 mục')
  await tap('Áp dụng')
  // Status and search now apply together, which leaves only waiting tickets.
  expect(inSight(/^(Chờ duyệt|Đã duyệt.*)$/).map(chip => chip.textContent)).toEqual(['Chờ duyệt', 'Chờ duyệt'])
  // Ending the search leaves status '1', which is what the first tab shows anyway. The choice is
  // therefore dropped, and the tabs come back.
  await tap('Hủy')
  sees(/^Đã xử lý/)
}, 30_000)

test('overtime of a salary period that is being closed still waits in the list', async () => {
  // Puts the ticket before the present month but within the salary period, so it shows only if the
  // list's days begin with that period.
  const before = () => signUps.change(2401, { signDate: '2031-02-26' })
  await openScreen('ApprovedSignOT', undefined, { as: 'Bình', before })
  await press('Duyệt phiếu 2401')
  // A card shows no files, and a list may not know them.
  signUps.change(2401, { files: [] })
  await press('Xác nhận')
  expect(said).toEqual(['Duyệt phiếu thành công'])
  // Whoever leaves the list open overnight has the new month.
  jest.setSystemTime(new Date('2031-03-31T20:00+07:00'))
  await goOn('ApprovedSignOT', undefined, { as: 'Bình' })
  // The same screen stays open over the turn of the month. Its range must end with April after a
  // pull, and since nobody chose these days, the filter button must not be marked.
  jest.setSystemTime(new Date('2031-04-01T08:00+07:00'))
  await pull()
  sees(/ - 30\/04\/2031$/)
  expect(screen.queryByLabelText(/đang lọc/)).toBeNull()
})

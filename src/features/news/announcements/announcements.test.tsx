/*
 * Runs the announcement screens against the sandbox services and checks what a user gets to see,
 * from the list to the detail page and back. A test opens a screen as one colleague, presses what
 * is labelled there, and where needed changes the sandbox data or makes the next call fail, hang
 * or lose its answer. `said` holds the toasts so far and `timesAsked` the number of calls, which
 * also proves that something was not sent.
 */
import { screen, within } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { goBack } from '@/navigation/navigate'
import { openPlace } from '@/navigation/openPlace'
import { VelmoraIc } from '@/services/ic'
import { comments } from '../../../../sandbox/comment'
import { announcements } from '../../../../sandbox/ic/announcement'
import { notices } from '../../../../sandbox/ic/notification'
import { setMood } from '../../../../sandbox/moods'
import {
  failNext,
  goOn,
  holdNext,
  loseNext,
  openScreen,
  press,
  pull,
  refuseNext,
  said,
  settled,
  timesAsked,
  type,
} from '../../../../tests/openScreen'
import { personNamed } from '../../../../tests/people'

const idOf = (name: string) => personNamed(name).zeniId
const duty = 'Lịch trực cuối tuần'
/**
 * The title's parent is the pressable part of the row, so validity and read count are found here,
 * but not the people.
 */
const rowOf = (name: string) => within(screen.getByText(name).parentElement!)
/**
 * “Chưa đọc (4)” gives 4. During a search the label has no brackets, and this throws.
 */
const unread = () => Number(/\d+/.exec(screen.getByText(/^Chưa đọc \(/).textContent!))
const shown = (pattern: RegExp) => screen.getAllByText(pattern).map(({ textContent }) => textContent)
async function back() {
  goBack()
  await settled()
}

test('an announcement waits for Hà; she approves; An reads it, comments, and the read count rises', async () => {
  await openScreen('NotificationList', undefined, { as: 'An' })
  await press(/^Sắp hiệu lực/)
  // Before the approval An must not find it.
  expect(screen.queryByText(duty)).toBeNull()

  // The sandbox keeps its data from one colleague to the next, so An later meets what Hà decided.
  await goOn('NotificationList', undefined, { as: 'Hà' })
  await press(/^Sắp hiệu lực/)
  // It has an end but no start yet, so words stand in the place of the first date.
  expect(rowOf(duty).getByText(/^Từ Khi được duyệt - /)).toBeVisible()
  await press(duty)
  expect(screen.getByText('Tất cả Trưởng phòng Nhân sự')).toBeVisible()
  // The bar only opens the sheet; the press after it confirms.
  await press('Duyệt')
  await press('Duyệt thông báo')
  expect(said).toEqual(['Duyệt thông báo thành công'])
  // No pull comes before these checks: the answer to the approval alone has to bring the new
  // status and the start, and take the bar away.
  expect(screen.getByText('Đang hiệu lực')).toBeVisible()
  expect(screen.queryByText('Khi được duyệt')).toBeNull()
  expect(screen.queryByText('Từ chối')).toBeNull()
  await back()
  // The list is still on “Sắp hiệu lực”, which the announcement has left by now.
  expect(screen.queryByText(duty)).toBeNull()

  await goOn('NotificationList', undefined, { as: 'An' })
  const before = unread()
  expect(rowOf(duty).getByText('1 người đọc')).toBeVisible()
  await press(duty)
  await type('Viết bình luận...', 'Em nhận ca sáng thứ Bảy ạ.')
  await press('Gửi bình luận')
  expect(screen.getByText('1 bình luận')).toBeVisible()
  await back()
  // Opening it marked it as read, so its readers were counted again, from 1 to 2, and the unread
  // tab lost one.
  expect(rowOf(duty).getByText('2 người đọc')).toBeVisible()
  expect(unread()).toBe(before - 1)

  await goOn('NotificationList', undefined, { as: 'Bình' })
  // Bình comes through the notice about the announcement, not through the list.
  await openPlace(notices.all().find(({ content }) => content === `Thông báo mới: ${duty}`)!)
  await settled()
  expect(await screen.findByText('Em nhận ca sáng thứ Bảy ạ.')).toBeVisible()
})

test('a rejection that fails keeps its reason, which then stands in the history', async () => {
  await openScreen('DetailNotification', { data: { id: '2' }, isManagerView: true }, { as: 'Hà' })
  expect(screen.queryByText(/^\d+ bình luận/)).toBeNull()
  await press('Từ chối')
  await type('Lý do', 'Trùng đợt khuyến mãi')
  // The service's own words don't reach the user: the toast below is the general one.
  refuseNext(VelmoraIc.reject, 'Đang bận')
  await press('Từ chối thông báo')
  expect(screen.queryByText('Đã từ chối')).toBeNull()
  // The reason isn't typed again, so its place in the history proves that the sheet kept it.
  await press('Từ chối thông báo')
  expect(said).toEqual(['Có lỗi xảy ra. Vui lòng thử lại.', 'Từ chối thông báo thành công'])
  expect(screen.getAllByText('Đã từ chối')).toHaveLength(2)
  expect(shown(/^Lý do: /)).toEqual(['Lý do: Trùng đợt khuyến mãi'])
})

test('the own approval outlives a failed pull; what others have decided since shows before the next one', async () => {
  // Two stages, Dũng's before Bình's, so “Đã duyệt” shows once after his approval and twice when
  // both are through.
  const stages = (isApproved: boolean) => ['Dũng', 'Bình'].map(name => ({ approvedByUser: idOf(name), isApproved }))
  const approve = async () => {
    screen.getAllByText('Duyệt').at(-1)!.click()
    await settled()
    await press('Duyệt thông báo')
  }
  const before = () => announcements.change('2', { approveds: stages(false) })
  await openScreen('DetailNotification', { data: { id: '2' } }, { as: 'Dũng', before })
  await approve()
  // Neither kind of failure may take away the page or the approval laid over its record.
  for (const mood of ['connection lost', 'server error'] as const) {
    setMood(mood, 'ic/announcement/readNotify')
    await pull()
    expect(screen.getAllByText('Đã duyệt')).toHaveLength(1)
  }
  setMood('usual', 'ic/announcement/readNotify')
  // Changed behind the page's back: it still shows Bình's stage as open when the next approval is
  // tried.
  announcements.change('2', { approveds: stages(true) })
  await approve()
  expect(said.at(-1)).toBe(failureTexts.quicker)
  // Only the first approval was sent; the second stopped at the comparison with the record just
  // read.
  expect(timesAsked(VelmoraIc.approved)).toBe(1)
  await press('Hủy')
  // The refusal made the page load again, so Bình's approval is there without a pull.
  expect(screen.getAllByText('Đã duyệt')).toHaveLength(2)
})

test('an approval whose answer got lost shows, and asks no more', async () => {
  const approveds = ['Dũng', 'Bình'].map(name => ({ approvedByUser: idOf(name), isApproved: false }))
  const before = () => announcements.change('2', { approveds })
  await openScreen('DetailNotification', { data: { id: '2' } }, { as: 'Dũng', before })
  screen.getAllByText('Duyệt').at(-1)!.click()
  await settled()
  // The approval is carried out but its answer is lost, so the page can learn of it only by
  // reading the record again.
  loseNext(VelmoraIc.approved)
  await press('Duyệt thông báo')
  expect(said).toEqual([failureTexts.unsure])
  expect(screen.getAllByText('Đã duyệt')).toHaveLength(1)
  // The sheet has closed, so the same approval can't be confirmed twice.
  expect(screen.queryByText('Duyệt thông báo')).toBeNull()
})

test('audiences and stages are named in order, also with gaps', async () => {
  await openScreen('NotificationList', undefined, { as: 'An' })
  // Gaps on purpose: four recipients give two names and three stages give two, with no empty
  // places in the texts or the numbering.
  announcements.change(3, {
    tos: [{ type: 3 }, { type: 1, approvedBy: 211 }, { type: 4, numberId: 1 }, { type: 9 }],
    cCs: [
      { type: 2, numberId: 2, departmentId: 210 },
      { type: 2, numberId: 2 },
    ],
    approveds: [{}, { approvedByUser: 1, isApproved: true }, { approvedBy: 3 }],
  })
  await press('Lịch khám sức khoẻ định kỳ')
  // Nothing is left to decide here, so the block starts folded and the names are loaded by this
  // press.
  await press('Xem thêm')
  expect(screen.getByText('Cửa hàng Lê Lợi, Tất cả nhân viên')).toBeVisible()
  expect(screen.getByText('Thu ngân tại Vùng Miền Nam, Thu ngân tất cả Thu ngân')).toBeVisible()
  expect(shown(/^Vòng duyệt|^Tất cả C/)).toEqual(['Vòng duyệt #1', 'Vòng duyệt #2', 'Tất cả Cửa hàng trưởng'])
})

test('a star that was not saved turns back; a failed read mark hides nothing', async () => {
  await openScreen('NotificationList', undefined, { as: 'An' })
  const before = unread()
  failNext(VelmoraIc.isReaded)
  await press('Lịch khám sức khoẻ định kỳ')
  failNext(VelmoraIc.statusStar)
  await press('Đánh dấu sao')
  // The same label again: the first press failed and the star turned back. Had it stayed on, this
  // would find nothing.
  await press('Đánh dấu sao')
  // The read mark failed as well, yet only the star has toasts.
  expect(said).toEqual(['Lỗi hệ thống, vui lòng thử lại sau!', 'Đánh dấu sao thành công'])
  expect(screen.getByLabelText('Bỏ đánh dấu sao')).toBeVisible()
  await back()
  // The mark was not saved, so the announcement still counts as unread.
  expect(unread()).toBe(before)
})

test('a pull brings what the announcement says by now, and how many comments it has', async () => {
  await openScreen('DetailNotification', { data: { id: '3' } }, { as: 'An' })
  expect(screen.getByText('3 bình luận')).toBeVisible()
  // A copy under another id, so the announcement has one comment more.
  comments.add({ ...comments.all().find(({ token }) => token === '3')!, id: 'newer' })
  announcements.change(3, { name: 'Khám sức khoẻ dời sang tháng sau' })
  await pull()
  expect(screen.getByText('4 bình luận')).toBeVisible()
  expect(screen.getByText(/dời sang tháng sau$/)).toBeVisible()
  // The pull brings a new record, but a mark that was saved is not sent again.
  expect(timesAsked(VelmoraIc.isReaded)).toBe(1)
})

test('an announcement that is gone by now leaves the list when somebody opens it', async () => {
  await openScreen('NotificationList', undefined, { as: 'An' })
  // Removed after the list was loaded, so its row is still there to press.
  announcements.remove(3)
  await press('Lịch khám sức khoẻ định kỳ')
  expect(said).toEqual(['Thông báo không tồn tại'])
  // The detail page closed itself and had the list beneath brought up to date.
  expect(screen.queryByText('Lịch khám sức khoẻ định kỳ')).toBeNull()
})

test('the title stands while the record is on its way; a failed recount keeps the known readers', async () => {
  const name = 'Lịch khám sức khoẻ định kỳ'
  await openScreen('NotificationList', undefined, { as: 'An' })
  const readers = rowOf(name).getByText(/người đọc$/).textContent!
  // Holds the record back, so that title and status can come only from the row that was pressed.
  const release = holdNext(VelmoraIc.readNotify)
  failNext(VelmoraIc.getAnnounceReadCount)
  await press(name)
  expect(screen.getByText('Đang hiệu lực')).toBeVisible()
  expect(screen.getByText(name)).toBeVisible()
  await release()
  await back()
  // The failed recount shows the spinner for five seconds before the old number returns, hence the
  // wait of 6000 and the longer limit for the whole test.
  expect(await rowOf(name).findByText(readers, undefined, { timeout: 6000 })).toBeVisible()
}, 20_000)

test('only rows without a read count ask for one; a search hides the counts of the tabs', async () => {
  await openScreen('NotificationList', undefined, { as: 'An' })
  // Three rows of the first tab come without a count; the others must not ask.
  expect(timesAsked(VelmoraIc.getAnnounceReadCount)).toBe(3)
  await type(/^Nhập tiêu đề/, 'quoc dung{Enter}')
  // The exact label without brackets shows that the counts are hidden.
  expect(screen.getByText('Đang hiệu lực')).toBeVisible()
  expect(screen.getByText('Chấm công bằng điện thoại')).toBeVisible()
  await type(/^Nhập tiêu đề/, 'xyz{Enter}')
  expect(screen.getByText('Không tìm thấy kết quả')).toBeVisible()
  await press('Xoá')
  const before = unread()
  announcements.remove(3)
  // The counts don't follow the removal by themselves; the pull asks for them again.
  await pull()
  expect(unread()).toBe(before - 1)
})

// Each row ends with the expected toasts. The recalled one has none, as its own page explains it.
test.each([
  ['one that is not approved yet', '1', 'Thông báo công ty', ['Thông báo không tồn tại']],
  ['a recalled one', '7', 'Thông báo đã được thu hồi', []],
])('An follows a link to %s', async (_, id, text, toasts) => {
  // The list is opened first, so there is a screen to fall back on when the detail page closes.
  await openScreen('NotificationList', undefined, { as: 'An' })
  await openPlace({ route: 'DetailNotification', params: { data: { id } } })
  await settled()
  expect(await screen.findByText(text)).toBeVisible()
  expect(said).toEqual(toasts)
})

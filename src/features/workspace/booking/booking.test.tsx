/*
 * Drives the booking screens through their visible texts and labels, and checks what stands on the
 * screen, what the messages said and what was stored or sent. A test opens a screen, presses its
 * way through and may go on as another user with `goOn`. Helpers such as `failNext`, `loseNext`
 * and `holdNext` have to be armed before the press that triggers the call. Some tests change the
 * sandbox's `bookings` directly, to play another device or an unusual answer.
 */
import { screen } from '@testing-library/dom'
import { failureTexts } from '@/core/load/result'
import { navigation, open } from '@/navigation/navigate'
import { VelmoraHr } from '@/services/hr'
import { VelmoraIc } from '@/services/ic'
import { bookings } from '../../../../sandbox/ic/booking/seeds'
import {
  failNext,
  goOn,
  holdNext,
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

/** The time is Wednesday, 5 March 2031, 10:00. */
const itemSelect = { id: 101, name: 'Phòng họp Sen Hồng' }
/**
 * The day before the usual clock, so a booking at this time is over unless the test starts with
 * `onMonday`.
 */
const tuesday = { date: '2031-03-04', startHour: 16, endHour: 17 }

/**
 * Needs the resource button of the booking page on the screen, and ends on the calendar of the
 * chosen resource.
 */
async function choose(resource: string) {
  await press('Chọn tài nguyên')
  await press(resource)
  await press('Xem lịch')
}
/** Those of the day list, by their hours. */
const rows = () => screen.queryAllByText(/^\d\d:\d\d$/).map(({ textContent }) => textContent)
/**
 * Takes the latest request whose address contains the name, so earlier ones don't matter. Without
 * a match it throws.
 */
const bodyOf = (name: string) => JSON.parse(sent.findLast(({ request }) => request.url.includes(name))!.body)

/**
 * The day must belong to the week on show; for a later one, "Tuần sau" has to be pressed first.
 */
async function seeDay(day: string) {
  await press('Ngày')
  await press(day)
}

/**
 * Two days before the usual clock, so that Tuesday, 4 March can still be booked.
 */
const onMonday = { before: () => jest.setSystemTime(new Date('2031-03-03T03:00Z')) }

// The series runs on Tuesdays at 16:00 from 4 March. The 11th moves to Wednesday the 12th and the
// 18th is cancelled, so the 4th and the 25th must still follow the rule.
test('one date of a series moves, another is cancelled, and the rest stay', async () => {
  await openScreen('Booking', undefined, onMonday)
  await choose('Phòng họp Sen Hồng')
  await press('16:00 ngày 04/03')
  await press('Không lặp lại')
  await press('Hàng tuần vào Thứ 3')
  await press('Lưu')
  expect(said).toEqual(['Đặt tài nguyên thành công'])

  await press('Tuần sau')
  await seeDay('T3 11 tháng 3')
  await press('16:00')
  await press('Sửa lịch đặt')
  await press('Thứ 3, 11/03')
  await press('12 tháng 3, 2031')
  await press('Lưu')
  await press('Chỉ Thứ 3, 11/03')
  // The detail beneath shows the change, and names that date from now on.
  expect(screen.getByText('Thứ 4, 12/03/2031')).toBeVisible()
  await press('Đóng')
  // The list is still that of the 11th, which the 16:00 booking has left.
  expect(rows()).toEqual(['08:00', '08:30'])

  await press('Tuần sau')
  await press('T3 18 tháng 3')
  await press('16:00')
  await press('Xóa lịch đặt')
  await press('Chỉ Thứ 3, 18/03')
  expect(said.at(-1)).toBe('Lịch đặt đã bị xóa')
  expect(rows()).toEqual(['08:00', '08:30'])

  // Another user reads the calendar, so the result doesn't rest on what the first one's screens
  // still hold.
  await goOn('Booking', undefined, { as: 'Bình' })
  await choose('Phòng họp Sen Hồng')
  for (const [day, expected] of [
    ['T3 4 tháng 3', true],
    ['T4 12 tháng 3', true],
    ['T3 18 tháng 3', false],
    ['T3 25 tháng 3', true],
  ] as const) {
    await press('Ngày')
    // Goes forward only, so the days in the table have to be in rising order.
    while (!screen.queryByLabelText(day)) await press('Tuần sau')
    await press(day)
    expect(rows().includes('16:00')).toBe(expected)
  }
  // The loop ends on the 25th, a date that still has the booking. Bình hasn't made it, so its
  // detail offers no change.
  await press('16:00')
  expect(screen.queryByLabelText('Sửa lịch đặt')).toBeNull()
})

// The Wednesday series moves to Thursdays, and its cancelled date moves along: 13 March stays
// empty, while the 6th and the 20th have the booking.
test('a whole series moves by a day, and a date that was cancelled stays so', async () => {
  await openScreen('Booking', undefined)
  await choose('Phòng họp Sen Hồng')
  await seeDay('T4 5 tháng 3')
  await press('13:30')
  await press('Sửa lịch đặt')
  await press('Thứ 4, 05/03')
  await press('6 tháng 3, 2031')
  // The form has fitted the rule to the new date before anything is saved.
  expect(screen.getByText('Hàng tuần vào Thứ 5')).toBeVisible()
  await press('Lưu')
  await press('Tất cả các ngày lặp lại')
  await press('Đóng')
  const isThere = () => rows().includes('13:30')
  // This is still the list of 5 March, a Wednesday, which the series has left.
  expect(isThere()).toBe(false)
  for (const [day, expected] of [
    ['T5 6 tháng 3', true],
    ['T5 13 tháng 3', false],
    ['T5 20 tháng 3', true],
  ] as const) {
    // One step is enough, as the days are a week apart.
    if (!screen.queryByLabelText(day)) await press('Tuần sau')
    await press(day)
    expect(isThere()).toBe(expected)
  }
})

test('a moved date of a series says what all dates would get from it, and a new rule is for all', async () => {
  // Looked up on each call, so a check after a save gets the record as it is by then.
  const series = () => bookings.find(702)!
  await openScreen('Booking', { resourceId: 101, date: '2031-03-19' })
  await press('13:30')
  await press('Sửa lịch đặt')
  // Choosing the hour 16 keeps the minutes: the start goes from 13:30 to 16:30, as the summary
  // further down shows.
  await press('Bắt đầu')
  await press('16')
  await press('Xong')
  await press('Lưu')
  await press('Chỉ Thứ 4, 19/03')
  await press('Sửa lịch đặt')
  await type('Ghi chú', 'Mang sổ')
  await press('Lưu')
  // The summary names what all dates would take over from this one, including the 16:30 start that
  // only 19 March had been given.
  expect(
    screen.getByText('Hàng tuần vào Thứ 4, 16:30 - 18:00, Phòng họp Sen Hồng, 2 khách mời, “Mang sổ”'),
  ).toBeVisible()
  // Closes the sheet but not the form, where the rule is changed next.
  await press('Hủy')
  await press(/^Hàng tuần/)
  await press('Ngày 19 hàng tháng')
  await press('Lưu')
  // A new rule can't hold for one date alone, so that option is gone.
  expect(screen.queryByText(/^Chỉ/)).toBeNull()
  await press('Tất cả các ngày lặp lại')
  expect(series().repeat.daysOfMonth).toEqual(['19'])

  // The services may give an empty list back as none.
  series().repeat.weekDayNosOfMonth = null
  await press('Sửa lịch đặt')
  const agenda = 'Mang bút. '.repeat(40).trim()
  await type('Ghi chú', agenda)
  await press('Lưu')
  // The sheet cuts the note after six repeats of ten characters, 60 in all. The last check makes
  // sure that it was stored uncut.
  expect(screen.getByText(/“(Mang bút. ){6}\.\.\.”$/)).toBeVisible()
  await press('Tất cả các ngày lặp lại')
  expect(series().note).toBe(agenda)
})

test('what a date has that was moved to another day is no pattern for the others', async () => {
  await openScreen('Booking', { resourceId: 101, date: '2031-03-19' })
  // Moves 19 March to Thursday the 20th for that date alone, which takes it out of the Wednesday
  // rule.
  for (const step of ['13:30', 'Sửa lịch đặt', 'Thứ 4, 19/03', '20 tháng 3, 2031', 'Lưu', /^Chỉ/]) await press(step)
  await press('Sửa lịch đặt')
  await type('Ghi chú', 'Kiểm toán')
  await press('Lưu')
  expect(screen.getByText(/nằm ngoài lịch “Hàng tuần vào Thứ 4”/)).toBeVisible()
  expect(screen.queryByText('Tất cả các ngày lặp lại')).toBeNull()
  await press('Chỉ Thứ 5, 20/03')
  // The note went to the one date; the record of the series mustn't have it.
  expect(bookings.find(702)!.note).not.toBe('Kiểm toán')
})

test('what another device has changed meanwhile stays, or is shown before it is replaced', async () => {
  await openScreen('Booking', { resourceId: 101, date: '2031-03-07' })
  await press('Ngày')
  await press('09:00')
  const [mine, startTime] = [bookings.find(707)!, '2031-03-07T05:00:00.000Z']
  // Changes the stored booking while its detail is open, as another device would. The screen still
  // has the old time and note.
  Object.assign(mine, { startTime, endTime: '2031-03-07T06:00:00.000Z', note: 'Mang máy chiếu' })
  await press('Sửa lịch đặt')
  await press(/^\d khách mời|^Thêm khách mời|^\d người/)
  await press(/ Quốc Dũng$/)
  await press(/^Xong/)
  await press('Lưu')
  // Only the guests were edited here, so the time and note from elsewhere survive the save.
  expect(mine).toMatchObject({ startTime, note: 'Mang máy chiếu' })
  expect(said).toEqual(['Cập nhật tài nguyên thành công'])

  await press('Sửa lịch đặt')
  // Now both sides change the same field while the form is open: the first save is refused and
  // leaves "Mang loa", the second one replaces it.
  mine.note = 'Mang loa'
  await type('Ghi chú', 'Mang sổ')
  await press('Lưu')
  expect(said.at(-1)).toBe(failureTexts.quicker)
  expect(mine.note).toBe('Mang loa')
  await press('Lưu')
  expect(mine.note).toBe('Mang sổ')
})

test('a clash and a lost connection leave the form as it was typed', async () => {
  await openScreen('CreateNewEvent', { dataTime: { ...tuesday, startHour: 10, endHour: 11 }, itemSelect }, onMonday)
  await type('Ghi chú', 'Họp nhóm')
  await press('Lưu')
  // The wanted 10:00 to 11:00 lies within the 09:30 to 11:30 that is taken. `pop` removes the
  // message, so the later `toEqual` sees only what follows.
  expect(said.pop()).toBe('Phòng họp Sen Hồng đã có người đặt từ 09:30 đến 11:30 ngày 04/03/2031')
  // A refusal with a blank text has to be told with the general message.
  refuseNext(VelmoraIc.createBooking, ' ')
  await press('Lưu')
  expect(said.pop()).toBe('Có lỗi xảy ra, vui lòng thử lại')
  expect(screen.getByLabelText('Ghi chú')).toHaveValue('Họp nhóm')

  await press('Loại tài nguyên')
  await press('Thiết bị')
  await press('Máy chiếu Epson')
  await press('Thêm khách mời')
  await press('Trần Văn Bình')
  await press('Xong (1)')
  await press('Lưu')
  expect(said).toEqual(['Đặt tài nguyên thành công'])

  // The guest's side: the notification must lead to the calendar of the booked resource.
  await goOn('Notification', undefined, { as: 'Bình' })
  await press(/đã mời bạn tham gia lịch đặt Máy chiếu Epson, 10:00 ngày 04\/03\/2031: Họp nhóm/)
  expect(screen.getByText('Máy chiếu Epson')).toBeVisible()
  await press('Ngày')
  expect(rows()).toContain('10:00')
})

test('whoever books without having looked at a calendar sees it then, on the day of the booking', async () => {
  await openScreen('Booking', undefined)
  await press('Đặt lịch mới')
  await press('Loại tài nguyên')
  await press('Thiết bị')
  await press('Máy chiếu Epson')
  await press(/^Thứ 4, 05\/03/)
  await press('7 tháng 3, 2031')
  await press('Lưu')
  expect(screen.getByText('Máy chiếu Epson')).toBeVisible()
  await press('Ngày')
  // No hour was chosen: with the clock at 10:00 the form offers 11:00, and moving the day to the
  // 7th leaves that as it is.
  expect(rows()).toEqual(['11:00', '12:00'])
})

test('a guest picker that is opened during the save stays, and the form closes after it', async () => {
  await openScreen('Booking', { resourceId: 101 })
  await press('Đặt lịch mới')
  // Holds the answer back until `arrive` runs, so the picker opens while the save is still on its
  // way.
  const arrive = holdNext(VelmoraIc.createBooking)
  await press('Lưu')
  await press('Thêm khách mời')
  await arrive()
  expect(said).toEqual(['Đặt tài nguyên thành công'])
  // The save succeeded beneath the open picker. Once that is closed, the form must be gone too.
  await press('Xong')
  expect(navigation.getCurrentRoute()?.name).toBe('Booking')
})

test('a booking that has moved although the answer got lost stands at its new time', async () => {
  await openScreen('Booking', undefined)
  await choose('Phòng họp Sen Hồng')
  await seeDay('T6 7 tháng 3')
  await press('09:00')
  await press('Sửa lịch đặt')
  await press('Thứ 6, 07/03')
  await press('9 tháng 3, 2031')
  // The move is carried out but its answer is dropped. The second save then finds no booking on 7
  // March any more, hence the second message.
  loseNext(VelmoraIc.updateBooking)
  await press('Lưu')
  await press('Lưu')
  expect(said).toEqual([failureTexts.unsure, 'Ngày 07/03/2031 không còn lịch đặt này. Vui lòng xem lại lịch.'])
  await press('Hủy')
  await press('Thoát')
  await press('Đóng')
  expect(rows()).not.toContain('09:00')
})

test('a change whose answer got lost shows, and is nobody else’s', async () => {
  await openScreen('Booking', { resourceId: 101, date: '2031-03-07' })
  await press('Ngày')
  await press('09:00')
  await press('Sửa lịch đặt')
  await type('Ghi chú', 'Mang sổ')
  loseNext(VelmoraIc.updateBooking)
  await press('Lưu')
  await press('Hủy')
  expect(screen.getByText('Mang sổ')).toBeVisible()
  // The deletion compares the detail with a fresh read first, so it only goes through if the
  // detail has taken over the new note.
  await press('Xóa lịch đặt')
  await press('Xóa')
  expect(said).toEqual([failureTexts.unsure, 'Lịch đặt đã bị xóa'])
})

test('an invitation to a resource that is gone shows no other one in its place', async () => {
  await openScreen('Booking', undefined)
  await choose('Phòng họp Trúc Xanh')
  // Trúc Xanh was shown last, and it mustn't stand in for an id that no resource has.
  open('Booking', { resourceId: 999 })
  await settled()
  expect(screen.getByText('Không tìm thấy tài nguyên này')).toBeVisible()
  await choose('Phòng họp Sen Hồng')
  expect(screen.getByText('Phòng họp Sen Hồng')).toBeVisible()
})

test('a tap on an hour that is over offers the next one', async () => {
  await openScreen('Booking', { resourceId: 101 })
  await press('16:00 ngày 04/03')
  expect(screen.getByText('Thứ 4, 05/03')).toBeVisible()
  // The tapped hour was on Tuesday. With the clock at Wednesday 10:00, the next full hour is 11:00
  // of that day.
  expect(screen.getByText('11:00')).toBeVisible()
})

test('an end that is not after the start is refused, and nobody books what is over', async () => {
  await openScreen('CreateNewEvent', { dataTime: tuesday, itemSelect })
  await press('Lưu')
  expect(said.pop()).toBe('Thời gian này đã qua. Vui lòng chọn thời gian khác.')
  await press('Kết thúc')
  // Turns the end from 17:00 to 16:00, which equals the start and is refused, so 17:00 stays. With
  // the minutes at 30 the end is 16:30, after the start, and is taken.
  await press('16')
  await press('Xong')
  expect(said).toEqual(['Giờ bắt đầu phải nhỏ hơn giờ kết thúc'])
  expect(screen.getByText('17:00')).toBeVisible()
  await press('Kết thúc')
  await press('16')
  await press('30')
  await press('Xong')
  expect(screen.getByText('16:30')).toBeVisible()
})

test('a guest whom nobody can name stays in a booking that is changed', async () => {
  const guests = [200000000102, 200000009999]
  await openScreen('Booking', undefined, {
    before: () => bookings.change(707, { listGuests: guests }),
  })
  // With the lookup of names failing, the form knows the guests by id only; the request must still
  // carry both ids.
  failNext(VelmoraHr.getListByCondition)
  await choose('Phòng họp Sen Hồng')
  await seeDay('T6 7 tháng 3')
  await press('09:00')
  await press('Sửa lịch đặt')
  await type('Ghi chú', 'Trưng bày hàng Tết')
  await press('Lưu')
  // It was booked once, so nobody asks about a series.
  expect(bodyOf('updateBooking')).toMatchObject({ model: { listGuests: guests }, onlySelectingDate: true })
  expect(screen.getByText('Trưng bày hàng Tết')).toBeVisible()
})

test('nobody without an account is offered as a guest', async () => {
  await openScreen('CreateNewEvent', { dataTime: tuesday, itemSelect })
  personNamed('Ngọc Ánh').zeniId = null!
  open('AddUser', { guests: [] })
  await settled()
  // The name that is there proves that the list has come; only then does the missing one tell
  // anything.
  expect(screen.getByText('Lê Thu Hà')).toBeVisible()
  expect(screen.queryByText('Nguyễn Ngọc Ánh')).toBeNull()
})

test('a guest whose id was stored as text stands in the list once, and can be taken out', async () => {
  const onChoose = jest.fn()
  // The cast lets a text pass as a number. One press on Bình must then take him out, not add his
  // numeric id beside the text.
  const guests = ['200000000102'].map((id: number | string) => id as number)
  await openScreen('AddUser', { guests, onChoose })
  await press('Trần Văn Bình')
  await press('Xong')
  expect(onChoose).toHaveBeenCalledWith([])
})

test('the calendar comes back to the resource, and asks for a day once', async () => {
  await openScreen('Booking', undefined)
  await choose('Phòng họp Trúc Xanh')
  await press('Ngày')
  // Counted after the day view has loaded 5 March: "Hôm nay" and picking the 5th both lead to that
  // same day and mustn't ask again.
  const asked = timesAsked(VelmoraIc.get_list_booking)
  await press('Hôm nay')
  await press('Chọn ngày')
  await press('5 tháng 3, 2031')
  expect(timesAsked(VelmoraIc.get_list_booking)).toBe(asked)
  await press('Chọn ngày')
  await press('9 tháng 3, 2031')
  expect(screen.getByText('Không có lịch đặt tài nguyên hôm nay')).toBeVisible()

  // Opened without a `resourceId`, the calendar falls back on the resource shown last.
  open('Booking')
  await settled()
  expect(screen.getByText('Phòng họp Trúc Xanh')).toBeVisible()
})

test('a rule of the user’s own', async () => {
  const onAccept = jest.fn()
  await openScreen('CustomRepeat', { date: '2031-03-05', onAccept })
  await press('Thứ 4')
  await press('Thứ 2')
  await press('3')
  await press('Xác nhận')
  // The days come in the order of the presses, not sorted: Thứ 4 is 3 and Thứ 2 is 1.
  expect(onAccept).toHaveBeenLastCalledWith(expect.objectContaining({ type: 2, daysOfWeek: [3, 1], periodTime: 3 }))

  await openScreen('CustomRepeat', { date: '2031-03-05', onAccept })
  await press('tháng')
  // 5 March 2031 is the first Wednesday of its month, which gives week 1 and day 3. `daysOfMonth`
  // stays empty, as the rule goes by weekday.
  await press('Hàng tháng vào Thứ 4 tuần thứ 1')
  await press('Xác nhận')
  expect(onAccept).toHaveBeenLastCalledWith(
    expect.objectContaining({ type: 3, daysOfMonth: [], weekDayNosOfMonth: [1], daysOfWeek: [3] }),
  )
})

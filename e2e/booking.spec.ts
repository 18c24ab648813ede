/*
 * Follows one weekly room booking through four tests that build on each other. An books Tuesdays
 * at 16:00, Bình sees the booking, An moves the first date to Wednesday and cancels the second,
 * and Bình then runs into the moved one. Each test signs in afresh and starts from next week's
 * calendar through openNextWeek. The dates are worked out from today by dayOfNextWeek, in the
 * different spellings that the screens use.
 */
import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, field, openFromMenu, sheet, signIn, text } from './steps'

const room = 'Phòng họp Sen Hồng'

/** A day of the next week or a later one; Monday is 0. */
function dayOfNextWeek(weekday: number, weeks = 1) {
  // Shifted by seven hours, so that the UTC getters and toISOString read the company's calendar
  // date.
  const today = new Date(Date.now() + 7 * 3_600_000)
  // Steps back to Monday, then forward. On a Thursday, (4 + 6) % 7 is 3 days back, and 7 + 1
  // forward gives next week's Tuesday, 5 days on. A Sunday counts as the end of its week: (0 + 6)
  // % 7 is 6. setUTCDate carries over the end of a month.
  today.setUTCDate(today.getUTCDate() - ((today.getUTCDay() + 6) % 7) + 7 * weeks + weekday)
  const [year, month, day] = today.toISOString().slice(0, 10).split('-')
  const spoken = `${Number(day)} tháng ${Number(month)}`
  return {
    short: `${day}/${month}`,
    long: `${day}/${month}/${year}`,
    inStrip: `T${weekday + 2} ${spoken}`,
    inCalendar: `${spoken}, ${year}`,
  }
}
const [tuesday, wednesday] = [dayOfNextWeek(1), dayOfNextWeek(2)]

/**
 * Leaves the calendar one week ahead, where the dates made with the default of one week are on
 * show.
 */
async function openNextWeek(page: Page, person: string) {
  await signIn(page, person)
  await openFromMenu(page, 'Đặt tài nguyên')
  await button(page, 'Chọn tài nguyên').last().click()
  await page.getByRole('radio', { name: room }).click()
  await button(page, 'Xem lịch').click()
  await button(page, 'Tuần sau').click()
}

async function seeDay(page: Page, { inStrip }: { inStrip: string }) {
  await button(page, 'Ngày').click()
  await button(page, inStrip).click()
}
/**
 * The same words may stand in more than one place, and toBeVisible fails on several matches, hence
 * the first.
 */
const said = (page: Page, words: string) => expect(page.getByText(words).first()).toBeVisible()

test.describe.configure({ mode: 'serial' })

test('An books a room every Tuesday with two guests', async ({ page }) => {
  await openNextWeek(page, 'Nguyễn Thị An')
  await expectAccessible(page)
  await page.getByLabel(`16:00 ngày ${tuesday.short}`).click()
  await button(page, /^Lặp lại/).click()
  await sheet(page).getByText('Hàng tuần vào Thứ 3').click()
  await button(page, /^Khách mời/).click()
  for (const guest of ['Trần Văn Bình', 'Lê Thu Hà']) await page.getByRole('checkbox', { name: guest }).click()
  await expectAccessible(page)
  // The number counts the guests ticked, so finding this button also proves that both ticks were
  // taken.
  await button(page, 'Xong (2)').click()
  await field(page, 'Ghi chú').fill('Họp nhóm bán hàng')
  await expectAccessible(page)
  await button(page, 'Lưu').click()
  await said(page, 'Đặt tài nguyên thành công')
})

test('Bình sees it in the week and in the day list', async ({ page }) => {
  await openNextWeek(page, 'Trần Văn Bình')
  await expect(button(page, /^16:00 ?An$/)).toBeVisible()
  await seeDay(page, tuesday)
  await expectAccessible(page)
  await button(page, /Nguyễn Thị An.*16:00/).click()
  await expect(text(page, 'Họp nhóm bán hàng')).toBeVisible()
  // An absent button passes at once, so the note above has to be seen first: it shows that the
  // details are open.
  await expect(button(page, 'Sửa lịch đặt')).toBeHidden()
})

test('An moves one date and cancels another, and the rest of the series stays', async ({ page }) => {
  await openNextWeek(page, 'Nguyễn Thị An')
  await seeDay(page, tuesday)
  await button(page, /Nguyễn Thị An.*16:00/).click()
  await expectAccessible(page)
  await button(page, 'Sửa lịch đặt').click()
  await button(page, /^Ngày Thứ 3/).click()
  await button(page, wednesday.inCalendar).click()
  await button(page, 'Lưu').click()
  // The choice still names the date that the booking had before the move; the details below show
  // the new one.
  await sheet(page).getByText(`Chỉ Thứ 3, ${tuesday.short}`).click()
  await expect(text(page, `Thứ 4, ${wednesday.long}`)).toBeVisible()
  await button(page, 'Đóng').click()

  // Every pass presses the next-week button once, so the weeks must rise by one from 2. The third
  // is visited after the second is cancelled, to show that only one date went.
  for (const [weeks, isCancelled] of [
    [2, true],
    [3, false],
  ] as const) {
    await button(page, 'Tuần sau').click()
    await button(page, dayOfNextWeek(1, weeks).inStrip).click()
    // A locator is looked up again at each use, so the same one serves before and after the
    // cancellation.
    const own = button(page, /Nguyễn Thị An.*16:00/)
    await expect(own).toBeVisible()
    if (!isCancelled) continue
    await own.click()
    await button(page, 'Xóa lịch đặt').click()
    await sheet(page)
      .getByText(/^Chỉ Thứ 3/)
      .click()
    await said(page, 'Lịch đặt đã bị xóa')
    await expect(own).toBeHidden()
  }
})

test('a clash is refused in the words of the service', async ({ page }) => {
  await openNextWeek(page, 'Trần Văn Bình')
  // From 15:00 with its end moved to 17:00, this overlaps the 16:00 to 17:00 that the previous
  // test moved to Wednesday.
  await page.getByLabel(`15:00 ngày ${wednesday.short}`).click()
  await button(page, /^Kết thúc/).click()
  await sheet(page).getByRole('radio', { name: '17' }).click()
  await button(page, 'Xong').click()
  await button(page, 'Lưu').click()
  await said(page, `${room} đã có người đặt từ 16:00 đến 17:00 ngày ${wednesday.long}`)
  // The refusal leaves the form open and ready for another try.
  await expect(button(page, 'Lưu')).toBeEnabled()
})

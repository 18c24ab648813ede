/*
 * Plays one working day through the browser at a fixed location. The first test enrols a face,
 * checks in and checks out, and followPrompts does what the camera screen asks each time. The
 * second opens the record that this leaves, sets both times and approves it, then reads the result
 * as the employee in a second page. The note and the record it looks for come from the first half,
 * so the order of the tests matters.
 */
import { expect, type Page, test } from '@playwright/test'
import { sitBeforeCamera } from './camera'
import { button, expectAccessible, openFromMenu, sheet, signIn } from './steps'

// Fifty metres from An's store.
test.use({ permissions: ['geolocation'], geolocation: { latitude: 10.7733, longitude: 106.7009 } })

/**
 * Row is the label at the start of the button's name. Once a time is chosen, the name is the label
 * followed by that time, which the last line checks.
 */
async function setTime(page: Page, row: string, hour: string, minute: string) {
  await page.getByRole('button', { name: new RegExp(`^${row} `) }).click()
  // The event goes straight to the element, wherever the wheel has it, with no scrolling and no
  // check that something covers it.
  await page.getByRole('radiogroup', { name: 'Giờ' }).getByText(hour).dispatchEvent('click')
  await page.getByRole('radiogroup', { name: 'Phút' }).getByText(minute).dispatchEvent('click')
  await button(page, 'Xong').click()
  // The sheet has to be gone before the next row is pressed, or a second call could meet the first
  // one's wheels.
  await expect(button(page, 'Xong')).toHaveCount(0)
  await expect(button(page, `${row} ${hour}:${minute}`)).toBeVisible()
}

// One working day, told in two halves.
test.describe.configure({ mode: 'serial' })

test('An enrols her face, checks in with it, and checks out', async ({ page }) => {
  // Without a graphics card the detector takes up to a second for a frame, and the camera opens three times.
  test.setTimeout(480_000)
  // The story has to end on the date on which it begins; the company's midnight is at 17:00 UTC.
  const untilMidnight = 86_400_000 - ((Date.now() + 7 * 3_600_000) % 86_400_000)
  // At 23:58 company time the remainder is 120,000 ms, below the three minutes allowed, so the
  // test sleeps past midnight first. The second test looks the day up by its date.
  if (untilMidnight < 180_000) await page.waitForTimeout(untilMidnight)
  // The camera is replaced by an init script, which runs only in documents loaded after it is
  // added, so this comes before signing in.
  const followPrompts = await sitBeforeCamera(page)
  const clock = page.getByRole('timer')
  await signIn(page, 'Nguyễn Thị An')

  await openFromMenu(page, 'Chấm công')
  await expect(page.getByText('10.77330, 106.70090')).toBeVisible()
  await expect(page.frameLocator('iframe').getByText('Cách đơn vị 49 m')).toBeVisible()
  await expect(clock).toHaveText(/^\d\d:\d\d:\d\d$/)
  // The text is read once and the assertion then retries until the clock shows something else,
  // which proves that it runs.
  await expect(clock).not.toHaveText(await clock.innerText())
  await expect(button(page, 'Chấm công')).toBeEnabled()
  await expectAccessible(page)

  await button(page, 'Chấm công').click()
  await expect(page.getByText('Bạn chưa thiết lập khuôn mặt')).toBeVisible()
  await expectAccessible(page)
  await button(page, 'Thiết lập ngay').click()
  await button(page, 'Bắt đầu').click()
  await followPrompts()
  await expect(page.getByText('Thiết lập thành công')).toBeVisible()
  await button(page, 'Hoàn tất').click()

  await page.getByRole('textbox', { name: 'Ghi chú' }).fill('Mở cửa hàng')
  await button(page, 'Chấm công').click()
  await followPrompts()
  await expect(page.getByText('Chấm công thành công')).toBeVisible()
  // The clock goes with the check-in screen. Waiting for that keeps the next press on the menu
  // from landing while the screen closes.
  await expect(clock).toHaveCount(0)

  await openFromMenu(page, 'Chấm công')
  await expect(page.getByRole('button', { name: 'Ca làm việc Ca ngày' })).toBeDisabled()
  await expect(button(page, 'Kết thúc ca')).toBeEnabled()
  await expectAccessible(page)
  await button(page, 'Kết thúc ca').click()
  // Asked only within the hours of the shift.
  const question = page.getByText(/^Bạn vừa chấm công lúc/)
  // Either the question or the camera may come next. isVisible answers at once without waiting, so
  // one of the two must have appeared before it is asked.
  await question.or(page.getByRole('dialog', { name: 'Xác thực khuôn mặt' })).waitFor()
  if (await question.isVisible()) await sheet(page).getByRole('button', { name: 'Kết thúc ca' }).click()
  await followPrompts()
  await expect(page.getByText(/^Chấm công: \d\d:\d\d - Kết ca: \d\d:\d\d /)).toBeVisible()
  await expect(clock).toHaveCount(0)
})

test('Bình finds her day, corrects the times and approves; her timesheet shows it', async ({ page, browser }) => {
  // Two people sign in.
  test.slow()
  // The British format gives day/month/year with two digits each, as the list writes it. The time
  // zone keeps the company's date on a machine set to another.
  const today = new Date().toLocaleDateString('en-GB', { timeZone: 'Asia/Ho_Chi_Minh' })
  await signIn(page, 'Bình')
  await openFromMenu(page, 'Duyệt công')
  await page.getByRole('button', { name: `${today} Đã duyệt` }).click()
  await expectAccessible(page)
  await page.getByRole('button', { name: /^Ca ngày 08:00 - 17:00/ }).click()
  await page.getByRole('button', { name: /Nguyễn Thị An/ }).click()
  await expect(page.getByText('Mở cửa hàng')).toBeVisible()

  // Both times are set: what is proposed depends on the hour at which this runs.
  await setTime(page, 'Vào ca', '08', '15')
  await setTime(page, 'Kết thúc ca', '16', '45')
  // From 08:15 to 16:45 is 8h30; the screen counts 7h30, so one hour of the span is left out.
  await expect(page.getByText('Trong ca: 7h30')).toBeVisible()
  await page.getByRole('textbox', { name: 'Ghi chú' }).fill('Sửa theo sổ giao ca')
  await expectAccessible(page)
  await button(page, 'Duyệt').click()
  await page.getByRole('dialog').getByRole('button', { name: 'Duyệt', exact: true }).click()
  await expect(page.getByText('Đã duyệt công cho Nguyễn Thị An.')).toBeVisible()

  const hers = await browser.newPage()
  await signIn(hers, 'Nguyễn Thị An')
  await openFromMenu(hers, 'Bảng công')
  // The ancestor axis counts outwards, so [1] is the smallest element around today's label that
  // also holds the approved end time, and not the whole list.
  const card = hers.getByText('Hôm nay', { exact: true }).locator('xpath=ancestor::*[contains(., "Duyệt công ra")][1]')
  await expect(card).toContainText(/Đã duyệt.*Duyệt công vào08:15.*Duyệt công ra16:45.*Mở cửa hàng/)
  await expectAccessible(hers)
  await hers.close()
})

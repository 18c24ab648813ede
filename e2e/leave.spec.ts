/*
 * Follows one leave from the request to its cancellation, with the employee and the approver
 * signing in by turns over six tests. The balance tells the story: 11 days at first, 9.5 after the
 * approval, 11 again at the end. The dates are computed from today, and the reason typed into the
 * form is how later tests recognise the leave. None of the tests after the first can run alone.
 */
import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, openFromMenu, openNotice, signIn, text } from './steps'

/** Three to four weeks ahead: after the sample leaves and the company's holiday. Read it in UTC. */
const friday = new Date(Date.now() + 7 * 3_600_000 + 21 * 86_400_000)
// Moves forward to a Friday, or stays on one: (12 - 5) % 7 is 0, a Saturday adds 6 and a Sunday 5.
// The result is 21 to 27 days ahead, so it is never later than next month.
friday.setUTCDate(friday.getUTCDate() + ((12 - friday.getUTCDay()) % 7))
const saturday = new Date(+friday + 86_400_000)

/** In the calendar that has just been opened, on this month or the next. */
async function pickDay(page: Page, day: Date) {
  const calendar = page.getByRole('dialog')
  const name = `${day.getUTCDate()} tháng ${day.getUTCMonth() + 1}, ${day.getUTCFullYear()}`
  // Asking for the count does not wait. Before the month is drawn it would be 0 and send the
  // calendar a month too far.
  await expect(calendar.getByLabel(/^1 tháng \d+, \d{4}$/)).toBeVisible()
  // One step is enough, because both days lie in this month or the next.
  if (!(await calendar.getByLabel(name, { exact: true }).count())) await calendar.getByLabel('Tháng sau').click()
  await calendar.getByLabel(name, { exact: true }).click()
  // Waiting for the calendar to close lets the next one be opened without two dialogs on the page.
  await expect(calendar).toHaveCount(0)
}

async function showFridaysMonth(page: Page) {
  await button(page, /^Tháng \d\d\/\d{4}$/).click()
  // The ISO date is turned round to month/year with two and four digits, as the list of months
  // writes it.
  await page
    .getByRole('dialog')
    .getByText(`Tháng ${friday.toISOString().replace(/^(\d+)-(\d+).*/, '$2/$1')}`)
    .click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
}

/** It stands in the form, which stays open. */
async function expectBalance(page: Page, days: number) {
  await openFromMenu(page, 'Nghỉ phép')
  await expect(page.getByText(`Khả dụng ${days} ngày`)).toBeVisible()
}

/**
 * Ends back on the list of leaves, so a caller can go on to its tabs at once.
 */
async function confirm(page: Page, decision: string) {
  await button(page, decision).click()
  await button(page, 'Xác nhận').click()
  await expect(page.getByText('Duyệt thành công.')).toBeVisible()
  await expect(page.getByRole('heading', { name: 'Duyệt nghỉ phép' })).toBeVisible()
}

/** The fixed colours of statuses, counters and decisions. Each comes with its word. */
const historyColours = ['#30c894', '#ffa902', '#fc625d', '#22c993', '#e7ad3e', '#fc0000']
const detailColours = ['#30c894', '#fc625d', '#ff9500', '#4cd964', '#8e8e93']

const reason = 'Về quê ăn giỗ'
/**
 * The card is one button whose name holds all its text, so the reason picks out this leave among
 * the samples.
 */
const card = (page: Page) => button(page, new RegExp(`^Bạn có lịch nghỉ phép.*${reason}`))

// One leave, from the form to its cancellation.
test.describe.configure({ mode: 'serial' })

test('An asks for a day and a half and sees what it costs', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await expectBalance(page, 11)
  await page.getByRole('textbox').fill(reason)
  await button(page, /^Ca làm việc/).click()
  await page.getByRole('dialog').getByText('Ca hành chính').click()
  await expect(page.getByRole('dialog')).toHaveCount(0)
  await button(page, /^Từ ngày/).click()
  await pickDay(page, friday)
  await button(page, /^Đến ngày/).click()
  await pickDay(page, saturday)
  // Friday and Saturday together cost 1.5 days, and 11 less 1.5 is 9.5. This is only a forecast;
  // the balance itself is read again after the approval.
  await expect(page.getByText('Khả dụng 11 ngày, sau phiếu này còn 9.5 ngày')).toBeVisible()
  await expectAccessible(page)
  await button(page, 'Gửi phiếu').click()
  // The space is matched as \s, which also takes a no-break space.
  await expect(card(page)).toContainText(/Chưa duyệt.*1\.5\sngày/)
  await expectAccessible(page, historyColours)
})

test('Bình has a notice, comments and approves', async ({ page }) => {
  await signIn(page, 'Bình')
  await openNotice(page, /^xin nghỉ phép ngày/)
  await expect(text(page, reason)).toBeVisible()
  await expectAccessible(page, detailColours)
  await button(page, 'Viết bình luận').click()
  // The comment box is the last on the page, after the note for the approval. The quotation marks
  // are there to come back unchanged when An reads the comment.
  await page.getByRole('textbox').last().fill('Em nhớ bàn giao "quầy 2" nhé')
  await button(page, 'Gửi').click()
  // The emptied box shows that the comment was sent before the approval leaves this screen.
  await expect(page.getByRole('textbox').last()).toBeEmpty()
  await page.getByRole('textbox', { name: 'Ghi chú duyệt phép' }).fill('Anh đồng ý')
  await confirm(page, 'Duyệt')
  await page.getByRole('tab', { name: /^Đã duyệt/ }).click()
  await expect(text(page, reason)).toBeVisible()
  await expectAccessible(page)
})

test('she reads his words, and her schedule shows the leave', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await openNotice(page, /đã bình luận trong phiếu nghỉ phép của bạn/)
  // The note of the approval and the comment are two texts, stored by separate steps, so both are
  // looked for.
  await expect(text(page, 'Anh đồng ý')).toBeVisible()
  await expect(text(page, 'Em nhớ bàn giao "quầy 2" nhé')).toBeVisible()
  await expectAccessible(page, detailColours)
  await button(page, 'Quay lại').click()

  await openFromMenu(page, 'Lịch của tôi')
  // Waits until the schedule has its shifts before asking it to go to another day.
  await expect(text(page, /\d\d:\d\d - \d\d:\d\d/).first()).toBeVisible()
  await button(page, /^Tháng \d+\/\d{4}$/).click()
  await pickDay(page, friday)
  // Being visible would not be enough: the schedule has to have scrolled to the chosen Friday.
  await expect(text(page, 'Nghỉ phép · Ca hành chính')).toBeInViewport()
})

test('her balance and her history show it, and she asks to cancel it', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await expectBalance(page, 9.5)
  await button(page, 'Lịch sử nghỉ phép').click()
  // The leave may lie in next month, so the history is set to its month first.
  await showFridaysMonth(page)
  await expect(card(page)).toContainText('Đã duyệt')
  // The latest leave stands first.
  await button(page, 'Yêu cầu hủy').first().click()
  await page.getByPlaceholder('Nhập nội dung cần huỷ phép').fill('Nhà em dời ngày')
  await button(page, 'Đề nghị huỷ').click()
  // This is only a request. The approver has to agree before the days come back.
  await expect(page.getByRole('dialog')).toHaveCount(0)
})

test('he agrees', async ({ page }) => {
  await signIn(page, 'Bình')
  await openFromMenu(page, 'Duyệt phép')
  // A leave with a request to cancel stays among the approved ones until that is decided.
  await page.getByRole('tab', { name: /^Đã duyệt/ }).click()
  await text(page, reason).click()
  await expect(text(page, 'Nhà em dời ngày')).toBeVisible()
  await confirm(page, 'Đồng ý')
})

test('her balance is back', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  // The same figure as before the request, so the whole 1.5 days have been returned.
  await expectBalance(page, 11)
})

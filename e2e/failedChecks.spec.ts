/*
 * Takes one failed criterion from the inspector's scoring to the approval of a second result, in
 * five tests that alternate between two people. State passes between them only through the
 * service: each test signs in anew and finds the slip by a notice or by the menu. sendResult
 * serves both rounds, and the texts typed in one test are what the next one looks for.
 */
import { expect, type Page, test } from '@playwright/test'
import { addPhoto, button, expectAccessible, openFromMenu, openNotice, signIn, text } from './steps'

/** Into a form that has none yet. Any picture of the page will do as a photo. */
async function sendResult(page: Page, photo: string, description: string) {
  // The final check looks for the description on the slip itself, so it holds only once the
  // confirmation is closed and the new result is shown.
  await addPhoto(page, photo)
  await page.getByRole('textbox', { name: 'Mô tả' }).fill(description)
  await expectAccessible(page)
  await button(page, 'Đồng ý').click()
  await expect(page.getByText('Phiếu đã chuyển trạng thái thành chờ duyệt')).toBeVisible()
  await button(page, 'Đóng').click()
  await expect(text(page, description)).toBeVisible()
}

/** The fixed colours of statuses. Each comes with its word. */
const statusColours = ['#ffa902', '#30c894', '#fc625d', '#5494ff']

/**
 * The wording is the key by which the later tests find the slip in the lists.
 */
const criterion = 'Máy tính tiền có đủ tiền lẻ'

// One failed criterion, from the scoring to the second result.
test.describe.configure({ mode: 'serial' })

test("an inspector finds too little change in Bình's store", async ({ page }) => {
  await signIn(page, 'Thảo')
  await openFromMenu(page, 'Phiếu chấm điểm')
  await text(page, 'Mở cửa đầu ngày').click()
  await button(page, 'Bắt đầu chấm').click()
  // Exact matters: a plain text search ignores case and takes parts of words, so "Đạt" would also
  // match "Không đạt".
  const give = (name: string, result: string) =>
    page.getByRole('radiogroup', { name }).getByText(result, { exact: true }).click()
  for (const passed of ['Đèn và biển hiệu đã bật', 'Đủ nhân viên theo lịch']) await give(passed, 'Đạt')
  await give('Điểm tác phong cả ca', '2')
  // This one failure is what the remaining tests live on. The photo and the remark added next
  // belong to it.
  await give(criterion, 'Không đạt')
  await addPhoto(page, 'quay.png')
  await page.getByRole('textbox', { name: /^Nội dung/ }).fill('Chỉ còn tờ 500.000')
  await button(page, 'Đồng ý').click()
  await button(page, 'Hoàn tất').click()
  await expect(page.getByText('Hoàn tất phiếu chấm điểm thành công')).toBeVisible()
})

test('Bình puts it right and sends a photo', async ({ page }) => {
  await signIn(page, 'Bình')
  await openFromMenu(page, 'Phiếu không đạt')
  await expectAccessible(page)
  // The list may show the criterion more than once, and a click on several matches fails, hence
  // the first.
  await text(page, criterion).first().click()
  await expect(text(page, 'Chỉ còn tờ 500.000')).toBeVisible()
  await expectAccessible(page, statusColours)
  await button(page, 'Hoàn tất xử lý').click()
  await sendResult(page, 'tien-le.png', 'Đã đổi 2 triệu tiền lẻ')
})

test('the inspector is told, rejects the result and gives more time', async ({ page }) => {
  await signIn(page, 'Thảo')
  // The inspector comes by the notice that the result sent in the previous test has caused, so
  // this also proves that it was delivered.
  await openNotice(page, /đã xử lý phiếu KD/)
  await expect(text(page, 'Đã đổi 2 triệu tiền lẻ')).toBeVisible()
  await expectAccessible(page, statusColours)
  await button(page, 'Từ chối').click()
  await page.getByRole('textbox', { name: 'Lý do từ chối' }).fill('Ảnh chưa thấy ngăn tiền')
  await button(page, 'Xác nhận').click()
  await expect(text(page, 'Lý do: Ảnh chưa thấy ngăn tiền')).toBeVisible()

  await button(page, 'Tuỳ chọn').click()
  await button(page, 'Thay đổi thời hạn xử lý').click()
  const calendar = page.getByRole('dialog')
  await calendar.getByLabel('Tháng sau').click()
  // The 15th of next month lies ahead on whatever day this runs. The month and year stay open in
  // the pattern, here and in the check of the new deadline.
  await calendar.getByLabel(/^15 tháng \d+, \d{4}$/).click()
  await button(page, 'Xong').click()
  await expect(page.getByText('Thay đổi thời hạn xử lý thành công.')).toBeVisible()
  await expect(text(page, /^15\/\d\d\/\d{4} \d\d:\d\d$/)).toBeVisible()
})

test('Bình sends a second result', async ({ page }) => {
  await signIn(page, 'Bình')
  await openNotice(page, /đã từ chối kết quả của phiếu KD/)
  await expect(text(page, 'Lý do: Ảnh chưa thấy ngăn tiền')).toBeVisible()
  // Opens an empty form, as sendResult needs, and not the rejected result for editing.
  await button(page, 'Cập nhật lại kết quả').click()
  await sendResult(page, 'ngan-tien.png', 'Đã chụp lại ngăn tiền')
  await expect(text(page, 'Kết quả xử lý lần 2')).toBeVisible()
})

test('the second result is approved', async ({ page }) => {
  await signIn(page, 'Thảo')
  await openFromMenu(page, 'Phiếu không đạt')
  // The tab is part of the check: a slip with a new result has to stand among those waiting for
  // approval.
  await page.getByRole('tab', { name: /^Chờ duyệt/ }).click()
  await text(page, criterion).first().click()
  await button(page, 'Duyệt').click()
  // Names are matched whole, so this is the button that confirms and not the one pressed just
  // before.
  await button(page, 'Duyệt kết quả').click()
  await expect(page.getByText('Phiếu đã chuyển trạng thái thành hoàn tất')).toBeVisible()
  await expect(text(page, 'Hoàn tất')).toBeVisible()
  // With the finished status already on show, the missing button means that the slip cannot be
  // approved twice.
  await expect(button(page, 'Duyệt')).toHaveCount(0)
})

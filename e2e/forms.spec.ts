/*
 * Sends a purchase through two confirmers. In the first test Hà fills the section that is hers,
 * adds a cost, picks Dũng as the next confirmer and accepts the budget warning. The second test
 * signs in as Dũng and finds the same purchase waiting with her values, so it depends on the
 * first.
 */
import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, field, openFromMenu, sheet, signIn, text } from './steps'

test.describe.configure({ mode: 'serial' })

async function openPurchase(page: Page, name: string) {
  await signIn(page, name)
  await openFromMenu(page, /^Phiếu tôi xử lý/)
  await text(page, 'Tủ mát và kệ cho quầy đồ uống').click()
}

/** `absent` is an option that the list must have lost. */
async function choose(page: Page, control: string, option: string, absent?: string) {
  // The name is the label alone while nothing is chosen, and the label with a colon and the value
  // afterwards. The pattern takes both, but no longer label that merely begins alike.
  await button(page, new RegExp(`^${control}(:|$)`)).click()
  await sheet(page).getByText(option, { exact: true }).click()
  // Checked after the option was pressed, when the list is known to be filled; an empty list would
  // pass at once.
  if (absent) await expect(sheet(page).getByText(absent)).toHaveCount(0)
  await button(page, 'Xong').click()
  await expect(sheet(page)).toHaveCount(0)
}

const reason = 'Chỉ một nơi lắp đặt trong ngày'
const grandTotal = /^45,700,000/

test('Hà fills her section of a purchase, picks the next confirmer and goes past the budget warning', async ({
  page,
}) => {
  await openPurchase(page, 'Lê Thu Hà')
  await expect(text(page, 'Bạn nhập phần này')).toHaveCount(1)
  // The field does not exist until the way of buying chosen next calls for a reason.
  await expect(field(page, 'Lý do chỉ định')).toHaveCount(0)
  await choose(page, 'Hình thức mua', 'Chỉ định')
  await field(page, 'Lý do chỉ định').fill(reason)
  await choose(page, 'Khu vực', 'Miền Nam')
  // The supplier comes after the region, and one that the list must have lost is named as absent.
  await choose(page, 'Nhà cung cấp', 'Điện lạnh Gia Định', 'Thiết bị Thăng Long')
  await expectAccessible(page)

  await button(page, 'Chỉnh sửa: Chi phí kèm theo').click()
  // Waits for the form of the cost to open, so that the missing field below is not just one that
  // has yet to be drawn.
  await expect(field(page, 'Số lần')).toBeVisible()
  await expect(field(page, 'Diễn giải')).toHaveCount(0)
  await choose(page, 'Loại chi phí', 'Khác')
  await choose(page, 'Dịch vụ', 'Bảo hành mở rộng', 'Bốc xếp')
  await field(page, 'Diễn giải').fill('Thêm một năm')
  await field(page, 'Số lần').fill('2')
  // Two times 350,000 makes the 700,000 that is expected twice.
  await field(page, 'Mức phí').fill('350000')
  // In the line, and under its column.
  await expect(text(page, /^700,000/)).toHaveCount(2)
  await button(page, 'Lưu').click()
  await expect(text(page, grandTotal)).toBeVisible()

  await button(page, 'Xác nhận').click()
  await field(page, 'Ghi chú').fill('Đã so ba báo giá')
  // Limited to the sheet, because the button that opened it has the same name.
  await sheet(page).getByRole('button', { name: 'Xác nhận' }).click()
  await sheet(page).getByRole('radio', { name: /Dũng/ }).click()
  await button(page, 'Đồng ý').click()
  await expect(sheet(page)).toContainText('quá 80% ngân sách')
  await expectAccessible(page)
  await button(page, 'Tiếp tục').click()
  await expect(text(page, /^Chờ .*Dũng xác nhận$/)).toBeVisible()
  // Read after the status has changed to waiting for Dũng: she cannot confirm a second time.
  await expect(button(page, 'Xác nhận')).toHaveCount(0)

  await text(page, 'Lịch sử xử lý').click()
  await expect(page.getByRole('list')).toContainText(
    /Thẩm định nhu cầuĐã xác nhận bởi Lê Thu Hà lúc .*Đã so ba báo giá/,
  )
  await expectAccessible(page)
})

test('Dũng has it waiting, with what she filled in', async ({ page }) => {
  await openPurchase(page, 'Dũng')
  await expect(button(page, 'Xác nhận')).toBeVisible()
  // The total is a pattern and the rest are whole texts; the text helper takes either.
  for (const value of [reason, 'Điện lạnh Gia Định', 'Bảo hành mở rộng', 'Thêm một năm', grandTotal]) {
    await expect(text(page, value)).toBeVisible()
  }
})

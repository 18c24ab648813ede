import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, field, openFromMenu, sheet, signIn, text } from './steps'

async function choose(page: Page, control: string, option: string | RegExp) {
  await button(page, new RegExp(`^${control}(:|$)`)).click()
  await sheet(page).getByText(option).first().click()
  await expect(sheet(page)).toHaveCount(0)
}

test.describe('a new form', () => {
  test.describe.configure({ mode: 'serial' })

  const purpose = 'Làm mới quầy thu ngân'
  const goods = [
    ['Máy quét mã vạch', '2', '1500000'],
    ['Ngăn kéo tiền', '3', '900000'],
    ['Giấy in hoá đơn', '40', '12000'],
  ] as const
  const values = [...goods.map(([name]) => name), /^2,700,000/, /^6,180,000/]
  async function expectValues(page: Page) {
    for (const value of values) await expect(text(page, value).first()).toBeVisible()
  }

  test('An finds a workflow, fills its form and keeps it as a draft', async ({ page }) => {
    await signIn(page, 'Nguyễn Thị An')
    await openFromMenu(page, 'Tạo phiếu')
    await expect(button(page, 'Nháp')).toBeVisible()
    await expectAccessible(page)
    await button(page, 'Tìm kiếm').click()
    await page.getByPlaceholder('Tìm kiếm theo tên quy trình').fill('mua sam')
    await text(page, 'Đề nghị mua sắm').click()
    await button(page, 'Quy trình xử lý').click()
    await expect(text(page, 'Thẩm định nhu cầu')).toBeVisible()
    await button(page, 'Tạo phiếu').click()

    await field(page, 'Mục đích mua sắm').fill(purpose)
    await button(page, /^Ngày cần hàng:/).click()
    await button(page, 'Tháng sau').click()
    await page.getByLabel(/^15 tháng \d+, \d{4}$/).click()
    await choose(page, 'Khoản ngân sách', /Thiết bị cửa hàng/)
    await button(page, 'Sửa dòng 1: Danh sách hàng').click()
    for (const [index, [name, quantity, price]] of goods.entries()) {
      if (index) await button(page, 'Thêm dòng').click()
      await expect(text(page, `Dòng ${index + 1}`)).toBeVisible()
      await field(page, 'Tên hàng').fill(name)
      await field(page, 'Số lượng').fill(quantity)
      await field(page, 'Đơn giá').fill(price)
    }
    await button(page, 'Xong').click()
    await button(page, 'Lưu nháp').click()
    await expect(button(page, 'Đã lưu')).toBeVisible()
  })

  test('she finds every value again, checks the budget and sends it to Hà', async ({ page }) => {
    await signIn(page, 'Nguyễn Thị An')
    await openFromMenu(page, 'Tạo phiếu')
    await button(page, 'Nháp').click()
    await button(page, /^Tiếp tục tạo phiếu: Đề nghị mua sắm/)
      .first()
      .click()
    await expect(field(page, 'Mục đích mua sắm')).toHaveValue(purpose)
    await expect(button(page, /^Ngày cần hàng: 15\//)).toBeVisible()
    await expectValues(page)
    await expectAccessible(page)
    await button(page, 'Kiểm tra ngân sách').click()
    await expect(text(page, 'Ngân sách đủ để sử dụng')).toBeVisible()
    await button(page, 'Quay lại').click()

    await button(page, 'Tiếp tục').click()
    await field(page, 'Mô tả').fill(purpose)
    await expectAccessible(page)
    await button(page, 'Gửi phiếu').click()
    await sheet(page).getByRole('radio', { name: /Hà/ }).click()
    await button(page, 'Đồng ý').click()
    await expect(page.getByText('Tạo phiếu thành công')).toBeVisible()
    await expect(button(page, /^Tiếp tục tạo phiếu: Đề nghị mua sắm/)).toHaveCount(1)
  })

  test('Hà has it waiting, with the same values and sums, and confirms', async ({ page }) => {
    await signIn(page, 'Lê Thu Hà')
    await openFromMenu(page, /^Phiếu tôi xử lý/)
    await text(page, purpose).click()
    await expectValues(page)
    await button(page, 'Xác nhận').click()
    await sheet(page).getByRole('button', { name: 'Xác nhận' }).click()
    await button(page, 'Đồng ý').click()
    await expect(page.getByText('Xác nhận thành công')).toBeVisible()
  })
})

import { expect, type Page, test } from '@playwright/test'
import { sitBeforeCamera } from './camera'
import { button, expectAccessible, field, openFromMenu, sheet, signIn, text } from './steps'

const name = 'Chất lượng dịch vụ cửa hàng'
const critical = 'Nhiệt độ tủ mát từ 2 đến 6 °C'
const personal = 'Nhân viên thu ngân chào và cảm ơn khách'
const others = ['Không có hàng quá hạn trên kệ', 'Khách chờ thanh toán không quá 5 phút', 'Có ghế cho khách lớn tuổi']

const give = (page: Page, criterion: string, result: string) =>
  page.getByRole('radiogroup', { name: criterion }).getByText(result, { exact: true }).click()

async function takePhoto(page: Page) {
  await button(page, /^Thêm hình ảnh/).click()
  await button(page, 'Chụp ảnh, quay phim').click()
  await button(page, 'Chụp').click()
  await button(page, 'Chọn ảnh').click()
  await button(page, 'Kết thúc').click()
  // It says who took it.
  await expect(sheet(page).getByText('Đặng Phương Thảo')).toBeVisible()
  await button(page, 'Xong').click()
}

async function classify(page: Page, error: string) {
  await button(page, /^Phân loại lỗi/).click()
  await page.getByRole('checkbox', { name: error }).click()
  await button(page, 'Chọn 1 mục').click()
}

async function beginScoring(page: Page) {
  await sitBeforeCamera(page)
  await signIn(page, 'Thảo')
  await openFromMenu(page, 'Phiếu chấm điểm')
  await text(page, name).first().click()
  await button(page, 'Bắt đầu chấm').click()
}

// One check-list, from its first mark to its history.
test.describe.configure({ mode: 'serial' })

test('a warm fridge costs its section, until it is cold again', async ({ page }) => {
  await beginScoring(page)
  await give(page, 'Không có hàng quá hạn trên kệ', 'Đạt')
  await give(page, 'Mức sạch của khu sơ chế', '1')
  await expect(text(page, '3/10')).toBeVisible()
  await expectAccessible(page)
  await give(page, critical, 'Không đạt')
  await classify(page, 'Tủ không đủ lạnh')
  await takePhoto(page)
  await button(page, 'Đồng ý').click()
  await expect(text(page, '0/10')).toBeVisible()
  await give(page, critical, 'Đạt')
  await button(page, 'Đồng ý').click()
  await expect(text(page, '5/10')).toBeVisible()
})

test("Thảo scores Bình's store, and names a cashier who has to do better by tomorrow", async ({ page }) => {
  await beginScoring(page)
  for (const passed of others) await give(page, passed, 'Đạt')
  await give(page, 'Mức sạch của khu sơ chế', '1')
  await give(page, critical, 'Đạt')
  await button(page, 'Đồng ý').click()

  await give(page, personal, 'Không đạt')
  await classify(page, 'Không chào khách')
  await takePhoto(page)
  await field(page, 'Nội dung').fill('Thu ngân quầy 2 đang nghe điện thoại')
  await button(page, /^Chọn thời hạn xử lý/).click()
  await page.getByRole('radio', { name: 'Hết ngày mai' }).click()
  await button(page, /^Chọn nhân viên vi phạm/).click()
  await page.getByRole('checkbox', { name: /Ngô Thanh Tâm/ }).click()
  await button(page, 'Chọn 1 mục').click()
  await expectAccessible(page)
  await button(page, 'Đồng ý').click()
  await expect(text(page, '7.5/10')).toBeVisible()
  await button(page, 'Hoàn tất').click()
  await expect(page.getByText('Hoàn tất phiếu chấm điểm thành công')).toBeVisible()
})

test('its page shows the results, the failed check and who scored it', async ({ page }) => {
  await signIn(page, 'Thảo')
  await openFromMenu(page, 'Phiếu chấm điểm')
  await page.getByRole('tab', { name: /^Đã chấm/ }).click()
  await text(page, name).first().click()
  await expect(text(page, '7.5')).toBeVisible()
  await page.getByRole('tab', { name: 'Tiêu chí' }).click()
  await expect(text(page, '0/1.5 điểm')).toBeVisible()
  await button(page, 'Lịch sử').click()
  await expect(sheet(page).getByText(/Đặng Phương Thảo đã hoàn tất chấm điểm/)).toBeVisible()
  await page.keyboard.press('Escape')
  await page.getByRole('tab', { name: /^Phiếu không đạt/ }).click()
  await text(page, personal).click()
  await expect(text(page, /23:59$/)).toBeVisible()
  await button(page, 'Xem thêm các thông tin khác').click()
  await expect(text(page, 'Ngô Thanh Tâm')).toBeVisible()
})

import { expect, type Page, test } from '@playwright/test'
import { addPhoto, button, expectAccessible, openFromMenu, sheet, signIn, text } from './steps'

async function chooseInSheet(page: Page, row: RegExp, option: string | RegExp) {
  await button(page, row).click()
  await sheet(page).getByText(option).click()
  await expect(sheet(page)).toHaveCount(0)
}

/** Into a form that has none yet. Any picture of the page will do as a photo. */
/** The fixed colours of statuses. Each comes with its word. */
const statusColours = ['#30c894', '#ffa902', '#ff8a00', '#fc625d']

const problem = 'Tủ mát quầy sữa không lạnh từ sáng'
const comment = 'Chiều nay em qua thay block'
const note = 'Đã thay block và nạp lại ga'
const deadline = /^15\/\d\d\/\d{4} \d\d:\d\d$/

// One ticket, from the store to its rating.
test.describe.configure({ mode: 'serial' })

test('Bình reports a broken cooler with a photo and a follower', async ({ page }) => {
  await signIn(page, 'Bình')
  await openFromMenu(page, 'Phiếu Bảo trì')
  await button(page, 'Tạo phiếu').click()
  await page.getByRole('textbox', { name: 'Vấn đề gặp phải' }).fill(problem)
  await button(page, /^Hạng mục/).click()
  await text(page, 'Điện lạnh').click()
  await button(page, /^Tình trạng/).click()
  await text(page, 'Không lạnh').click()
  await addPhoto(page, 'tu-mat.png')
  await button(page, /^Người theo dõi/).click()
  await page.getByRole('checkbox', { name: /Nguyễn Thị An/ }).click()
  await button(page, /^Xong/).click()
  await expect(button(page, /^Người theo dõi/)).toContainText('Nguyễn Thị An')
  await expectAccessible(page)
  await button(page, 'Tạo phiếu').click()
  await expect(page.getByText('Đã tạo phiếu thành công')).toBeVisible()
  await expect(button(page, new RegExp(problem))).toContainText('CHỜ TIẾP NHẬN')
  await expectAccessible(page, statusColours)
})

test('Trường finds it, takes it, sets a deadline, comments and completes it', async ({ page }) => {
  await signIn(page, 'Trường')
  await page.getByRole('tab', { name: 'Tiện ích' }).click()
  // Other kinds of tickets have the same entry below.
  await button(page, 'Xử lý phiếu').first().click()
  await page.getByRole('tab', { name: /^Tất cả/ }).click()
  await expect(text(page, problem)).toBeVisible()
  await expectAccessible(page, statusColours)
  await text(page, problem).click()
  await chooseInSheet(page, /^Trạng thái: Chờ tiếp nhận/, 'Đang xử lý')
  await chooseInSheet(page, /^Người phụ trách: Vui lòng chọn/, /Trường$/)
  await button(page, /^Hạn xử lý/).click()
  const calendar = sheet(page)
  const thisMonth = await calendar.getByLabel(/^15 tháng \d+, \d{4}$/).getAttribute('aria-label')
  await calendar.getByLabel('Tháng sau').click()
  await expect(calendar.getByLabel(thisMonth!)).toHaveCount(0)
  await calendar.getByLabel(/^15 tháng \d+, \d{4}$/).click()
  await button(page, 'Xong').click()
  await button(page, 'Lưu thay đổi').click()
  await expect(page.getByText('Cập nhật thông tin thành công')).toBeVisible()

  await page.getByRole('textbox', { name: 'Viết bình luận...' }).fill(comment)
  await button(page, 'Gửi').click()
  await expect(page.getByRole('textbox', { name: 'Viết bình luận...' })).toBeEmpty()
  await expectAccessible(page, statusColours)

  await chooseInSheet(page, /^Trạng thái: Đang xử lý/, 'Đã hoàn tất')
  await page.getByRole('textbox', { name: 'Ghi chú' }).fill(note)
  await addPhoto(page, 'da-sua.png')
  await button(page, 'Hoàn tất').click()
  await expect(text(page, 'ĐÃ HOÀN TẤT')).toBeVisible()
})

test('Bình is told, follows the history and rates it', async ({ page }) => {
  await signIn(page, 'Bình')
  await page.getByRole('tab', { name: 'Thông báo' }).click()
  await text(page, new RegExp(`đã hoàn tất phiếu .+ - ${problem}`))
    .first()
    .click()
  for (const words of [note, comment, deadline, 'Điện lạnh']) await expect(text(page, words)).toBeVisible()
  for (const photo of [/tu.mat/, /da.sua/]) await expect(button(page, photo)).toHaveCount(1)
  await button(page, 'Thông tin liên hệ').click()
  await expect(text(page, 'Nguyễn Thị An')).toBeVisible()
  await expectAccessible(page, statusColours)

  await button(page, 'Lịch sử trạng thái').click()
  await expect(sheet(page)).toContainText(/Đã hoàn tất.*Trường.*Đang xử lý.*Chờ tiếp nhận.*Bình/)
  await page.keyboard.press('Escape')

  await button(page, 'Đánh giá kết quả xử lý').click()
  await page.getByRole('radio', { name: '5 sao' }).click()
  await button(page, 'Kết quả tốt! Cảm ơn team').click()
  await expectAccessible(page, statusColours)
  await button(page, 'Hoàn tất').click()
  await expect(page.getByText('Đánh giá thành công')).toBeVisible()
  await expect(page.getByRole('img', { name: '5 sao' })).toBeVisible()
  await expect(text(page, /Trần Văn Bình đã đánh giá \d\d\//)).toBeVisible()
})

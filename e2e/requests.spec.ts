import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, openFromMenu, openNotice, signIn } from './steps'

const radio = (page: Page, name: string) => page.getByRole('radio', { name, exact: true })
/** Screens beneath the one in front stay in the document; a role leaves them out. */
const front = (page: Page) => page.getByRole('main')
const editor = (page: Page) => front(page).frameLocator('iframe[title="Nội dung"]').getByRole('textbox')

// One request, told in four steps.
test.describe('a request, from its draft to its rating', () => {
  test.describe.configure({ mode: 'serial' })
  const topic = 'Chế độ và chính sách'
  const result = 'Đã thêm mục xem phiếu lương.'
  let code = ''

  test('An writes it, leaves, finds her draft and sends it', async ({ page }) => {
    await signIn(page, 'Nguyễn Thị An')
    await openFromMenu(page, 'Gửi góp ý')
    await button(page, /^Chủ đề/).click()
    await radio(page, topic).click()
    await button(page, 'Thêm ảnh hoặc file đính kèm').click()
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Đính kèm file').click()
    await (await chooser).setFiles({ name: 'Đề xuất.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') })
    await expect(page.getByRole('dialog')).toHaveCount(0)
    await editor(page).click()
    await page.keyboard.type('Em muốn xem phiếu lương ')
    await button(page, 'Đậm').click()
    await editor(page).pressSequentially('trên điện thoại')
    await expect(editor(page).locator('b')).toContainText('điện thoại')
    await button(page, 'Đóng').click()
    await expect(page.getByText('Đã lưu bản nháp')).toBeVisible()

    await openFromMenu(page, 'Gửi góp ý')
    await expect(editor(page).locator('b')).toContainText('điện thoại')
    await expect(front(page)).toContainText(/Chế độ và chính sách.*Đề xuất\.pdf/)
    await expectAccessible(page)
    await button(page, 'Gửi').dblclick()
    await expect(page.getByText('Cảm ơn bạn đã gửi góp ý')).toBeVisible()
    await button(page, 'Đóng').click()

    await openFromMenu(page, 'Góp Ý Của Tôi')
    await expect(front(page).getByText(/Em muốn xem phiếu lương/)).toHaveCount(1)
    code = await front(page)
      .getByText(/^#CS\d+$/)
      .first()
      .innerText()
  })

  test('Hà, who is in charge, gives it to a department', async ({ page }) => {
    await signIn(page, 'Lê Thu Hà')
    await openNotice(page, `đã gửi đến bạn phiếu góp ý ${code}`)
    await expect(front(page).getByText(/điện thoại$/)).toHaveCSS('font-weight', /600|700/)
    await expect(front(page)).toContainText('Đề xuất.pdf')
    await button(page, 'Tiếp nhận').click()
    await radio(page, 'Có xử lý').click()
    await expectAccessible(page)
    await button(page, /^Gán bộ phận xử lý/).click()
    await page.getByRole('searchbox').fill('công nghệ')
    await radio(page, 'Phòng Công nghệ thông tin').click()
    await button(page, 'Cập nhật').click()
    await expect(front(page)).toContainText('Đã gán bộ phận xử lý')
    await expect(button(page, 'Tiếp nhận')).toHaveCount(0)
  })

  test('Dũng takes it, answers and completes it', async ({ page }) => {
    await signIn(page, 'Phạm Quốc Dũng')
    await openNotice(page, `đã giao cho bạn xử lý phiếu góp ý ${code}`)
    await button(page, 'Nhận xử lý').click()
    await button(page, '+ Thêm kết quả xử lý').click()
    await page.getByRole('textbox', { name: 'Nội dung kết quả' }).fill(result)
    await button(page, 'Gửi').click()
    await button(page, 'Nhận xét và Hoàn tất').click()
    await radio(page, 'Có tính khả thi').click()
    await expectAccessible(page)
    await button(page, 'Hoàn tất phiếu').click()
    await expect(page.getByText('Hoàn tất phiếu thành công')).toBeVisible()
  })

  test('An is told, and rates it once', async ({ page }) => {
    await signIn(page, 'Nguyễn Thị An')
    await openNotice(page, `đã hoàn tất phiếu góp ý ${code}`)
    await expect(front(page)).toContainText(result)
    await button(page, 'Thêm đánh giá ngay').click()
    await radio(page, '5 sao').click()
    await page.getByRole('dialog').getByRole('textbox').fill('Nhanh quá, cảm ơn anh!')
    await button(page, 'Đánh giá').click()
    await expect(front(page).getByRole('img', { name: '5 sao' })).toBeVisible()
    await expect(button(page, 'Thêm đánh giá ngay')).toHaveCount(0)
  })
})

import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, signIn } from './steps'

/** How many dots of a page's picture are dark. */
const inkOn = (page: Page, number: number) =>
  page.locator(`[aria-label="Trang ${number}"] canvas`).evaluate((canvas: HTMLCanvasElement) => {
    const { data } = canvas.getContext('2d')!.getImageData(0, 0, canvas.width, canvas.height)
    return data.filter((red, at) => at % 4 === 0 && red < 100 && data[at + 3] === 255).length
  })

test('somebody reads a document of several pages and signs it', async ({ page }) => {
  await signIn(page, 'Lê Thu Hà')
  await page.getByRole('tab', { name: 'Tiện ích' }).click()
  await button(page, 'Chữ ký').click()
  await expect(page.getByText(/^Chờ tôi ký \(/)).toBeVisible()
  await expectAccessible(page)

  await page.route(
    '**/documents/*.pdf',
    asked => asked.fulfill({ body: 'no PDF', headers: { 'Access-Control-Allow-Origin': '*' } }),
    { times: 1 },
  )
  await page.getByText('Hợp đồng lao động - nhân viên thời vụ.pdf').click()
  await expect(page.getByText('Chưa mở được tài liệu')).toBeVisible()
  await expect(button(page, 'Ký ngay')).toBeDisabled()
  await button(page, 'Thử lại').click()
  await expect(page.getByRole('img', { name: /^Trang \d/ })).toHaveCount(3)
  await expect.poll(() => inkOn(page, 1)).toBeGreaterThan(5000)

  await button(page, 'Ký ngay').click()
  await button(page, 'Ký tại đây').first().click()
  await button(page, 'Vị trí sau').click()
  await expect(button(page, 'Ký tại đây')).toBeInViewport()
  await expect.poll(() => inkOn(page, 3)).toBeGreaterThan(5000)
  await expectAccessible(page)
  await button(page, 'Ký vị trí này').click()
  await button(page, 'Hoàn tất ký').click()
  await expect(page.getByRole('img', { name: 'Chữ ký của Lê Thu Hà' })).toHaveCount(2)
})

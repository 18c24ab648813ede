import { expect, type Page, test } from '@playwright/test'
import { expectAccessible, openSettings, signIn } from './steps'

const button = (page: Page, name: string) => page.getByRole('button', { name })

async function openProfile(page: Page, name: string) {
  await signIn(page, name)
  await openSettings(page, name)
  await button(page, name).click()
  await expect(button(page, 'Thông tin chung')).toBeVisible()
}

async function askFor(page: Page, phone: string) {
  await page.getByRole('textbox', { name: 'Số điện thoại' }).fill(phone)
  await expectAccessible(page)
  await button(page, 'Gửi yêu cầu').click()
  await expect(page.getByText(`Chờ duyệt: ${phone}`)).toBeVisible()
}

test('somebody asks for a new phone number, and a second request replaces the first', async ({ page }) => {
  await openProfile(page, 'Nguyễn Thị An')
  await expectAccessible(page)

  await button(page, 'Thông tin chung').click()
  await button(page, 'Số điện thoại').click()
  await askFor(page, '0901111222')
  await expectAccessible(page)

  await button(page, 'Số điện thoại').click()
  await expect(page.getByText('Phiếu yêu cầu đã tồn tại')).toBeVisible()
  await button(page, 'Tiếp tục').click()
  await askFor(page, '0903333444')

  await page.goBack()
  await expect(page.getByText('0903333444', { exact: true })).toBeVisible()
  await expect(page.getByText('0901111222')).toHaveCount(0)
})

for (const [name, count] of [
  ['Nguyễn Thị An', 0],
  ['Lê Thu Hà', 1],
] as const) {
  test(`what the organisation hides is ${count ? 'there for HR' : 'not there for an employee'}`, async ({ page }) => {
    await openProfile(page, name)
    await button(page, 'Thông tin công việc').click()
    await expect(page.getByText('Đơn vị công tác')).toBeVisible()
    await expect(page.getByText('Điểm PC')).toHaveCount(count)
    await expectAccessible(page)
  })
}

import { expect, type Page, test } from '@playwright/test'
import { expectAccessible, signIn } from './steps'

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
const field = (page: Page, name: string) => page.getByRole('textbox', { name })
const sheet = (page: Page) => page.getByRole('dialog')

const name = 'Trang trí quầy Tết'
const row = (page: Page) => button(page, new RegExp(`\\] ${name}`))
const comment = 'Em đã treo xong đèn lồng'

async function openList(page: Page, person: string, list: string) {
  await signIn(page, person)
  await page.getByRole('tab', { name: 'Tiện ích' }).click()
  await button(page, list).first().click()
}

async function setStatus(page: Page, status: string) {
  await button(page, /^Trạng thái/).click()
  const saved = page.waitForResponse(
    answer => /updateTaskInfo/.test(answer.url()) && answer.request().method() === 'POST',
  )
  await sheet(page).getByText(status).click()
  await saved
  await expect(sheet(page)).toHaveCount(0)
  await expect(button(page, /^Trạng thái/)).toContainText(status)
}

// One task, from its making to its approval.
test.describe.configure({ mode: 'serial' })

test('Bình gives An a task with a deadline, a file, two children and Hà as approver', async ({ page }) => {
  await openList(page, 'Bình', 'Giao bởi tôi')
  await button(page, 'Tạo công việc').click()
  await field(page, 'Tên Công Việc').fill(name)
  await button(page, 'Người thực hiện').click()
  await page.getByRole('checkbox', { name: /Nguyễn Thị An / }).click()
  await button(page, 'Người duyệt').click()
  await page.getByRole('checkbox', { name: / Hà / }).first().click()
  await button(page, 'Ngày hoàn thành').click()
  await sheet(page).getByLabel('Tháng sau').click()
  await sheet(page)
    .getByLabel(/^28\/\d\d\/\d{4}$/)
    .last()
    .click()
  await button(page, 'Xong').click()
  await button(page, 'Thêm file').click()
  const chooser = page.waitForEvent('filechooser')
  await button(page, 'Chọn file').click()
  await (await chooser).setFiles({ name: 'mau.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF-1.4') })
  await expect(button(page, 'Xóa mau.pdf')).toBeVisible()
  for (const child of ['Mua đèn lồng', 'Cắm hoa mai']) {
    await button(page, /^Tạo công việc con/).click()
    await expect(button(page, 'Lưu công việc con')).toBeVisible()
    await field(page, 'Tên Công Việc').fill(child)
    await button(page, 'Lưu công việc con').click()
  }
  await expectAccessible(page)
  await button(page, 'Tạo công việc').click()
  await expect(page.getByText('Tạo công việc thành công')).toBeVisible()
  await expect(row(page)).toBeVisible()
})

test('An works, comments and hands it in', async ({ page }) => {
  await openList(page, 'Nguyễn Thị An', 'Giao cho tôi')
  await row(page).click()
  for (const part of [/^mau.pdf/, /^Mới Cắm hoa mai/, /^Ngày hoàn thành 28\//])
    await expect(button(page, part)).toBeVisible()
  await setStatus(page, 'Đang làm')
  await field(page, 'Viết bình luận...').fill(comment)
  await button(page, 'Gửi').click()
  await expect(field(page, 'Viết bình luận...')).toBeEmpty()
  await setStatus(page, 'Chờ duyệt')
  await expectAccessible(page)
})

test('Hà refuses it', async ({ page }) => {
  await openList(page, 'Lê Thu Hà', 'Tôi duyệt')
  await row(page).click()
  await expect(page.getByText(comment)).toBeVisible()
  await setStatus(page, 'Từ chối')
  await button(page, 'Quay lại').click()
  await expect(button(page, /\] Lập danh mục/)).toBeVisible()
  await expect(row(page)).toHaveCount(0)
})

test('An hands it in again', async ({ page }) => {
  await openList(page, 'Nguyễn Thị An', 'Giao cho tôi')
  await row(page).click()
  await setStatus(page, 'Chờ duyệt')
})

test('Hà approves it', async ({ page }) => {
  await openList(page, 'Lê Thu Hà', 'Tôi duyệt')
  await row(page).click()
  await setStatus(page, 'Hoàn thành')
  await button(page, 'Lịch sử').click()
  await expect(page.getByText(/Hà .*Chờ duyệt.*Hoàn thành/)).toBeVisible()
})

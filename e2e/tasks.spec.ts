import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, sheet, signIn } from './steps'

const field = (page: Page, name: string) => page.getByRole('textbox', { name })

const name = 'Trang trí quầy Tết'
const row = (page: Page) => button(page, new RegExp(`\\] ${name}`))
const comment = 'Em đã treo xong đèn lồng'

async function openList(page: Page, list: string, person?: string) {
  if (person) await signIn(page, person)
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

/** How many tasks the home's report says that An has to do. */
async function countOfAn(page: Page) {
  await signIn(page, 'Nguyễn Thị An')
  await button(page, 'Báo cáo').first().click()
  const count = Number.parseInt(await button(page, /^\d+ Cần thực hiện$/).innerText(), 10)
  await button(page, 'Quay lại').click()
  return count
}
let countWithIt: number

// One task, from its making to its approval.
test.describe.configure({ mode: 'serial' })

test('Bình gives An a task with a deadline, a file, two children and Hà as approver', async ({ page }) => {
  await openList(page, 'Giao bởi tôi', 'Bình')
  await button(page, 'Tạo công việc').click()
  await field(page, 'Tên Công Việc').fill(name)
  await button(page, 'Người thực hiện').click()
  await page.getByRole('checkbox', { name: /Nguyễn Thị An / }).click()
  await button(page, 'Người duyệt').click()
  await page.getByRole('checkbox', { name: / Hà / }).first().click()
  await button(page, 'Người theo dõi').click()
  await button(page, 'Thêm').click()
  await page.getByRole('checkbox', { name: /Phạm Quốc Dũng / }).click()
  await button(page, 'Xong (1)').click()
  await button(page, 'Xong').click()
  await button(page, 'Ngày hoàn thành').click()
  await sheet(page).getByLabel('Tháng sau').click()
  await sheet(page)
    .getByLabel(/^28 tháng \d+, \d{4}$/)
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

test('An works and comments', async ({ page }) => {
  countWithIt = await countOfAn(page)
  await openList(page, 'Giao cho tôi')
  await row(page).click()
  for (const part of [/^mau.pdf/, /^Mới Cắm hoa mai/, /^Ngày hoàn thành 28\//])
    await expect(button(page, part)).toBeVisible()
  await setStatus(page, 'Đang làm')
  await field(page, 'Viết bình luận...').fill(comment)
  await button(page, 'Gửi').click()
  await expect(field(page, 'Viết bình luận...')).toBeEmpty()
  await expectAccessible(page)
})

test('Dũng follows the work', async ({ page }) => {
  await openList(page, 'Tôi theo dõi', 'Phạm Quốc Dũng')
  await expect(row(page)).toBeVisible()
})

async function handIn({ page }: { page: Page }) {
  await openList(page, 'Giao cho tôi', 'Nguyễn Thị An')
  await row(page).click()
  await setStatus(page, 'Chờ duyệt')
}

test('An hands it in', handIn)

test('Hà refuses it', async ({ page }) => {
  await openList(page, 'Tôi duyệt', 'Lê Thu Hà')
  await row(page).click()
  await expect(page.getByText(comment)).toBeVisible()
  await setStatus(page, 'Từ chối')
  await button(page, 'Quay lại').click()
  await expect(button(page, /\] Lập danh mục/)).toBeVisible()
  await expect(row(page)).toHaveCount(0)
})

test('An hands it in again', handIn)

test('Hà approves it', async ({ page }) => {
  await openList(page, 'Tôi duyệt', 'Lê Thu Hà')
  await row(page).click()
  await setStatus(page, 'Hoàn thành')
  await button(page, 'Lịch sử').click()
  await expect(page.getByText(/Hà .*Chờ duyệt.*Hoàn thành/)).toBeVisible()
})

test('it has left what An has to do', async ({ page }) => {
  expect(await countOfAn(page)).toBe(countWithIt - 1)
  await openList(page, 'Giao cho tôi')
  await expect(button(page, /\] Lập danh mục/)).toBeVisible()
  await expect(row(page)).toHaveCount(0)
})

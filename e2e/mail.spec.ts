import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, signIn } from './steps'

/** Screens beneath the one in front stay in the document; a role leaves them out. */
const front = (page: Page) => page.getByRole('main')
const body = (page: Page) => front(page).frameLocator('iframe[title="Nội dung"]').getByRole('textbox')
const mailTile = (page: Page) => page.getByRole('button', { name: /^(\d+ mục mới )?Hộp thư$/ })
const unread = async (page: Page) => Number.parseInt(await mailTile(page).innerText(), 10) || 0
const openMail = (page: Page, subject: string) => front(page).getByText(subject).first().click()
/** The fixed colours of labels, and of the mark on a mail from outside. */
const labelColours = ['#30c894', '#fc625d', '#ffa902', '#ff9500']

async function addRecipient(page: Page, name: string) {
  await page.getByRole('textbox', { name: 'Đến' }).fill(name)
  await button(page, new RegExp(`${name} AP\\d+`)).click()
}

async function answer(page: Page, how: string) {
  await button(page, 'Tuỳ chọn').last().click()
  await page.getByRole('dialog').getByText(how, { exact: true }).click()
  await expect(body(page)).toBeFocused()
}

// One exchange, told in three steps.
test.describe('a mail, its answer and its forwarding', () => {
  test.describe.configure({ mode: 'serial' })
  const subject = 'Họp cửa hàng đầu tuần'

  test("Hà writes to An and to her whole store, and An's badge rises", async ({ page, browser }) => {
    const ans = await browser.newPage()
    await signIn(ans, 'Nguyễn Thị An')
    await expect.poll(() => unread(ans)).toBeGreaterThan(0)
    const before = await unread(ans)

    await signIn(page, 'Lê Thu Hà')
    await mailTile(page).click()
    await button(page, 'Soạn thư').click()
    await addRecipient(page, 'Nguyễn Thị An')
    await button(page, 'Thêm vào Đến').click()
    await button(page, 'Tìm kiếm').click()
    await page.getByRole('searchbox').fill('Cửa hàng Lê Lợi')
    await button(page, /^Cửa hàng Lê Lợi Khối/).click()
    await button(page, /^Chọn 1/).click()
    await page.getByRole('textbox', { name: 'Tiêu đề thư' }).fill(subject)

    await button(page, 'Đính kèm').click()
    const chooser = page.waitForEvent('filechooser')
    await button(page, 'Chọn file').click()
    await (await chooser).setFiles({ name: 'Lịch họp.pdf', mimeType: 'application/pdf', buffer: Buffer.from('%PDF') })
    await expect(page.getByRole('dialog')).toHaveCount(0)

    await body(page).click()
    await page.keyboard.type('Mời cả nhà họp ')
    await button(page, 'Đậm').click()
    await body(page).pressSequentially('sáng thứ Hai')
    await expect(body(page).locator('b')).toContainText('thứ Hai')
    await expectAccessible(page)
    await button(page, 'Gửi').dblclick()
    await expect(page.getByText('Gửi thư thành công')).toBeVisible()

    await ans.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
    await expect.poll(() => unread(ans)).toBe(before + 1)
    await ans.close()
  })

  test('An reads, stars and labels it, and replies to all', async ({ page }) => {
    await signIn(page, 'Nguyễn Thị An')
    await mailTile(page).click()
    await expect(front(page).getByText(subject)).toHaveCount(1)
    await expectAccessible(page, labelColours)
    await openMail(page, subject)
    const message = page.getByRole('article')
    await expect(message.getByText(/thứ Hai/)).toHaveCSS('font-weight', /600|700/)
    await expect(message).toContainText('Lịch họp.pdf')
    await expectAccessible(page, labelColours)

    await page.getByRole('checkbox', { name: 'Gắn sao', exact: true }).click()
    await expect(page.getByText('Đánh dấu sao thành công')).toBeVisible()
    await button(page, 'Gán nhãn').click()
    await page.getByRole('dialog').getByRole('checkbox', { name: 'Quan trọng' }).click()
    await button(page, 'Xác nhận').click()
    await expect(front(page).getByText('Quan trọng')).toBeVisible()

    await answer(page, 'Trả lời tất cả')
    await expect(front(page)).toContainText(/Lê Thu Hà.*Cửa hàng Lê Lợi.*Re: Họp/)
    await page.keyboard.type('Dạ, em sẽ có mặt.')
    await button(page, 'Gửi').click()
    await expect(message.last()).toContainText('Dạ, em sẽ có mặt.')
    await button(page, 'Quay lại').click()
    await expect(page.getByRole('checkbox', { name: `Gắn sao thư ${subject}` })).toBeChecked()
  })

  test('Hà sees the thread with its quote, and forwards it without a word', async ({ page, browser }) => {
    await signIn(page, 'Lê Thu Hà')
    await mailTile(page).click()
    await openMail(page, subject)
    const reply = page.getByRole('article').filter({ hasText: 'Dạ, em sẽ có mặt.' })
    await reply.getByRole('button', { name: 'Trích dẫn' }).click()
    await expect(reply).toContainText('Mời cả nhà họp sáng thứ Hai')
    await answer(page, 'Chuyển tiếp')
    await addRecipient(page, 'Phạm Quốc Dũng')
    await button(page, 'Gửi').click()
    await expect(page.getByText('Gửi thư thành công')).toBeVisible()

    const dungs = await browser.newPage()
    await signIn(dungs, 'Phạm Quốc Dũng')
    await mailTile(dungs).click()
    await openMail(dungs, `Fwd: ${subject}`)
    await expect(dungs.getByRole('article')).toContainText(/Từ: Nguyễn Thị An.*Dạ, em sẽ có mặt\..*Lịch họp\.pdf/)
    await dungs.close()
  })
})

test('a thread opens at its new message', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await mailTile(page).click()
  await openMail(page, 'Kế hoạch kiểm kê cuối tháng')
  await expect(page.getByRole('article').getByText('Mình bắt đầu lúc 21 giờ.')).toBeInViewport()
})

test('a hostile mail does nothing in the reader, in a quote or in the editor', async ({ page, context }) => {
  const signs: string[] = []
  context.on('request', asked => asked.url().includes('hostile') && signs.push(asked.url()))
  page.on('popup', opened => signs.push(opened.url()))
  await page.exposeFunction('ran', (how: string) => signs.push(how))
  await page.addInitScript(`addEventListener('message', ({ data }) => data === 'hostileMailRan' && ran(data))`)

  async function provoke(place: ReturnType<typeof front>) {
    for (const text of ['Chúc mừng!', 'Nhận quà ngay', 'xem thể lệ']) await place.getByText(text).last().click()
    await expect(place.locator('script, style, form, input, object, iframe, [onclick], [onerror]')).toHaveCount(0)
    await expect(place.locator('[href*="script:" i]')).toHaveCount(0)
    await expect(place.getByText('Phiên đăng nhập đã hết hạn')).not.toHaveCSS('position', 'fixed')
  }

  await signIn(page, 'Nguyễn Thị An')
  await mailTile(page).click()
  await openMail(page, 'Thư lạ gửi đến cửa hàng')
  await button(page, 'Trích dẫn').click()
  await provoke(page.getByRole('article'))
  await button(page, 'Quay lại').click()

  await openMail(page, 'Bạn đã trúng thưởng')
  await provoke(page.getByRole('article'))
  await answer(page, 'Chuyển tiếp')
  await expect(body(page)).toContainText('Tiêu đề: Bạn đã trúng thưởng <img src=x')
  await provoke(body(page))

  await button(page, 'Chuyến tiếp').click()
  await page.getByRole('dialog').getByText('Trả lời', { exact: true }).click()
  await expect(body(page)).toBeEmpty()
  await button(page, 'Gửi').click()
  await expect(page.getByText('Công ty không cho phép gửi thư đến quatang@trungthuong.example')).toBeVisible()

  expect(signs).toEqual([])
  expect(await page.evaluate('window.hostileMailRan')).toBeUndefined()
})

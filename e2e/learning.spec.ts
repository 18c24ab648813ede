/*
 * Takes one learner through a subject: its lessons, an exam that she fails, a second sitting that
 * she passes, and the certificate. The tests are serial because each needs the progress saved by
 * the one before. Most steps go through press, which walks a row of buttons by name, and
 * openSubject and beginExam bring a fresh session back to the right place.
 */
import { expect, type Page, test } from '@playwright/test'
import { button, expectAccessible, signIn } from './steps'

/**
 * Each click waits for its button, so a list of names can lead through screens and dialogs that
 * open one after the other. Where a name occurs more than once, the last in the document is taken.
 */
const press = async (page: Page, ...names: (string | RegExp)[]) => {
  for (const name of names) await button(page, name).last().click()
}
const heading = (page: Page, name: string) => expect(page.getByRole('heading', { name, exact: true })).toBeVisible()

async function fromMenu(page: Page, entry: string) {
  await signIn(page, 'Nguyễn Thị An')
  await page.getByRole('tab', { name: 'Tiện ích' }).click()
  await page.getByRole('tab', { name: 'Học tập' }).click()
  await press(page, entry)
}

/**
 * Question is the number in the button's name. The answer is typed in a box of its own, which the
 * last button closes.
 */
async function write(page: Page, question: number, text: string) {
  await press(page, `Trả lời câu ${question}`)
  await page.getByRole('textbox', { name: 'Câu trả lời' }).fill(text)
  await press(page, 'Xong')
}

/**
 * The tab depends on progress: the subject is under the suggestions before it is begun, and under
 * those in progress afterwards.
 */
async function openSubject(page: Page, tab = 'Đang học') {
  await fromMenu(page, 'Môn học của tôi')
  await page.getByRole('tab', { name: tab }).click()
  await page.getByRole('main').getByText('Kỹ năng phục vụ khách hàng').first().click()
}

async function beginExam(page: Page) {
  await openSubject(page)
  await press(page, 'Tiếp tục học', 'Bắt đầu làm bài thi', 'Bắt đầu')
}

test.describe.configure({ mode: 'serial' })

test('An starts a subject, and each finished lesson unlocks the next', async ({ page }) => {
  await openSubject(page, 'Gợi ý')
  await press(page, 'Học ngay', 'Xác nhận')

  await heading(page, 'Bốn bước đón khách')
  await page.locator('video').press('Space')
  // The position moving past zero proves that the video really plays, and not only that the key
  // was taken.
  await expect
    .poll(() => page.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime))
    .toBeGreaterThan(0)
  // Trying to move on from the video ends in a message to acknowledge. The lesson is finished by
  // the loop that follows.
  await press(page, 'Nội dung tiếp theo', 'Chuyển nội dung', 'Đã hiểu')
  // Each pass finishes the open lesson and expects the next by its heading. The last lesson is
  // finished after the loop, because the exam follows it and has no pages.
  for (const next of ['Sổ tay phục vụ', 'Lắng nghe và phản hồi']) {
    await press(page, 'Hoàn thành bài học', 'Xác nhận')
    await heading(page, next)
    // The canvas shows that the first page of the document has been drawn.
    await expect(page.getByRole('img', { name: 'Trang 1', exact: true }).locator('canvas')).toBeVisible()
    await expectAccessible(page)
  }
  await press(page, 'Hoàn thành bài học', 'Xác nhận')
  await heading(page, 'Bài thi phục vụ khách hàng')
})

test('she fails the exam once her essay is read, and asks to retake it', async ({ page }) => {
  await beginExam(page)
  await page.getByRole('radio', { name: 'Chờ khách gọi mới tới' }).click()
  await write(page, 5, 'Tôi nghe khách nói hết, rồi xin lỗi và đổi hàng ngay.')
  await press(page, /Xem lại & Nộp bài/, 'Nộp bài', 'Nộp luôn')
  // The result has to say that the essay is not counted yet; the verdict comes only with a later
  // refresh.
  await expect(page.getByText('(chưa bao gồm điểm tự luận)')).toBeVisible()
  // The lecturer needs a moment to read the essay.
  await expect(async () => {
    // The key needs only the focus, whereas a click would wait for the button to be uncovered and
    // still. Both lines are repeated together until the button for another sitting is there.
    await button(page, 'Làm mới').press('Enter')
    await expect(button(page, 'Thi lại')).toBeVisible({ timeout: 1000 })
  }).toPass()
  await expectAccessible(page)
  await press(page, 'Thi lại', 'Xác nhận')
  // The retake has been granted, which the next test relies on to begin the exam again.
  await expect(button(page, 'Bắt đầu làm bài thi')).toBeEnabled()
})

test('she passes, rates the subject and reviews her answers', async ({ page }) => {
  await beginExam(page)
  await page.getByRole('radio', { name: 'Mỉm cười và chào khách' }).click()
  for (const name of ['Nhìn vào khách', 'Nhắc lại ý chính']) await page.getByRole('checkbox', { name }).click()
  // In this sitting nothing is written for question 5, the essay, and the score expected below is
  // 80.
  await write(page, 3, 'cảm ơn')
  for (const [left, right] of [
    ['Khách bước vào', 'An Phú xin chào'],
    ['Khách phải chờ', 'Xin lỗi đã để anh chị đợi'],
    ['Khách ra về', 'Hẹn gặp lại anh chị'],
  ] as const) {
    await press(page, `Ghép với: ${left}`)
    await page.getByRole('dialog').getByText(right).click()
    // The next pair can be opened only when the choice for this one has closed.
    await expect(page.getByRole('dialog')).toBeHidden()
  }
  await press(page, /Xem lại & Nộp bài/, 'Nộp bài', 'Nộp luôn')
  await heading(page, 'HOÀN THÀNH BÀI THI')
  await expect(page.getByText('80 điểm')).toBeVisible()
  await expectAccessible(page)
  await press(page, 'Đóng')

  await page.getByLabel('Môn học: 5 sao').click()
  await press(page, 'Gửi đánh giá')
  await expect(page.getByText('Bạn vừa hoàn tất đánh giá').first()).toBeVisible()
  await press(page, 'Xem bài thi')
  await expect(page.getByRole('img', { name: 'Đúng' }).first()).toBeVisible()
})

test('she finds her certificate', async ({ page }) => {
  await fromMenu(page, 'Tổng quan')
  const certificate = page.getByText('Chứng nhận Phục vụ khách hàng')
  // The wheel acts on whatever lies under the pointer, so the mouse is first put over the part
  // that scrolls.
  await page.getByRole('heading', { name: /^Lịch học sắp tới/ }).hover()
  // The certificate stands further down. Each try scrolls by 1000 and gives the click one second,
  // until it succeeds or 20 seconds are over.
  await expect(async () => {
    await page.mouse.wheel(0, 1000)
    await certificate.click({ timeout: 1000 })
  }).toPass({ timeout: 20_000 })
  await heading(page, 'Thông tin chứng nhận')
  await expect(page.getByText('Ngày cấp')).toBeVisible()
})

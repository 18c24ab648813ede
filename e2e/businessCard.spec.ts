/*
 * Reads the code on a business card with a real barcode decoder, first from a screenshot and then
 * from the downloaded pictures. All must give the same link, which is opened at the end to see
 * that it shows the owner.
 */
import { readFileSync } from 'node:fs'
import { expect, test } from '@playwright/test'
import { prepareZXingModule, readBarcodes } from 'zxing-wasm/reader'
import { expectAccessible, signIn } from './steps'

const reader = readFileSync('node_modules/zxing-wasm/dist/reader/zxing_reader.wasm')
// Handing over the binary keeps the library from fetching it, and must come before the first
// reading. The copy gives a buffer of exactly the file's bytes, since a Node Buffer can be a view
// into a larger one.
prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(reader).buffer } })
const codesIn = async (picture: Uint8Array) => (await readBarcodes(picture)).map(({ text }) => text)

test("a business card's code leads to its owner, from the screen and from the saved picture", async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  await page.getByRole('tab', { name: 'Tiện ích' }).click()
  await page.getByRole('button', { name: 'Danh thiếp' }).last().click()
  await expect(page.getByText('Kết nối với tôi')).toBeVisible()
  await expectAccessible(page)
  const [link = ''] = await codesIn(await page.screenshot())
  expect(link).toMatch(new RegExp(`^http://${process.env.API}/qvns/[\\w-]+$`))

  // The picture is of the front, whichever face is shown. This browser has no share sheet, so sharing saves too.
  await page.getByRole('button', { name: 'Lật danh thiếp' }).click()
  for (const name of ['Lưu ảnh', 'Chia sẻ']) {
    // The wait has to start before the click, or a quick download could be missed.
    const [picture] = await Promise.all([page.waitForEvent('download'), page.getByRole('button', { name }).click()])
    expect(picture.suggestedFilename()).toBe('business-card.jpg')
    expect(await codesIn(readFileSync(await picture.path()))).toEqual([link])
  }

  await page.goto(link)
  await expect(page.getByRole('heading', { name: 'Nguyễn Thị An' })).toBeVisible()
  await expect(page.getByText('Zalo')).toBeVisible()
})

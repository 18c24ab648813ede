import { scroll, tap } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

/** By how many points the first comment moves when earlier ones come in above it. */
async function jumpAt(page, name) {
  const more = page.getByText(name).filter({ visible: true })
  await more.evaluate(button => button.scrollIntoView({ block: 'center' }))
  await page.evaluate(() => bench.rest())
  const first = await page
    .getByText('Trả lời', { exact: true })
    .and(page.locator(':not([aria-hidden=true] *)'))
    .first()
    .elementHandle()
  const before = await first.boundingBox()
  await more.click()
  // The new ones stand between the control and that comment.
  await page.waitForFunction(
    ([row, text]) =>
      [...document.querySelectorAll('[role=button]')].some(
        one =>
          one.textContent.startsWith(text) && row.getBoundingClientRect().top - one.getBoundingClientRect().top > 600,
      ) || !row.isConnected,
    [first, name],
  )
  await page.evaluate(() => bench.rest())
  return Math.abs(((await first.boundingBox())?.y ?? Infinity) - before.y)
}

export default async function comments() {
  const page = await signedInAs('An')
  await openRoute(page, 'CommentModal', { idComment: 'long-thread' })
  report('Jump when earlier comments come', await jumpAt(page, 'Xem bình luận cũ hơn'), 'points', 2)
  // Earlier pages come in above. With the last of them all 1,000 are held, and the list stands near its top.
  for (let left = 900; left > 0; left -= 50) await tap(page, `Xem bình luận cũ hơn (${left})`)
  await page.getByText('Xem bình luận cũ hơn').waitFor({ state: 'detached' })
  await page.evaluate(() => bench.rest())
  const { frameTime, rows } = await scroll(page)
  report('95 of 100 frames in a thread of 1,000 comments', frameTime, 'ms', 50)
  report('Comments drawn at a time', rows, 'rows', 100)

  await openRoute(page, 'GalleryComments', { token: 'long-thread' })
  report('The same in an embedded thread', await jumpAt(page, 'Xem các bình luận trước'), 'points', 2)
}

import { scroll, tap } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

export default async function comments() {
  const page = await signedInAs('An')
  await openRoute(page, 'CommentModal', { idComment: 'long-thread' })
  // Earlier pages come in above. With the last of them all 1,000 are held, and the list stands at its top.
  for (let left = 950; left > 0; left -= 50) await tap(page, `Xem bình luận cũ hơn (${left})`)
  await page.getByText('Xem bình luận cũ hơn').waitFor({ state: 'detached' })
  await page.evaluate(() => bench.rest())
  const { frameTime, rows } = await scroll(page)
  report('95 of 100 frames in a thread of 1,000 comments', frameTime, 'ms', 50)
  report('Comments drawn at a time', rows, 'rows', 100)
}

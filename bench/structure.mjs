/*
 * Times ticking the root of a tree of departments, then of people, and last typing in a search,
 * all on a sandbox switched to a large company before sign-in. Rounds that wait for a text take it
 * away again, because the watch throws if it already shows. Resting between steps keeps one
 * action's work out of the next one's time.
 */
import { tap, timeTap, timeTyping } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { median, report, rounds } from './steps/report.mjs'
import { tellSandbox } from './steps/stage.mjs'

/** The search waits that long for the next letter. */
const pause = 500

export default async function structure() {
  await tellSandbox('/largeCompany')
  const page = await signedInAs('An')
  const rest = async () => {
    await page.waitForTimeout(500)
    await page.evaluate(() => bench.rest())
  }
  const step = async name => {
    await tap(page, name)
    await rest()
  }
  const openTree = async params => {
    await openRoute(page, 'TreeCompany', { isMultiple: true, ...params })
    await step('Chọn từ cơ cấu tổ chức')
  }

  await openTree({ typeTreeCompany: 'Department' })
  const units = await rounds(5, async () => {
    const time = await timeTap(page, 'Tất cả đơn vị', { shows: 'Chọn 500 đơn vị' })
    await rest()
    await step('Tất cả đơn vị')
    return time
  })
  report('Ticking the root of 500 departments', median(units), 'ms', 100)

  await openTree({ typeTreeCompany: 'User', isOnlyChooseUser: true })
  const people = await rounds(5, async () => {
    await step('Tuỳ chọn cho Toàn hệ thống')
    const time = await timeTap(page, 'Chọn đơn vị này và tất cả đơn vị con', { shows: 'Chọn 5000 nhân viên' })
    await rest()
    await step('Tuỳ chọn cho Toàn hệ thống')
    await step('Bỏ chọn đơn vị này và tất cả đơn vị con')
    return time
  })
  report('Ticking the root of 5,000 people', median(people), 'ms', 100)

  await openRoute(page, 'TreeCompanySearch')
  const field = page.getByRole('searchbox')
  const letters = []
  for (const letter of 'nguyen') {
    // The old value is read before the press, so the letter counts once the field differs from it.
    await field.evaluate(input => {
      const before = input.value
      const begin = ({ timeStamp }) => {
        bench.time = bench.timeUntil(() => input.value !== before, timeStamp)
      }
      input.addEventListener('beforeinput', begin, { once: true })
    })
    await field.press(letter)
    letters.push(await page.evaluate(() => bench.time))
    await rest()
  }
  // The maximum, so a single slow letter passes the limit; one that takes ten seconds counts as
  // Infinity.
  report('The slowest typed letter of the search', Math.max(...letters), 'ms', 100)

  const results = []
  for (const letter of 'nhatg') {
    await step('Xoá')
    // A single letter leaves nothing to fill in beforehand, and the clock starts at its own input
    // event, so the wait is included: 580 ms gives 80.
    results.push((await timeTyping(page, 'Tìm kiếm', letter, { shows: 'AP100' })) - pause)
    await rest()
  }
  report('Its results, after the pause', median(results), 'ms', 100)
}

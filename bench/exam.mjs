import { scroll, tap, timeTap } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { median, report, rounds } from './steps/report.mjs'
import { tellSandbox } from './steps/stage.mjs'

/** In the page: times the next tap until its option is chosen and laid out. */
function watchChoice(option) {
  const isChosen = () => option.ariaChecked === 'true' && option.getBoundingClientRect().width > 0
  const begin = ({ timeStamp }) => {
    bench.time = bench.timeUntil(isChosen, timeStamp)
  }
  addEventListener('pointerup', begin, { once: true, capture: true })
}

/**
 * In the page: over three ticks, how many elements outside the timer were drawn anew. React keeps on each element what
 * it was last drawn with, so this also sees a drawing that changes nothing.
 */
async function redrawnByTicks() {
  const timer = [...document.querySelectorAll('[role=timer]')].at(-1)
  const key = Object.keys(timer).find(name => name.startsWith('__reactProps'))
  const others = [...timer.closest('[role=main]').querySelectorAll('*')].filter(one => !timer.contains(one))
  const [time, before] = [timer.textContent, others.map(one => one[key])]
  await new Promise(done => setTimeout(done, 3100))
  if (!key || timer.textContent === time) throw new Error("The timer doesn't tick")
  return others.filter((one, index) => one[key] !== before[index]).length
}

/** Sitting an exam of 200 questions. */
export default async function exam() {
  await tellSandbox('/largeExam?begun=1')
  const page = await signedInAs('An')
  const large = { id: 'large', name: 'Thi tính nhẩm' }
  await openRoute(page, 'ExamScreen', {
    exam: large,
    lesson: { itemId: large.id, exam: large },
    learning_turn: { id: '' },
    is_exam: true,
    myExamId: 'my-large',
  })
  let count = 0
  const times = await rounds(10, async () => {
    const option = page.getByRole('radio').nth(count++ % 8)
    await page.evaluate(() => bench.rest())
    await option.evaluate(watchChoice)
    await option.click()
    return page.evaluate(() => bench.time)
  })
  report('A chosen answer shows after', median(times), 'ms', 50)
  await page.evaluate(() => bench.rest())
  report('Besides itself the ticking timer redraws', await page.evaluate(redrawnByTicks), 'elements', 0)

  await tap(page, 'Xem lại & Nộp bài')
  await page.evaluate(() => bench.rest())
  const jump = await timeTap(page, '60', { shows: 'Câu 60' })
  report('A question chosen by its number shows after', jump, 'ms', 1000)
  await page.evaluate(() => bench.rest())
  report('Questions that exist at a time', (await scroll(page)).rows, 'rows', 30)
}

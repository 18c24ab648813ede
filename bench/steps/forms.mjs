import { tap } from './measure.mjs'
import { median, report, rounds } from './report.mjs'
import { tellSandbox } from './stage.mjs'

/** The flow "large" of 200 controls, with a form that waits for Hà and a draft of An's, each with so many lines. */
export async function largeForms(lines) {
  await tellSandbox(`/largeForms?lines=${lines}`)
  return { flowId: 'large', formId: `large-${lines}`, draftId: `large-draft-${lines}` }
}

/** In the page: begins to watch the focused field, and the controls or row that have these names. */
function watch(names) {
  const field = document.activeElement
  const texts = [...document.querySelectorAll('[dir=auto]')].filter(text => !text.closest('[aria-hidden=true]'))
  const dependents = names.map(name => {
    const label = texts.findLast(text => text.textContent === name)
    if (!label) throw new Error(`"${name}" isn't drawn`)
    return label.parentElement.parentElement
  })
  const [value, ...contents] = [field.value, ...dependents.map(line => line.textContent)]
  // Asking for a place makes the browser lay the page out, which has to happen before anything shows.
  const isLaidOut = () => field.getBoundingClientRect().width > 0
  const begin = ({ timeStamp }) => {
    bench.times = Promise.all([
      bench.timeUntil(() => field.value !== value && isLaidOut(), timeStamp),
      bench.timeUntil(
        () => dependents.every((line, at) => line.textContent !== contents[at]) && isLaidOut(),
        timeStamp,
      ),
    ])
  }
  addEventListener('keydown', begin, { once: true, capture: true })
}

/**
 * Types a key into a field and takes it back, several times. Gives the usual milliseconds until the `letter` shows, and
 * until all `dependents` have changed.
 */
export async function timeKeys(page, field, key, dependents = []) {
  const inFront = page.locator(':is(input, textarea):not([aria-hidden=true] *)')
  await page.getByLabel(field, { exact: true }).and(inFront).first().click()
  await page.keyboard.press('End')
  let count = 0
  const times = await rounds(10, async () => {
    await page.evaluate(() => bench.rest())
    await page.evaluate(watch, dependents)
    await page.keyboard.press(count++ % 2 ? 'Backspace' : key)
    return page.evaluate(() => bench.times)
  })
  return { letter: median(times.map(([letter]) => letter)), dependents: median(times.map(([, all]) => all)) }
}

/** Until the last control of the large form is there: they come in batches. */
export async function wholeForm(page) {
  await page.getByLabel('Ghi chú 192', { exact: true }).waitFor({ state: 'attached', timeout: 60_000 })
  await page.evaluate(() => bench.rest())
}

/** "Hệ số" reaches every line of the table, its sum, and through that 38 further controls. */
export const timeFactor = page => timeKeys(page, 'Hệ số', '0', ['Tổng cộng', 'Phần 5', 'Phần 190'])

/**
 * Types in the large form that is open, and then in a cell of its table, to which the control `toTable` leads and
 * where `sums` names what follows the cell. Gives the times of "Hệ số".
 */
export async function reportTyping(page, { toTable, sums }) {
  await wholeForm(page)
  const note = await timeKeys(page, 'Ghi chú 3', 'a')
  report('A typed letter shows after', note.letter, 'ms', 50)
  const factor = await timeFactor(page)
  report('A digit on which every line depends shows after', factor.letter, 'ms', 50)
  report('All that depends on it has followed after', factor.dependents, 'ms', 200)

  await tap(page, toTable)
  await page.evaluate(() => bench.rest())
  const cell = await timeKeys(page, 'Số lượng', '0', [sums])
  report('A digit in the table shows after', cell.letter, 'ms', 50)
  report('Its sums have followed after', cell.dependents, 'ms', 200)
  return factor
}

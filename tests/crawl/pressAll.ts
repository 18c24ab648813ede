import { fireEvent } from '@testing-library/dom'
import { type Records, recordsNow } from '../../sandbox/quicker'
import { unanswered } from '../../sandbox/service'
import { user } from '../draw'
import { crashes, isInSight, settled } from '../openScreen'
import { besideColleague } from './besideColleague'
import type { Visit } from './routes'

const roles = ['button', 'tab', 'checkbox', 'radio', 'switch', 'link', 'menuitem', 'option']

const hasSheet = () => !!document.querySelector('[aria-modal=true]')

const nameOf = (control: Element) => (control.getAttribute('aria-label') || control.textContent || '?').slice(0, 40)

/** Rows of a list and the many choices of a sheet are built alike: the first two stand for all. */
function controls() {
  const alike = new Map<string, number>()
  const found = [...document.querySelectorAll(roles.map(role => `[role=${role}]`).join())].filter(
    control => isInSight(control) && control.getAttribute('aria-disabled') !== 'true',
  )
  const isChoice = found.length > 8 && hasSheet()
  return found.filter(control => {
    if (!isChoice && !control.closest('[style*=flow-root]')) return true
    const shape = `${control.className} ${control.querySelectorAll('*').length}`
    alike.set(shape, (alike.get(shape) ?? 0) + 1)
    return alike.get(shape)! <= 2
  })
}

const typed = 'Thêm 15'

/** Types into what is empty, or after the first text where nothing is: most forms send nothing else. */
async function fill() {
  const fields = [...document.querySelectorAll<HTMLInputElement>('input:not([type=file]), textarea')].filter(
    field => isInSight(field) && !field.readOnly && !/tìm/i.test(field.placeholder + field.ariaLabel),
  )
  const empty = fields.filter(({ value }) => !value)
  const isFilled = fields.some(({ value }) => value.includes('15'))
  for (const field of empty.length || isFilled ? empty : fields.slice(0, 1)) {
    fireEvent.change(field, { target: { value: `${field.value} ${typed}`.trim() } })
  }
  if (fields.length) await settled()
}

/** What happens on the way to a press: before the screen opens, and just before the press. */
export type Hooks = { before?: () => unknown; beforeLast?: () => unknown }

/** Presses every control of a screen once, and every control of a sheet that this opens. */
export async function pressAll({ as, isInFront, open, report, now }: Visit) {
  async function go(way: number[], { before, beforeLast }: Hooks = {}) {
    await open(as, 'usual', before)
    await fill()
    const names: string[] = []
    for (const [step, index] of way.entries()) {
      const control = controls()[index]
      if (!control) return
      names.push(nameOf(control))
      now(names.join(' > '))
      const isLast = step === way.length - 1
      if (isLast) beforeLast?.()
      await user.click(control).then(settled).catch(report)
      if (!isLast) await fill()
    }
  }
  const tried = new Set<string>()
  /** The empty way only opens the screen. `among` counts the controls that there were before its last press. */
  const ways: { way: number[]; among: number }[] = [{ way: [], among: 0 }]
  for (const { way, among } of ways) {
    let records: Records | undefined
    const beforeLast = () => {
      records = recordsNow()
    }
    await go(way, { beforeLast })
    for (const crash of crashes.splice(0)) report(crash)
    for (const what of unanswered.splice(0)) report(`no answer for ${what}`)
    if (isInFront() && way.length < 3) {
      await fill()
      const found = controls()
      // A chosen row may bring up buttons as well.
      const first = hasSheet() ? 0 : Math.min(among, found.length)
      ways.push(...found.map((_, index) => ({ way: [...way, index], among: found.length })).slice(first))
    }
    if (records) await besideColleague(records, hooks => go(way, hooks), report, tried)
  }
}

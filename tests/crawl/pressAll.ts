import { fireEvent } from '@testing-library/dom'
import type { Change } from '../../sandbox/quicker'
import { unanswered } from '../../sandbox/service'
import { user } from '../draw'
import { crashes, isInSight, settled } from '../openScreen'
import { besideColleague, momentNow } from './besideColleague'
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

/** The controls, each with all that tells what a press would do. */
const looks = () =>
  new Map(controls().map(control => [control, `${control.getAttribute('aria-checked')} ${nameOf(control)}`]))

const typed = 'Thêm 15'

/** Types into what is empty, or after the first text where nothing is: most forms send nothing else. */
async function fill() {
  const fields = [...document.querySelectorAll<HTMLInputElement>('input:not([type=file]), textarea')].filter(
    field =>
      isInSight(field) && !field.readOnly && !/tìm/i.test(`${field.placeholder} ${field.getAttribute('aria-label')}`),
  )
  const empty = fields.filter(({ value }) => !value)
  const isFilled = fields.some(({ value }) => value.endsWith('15'))
  for (const field of empty.length || isFilled ? empty : fields.slice(0, 1)) {
    fireEvent.change(field, { target: { value: `${field.value} ${typed}`.trim() } })
  }
  if (fields.length) await settled()
}

/** What is other on the way to a press: a record from the beginning, or something just before the press. */
export type Hooks = { change?: Change; beforeLast?: () => unknown }

/** Presses every control of a screen once, and every control of a sheet that this opens. */
export async function pressAll({ as, isInFront, open, report, now }: Visit) {
  let former = looks()
  let names: string[] = []
  async function go(way: number[], { change, beforeLast }: Hooks = {}) {
    await open(as, 'usual', change)
    await fill()
    names = []
    for (const [step, index] of way.entries()) {
      const control = controls()[index]
      if (!control) return
      names.push(nameOf(control))
      now(names.join(' > '))
      const isLast = step === way.length - 1
      if (isLast) {
        former = looks()
        beforeLast?.()
      }
      await user.click(control).then(settled).catch(report)
      if (!isLast) await fill()
    }
  }
  const tried = new Set<string>()
  const known = new Map<string, number>()
  /** What the last press has brought up, unless other ways know it. Confirmations of different things are called alike. */
  function broughtUp(way: number[]) {
    const last = hasSheet() ? way.at(-1) : ''
    return [...looks()].flatMap(([control, look], index) => {
      if (way.length && former.get(control) === look) return []
      // A field in which something has been chosen still begins with its label.
      const kind = `${last} ${control.getAttribute('role')} ${nameOf(control).replace(/\d+/g, '').slice(0, 8)}`
      const times = known.get(kind) ?? 0
      known.set(kind, times + 1)
      return way.length && times > 1 ? [] : [[...way, index]]
    })
  }
  // The empty way only opens the screen.
  const ways: number[][] = [[]]
  for (const way of ways) {
    let moment: ReturnType<typeof momentNow> | undefined
    const beforeLast = () => {
      moment = momentNow()
    }
    await go(way, { beforeLast })
    for (const crash of crashes.splice(0)) report(crash)
    for (const what of unanswered.splice(0)) report(`no answer for ${what}`)
    if (isInFront() && way.length < (hasSheet() ? 4 : 3)) {
      await fill()
      ways.push(...broughtUp(way))
    }
    if (!moment) continue
    const name = names.join(' > ')
    const reportHere = (fault: unknown) => {
      now(name)
      report(fault)
    }
    // What a colleague does at random may not fit together: only what becomes of it counts.
    const log = console.error
    console.error = () => {}
    await besideColleague(moment, hooks => go(way, hooks), reportHere, tried)
    console.error = log
    for (const list of [crashes, unanswered]) list.length = 0
  }
}

import { unanswered } from '../../sandbox/service'
import { user } from '../draw'
import { crashes, isInSight, settled } from '../openScreen'
import type { Visit } from './routes'

const roles = ['button', 'tab', 'checkbox', 'radio', 'switch', 'link', 'menuitem', 'option']

const nameOf = (control: Element) => (control.getAttribute('aria-label') || control.textContent || '?').slice(0, 40)

/** Rows of a list are built alike: the first two stand for all. */
function controls() {
  const alike = new Map<string, number>()
  return [...document.querySelectorAll(roles.map(role => `[role=${role}]`).join())].filter(control => {
    if (!isInSight(control) || control.getAttribute('aria-disabled') === 'true') return false
    if (!control.closest('[style*=flow-root]')) return true
    const shape = `${control.className} ${control.querySelectorAll('*').length}`
    alike.set(shape, (alike.get(shape) ?? 0) + 1)
    return alike.get(shape)! <= 2
  })
}

/** Presses every control of a screen once, and every control of a sheet that this opens. It types nothing. */
export async function pressAll({ as, isInFront, open, report, now }: Visit) {
  // The empty way only opens the screen.
  const ways: number[][] = [[]]
  for (const way of ways) {
    await open(as)
    const names: string[] = []
    for (const index of way) {
      const control = controls()[index]
      if (!control) break
      names.push(nameOf(control))
      now(names.join(' > '))
      await user.click(control).then(settled).catch(report)
    }
    for (const crash of crashes.splice(0)) report(crash)
    for (const what of unanswered.splice(0)) report(`no answer for ${what}`)
    if (!isInFront()) continue
    if (!way.length || (way.length === 1 && document.querySelector('[aria-modal=true]'))) {
      ways.push(...controls().map((_, index) => [...way, index]))
    }
  }
}

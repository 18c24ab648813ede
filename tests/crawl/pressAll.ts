import { unanswered } from '../../sandbox/service'
import type { RouteName, Routes } from '../../src/navigation/routes'
import { samples } from '../../src/samples'
import { user } from '../draw'
import { isInSight, openScreen, settled } from '../openScreen'

const roles = ['button', 'tab', 'checkbox', 'radio', 'switch', 'link', 'menuitem', 'option']
const crashTitle = 'Có lỗi xảy ra, vui lòng thử lại'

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

/** Presses every control of a screen once, and every control of a sheet that this opens. Gives the number of presses. */
export async function pressAll(route: RouteName, as: string, report: (fault: string, way: string) => void) {
  const open = () => openScreen(route, samples[route]?.params as Routes[RouteName], { as })
  await open()
  const ways = controls().map((_, index) => [index])
  for (const way of ways) {
    await open()
    const names: string[] = []
    try {
      for (const index of way) {
        const control = controls()[index]
        if (!control) break
        names.push(nameOf(control))
        await user.click(control)
        await settled()
      }
    } catch (caught) {
      report(String(caught), names.join(' > '))
    }
    if (document.body.textContent?.includes(crashTitle)) report('crashed', names.join(' > '))
    for (const what of unanswered.splice(0)) report(`no answer for ${what}`, names.join(' > '))
    if (way.length === 1 && document.querySelector('[aria-modal=true]')) {
      ways.push(...controls().map((_, index) => [...way, index]))
    }
  }
  return ways.length
}

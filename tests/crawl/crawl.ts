import { type Mood, moodNames } from '../../sandbox'
import { toasts } from '../../src/core/toast'
import type { RouteName, Routes } from '../../src/navigation/routes'
import { samples } from '../../src/samples'
import { screens } from '../../src/shell/screens'
import { openScreen } from '../openScreen'

const busySigns = '[role=progressbar]:not([aria-valuenow]), [aria-busy=true]'
const crashTitle = 'Có lỗi xảy ra, vui lòng thử lại'

/** What nobody may ever see, whatever the services answer. */
function faultsOnScreen(mayNotBeBusy: boolean) {
  const text = document.body.textContent ?? ''
  const faults: string[] = []
  if (text.includes(crashTitle)) faults.push(`crashed, ${text.split(crashTitle)[1]?.slice(0, 200)}`)
  if (!text.trim()) faults.push('blank')
  if (mayNotBeBusy && document.querySelector(busySigns)) faults.push('still busy when everything has answered')
  return faults
}

const failing: Mood[] = ['refused', 'server error', 'not JSON', 'connection lost']

/** Every piece of text on the page and in the toasts since the screen opened. */
const texts = () => {
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  const found = new Set(shownToasts)
  while (walker.nextNode()) found.add(walker.currentNode.textContent!)
  return found
}

/**
 * A screen that loses something when the services fail has to say so: not one new word means that nobody notices.
 * Only counts may be missing quietly.
 */
const hidesFailure = (usual: Set<string>, now: Set<string>) =>
  [...usual].some(text => /\p{L}/u.test(text) && !now.has(text)) && [...now].every(text => usual.has(text))

const shownToasts = new Set<string>()
toasts.add(toast => toast && shownToasts.add(toast.message))

/** Opens every `of`th route as an employee and as an administrator, in every mood of the services. */
export function crawl(shard: number, of: number) {
  test(`every screen opens, ${shard} of ${of}`, async () => {
    const seen = new Map<string, string[]>()
    let here = { route: '', when: '' }
    const report = (fault: string) => {
      const line = `${here.route}: ${fault}`
      seen.set(line, [...(seen.get(line) ?? []), here.when])
    }
    const stopWatching = watchRejections(reason => report(`uncaught ${reason}`))
    window.addEventListener('error', event => report(`uncaught ${event.error ?? event.message}`))
    // React writes every caught failure there once more.
    jest.spyOn(console, 'error').mockImplementation(() => {})

    const routes = Object.keys(screens) as RouteName[]
    for (const route of routes.filter((_, index) => index % of === shard - 1)) {
      if (!(route in samples) && !route.startsWith('Gallery')) {
        here = { route, when: 'always' }
        report('has no sample of its parameters')
        continue
      }
      // The showcase shows busy signs on purpose, and asks the services for next to nothing.
      const isShowcase = route.startsWith('Gallery')
      for (const as of isShowcase ? ['An'] : ['An', 'Dũng']) {
        let usual = new Set<string>()
        for (const mood of isShowcase ? (['usual'] as const) : moodNames) {
          here = { route, when: `${as} · ${mood}` }
          try {
            shownToasts.clear()
            await open(route, as, mood)
            if (mood === 'usual') usual = texts()
            if (failing.includes(mood) && hidesFailure(usual, texts())) report('a failed load shows nothing')
            for (const fault of faultsOnScreen(!isShowcase)) report(fault)
          } catch (caught) {
            report(String(caught))
          }
        }
      }
    }
    stopWatching()
    if (seen.size) {
      const found = new Error([...seen].map(([line, when]) => `${line} (${when.join(', ')})`).join('\n'))
      found.stack = found.message
      throw found
    }
  }, 600_000)
}

const open = (route: RouteName, as: string, mood: Mood) =>
  openScreen(route, samples[route]?.params as Routes[RouteName], { as, mood })

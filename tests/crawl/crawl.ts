import { format } from 'node:util'
import { navigation } from '../../src/navigation/navigate'
import { buttons, nameOf, openScreen, tap } from '../phone/phone'
import { sent } from '../requests'
import { type RouteSamples, testEachRoute } from './routes'

const current = () => navigation.isReady() && navigation.getCurrentRoute()?.name

/** The days of a calendar and numbered rows all do the same. */
const oneOfEachKind = (names: string[]) => new Map(names.map(name => [name.replace(/\d+/g, ''), name])).values()

/**
 * Opens each route as a phone does and taps what it shows, to bring up its sheets as well. It looks for what a browser
 * forgives: what the services' moods do to a screen is the matter of `crawl.web.ts`.
 */
export function crawl(samples: RouteSamples) {
  testEachRoute('opens on a phone', samples, openScreen, async ({ as, isShowcase, open, report, now }) => {
    // What a guard catches comes here too.
    Object.assign(globalThis, { RN$handleException: (fault: unknown) => report(fault) ?? true })
    ErrorUtils.setGlobalHandler(report)
    // Text outside of <Text>, a list within a scrolling page and the like: React Native says it there.
    jest.spyOn(console, 'error').mockImplementation((...words) => report(format(...words)))

    await open(as)
    const isAsking = sent.length > 0
    const opened = current()
    for (const name of oneOfEachKind(buttons().map(nameOf))) {
      const find = () => buttons().find(view => nameOf(view) === name)
      if (!find() || current() !== opened) await open(as)
      now(`after a tap on "${name}"`)
      const button = find()
      if (button) await tap(button).catch(report)
    }
    if (isShowcase) return
    // An administrator sees more.
    if (as !== 'Dũng') await open('Dũng')
    // With zeros and empty texts, and with a failure. The other moods draw nothing new.
    if (isAsking) for (const mood of ['empty', 'connection lost'] as const) await open(as, mood)
  })
}

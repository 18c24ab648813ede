import { format } from 'node:util'
import type { Mood } from '../../sandbox'
import { navigation } from '../../src/navigation/navigate'
import type { RouteName, Routes } from '../../src/navigation/routes'
import { samples } from '../../src/samples'
import { screens } from '../../src/shell/screens'
import { textOf } from './display'
import { buttons, nameOf, openScreen, tap } from './phone'

const crashTitle = 'Có lỗi xảy ra, vui lòng thử lại'

/** With data, with zeros and empty texts, and with a failure. The other moods draw nothing new. */
const moods: Mood[] = ['usual', 'empty', 'connection lost']

const current = () => navigation.isReady() && navigation.getCurrentRoute()?.name

/** The days of a calendar and numbered rows all do the same. */
const oneOfEachKind = (names: string[]) => new Map(names.map(name => [name.replace(/\d+/g, ''), name])).values()

/**
 * Opens every `of`th route as a phone does and taps what it shows, to bring up its sheets as well. It looks for what a
 * browser forgives: what the services' moods do to a screen is the other crawl's matter.
 */
export function crawl(shard: number, of: number) {
  test(`every screen opens on a phone, ${shard} of ${of}`, async () => {
    const seen = new Map<string, string>()
    let here = { route: '', when: '' }
    const report = (fault: unknown) => {
      const ours = /\bsrc\/.*:\d+/.exec(`${(fault as Error)?.stack}`.replace(/.*node_modules.*/g, ''))
      const line = `${here.route}: ${String(fault).split('\n')[0]!.slice(0, 160)}${ours ? ` at ${ours}` : ''}`
      if (!seen.has(line)) seen.set(line, here.when)
      return true
    }
    const attempt = (step: Promise<unknown>) => step.catch(report)
    const stopWatching = watchRejections(report)
    Object.assign(globalThis, { RN$handleException: report })
    ErrorUtils.setGlobalHandler(report)
    // Text outside of <Text>, a list within a scrolling page and the like: React Native says it there.
    jest.spyOn(console, 'error').mockImplementation((...words) => report(format(...words)))

    const routes = Object.keys(screens) as RouteName[]
    for (const route of routes.filter((_, index) => index % of === shard - 1)) {
      const params = samples[route]?.params as Routes[RouteName]
      const open = async (mood: Mood) => {
        // After a crash the application begins again, or every later screen would fail too.
        if (textOf().includes(crashTitle)) await attempt(tap(buttons().at(-1)!))
        await attempt(openScreen(route, params, { as: 'Dũng', mood }))
      }
      for (const mood of route.startsWith('Gallery') ? moods.slice(0, 1) : moods.toReversed()) {
        here = { route, when: mood }
        await open(mood)
      }
      const opened = current()
      for (const name of oneOfEachKind(buttons().map(nameOf))) {
        here = { route, when: `after a tap on "${name}"` }
        const find = () => buttons().find(view => nameOf(view) === name)
        if (!find() || current() !== opened) await open('usual')
        const button = find()
        if (button) await attempt(tap(button))
      }
    }
    stopWatching()
    expect([...seen].map(([line, when]) => `${line} (${when})`)).toEqual([])
  }, 600_000)
}

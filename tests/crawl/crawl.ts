import { format } from 'node:util'
import { navigation } from '@/navigation/navigate'
import { screens } from '@/shell/allScreens'
import { buttons, nameOf, views } from '../phone/display'
import { openScreen, tap } from '../phone/phone'
import { sent } from '../requests'
import { isSlip, type RouteSamples, testEachRoute, type Visit } from './routes'

/** The days of a calendar and numbered rows all do the same. */
const oneOfEachKind = (names: string[]) => new Map(names.map(name => [name.replace(/\d+/g, ''), name])).values()

/** Taps each kind of button once, which brings up the screen's sheets as well. */
async function tapEachKind({ as, isInFront, open, report, now }: Visit) {
  // Other screens have their own turn: drawing them from here too would take most of the time.
  const stay = (action: unknown) => {
    const { name } = (action as { payload?: { name?: string } }).payload ?? {}
    if (name && !(name in screens)) report(`leads to "${name}", which is no route`)
  }
  for (const name of oneOfEachKind(buttons().map(nameOf))) {
    const find = () => buttons().find(view => nameOf(view) === name)
    if (!find() || !isInFront()) await open(as)
    now(`after a tap on "${name}"`)
    const button = find()
    const leaving = jest.spyOn(navigation, 'dispatch').mockImplementation(stay)
    if (button) await tap(button).catch(report)
    leaving.mockRestore()
  }
}

/**
 * Opens each route as a phone does. It looks for what a browser forgives: what the services' moods do to a screen is
 * the matter of `crawl.web.ts`.
 */
export function crawl(samples: RouteSamples) {
  testEachRoute('opens on a phone', samples, openScreen, async visit => {
    const { as, isInFront, isShowcase, open, report, moodsOf } = visit
    // What a guard catches comes here too.
    Object.assign(globalThis, { RN$handleException: (fault: unknown) => report(fault) ?? true })
    ErrorUtils.setGlobalHandler(report)
    // Text outside of <Text>, a list within a scrolling page and the like: React Native says it there.
    jest.spyOn(console, 'error').mockImplementation((...words) => report(format(...words)))

    await open(as)
    const isAsking = sent.length > 0
    // Whoever names moods wants to see only these.
    if (isInFront() && !process.env.MOODS) await tapEachKind(visit)
    if (isShowcase) return
    // An administrator sees more.
    if (as !== 'Dũng') await open('Dũng')
    // With zeros and empty texts, with a failure and with gaps. The other moods draw nothing new.
    if (!isAsking) return
    for (const mood of moodsOf(['empty', 'connection lost', 'sparse', 'bare'])) {
      await open(as, mood)
      for (const { props } of views()) if (isSlip(props.text)) report(`shows "${props.text}"`)
    }
  })
}

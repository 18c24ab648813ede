import { navigation } from '@/navigation/navigate'
import type { RouteName, Sample } from '@/navigation/routes'
import { type Mood, moodNames } from '../../sandbox'
import { type Change, changedIn, make } from '../../sandbox/quicker'
import type { screenOpeners } from '../application'

export type RouteSamples = Record<string, Sample | undefined>

export type Visit = {
  /** The person whom the sample names. */
  as: string
  /** The showcase shows busy signs and failures on purpose, and asks the services for next to nothing. */
  isShowcase: boolean
  /** With a change, the screen shows what somebody else has made of a record. */
  open: (as: string, mood?: Mood, change?: Change) => Promise<void>
  /** False when the screen has closed, or only passes people on. */
  isInFront: () => boolean
  report: (fault: unknown) => void
  /** Says what is done from here on, for the reports. */
  now: (doing: string) => void
  moodsOf: (usual: readonly Mood[]) => Mood[]
}

const wanted = process.env.MOODS?.split(/ *, */) as Mood[] | undefined

/** Each run finds other gaps, but for the one that decides whether a change may land: there a route keeps its own. */
const seedOf = (route: string) =>
  process.env.CI
    ? [...route].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) % 10_000, 7)
    : Math.floor(Math.random() * 10_000)

/**
 * The moods to open a screen in besides the usual one. `MOODS='sparse,bare'` takes others, and `MOODS='sparse 4711'`
 * the very gaps that a report has named.
 */
function moodsOf(route: string, usual: readonly Mood[]) {
  const seed = seedOf(route)
  // One of the two kinds of gaps for each route and run: they find nearly the same, and both would take too long.
  const other = seed % 2 ? 'bare' : 'sparse'
  const moods = wanted ?? usual.filter(mood => mood !== other)
  return moods.map(mood => (mood === 'sparse' || mood === 'bare' ? (`${mood} ${seed}` as const) : mood))
}
export const everyMood = moodNames.filter(mood => mood !== 'usual')

/** What our code writes where something is missing. A crash that is shown has been reported already. */
export const isSlip = (text: unknown) =>
  typeof text === 'string' && /\b(undefined|NaN|null|Invalid Date)\b/.test(text) && !/^\w*Error: /.test(text)

/** The first line of a fault, and its place in our code. */
function summary(fault: unknown) {
  const ours = /\bsrc\/.*:\d+/.exec(`${(fault as Error)?.stack}`.replace(/.*node_modules.*/g, ''))
  return `${String(fault).split('\n')[0]!.slice(0, 300)}${ours ? ` at ${ours}` : ''}`
}

/** One test for each route, which fails with everything that `visit` reports or that nobody catches. */
export function testEachRoute(
  title: string,
  samples: RouteSamples,
  openScreen: ReturnType<typeof screenOpeners>['openScreen'],
  visit: (visit: Visit) => Promise<void>,
) {
  for (const [route, { as = 'An', params } = {}] of Object.entries(samples)) {
    test(`${route} ${title}`, async () => {
      const seen = new Map<string, Set<string>>()
      let doing = ''
      const now = (next: string) => {
        doing = next
      }
      const report = (fault: unknown) => {
        const line = summary(fault)
        seen.set(line, (seen.get(line) ?? new Set<string>()).add(doing))
      }
      const open = (as: string, mood: Mood = 'usual', change?: Change) => {
        now(`${as} · ${mood}`)
        const given = change ? changedIn(params, change) : params
        const before = () => change && make([change])
        return openScreen(route as RouteName, given as undefined, { as, mood, before }).catch(report)
      }
      const isInFront = () => navigation.isReady() && navigation.getRootState()?.routes.at(-1)?.name === route
      const stopWatching = watchRejections(reason => report(`uncaught ${summary(reason)}`))
      await visit({
        as,
        isInFront,
        isShowcase: route.startsWith('Gallery'),
        open,
        report,
        now,
        moodsOf: usual => moodsOf(route, usual),
      }).catch(report)
      stopWatching()
      if (!seen.size) return
      const lines = [...seen].map(([line, when]) => `${line} (${[...when].slice(0, 4).join(', ')})`).join('\n')
      throw Object.assign(new Error(lines), { stack: lines })
    }, 600_000)
  }
}

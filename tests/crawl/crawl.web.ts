import { navigation } from '@/navigation/navigate'
import { type Mood, setMood } from '../../sandbox'
import { crashes, openScreen, said, settled } from '../openScreen'
import { sent } from '../requests'
import { pressAll } from './pressAll'
import { everyMood, isSlip, type RouteSamples, testEachRoute, type Visit } from './routes'

const busySigns = '[role=progressbar]:not([aria-valuenow]), [aria-busy=true]'
const failedLoad = /^(Chưa tải được|Bạn không có quyền truy cập)/
const failing: Mood[] = ['refused', 'server error', 'not JSON', 'connection lost']

/** Every piece of text on the page and in the toasts since the screen opened. */
function texts() {
  const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT)
  const found = new Set(said)
  while (walker.nextNode()) found.add(walker.currentNode.textContent!)
  return found
}

/**
 * A screen that loses something when the services fail has to say so: not one new word means that nobody notices.
 * Only counts may be missing quietly.
 */
const hidesFailure = (usual: Set<string>, now: Set<string>) =>
  [...usual].some(text => /\p{L}/u.test(text) && !now.has(text)) && [...now].every(text => usual.has(text))

/** A screen to which the first has led on may read the same again. Nothing else may be repeated. */
function sentTwice(since = 0) {
  const all = sent.slice(since).map(({ request, body, front }) => ({
    text: `${request.method} ${request.url} ${body}`,
    reader: request.method === 'GET' || /"query":"\s*query\b/.test(body) ? front : undefined,
  }))
  return all
    .filter((one, index) => all.findIndex(({ text, reader }) => text === one.text && reader === one.reader) < index)
    .map(({ text }) => text.replace(/[?&]_hid=[^& ]*/, ''))
}

/** Clocks go on, and counts may be missing. */
const wordsOf = (found: Set<string>) =>
  new Set([...found].filter(text => /\p{L}/u.test(text)).map(text => text.replace(/\d+/g, '0')))

const mustBeCurrent = () => navigation.getCurrentRoute()?.name === 'CheckInV2'

async function comeBack() {
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
}

/** As the sample's person in every mood of the services; once, too, as an employee and as an administrator. */
async function openInEveryMood({ as, isShowcase, open, report, moodsOf }: Visit) {
  const look = async (person: string, mood: Mood) => {
    await open(person, mood)
    for (const crash of crashes.splice(0)) report(crash)
    if (!document.body.textContent?.trim()) report('blank')
    if (!isShowcase && document.querySelector(busySigns)) report('still busy when everything has answered')
    const shown = texts()
    for (const text of shown) if (isSlip(text)) report(`shows "${text}"`)
    if (!isShowcase && mood === 'usual') for (const request of sentTwice()) report(`sends twice: ${request}`)
    return shown
  }
  const usual = await look(as, 'usual')
  if (isShowcase) return
  const before = sent.length
  await comeBack()
  for (const request of sentTwice(before)) report(`sends twice when people come back: ${request}`)
  const shown = wordsOf(texts())
  setMood('connection lost')
  await comeBack()
  // Only whoever is about to clock in has to know.
  const changed = mustBeCurrent() ? [] : wordsOf(texts()).symmetricDifference(shown)
  for (const words of changed) report(`coming back without a connection changes "${words}"`)
  const failure = [...usual].find(text => failedLoad.test(text))
  if (failure) report(`shows "${failure}": its sample has to name a record, and a person who may see it`)
  // Moods are nothing to a screen that asks for nothing.
  for (const mood of sent.length ? moodsOf(everyMood) : []) {
    const shown = await look(as, mood)
    const lost = /^(sparse|bare|own)/.test(mood) && [...shown].find(text => text.startsWith('Chưa tải được'))
    if (lost) report(`shows "${lost}", though all has come`)
    if (failing.includes(mood) && hidesFailure(usual, shown)) report('a failed load shows nothing')
  }
  for (const other of ['An', 'Dũng']) if (other !== as) await look(other, 'usual')
}

/** All that a feature's `crawl.test.ts` says. `npm run press` goes the same way and presses every control instead. */
export function crawl(samples: RouteSamples) {
  const [title, walk] = process.env.PRESS_ALL ? ['takes every press', pressAll] : ['opens', openInEveryMood]
  testEachRoute(title, samples, openScreen, async visit => {
    const uncaught = (event: ErrorEvent) => visit.report(event.error ?? event.message)
    window.addEventListener('error', uncaught)
    // Every caught failure is written there, also one that looks to the user like a service's.
    jest.spyOn(console, 'error').mockImplementation(caught => caught instanceof TypeError && visit.report(caught))
    await walk(visit).finally(() => window.removeEventListener('error', uncaught))
  })
}

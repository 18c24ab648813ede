import { globSync, writeFileSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import { dirname, sep } from 'node:path'
import { pathToFileURL } from 'node:url'
import { samples } from '../src/features/allSamples.ts'
import { openHome, phoneOf, slowDown } from './steps/pages.mjs'
import { median, percentile, report } from './steps/report.mjs'
import { signInScreen } from './steps/signInScreen.mjs'
import { startAfresh } from './steps/stage.mjs'

/** The routes with these names, and those of the features in folders with these names. */
async function routesOf(names) {
  if (!names.length) return Object.keys(samples)
  const files = globSync('src/*/**/samples.ts')
  const routes = []
  for (const name of names) {
    const own = files.filter(file => dirname(file).split(sep).includes(name))
    if (name in samples) routes.push(name)
    else if (!own.length) throw new Error(`"${name}" is neither a feature nor a route`)
    for (const file of own) routes.push(...Object.keys((await import(pathToFileURL(file))).samples))
  }
  return [...new Set(routes)]
}

const nameOf = ({ address, body }) =>
  /\/graphql$/.test(address)
    ? (/\{(?:\s|\\n)*(\w+)/.exec(body.slice(1))?.[1] ?? 'graphql')
    : new URL(address).pathname.replace('/api/', '')

/** One broken screen counts as one without content, and doesn't end the run. */
const broken = (route, result) => failure => {
  console.log(`  ${route}: ${failure.message.split('\n')[0]}`)
  return result
}
const lanes = Math.ceil(availableParallelism() / 3)
const table = '.cache/bench/screens.tsv'
const nothing = { waves: [], unanswered: [], answered: [] }

/**
 * Opens the route without a clock, to learn its round trips and its content. Content is what only the answers bring
 * into sight: never the top bar, tabs or grey shapes. Where they bring nothing, it is what stands below the top bar.
 */
async function study(route) {
  const { as = 'An', params } = samples[route]
  const page = await openHome(await phoneOf(as))
  const seen = await page.evaluate(given => bench.openInWaves(...given), [route, params]).catch(broken(route, nothing))
  await page.close()
  if (!seen) return { route, isMissing: true }
  const { waves, unanswered, answered } = seen
  const brought = answered.filter(thing => !unanswered.includes(thing))
  const hasFailed = answered.includes('Thử lại')
  return { route, as, params, waves, content: hasFailed ? [] : brought.length ? brought : answered }
}

/** From a home at rest, with nothing of the screen loaded. One early word is no content yet: it takes three. */
async function timeOn(page, { route, params, content }) {
  await startAfresh()
  await slowDown(page)
  const opening = [route, params, content, Math.min(3, content.length)]
  const time = await page.evaluate(given => bench.timeOpening(...given), opening).catch(broken(route, Infinity))
  await page.close()
  return time
}

/** The homes start side by side, which is most of the work; the clock runs for one screen at a time. */
async function timesOf(screens) {
  await startAfresh()
  const homes = await Promise.all(screens.map(async ({ as, content }) => content.length && openHome(await phoneOf(as))))
  const times = []
  for (const [index, page] of homes.entries()) times.push(page ? await timeOn(page, screens[index]) : Infinity)
  return times
}

const chainOf = ({ waves }) =>
  waves.map(([first, ...more]) => nameOf(first) + (more.length ? ` +${more.length}` : '')).join(' → ')

/**
 * All routes, slowest first, as a table: milliseconds, round trips in a row, and what each of them asked.
 * It is written as they come, so a run that was ended early leaves what it has found.
 */
const write = screens =>
  writeFileSync(
    table,
    screens
      .filter(({ isMissing }) => !isMissing)
      .toSorted((a, b) => b.time - a.time || b.waves.length - a.waves.length)
      .map(
        screen => `${[screen.route, Math.round(screen.time ?? 0), screen.waves.length, chainOf(screen)].join('\t')}\n`,
      )
      .join(''),
  )

function printTen(title, screens, figureOf, lineOf) {
  console.log(`  ${title}`)
  for (const screen of screens.toSorted((a, b) => figureOf(b) - figureOf(a)).slice(0, 10)) {
    console.log(`    ${screen.route.padEnd(32)} ${lineOf(screen)}`)
  }
}

export default async function screens({ only }) {
  const waiting = await routesOf(only)
  console.log(`  Opening ${waiting.length} routes, some seconds each…`)
  const studied = []
  const lane = async () => {
    while (waiting.length) {
      studied.push(await study(waiting.shift()))
      write(studied)
    }
  }
  await Promise.all(Array.from({ length: lanes }, lane))
  const missing = studied.filter(({ isMissing }) => isMissing).map(({ route }) => route)
  if (missing.length) console.log(`  Not in this build: ${missing.join(', ')}`)

  const all = studied.filter(({ isMissing }) => !isMissing)
  const limit = (await signInScreen()).time
  for (let first = 0; first < all.length; first += lanes) {
    const some = all.slice(first, first + lanes)
    for (const [index, time] of (await timesOf(some)).entries()) {
      const screen = some[index]
      // One hiccup of the machine doesn't decide.
      screen.time = time <= limit ? time : median([time, ...(await timesOf([screen, screen]))])
    }
    write(all)
  }

  console.log(`  All routes: ${table}`)
  printTen(
    'Slowest to first content',
    all,
    ({ time }) => time,
    ({ time, content }) =>
      time === Infinity ? 'no content' : `${Math.round(time)} ms  ${content.join(' · ').slice(0, 70)}`,
  )
  printTen(
    'Most round trips in a row',
    all.filter(({ waves }) => waves.length),
    ({ waves }) => waves.length,
    screen => `${screen.waves.length}  ${chainOf(screen)}`,
  )
  const inTime = all.filter(({ time }) => time <= limit).length
  report(
    `First content of 95 of 100 routes, against sign-in (${inTime} of ${all.length} in time)`,
    percentile(
      all.map(({ time }) => time),
      0.95,
    ),
    'ms',
    limit,
  )
}

/**
 * `npm run look -- FoundItems --as Bình --mood empty --params '{"id":"f1"}' --width 360 --to pictures/x.png`:
 * a picture of one screen, as wide and high as a phone. Quick while `npm start` runs; starts it otherwise.
 */
import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium as browser } from '@playwright/test'
import { samples } from '../src/features/allSamples.ts'
import { chromium } from './chromium.mjs'
import { enlargeText } from './largeText.mjs'

const { values, positionals, tokens } = parseArgs({
  tokens: true,
  allowPositionals: true,
  options: {
    /** Without it, the person whom the route's sample names. */
    as: { type: 'string' },
    mood: { type: 'string', default: 'usual' },
    params: { type: 'string' },
    width: { type: 'string', default: '390' },
    height: { type: 'string', default: '844' },
    /** Pixels of the picture for each of the screen's. */
    scale: { type: 'string', default: '2' },
    /** Texts to press one after the other before the picture is taken. */
    press: { type: 'string', multiple: true },
    /** `--type 'Lý do=Bị ốm'`: a field by its label or placeholder, and its text. In order with the presses. */
    type: { type: 'string', multiple: true },
    /** How much larger the user has text drawn: --text 1.3. */
    text: { type: 'string' },
    wait: { type: 'string', default: '800' },
    full: { type: 'boolean', default: false },
    to: { type: 'string' },
  },
})
const [route] = positionals
if (!route) {
  console.error(`Which screen? One of: ${Object.keys(samples).join(', ')}`)
  process.exit(1)
}

const running = '.cache/running.json'
const isAlive = async () => {
  if (!existsSync(running)) return false
  const { web } = JSON.parse(readFileSync(running, 'utf8'))
  return fetch(`http://localhost:${web}`).then(
    () => true,
    () => false,
  )
}
let own
if (!(await isAlive())) {
  own = spawn(process.execPath, ['scripts/start.mjs'], { stdio: ['ignore', 'pipe', 'inherit'] })
  await new Promise(ready =>
    own.stdout.on('data', text => String(text).includes('Open http') && setTimeout(ready, 100)),
  )
}
const { web, api } = JSON.parse(readFileSync(running, 'utf8'))

const window = await browser.launch({ executablePath: chromium() })
const page = await window.newPage({
  viewport: { width: Number(values.width), height: Number(values.height) },
  deviceScaleFactor: Number(values.scale),
  locale: 'vi-VN',
  timezoneId: 'Asia/Ho_Chi_Minh',
})
// Whoever edits a file meanwhile would load the page anew.
await page.routeWebSocket(/\/hot\b/, asked => {
  const server = asked.connectToServer()
  server.onMessage(text => /"type":"(update|reload)/.test(String(text)) || asked.send(text))
})
page.on('pageerror', error => console.error(`The page says: ${error.message}`))

if (values.text) await enlargeText(page, Number(values.text))
await page.goto(`http://localhost:${web}`)
if (route !== 'Auth') {
  await page.getByText('Đăng nhập', { exact: true }).click()
  await page
    .getByRole('link', { name: new RegExp(`(^| )${values.as ?? samples[route]?.as ?? 'An'}( |$)`) })
    .first()
    .click()
  await page.waitForFunction(() => globalThis.openRoute?.isSignedIn())
  // Only this page's services are in that mood: others may be looking at the same time.
  await page.route(`**://*.localhost:${api}/**`, asked =>
    asked.continue({ headers: { ...asked.request().headers(), 'x-sandbox-mood': values.mood } }),
  )
  const params = values.params ? JSON.parse(values.params) : samples[route]?.params
  const isKnown = await page.evaluate(([name, given]) => globalThis.openRoute(name, given), [route, params])
  if (!isKnown) {
    console.error(`There is no screen "${route}". Without a name this command lists them.`)
    own?.kill('SIGTERM')
    process.exit(1)
  }
}
// A slow service is looked at while it is slow; otherwise the picture waits for the screen.
if (values.mood !== 'slow') {
  await page.waitForLoadState('networkidle')
  await page
    .waitForFunction(() => !document.querySelector('[role=progressbar]'), null, { timeout: 8000 })
    .catch(() => {})
}
await page.waitForTimeout(Number(values.wait))
const exact = { exact: true }
/** Screens beneath the one in front stay in the document. */
const inSight = found =>
  found.and(page.locator(':not([aria-hidden=true] *, [inert] *)')).filter({ visible: true }).first()
const steps = {
  press: name => inSight(page.getByText(name, exact).or(page.getByLabel(name, exact))).click(),
  type(given) {
    const [label, ...text] = given.split('=')
    const named = page.getByLabel(label, exact).or(page.getByPlaceholder(label, exact))
    return inSight(named.and(page.locator('input, textarea'))).fill(text.join('='))
  },
}
for (const { name, value } of tokens.filter(token => token.name in steps)) {
  await steps[name](value)
  // A search waits for a pause in the typing.
  await page.waitForTimeout(name === 'type' ? 1200 : 600)
}
const to = values.to ?? `pictures/${route}${values.mood === 'usual' ? '' : `-${values.mood.replaceAll(' ', '-')}`}.png`
mkdirSync(dirname(to), { recursive: true })
await page.screenshot({ path: to, fullPage: values.full })
console.log(to)
await window.close()
own?.kill('SIGTERM')
process.exit(0)

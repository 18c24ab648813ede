/**
 * `npm run look -- FoundItems --as Bình --mood empty --params '{"id":"f1"}' --width 360 --to pictures/x.png`:
 * a picture of one screen, as wide and high as a phone. Quick while `npm start` runs; starts it otherwise.
 */
import { spawn } from 'node:child_process'
import { existsSync, mkdirSync, readFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'
import { chromium as browser } from '@playwright/test'
import { samples } from '../src/samples.ts'
import { chromium } from './chromium.mjs'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string', default: 'An' },
    mood: { type: 'string', default: 'usual' },
    params: { type: 'string' },
    width: { type: 'string', default: '390' },
    height: { type: 'string', default: '844' },
    /** Texts to press one after the other before the picture is taken. */
    press: { type: 'string', multiple: true, default: [] },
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
  deviceScaleFactor: 2,
  locale: 'vi-VN',
  timezoneId: 'Asia/Ho_Chi_Minh',
})
page.on('pageerror', error => console.error(`The page says: ${error.message}`))

await page.goto(`http://localhost:${web}`)
if (route !== 'Auth') {
  await page.getByText('Đăng nhập', { exact: true }).click()
  await page
    .getByRole('link', { name: new RegExp(`(^| )${values.as}( |$)`) })
    .first()
    .click()
  await page.waitForFunction(() => globalThis.openRoute?.isSignedIn())
  // Only this page's services are in that mood: others may be looking at the same time.
  await page.route(`**://*.localhost:${api}/**`, asked =>
    asked.continue({ headers: { ...asked.request().headers(), 'x-sandbox-mood': values.mood } }),
  )
  const params = values.params ? JSON.parse(values.params) : samples[route]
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
for (const name of values.press) {
  await page
    .getByText(name, { exact: true })
    .or(page.getByLabel(name, { exact: true }))
    .filter({ visible: true })
    .first()
    .click()
  await page.waitForTimeout(500)
}
const to = values.to ?? `pictures/${route}${values.mood === 'usual' ? '' : `-${values.mood.replaceAll(' ', '-')}`}.png`
mkdirSync(dirname(to), { recursive: true })
await page.screenshot({ path: to, fullPage: values.full })
console.log(to)
await window.close()
own?.kill('SIGTERM')
process.exit(0)

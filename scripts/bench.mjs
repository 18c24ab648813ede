/** `npm run bench`: what a person waits for, measured on the production web build with a slow processor. */

import { spawn } from 'node:child_process'
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import { chromium as browser } from '@playwright/test'
import './icons.mjs'
import { exportBundle } from './build.mjs'
import { chromium } from './chromium.mjs'
import { serveFolder } from './serveFolder.mjs'
import { freePort, sandboxSettings } from './settings.mjs'

const rounds = 9
const slowness = 4
const empty = '.cache/empty'

/** The smallest application of the same tools: one text. */
function buildEmpty(env) {
  mkdirSync(empty, { recursive: true })
  const files = {
    'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'index.js' }),
    'app.json': JSON.stringify({ expo: { name: 'empty', slug: 'empty', web: { bundler: 'metro', output: 'single' } } }),
    'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname)
config.watchFolders = [require('node:path').resolve(__dirname, '../../node_modules')]
module.exports = config`,
    'index.js': `import { registerRootComponent } from 'expo'
import { createElement } from 'react'
import { Text } from 'react-native'
registerRootComponent(() => createElement(Text, null, 'Đăng nhập'))`,
  }
  for (const [name, text] of Object.entries(files)) writeFileSync(`${empty}/${name}`, text)
  exportBundle('web', 'dist', env, empty)
}

const median = numbers => numbers.toSorted((a, b) => a - b)[Math.floor(numbers.length / 2)]
const cpu = async (page, rate) =>
  (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate })

/** Milliseconds until the sign-in text shows, and the compressed size of the scripts that came before it. */
async function start(window, address) {
  const context = await window.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await cpu(page, slowness)
  const scripts = []
  page.on('response', answer => answer.url().endsWith('.js') && scripts.push(answer))
  await page.addInitScript(() => {
    const look = () => {
      if (document.body?.textContent.includes('Đăng nhập')) globalThis.shownAt = performance.now()
      else requestAnimationFrame(look)
    }
    look()
  })
  await page.goto(address)
  const time = await page.waitForFunction(() => globalThis.shownAt).then(shown => shown.jsonValue())
  const loaded = await page.evaluate(
    shownAt =>
      performance
        .getEntriesByType('resource')
        .filter(entry => entry.responseEnd < shownAt)
        .map(entry => entry.name),
    time,
  )
  const before = scripts.filter(answer => loaded.includes(answer.url()))
  const sizes = await Promise.all(before.map(async answer => gzipSync(await answer.body(), { level: 9 }).length))
  await context.close()
  return { time, size: sizes.reduce((sum, size) => sum + size, 0) / 1024 }
}

const api = await freePort(4200)
const env = { ...sandboxSettings(api), EXPO_PUBLIC_GALLERY: 'true' }
console.log('Building the application and an empty one…')
rmSync('dist/bench', { recursive: true, force: true })
exportBundle('web', 'dist/bench', env)
buildEmpty(env)

const [appPort, emptyPort] = [await freePort(8200), await freePort(8300)]
const servers = [await serveFolder('dist/bench', appPort), await serveFolder(`${empty}/dist`, emptyPort)]
const sandbox = spawn(process.execPath, ['sandbox/serve.ts'], { env, stdio: 'inherit' })
const window = await browser.launch({ executablePath: chromium() })

const times = { app: [], empty: [] }
let size = 0
for (let round = 0; round <= rounds; round++) {
  const app = await start(window, `http://localhost:${appPort}`)
  const bare = await start(window, `http://localhost:${emptyPort}`)
  size = app.size
  // The first round warms the machine.
  if (round) {
    times.app.push(app.time)
    times.empty.push(bare.time)
  }
}
const ratio = median(times.app) / median(times.empty)
console.log(`Scripts before sign-in: ${size.toFixed(0)} KB compressed (at most 260)`)
console.log(
  `Sign-in shows after ${ratio.toFixed(2)} times an empty application (at most 2.0): ` +
    `${median(times.app).toFixed(0)} and ${median(times.empty).toFixed(0)} ms`,
)

/** Signs in and waits for the home: milliseconds from its opening to its first content. */
async function openHome(page) {
  await page.goto(`http://localhost:${appPort}`)
  await page.getByText('Đăng nhập', { exact: true }).click()
  await page.getByRole('link', { name: 'Nguyễn Thị An' }).click()
  await page.waitForFunction(() => globalThis.openRoute?.isSignedIn())
  // Now as on every other morning: with a stored sign-in.
  await cpu(page, slowness)
  await page.addInitScript(() => {
    const look = () => {
      const now = performance.now()
      // The last moment of the launch check is the first of the home.
      if (document.querySelector('[aria-label="Đang đăng nhập"]')) globalThis.openedAt = now
      else if (globalThis.openedAt && document.body.textContent.includes('Hộp thư')) {
        globalThis.homeAt = now
        return
      }
      requestAnimationFrame(look)
    }
    requestAnimationFrame(look)
  })
  await page.reload()
  await page.waitForFunction(() => globalThis.homeAt)
  return page.evaluate(() => globalThis.homeAt - globalThis.openedAt)
}

const openRoute = async (page, name, text) => {
  await page.evaluate(route => globalThis.openRoute(route), name)
  await page.getByText(text).first().waitFor()
  await page.waitForTimeout(1000)
}

/** Scrolls a long list for some seconds: the frame time that 95 of 100 frames keep, and the most rows at a time. */
async function scroll(page) {
  await openRoute(page, 'GalleryPeople5000', '5.000')
  await page.mouse.move(200, 400)
  const frames = page.evaluate(async () => {
    const times = []
    let rows = 0
    let last = performance.now()
    const end = last + 4000
    while (last < end) {
      const now = await new Promise(requestAnimationFrame)
      times.push(now - last)
      last = now
      rows = Math.max(rows, document.querySelectorAll('[style*=flow-root]').length)
    }
    return { time: times.sort((a, b) => a - b)[Math.floor(times.length * 0.95)], rows }
  })
  // As fast as a thumb flings: some 4,000 points a second.
  for (let step = 0; step < 100; step++) {
    await page.mouse.wheel(0, 120)
    await page.waitForTimeout(30)
  }
  return frames
}

/** Milliseconds from a tap until a sheet has begun to move. */
async function openSheet(page) {
  await openRoute(page, 'GallerySheets', 'Loại phép')
  const times = []
  for (let round = 0; round < rounds; round++) {
    const moved = page.evaluate(
      () =>
        new Promise(done => {
          addEventListener(
            'pointerdown',
            ({ timeStamp }) => {
              let first
              const look = () => {
                const top = [...document.querySelectorAll('[role=dialog] *')]
                  .find(part => part.textContent === 'Phép năm')
                  ?.getBoundingClientRect().top
                first ??= top
                if (top !== undefined && top !== first) done(performance.now() - timeStamp)
                else requestAnimationFrame(look)
              }
              look()
            },
            { once: true, capture: true },
          )
        }),
    )
    await page.getByText('Loại phép').first().click()
    times.push(await moved)
    await page.waitForTimeout(600)
    await page.keyboard.press('Escape')
    await page.waitForTimeout(600)
  }
  return median(times)
}

const page = await (await window.newContext({ viewport: { width: 390, height: 844 } })).newPage()
const home = await openHome(page)
const signIn = median(times.app)
const list = await scroll(page)
const sheet = await openSheet(page)
console.log(
  `The home shows its first content ${home.toFixed(0)} ms after it opens (at most ${signIn.toFixed(0)}, as sign-in)`,
)
console.log(
  `In a list of 5,000 people 95 of 100 frames take ${list.time.toFixed(0)} ms (at most 50), with ${list.rows} rows (at most 100)`,
)
console.log(`A sheet moves ${sheet.toFixed(0)} ms after the tap (at most 100)`)

await window.close()
sandbox.kill()
for (const server of servers) server.close()
const isGood = size <= 260 && ratio <= 2 && home <= signIn && list.time <= 50 && list.rows <= 100 && sheet <= 100
process.exit(isGood ? 0 : 1)

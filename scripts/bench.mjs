/** `npm run bench`: what a person waits for, measured on the production web build with a slow processor. */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import { spawn } from 'node:child_process'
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
const cpu = async (page, rate) => (await page.context().newCDPSession(page)).send('Emulation.setCPUThrottlingRate', { rate })

/** Milliseconds until the sign-in text shows, and the compressed size of the scripts that came before it. */
async function start(window, address) {
  const context = await window.newContext({ viewport: { width: 390, height: 844 } })
  const page = await context.newPage()
  await cpu(page, slowness)
  const scripts = []
  page.on('response', answer => answer.url().endsWith('.js') && scripts.push(answer))
  await page.addInitScript(() => {
    const look = () => {
      if (document.body?.innerText.includes('Đăng nhập')) globalThis.shownAt = performance.now()
      else requestAnimationFrame(look)
    }
    look()
  })
  await page.goto(address)
  const time = await page.waitForFunction(() => globalThis.shownAt).then(shown => shown.jsonValue())
  const loaded = await page.evaluate(
    shownAt => performance.getEntriesByType('resource').filter(entry => entry.responseEnd < shownAt).map(entry => entry.name),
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

await window.close()
sandbox.kill()
for (const server of servers) server.close()
process.exit(size <= 260 && ratio <= 2 ? 0 : 1)

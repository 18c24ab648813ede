/**
 * Builds the web application for sandboxes of its own and walks through it in a real browser. With `--build` it only
 * builds and with `--built` it only walks, for one and the same caller: a build leaves most cores to others.
 */
import { spawn } from 'node:child_process'
import { rmSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import './icons.mjs'
import { exportBundle } from './build.mjs'
import { chromium } from './chromium.mjs'
import { serveFolder } from './serveFolder.mjs'
import { freePort, sandboxSettings } from './settings.mjs'

const wanted = process.argv.slice(2)
const half = ['--build', '--built'].includes(wanted[0]) && wanted.shift()
// Nobody listens there: each browser is led to a sandbox of its own.
const api = 4200
const env = sandboxSettings(api)
// Several runs at once keep out of each other's way.
const folder = `dist/journeys/${half ? process.ppid : process.pid}`
if (half !== '--built') exportBundle('web', folder, env)
if (half === '--build') process.exit()

const browser = chromium()
const web = await freePort(8100 + (process.pid % 500))
const server = await serveFolder(folder, web)
// Journeys run side by side, each lane with a sandbox of its own. A browser keeps nearly three cores busy.
const lanes = []
while (lanes.length < Math.ceil(availableParallelism() / 3)) {
  lanes.push(await freePort((lanes.at(-1) ?? 30_000 + (process.pid % 1000) * 10) + 1))
}
const sandboxes = lanes.map(port =>
  spawn(process.execPath, ['sandbox/serve.ts'], { env: { ...env, SANDBOX_PORT: port }, stdio: 'inherit' }),
)
const journeys = spawn(process.execPath, ['node_modules/@playwright/test/cli.js', 'test', ...wanted], {
  env: { ...env, CHROMIUM: browser, WEB: `http://localhost:${web}`, API: `localhost:${api}`, LANES: lanes.join() },
  stdio: 'inherit',
})
journeys.on('exit', code => {
  for (const sandbox of sandboxes) sandbox.kill()
  server.close()
  rmSync(folder, { recursive: true })
  process.exit(code ?? 1)
})

/** Builds the web application for sandboxes of its own and walks through it in a real browser. */
import { spawn } from 'node:child_process'
import { rmSync } from 'node:fs'
import { availableParallelism } from 'node:os'
import './icons.mjs'
import { exportBundle } from './build.mjs'
import { chromium } from './chromium.mjs'
import { serveFolder } from './serveFolder.mjs'
import { freePort, sandboxSettings } from './settings.mjs'

const browser = chromium()
const api = await freePort(4200 + (process.pid % 500))
const web = await freePort(8100 + (process.pid % 500))
const env = sandboxSettings(api)
// Several runs at once keep out of each other's way.
const folder = `dist/journeys/${process.pid}`
exportBundle('web', folder, env)

const server = await serveFolder(folder, web)
// Journeys run side by side, each lane with a sandbox of its own. A browser keeps nearly three cores busy.
const lanes = []
while (lanes.length < Math.ceil(availableParallelism() / 3)) {
  lanes.push(await freePort((lanes.at(-1) ?? 30_000 + (process.pid % 1000) * 10) + 1))
}
const sandboxes = lanes.map(port =>
  spawn(process.execPath, ['sandbox/serve.ts'], { env: { ...env, SANDBOX_PORT: port }, stdio: 'inherit' }),
)
const journeys = spawn(process.execPath, ['node_modules/@playwright/test/cli.js', 'test', ...process.argv.slice(2)], {
  env: { ...env, CHROMIUM: browser, WEB: `http://localhost:${web}`, API: `localhost:${api}`, LANES: lanes.join() },
  stdio: 'inherit',
})
journeys.on('exit', code => {
  for (const sandbox of sandboxes) sandbox.kill()
  server.close()
  rmSync(folder, { recursive: true })
  process.exit(code ?? 1)
})

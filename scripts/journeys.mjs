/** Builds the web application for a sandbox of its own and walks through it in a real browser. */
import { spawn } from 'node:child_process'
import './icons.mjs'
import { exportBundle } from './build.mjs'
import { chromium } from './chromium.mjs'
import { serveFolder } from './serveFolder.mjs'
import { freePort, sandboxSettings } from './settings.mjs'

const browser = chromium()
const api = await freePort(4100)
const web = await freePort(8100)
const env = sandboxSettings(api)
exportBundle('web', 'dist/journeys', env)

const server = await serveFolder('dist/journeys', web)
const sandbox = spawn(process.execPath, ['sandbox/serve.ts'], { env, stdio: 'inherit' })
const journeys = spawn(process.execPath, ['node_modules/@playwright/test/cli.js', 'test', ...process.argv.slice(2)], {
  env: { ...env, CHROMIUM: browser, WEB: `http://localhost:${web}`, API: `localhost:${api}` },
  stdio: 'inherit',
})
journeys.on('exit', code => {
  sandbox.kill()
  server.close()
  process.exit(code ?? 1)
})

import { spawn } from 'node:child_process'
import { request } from 'node:http'
import { setTimeout as wait } from 'node:timers/promises'
import { chromium as playwright } from '@playwright/test'
import { chromium } from '../../scripts/chromium.mjs'
import { serveFolder } from '../../scripts/serveFolder.mjs'
import { freePort, sandboxSettings } from '../../scripts/settings.mjs'
import { builds } from './builds.mjs'

/** Every build asks this port, and the browser leads it to the run's own sandbox: so any run can use any build. */
const builtPort = 4200

/** What scenarios run on: the `browser`, the addresses of the `app` and of an `empty` one, and the app's `folder`. */
export const stage = {}

const serve = async folder => `http://localhost:${(await serveFolder(folder, 0)).address().port}`

async function startSandbox(env) {
  const port = await freePort(20_000 + (process.pid % 10_000))
  const sandbox = spawn(process.execPath, ['sandbox/serve.ts'], {
    env: { ...env, SANDBOX_PORT: port },
    stdio: ['ignore', 'ignore', 'inherit'],
  })
  process.on('exit', () => sandbox.kill())
  while (!(await fetch(`http://localhost:${port}`).catch(() => false))) {
    if (sandbox.exitCode !== null) throw new Error("The sandbox didn't start")
    await wait(100)
  }
  return port
}

export async function openStage({ reuse }) {
  const env = { ...sandboxSettings(builtPort), EXPO_PUBLIC_GALLERY: 'true' }
  const { app, empty } = builds(env, reuse)
  const port = await startSandbox(env)
  Object.assign(stage, {
    port,
    folder: app,
    app: await serve(app),
    empty: await serve(empty),
    browser: await playwright.launch({
      executablePath: chromium(),
      args: [`--host-resolver-rules=MAP *localhost:${builtPort} 127.0.0.1:${port}`],
    }),
  })
}

export const closePages = () => Promise.all(stage.browser.contexts().map(context => context.close()))

/** Presses a button of the sandbox's own page. */
export const tellSandbox = path =>
  new Promise((done, fail) => {
    const headers = { host: `sandbox.localhost:${builtPort}` }
    request({ port: stage.port, method: 'POST', path, headers }, answer =>
      answer.resume().statusCode === 303 ? done() : fail(new Error(`The sandbox says ${answer.statusCode}`)),
    )
      .on('error', fail)
      .end()
  })

/** Gives the sandbox its first data back, whatever has been read, saved or switched since. */
export const startAfresh = () => tellSandbox('/afresh')

import { readFileSync } from 'node:fs'
import { createServer } from 'node:net'

/** The first free port from this one on. */
export const freePort = port =>
  new Promise(done => {
    const server = createServer()
      .once('error', () => done(freePort(port + 1)))
      .listen(port, () => server.close(() => done(port)))
  })

/** Settings of a build that talks to the sandbox on this port; the environment wins. */
export const sandboxSettings = port => {
  const text = readFileSync(new URL('../sandbox/settings.json', import.meta.url), 'utf8')
  return { ...JSON.parse(text.replaceAll(':4000', `:${port}`)), ...process.env, SANDBOX_PORT: String(port) }
}

/** A deployment's settings when it gives any, and then none of the sandbox's; app.config.ts misses what is left out. */
export function buildSettings(sandboxPort = 4000) {
  if (process.env.EXPO_PUBLIC_API_HOST || process.env.EXPO_PUBLIC_PRODUCTION === 'true') return process.env
  console.log(`No EXPO_PUBLIC_API_HOST given: building for the sandbox on port ${sandboxPort}.`)
  return sandboxSettings(sandboxPort)
}

/** Where `npm start` notes its ports, as `{ web, api }`, for as long as it runs. */
export const runningFile = '.cache/running.json'

/** Keeps the Expo command quiet, and working without the internet. */
export const quiet = { CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }

/** All of `public` would go along, the browser's face detector too. */
export const forPhones = { EXPO_PUBLIC_FOLDER: 'none' }

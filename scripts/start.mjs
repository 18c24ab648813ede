/** `npm start`: the company's services and the application, until Ctrl-C. */
import { spawn } from 'node:child_process'
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import './icons.mjs'
import { freePort, quiet, sandboxSettings } from './settings.mjs'

const api = await freePort(4000)
const web = await freePort(8081)
// Not CI: that would switch off reloading.
const env = { ...sandboxSettings(api), ...quiet, CI: '' }

let isReady = false
/** One line for each part of the application that a page asks for. */
const isChatter = /Web Bundled|React DevTools|React Native DevTools/
const parts = [
  ['--watch', '--watch-preserve-output', 'sandbox/serve.ts'],
  ['node_modules/expo/bin/cli', 'start', '--port', String(web)],
].map(args => spawn(process.execPath, args, { env, stdio: ['ignore', 'pipe', 'inherit'] }))

/** `npm run look` finds the running application here. */
const running = '.cache/running.json'
mkdirSync('.cache', { recursive: true })

const stop = code => {
  rmSync(running, { force: true })
  for (const part of parts) part.kill()
  process.exit(code)
}
for (const part of parts) {
  part.on('exit', () => stop(1))
  part.stdout.on('data', text => {
    const lines = String(text)
      .split('\n')
      .filter(line => !isChatter.test(line))
    if (isReady && lines.some(Boolean)) process.stdout.write(lines.join('\n'))
  })
}
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop(0))

console.log('Preparing the application…')
const get = address => fetch(address).catch(() => new Promise(done => setTimeout(done, 200)).then(() => get(address)))
const page = `http://localhost:${web}`
const [, script = ''] = /<script src="([^"]+)"/.exec(await (await get(page)).text()) ?? []
const bundle = await get(page + script.replaceAll('&amp;', '&'))
if (!bundle.ok) console.error((await bundle.json()).message)
console.log(`Open ${page}\nHow the services answer can be changed at http://sandbox.localhost:${api}`)
writeFileSync(running, JSON.stringify({ web, api }))
isReady = true

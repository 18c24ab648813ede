/** `npm start`: the company's services and the application, until Ctrl-C. */
import { spawn } from 'node:child_process'
import { mkdirSync, rmSync, writeFileSync } from 'node:fs'
import './browserFiles.mjs'
import './icons.mjs'
import { freePort, quiet, runningFile, sandboxSettings } from './settings.mjs'

const parts = []
let isReady = false

function stop(code) {
  if (isReady) rmSync(runningFile, { force: true })
  for (const part of parts) part.kill()
  process.exit(code)
}
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => stop(0))

/** One line for each part of the application that a page asks for. */
const isChatter = /Web Bundled|React DevTools|React Native DevTools|Sandbox listens/
const isPortTaken = /EADDRINUSE|Port \d+ is unavailable/

function passOn(part) {
  part.on('exit', () => stop(1))
  part.stdout.on('data', text => {
    const lines = String(text)
      .split('\n')
      .filter(line => !isChatter.test(line))
    if (isReady && lines.some(Boolean)) process.stdout.write(lines.join('\n'))
  })
  part.stderr.on('data', text => {
    process.stderr.write(text)
    // The sandbox has lost its port during a restart: the page would go on with somebody else's.
    if (isPortTaken.test(text)) stop(1)
  })
}

/**
 * Starts a server on the first port that it really gets, and gives that port. Another program may take a free one
 * before ours listens, so only the server's own word counts.
 */
async function serve(firstPort, start, isListening) {
  const port = await freePort(firstPort)
  const part = start(port)
  parts.push(part)
  let output = ''
  await new Promise(done => {
    const hear = text => {
      output += text
      // A watched program that fails doesn't end.
      if (isListening.test(output) || isPortTaken.test(output) || output.includes('Failed running')) done()
    }
    part.on('close', done)
    for (const stream of [part.stdout, part.stderr]) stream.on('data', hear)
  })
  for (const stream of [part.stdout, part.stderr]) stream.removeAllListeners('data')
  if (isPortTaken.test(output)) {
    part.kill()
    return serve(port + 1, start, isListening)
  }
  if (!isListening.test(output)) {
    console.error(output)
    stop(1)
  }
  passOn(part)
  return port
}

// Not CI: that would switch off reloading.
const node = (api, ...args) =>
  spawn(process.execPath, args, {
    env: { ...sandboxSettings(api), ...quiet, CI: '' },
    stdio: ['ignore', 'pipe', 'pipe'],
  })

console.log('Preparing the application…')
const sandbox = port => node(port, '--watch', '--watch-preserve-output', 'sandbox/serve.ts')
const api = await serve(4000, sandbox, /Sandbox listens/)
const bundler = port => node(api, 'node_modules/expo/bin/cli', 'start', '--port', String(port))
const web = await serve(8081, bundler, /Waiting on/)

const page = `http://localhost:${web}`
const [, script = ''] = /<script src="([^"]+)"/.exec(await (await fetch(page)).text()) ?? []
const bundle = await fetch(page + script.replaceAll('&amp;', '&'))
if (!bundle.ok) console.error((await bundle.json()).message)
console.log(`Open ${page}\nHow the services answer can be changed at http://sandbox.localhost:${api}`)
mkdirSync('.cache', { recursive: true })
writeFileSync(runningFile, JSON.stringify({ web, api }))
isReady = true

/** `npm test`: types, lint, rules and screens side by side, then the journeys through a real browser. */
import { spawn } from 'node:child_process'
import './icons.mjs'
import { chromium } from './chromium.mjs'

chromium()

const run = (name, file, ...args) =>
  new Promise(done => {
    const start = Date.now()
    const child = spawn(process.execPath, [file, ...args], { stdio: ['ignore', 'pipe', 'pipe'] })
    let text = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', more => (text += more))
    child.on('exit', code => {
      const seconds = ((Date.now() - start) / 1000).toFixed(1)
      console.log(code ? `✗ ${name} (${seconds} s)\n${text}` : `✓ ${name} (${seconds} s)`)
      done(code === 0)
    })
  })

const modules = 'node_modules'
const results = await Promise.all([
  run('types', `${modules}/typescript/bin/tsc`, '--noEmit'),
  run('lint', `${modules}/@biomejs/biome/bin/biome`, 'check', '.'),
  run('rules and screens', `${modules}/jest/bin/jest.js`, '--maxWorkers=100%'),
])
results.push(await run('journeys', 'scripts/journeys.mjs'))
process.exit(results.every(Boolean) ? 0 : 1)

/** `npm test`: types, lint, rules and screens side by side, then the journeys through a real browser. */
import { spawn } from 'node:child_process'
import { stripVTControlCharacters } from 'node:util'
import './icons.mjs'
import { chromium } from './chromium.mjs'

chromium()

/** What the runners say last: "Tests: 1 failed, 80 passed, 81 total", or "  4 passed (12s)" on lines of their own. */
function countIn(text, outcome) {
  const lines = stripVTControlCharacters(text).match(/^(Tests:.*| +\d+ (passed|failed).*)$/gm) ?? []
  return Number(
    lines
      .join()
      .match(new RegExp(`\\d+(?= ${outcome})`, 'g'))
      ?.at(-1) ?? 0,
  )
}

/** A step that has no tests to count, or that fails outside of them, counts as one. */
const run = (name, file, ...args) =>
  new Promise(done => {
    const start = Date.now()
    const child = spawn(process.execPath, [file, ...args], { stdio: ['ignore', 'pipe', 'pipe'] })
    let text = ''
    for (const stream of [child.stdout, child.stderr]) stream.on('data', more => (text += more))
    child.on('close', code => {
      const seconds = ((Date.now() - start) / 1000).toFixed(1)
      console.log(code !== 0 ? `✗ ${name} (${seconds} s)\n${text}` : `✓ ${name} (${seconds} s)`)
      const [passed, failed] = [countIn(text, 'passed'), countIn(text, 'failed')]
      done(code === 0 ? { passed: passed || 1, failed: 0 } : { passed, failed: failed || 1 })
    })
  })

const modules = 'node_modules'
const results = await Promise.all([
  run('types', `${modules}/typescript/bin/tsc`, '--noEmit'),
  run('lint', `${modules}/@biomejs/biome/bin/biome`, 'check', '.'),
  // A worker keeps some memory of every file it has run.
  run('rules and screens', `${modules}/jest/bin/jest.js`, '--maxWorkers=100%', '--workerIdleMemoryLimit=1GB'),
  run('web application', 'scripts/journeys.mjs', '--build'),
])
// Without the application there is nothing to walk through.
if (!results.at(-1).failed) results.push(await run('journeys', 'scripts/journeys.mjs', '--built'))
const total = outcome => results.reduce((sum, result) => sum + result[outcome], 0)
console.log(`${total('passed')} passed, ${total('failed')} failed`)
process.exitCode = total('failed') ? 1 : 0

/**
 * `node scripts/runBundle.mjs <bundle.js>` starts a phone's bundle, signs in, opens the check-in, and then every module.
 * What the production build leaves out by mistake shows only there.
 */
import { readFileSync } from 'node:fs'
import { setTimeout as pause } from 'node:timers/promises'
import { runInContext } from 'node:vm'
import { buttons, phone as display, nameOf, textOf, touch } from '../tests/phone/display.ts'
import { builtPhone } from './builtPhone.mjs'
import { sandboxSettings } from './settings.mjs'

// Whatever addresses it was built with, the sandbox answers here.
Object.assign(process.env, sandboxSettings(4000))
const { answerRequest } = await import('../sandbox/index.ts')

const [file] = process.argv.slice(2)
const code = readFileSync(file, 'utf8')
display.isAndroid = file.includes('/android/')
const [faults, callable] = [[], {}]

/** The person at the top of the sandbox's sign-in page. */
async function signInPage(address) {
  const page = await (await answerRequest(new Request(address))).text()
  const [, choice] = /href="([^"]+)"/.exec(page)
  const answer = await answerRequest(new Request(new URL(choice.replaceAll('&amp;', '&'), address)))
  return answer.headers.get('location')
}

const phone = builtPhone({ faults, callable, ask: answerRequest, signInPage })

/** What `find` finds, as soon as it is on the display. */
async function found(what, find) {
  for (let tries = 0; tries < 600 && !faults.length; tries++) {
    const seen = find()
    if (seen) return seen
    await pause(100)
  }
  throw new Error(`${what} never shows, but: ${textOf().slice(0, 300)}`)
}

async function press(name) {
  const button = await found(`The button "${name}"`, () => buttons().findLast(view => nameOf(view) === name))
  // The second of two quick taps would press nothing.
  await pause(500)
  touch(button)
}

async function run() {
  runInContext(code, phone)
  callable.AppRegistry().runApplication('main', { rootTag: 1, initialProps: {} })
  await press('Đăng nhập')
  await press('Chấm công')
  await found('The shift', () => textOf().includes('Ca làm việc'))
  // This one is made on first use, and not by its module alone.
  phone.structuredClone
  for (let id = code.match(/^__d\(/gm).length - 1; id >= 0; id--) phone.__r(id)
}
await run().catch(failure => faults.push(String(failure)))

console.log([`${faults.length ? '✗' : '✓'} ${file}`, ...new Set(faults)].join('\n  '))
process.exit(faults.length ? 1 : 0)

import { createHash } from 'node:crypto'
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs'
import { resolve } from 'node:path'
import { exportBundle } from '../../scripts/build.mjs'

const home = '.cache/bench'
const twoHours = 2 * 3600_000

/** A build gets its name only when it is whole, so that a second run never meets half of one. */
function build(name, make) {
  const folder = `${home}/${name}`
  if (!existsSync(folder)) {
    const draft = `${home}/draft-${process.pid}`
    mkdirSync(draft, { recursive: true })
    make(draft)
    if (existsSync(folder)) rmSync(draft, { recursive: true })
    else renameSync(draft, folder)
  }
  utimesSync(folder, new Date(), new Date())
  return `${folder}/dist`
}

/** The smallest application of the same tools: one text. */
const emptyFiles = {
  'package.json': JSON.stringify({ name: 'empty', version: '1.0.0', main: 'index.js' }),
  'app.json': JSON.stringify({ expo: { name: 'empty', slug: 'empty', web: { bundler: 'metro', output: 'single' } } }),
  'metro.config.js': `const config = require('expo/metro-config').getDefaultConfig(__dirname)
config.watchFolders = [${JSON.stringify(resolve('node_modules'))}]
module.exports = config`,
  'index.js': `import { registerRootComponent } from 'expo'
import { createElement } from 'react'
import { Text } from 'react-native'
registerRootComponent(() => createElement(Text, null, 'Đăng nhập'))`,
}

/** The folders of the application and of an empty one, which is built anew only when the tools have changed. */
export function builds(env, reuse) {
  mkdirSync(home, { recursive: true })
  const last = readdirSync(home).findLast(name => name.startsWith('app-'))
  const name = reuse && last ? last : `app-${Date.now()}`
  console.log(name === last ? `Using the build of ${new Date(+name.slice(4)).toLocaleString()}.` : 'Building…')
  const app = build(name, draft => exportBundle('web', `${draft}/dist`, env))

  const tools = createHash('sha1').update(readFileSync('package-lock.json')).update(readFileSync('scripts/build.mjs'))
  const empty = build(`empty-${tools.digest('hex').slice(0, 8)}`, draft => {
    for (const [file, text] of Object.entries(emptyFiles)) writeFileSync(`${draft}/${file}`, text)
    exportBundle('web', 'dist', env, draft)
  })

  // Younger ones may be in use by another run.
  for (const old of readdirSync(home).map(folder => `${home}/${folder}`)) {
    const usedAt = statSync(old, { throwIfNoEntry: false })?.mtimeMs
    if (Date.now() - usedAt > twoHours) rmSync(old, { recursive: true, force: true })
  }
  return { app, empty }
}

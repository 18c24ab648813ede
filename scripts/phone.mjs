/** `npm run android`, `npm run ios`: builds the application and starts it on a phone. Further words go to Expo. */
import { spawnSync } from 'node:child_process'
import { existsSync, readFileSync } from 'node:fs'
import './icons.mjs'
import { buildSettings, forPhones, runningFile } from './settings.mjs'

const [platform, ...options] = process.argv.slice(2)
const running = existsSync(runningFile) ? JSON.parse(readFileSync(runningFile, 'utf8')) : undefined
const env = buildSettings(running?.api)
if (env.SANDBOX_PORT && !running) console.log('The sandbox is not running: `npm start` starts it.')

// Given the port of `npm start`, Expo takes that bundler in place of starting one.
const bundler = env.SANDBOX_PORT && running && !options.includes('--no-bundler') ? ['--port', String(running.web)] : []
const expo = (...command) =>
  spawnSync(process.execPath, ['node_modules/expo/bin/cli', ...command], {
    env: { ...env, ...forPhones },
    stdio: 'inherit',
  }).status ?? 1

// Expo would go on building the project of the last time, with its settings.
process.exit(expo('prebuild', '--platform', platform) || expo(`run:${platform}`, ...bundler, ...options))

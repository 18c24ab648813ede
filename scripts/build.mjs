/** `npm run build -- web android ios`: bundles in `dist/<platform>`; without names, all three. Runs the phones'. */
import { spawnSync } from 'node:child_process'
import { globSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import './browserFiles.mjs'
import './icons.mjs'
import { buildSettings, forPhones, quiet } from './settings.mjs'

/** Leaves out of a bundle what nobody imports. Phones do without: there it takes away a variable that is still set. */
const shaken = { EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' }

/** Exports one platform; what it prints shows only when it fails. */
export function exportBundle(platform, folder, env, root = '.') {
  const { status, stdout, stderr } = spawnSync(
    process.execPath,
    [
      fileURLToPath(new URL('../node_modules/expo/bin/cli', import.meta.url)),
      'export',
      '-p',
      platform,
      '--output-dir',
      folder,
      // Plain JavaScript can be run here, and Gradle and Xcode make their own byte code.
      ...(platform === 'web' ? [] : ['--no-bytecode', '--no-minify']),
    ],
    {
      cwd: root,
      env: { ...env, ...quiet, ...(platform === 'web' ? shaken : forPhones) },
      encoding: 'utf8',
    },
  )
  if (status === 0) return
  console.error(stdout + stderr)
  process.exit(1)
}

/** Starts what was built, as a phone would. */
function runPhone(platform, env) {
  const [bundle] = globSync(`dist/${platform}/_expo/static/js/${platform}/*.js`)
  // Node says at length that it had to look whether a file of the tests is a module.
  const command = ['--disable-warning=MODULE_TYPELESS_PACKAGE_JSON', 'scripts/runBundle.mjs', bundle]
  if (spawnSync(process.execPath, command, { env, stdio: 'inherit' }).status) process.exit(1)
}

if (import.meta.filename === process.argv[1]) {
  const env = buildSettings()
  const wanted = process.argv.slice(2)
  for (const platform of wanted.length ? wanted : ['web', 'android', 'ios']) {
    const start = Date.now()
    exportBundle(platform, `dist/${platform}`, env)
    if (platform !== 'web') runPhone(platform, env)
    console.log(`dist/${platform} is built (${Math.round((Date.now() - start) / 1000)} s)`)
  }
}

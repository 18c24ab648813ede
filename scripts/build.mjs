/** `npm run build -- web android ios`: bundles in `dist/<platform>`; without names, all three. */
import { spawnSync } from 'node:child_process'
import { rmSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import './faceFiles.mjs'
import './icons.mjs'
import { buildSettings, quiet } from './settings.mjs'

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
    ],
    {
      cwd: root,
      // Leaves out of a bundle what nobody imports.
      env: { ...env, ...quiet, EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1', EXPO_UNSTABLE_TREE_SHAKING: '1' },
      encoding: 'utf8',
    },
  )
  if (status === 0) return
  console.error(stdout + stderr)
  process.exit(1)
}

if (import.meta.filename === process.argv[1]) {
  const env = buildSettings()
  const wanted = process.argv.slice(2)
  for (const platform of wanted.length ? wanted : ['web', 'android', 'ios']) {
    const start = Date.now()
    exportBundle(platform, `dist/${platform}`, env)
    // All of `public` is copied, but phones have a detector of their own.
    if (platform !== 'web') rmSync(`dist/${platform}/face`, { recursive: true, force: true })
    console.log(`dist/${platform} is built (${Math.round((Date.now() - start) / 1000)} s)`)
  }
}

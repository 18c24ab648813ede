/**
 * Writes the projects from which the phones' builds begin, with and without the cloud project's files, and checks that
 * they ask a phone for what the application uses and nothing else. Needs neither a phone's SDK nor a connection.
 */
import { spawn } from 'node:child_process'
import { copyFileSync, globSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import { quiet, sandboxSettings } from './settings.mjs'

/** What for, where the name doesn't say it. */
const onAndroid = [
  'ACCESS_COARSE_LOCATION',
  'ACCESS_FINE_LOCATION',
  'ACCESS_NETWORK_STATE', // check-in by the company's network
  'CAMERA',
  'DETECT_SCREEN_CAPTURE', // pages that mustn't be copied
  'INTERNET',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
  'RECEIVE_BOOT_COMPLETED', // notifications
  'RECORD_AUDIO', // videos
  'USE_BIOMETRIC',
  'USE_FINGERPRINT',
  'VIBRATE',
  'WAKE_LOCK', // analytics
  'WRITE_EXTERNAL_STORAGE',
]
const onApple = [
  'NSCameraUsageDescription',
  'NSFaceIDUsageDescription',
  'NSLocationTemporaryUsageDescriptionDictionary',
  'NSLocationWhenInUseUsageDescription',
  'NSMicrophoneUsageDescription',
  'NSPhotoLibraryAddUsageDescription',
  'NSPhotoLibraryUsageDescription',
]

const appId = 'vn.quorvane.workplace'
const cloudFiles = {
  GOOGLE_SERVICES_FILE: JSON.stringify({
    project_info: { project_number: '1', project_id: 'none' },
    client: [{ client_info: { mobilesdk_app_id: '1:1:android:1', android_client_info: { package_name: appId } } }],
  }),
  GOOGLE_SERVICES_PLIST: `<plist version="1.0"><dict><key>BUNDLE_ID</key><string>${appId}</string></dict></plist>`,
}

const found = (files, pattern) => files.flatMap(file => [...readFileSync(file, 'utf8').matchAll(pattern)])

function permissionsOf(folder) {
  const libraries = globSync('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml')
  const manifests = [`${folder}/android/app/src/main/AndroidManifest.xml`, ...libraries]
  const asked = found(manifests, /<uses-permission[^>]*"android\.permission\.(\w+)"[^>]*>/g)
  const refused = asked.filter(([tag]) => tag.includes('"remove"')).map(([, name]) => name)
  return {
    android: asked.map(([, name]) => name).filter(name => !refused.includes(name)),
    ios: found(globSync(`${folder}/ios/*/Info.plist`), /<key>(NS\w+UsageDescription\w*)</g).map(([, name]) => name),
  }
}

/** What `app.config.ts` adds to Expo's own files, where a new release may leave it no place. */
const isAdded = (folder, file, text) =>
  globSync(`${folder}/${file}`).some(path => readFileSync(path, 'utf8').includes(text))

/** Expo writes beside `package.json`, so it gets a folder that looks like the checkout. */
async function write(name, files) {
  const folder = resolve('.cache/phones', name)
  rmSync(folder, { recursive: true, force: true })
  mkdirSync(folder, { recursive: true })
  for (const file of ['package.json', 'app.config.ts', 'react-native.config.js'])
    copyFileSync(file, `${folder}/${file}`)
  for (const linked of ['node_modules', 'src']) symlinkSync(resolve(linked), `${folder}/${linked}`)
  const env = { ...sandboxSettings(4000), ...quiet, EXPO_PUBLIC_ANDROID_PACKAGE: appId }
  for (const [setting, text] of Object.entries(files)) {
    env[setting] = `./${setting}`
    writeFileSync(`${folder}/${setting}`, text)
  }
  const command = [resolve('node_modules/expo/bin/cli'), 'prebuild', '--no-install']
  const child = spawn(process.execPath, command, { cwd: folder, env, stdio: ['ignore', 'pipe', 'pipe'] })
  let text = ''
  for (const stream of [child.stdout, child.stderr]) stream.on('data', more => (text += more))
  const code = await new Promise(done => child.on('close', done))
  return { name, folder, problem: code === 0 ? '' : text }
}

function differences(given, wanted) {
  const more = [...new Set(given)].filter(name => !wanted.includes(name)).map(name => `nothing uses ${name}`)
  return [...more, ...wanted.filter(name => !given.includes(name)).map(name => `${name} is missing`)]
}

const projects = await Promise.all([write('plain', {}), write('cloud', cloudFiles)])
for (const project of projects) {
  const { name, folder } = project
  if (!project.problem) {
    const { android, ios } = permissionsOf(folder)
    const problems = [...differences(android, onAndroid), ...differences(ios, onApple)]
    if (!isAdded(folder, 'android/app/src/main/java/**/MainApplication.kt', 'isOneShot')) problems.push('sends twice')
    const webView = 'node_modules/react-native-webview/android/**/RNCWebChromeClient.java'
    if (!isAdded(folder, webView, 'request.deny()')) problems.push("strangers' pages may film")
    if (name === 'cloud' && !isAdded(folder, 'ios/*/AppDelegate.swift', 'FirebaseApp.configure()'))
      problems.push('analytics does not start')
    project.problem = problems.join('\n')
  }
  console.log(project.problem ? `✗ phone projects (${name})\n${project.problem}` : `✓ phone projects (${name})`)
}
process.exitCode = projects.some(({ problem }) => problem) ? 1 : 0

import { execFileSync } from 'node:child_process'
import { accessSync, constants, existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

const onPath = () => {
  for (const folder of (process.env.PATH ?? '').split(delimiter)) {
    for (const name of names) {
      const file = join(folder, name)
      try {
        accessSync(file, constants.X_OK)
        return file
      } catch {}
    }
  }
}

/** The browser for journeys, pictures and measurements: the setting CHROMIUM, or one on PATH. Root on Debian gets one. */
export function chromium() {
  const found = process.env.CHROMIUM || onPath()
  if (found) return found
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    console.log('Installing Chromium…')
    execFileSync('apt-get', ['update'], { stdio: 'ignore' })
    execFileSync('apt-get', ['install', '-y', '--no-install-recommends', 'chromium'], { stdio: 'ignore' })
    const installed = onPath()
    if (installed) return installed
  }
  console.error('No Chromium found: install it (on Debian: sudo apt-get install chromium) or set CHROMIUM to its path.')
  process.exit(1)
}

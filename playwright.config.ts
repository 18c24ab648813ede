import { defineConfig } from '@playwright/test'

const lanes = process.env.LANES?.split(',') ?? ['']
/** The application knows one address; each worker's browser leads it to that worker's sandbox. */
const ownSandbox = `MAP *${process.env.API} 127.0.0.1:${lanes[Number(process.env.TEST_PARALLEL_INDEX ?? 0)]}`

/** `scripts/journeys.mjs` builds the application, starts it and hands over where everything is. */
export default defineConfig({
  testDir: 'e2e',
  // Files of one worker share its sandbox, and none may count on another.
  workers: lanes.length,
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'line',
  outputDir: `.cache/journeys/${process.env.WEB?.split(':').at(-1)}`,
  use: {
    baseURL: process.env.WEB,
    viewport: { width: 390, height: 844 },
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
    launchOptions: {
      executablePath: process.env.CHROMIUM,
      args: ['--disable-background-networking', '--disable-component-update', `--host-resolver-rules=${ownSandbox}`],
    },
  },
})

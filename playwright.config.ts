import { defineConfig } from '@playwright/test'

/** `scripts/journeys.mjs` builds the application, starts it and hands over where everything is. */
export default defineConfig({
  testDir: 'e2e',
  // They share one sandbox.
  workers: 1,
  timeout: 30_000,
  reporter: 'line',
  outputDir: `.cache/journeys/${process.env.WEB?.split(':').at(-1)}`,
  use: {
    baseURL: process.env.WEB,
    viewport: { width: 390, height: 844 },
    locale: 'vi-VN',
    timezoneId: 'Asia/Ho_Chi_Minh',
    launchOptions: {
      executablePath: process.env.CHROMIUM,
      args: ['--disable-background-networking', '--disable-component-update'],
    },
  },
})

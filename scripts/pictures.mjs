/** `npm run pictures`: turns the sandbox's drawings into the files of `sandbox/png/`, which are checked in. */
import { readFileSync } from 'node:fs'
import { chromium as browser } from '@playwright/test'
import { papers } from '../sandbox/files/paperDrawings.ts'
import { pictures } from '../sandbox/files/pictures.ts'
import { portraits } from '../sandbox/files/portraits.ts'
import { chromium } from './chromium.mjs'

const font = (weight, name) => {
  const file = readFileSync(`node_modules/@expo-google-fonts/inter/${weight}${name}/Inter_${weight}${name}.ttf`)
  return `@font-face { font-family: Inter; font-weight: ${weight}; src: url(data:font/ttf;base64,${file.toString('base64')}) }`
}

const window = await browser.launch({ executablePath: chromium(), args: ['--disable-lcd-text'] })
const page = await window.newPage()
await page.setContent(`<style>${font(400, 'Regular')} ${font(600, 'SemiBold')} svg { display: block }</style>`)
await page.evaluate(() => Promise.all([...document.fonts].map(face => face.load())))
for (const [name, drawing] of [...Object.entries({ ...pictures, ...papers }), ...portraits()]) {
  await page.locator('body').evaluate((body, svg) => {
    body.innerHTML = svg
  }, drawing)
  await page.locator('svg').screenshot({ path: `sandbox/png/${name}.png` })
}
await window.close()

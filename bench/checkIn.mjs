import { openHome, phoneOf } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

/** Bình has enrolled his face, and his company asks for the position: the longest way to the button. */
export default async function checkIn() {
  const page = await phoneOf('Bình')
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 10.7733, longitude: 106.7009 })
  await openHome(page)
  const { waves } = await page.evaluate(() => bench.openInWaves('CheckInV2'))
  const button = page.getByRole('button', { name: /^(Chấm công|Kết thúc ca)$/, disabled: false })
  const isReady = await button.isVisible()
  report('Round trips in a row until the check-in is ready', isReady ? waves.length : Infinity, 'trips', 3)
  await page.close()
}

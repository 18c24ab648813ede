/*
 * Opens a list of 5,000 people, scrolls it and reports the frame time and how many rows are drawn
 * at a time.
 */
import { scroll } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

export default async function list() {
  const page = await signedInAs('An')
  await openRoute(page, 'GalleryPeople5000')
  const { frameTime, rows } = await scroll(page)
  report('95 of 100 frames in a list of 5,000 people', frameTime, 'ms', 50)
  report('Drawn at a time', rows, 'rows', 100)
}

import { addLargeDay } from '../sandbox/hr/attendance/records.ts'
import { listOf } from '../src/features/attendance/approval/workList/samples.ts'
import { scroll } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

/** The list is handed its rows, so the 500 are made here and not in the running sandbox. */
export default async function workList() {
  addLargeDay()
  const page = await signedInAs('Bình')
  await openRoute(page, 'WorkList', listOf('Ca ngày', 1))
  const { frameTime, rows } = await scroll(page)
  report('95 of 100 frames in a shift of 500 employees', frameTime, 'ms', 50)
  report('Drawn at a time', rows, 'rows', 100)
}

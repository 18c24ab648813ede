import { scroll } from './steps/measure.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'
import { tellSandbox } from './steps/stage.mjs'

/** The pages come while it scrolls, twenty mails at a time. */
export default async function mailbox() {
  await tellSandbox('/largeMailbox')
  const page = await signedInAs('An')
  await openRoute(page, 'Mail')
  const { frameTime, rows } = await scroll(page)
  report('95 of 100 frames in a mailbox of 5,000 mails', frameTime, 'ms', 50)
  report('Drawn at a time', rows, 'rows', 100)
}

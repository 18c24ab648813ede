/*
 * Reports the scripts' size and a ratio of two times: 1400 ms against 1000 gives 1.40, within
 * 1.75.
 */
import { report } from './steps/report.mjs'
import { signInScreen } from './steps/signInScreen.mjs'

export default async function start() {
  const { time, size, emptyTime } = await signInScreen()
  report('Scripts until sign-in shows, compressed', size, 'KB', 155)
  const both = `${Math.round(time)} and ${Math.round(emptyTime)} ms`
  report(`Sign-in against an empty application, ${both}`, time / emptyTime, 'times', 1.75)
}

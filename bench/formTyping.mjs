/*
 * Times typing in a form with 100 table lines, then with 1,000, and reports the ratio of the two
 * times for dependents. The first page closes before the second opens.
 */
import { largeForms, reportTyping, timeFactor, wholeForm } from './steps/forms.mjs'
import { openRoute, signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

async function handling(lines) {
  const { formId } = await largeForms(lines)
  const page = await signedInAs('Hà')
  await openRoute(page, 'FormDetailScreen', { id: formId })
  return page
}

/** Handling a form of 200 controls, with a table of 100 lines and sums over it. */
export default async function formTyping() {
  const page = await handling(100)
  const usual = await reportTyping(page, { toTable: 'Chỉnh sửa: Danh sách hàng', sums: 'TC' })
  await page.close()

  const longer = await handling(1000)
  await wholeForm(longer)
  // Growth in step with the lines gives 10: 20 against 200, for example. The limit of 12 leaves a
  // little above that.
  report('With ten times the lines it takes', (await timeFactor(longer)).dependents / usual.dependents, 'times', 12)
}

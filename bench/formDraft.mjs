import { largeForms, reportTyping } from './steps/forms.mjs'
import { signedInAs } from './steps/pages.mjs'
import { report } from './steps/report.mjs'

/** In the page: milliseconds from the service's answer until the first field is drawn and takes the focus. */
async function timeOpening(form) {
  const send = globalThis.fetch
  const answered = new Promise(resolve => {
    globalThis.fetch = async (asked, options) => {
      const answer = await send(asked, options)
      if (String(asked.url ?? asked).includes('getFormDetail')) resolve(performance.now())
      return answer
    }
  })
  openRoute('FlowCreatingScreen', { form })
  const canType = () => {
    const field = document.querySelector('input[aria-label="Hệ số"]')
    field?.focus()
    return document.activeElement === field
  }
  return bench.timeUntil(canType, await answered)
}

/** Going on with a draft of 200 controls and a table of 100 lines. */
export default async function formDraft() {
  const { flowId, draftId } = await largeForms(100)
  const page = await signedInAs('An')
  report('It can be typed in after', await page.evaluate(timeOpening, { id: draftId, flowId }), 'ms', 1500)
  await reportTyping(page, { toTable: 'Sửa dòng 1: Danh sách hàng', sums: 'Thành tiền' })
  await page.close()
}

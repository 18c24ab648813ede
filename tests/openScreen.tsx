import { configure, fireEvent, screen } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { createRoot, type Root } from 'react-dom/client'
import App from '@/shell/App'
import { screenOpeners, settled } from './application'
import { addressOfBlob } from './blobs'
import { ask } from './requests'

export { holdNext, said, settled, signIn } from './application'
export { failNext, loseNext, refuseNext, timesAsked } from './requests'

/** Screens beneath the one in front, and the page behind a sheet, stay in the document. */
const covered = '[aria-hidden=true], [inert]'
export const isInSight = (element: Element) => !element.closest(covered)
/** What people read and hear there, for a step that finds nothing. */
const textsInSight = () =>
  [...document.querySelectorAll('body *')]
    .filter(one => isInSight(one) && !one.closest('script, style'))
    .map(one => one.getAttribute('aria-label') || (one.children.length ? '' : one.textContent))
    .filter(Boolean)
    .join(' | ')
configure({
  defaultIgnore: `script, style, :is(${covered}) *`,
  getElementError: message => new Error(`${message?.split('. This could')[0]}\nIn sight: ${textsInSight()}`),
})

globalThis.fetch = async (address, init) => ask(new Request(address, init))
URL.createObjectURL = blob => addressOfBlob(blob as Blob)
URL.revokeObjectURL = () => {}

/** What went wrong while drawing, whichever guard caught it and whatever that shows instead. */
export const crashes: unknown[] = []
const onCaughtError = (caught: unknown) => {
  crashes.push(caught)
  console.error(caught)
}

let page: Root | undefined
export const { openScreen, goOn } = screenOpeners(() => {
  page?.unmount()
  page = createRoot(document.body.appendChild(document.createElement('div')), { onCaughtError })
  page.render(<App />)
})

const user = userEvent.setup({ delay: null })

/** Presses what is called so: its text, or what a screen reader says. */
export async function press(name: string | RegExp) {
  const labelled = screen.queryAllByLabelText(name).find(isInSight)
  await user.click(labelled ?? (await screen.findByText(name)))
  await settled()
}

export async function type(label: string | RegExp, text: string) {
  const field = screen.queryAllByLabelText(label).find(isInSight) ?? screen.getByPlaceholderText(label)
  await user.clear(field)
  if (text) await user.type(field, text)
  await settled()
}

/** Refreshes the list or page in sight, as pulling it down does. */
export async function pull() {
  const control = screen.queryAllByLabelText('Làm mới').findLast(isInSight)
  if (!control) throw new Error('Nothing in sight can be pulled to refresh')
  await user.click(control)
  await settled()
}

/** A file with its bytes, or only a name, which is its content too. */
type Chosen = File | string

/** Answers the system's file picker, which a press has opened: `chooseFiles([new File(['…'], 'Đơn.pdf')])`. */
export async function chooseFiles(chosen: Chosen[]) {
  const picker = [...document.querySelectorAll('input[type=file]')].at(-1)
  if (!picker) throw new Error('No file picker is open')
  const files = chosen.map(file => (typeof file === 'string' ? new File([file], file) : file))
  fireEvent.change(picker, { target: { files } })
  await settled()
}

/** Chooses these in the photo library, which a press has opened, and closes it. A video needs its `type`. */
export async function choosePhotos(chosen: Chosen[]) {
  await press('Thêm từ máy này')
  await chooseFiles(chosen)
  // Where one photo is all that is wanted, it has closed by itself.
  if (screen.queryByText('Thêm từ máy này')) await press('Xong')
}

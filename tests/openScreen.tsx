import { configure, screen } from '@testing-library/dom'
import userEvent from '@testing-library/user-event'
import { createRoot } from 'react-dom/client'
import App from '../src/shell/App'
import { ask, screenOpeners, settled } from './application'

export { said, settled, signIn } from './application'

/** Screens beneath the one in front, and the page behind a sheet, stay in the document. */
const covered = '[aria-hidden=true], [inert]'
export const isInSight = (element: Element) => !element.closest(covered)
configure({ defaultIgnore: `script, style, :is(${covered}) *` })

globalThis.fetch = async (address, init) =>
  /^(blob|data):/.test(String(address))
    ? new Response(`bytes of ${String(address).slice(0, 80)}`)
    : ask(new Request(address, init))

export const { openScreen, goOn } = screenOpeners(() =>
  createRoot(document.body.appendChild(document.createElement('div'))).render(<App />),
)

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

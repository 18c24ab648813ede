import userEvent from '@testing-library/user-event'
import type { ReactElement } from 'react'
import { createRoot, type Root } from 'react-dom/client'

/** Comes back when React has drawn what changed. */
export async function drawn() {
  do await nextTurn()
  while (isDrawing())
}

let root: Root | undefined

/** Draws an element alone on the page, in place of the last one. */
export async function draw(element: ReactElement) {
  root?.unmount()
  root = createRoot(document.body.appendChild(document.createElement('div')))
  root.render(element)
  await drawn()
}

/** Moves the clocks on and draws what that brings. */
export async function pass(milliseconds: number) {
  jest.advanceTimersByTime(milliseconds)
  await drawn()
}

/** Clicks and keys, at once and also where nothing should react. */
export const user = userEvent.setup({ delay: null, pointerEventsCheck: 0 })

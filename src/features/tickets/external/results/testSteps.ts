/*
 * Steps and queries shared by the screen tests, counting only text that is in sight.
 */
import { fireEvent, screen } from '@testing-library/dom'
import { externalTickets } from '../../../../../sandbox/tasks/external/seeds'
import { isInSight, press, settled } from '../../../../../tests/openScreen'

export const texts = (text: string | RegExp) =>
  screen
    .queryAllByText(text)
    .filter(isInSight)
    .map(({ textContent }) => textContent)

export const shows = (text: string | RegExp) => texts(text).length > 0

/**
 * The sandbox's own record: changing it changes what the app reads next.
 */
export const stored = (ticketId: number) => externalTickets.find(ticketId)!

/** Ticks or unticks a row of the persons' picker. */
export async function tick(name: string) {
  // The name may also stand elsewhere on the page; the row is the match inside a checkbox.
  fireEvent.click(screen.getAllByText(name).find(text => text.closest('[role=checkbox]'))!)
  await settled()
}

export async function option(title: string) {
  await press('Tuỳ chọn')
  await press(title)
}

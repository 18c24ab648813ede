/*
 * Locators and a menu step shared by the specs; text looks only at the screen in front, while the
 * others go by accessible role.
 */
import type { Page } from '@playwright/test'

/** Screens beneath the one in front stay in the document. */
const inFront = (page: Page) => page.locator(':not([aria-hidden=true] *, [inert] *)').filter({ visible: true })
/**
 * Both conditions must hold for the same element, so equal words on a covered screen do not count.
 */
export const text = (page: Page, words: string | RegExp) => page.getByText(words, { exact: true }).and(inFront(page))
export const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true })
export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true })
export const sheet = (page: Page) => page.getByRole('dialog')

export async function openFromMenu(page: Page, name: string | RegExp) {
  await page.getByRole('tab', { name: 'Tiện ích' }).click()
  // Several buttons can bear the name; the last in the document is pressed.
  await button(page, name).last().click()
}

import { expect, test } from '@playwright/test'
import { barriersOn, signIn } from './steps'

// Under anything that covers the page, even an empty and clear view, contrast is not measured and every screen passes.
test('the check of a screen notices a pale text', async ({ page }) => {
  await signIn(page, 'Nguyễn Thị An')
  const label = page.getByRole('tab', { name: 'Cài đặt' }).getByText('Cài đặt')
  await label.evaluate(text => text.style.setProperty('color', '#cccccc'))
  await expect
    .poll(() => barriersOn(page), { timeout: 10_000 })
    .toEqual([expect.stringMatching(/^color-contrast: .*Cài đặt/)])
  expect(await barriersOn(page, ['#cccccc'])).toEqual([])
})

import { expect, type Page, test } from '@playwright/test'
import { expectAccessible, signIn } from './steps'

type Hand = Record<'down' | 'move', (y: number) => Promise<unknown>> & { up: () => Promise<unknown> }

const hands: Record<string, (page: Page) => Promise<Hand>> = {
  mouse: async ({ mouse }) => ({
    down: y => mouse.move(150, y).then(() => mouse.down()),
    move: y => mouse.move(150, y, { steps: 5 }),
    up: () => mouse.up(),
  }),
  async finger(page) {
    const browser = await page.context().newCDPSession(page)
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
      browser.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 150, y }] : [] })
    return { down: y => touch('touchStart', y), move: y => touch('touchMove', y), up: () => touch('touchEnd') }
  },
}

test.use({ hasTouch: true })

for (const [name, handOn] of Object.entries(hands))
  test(`a task is dragged far down its list with the ${name}`, async ({ page }) => {
    await signIn(page, 'Khang')
    await page.getByRole('tab', { name: 'Tiện ích' }).click()
    await page.getByRole('button', { name: 'Giao cho tôi', exact: true }).first().click()
    const titles = page.getByRole('main').getByText(/^\[.+\] /)
    const first = (await titles.first().textContent())!
    await expectAccessible(page)
    const hand = await handOn(page)

    await hand.down((await titles.first().boundingBox())!.y + 10)
    await expect(page.locator('[style*=grabbing]')).toBeAttached()
    await hand.move(300)
    await hand.move(page.viewportSize()!.height - 10)
    // Until the place that it came from isn't drawn any more.
    await expect(titles.first()).not.toHaveText(first)
    await hand.move(400)
    const saving = page.waitForResponse(/updatePositionTask.*prev_id.*next_id/)
    await hand.up()
    expect(await (await saving).json()).toMatchObject({ data: true })
    await expect(titles.filter({ hasText: first })).toBeInViewport()
    await expect(page.getByRole('heading', { name: 'Giao cho tôi' })).toBeVisible()
  })

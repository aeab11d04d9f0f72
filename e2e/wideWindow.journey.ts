/*
 * Drives the trading page in a real browser to check layout that depends on the window's size:
 * menus beside their buttons, the wheel beside the app, a ticket in a low window and the scroll
 * position of an option list. Each journey signs in as a user, sets the window size, opens the
 * BTC/USD market and then compares element rectangles. Those that widen the window make it narrow
 * again as their last step.
 */
import type { Locator } from 'playwright-core'
import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'

/**
 * Adds left edge and width, so a box at x 900 that is 120 wide ends at 1020. Playwright gives null
 * for an invisible element, which fails here with a clear message.
 */
const findRightEnd = async (target: Locator) => {
  const frame = await target.boundingBox()
  if (!frame) throw new Error('It is not on the screen.')
  return frame.x + frame.width
}

journey(
  'on a wide window menus open beside their buttons, and close with a press beside the app',
  { user: 'maya' },
  async ({ page }) => {
    await page.setViewportSize({ width: 1280, height: 800 })
    await page.goto('/goToPair/BTC/USD')
    await press(page, 'Buy')
    const button = page.getByRole('button', { name: 'Limit', exact: true })
    const menu = page.getByRole('menu')
    // The second of two quick clicks neither closes the menu nor chooses from it.
    await button.dblclick()
    await menu.waitFor()
    // A precision of -1 accepts a difference below 5 pixels (10 / 2), so borders and rounding
    // don't matter.
    expect(await findRightEnd(menu)).toBeCloseTo(await findRightEnd(button), -1)
    await page.mouse.click(100, 400)
    await menu.waitFor({ state: 'detached' })

    // With the menu gone, Escape reaches the ticket itself, and its amount field must leave the
    // page.
    await page.getByLabel('BTC amount').click()
    await page.keyboard.press('Escape')
    await page.getByLabel('BTC amount').waitFor({ state: 'detached' })
    // Axe looks for the title of a page only where a narrow one has it.
    await page.setViewportSize({ width: 390, height: 844 })
  },
)

journey('the mouse wheel moves the page also beside the app', { user: 'maya' }, async ({ page }) => {
  await page.setViewportSize({ width: 1280, height: 800 })
  await page.goto('/goToPair/BTC/USD')
  const book = page.getByText('Order book', { exact: true })
  // A trial click waits until the element could be clicked but doesn't press it, so the page is
  // ready before the wheel turns.
  await book.click({ trial: true })
  await page.mouse.move(100, 400)
  // Runs again until the expectation holds, and each run turns the wheel by another 300 pixels. A
  // negative y means that the heading's top has passed the window's upper edge.
  const scroll = async () => {
    await page.mouse.wheel(0, 300)
    expect((await book.boundingBox())?.y).toBeLessThan(0)
  }
  await vi.waitFor(scroll, 10_000)
  await page.setViewportSize({ width: 390, height: 844 })
})

journey(
  'an order ticket gives the market its room back once a low window has grown again',
  { user: 'maya' },
  async ({ page }) => {
    await page.setViewportSize({ width: 1280, height: 800 })
    await page.goto('/goToPair/BTC/USD')
    await press(page, 'Buy')
    const amount = page.getByLabel('BTC amount')
    await amount.click({ trial: true })
    const findTop = async () => (await amount.boundingBox())?.y
    // Taken at full height, before the window shrinks, as the exact position to which the field
    // must return.
    const top = await findTop()
    await page.setViewportSize({ width: 1280, height: 420 })
    // Layout follows a resize with a delay, so the position is polled for up to 10 seconds.
    await vi.waitFor(async () => expect(await findTop()).toBeLessThan(300), 10_000)
    await page.setViewportSize({ width: 1280, height: 800 })
    await vi.waitFor(async () => expect(await findTop()).toBe(top), 10_000)
    await page.setViewportSize({ width: 390, height: 844 })
  },
)

journey(
  'a list of options begins at its start, unless that would hide the chosen one',
  { user: 'maya' },
  async ({ page }) => {
    await page.setViewportSize({ width: 390, height: 664 })
    await page.goto('/goToPair/BTC/USD')
    await press(page, 'Buy')
    // True only if the entry lies wholly inside the menu's rectangle: 100 to 140 fits in a list
    // from 90 to 300, but 280 to 320 doesn't.
    const isInSight = (name: string) =>
      page.getByRole('menuitemradio', { name, exact: true }).evaluate(entry => {
        // Both rectangles are read in one call inside the page, so no scrolling can come between
        // them.
        const [own, list] = [entry, entry.closest('[role=menu]')!].map(element =>
          element.getBoundingClientRect(),
        )
        return own!.top >= list!.top && own!.bottom <= list!.bottom
      })
    await press(page, 'Limit')
    expect(await isInSight('Market')).toBe(true)
    await page.getByRole('menuitemradio', { name: 'Trailing stop' }).click()
    // A press so soon after the menu has opened would count as the second of two quick ones.
    await page.waitForTimeout(300)
    await press(page, 'Trailing')
    expect(await isInSight('Trailing stop')).toBe(true)
    await page.keyboard.press('Escape')
  },
)

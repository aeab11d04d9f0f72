import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'

// What journeys have in common that end with money on its way.

/** Swipes as a keyboard does it. */
export const confirm = (page: Page) => page.getByRole('button', { name: 'Swipe to confirm' }).press('Enter')

/** Nobody gets back into a finished review, and sends the money again: one that comes back closes itself. */
export async function expectNoWayBack(page: Page) {
  await page.goBack()
  await page.goForward()
  const button = page.getByRole('button', { name: /^Confirm$|Swipe to confirm/ })
  await vi.waitFor(async () => expect(await button.count()).toBe(0), { timeout: 5000 })
}

export async function openHistory(page: Page) {
  await page.goto('/goToBalances')
  await page
    .getByRole('button', { name: /history/i })
    .first()
    .click()
}

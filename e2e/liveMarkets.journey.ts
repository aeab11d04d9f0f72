import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'

const readPrices = (page: Page) => page.getByTestId('price').allTextContents()

/** Twice, because the first change may have been on its way before the connection was lost. */
async function expectPricesToMove(page: Page) {
  await page.getByTestId('price').filter({ hasText: /\d/ }).first().waitFor()
  for (const _ of [1, 2]) {
    const before = await readPrices(page)
    await vi.waitFor(async () => expect(await readPrices(page)).not.toEqual(before), 30_000)
  }
}

journey('prices move by themselves', async ({ page }) => {
  await page.goto('/')
  await expectPricesToMove(page)
})

journey('prices go on after the connection was lost', async ({ page, exchange }) => {
  await page.goto('/')
  await expectPricesToMove(page)
  exchange.change({ dropSockets: true })
  await expectPricesToMove(page)
})

journey('prices go on after the exchange was stopped for a while', async ({ page, exchange }) => {
  await page.goto('/')
  await expectPricesToMove(page)
  await exchange.stop()
  await page.waitForTimeout(2000)
  await exchange.start()
  await expectPricesToMove(page)
})

journey(
  'markets come by themselves when the exchange is up again after the start',
  async ({ page, exchange }) => {
    await exchange.stop()
    await page.goto('/')
    await page.waitForTimeout(2000)
    await exchange.start()
    await expectPricesToMove(page)
  },
)

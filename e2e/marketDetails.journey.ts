import { expect, vi } from 'vitest'
import { press } from './account'
import { journey } from './journey'

journey(
  'a price of the live book goes into an order, gathered as the user sees it',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToPair/BTC/USD')
    await page.getByText('Order book', { exact: true }).click()

    const volumes = page.getByTestId('bookVolume')
    await vi.waitFor(async () => expect(await volumes.count()).toBe(16), 20_000)
    const before = await volumes.allTextContents()
    await vi.waitFor(async () => expect(await volumes.allTextContents()).not.toEqual(before), 20_000)

    await press(page, 'None')
    await page.getByRole('menu').getByText('1000', { exact: true }).click()
    const bid = page
      .getByTestId('bookPrice')
      .filter({ hasText: /,000\.0$/ })
      .first()
    const price = (await bid.textContent())?.replace(/[$,]|\.0$/g, '') ?? ''
    await bid.click()
    await vi.waitFor(
      async () => expect(await page.getByLabel('Price in USD').inputValue()).toBe(price),
      20_000,
    )
  },
)

journey(
  'a price alert that was deleted is gone from the market and from the exchange',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToPair/ETH/USD')
    const options = page.getByRole('button', { name: 'Alert options' })
    await options.first().click()
    await page.getByRole('menu').getByText('Delete', { exact: true }).click()
    const nothing = page.getByText('No alerts for this market')
    await nothing.waitFor()
    await page.reload()
    await nothing.waitFor()
  },
)

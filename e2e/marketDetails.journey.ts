import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { openSignIn, press, signIn } from './account'
import { journey } from './journey'

const openMarket = async (page: Page, pair: string) => {
  await page.goto('/')
  await openSignIn(page)
  await signIn(page, 'maya', 'sunny-market-42!')
  await page.getByLabel('Email or username').waitFor({ state: 'hidden' })
  await page.goto(`/goToPair/${pair}`)
}

journey('a price of the live book goes into an order, gathered as the user sees it', async ({ page }) => {
  await openMarket(page, 'BTC/USD')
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
  await vi.waitFor(async () => expect(await page.getByLabel('Price in USD').inputValue()).toBe(price), 20_000)
})

journey('a price alert that was deleted is gone from the market and from the exchange', async ({ page }) => {
  await openMarket(page, 'ETH/USD')
  const options = page.getByRole('button', { name: 'Alert options' })
  await options.first().click()
  await page.getByRole('menu').getByText('Delete', { exact: true }).click()
  const nothing = page.getByText('No alerts for this market')
  await nothing.waitFor()
  await page.reload()
  await nothing.waitFor()
})

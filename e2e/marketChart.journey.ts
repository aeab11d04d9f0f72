import type { Page } from 'playwright-core'
import { press } from './account'
import { journey } from './journey'

const choose = async (page: Page, menu: string, entry: string) => {
  await press(page, menu)
  await page.getByRole('menu').getByText(entry, { exact: true }).click()
}

journey('a market’s chart is live, and shows what its user picks', async ({ page, exchange }) => {
  await page.goto('/goToPair/BTC/USD')
  const chart = page.frameLocator('iframe[title="Market chart"]')
  await chart.getByText('Vol', { exact: true }).waitFor()
  await choose(page, 'Select studies', 'Relative Strength Index')
  await chart.getByText('RSI 14').waitFor()
  await choose(page, 'Select time frame: 1D', '1m')
  exchange.change({ prices: { 'BTC/USD': 123_456 } })
  await chart
    .getByText(/^1234\d\d\.\d$/)
    .first()
    .waitFor()
})

journey(
  'a chart that can’t be loaded says so, and comes on request',
  { expected: /status of 500/ },
  async ({ page }) => {
    // Others ask for the same history, but for fewer bars.
    await page.route('**/ticker/history?*count=720', route => route.fulfill({ status: 500 }), { times: 1 })
    // Its font is no part of it: some browsers block them.
    await page.route(/\.woff2?$/, route => route.fulfill({ status: 500 }))
    await page.goto('/goToPair/BTC/USD')
    const chart = page.frameLocator('iframe[title="Market chart"]')
    await chart.getByRole('button', { name: 'Try again' }).waitFor()
    // Until the new screen takes presses, of which its frame knows nothing.
    await page.getByRole('button', { name: 'Buy', exact: true }).click({ trial: true })
    await chart.getByRole('button', { name: 'Try again' }).click()
    await chart.getByText('Vol', { exact: true }).waitFor()
  },
)

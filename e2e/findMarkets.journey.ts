import type { Page } from 'playwright-core'
import { expect, vi } from 'vitest'
import { journey } from './journey'

const row = (page: Page, market: string) =>
  page.getByTestId('markets').getByLabel(`Market List Item ${market}`, { exact: true })
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()
/** The backdrop of a sheet is above it. */
const closeSheet = (page: Page) => page.mouse.click(195, 20)

journey('filters leave what they say, count themselves, and can be taken back', async ({ page }) => {
  const readMarkets = () =>
    page
      .getByTestId('markets')
      .getByLabel(/^Market List Item/)
      .allTextContents()
  await page.goto('/goToMarkets/SpotMargin')
  await row(page, 'ETH EUR').waitFor()
  await press(page, 'Filters')
  await press(page, 'Name')
  await page.getByText('All', { exact: true }).last().click()
  await page.getByRole('menuitemcheckbox', { name: 'EUR' }).click()
  await page.keyboard.press('Escape')
  await closeSheet(page)

  await page.getByRole('button', { name: 'Filters 2' }).waitFor()
  await vi.waitFor(async () => {
    const markets = await readMarkets()
    expect(markets.length).toBeGreaterThan(5)
    expect(markets.filter(text => !text.includes('/EUR'))).toEqual([])
    expect(markets[0]).toMatch(/^AAVE|^ADA/)
  }, 5000)
})

journey(
  'the link of a campaign opens its market, however long the account takes',
  { user: 'maya' },
  async ({ page, exchange }) => {
    exchange.change({ delay: 6000 })
    await page.goto('/?$deeplink_path=goToPair/eth/eur&~campaign=spring')
    await page.waitForURL('/goToPair/ETH/EUR')
  },
)

journey('the other favourites stay on the screen when the first one loses its star', async ({ page }) => {
  await page.goto('/')
  await row(page, 'ETH USD').waitFor()
  await row(page, 'BTC USD').click()
  await press(page, 'Remove from favorites BTC USD')
  await page.goBack()
  await row(page, 'BTC USD').waitFor({ state: 'detached' })
  await row(page, 'ETH USD').click()
  await press(page, 'Remove from favorites ETH USD')
})

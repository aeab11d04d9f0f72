import { press } from './account'
import { journey } from './journey'

journey(
  'one press leads back from a page that was loaded anew, also with an order form open',
  { user: 'maya' },
  async ({ page }) => {
    await page.getByText('BTC/USD').first().click()
    await page.waitForURL('**/goToPair/**')
    await press(page, 'Buy')
    await page.getByLabel('Price in USD').waitFor()
    await page.reload()
    await page.getByLabel('Price in USD').waitFor({ state: 'detached' })
    await page.getByRole('button', { name: 'Buy', exact: true }).waitFor()
    await page.goBack()
    await page.getByText('Search markets').waitFor()

    await page.getByLabel('Go to Balances').click()
    await page.waitForURL('**/goToBalances')
    await page.reload()
    await page.getByLabel('Go to Balances').waitFor()
    await page.goBack()
    await page.getByText('Search markets').waitFor()
  },
)

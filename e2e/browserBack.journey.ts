import { press } from './account'
import { journey } from './journey'
import { confirm, openAsset, reviewOrder } from './money'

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

    // Flows that lie above the tabs are all that such a page has open.
    for (const [button, title] of [
      ['Deposit', 'Deposit'],
      ['Earn', 'Choose an asset'],
    ] as const) {
      await press(page, button)
      const heading = page.getByRole('heading', { name: title, exact: true })
      await heading.waitFor()
      await page.reload()
      await heading.waitFor()
      await page.goBack()
      await page.getByText('Search markets').waitFor()
    }
  },
)

journey(
  'a market that is left with its order form open leaves the address, too',
  { user: 'maya' },
  async ({ page }) => {
    await page.getByText('BTC/USD').first().click()
    await press(page, 'Buy')
    await page.getByLabel('Price in USD').waitFor()
    await press(page, 'Back')
    await page.waitForURL(/:\d+\/$/)
    await page.reload()
    await page.getByText('Search markets').waitFor()
  },
)

journey(
  'a market chosen above an open order form takes the place of the one before',
  { user: 'maya' },
  async ({ page }) => {
    await page.getByText('ETH/USD').first().click()
    await press(page, 'Buy')
    await page.getByLabel('Price in USD').waitFor()
    await page.getByRole('button', { name: /^ETH\/USD 5x/ }).click()
    await page.getByRole('button', { name: 'Market Search Result BTC USD' }).click()
    await page.getByRole('heading', { name: 'Search markets' }).waitFor({ state: 'detached' })
    await page.goBack({ timeout: 500 }).catch(() => undefined)
    await page.getByLabel('Price in USD').waitFor({ state: 'detached' })
    await press(page, 'Back')
    await page.waitForURL(/:\d+\/$/)
    await page.getByText('Search markets').waitFor()
  },
)

journey(
  'back closes a question or a menu, and leaves what lies below as it is',
  { user: 'maya' },
  async ({ page }) => {
    // No page comes that could be waited for.
    const pressBack = () => page.goBack({ timeout: 500 }).catch(() => undefined)
    await page.getByLabel('Go to Trades').click()
    await press(page, 'More options')
    await page.getByRole('menuitem', { name: 'Cancel all orders' }).click()
    const question = page.getByRole('dialog', { name: 'Cancel all orders?' })
    await question.waitFor()
    await pressBack()
    await question.waitFor({ state: 'detached' })
    await page.getByRole('heading', { name: 'Trades', exact: true }).waitFor()

    await page.goto('/goToPair/BTC/USD')
    await press(page, 'Buy')
    await press(page, 'Limit')
    await page.getByRole('menu').waitFor()
    await pressBack()
    await page.getByRole('menu').waitFor({ state: 'detached' })
    await page.getByLabel('Price in USD').click()
  },
)

journey(
  'one press leads on from the page at which two transfers have ended',
  { user: 'maya' },
  async ({ page }) => {
    await openAsset(page, 'US Dollar')
    for (const amount of ['25', '12']) {
      await press(page, 'Transfer')
      await page.getByLabel('Amount in USD').fill(amount)
      await press(page, 'Transfer')
      await confirm(page)
      await press(page, 'Done')
      await page.getByText('On its way to futures').waitFor()
    }
    await page.goBack()
    await page.getByText('Portfolio value').waitFor()
  },
)

journey(
  'an order on its way stays in front, and arrives, however often the back button is pressed',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await reviewOrder(page, ['BTC', 'USD'], ['0.01', '50000'])
    exchange.change({ delay: 2000 })
    await confirm(page)
    await page.getByText('Swipe to confirm').waitFor({ state: 'detached' })
    await page.goBack()
    await page.goBack()
    await page.getByText('Order placed').waitFor()
  },
)

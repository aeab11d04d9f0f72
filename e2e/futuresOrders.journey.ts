import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press } from './account'
import { journey } from './journey'
import { confirm } from './money'

const SEND = '/derivatives/api/v4/sendorder'

async function openTicket(page: Page) {
  await page.goto('/goToPair/futures/BTC/USD/PF_XBTUSD')
  // The venue has told of the user's orders, and so of the money there.
  await page.getByText('Orders (1)').waitFor()
  await press(page, 'Buy')
}

async function chooseType(page: Page, from: string, to: string) {
  await press(page, from)
  await page.getByRole('menu').getByText(to, { exact: true }).click()
}

/** Gives the order as it goes to the venue. */
async function placeOrder(page: Page): Promise<unknown> {
  const request = page.waitForRequest(request => request.url().endsWith(SEND))
  await confirm(page)
  await page.getByText('Order placed').waitFor()
  return (await request).postDataJSON()
}

journey('a futures order is placed, changed and canceled', { user: 'maya' }, async ({ page, exchange }) => {
  // The venue's history comes later than its answers.
  exchange.change({ lag: 500 })
  await openTicket(page)
  await page.getByLabel('Limit price (USD)').fill('50000')
  await page.getByLabel('Total in USD').fill('1000')
  await press(page, 'Buy BTC Perp')
  const order = { symbol: 'PF_XBTUSD', side: 'buy', size: 0.02, limitPrice: 50_000 }
  expect(await placeOrder(page)).toMatchObject(order)
  await press(page, 'Done')

  await page.goto('/goToTrades')
  await page.getByText('Orders (2)').waitFor()
  await page.getByTestId('OrderBuyBTC').filter({ hasText: '50,000' }).click()
  await press(page, 'Edit order')
  await page.getByLabel('BTC amount').fill('0.03')
  await press(page, 'Apply changes')
  await confirm(page)
  await page.getByText('Order changed').waitFor()
  await page.getByTestId('OrderSummaryTitle').getByText('0.03').waitFor()
  await press(page, 'Done')
  await page.getByText('0.03').filter({ visible: true }).first().waitFor()
  await press(page, 'Cancel order')
  await page.getByText('Orders (1)').waitFor()
})

journey('a futures order at market becomes a position', { user: 'maya' }, async ({ page }) => {
  await openTicket(page)
  await chooseType(page, 'Limit', 'Market')
  await page.getByLabel('BTC amount').fill('0.01')
  await press(page, 'Buy BTC Perp')
  await page.getByText('Market buy').waitFor()
  const order = await placeOrder(page)
  expect(order).toMatchObject({ orderType: 'market', size: 0.01 })
  expect(order).not.toHaveProperty('limitPrice')
})

journey(
  'an order that would pay far more than the best price is confirmed with a warning',
  { user: 'maya' },
  async ({ page, exchange }) => {
    exchange.change({ thin: true })
    await openTicket(page)
    await chooseType(page, 'Limit', 'Market')
    await page.getByLabel('BTC amount').fill('0.5')
    await press(page, 'Buy BTC Perp')
    await page.getByText('would trade far from the current price').waitFor()
  },
)

journey(
  'a futures position is closed by an order that can only make it smaller',
  { user: 'maya' },
  async ({ page }) => {
    await page.goto('/goToTrades')
    await page.getByText('Positions (5)').click()
    const position = page.getByText('Perp', { exact: true }).filter({ visible: true }).first()
    await position.click({ delay: 800 })
    await page.getByText('Close position').click()
    // The way it goes depends on what the market did before.
    const close = page.getByRole('button', { name: /^(Buy|Sell) BTC Perp$/ }).last()
    const side = (await close.textContent())?.startsWith('Buy') ? 'buy' : 'sell'
    await close.click()
    const order = { symbol: 'PF_XBTUSD', side, orderType: 'market', size: 0.04, reduceOnly: true }
    expect(await placeOrder(page)).toMatchObject(order)
    await page.goto('/goToTrades')
    await page.getByText('Positions (4)').waitFor()
  },
)

journey(
  'a futures order whose answer got lost is looked for until the venue’s late history shows it',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await openTicket(page)
    await page.getByLabel('Limit price (USD)').fill('50000')
    await page.getByLabel('BTC amount').fill('0.01')
    await press(page, 'Buy BTC Perp')
    exchange.change({ lag: 3000, lose: [{ path: SEND }] })
    await confirm(page)
    await page.getByText('We can’t tell yet whether your order was placed').waitFor()
    await page.getByText(/^Order placed/).waitFor()
    // The form is ready for another order.
    await page.getByRole('button', { name: 'Buy BTC Perp', disabled: true }).waitFor()
    await page.goto('/goToTrades')
    await page.getByText('Orders (2)').waitFor()
  },
)

journey(
  'what became of a futures order is told after the answers to its change and its cancellation were lost',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await page.goto('/goToTrades')
    await page.getByText('Orders (1)').waitFor()
    await page.getByTestId(/^Order(Buy|Sell)BTC/).click()
    await press(page, 'Edit order')
    await page.getByLabel('BTC amount').fill('0.03')
    await press(page, 'Apply changes')
    exchange.change({ lose: [{ path: '/derivatives/api/v4/editorder' }] })
    await confirm(page)
    await page.getByText('can’t tell whether your order was changed').first().waitFor()

    await page.goto('/goToTrades')
    await page.getByTestId(/^Order(Buy|Sell)BTC/).click()
    await page.getByText('0.03').filter({ visible: true }).first().waitFor()
    exchange.change({ lose: [{ path: '/derivatives/api/v4/cancelorder' }] })
    await press(page, 'Cancel order')
    // The venue is asked what has become of it.
    await page.getByText('Order canceled').waitFor()
    await page.getByText('No open orders').waitFor()
  },
)

journey(
  'a futures order can be canceled after the session at the venue has ended',
  { user: 'maya', expected: /status of 401/ },
  async ({ page, exchange }) => {
    await page.goto('/goToTrades')
    await page.getByTestId(/^Order(Buy|Sell)BTC/).click()
    await page.getByText('Order ID').waitFor()
    exchange.change({ endFuturesSessions: true })
    await press(page, 'Cancel order')
    await page.getByText('Order canceled').waitFor()
    await page.getByText('No open orders').waitFor()
  },
)

import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { createUser } from '../apps/sandbox/testing/createUser'
import { press } from './account'
import { journey, type Scene } from './journey'
import { confirm } from './money'

const ORDER = { direction: 'buy', order_type: 'limit', fee_in_base: false, fee_in_quote: true }

/** Maya, at her trades on the phone and at the same time somewhere else. */
async function startTrading(page: Page, exchange: Scene['exchange']) {
  await page.getByLabel('Go to Trades').click()
  const elsewhere = await createUser(exchange, 'maya')
  return (pair: string, price: string) =>
    elsewhere.ask('POST', '/orders', { ...ORDER, pair, price, volume: '100' }, 'trade')
}

const rowOf = (page: Page, asset: string) => page.getByTestId(`OrderBuy${asset}`).first()

async function cancelAll(page: Page) {
  await page.getByTestId('moreOptions').click()
  await page.getByText('Cancel all orders').click()
  await press(page, 'Cancel all orders')
}

journey(
  'open orders come and go by themselves, and are cancelled at once',
  { user: 'maya' },
  async ({ page, exchange }) => {
    const place = await startTrading(page, exchange)
    // One waits at the futures venue.
    await page.getByText('Orders (1)').waitFor()
    await place('SOLUSD', '2')
    await place('ADAUSD', '0.1')
    await page.getByText('Orders (3)').waitFor()
    await rowOf(page, 'SOL').waitFor()

    exchange.change({ prices: { 'SOL/USD': 1.5 } })
    await page.getByText('Orders (2)').waitFor()

    await cancelAll(page)
    await page.getByText('No open orders').waitFor()
    await page.getByRole('alert').getByText('Orders canceled').waitFor()
    await page.getByText('Canceled', { exact: true }).waitFor()
  },
)

journey(
  'a lost answer to a cancellation is told, and the list shows what became of the orders',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    const place = await startTrading(page, exchange)
    await place('ADAUSD', '0.1')
    await rowOf(page, 'ADA').waitFor()
    exchange.change({ lose: [{ method: 'DELETE', path: '/orders' }] })
    await cancelAll(page)
    await page.getByText('No answer').waitFor()
    await page.getByText('No open orders').waitFor()
  },
)

journey(
  'an edit whose answer got lost is looked for, and the order that came of it is told',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    const place = await startTrading(page, exchange)
    await place('ADAUSD', '0.1')
    await rowOf(page, 'ADA').click()
    await press(page, 'Edit order')
    await page.getByLabel('Price in USD').fill('0.12')
    await press(page, 'Change order')
    exchange.change({ lag: 3000, lose: [{ method: 'PUT', path: '/orders' }] })
    await confirm(page)
    await page.getByText('We can’t tell yet whether your order was changed').waitFor()
    await page.getByText('Order ID').waitFor({ state: 'hidden' })
    await page.getByText('Order changed').waitFor()
    await rowOf(page, 'ADA').getByText('$0.12').waitFor()
    const edits = exchange.requests.filter(({ method, path }) => method === 'PUT' && path === '/orders')
    expect(edits).toHaveLength(1)
  },
)

journey(
  'an order is cancelled once, however often the user presses',
  { user: 'maya' },
  async ({ page, exchange }) => {
    const place = await startTrading(page, exchange)
    await place('ADAUSD', '0.1')
    await rowOf(page, 'ADA').click()
    await page.getByRole('button', { name: 'Cancel order' }).evaluate((button: HTMLElement) => {
      button.click()
      button.click()
    })
    await page.getByText('Canceled', { exact: true }).first().waitFor()
    expect(exchange.requests.filter(({ method }) => method === 'DELETE')).toHaveLength(1)
  },
)

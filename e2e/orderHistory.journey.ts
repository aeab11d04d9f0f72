import type { Page } from 'playwright-core'
import { createUser } from '../apps/sandbox/testing/createUser'
import { press } from './account'
import { journey, type Scene } from './journey'
import { confirm } from './money'

const ORDER = {
  pair: 'XBTUSD',
  direction: 'buy',
  order_type: 'limit',
  fee_in_base: false,
  fee_in_quote: true,
}

/** Maya, on the phone and at the same time somewhere else. */
async function startTrading(page: Page, exchange: Scene['exchange']) {
  const elsewhere = await createUser(exchange, 'maya')
  const place = async (price: string): Promise<string> =>
    (await elsewhere.ask('POST', '/orders', { ...ORDER, price, volume: '0.001' }, 'trade')).result
      .transaction_id
  const cancel = (id: string) => elsewhere.ask('DELETE', `/orders/${id}`, {})
  return { place, cancel }
}

journey(
  'an open order is edited, followed to its new id and cancelled',
  { user: 'maya' },
  async ({ page, exchange }) => {
    const { place } = await startTrading(page, exchange)
    const id = await place('50000')
    await page.getByLabel('Go to Trades').click()
    await page.getByTestId('OrderBuyBTC').first().click()
    await page.getByText('$50,000.0').last().waitFor()
    await page.getByText(id).waitFor()

    const price = page.getByLabel('Price in USD')
    await press(page, 'Edit order')
    await price.waitFor()
    await page.goBack()
    await price.waitFor({ state: 'hidden' })
    await page.getByText(id).waitFor()

    await press(page, 'Edit order')
    await price.fill('48000')
    await press(page, 'Change order')
    await confirm(page)
    await press(page, 'Done')
    await page.getByText('Limit price $48,000.0 USD').waitFor()
    await page.getByText(id).waitFor({ state: 'hidden' })

    await press(page, 'Cancel order')
    await page.getByText('Order ID').waitFor({ state: 'hidden' })
    await page.getByText('Canceled').first().waitFor()
  },
)

journey(
  'the history goes on page by page to its first order',
  { user: 'maya' },
  async ({ page, exchange }) => {
    const { place, cancel } = await startTrading(page, exchange)
    for (let count = 0; count < 25; count++) await cancel(await place(String(40_000 + count)))
    await page.getByLabel('Go to Trades').click()
    await press(page, 'History')
    await page.getByText('$40,024.0').last().waitFor()
    const end = page.getByText('That’s all')
    await page.mouse.move(195, 500)
    for (let turn = 0; turn < 50 && !(await end.isVisible()); turn++) {
      await page.mouse.wheel(0, 2000)
      await page.waitForTimeout(200)
    }
    await end.waitFor()
  },
)

journey(
  'a link opens a filled order, and leaves again when there is none',
  { user: 'maya', expected: /status of 400/ },
  async ({ page, exchange }) => {
    const { place, cancel } = await startTrading(page, exchange)
    const id = await place('41000')
    await cancel(id)
    await page.goto(`/goToFilledOrder/${id}`)
    await page.getByText(id).waitFor()
    await page.getByText('Canceled').waitFor()
    await page.goto('/goToFilledOrder/NO-SUCH-ORDER')
    await page.getByText('Search markets').waitFor()
  },
)

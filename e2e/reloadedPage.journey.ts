/*
 * Reloads the page at set delays after an order was posted, and checks that its outcome is told
 * and its button stays disabled. Each row of the loop pairs a delay with a market, which brings
 * its path, its button and its way to the review. The catching route has to be in place before the
 * confirmation, because the delay counts from the moment it sees the order.
 */
import { setTimeout as sleep } from 'node:timers/promises'
import type { Page } from 'playwright-core'
import { press } from './account'
import { journey } from './journey'
import { confirm, reviewOrder } from './money'

/** Resolves once the order has gone out. It reaches the exchange for sure, whatever becomes of the page. */
const catchOrder = (page: Page, path: string) =>
  new Promise<void>(resolve => {
    const isOrder = ({ pathname }: URL) => pathname.endsWith(path)
    void page.route(isOrder, async route => {
      // Another method on the same path passes through and leaves the promise pending.
      if (route.request().method() !== 'POST') return route.continue()
      // Resolving before the fetch starts the delay when the order leaves, and not when its answer
      // comes.
      resolve()
      const response = await route.fetch()
      // After a reload nobody may be left to take the answer, so a failure here is dropped. The
      // order has reached the exchange by then.
      await route.fulfill({ response }).catch(() => undefined)
      await page.unroute(isOrder)
    })
  })

const SPOT = {
  path: '/orders',
  button: 'Buy BTC',
  review: (page: Page) => reviewOrder(page, ['BTC', 'USD'], ['0.01', '50000']),
}

const FUTURES = {
  path: '/derivatives/api/v4/sendorder',
  button: 'Buy BTC Perp',
  async review(page: Page) {
    await page.goto('/goToPair/futures/BTC/USD/PF_XBTUSD')
    await press(page, 'Buy')
    await page.getByLabel('Limit price (USD)').fill('50000')
    await page.getByLabel('BTC amount').fill('0.01')
    await press(page, 'Buy BTC Perp')
  },
}

for (const [seconds, name, { path, button, review }] of [
  [0, 'an order', SPOT],
  [0.3, 'an order', SPOT],
  [0.9, 'an order', SPOT],
  [0.3, 'a futures order', FUTURES],
] as const) {
  journey(
    `who reloads the page ${seconds} s after ${name} has gone out hears of it, and isn’t offered it again`,
    { user: 'maya' },
    async ({ page, exchange }) => {
      await review(page)
      exchange.change({ delay: 800 })
      const isSent = catchOrder(page, path)
      await confirm(page)
      await isSent
      // Where all takes long, the page that goes may still tell it.
      const isTold = page.getByText(/^Order placed/).waitFor()
      // The timer takes milliseconds, so 0.3 becomes 300 and 0 goes on almost at once.
      await sleep(seconds * 1000)
      await page.reload({ waitUntil: 'commit' })
      await isTold
      exchange.change({ delay: 0 })
      // One has waited at the futures venue before.
      await page.getByText('Orders (2)').waitFor()
      await press(page, 'Buy')
      await page.getByRole('button', { name: button, exact: true, disabled: true }).waitFor()
    },
  )
}

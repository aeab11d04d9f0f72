/*
 * Moves money between the spot and the futures wallet and checks the amounts allowed, the requests
 * sent and the entries in the history. The helpers lead from the balance of an asset to the amount
 * and on to the review, after which a journey confirms. Refused, delayed and lost answers are set
 * on the exchange just before the confirmation they are meant for, because they would otherwise
 * meet other requests.
 */
import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { confirm, entriesOf, expectNoWayBack, openAsset, openHistory } from './money'

const TO_SPOT = '/derivatives/api/v4/crossexchangetransfer/out'

/**
 * Refused transfers are among these as well, since what counts is what was sent.
 */
const transfersOf = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === 'POST' && path === '/wallets/transfer')

/** From the balance of an asset to the amount. */
async function openTransfer(page: Page, asset = 'US Dollar') {
  await openAsset(page, asset)
  await press(page, 'Transfer')
  await page.getByLabel(/^Amount in/).waitFor()
}

async function review(page: Page, amount: string) {
  // Expects the amount to be acceptable: with one that is refused, the review wouldn't open and
  // the wait below would time out.
  await page.getByLabel(/^Amount in/).fill(amount)
  await press(page, 'Transfer')
  await page.getByText('You’re transferring').waitFor()
}

journey(
  'money goes to the futures wallet and comes back',
  { user: 'maya', expected: /status of 400/ },
  async ({ page, exchange }) => {
    await openTransfer(page)
    await page
      .getByText(/ available$/)
      .first()
      .waitFor()
    await expectNoBarriers(page)
    // Too little and too much are both stopped before the review. Neither is sent, as the count of
    // two further down confirms.
    await page.getByLabel('Amount in USD').fill('0.5')
    await press(page, 'Transfer')
    await page.getByText(/^Transfer at least/).waitFor()
    await page.getByLabel('Amount in USD').fill('1000000')
    await page.getByText(/more than this wallet/).waitFor()
    await review(page, '25')
    await expectNoBarriers(page)
    const refused = { method: 'POST', path: '/wallets/transfer', error: 'Funding:Insufficient funds' }
    exchange.change({ refuse: [refused] })
    await confirm(page)
    await page.getByText(/doesn’t have that much free/).waitFor()
    // The review stays open after the refusal, so the same transfer can be confirmed again, and
    // this time it is accepted.
    await confirm(page)
    await page.getByText('Transfer started').waitFor()
    await expectNoBarriers(page)
    const sent = transfersOf(exchange)
    // One was refused and one went through.
    expect(sent).toHaveLength(2)
    expect(sent.at(-1)?.body).toEqual({ asset: 'USD', amount: '25', from: 'spot', to: 'futures' })

    await expectNoWayBack(page)

    await openTransfer(page)
    // Now the money goes from futures to spot, which uses a different operation, that of TO_SPOT.
    await page.getByLabel('Swap the wallets').click()
    await review(page, '10.5')
    // The answer is held back for 1.5 seconds, so that the reload falls into the time when the
    // transfer is still open.
    exchange.change({ delay: 1500 })
    const question = page.waitForEvent('dialog')
    const isSent = page.waitForRequest(request => request.url().endsWith(TO_SPOT))
    await confirm(page)
    await isSent
    // Nobody would hear of the answer after that.
    void page.evaluate(() => location.reload()).catch(() => undefined)
    // Dismissing the question keeps the page, and with it the app that is waiting for the answer.
    await (await question).dismiss()
    exchange.change({ delay: 0 })
    await page.getByText('Transfer started').waitFor()
    await press(page, 'Done')
    await openHistory(page)
    await entriesOf(page, /^\+\$10\.50/)
      .first()
      .waitFor()
  },
)

journey(
  'after a lost answer the review is gone, and the history tells what became of the transfer',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await openTransfer(page)
    await page.getByLabel('Swap the wallets').click()
    await review(page, '10')
    exchange.change({ lag: 500, lose: [{ method: 'POST', path: TO_SPOT }] })
    await confirm(page)
    await page.getByText('Your transfer went through').waitFor()
    // With the button gone, nobody can send the transfer a second time by confirming again.
    await page.getByRole('button', { name: 'Swipe to confirm' }).waitFor({ state: 'detached' })
    await press(page, 'Go to history')
    await entriesOf(page, /^\+\$10\.00/)
      .first()
      .waitFor()
    // A single entry shows that the lost answer didn't lead to a second transfer.
    expect(await entriesOf(page, /^\+\$10\.00/).count()).toBe(1)
  },
)

import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { confirm, entriesOf, expectNoWayBack, openAsset, openHistory } from './money'

const REQUEST = { method: 'POST', path: '/deposits/plaid/request' }

const paymentsOf = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === REQUEST.method && path === REQUEST.path)

/** From the currency on the balance page to the banks. */
async function startPayment(page: Page, amount = '75', currency = 'Euro') {
  await openAsset(page, currency)
  await page.getByRole('button', { name: 'Deposit', exact: true }).filter({ visible: true }).last().click()
  await page.getByLabel(`${currency} amount`).fill(amount)
  await press(page, 'Next')
  await page.getByText('Pay from your bank', { exact: true }).last().click()
  await page.getByRole('heading', { name: 'Choose your bank' }).waitFor()
}

async function reviewPayment(page: Page) {
  await startPayment(page)
  await page.getByText('Hamburg Savings Bank').click()
  await press(page, 'Review')
  await page.getByText('From your bank', { exact: true }).waitFor()
}

const countInHistory = async (page: Page, amount: RegExp) => {
  await openHistory(page)
  await entriesOf(page, amount).first().waitFor()
  return entriesOf(page, amount).count()
}

journey(
  'euros come once from a bank that is found by its name, as fast as the user wants',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await startPayment(page, '75,5')
    await page.getByText('Berlin Savings Bank').waitFor()
    await expectNoBarriers(page)
    await page.getByPlaceholder('Search banks').fill('hambrug sav')
    await page.getByText('Berlin Savings Bank').waitFor({ state: 'detached' })
    await page.getByText('Hamburg Savings Bank').click()

    // What is too much for an instant payment comes by the usual one.
    const amount = page.getByLabel('Amount in EUR')
    await amount.fill('15000.01')
    await page.getByText('Arrives in 1–2 business days').click()
    await page.getByText('SEPA Instant', { exact: true }).click()
    await page.getByText(/^Your money arrives within seconds/).waitFor({ state: 'detached' })
    expect(await amount.inputValue()).toBe('15000')
    await expectNoBarriers(page)
    await amount.fill('75.5')
    await press(page, 'Review')
    await page.getByText('From your bank', { exact: true }).waitFor()
    await expectNoBarriers(page)
    await page.getByText('Powered by Plaid').last().click()
    await page.getByText('What you need').waitFor()
    await expectNoBarriers(page)
    await press(page, 'Close')

    await confirm(page)
    await press(page, 'Succeed')
    await page.getByText('Deposit initiated').waitFor()
    await expectNoBarriers(page)
    expect(paymentsOf(exchange).map(({ body }) => body)).toMatchObject([
      { amount: '75.5', asset: 'EUR', method: 'Plaid EU', is_instant_sepa: true },
    ])

    // Neither the review nor the payment comes back.
    await expectNoWayBack(page)
    expect(await page.getByText('Stand-in for Plaid').count()).toBe(0)
    expect(await countInHistory(page, /^\+€?75\.50/)).toBe(1)
  },
)

journey(
  'pounds come from a bank in Britain, and never by SEPA',
  { user: 'noah' },
  async ({ page, exchange }) => {
    await startPayment(page, '75.50', 'Pound Sterling')
    await page.getByText('Leeds Savings Bank').click()
    await page.getByText('£50,000.00 GBP').waitFor()
    const amount = page.getByLabel('Amount in GBP')
    await amount.fill('20000')
    await page.locator('[role=alert]', { hasText: /Up to £7\.\dK daily/ }).waitFor()
    await amount.fill('75.50')
    await press(page, 'Review')
    await page.getByText('Faster Payments').waitFor()
    await page.getByText('A few minutes').waitFor()
    expect(await page.getByText(/SEPA/).count()).toBe(0)
    await confirm(page)
    await press(page, 'Succeed')
    await page.getByText('Deposit initiated').waitFor()
    expect(paymentsOf(exchange).map(({ body }) => body)).toMatchObject([
      { amount: '75.5', asset: 'GBP', method: 'Plaid EU', is_instant_sepa: false },
    ])
    expect(await countInHistory(page, /^\+£?75\.50/)).toBe(1)
  },
)

journey(
  'who leaves the bank, or fails there, is back at the step where they can try again',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await reviewPayment(page)
    await confirm(page)
    await press(page, 'Leave')
    await page.getByText('Payment not finished').waitFor()
    await expectNoBarriers(page)
    await press(page, 'OK')
    await press(page, 'Review')

    await page.getByText('SEPA Instant', { exact: true }).last().waitFor()
    await confirm(page)
    await press(page, 'Fail to open')
    await page.getByText('We couldn’t finish the payment').waitFor()
    await press(page, 'OK')

    await confirm(page)
    await press(page, 'INVALID_MFA')
    await page.getByText('Your bank didn’t confirm').waitFor()
    await press(page, 'OK')
    await page.getByRole('heading', { name: 'Choose your bank' }).waitFor()
    expect(paymentsOf(exchange).map(({ body }) => body)).toMatchObject(
      Array(3).fill({ is_instant_sepa: true }),
    )
  },
)

journey(
  'a payment that is refused, or whose answer is lost, has paid nothing and can be tried again',
  { user: 'maya', expected: /status of 400|net::ERR/ },
  async ({ page, exchange }) => {
    await reviewPayment(page)
    for (const fault of [
      { refuse: [{ ...REQUEST, error: 'Funding:Limit amount too large' }] },
      { lose: [REQUEST] },
    ]) {
      exchange.change(fault)
      await confirm(page)
      const notice = page.getByText('We couldn’t finish the payment')
      await notice.waitFor()
      await press(page, 'OK')
      await notice.waitFor({ state: 'detached' })
    }
    await confirm(page)
    await press(page, 'Succeed')
    await page.getByText('Deposit initiated').waitFor()
    await press(page, 'Done')
    expect(await countInHistory(page, /^\+€?75\.00/)).toBe(1)
  },
)

journey(
  'without a list of banks there is a way to load it again, and one by a transfer',
  { user: 'maya', expected: /status of 401|status of 500/ },
  async ({ page, exchange }) => {
    const banks = { path: '/deposits/plaid/institution/logos', status: 500 }
    exchange.change({ refuse: Array(6).fill(banks) })
    await startPayment(page)
    await page.getByText('We couldn’t load this.').waitFor({ timeout: 20_000 })
    await expectNoBarriers(page)
    await press(page, 'Try again')
    await page.getByPlaceholder('Search banks').fill('zzzz')
    await page.getByText(/^We can’t find this bank/).waitFor()
    await press(page, 'Make a bank transfer')
    await press(page, 'I understand')
    await page.getByText('My own account').click()
    await page.getByText(/^IE64/).waitFor()
  },
)

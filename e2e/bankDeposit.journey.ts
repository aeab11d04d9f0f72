import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey } from './journey'
import { openAsset } from './money'

/** Goes from the user's balances to the bank details for a deposit of the currency. */
async function openBankDetails(page: Page, currency: string) {
  await openAsset(page, currency)
  await page.getByRole('button', { name: 'Deposit' }).last().click()
  await page.getByLabel(`${currency} amount`).fill('100')
  await press(page, 'Next')
  await page.getByText('Bank transfer', { exact: true }).last().click()
  await press(page, 'I understand')
  await page.getByText('My own account').click()
}

const OWN_IBAN = 'DE89370400440532013000'
const SHARED_IBAN = /^IE64/

journey(
  'a deposit goes to the account of the payment network that was chosen last',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await openBankDetails(page, 'Euro')
    await page.getByText(SHARED_IBAN).waitFor()
    await expectNoBarriers(page)
    await press(page, 'Copy: Reference')
    await page.getByRole('button', { name: 'Copied: Reference' }).waitFor()

    await page.getByTestId('select-network').click()
    await page.getByText(/^Banking Circle/).click()
    await page.getByText(OWN_IBAN).waitFor()
    expect(await page.getByText(SHARED_IBAN).count()).toBe(0)
    const activations = exchange.requests.filter(({ path }) => path === '/deposits/activate')
    expect(activations.map(({ body }) => body)).toEqual([{ asset: 'EUR', method: 'Banking Circle (SEPA)' }])

    await press(page, 'I made a deposit')
    await page.getByText('Thank you').waitFor()
  },
)

journey(
  'an account that could not be opened is asked for again by the user alone',
  { user: 'maya', expected: /status of 500/ },
  async ({ page, exchange }) => {
    exchange.change({ refuse: [{ path: '/deposits/activate', status: 500 }] })
    await openBankDetails(page, 'Euro')
    await page.getByTestId('select-network').click()
    await page.getByText(/^Banking Circle/).click()
    await page.getByText('We couldn’t load this.').waitFor()
    expect(exchange.requests.filter(({ path }) => path === '/deposits/activate')).toHaveLength(1)
    await press(page, 'Try again')
    await page.getByText(OWN_IBAN).waitFor()
  },
)

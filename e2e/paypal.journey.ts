import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enterCode, press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { entriesOf, expectNoWayBack, openHistory } from './money'

const DEPOSITS = '/deposits/direct/funding/create/deposit'

const depositsOf = ({ requests }: Scene['exchange']) => requests.filter(({ path }) => path === DEPOSITS)

/** From the balances to PayPal, as it is offered for dollars. */
async function choosePayPal(page: Page, amount: string) {
  await page.goto('/goToBalances')
  await press(page, 'Deposit')
  await page.getByText('In spot', { exact: true }).waitFor()
  await page
    .getByRole('button', { name: /^US Dollar/ })
    .last()
    .click()
  await page.getByLabel(/amount/i).fill(amount)
  await press(page, 'Next')
  await page.getByText('PayPal', { exact: true }).last().click()
}

/** Goes through PayPal’s window, which the sandbox plays. */
async function link(page: Page, end: 'Succeed' | 'Fail' | 'Cancel') {
  await press(page, 'Continue to PayPal')
  await page.getByRole('dialog').getByRole('button', { name: end }).click()
}

async function review(page: Page) {
  await press(page, 'Deposit')
  await page.getByText('Confirm your deposit').waitFor()
  await page.getByRole('checkbox', { name: /can’t withdraw it for 3 days/ }).click()
}

journey(
  'money comes from a linked account once, for the fee that was shown, with a code, and ends in the history',
  { user: 'noah', expected: /status of 40\d/ },
  async ({ page, exchange }) => {
    await choosePayPal(page, '99,9')
    await expectNoBarriers(page)
    await link(page, 'Succeed')
    await page.getByText('You can deposit up to').waitFor()
    await expectNoBarriers(page)
    await review(page)
    await page.getByText('$1.50').last().waitFor()
    await page.getByText('$98.40').last().waitFor()
    await expectNoBarriers(page)

    await press(page, 'Confirm')
    await enterCode(page, '000000')
    await page.getByText(/code .*wrong/i).waitFor()
    await enterCode(page, exchange.codeOf('noah'))
    await page.getByText('Deposit initiated').waitFor()
    await page.getByText('$98.40').last().waitFor()
    await expectNoBarriers(page)
    expect(depositsOf(exchange).map(({ body }) => body)).toEqual([
      expect.objectContaining({ otp: '000000' }),
      expect.objectContaining({ amount: '99.9', asset: 'USD', method: 'PayPal' }),
    ])

    await expectNoWayBack(page)
    await openHistory(page)
    await entriesOf(page, /^\+\$98\.40/)
      .first()
      .waitFor()
  },
)

journey(
  'who leaves PayPal is back at the choice of a method, and who fails there hears so',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await choosePayPal(page, '50')
    await link(page, 'Cancel')
    await page.getByText('Choose a method').waitFor()
    await page.getByText('PayPal', { exact: true }).last().click()
    await link(page, 'Fail')
    await page.getByText('Your PayPal account wasn’t linked').waitFor()
    await expectNoBarriers(page)
    await press(page, 'OK')
    await page.getByText('Choose a method').waitFor()
    expect(exchange.requests.filter(({ path }) => path.endsWith('/confirm/account'))).toEqual([])
  },
)

journey(
  'a refused deposit can be tried again, but one whose answer is lost leads to the history',
  { user: 'maya', expected: /net::ERR_|status of 400/ },
  async ({ page, exchange }) => {
    await choosePayPal(page, '50')
    await link(page, 'Succeed')
    await page.getByText('You can deposit up to').waitFor()
    await review(page)
    exchange.change({ refuse: [{ path: DEPOSITS, error: 'Funding:PayPal-E0003' }] })
    await press(page, 'Confirm')
    await page.getByText('You can’t use PayPal here').waitFor()
    await press(page, 'Cancel')

    exchange.change({ lose: [{ path: DEPOSITS }] })
    await press(page, 'Confirm')
    await page.getByText('Your deposit was made').waitFor()
    await page.getByRole('button', { name: 'Confirm', exact: true }).waitFor({ state: 'detached' })
    await press(page, 'Go to history')
    await entriesOf(page, /^\+\$49\.25/)
      .first()
      .waitFor()
    expect(depositsOf(exchange)).toHaveLength(2)
  },
)

journey(
  'an account is removed, and a failure to do so is told at once and never again',
  { user: 'maya', expected: /status of 500/ },
  async ({ page, exchange }) => {
    await choosePayPal(page, '50')
    await link(page, 'Succeed')
    await page.getByText('m***@example.com').click()
    await page.getByRole('heading', { name: 'Deposit from' }).waitFor()
    await expectNoBarriers(page)
    await page.getByText('m***@example.com').last().click()
    await page.getByRole('heading', { name: 'Deposit from' }).waitFor({ state: 'detached' })
    expect(await page.getByRole('textbox').last().inputValue()).toBe('50')

    await page.getByText('m***@example.com').click()
    await press(page, 'Manage accounts')
    await page.getByText('Manage your accounts').waitFor()
    await expectNoBarriers(page)
    const remove = async () => {
      await press(page, 'Remove m***@example.com')
      await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click()
    }
    exchange.change({ refuse: [{ method: 'DELETE', status: 500 }] })
    await remove()
    await page.getByText('The account wasn’t removed').waitFor()
    await press(page, 'OK')
    await remove()
    await page.getByText('You’ve removed all accounts').waitFor()
    await press(page, 'Got it')
    await link(page, 'Succeed')
    await page.getByText('You can deposit up to').waitFor()
  },
)

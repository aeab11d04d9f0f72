import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { enter, enterCode, press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { entriesOf, expectNoWayBack, openAsset, openHistory } from './money'

const DEPOSIT = { method: 'POST', path: '/deposits/plaid/request' }

const depositsOf = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method === DEPOSIT.method && path === DEPOSIT.path)

/** From the dollars on the balance page to the way by a linked bank. */
async function startDeposit(page: Page, amount = '40') {
  await openAsset(page, 'US Dollar')
  await page.getByRole('button', { name: 'Deposit', exact: true }).filter({ visible: true }).last().click()
  await page.getByLabel('US Dollar amount').fill(amount)
  await press(page, 'Next')
  await page.getByText('Straight from your bank', { exact: true }).last().click()
}

async function linkFirstBank(page: Page) {
  await startDeposit(page)
  await press(page, 'Continue')
  await press(page, 'Succeed')
  await page.getByText('Checking', { exact: true }).waitFor()
}

async function review(page: Page) {
  await press(page, 'Deposit')
  await page.getByText('Name on the account').waitFor()
  await page.getByRole('checkbox', { name: /can’t withdraw it/ }).click()
}

journey(
  'dollars come once from a bank that is linked on the way, with a code',
  { expected: /status of 400/ },
  async scene => {
    const { page, exchange } = scene
    const [grace, noah] = ['grace', 'noah'].map(name => exchange.accounts.find(it => it.username === name)!)
    grace!.secondFactors = noah!.secondFactors
    await enter(scene, 'grace')
    await linkFirstBank(page)
    await expectNoBarriers(page)
    await page.getByLabel('Amount in USD').fill('1000.01')
    await page
      .getByText(/1,000\.00/)
      .last()
      .waitFor()
    expect(await page.getByRole('button', { name: 'Deposit', exact: true }).last().isDisabled()).toBe(true)
    await page.getByLabel('Amount in USD').fill('40.50')
    await review(page)
    await expectNoBarriers(page)

    await press(page, 'Confirm')
    await enterCode(page, '000000')
    await page.getByText(/^This code is wrong/).waitFor()
    await enterCode(page, exchange.codeOf('grace'))
    await page.getByText('Deposit initiated').waitFor()
    await expectNoBarriers(page)
    expect(depositsOf(exchange).map(({ body }) => body)).toMatchObject([
      { amount: '40.5' },
      { amount: '40.5' },
    ])

    await expectNoWayBack(page)
    await openHistory(page)
    await entriesOf(page, /^\+\$?40\.50/)
      .first()
      .waitFor()
  },
)

journey('who leaves Plaid, or fails there, is back where they were', { user: 'grace' }, async ({ page }) => {
  await startDeposit(page)
  await page.getByText('how we work with Plaid').click()
  await page.getByText(/never see your password/).waitFor()
  await expectNoBarriers(page)
  await press(page, 'Close')
  for (const [answer, outcome] of [
    ['Leave', 'Choose a method'],
    ['INVALID_CREDENTIALS', 'Something went wrong'],
    ['Fail to open', 'Something went wrong'],
  ] as const) {
    await press(page, 'Continue')
    await expectNoBarriers(page)
    await press(page, answer)
    await page.getByText(outcome).waitFor()
    if (outcome !== 'Choose a method') {
      await page.getByText(/^We couldn’t complete this with your bank/).waitFor()
      await press(page, 'OK')
    }
    await page.getByText('Straight from your bank', { exact: true }).last().click()
  }
})

journey(
  'a refused deposit can be sent again, and one whose answer is lost can’t',
  { user: 'grace', expected: /status of 400|net::ERR/ },
  async ({ page, exchange }) => {
    await linkFirstBank(page)
    await review(page)
    exchange.change({ refuse: [{ ...DEPOSIT, error: 'Funding:Limit amount too large' }] })
    await press(page, 'Confirm')
    await page.getByText('Something went wrong').waitFor()
    await press(page, 'OK')
    exchange.change({ lose: [DEPOSIT] })
    await press(page, 'Confirm')
    await page.getByText('Your deposit was made').waitFor()
    await press(page, 'Go to history')
    await entriesOf(page, /^\+\$?40\.00/)
      .first()
      .waitFor()
    expect(depositsOf(exchange)).toHaveLength(2)
  },
)

journey(
  'a linked bank is renewed, joined by another, and removed',
  { user: 'grace' },
  async ({ page, exchange }) => {
    await linkFirstBank(page)
    exchange.change({ expireBanks: true })
    await startDeposit(page)
    await page.getByText('Connect again').click()
    await press(page, 'Succeed')
    await page.getByText('Connect again').waitFor({ state: 'detached' })

    await press(page, 'Checking 4821 Change')
    await press(page, 'Link another bank')
    await press(page, 'Continue')
    await press(page, 'Succeed')
    await page.getByText('Everyday Checking').waitFor()
    await page.getByText('Everyday Checking').click()
    await page.getByText('Rainy Day Savings').waitFor()
    await expectNoBarriers(page)
    await press(page, 'Manage accounts')
    await page.getByText('Harbour Savings').waitFor()
    await expectNoBarriers(page)
    for (const left of [1, 0]) {
      await press(page, 'Delete')
      await press(page, 'Remove')
      await page.getByRole('button', { name: 'Delete' }).nth(left).waitFor({ state: 'detached' })
    }
    await press(page, 'Got it')
    await page.getByText('Deposit straight from your bank account').waitFor()
    await press(page, 'Back')
    await page.getByText('Choose a method').waitFor()
  },
)

import type { Page } from 'playwright-core'
import { expect } from 'vitest'
import { press } from './account'
import { expectNoBarriers } from './barriers'
import { journey, type Scene } from './journey'
import { fillInBankAccount, openAsset } from './money'

const ADDRESSES = '/withdrawals/addresses'

async function openWithdrawal(page: Page, currency: string) {
  await openAsset(page, currency)
  await press(page, 'Withdraw')
}

async function manageAccounts(page: Page, chosen = 'Choose a bank account') {
  await page.getByText(chosen).last().click()
  await press(page, 'Manage bank accounts')
}

/** Fills in a step, whose field has the name of the step, and goes on. */
async function fill(page: Page, field: string, text: string) {
  await page.getByLabel(field, { exact: true }).last().fill(text)
  await press(page, 'Next')
}

const answerMail = async ({ page, exchange }: Scene) =>
  void (await page.request.get(exchange.url + exchange.mails.at(-1)?.path))

const changesOf = ({ requests }: Scene['exchange']) =>
  requests.filter(({ method, path }) => method !== 'GET' && path.startsWith(ADDRESSES))

journey(
  'a bank account is added field by field, refused, confirmed by mail, changed and removed',
  { user: 'maya', expected: /status of 400/ },
  async ({ page, exchange }) => {
    await openWithdrawal(page, 'US Dollar')
    await manageAccounts(page)
    await press(page, 'Add bank account')
    await page.getByText('Veltra Bank (Wire)').click()
    await fill(page, 'Description', 'Household')
    await page.getByText('Maya Lindner').waitFor()
    await press(page, 'Next')
    await fill(page, 'Account number', '0012-3456')
    await fill(page, 'Routing number', '021000022')
    await page.getByText(/isn’t a valid routing number/).waitFor()
    await fill(page, 'Routing number', '021000021')
    await page.getByText('Checking').click()
    await fill(page, 'Your address', '1 Long Street\nPortland')

    await expectNoBarriers(page)
    const error = 'General:Invalid arguments:routing'
    exchange.change({ refuse: [{ path: ADDRESSES, method: 'POST', error, msg: 'We don’t know this bank.' }] })
    await press(page, 'Confirm')
    await page.getByText('We don’t know this bank.').last().waitFor()
    await press(page, 'Try again')
    await press(page, 'Confirm')
    await page.getByText('Confirm your bank account').waitFor()
    await answerMail({ page, exchange })

    await manageAccounts(page, '•••• 3456')
    await page.getByText('Manage your accounts').waitFor()
    await expectNoBarriers(page)
    await press(page, 'Edit Household')
    await fill(page, 'Description', 'Rent')
    await page.getByText('Maya Lindner').last().waitFor()
    await press(page, 'Next')
    await fill(page, 'Account number', '00987654')
    await fill(page, 'Routing number', '021000021')
    await page.getByText('Savings').click()
    await fill(page, 'Your address', '2 Short Street')
    await press(page, 'Confirm')
    await page.getByText('Confirm your bank account').waitFor()
    await answerMail({ page, exchange })

    await manageAccounts(page, '•••• 7654')
    await press(page, 'Remove Rent')
    await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click()
    await page.getByText('Choose a bank account').waitFor()

    const info = { name_on_account: 'Maya Lindner', routing: '021000021' }
    const first = {
      ...info,
      account: '00123456',
      account_type: 'checking',
      address: '1 Long Street\nPortland',
    }
    const second = { ...info, account: '00987654', account_type: 'savings', address: '2 Short Street' }
    const creation = { name: 'Household', asset: 'USD', method: 'Veltra Bank (Wire)', info: first }
    expect(changesOf(exchange).map(({ method, path, body }) => [method, path, body])).toEqual([
      // The exchange reads nothing of what it refuses here.
      ['POST', ADDRESSES, undefined],
      ['POST', ADDRESSES, creation],
      ['PUT', `${ADDRESSES}/Household`, expect.objectContaining({ new_name: 'Rent', info: second })],
      ['DELETE', `${ADDRESSES}/Rent`, undefined],
    ])
  },
)

journey(
  'an account whose answer got lost is saved once, and withdrawals go there',
  { user: 'maya', expected: /net::ERR_/ },
  async ({ page, exchange }) => {
    await openWithdrawal(page, 'Euro')
    await manageAccounts(page)
    await fillInBankAccount(page)
    exchange.change({ lose: [{ path: ADDRESSES, method: 'POST' }] })
    await press(page, 'Add account')
    await page.getByText('•••• 3000').waitFor()
    expect(changesOf(exchange)).toHaveLength(1)
  },
)

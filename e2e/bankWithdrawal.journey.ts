import { expect } from 'vitest'
import { press } from './account'
import { journey } from './journey'
import { fillInBankAccount, openAsset } from './money'

journey(
  'who renames another account on the way to a withdrawal still withdraws to the first',
  { user: 'maya' },
  async ({ page, exchange }) => {
    exchange.change({ lag: 500 })
    const openAccounts = async () => {
      await page
        .getByText(/^(Change|Choose a bank account)$/)
        .last()
        .click()
      await press(page, 'Manage bank accounts')
    }
    const add = async (name: string, iban: string) => {
      await openAccounts()
      await fillInBankAccount(page, name, iban)
      await press(page, 'Add account')
      await page
        .getByText(`•••• ${iban.slice(-4)}`)
        .last()
        .waitFor()
    }
    await openAsset(page, 'Euro')
    await press(page, 'Withdraw')
    await add('Home', 'DE89370400440532013000')
    await add('Office', 'FR1420041010050500013M02606')
    await openAccounts()
    await press(page, 'Edit Home')
    await page.getByLabel('Description').last().fill('Flat')
    await press(page, 'Save changes')
    await page.getByLabel('Amount to withdraw').last().fill('20')
    await page.getByText('Office', { exact: true }).last().waitFor()
    await press(page, 'Next')
    await page.getByText('Taken from your balance').waitFor()
    await press(page, 'Confirm')
    await page.getByText('Withdrawal started').waitFor()
    const sent = exchange.requests.find(({ method, path }) => method === 'POST' && path === '/withdrawals')
    expect(sent?.body).toMatchObject({ name: 'Office' })
  },
)

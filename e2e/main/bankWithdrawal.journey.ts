import { expect } from 'vitest'
import { press } from '../account'
import { expectNoBarriers } from '../barriers'
import { journey } from '../journey'
import { fillInBankAccount, openAsset } from '../money'

journey(
  'money goes to a bank account, which gets the amount less the fee',
  { user: 'maya' },
  async ({ page, exchange }) => {
    await openAsset(page, 'Euro')
    await press(page, 'Withdraw')
    await page.getByText('Choose a bank account').last().click()
    await press(page, 'Manage bank accounts')
    await fillInBankAccount(page)
    await press(page, 'Add account')
    await page.getByText('•••• 3000').last().waitFor()
    await page.getByLabel('Amount to withdraw').last().fill('20')
    await expectNoBarriers(page)
    await press(page, 'Next')
    await page.getByText('Taken from your balance').waitFor()
    expect(await page.getByTestId('withdrawTotal').textContent()).toContain('20')
    await expectNoBarriers(page)
    await press(page, 'Confirm')
    await page.getByText('Withdrawal started').waitFor()
    const sent = exchange.requests.filter(({ method, path }) => method === 'POST' && path === '/withdrawals')
    expect(sent.map(({ body }) => body)).toEqual([
      expect.objectContaining({ asset: 'EUR', amount: '20', name: 'Home', fee_included: true }),
    ])
  },
)

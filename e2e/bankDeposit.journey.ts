import { expect } from 'vitest'
import { press } from './account'
import { journey } from './journey'
import { openBankDetails } from './money'

const OWN_IBAN = 'DE89370400440532013000'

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

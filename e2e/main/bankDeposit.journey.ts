import { expect } from 'vitest'
import { press } from '../account'
import { expectNoBarriers } from '../barriers'
import { journey } from '../journey'
import { openBankDetails } from '../money'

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

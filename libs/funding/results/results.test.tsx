import { act, fireEvent, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import { ApiErrorCode } from '@veltra/api/errorCodes'
import { getCurrentRoute, resetRoot } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '@veltra/testing/renderScreen'
import { loadPlaidLinkToken, setError } from '../plaidEU/actions'
import { PlaidDepositError } from './PlaidDepositError'
import { PlaidDepositSuccess } from './PlaidDepositSuccess'
import { PlaidNewDepositError } from './PlaidNewDepositError'

const BANK = { assetId: 'EUR', institutionId: 'ins_1', institutionName: 'Harbour Savings' }
const PAYMENT = { ...BANK, amount: 50, isSepaInstant: true }

it.each([
  ['bankConfirmation', 'Your bank didn’t confirm', Routes.PlaidBankSelect, { assetId: 'EUR' }],
  ['canceled', 'Payment not finished', Routes.FiatInputAmount, BANK],
  // An instant payment stays one.
  ['connection', 'We couldn’t finish the payment', Routes.PlaidConfirmation, PAYMENT],
] as const)(
  'leads from a payment that has failed back to where it can be tried again: %s',
  async (type, title, step, params) => {
    const failed = { name: Routes.PlaidDepositError, params: { ...PAYMENT, type } }
    const { dispatched } = renderScreen({ screen: PlaidDepositError, ...failed })
    act(() => resetRoot({ index: 1, routes: [{ name: step }, failed] }))
    await screen.findByText(title)
    expect(dispatched).toContainEqual(setError(loadPlaidLinkToken.type))
    fireEvent.click(screen.getAllByRole('button').at(-1)!)
    expect(getCurrentRoute()).toMatchObject({ name: step })
    expect(getCurrentRoute()?.params).toEqual(params)
  },
)

it.each([
  ['FUNDING.LIMIT_AMOUNT_TOO_LARGE', /above your limit/],
  ['GENERAL.BAD_REQUEST', /^If you already approved it/],
  ['CONNECTION', /^We couldn’t reach the exchange/],
])('says of a payment that the exchange has refused for %s why, if it knows', async (reason, text) => {
  renderScreen(
    { screen: PlaidDepositError, name: Routes.PlaidDepositError, params: { ...PAYMENT, type: 'connection' } },
    setError(loadPlaidLinkToken.type, ApiErrorCode.from(`API_ERROR.${reason}`)),
  )
  await screen.findByText(text)
})

it.each([
  ['Funding.plaid.plaidDepositSuccessBody', /^You can trade/],
  ['Funding.unknown', /^The money is on its way/],
  [undefined, /^The money is on its way/],
])('tells what happens next, also without a text of its own: %s', async (customBodyI8n, body) => {
  const params = { ...PAYMENT, formattedAmount: '€50.00', infoList: [], customBodyI8n }
  renderScreen({ screen: PlaidDepositSuccess, name: Routes.PlaidDepositSuccess, params })
  await screen.findByText(body)
  expect(screen.queryByRole('link')).toBeNull()
  fireEvent.click(screen.getByRole('button', { name: 'Done' }))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.PortfolioAsset, params: { assetId: 'EUR' } })
})

it.each([
  ['API_ERROR.FUNDING.NO_SUCH_TEXT', /^We couldn’t complete this with your bank/],
  ['API_ERROR.API.INVALIDPARAMETER', /^We couldn’t complete this with your bank/],
  ['API_ERROR.PLAID.LIMIT_AMOUNT_TOO_LARGE', /above your limit/],
])('explains a failure that has no text of its own: %s', async (descriptioni18n, text) => {
  const params = { descriptioni18n }
  renderScreen({ screen: PlaidNewDepositError, name: Routes.PlaidNewDepositError, params })
  await screen.findByText(text)
})

import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it } from 'vitest'
import { ApiErrorCode } from '@veltra/api/errorCodes'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { loadAssetDepositMethods, setPayPalDepositMethod } from '@veltra/funding/deposits/actions'
import * as actions from '@veltra/funding/payPal/actions'
import { addLoadingAction } from '@veltra/framework/loading'
import { changeSession } from '@veltra/framework/session'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { renderScreen } from '../../testing'
import { PayPalManageAccounts } from './accounts/PayPalManageAccounts'
import { PayPalConfirmDeposit } from './deposit/PayPalConfirmDeposit'
import { PayPalInputAmount } from './deposit/PayPalInputAmount'
import { PayPalConnecting } from './linking/PayPalConnecting'
import { PayPalConnectionFinishing } from './linking/PayPalConnectionFinishing'

const ASSETS = ['USD', 'EUR'].map(asset => ({ asset, funding_decimals: 2, decimals: 4 })) as Asset[]
const accountOf = (account_id: string) => ({
  account_id,
  name: `${account_id}@example.com`,
  status: 'active',
})

const offer = (asset: string, ...accounts: string[]) =>
  setPayPalDepositMethod({
    name: 'PayPal',
    asset,
    fee_percentage: '1.1',
    limits: { minimum: '10' },
    information: [
      {
        miscellaneous: {
          accounts: accounts.map(accountOf),
          deposit_limit: { max_per_deposit: 2000, rolling: { max: 10_000, used: 9000 } },
        },
      },
    ],
  } satisfies DepositMethod)

const assetId = 'USD'
const client = actions.initializePayPalAccountSuccess({ payload: { client_token: 'token' } }, assetId)
const findButton = (name: string) => screen.findByRole('button', { name })

it('takes no older failure, and none of a removal, for one of the link', async () => {
  const failure = ApiErrorCode.from('API_ERROR.FUNDING.PAYPAL-E0017')
  const { store } = renderScreen(
    { screen: PayPalConnecting, name: Routes.PayPalConnecting, params: { assetId } },
    actions.linkPayPalAccountFailed(failure),
  )
  await screen.findByText('Connecting…')
  act(() => void store.dispatch(actions.deletePayPalAccountFailed(failure)))
  expect(getCurrentRoute()?.name).toBe(Routes.PayPalConnecting)
  await act(async () => void store.dispatch(actions.linkPayPalAccountFailed(failure)))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.PayPalError, params: { action: 'goToAccounts' } })
})

it('keeps nobody waiting for an account that is linked, but can’t be used yet', async () => {
  const { store } = renderScreen(
    { screen: PayPalConnecting, name: Routes.PayPalConnecting, params: { assetId } },
    offer(assetId),
  )
  await screen.findByText('Connecting…')
  const accounts = [{ ...accountOf('maya'), status: 'pending' }]
  await act(async () => void store.dispatch(actions.confirmPayPalAccountSuccess({ payload: { accounts } })))
  expect(getCurrentRoute()?.name).toBe(Routes.PayPalConnectionFinishing)
})

it('asks once more for an account that was linked a moment ago', async () => {
  const load = loadAssetDepositMethods(assetId, true)
  const { store, dispatched } = renderScreen(
    { screen: PayPalConnectionFinishing, name: Routes.PayPalConnectionFinishing, params: { assetId } },
    offer(assetId),
    addLoadingAction(load.type),
  )
  await waitFor(() => expect(dispatched).toContainEqual(load))
  await act(async () => void store.dispatch(offer(assetId, 'maya')))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.PayPalInputAmount, params: { accountId: 'maya' } })
})

it('checks the amount by what is left of the limit, and pays from the account that is shown', async () => {
  renderScreen(
    { screen: PayPalInputAmount, name: Routes.PayPalInputAmount, params: { assetId, accountId: 'work' } },
    setAssets(ASSETS, 'currency'),
    offer(assetId, 'maya', 'work'),
  )
  await screen.findByRole('button', { name: /work@/ })
  const field = screen.getByRole('textbox')
  fireEvent.change(field, { target: { value: '1000,01' } })
  await screen.findByText(/^The most you can enter is/)
  fireEvent.change(field, { target: { value: '1000' } })
  fireEvent.click(await findButton('Deposit'))
  expect(getCurrentRoute()).toMatchObject({ params: { accountId: 'work', amount: 1000 } })
})

it('confirms nothing at the price of another currency', async () => {
  const { store, dispatched } = renderScreen(
    {
      screen: PayPalConfirmDeposit,
      name: Routes.PayPalConfirmDeposit,
      params: { assetId, accountId: 'maya', amount: 100 },
    },
    setAssets(ASSETS, 'currency'),
    offer('EUR', 'maya'),
    client,
  )
  fireEvent.click(await screen.findByRole('checkbox'))
  expect((await findButton('Confirm')).ariaDisabled).toBe('true')
  expect(dispatched).toContainEqual(loadAssetDepositMethods(assetId, true))
  act(() => void store.dispatch(offer(assetId, 'maya')))
  await screen.findByText('$98.90')
  fireEvent.click(await findButton('Confirm'))
  expect(dispatched).toContainEqual(
    actions.confirmPayPalDeposit({
      method: 'PayPal',
      asset: assetId,
      account_id: 'maya',
      amount: '100',
      otp: null,
    }),
  )
})

it('tells who has removed the last account so, but nobody whose session ends', async () => {
  const place = { screen: PayPalManageAccounts, name: Routes.PayPalManageAccounts, params: { assetId } }
  const { store, unmount } = renderScreen(place, offer(assetId, 'maya'))
  await screen.findByText('maya@example.com')
  changeSession()
  await act(async () => void store.dispatch(offer(assetId)))
  expect(screen.queryByText('maya@example.com')).toBeNull()
  expect(getCurrentDialog()).toBeUndefined()
  unmount()

  renderScreen(place, offer(assetId))
  await waitFor(() => expect(getCurrentDialog()?.title).toBe('You’ve removed all accounts'))
})

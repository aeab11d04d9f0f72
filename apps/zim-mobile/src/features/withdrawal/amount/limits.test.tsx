import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BalancesActions, ErrorActions } from '@veltra/api/apiSlice'
import { FETCH_OPEN_ORDERS } from '@veltra/api/apiSlice/actions/openOrders'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { getWithdrawalFee } from '@veltra/api/operations/withdrawals'
import { launchDarklyService } from '@veltra/app-shared/flags/LaunchDarklyService'
import type { Action } from '@veltra/framework/createAction'
import { markLoadingDone } from '@veltra/framework/loading'
import { setDepositStatuses } from '@veltra/funding/deposits/actions'
import {
  clearWithdrawalStatus,
  loadWithdrawalMethods,
  loadWithdrawalStatus,
  setWithdrawalAddresses,
  setWithdrawalLimits,
  setWithdrawalMethods,
} from '@veltra/funding/withdrawals/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { WithdrawalAmount } from './WithdrawalAmount'

vi.mock('@veltra/api/operations/withdrawals', { spy: true })

it('asks again for what may be withdrawn once that was forgotten, as when the user comes back from another app', () => {
  const limits = setWithdrawalLimits('XBT', { limit: { maximum: '1' } })
  const { store, dispatched } = renderScreen(
    { screen: WithdrawalAmount, name: Routes.WithdrawalAmount, params: { assetId: 'XBT' } },
    limits,
  )
  const loads = () => dispatched.filter(({ type }) => type === loadWithdrawalStatus.type)
  expect(loads()).toEqual([loadWithdrawalStatus('XBT', true)])
  act(() => void store.dispatch(clearWithdrawalStatus()))
  expect(loads()).toHaveLength(2)
  act(() => void store.dispatch(limits))
  expect(loads()).toHaveLength(2)
})

it('asks for the fees anew, as the exchange no longer holds to those of the sign-in', () => {
  const { dispatched } = renderScreen({
    screen: WithdrawalAmount,
    name: Routes.WithdrawalAmount,
    params: { assetId: 'XBT' },
  })
  expect(dispatched).toContainEqual(loadWithdrawalMethods('XBT', true))
})

const EUR = { asset: 'EUR', balance: '2.5', has_history: true }
const EUROS = BalancesActions.store({ EUR }, {})

const ORDERS_FAILED = ErrorActions.setApiError(FETCH_OPEN_ORDERS, new Error('No'))

const openEuros = (limits: object, minimum?: string, balances: readonly Action[] = [EUROS]) =>
  renderScreen(
    {
      screen: WithdrawalAmount,
      name: Routes.WithdrawalAmount,
      params: { assetId: 'EUR', addressId: 'Home' },
    },
    setAssets([{ asset: 'EUR', name: 'Euro', virtual: false, funding_decimals: 2 } as Asset], 'currency'),
    ...balances,
    setWithdrawalMethods({ EUR: [{ name: 'SEPA', asset: 'EUR', min_amount: minimum }] }),
    setWithdrawalAddresses({ EUR: [{ id: 'Home', asset: 'EUR', method: 'SEPA', info: { iban: 'DE1' } }] }),
    setWithdrawalLimits('EUR', limits),
  )

it.each<[string, object, string, Action?]>([
  ['all that there is, when the account has no limit', {}, '2.5'],
  ['what is left for today', { limit: { daily: '9' }, remaining: { daily: '1', monthly: '5' } }, '1'],
  [
    'what the exchange allows while the open orders can’t be loaded',
    { limit: { maximum: '2' } },
    '2',
    ORDERS_FAILED,
  ],
])('lets the user withdraw %s', async (_what, limits, most, failure = EUROS) => {
  openEuros(limits, undefined, [EUROS, failure])
  fireEvent.click(await screen.findByRole('button', { name: 'Max' }))
  expect(screen.getByLabelText<HTMLInputElement>('Amount to withdraw').value).toBe(most)
})

it.each([
  ['less', EUROS],
  ['nothing', BalancesActions.store({}, {})],
])('says at once how much a withdrawal needs when there is %s', async (_what, balances) => {
  openEuros({ limit: { maximum: '0' } }, '10', [balances])
  await screen.findByText(/^Your available balance is too small.*10\.00 EUR/)
})

const BY_PAYPAL = { reference_id: 'P', asset: 'USD', amount: '2.5', method: 'PayPal', status: 'Success' }

it.each([
  [
    'the limit of the day is used up',
    { limit: { daily: '9' }, remaining: { daily: '0.9', monthly: '5' } },
    /limit of .*9.00 EUR for 24 hours/,
  ],
  ['a limit allows only a part', { remaining: { daily: '1.5' } }, /^Your limit for 24 hours allows .* more/],
  [
    'the money has just come from PayPal',
    { limit: { maximum: '0' } },
    /PayPal can be withdrawn 3 days after/,
  ],
])('says why not all that there is can be withdrawn when %s', async (_why, limits, reason) => {
  const deposit = { ...BY_PAYPAL, created_time: Date.now() / 1000 }
  openEuros(limits, '1', [EUROS, setDepositStatuses([deposit])])
  await screen.findByText(reason)
})

it('says that a debt holds money back', async () => {
  const USD = { ...EUR, asset: 'USD', balance: '-1' }
  openEuros({ limit: { maximum: '1.5' } }, '1', [BalancesActions.store({ EUR, USD }, {})])
  await screen.findByText(/^One of your balances is below zero/)
})

it('says at once when the exchange offers no way to where the money is to go', async () => {
  const { store } = openEuros({})
  await screen.findByRole('button', { name: 'Max' })
  const news = [setWithdrawalMethods({ EUR: [] }), markLoadingDone(loadWithdrawalMethods.type)]
  act(() => news.forEach(store.dispatch))
  expect(screen.getByText(/^Withdrawals to Home aren’t possible/)).toBeTruthy()
})

it('keeps the line of the fee in its place while the exchange is asked for it', async () => {
  launchDarklyService.secondaryFlags$.next({ funding: { enableFeePinning: true } })
  vi.mocked(getWithdrawalFee).mockReturnValue(new Promise(() => {}))
  renderScreen(
    {
      screen: WithdrawalAmount,
      name: Routes.WithdrawalAmount,
      params: { assetId: 'XBT', addressId: 'Wallet' },
    },
    setAssets([{ asset: 'XBT', name: 'Bitcoin', virtual: true, funding_decimals: 8 } as Asset], 'currency'),
    setWithdrawalMethods({ XBT: [{ name: 'Bitcoin', asset: 'XBT', fee: '0.001' }] }),
    setWithdrawalAddresses({ XBT: [{ id: 'Wallet', asset: 'XBT', method: 'Bitcoin', info: {} }] }),
    setWithdrawalLimits('XBT', { limit: { maximum: '1' } }),
  )
  await screen.findByText('0.00100000 BTC')
  fireEvent.change(screen.getByLabelText('Amount to withdraw'), { target: { value: '0.5' } })
  await waitFor(() => expect(screen.queryByText('0.00100000 BTC')).toBeNull())
  expect(screen.getByText('Fee')).toBeTruthy()
  launchDarklyService.secondaryFlags$.next({})
})

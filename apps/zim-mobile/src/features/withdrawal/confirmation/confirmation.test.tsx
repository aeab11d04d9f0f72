import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, expect, it, vi } from 'vitest'
import {
  API_CONNECTION_ERROR,
  API_FUNDING_FUNDING_METHOD_IS_STALE,
  API_FUNDING_LIMIT_AMOUNT_TOO_LARGE,
  API_GENERAL_BAD_REQUEST,
} from '@veltra/api/errorCodes'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { decodeWithdrawalRequest, getWithdrawalFee } from '@veltra/api/operations/withdrawals'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { launchDarklyService } from '@veltra/app-shared/flags/LaunchDarklyService'
import { addLoadingAction, removeLoadingAction } from '@veltra/framework/loading'
import {
  createWithdrawal,
  createWithdrawalFailed,
  loadWithdrawalMethods,
  loadWithdrawalStatus,
  setWithdrawalAddresses,
  setWithdrawalMethods,
} from '@veltra/funding/withdrawals/actions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import * as dialogs from '@veltra/platform/dialogs'
import { emitTfaComplete } from '@veltra/security/two-factor/tfaEvents'
import { setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'

vi.mock('@veltra/api/operations/withdrawals', { spy: true })
let answerRetry: (again: boolean) => void = () => {}
vi.mock('@veltra/onboarding/showRetryDialog', () => ({
  showRetryDialog: () => new Promise(resolve => (answerRetry = resolve as never)),
}))

const ASSETS = [
  { asset: 'XBT', name: 'Bitcoin', virtual: true, funding_decimals: 8 },
  { asset: 'EUR', name: 'Euro', virtual: false, funding_decimals: 2 },
] as Asset[]
afterEach(() => launchDarklyService.secondaryFlags$.next({}))

const createAddress = (address: string) => ({ id: 'Cold wallet', asset: 'XBT', info: { address } })

it('closes the review once the name of its address stands for another one', async () => {
  const address = createAddress('bc1qold')
  const params = { assetId: 'XBT', amount: '0.01', address }
  const { store } = renderScreen(
    { name: Routes.WithdrawalConfirmation, params },
    setWithdrawalAddresses({ XBT: [createAddress('bc1qold')] }),
  )
  await screen.findAllByText('bc1qold')
  expect(getCurrentRoute()?.name).toBe(Routes.WithdrawalConfirmation)
  act(() => void store.dispatch(setWithdrawalAddresses({ XBT: [createAddress('bc1qnew')] })))
  await waitFor(() => expect(getCurrentRoute()?.name).not.toBe(Routes.WithdrawalConfirmation))
})

it.each([
  ['a coin, with the fee on top', 'XBT', '1e-7', '0.0000001', false],
  ['a currency, with the fee in it', 'EUR', 50, '50', true],
])('sends what was reviewed: %s', async (_what, asset, amount, sent, isFeeIncluded) => {
  const method = { name: 'Way', asset, needs_activation: false }
  const address = { id: 'Mine', asset, method: 'Way', info: { address: 'bc1q' } }
  const { dispatched } = renderScreen(
    { name: Routes.WithdrawalConfirmation, params: { assetId: asset, amount, address } },
    setAssets(ASSETS, 'currency'),
    setWithdrawalMethods({ [asset]: [{ ...method, name: 'Other' }, method] }),
  )
  fireEvent.click(await screen.findByRole('button', { name: 'Confirm' }))
  expect(dispatched.find(({ type }) => type === createWithdrawal.type)).toMatchObject({
    payload: {
      asset,
      amount: sent,
      name: 'Mine',
      method: 'Way',
      destination: address,
      fee_included: isFeeIncluded,
    },
  })
})

const holdFee = (fee_token: string) =>
  setWithdrawalMethods({ XBT: [{ name: 'Bitcoin', asset: 'XBT', fee_token }] })

/** Opens the review of a withdrawal at a fee that the exchange holds, and confirms it. */
const confirmAtHeldFee = async (settings = {}) => {
  launchDarklyService.secondaryFlags$.next({ funding: { enableFeePinning: true } })
  vi.mocked(getWithdrawalFee).mockResolvedValue({ data: { result: { fee_amount: '0.0001' } } } as never)
  const app = renderScreen(
    {
      name: Routes.WithdrawalConfirmation,
      params: { assetId: 'XBT', amount: '0.01', address: { ...createAddress('bc1q'), method: 'Bitcoin' } },
    },
    setAssets(ASSETS, 'currency'),
    setAccountSettings(settings as never),
    holdFee('reviewed'),
  )
  await screen.findByText('0.00010000')
  fireEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  return app
}

it('holds to the fee that was confirmed, whatever it has become while the user enters the second factor', async () => {
  const { store, dispatched } = await confirmAtHeldFee({
    tfa: { funds: { type: 'google_auth_totp' } },
    access_flags: { tfa_funds_withdraw: true },
  })
  expect(getCurrentRoute()?.name).toBe(Routes.FundingTfaInput)
  await act(async () => void store.dispatch(holdFee('unseen')))
  act(() => emitTfaComplete('123456'))
  expect(dispatched.find(({ type }) => type === createWithdrawal.type)).toMatchObject({
    payload: { otp: '123456', fee_token: 'reviewed' },
  })
})

it('holds to the fee that was confirmed also for another try, whatever it has become behind the dialog', async () => {
  const { store, dispatched } = await confirmAtHeldFee()
  await act(async () => void store.dispatch(createWithdrawalFailed(API_CONNECTION_ERROR)))
  vi.mocked(getWithdrawalFee).mockResolvedValue({ data: { result: { fee_amount: '0.009' } } } as never)
  await act(async () => void store.dispatch(holdFee('unseen')))
  await screen.findByText('0.00900000')
  await act(async () => answerRetry(true))
  const sent = dispatched.filter(({ type }) => type === createWithdrawal.type)
  expect(sent).toMatchObject([{}, {}].map(() => ({ payload: { fee_token: 'reviewed' } })))
})

it.each([
  ['fee', API_FUNDING_FUNDING_METHOD_IS_STALE, loadWithdrawalMethods],
  ['limit', API_FUNDING_LIMIT_AMOUNT_TOO_LARGE, loadWithdrawalStatus],
])('asks for the new %s once the exchange has refused what was confirmed', async (_what, code, load) => {
  const { store, dispatched } = renderScreen(
    {
      name: Routes.WithdrawalConfirmation,
      params: { assetId: 'XBT', amount: '0.01', address: { ...createAddress('bc1q'), method: 'Bitcoin' } },
    },
    setWithdrawalMethods({ XBT: [{ name: 'Bitcoin', asset: 'XBT' }] }),
  )
  fireEvent.click(await screen.findByRole('button', { name: 'Confirm' }))
  act(() => void store.dispatch(createWithdrawalFailed(code)))
  await waitFor(() => expect(dispatched).toContainEqual(load('XBT', true)))
})

const reviewInvoice = async (secondsLeft: number) => {
  const decoded = { num_satoshis: 1000, expiry: Date.now() / 1000 + secondsLeft }
  vi.mocked(decodeWithdrawalRequest)
    .mockClear()
    .mockResolvedValue({ data: { result: decoded } } as never)
  const app = renderScreen(
    {
      name: Routes.WithdrawalConfirmation,
      params: {
        assetId: 'XBT',
        amount: '0.00001',
        address: { ...createAddress(`lnbc${secondsLeft}`), method: 'Bitcoin Lightning' },
      },
    },
    setFeatureFlags({ withdrawalMethodBlacklist: { blacklist: [] } }),
    setWithdrawalMethods({ XBT: [{ name: 'Bitcoin Lightning', asset: 'XBT' }] }),
  )
  await waitFor(() => expect(decodeWithdrawalRequest).toHaveBeenCalled())
  await act(async () => {})
  fireEvent.click(screen.getByRole('button', { name: 'Confirm' }))
  return app
}

it('sends nothing to an invoice that has expired while it was looked at', async () => {
  const { dispatched } = await reviewInvoice(-1)
  expect(dispatched.some(({ type }) => type === createWithdrawal.type)).toBe(false)
})

it('says that an invoice has expired before it was sent, also while the methods load anew', async () => {
  const { store } = await reviewInvoice(60)
  const tell = vi.spyOn(dialogs, 'showDialog').mockResolvedValue(undefined)
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 61_000)
  act(() => void store.dispatch(setWithdrawalMethods({ XBT: [] })))
  act(() => void store.dispatch(createWithdrawalFailed(API_GENERAL_BAD_REQUEST)))
  await waitFor(() => expect(tell.mock.lastCall?.[0].message).toMatch(/^This invoice has expired/))
  vi.restoreAllMocks()
})

it('can be confirmed once an earlier withdrawal has its answer', async () => {
  const { store, dispatched } = renderScreen(
    {
      name: Routes.WithdrawalConfirmation,
      params: { assetId: 'XBT', amount: '0.01', address: { ...createAddress('bc1q'), method: 'Bitcoin' } },
    },
    setWithdrawalMethods({ XBT: [{ name: 'Bitcoin', asset: 'XBT' }] }),
    addLoadingAction(createWithdrawal.type),
  )
  const confirm = async () => {
    fireEvent.click(await screen.findByRole('button', { name: 'Confirm' }))
    return dispatched.filter(({ type }) => type === createWithdrawal.type).length
  }
  expect(await confirm()).toBe(0)
  act(() => void store.dispatch(removeLoadingAction(createWithdrawal.type)))
  expect(await confirm()).toBe(1)
})

it('tells no value of a coin while nobody knows its price', async () => {
  renderScreen(
    {
      name: Routes.WithdrawalConfirmation,
      params: { assetId: 'XBT', amount: '0.01', address: { ...createAddress('bc1q'), method: 'Bitcoin' } },
    },
    setAssets(ASSETS, 'currency'),
    setWithdrawalMethods({ XBT: [{ name: 'Bitcoin', asset: 'XBT' }] }),
  )
  fireEvent.click(await screen.findByText('Show in USD'))
  expect(screen.getByTestId('withdrawTotal').textContent).toContain('–')
})

it('warns of the network itself while the content service doesn’t answer', async () => {
  launchDarklyService.secondaryFlags$.next({ funding: { enableNetworkWarningsFromSanity: true } })
  const method = { name: 'Bitcoin', asset: 'XBT', withdrawal_network_info: { network: 'Bitcoin' } }
  renderScreen(
    {
      name: Routes.WithdrawalConfirmation,
      params: { assetId: 'XBT', amount: '0.01', address: { ...createAddress('bc1q'), method: 'Bitcoin' } },
    },
    setAssets(ASSETS, 'currency'),
    setWithdrawalMethods({ XBT: [method] }),
  )
  await screen.findByText(/^Only withdraw BTC to an address on the Bitcoin network/)
})

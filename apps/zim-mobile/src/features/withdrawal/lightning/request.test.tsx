import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { beforeEach, expect, it, vi } from 'vitest'
import { API_FUNDING_LIMIT_AMOUNT_TOO_SMALL } from '@veltra/api/errorCodes'
import { getExchangeTime } from '@veltra/api/exchangeTime'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { decodeWithdrawalRequest } from '@veltra/api/operations/withdrawals'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { useNewWithdrawalAddressAction } from '@veltra/funding/addresses/useNewWithdrawalAddressAction'
import {
  createWithdrawalAddress,
  loadWithdrawalMethods,
  setWithdrawalAddresses,
  setWithdrawalError,
  setWithdrawalLimits,
  setWithdrawalMethods,
} from '@veltra/funding/withdrawals/actions'
import { markLoadingFailed } from '@veltra/framework/loading'
import { setAssets } from '@veltra/market-data/assets/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { WithdrawalBitcoinLightningRequest } from './WithdrawalBitcoinLightningRequest'

vi.mock('@veltra/api/operations/withdrawals', { spy: true })
vi.mock('@veltra/api/exchangeTime', { spy: true })
vi.mock('@veltra/funding/addresses/useNewWithdrawalAddressAction', { spy: true })

const NOW = Date.UTC(2026, 4, 20, 9, 30)
const HOUR = 3600
const METHOD = { name: 'Bitcoin Lightning', asset: 'XBT', validate: { address: { regex: '^lnbc' } } }

beforeEach(() => void vi.mocked(getExchangeTime).mockReturnValue(NOW))

const open = () =>
  renderScreen(
    {
      screen: WithdrawalBitcoinLightningRequest,
      name: Routes.NewBitcoinLightningRequest,
      params: { addressText: 'lnbc1' },
    },
    setFeatureFlags({ withdrawalMethodBlacklist: { blacklist: [] } }),
    setAssets([{ asset: 'XBT', name: 'Bitcoin', virtual: true, funding_decimals: 8 } as Asset], 'currency'),
    setWithdrawalMethods({ XBT: [METHOD] }),
    setWithdrawalAddresses({ XBT: [] }),
  )
const goOn = () => fireEvent.click(screen.getByRole('button', { name: 'Next' }))

it('tells how long an invoice is good, and reads it again before one is paid that has expired meanwhile', async () => {
  const result = { num_satoshis: 1000, expiry: NOW / 1000 + 3 * HOUR + 300 }
  vi.mocked(decodeWithdrawalRequest).mockResolvedValue({ data: { result } } as never)
  const { dispatched } = open()
  await screen.findByText('3h 5m')
  vi.mocked(getExchangeTime).mockReturnValue(NOW + 4 * HOUR * 1000)
  goOn()
  await screen.findByText(/^This invoice has expired/)
  expect(decodeWithdrawalRequest).toHaveBeenCalledTimes(2)
  expect(dispatched.some(({ type }) => type === createWithdrawalAddress.type)).toBe(false)
})

it('refuses an invoice for less than can be sent before the review', async () => {
  const result = { num_satoshis: 1000, expiry: NOW / 1000 + HOUR }
  vi.mocked(decodeWithdrawalRequest).mockResolvedValue({ data: { result } } as never)
  const { store } = open()
  const rules = [
    setWithdrawalMethods({ XBT: [{ ...METHOD, min_amount: '0.00002' }] }),
    setWithdrawalLimits('XBT', { limit: { maximum: '1' } }),
  ]
  act(() => rules.forEach(store.dispatch))
  await screen.findByText(/^The invoice asks for too little. The minimum is 0.00002 BTC/)
})

it('holds nothing against a scanned invoice that was said of the one before it', async () => {
  const result = { num_satoshis: 1000, expiry: NOW / 1000 + HOUR }
  vi.mocked(decodeWithdrawalRequest).mockResolvedValue({ data: { result } } as never)
  const { store } = open()
  const isNextDisabled = () =>
    screen.getByRole('button', { name: 'Next' }).getAttribute('aria-disabled') === 'true'
  await waitFor(() => expect(isNextDisabled()).toBe(false))
  act(() => void store.dispatch(setWithdrawalError(API_FUNDING_LIMIT_AMOUNT_TOO_SMALL)))
  expect(isNextDisabled()).toBe(true)
  act(() => navigationService.navigate(Routes.NewBitcoinLightningRequest, { addressText: 'lnbc2' }))
  await waitFor(() => expect(isNextDisabled()).toBe(false))
})

it('leads to the review again from an invoice that was saved a moment ago, without saving it twice', async () => {
  const result = { num_satoshis: 1000, expiry: NOW / 1000 + HOUR }
  vi.mocked(decodeWithdrawalRequest).mockResolvedValue({ data: { result } } as never)
  const save = vi.fn()
  vi.mocked(useNewWithdrawalAddressAction).mockImplementation((_canOrchestrate, onSuccess) => ({
    createNewAddress: () => {
      save()
      onSuccess('Invoice')
    },
    isSubmitting: false,
    addressInfo: undefined,
    addressId: undefined,
  }))
  open()
  await screen.findByText('1h 0m')
  for (const _time of ['first', 'second']) {
    goOn()
    expect(getCurrentRoute()).toMatchObject({
      name: Routes.WithdrawalConfirmation,
      params: { amount: '0.00001', address: { id: 'Invoice', info: { address: 'lnbc1' } } },
    })
    act(() => navigationService.goBack())
  }
  expect(save).toHaveBeenCalledTimes(1)
})

it('calls an invoice wrong only if the exchange says so', async () => {
  vi.mocked(decodeWithdrawalRequest).mockRejectedValue(
    new VwebRequestError('Forbidden', { response: new Response(undefined, { status: 403 }) }),
  )
  open()
  await waitFor(() => expect(decodeWithdrawalRequest).toHaveBeenCalled())
  await screen.findByText(/couldn’t process this request/)
})

it('finds no fault with an invoice while the user types it', async () => {
  open()
  const field = await screen.findByLabelText('Lightning invoice')
  fireEvent.change(field, { target: { value: 'ln' } })
  expect(screen.queryByText(/^This isn’t a valid/)).toBeNull()
  await screen.findByText(/^This isn’t a valid/)
  fireEvent.change(field, { target: { value: 'lnb' } })
  expect(screen.queryByText(/^This isn’t a valid/)).toBeNull()
})

it('offers to load again what invoices are checked by, without which nobody could go on', async () => {
  const { store, dispatched } = open()
  act(() => void store.dispatch(setWithdrawalMethods({})))
  act(() => void store.dispatch(markLoadingFailed(loadWithdrawalMethods.type)))
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  expect(dispatched).toContainEqual(loadWithdrawalMethods('XBT'))
})

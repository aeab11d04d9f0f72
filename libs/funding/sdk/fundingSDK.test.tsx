import { act, renderHook, waitFor } from '@testing-library/react'
import type { ReactNode } from 'react'
import { lastValueFrom, of } from 'rxjs'
import { beforeEach, expect, it, vi } from 'vitest'
import { signalTickersInitialized } from '@veltra/api/apiSlice'
import { getDepositAddresses, getDepositMethods, getDepositsLimits } from '@veltra/api/operations/deposits'
import type { Asset } from '@veltra/api/operations/marketRecords'
import {
  getWithdrawalFee,
  getWithdrawalMethods,
  getWithdrawalsLimits,
  listWithdrawalAddresses,
} from '@veltra/api/operations/withdrawals'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import { launchDarklyService } from '@veltra/app-shared/flags/LaunchDarklyService'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import { changeSession } from '@veltra/framework/session'
import { setAssets } from '@veltra/market-data/assets/actions'
import { assetValueConversionService } from '@veltra/market-data/conversion'
import { tickersService } from '@veltra/market-data/tickers/service'
import { setUpApp } from '@veltra/testing/renderScreen'
import { setDepositMethodsBlacklistFromFundingSDK } from '../deposits/actions'
import type { FundingChoice } from '../methods/types'
import { createWithdrawalSucceeded, withdrawalClearAll } from '../withdrawals/actions'
import { temporaryFeatureFlagsSelector } from '../withdrawals/selectors'
import { FundingProvider } from './FundingProvider'
import { useFundingMethodRecords, useFundingSDKAssets } from './methodQueries'
import { refreshFundingSDK$ } from './refreshFundingSDK'
import { useBitcoinMethod } from './useBitcoinMethod'
import { setFundingSDKState } from './useFundingSDKStateSetter'
import { useFundingSDKInternalStore } from './useFundingSDKStore'

vi.mock('@veltra/api/operations/account', { spy: true })
vi.mock('@veltra/api/operations/deposits', { spy: true })
vi.mock('@veltra/api/operations/withdrawals', { spy: true })

const answer = (result: unknown) => ({ data: { result } }) as never

const ASSETS = [
  // Not every record tells the decimals of funding.
  { asset: 'XBT', name: 'Bitcoin', virtual: true, display_decimals: 5 },
  { asset: 'EUR', name: 'Euro', virtual: false, display_decimals: 2, funding_decimals: 2 },
  { asset: 'GBP', name: 'Pound', virtual: false, display_decimals: 2, funding_decimals: 2 },
] as Asset[]

const BITCOIN = {
  name: 'Bitcoin',
  asset: 'XXBT',
  type_name: 'Crypto',
  min_amount: '0.001',
  max_amount: '2',
  fee: '0.0005',
  fee_token: 'token',
  withdrawal_network_info: { network: 'Bitcoin', confirmation_time: '30' },
}
const SEPA = { name: 'SEPA', asset: 'EUR', limits: { minimum: '10' } }

/** Takes a fee of 0.0001, and doesn’t say what it is made of. */
const countFee = async ({ query }: Parameters<typeof getWithdrawalFee>[0]) => {
  const total = query.fee_included ? Number(query.amount) : Number(query.amount) + 0.0001
  return answer({ fee_amount: '0.0001', total_amount: total, net_amount: total - 0.0001 })
}

beforeEach(() => {
  vi.mocked(getDepositMethods)
    .mockReset()
    .mockImplementation(async () => answer([SEPA]))
  vi.mocked(getWithdrawalMethods)
    .mockReset()
    .mockImplementation(async () => answer([BITCOIN]))
  vi.mocked(getDepositsLimits).mockReset().mockResolvedValue(answer({}))
  vi.mocked(getWithdrawalsLimits).mockReset().mockResolvedValue(answer({}))
  vi.mocked(getDepositAddresses)
    .mockReset()
    .mockResolvedValue(answer([{ reference: 'AB12' }]))
  vi.mocked(listWithdrawalAddresses).mockReset().mockResolvedValue(answer([]))
  vi.mocked(getWithdrawalFee).mockReset().mockImplementation(countFee)
})

const setUp = (isSignedIn = true) => {
  const session = isSignedIn ? [setCsrfAuth('token'), setAuthenticated(true)] : []
  const { store, wrapper: App } = setUpApp(setAssets(ASSETS, 'currency'), ...session)
  const wrapper = ({ children }: { children: ReactNode }) => (
    <App>
      {children}
      <FundingProvider />
    </App>
  )
  const { result } = renderHook(useFundingSDKInternalStore, { wrapper })
  return {
    store,
    read: () => result.current,
    choose: (choice: FundingChoice) => act(() => setFundingSDKState(choice)),
  }
}

it('tells what a withdrawal costs as the exchange counts it, for the amount that is typed', async () => {
  const { read, choose } = setUp()
  choose({ mode: 'withdraw', asset: 'BTC', method: 'Bitcoin' })
  await waitFor(() => expect(read().selectedSDKMethod?.calculatedLimits.isLoading).toBe(false))

  const { calculatedLimits, texts } = read().selectedSDKMethod!
  expect(String(calculatedLimits.data?.maxAmount)).toBe('1.9999')
  expect(texts).toMatchObject({
    tagsArr: ['0.0005 BTC fee', '0.0009 BTC minimum'],
    processingTime: '30 minutes',
  })
  expect(vi.mocked(getWithdrawalMethods).mock.calls.at(-1)?.[0]).toMatchObject({ query: { asset: 'XBT' } })

  let answerLate = (_fee: never) => {}
  vi.mocked(getWithdrawalFee).mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)))
  choose({ inputAmount: '1' })
  choose({ inputAmount: '1.5' })
  answerLate(answer({ fee_amount: '9', total_amount: '9', net_amount: '9', fee_details: {} }))
  await waitFor(() =>
    expect(read().selectedSDKMethod?.calculatedFees?.data?.totalAmount.toString()).toBe('1.5001'),
  )
})

it('binds by limits in dollars as soon as prices are known', async () => {
  vi.mocked(getDepositsLimits).mockResolvedValue(answer({ limit: { asset: 'USD', maximum: '110' } }))
  const { store, read, choose } = setUp()
  choose({ mode: 'deposit', asset: 'EUR', method: 'SEPA' })
  const readMaximum = () => read().selectedSDKMethod?.calculatedLimits.data?.maxAmount
  await waitFor(() => expect(read().selectedSDKMethod).toBeDefined())
  expect(readMaximum()).toBeUndefined()

  assetValueConversionService.initialize([{ base: 'EUR', quote: 'USD' }])
  Object.assign(tickersService.getAllTickers(), { 'EUR/USD': { price: 1.1 } })
  act(() => void store.dispatch(signalTickersInitialized()))
  await waitFor(() => expect(readMaximum()?.toNumber()).toBeCloseTo(100))
})

it('counts by the method’s rates once the exchange has changed them, and loads them again', async () => {
  const vwebErrors = [{ errorClass: 'Funding', type: 'Funding method is stale' }]
  const response = Response.json({}, { status: 400 })
  vi.mocked(getWithdrawalFee).mockRejectedValue(new VwebRequestError('', { response, vwebErrors }))
  const { read, choose } = setUp()
  choose({ mode: 'withdraw', asset: 'BTC', method: 'Bitcoin', inputAmount: '1' })

  const readFees = () => read().selectedSDKMethod?.calculatedFees?.data
  await waitFor(() => expect(readFees()?.feeTokenExpired).toBe(true))
  expect(String(readFees()?.totalAmount)).toBe('1.0005')
  const loads = vi.mocked(getWithdrawalMethods).mock.calls.filter(([args]) => args?.query?.asset === 'XBT')
  expect(loads).toHaveLength(2)
})

it('never keeps what belongs to another asset, also when the next one fails to load', async () => {
  const { read, choose } = setUp()
  choose({ mode: 'deposit', asset: 'EUR', method: 'SEPA' })
  await waitFor(() =>
    expect(read().sdkAddresses).toEqual([{ reference: 'AB12', asset: 'EUR', method: 'SEPA' }]),
  )

  vi.mocked(getDepositMethods).mockRejectedValue(new Error('offline'))
  choose({ asset: 'GBP' })
  expect(read()).toMatchObject({ sdkAddresses: undefined, selectedSDKMethod: undefined })

  choose({ asset: 'EUR' })
  expect(read().basePublicStore).toEqual({ mode: 'deposit', asset: 'EUR' })
  expect(read().selectedSDKMethod).toBeUndefined()
})

it('lists no saved address whose method the app no longer offers', async () => {
  const save = (id: string, method?: string) => ({ id, method, info: {} })
  const book = [save('mine', 'Bitcoin'), save('old', 'Withdrawn'), save('any')]
  vi.mocked(listWithdrawalAddresses).mockResolvedValue(answer(book))
  const { read, choose } = setUp()
  choose({ mode: 'withdraw', asset: 'BTC' })
  await waitFor(() => expect(read().sdkAddresses?.map(({ id }) => id)).toEqual(['mine', 'any']))
})

it('offers no asset and no method that the flags take out, by whichever name', async () => {
  const replied = [SEPA, { name: 'Bank', asset: 'AED' }, { name: 'Wire', asset: 'XXBT' }]
  vi.mocked(getDepositMethods).mockImplementation(async () => answer(replied))
  const off = setDepositMethodsBlacklistFromFundingSDK({ BTC: ['Wire'] })
  const { wrapper } = setUpApp(setCsrfAuth('token'), setAuthenticated(true), off)
  const { result } = renderHook(() => useFundingSDKAssets({ mode: 'deposit' }), { wrapper })
  await waitFor(() => expect([...(result.current.data?.sdkAssetsMap.keys() ?? [])]).toEqual(['EUR']))
})

it('takes no failure from the exchange’s word that there is no way to deposit', async () => {
  const vwebErrors = [{ errorClass: 'Funding', type: 'No funding method' }]
  const response = Response.json({}, { status: 400 })
  vi.mocked(getDepositMethods).mockRejectedValue(new VwebRequestError('', { response, vwebErrors }))
  const { wrapper } = setUpApp(setCsrfAuth('token'), setAuthenticated(true))
  const { result } = renderHook(() => useFundingSDKAssets({ mode: 'deposit' }), { wrapper })
  await waitFor(() => expect(result.current.data?.sdkAssetsMap.size).toBe(0))
  expect(result.current.isError).toBe(false)

  vi.mocked(getDepositMethods).mockResolvedValueOnce(answer([SEPA]))
  for (const size of [1, 0]) {
    act(() => void result.current.refetch())
    await waitFor(() => expect(result.current.data?.sdkAssetsMap.size).toBe(size))
  }
})

it('tells who adds an address of another coin nothing of a deposit of bitcoins that failed', async () => {
  const vwebErrors = [{ errorClass: 'Funding', type: 'No funding method' }]
  const response = Response.json({}, { status: 400 })
  vi.mocked(getDepositMethods).mockRejectedValue(new VwebRequestError('', { response, vwebErrors }))
  const { wrapper } = setUpApp(setCsrfAuth('token'), setAuthenticated(true))
  const deposit = renderHook(() => useFundingMethodRecords({ mode: 'deposit', asset: 'BTC' }), { wrapper })
  await waitFor(() => expect(deposit.result.current.error).toBeTruthy())
  const { result } = renderHook(() => useBitcoinMethod({ enabled: false }), { wrapper })
  expect(result.current.isError).toBe(false)
})

it('keeps the list of what can be withdrawn while it is asked for anew by a switch that has come later', async () => {
  launchDarklyService.secondaryFlags$.next({})
  const { wrapper } = setUpApp(setCsrfAuth('token'), setAuthenticated(true))
  const { result } = renderHook(() => useFundingSDKAssets({ mode: 'withdraw' }), { wrapper })
  await waitFor(() => expect(result.current.data?.sdkAssetsMap.size).toBe(1))
  vi.mocked(getWithdrawalMethods).mockReturnValue(new Promise(() => {}))
  act(() => launchDarklyService.secondaryFlags$.next({ funding: { enableWithdrawalOrchestration: true } }))
  await waitFor(() => expect(getWithdrawalMethods).toHaveBeenCalledTimes(2))
  expect(result.current.data?.sdkAssetsMap.size).toBe(1)
})

it('goes by the remote switches also for who signs in while another user is signed in', () => {
  launchDarklyService.secondaryFlags$.next({ funding: { enableWithdrawalOrchestration: true } })
  const { store } = setUp()
  act(() => {
    changeSession()
    store.dispatch(withdrawalClearAll())
  })
  launchDarklyService.secondaryFlags$.next(undefined)
  expect(temporaryFeatureFlagsSelector(store.getState()).enableWithdrawalOrchestration).toBe(true)
})

it('asks nothing for who is signed out', () => {
  const { read, choose } = setUp(false)
  choose({ mode: 'deposit', asset: 'EUR' })
  expect(getDepositMethods).not.toHaveBeenCalled()
  expect(read().sdkMethods).toBeUndefined()
})

it('asks anew what may still be moved once a withdrawal has gone out', async () => {
  const { choose } = setUp()
  choose({ mode: 'withdraw', asset: 'BTC' })
  await waitFor(() => expect(getWithdrawalsLimits).toHaveBeenCalledTimes(1))
  await lastValueFrom(refreshFundingSDK$(of(createWithdrawalSucceeded()), undefined as never), {
    defaultValue: undefined,
  })
  await waitFor(() => expect(getWithdrawalsLimits).toHaveBeenCalledTimes(2))
})

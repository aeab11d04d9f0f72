import { NEVER, of } from 'rxjs'
import { afterEach, expect, it, vi } from 'vitest'
import {
  API_CONNECTION_ERROR,
  API_FUNDING_ADDRESS_REPLACED,
  API_FUNDING_OUTCOME_UNKNOWN,
  API_FUNDING_DUPLICATE_WITHDRAW_KEY,
} from '@veltra/api/errorCodes'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import { appStateChanged } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore } from '@veltra/testing/startStore'
import * as actions from './actions'
import { setWithdrawalConfig } from './configuration'
import { createWithdrawalEffects } from './effects'

const HOME = { id: 'Home', asset: 'EUR', method: 'SEPA', info: { iban: 'DE1' } }
const WALLET = { id: 'Wallet', asset: 'XBT', method: 'Bitcoin', info: { address: 'bc1' } }
const SHARED = { id: 'Shared', asset: 'EUR', methods: ['SEPA'], withdrawal_orchestration: true, info: {} }

const refusal = (type: string, msg?: string) => {
  const errors = [{ errorClass: 'Funding', type, msg }]
  return new ApiError(JSON.stringify({ errors }), 400)
}

const setUp = () => {
  const answer = (result: unknown) => vi.fn(async (_args?: object) => ({ data: { result } }))
  const client = {
    createWithdrawal: answer({ reference_id: 'F1' }),
    activateDepositRequest: answer(true),
    withdrawalMethodsInfo: answer([]),
    getWithdrawalMethods: answer([]),
    getWithdrawalStatus: answer([]),
    getWithdrawalsLimits: answer({ limit: { maximum: '0.3' } }),
    listWithdrawalAddresses: answer([HOME, WALLET]),
    createWithdrawalAddress: answer(true),
    updateWithdrawalAddress: answer(true),
    deleteWithdrawalAddress: answer(true),
  }
  const clock = createClock()
  const { store, dispatched } = startStore(createWithdrawalEffects(client as never, clock))
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  store.dispatch(setAssets([{ asset: 'EUR', virtual: false }] as never, 'currency'))
  const happened = (type: string) => dispatched.filter(action => action.type === type).length
  return { client, clock, store, dispatched, happened, withdrawal: () => store.getState().withdrawal }
}

const ORDER: actions.WithdrawalOrder = {
  asset: 'XBT',
  amount: '0.1',
  name: 'Wallet',
  fee_included: false,
  method: 'Bitcoin',
  destination: WALLET,
  fee_token: 'T',
  withdrawal_orchestration: true,
}

afterEach(() => setWithdrawalConfig({ afterWithdrawalCreated$: undefined }))

it('sends a withdrawal once, and lowers what may be withdrawn by exactly its amount', async () => {
  const { client, clock, store, withdrawal } = setUp()
  store.dispatch(actions.loadWithdrawalStatus('XBT'))
  await clock.pass()
  store.dispatch(actions.createWithdrawal(ORDER))
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  expect(client.createWithdrawal).toHaveBeenCalledTimes(1)
  expect(client.createWithdrawal.mock.calls[0]?.[0]).toMatchObject({
    payload: { csrf_token: 'held', amount: '0.1', asset: 'XBT', name: 'Wallet', fee_included: false },
  })
  expect(withdrawal()).toMatchObject({
    outcome: { status: 'accepted' },
    error: undefined,
    lastWithdrawalAddressesUsed: { XBT: 'Wallet' },
    status: { XBT: { limit: { maximum: '0.2' } } },
  })
})

it.each([
  [{}, []],
  [{ enableWithdrawalFeePinning: true }, ['fee_token']],
  [{ enableWithdrawalOrchestration: true }, ['method', 'withdrawal_orchestration']],
])('with the switches %o sends %o besides', async (switches, fields) => {
  const { client, clock, store } = setUp()
  store.dispatch(actions.setTemporaryFundingSDKFeatureFlags(switches))
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  const [[sent]] = client.createWithdrawal.mock.calls as unknown as [[{ payload: object }]]
  const optional = ['fee_token', 'method', 'withdrawal_orchestration']
  expect(optional.filter(field => field in sent.payload)).toEqual(fields)
})

it('counts a withdrawal as done once the balances show it, but does not wait for ever', async () => {
  const { clock, store, withdrawal } = setUp()
  setWithdrawalConfig({ afterWithdrawalCreated$: () => of(actions.loadWithdrawalStatuses('XBT')) })
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  expect(withdrawal().outcome).toEqual({ status: 'accepted' })

  setWithdrawalConfig({ afterWithdrawalCreated$: () => NEVER })
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  await clock.pass(9000)
  expect(withdrawal().outcome).toBeUndefined()
  await clock.pass(1000)
  expect(withdrawal().outcome).toEqual({ status: 'accepted' })
})

it('tells a refusal from an outcome that nobody knows', async () => {
  const { client, clock, store, withdrawal, happened } = setUp()
  client.createWithdrawal.mockRejectedValueOnce(refusal('Insufficient funds'))
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  expect(withdrawal().outcome).toMatchObject({
    status: 'refused',
    error: { value: 'API_ERROR.FUNDING.INSUFFICIENT_FUNDS' },
  })
  expect(happened(actions.loadWithdrawalStatuses.type)).toBe(0)

  client.createWithdrawal.mockRejectedValueOnce(new TypeError('offline'))
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  expect(withdrawal()).toMatchObject({
    outcome: { status: 'unknown' },
    error: API_FUNDING_OUTCOME_UNKNOWN,
  })
  expect(happened(actions.loadWithdrawalStatuses.type)).toBe(1)
  expect(happened('POLLER/BALANCES/FETCH_DIRECT')).toBe(1)
})

it('sends nothing when the method can’t be activated', async () => {
  const { client, clock, store, withdrawal, happened } = setUp()
  client.activateDepositRequest.mockRejectedValueOnce(new TypeError('offline'))
  store.dispatch(actions.createWithdrawal({ ...ORDER, needs_activation: true }))
  await clock.pass()
  expect(withdrawal()).toMatchObject({
    outcome: { status: 'refused' },
    error: API_CONNECTION_ERROR,
  })
  expect(client.createWithdrawal).not.toHaveBeenCalled()
  expect(happened(actions.createWithdrawalAttempted.type)).toBe(0)

  store.dispatch(actions.createWithdrawal({ ...ORDER, needs_activation: true }))
  await clock.pass()
  expect(client.createWithdrawal).toHaveBeenCalledTimes(1)
  expect(happened(actions.createWithdrawalAttempted.type)).toBe(1)
  expect(client.withdrawalMethodsInfo).toHaveBeenCalledTimes(1)
})

it.each([
  ['now stands for another address', { ...WALLET, info: { address: 'bc1other' } }],
  ['now stands for somebody else there', { ...WALLET, info: { ...WALLET.info, memo: '7' } }],
  ['now stands for another network', { ...WALLET, method: 'Lightning' }],
  ['is gone', HOME],
])('sends nothing when the name of the reviewed address %s', async (_what, listed) => {
  const { client, clock, store, withdrawal } = setUp()
  client.listWithdrawalAddresses.mockResolvedValueOnce({ data: { result: [listed] } } as never)
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  expect(withdrawal().outcome).toEqual({ status: 'refused', error: API_FUNDING_ADDRESS_REPLACED })
  expect(client.createWithdrawal).not.toHaveBeenCalled()
})

it('sends a withdrawal by the name of its address where nobody says what was reviewed', async () => {
  const { client, clock, store, withdrawal } = setUp()
  store.dispatch(actions.createWithdrawal({ ...ORDER, destination: undefined }))
  await clock.pass()
  expect(withdrawal().outcome).toEqual({ status: 'accepted' })
  expect(client.listWithdrawalAddresses).not.toHaveBeenCalled()
})

it('asks for the addresses until the new one is listed', async () => {
  const { client, clock, store, withdrawal } = setUp()
  store.dispatch(actions.setWithdrawalMethod('EUR', { name: 'SEPA', asset: 'EUR' }))
  store.dispatch(actions.setNewWithdrawalAddressName('Home'))
  store.dispatch(actions.setNewWithdrawalAddressInfo({ iban: 'DE1' }))
  client.listWithdrawalAddresses.mockResolvedValueOnce({ data: { result: [] } } as never)
  client.listWithdrawalAddresses.mockResolvedValueOnce({ data: { result: [] } } as never)
  store.dispatch(actions.createWithdrawalAddress())
  await clock.pass()
  await clock.pass(1500)
  expect(withdrawal().addresses.EUR).toEqual([])
  await clock.pass(1500)
  expect(withdrawal().addresses.EUR).toContainEqual(HOME)
  await clock.pass(10_000)
  expect(client.listWithdrawalAddresses).toHaveBeenCalledTimes(3)
})

it('waits for the list to show an address that was saved just before', async () => {
  const { client, clock, store } = setUp()
  store.dispatch(actions.createWithdrawalAddress())
  client.listWithdrawalAddresses.mockResolvedValueOnce({ data: { result: [HOME] } } as never)
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  expect(client.createWithdrawal).not.toHaveBeenCalled()
  await clock.pass(1000)
  expect(client.createWithdrawal).toHaveBeenCalledTimes(1)
})

it('sends nothing when nobody can tell where the name of the address leads', async () => {
  const { client, clock, store, withdrawal, happened } = setUp()
  client.listWithdrawalAddresses.mockRejectedValueOnce(new Error('Network request failed'))
  store.dispatch(actions.createWithdrawal(ORDER))
  await clock.pass()
  expect(withdrawal().outcome).toEqual({ status: 'refused', error: API_CONNECTION_ERROR })
  expect(client.createWithdrawal).not.toHaveBeenCalled()
  expect(happened(actions.loadWithdrawalStatuses.type)).toBe(0)
})

it('never lets a load speak for a change', async () => {
  const { client, clock, store, withdrawal } = setUp()
  client.listWithdrawalAddresses.mockRejectedValueOnce(new TypeError('offline'))
  store.dispatch(actions.loadWithdrawalAddresses('XBT'))
  await clock.pass()
  expect(withdrawal().error).toBe(API_CONNECTION_ERROR)

  client.createWithdrawal.mockReturnValueOnce(new Promise(() => undefined))
  store.dispatch(actions.createWithdrawal(ORDER))
  client.listWithdrawalAddresses.mockRejectedValueOnce(new TypeError('offline'))
  store.dispatch(actions.loadWithdrawalAddresses('XBT', true))
  await clock.pass()
  expect(withdrawal().changeError).toBeUndefined()

  store.dispatch(actions.setWithdrawalError(API_FUNDING_DUPLICATE_WITHDRAW_KEY, [{ field: 'name' }]))
  store.dispatch(actions.loadWithdrawalMethods('XBT'))
  await clock.pass(60_000)
  store.dispatch(actions.setWithdrawalError(API_FUNDING_DUPLICATE_WITHDRAW_KEY, [{ field: 'name' }]))
  store.dispatch(actions.loadWithdrawalMethods('XBT', true))
  await clock.pass()
  expect(withdrawal()).toMatchObject({
    error: API_FUNDING_DUPLICATE_WITHDRAW_KEY,
    errors: [{ field: 'name' }],
  })
})

it('keeps the addresses and methods of other assets, and those that can’t be loaded anew', async () => {
  const { client, clock, store, withdrawal } = setUp()
  store.dispatch(actions.setTemporaryFundingSDKFeatureFlags({ enableWithdrawalOrchestration: true }))
  client.listWithdrawalAddresses.mockResolvedValueOnce({ data: { result: [HOME, SHARED] } })
  store.dispatch(actions.loadWithdrawalAddresses('EUR'))
  await clock.pass()
  client.listWithdrawalAddresses.mockResolvedValueOnce({ data: { result: [WALLET] } })
  client.withdrawalMethodsInfo.mockResolvedValueOnce({ data: { result: [{ name: 'Bitcoin' }] } })
  store.dispatch(actions.setWithdrawalMethods({ EUR: [] }))
  store.dispatch(actions.loadWithdrawalAddresses('XBT'))
  store.dispatch(actions.loadWithdrawalMethods('XBT'))
  await clock.pass()
  const all = {
    addresses: { EUR: [HOME], XBT: [WALLET] },
    woAddresses: [SHARED],
    methods: { EUR: [], XBT: [{ name: 'Bitcoin' }] },
  }
  expect(withdrawal()).toMatchObject(all)
  expect(client.listWithdrawalAddresses.mock.calls.map(([args]) => args)).toEqual([
    { query: { asset: 'EUR', withdrawal_orchestration: true } },
    { query: { asset: 'XBT' } },
  ])

  client.listWithdrawalAddresses.mockRejectedValueOnce(new TypeError('offline'))
  client.withdrawalMethodsInfo.mockRejectedValueOnce(new TypeError('offline'))
  store.dispatch(actions.loadWithdrawalAddresses('XBT', true))
  store.dispatch(actions.loadWithdrawalMethods('XBT', true))
  await clock.pass()
  expect(withdrawal()).toMatchObject(all)
})

it.each([
  ['is there', [HOME], { error: undefined, addressConfirmationNeeded: false }],
  ['waits for its e-mail', [{ ...HOME, needs_verification: true }], { addressConfirmationNeeded: true }],
  ['is missing', [], { error: API_CONNECTION_ERROR }],
  ['leads elsewhere', [{ ...HOME, info: { iban: 'FR1' } }], { error: API_CONNECTION_ERROR }],
])('looks after a lost answer whether the new address %s', async (_case, listed, expected) => {
  const { client, clock, store, withdrawal, happened } = setUp()
  store.dispatch(actions.setWithdrawalMethod('EUR', { name: 'SEPA', asset: 'EUR' }))
  store.dispatch(actions.createWithdrawalAddress())
  expect(client.createWithdrawalAddress).not.toHaveBeenCalled()

  store.dispatch(actions.setNewWithdrawalAddressName('Home'))
  store.dispatch(actions.setNewWithdrawalAddressInfo({ iban: 'DE1' }))
  client.createWithdrawalAddress.mockRejectedValueOnce(new TypeError('Connection lost'))
  // The list may not have it yet.
  client.listWithdrawalAddresses.mockResolvedValueOnce({ data: { result: [] } })
  client.listWithdrawalAddresses.mockResolvedValue({ data: { result: listed } })
  store.dispatch(actions.createWithdrawalAddress())
  for (let second = 0; second < 6; second++) await clock.pass(1000)
  expect(withdrawal()).toMatchObject(expected)
  expect(happened(actions.createWithdrawalAddressSucceeded.type)).toBe(_case === 'is there' ? 1 : 0)
})

it('takes the refusal of a second try for success if the first one has saved the address', async () => {
  const { client, clock, store, withdrawal } = setUp()
  store.dispatch(actions.setWithdrawalMethod('EUR', { name: 'SEPA', asset: 'EUR' }))
  store.dispatch(actions.setNewWithdrawalAddressName('Home'))
  store.dispatch(actions.setNewWithdrawalAddressInfo({ iban: 'DE1' }))
  client.createWithdrawalAddress.mockRejectedValueOnce(new TypeError('Connection lost'))
  client.listWithdrawalAddresses.mockRejectedValueOnce(new TypeError('Connection lost'))
  client.listWithdrawalAddresses.mockRejectedValueOnce(new TypeError('Connection lost'))
  client.createWithdrawalAddress.mockRejectedValue(refusal('Duplicate withdraw key'))
  const create = async () => {
    store.dispatch(actions.createWithdrawalAddress())
    await clock.pass()
    return withdrawal().error
  }
  expect(await create()).toBe(API_CONNECTION_ERROR)
  expect(await create()).toBe(API_CONNECTION_ERROR)
  expect(await create()).toBeUndefined()
  expect(await create()).toBe(API_FUNDING_DUPLICATE_WITHDRAW_KEY)
})

it('says what was wrong with a changed address, or that it waits for an e-mail', async () => {
  const { client, clock, store, withdrawal } = setUp()
  store.dispatch(actions.setNewWithdrawalAddressName('Work'))
  client.updateWithdrawalAddress.mockRejectedValueOnce(refusal('Failed', 'Duplicate withdraw key'))
  store.dispatch(actions.updateWithdrawalAddress('Home'))
  await clock.pass()
  expect(withdrawal()).toMatchObject({
    error: API_FUNDING_DUPLICATE_WITHDRAW_KEY,
    errors: [{ msg: 'Duplicate withdraw key' }],
  })
  client.updateWithdrawalAddress.mockRejectedValueOnce(refusal('Verification needed'))
  store.dispatch(actions.updateWithdrawalAddress('Home'))
  await clock.pass()
  expect(withdrawal()).toMatchObject({ error: undefined, addressConfirmationNeeded: true })
})

it('tells that an address could not be removed, also where another one was removed right after', async () => {
  const { client, clock, store, withdrawal } = setUp()
  client.deleteWithdrawalAddress.mockRejectedValueOnce(new TypeError('Connection lost'))
  store.dispatch(actions.deleteWithdrawalAddress(WALLET))
  store.dispatch(actions.deleteWithdrawalAddress(HOME))
  await clock.pass()
  expect(withdrawal().error).toBe(API_CONNECTION_ERROR)
})

it('shows what has become of changed and removed addresses, though the exchange’s lists come late', async () => {
  const { client, clock, store, withdrawal } = setUp()
  const other = { ...WALLET, info: { address: 'bc2' } }
  const load = async (listed: readonly object[]) => {
    client.listWithdrawalAddresses.mockResolvedValue({ data: { result: listed } })
    store.dispatch(actions.loadWithdrawalAddresses('XBT', true))
    await clock.pass()
    return withdrawal().addresses.XBT
  }
  const rename = async (name: string, to: string) => {
    store.dispatch(actions.setNewWithdrawalAddressName(to))
    store.dispatch(actions.updateWithdrawalAddress(name))
    await clock.pass()
  }
  await load([WALLET])
  await rename('Wallet', 'Cold')
  expect(withdrawal().addresses.XBT).toEqual([{ ...WALLET, id: 'Cold' }])
  await rename('Cold', 'Old')
  const renamed = { ...WALLET, id: 'Old' }
  expect(await load([WALLET])).toEqual([renamed])
  expect(await load([{ ...WALLET, id: 'Cold' }])).toEqual([renamed])
  expect(await load([renamed, other])).toEqual([renamed, other])

  store.dispatch(actions.deleteWithdrawalAddress(renamed))
  await clock.pass()
  expect(await load([WALLET])).toEqual([])
  expect(await load([renamed])).toEqual([])
  await clock.pass(5000)
  expect(await load([renamed])).toEqual([renamed])
})

it.each([
  [['inactive', 'background', 'inactive', 'active'], {}],
  [['inactive', 'active'], { XBT: { limit: {} } }],
])('after the states %o of the app has the limits %o', (appStates, status) => {
  const { store, withdrawal } = setUp()
  store.dispatch(actions.setWithdrawalLimits('XBT', { limit: {} }))
  for (const appState of ['active', ...appStates]) store.dispatch(appStateChanged(appState))
  expect(withdrawal().status).toEqual(status)
})

it('forgets of the collected details only what it is told to', () => {
  const { store, withdrawal } = setUp()
  store.dispatch(actions.setWithdrawalMethod('EUR', { name: 'SEPA', asset: 'EUR' }))
  store.dispatch(actions.setNewWithdrawalAddressInfo({ iban: 'DE1', interbank: 'X' }))
  store.dispatch(actions.clearWithdrawalAddressInterbankInfo())
  expect(withdrawal().newAddressInfo).toEqual({ iban: 'DE1' })
  store.dispatch(actions.clearWithdrawalAddress())
  expect(withdrawal()).not.toHaveProperty('newAddressInfo')
  expect(withdrawal().method?.name).toBe('SEPA')
})

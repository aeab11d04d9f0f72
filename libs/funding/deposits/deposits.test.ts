import { expect, it, vi } from 'vitest'
import { API_CONNECTION_ERROR } from '@veltra/api/errorCodes'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { DepositMethod } from '@veltra/api/operations/fundingRecords'
import type { PlaidBank } from '@veltra/api/operations/linkedAccountRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { setAssets } from '@veltra/market-data/assets/actions'
import { createClock } from '@veltra/testing/runEffect'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import * as actions from './actions'
import { createDepositEffects } from './effects'
import { mergeCreatedAddress, partitionDepositMethods } from './methodLists'
import * as select from './selectors'
import { deletePayPalAccountSuccess } from '../payPal/actions'
import { addPlaidBank, deletePlaidBank } from '../plaidUS/actions'

const method = (name: string, asset = 'EUR', more: Partial<DepositMethod> = {}): DepositMethod => ({
  name,
  asset,
  ...more,
})
const BITCOIN = method('Bitcoin', 'XBT', { information: [{ address: 'old' }] })
const ETHER = method('Ether', 'ETH')

const setUp = () => {
  const client = {
    getDepositMethods: vi.fn(async (_args?: object) => ({ data: { result: [BITCOIN, ETHER] } })),
    createDepositAddress: vi.fn(async () => ({ data: { result: { address: 'new' } } })),
    getDepositsLimits: vi.fn(async () => ({ data: { result: { limit: { daily: '5' } } } })),
    listDepositStatus: vi.fn(async () => ({
      data: { result: ['0.5', '0.000'].map(amount => ({ amount })) },
    })),
    encodeDepositRequest: vi.fn(async () => ({ data: { result: {} } })),
  }
  const clock = createClock()
  const { store, dispatched } = startStore(createDepositEffects(client as never, clock))
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  store.dispatch(setAssets([{ asset: 'XBT', virtual: true }] as never, 'currency'))
  return { client, clock, store, dispatched, deposit: () => store.getState().deposit }
}

it('hands the methods of bank and payment services over, and sorts the rest by weight', () => {
  const names = ['Plaid EU', 'SEPA', 'PayPal', 'Plaid US', 'Swift', 'Osko']
  const weights: Record<string, number> = { SEPA: 5, Osko: 10 }
  const { standard, plaid, payPal } = partitionDepositMethods(
    names.map(name => method(name, 'EUR', { sort_weight: weights[name] })),
  )
  expect(standard.map(({ name }) => name)).toEqual(['Osko', 'SEPA', 'Swift'])
  expect(plaid).toHaveLength(2)
  expect(payPal).toHaveLength(1)
})

it('loads all methods although one asset was visited, and not a second time', async () => {
  const { client, clock, store, dispatched } = setUp()
  client.getDepositMethods.mockResolvedValueOnce({ data: { result: [ETHER] } })
  store.dispatch(actions.loadAssetDepositMethods('ETH'))
  await clock.pass()
  client.getDepositMethods.mockResolvedValueOnce({ data: { result: [BITCOIN, method('Plaid US', 'USD')] } })
  store.dispatch(actions.loadAllDepositMethods())
  await clock.pass()
  expect(Object.keys(store.getState().deposit.methods ?? {})).toEqual(['ETH', 'XBT'])
  expect(dispatched).toContainEqual(actions.setPlaidUSDepositMethod(method('Plaid US', 'USD')))
  expect(dispatched).toContainEqual(actions.setPlaidEUDepositMethod())
  store.dispatch(actions.loadAllDepositMethods())
  store.dispatch(actions.loadAssetDepositMethods('XBT'))
  expect(client.getDepositMethods).toHaveBeenCalledTimes(2)
})

it('tries four times, and again on the next occasion', async () => {
  const { client, clock, store, deposit } = setUp()
  client.getDepositMethods.mockRejectedValue(new TypeError('offline'))
  store.dispatch(actions.loadAllDepositMethods())
  await clock.pass()
  expect(client.getDepositMethods).toHaveBeenCalledTimes(4)
  expect(deposit().error).toBe(API_CONNECTION_ERROR)

  client.getDepositMethods.mockResolvedValue({ data: { result: [] } })
  store.dispatch(actions.loadAllDepositMethods())
  await clock.pass()
  expect(deposit()).toMatchObject({ methods: {}, error: undefined })
})

it('takes a user without any method for one with an empty list', async () => {
  const { client, clock, store, deposit } = setUp()
  const errors = [{ errorClass: 'Funding', type: 'No funding method' }]
  client.getDepositMethods.mockRejectedValueOnce(new ApiError(JSON.stringify({ errors }), 400))
  store.dispatch(actions.loadAllDepositMethods())
  await clock.pass()
  expect(deposit()).toMatchObject({ methods: {}, error: undefined })
  expect(client.getDepositMethods).toHaveBeenCalledTimes(1)
})

it('shows a new address at once, and asks for it again a minute later', async () => {
  const { client, clock, store } = setUp()
  store.dispatch(actions.loadAllDepositMethods())
  await clock.pass()
  store.dispatch(actions.createDepositAddress('XBT', 'Bitcoin', '123456'))
  await clock.pass()
  const asset = { assetName: 'XBT' }
  expect(select.selectedCryptoAddressSelector(store.getState(), asset)).toEqual({
    address: 'new',
    is_new: true,
  })
  expect(client.getDepositMethods).toHaveBeenCalledTimes(2)
  await clock.pass(59_000)
  expect(client.getDepositMethods).toHaveBeenCalledTimes(2)
  await clock.pass(1000)
  expect(client.getDepositMethods).toHaveBeenCalledTimes(3)

  store.dispatch(actions.createDepositAddress('XBT', 'Bitcoin'))
  await clock.pass()
  store.dispatch(setAuthenticated(false))
  await clock.pass(60_000)
  expect(client.getDepositMethods).toHaveBeenCalledTimes(4)
})

it.each([
  ['that is listed', 'Bitcoin', 'old'],
  ['of a method that is gone', 'Lightning', 'new'],
])('adds no address %s', (_case, name, address) => {
  const methods = { XBT: [BITCOIN] }
  const created = { asset: 'XBT', method: name, information: { address } }
  expect(mergeCreatedAddress(methods, created)).toBe(methods)
})

it('keeps the limits of each asset, and of the statuses those of money', async () => {
  const { client, clock, store, deposit } = setUp()
  store.dispatch(actions.loadDepositLimits('EUR'))
  store.dispatch(actions.loadDepositLimits('USD'))
  store.dispatch(actions.loadDepositStatuses())
  store.dispatch(actions.createBitcoinLightningDepositRequest('0.1'))
  await clock.pass()
  store.dispatch(actions.loadDepositLimits('EUR'))
  expect(client.getDepositsLimits).toHaveBeenCalledTimes(2)
  expect(deposit()).toMatchObject({
    limits: { EUR: { limit: { daily: '5' } }, USD: { limit: { daily: '5' } } },
    depositStatuses: [{ amount: '0.5' }],
    bitcoinLightningDepositRequestAddress: null,
  })
})

it('puts Tether on Ethereum first, and offers no method that is switched off', () => {
  const tether = ['Tron', 'Ethereum', 'Solana'].map(name =>
    method(name, 'USDT', { type_id: name === 'Ethereum' ? '2' : '1' }),
  )
  const state = stateAfter(
    actions.setDepositMethods({ USDT: tether, XBT: [BITCOIN], AED: [method('Bank', 'AED')] }),
    actions.setDepositMethodsBlacklistFromFundingSDK({ BTC: ['Bitcoin'] }),
    setFeatureFlags({ depositAddressesBlacklist: { blacklist: ['Solana'] } }),
  )
  const namesOf = (assetName: string) =>
    select.availableDepositMethodsForAssetSelector(state, { assetName }).map(({ name }) => name)
  expect(['USDT', 'XBT', 'AED'].map(namesOf)).toEqual([['Ethereum', 'Tron'], [], []])
  expect(select.depositMethodsForAssetSelector(state, { assetName: 'XBT' })).toEqual([BITCOIN])
})

it('keeps a bank that was linked after the list was asked for', async () => {
  const { client, clock, store } = setUp()
  const createBank = (item_id: string) =>
    ({ item_id, status: 'active', accounts: [] }) as unknown as PlaidBank
  const [old, linked] = [createBank('old'), createBank('linked')]
  const list = {
    data: { result: [method('Plaid US', 'USD', { information: [{ plaid_banks_info: [old] }] })] },
  }
  client.getDepositMethods.mockResolvedValue(list)
  store.dispatch(actions.loadAllDepositMethods())
  await clock.pass()

  store.dispatch(actions.loadAssetDepositMethods('USD', true))
  store.dispatch(addPlaidBank('USD', linked))
  await clock.pass()
  expect(store.getState().plaidUS.banksByStatus?.active).toEqual([linked, old])

  store.dispatch(actions.loadAssetDepositMethods('USD', true))
  await clock.pass()
  expect(store.getState().plaidUS.banksByStatus?.active).toEqual([old])
})

it('brings no account back that was removed while the exchange still lists it', async () => {
  const { client, clock, store } = setUp()
  const bank = { item_id: 'bank', status: 'active', accounts: [] } as unknown as PlaidBank
  const wallet = { account_id: 'wallet', name: 'm***@example.com', status: 'active' }
  const result = [
    method('Plaid US', 'USD', { information: [{ plaid_banks_info: [bank] }] }),
    method('PayPal', 'USD', { information: [{ miscellaneous: { accounts: [wallet] } }] }),
  ]
  client.getDepositMethods.mockResolvedValue({ data: { result } })
  const load = async () => {
    store.dispatch(actions.loadAssetDepositMethods('USD', true))
    await clock.pass()
    const { payPal, plaidUS } = store.getState()
    return [plaidUS.banksByStatus?.active, payPal.accounts]
  }
  await load()
  store.dispatch(deletePlaidBank('USD', bank))
  store.dispatch(
    deletePayPalAccountSuccess({ body: { asset: 'USD', method: 'PayPal' }, account_id: 'wallet' }),
  )
  expect(await load()).toEqual([[], []])
  await clock.pass(5000)
  expect(await load()).toEqual([[bank], [wallet]])
})

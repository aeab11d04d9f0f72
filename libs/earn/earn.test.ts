import { QueryObserver } from '@tanstack/react-query'
import { expect, it, onTestFinished, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import { earnAllocationSuccess } from '@veltra/api/apiSlice/actions/investments'
import { moneyLost } from '@veltra/api/lostMoney'
import { ApiError } from '@veltra/api/internalApi/ApiError'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { listAllocations } from '@veltra/api/operations/earnings'
import { queryClient } from '@veltra/api/queryClient'
import { SETTLED_AFTER_MS } from '@veltra/api/sentSettings'
import { setFeatureFlags, setQuote } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/authActions'
import { syncStorageService } from '@veltra/framework/storage'
import { createClock } from '@veltra/testing/runEffect'
import { startStore, stateAfter } from '@veltra/testing/startStore'
import { setAccountProfile } from '@veltra/user-account/actions'
import * as actions from './actions'
import { RETRIES_EXHAUSTED } from './createStatusPoll'
import { createEarnEffects, EARN_OUTCOME_UNKNOWN } from './effects'
import * as select from './selectors'
import {
  earnErrorForActionType,
  earnStrategiesSelector,
  mergedAllocatableEarnStrategiesSelector,
} from './strategies'

const strategy = (id: string, asset: string, type: EarnStrategy['lock_type']['type'] = 'bonded') =>
  ({ id, asset, lock_type: { type }, can_allocate: true }) as EarnStrategy

const allocation = (strategy_id: string, native_asset: string, amount: number, more: object = {}) =>
  ({
    strategy_id,
    native_asset,
    amount_allocated: { total: { native: String(amount), converted: String(amount * 10) }, ...more },
    total_rewarded: { native: '0.1', converted: '1.1' },
  }) as EarnAllocation

const setUp = () => {
  syncStorageService.clearAll()
  const client = {
    listStrategies: vi.fn(async () => ({ data: { result: { items: [strategy('A', 'DOT')] } } })),
    listAllocations: vi.fn(async () => ({ data: { result: { items: [], converted_asset: 'USD' } } })),
    allocateStrategy: vi.fn(async () => ({ data: { result: true as boolean | undefined } })),
    deallocateStrategy: vi.fn(async () => ({ data: { result: true } })),
    getAllocateStrategyStatus: vi.fn(async () => ({ data: { result: { pending: true } } })),
    getDeallocateStrategyStatus: vi.fn(async () => ({ data: { result: { pending: false } } })),
    getLedgersInfo: vi.fn(async () => ({ data: { result: [] as object[] } })),
  }
  const clock = createClock()
  const { store, dispatched } = startStore(createEarnEffects(client as never, clock))
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  return { client, clock, store, dispatched, earn: () => store.getState().earn }
}

it('asks for the strategies until they arrive, and tells of the failure meanwhile', async () => {
  const { client, clock, store } = setUp()
  client.listStrategies.mockRejectedValueOnce(new ApiError('Busy', 503))
  store.dispatch(actions.earnListStrategies())
  await clock.pass()
  expect(select.portfolioBalanceEarnHasErrorSelector(store.getState())).toBe(true)
  expect(earnStrategiesSelector(store.getState())).toBeNull()
  await clock.pass(2000)
  expect(select.portfolioBalanceEarnHasErrorSelector(store.getState())).toBe(false)
  expect(earnStrategiesSelector(store.getState())).toMatchObject([{ id: 'A' }])
})

it('reads strategies and allocations that tell no more than they must', async () => {
  const { client, clock, store } = setUp()
  client.listStrategies.mockResolvedValue({
    data: { result: { items: [{ id: 'A', asset: 'DOT' }] } },
  } as never)
  const { total_rewarded: _none, ...allocated } = allocation('A', 'DOT', 5)
  client.listAllocations.mockResolvedValue({ data: { result: { items: [allocated] } } } as never)
  store.dispatch(actions.earnListStrategies())
  store.dispatch(actions.earnListAllocations())
  await clock.pass()
  expect(select.earnAllocatedBalanceSelector(store.getState())).toBe(50)
  expect(select.earnTotalRewardsSelector(store.getState())).toBe(0)
})

it.each([
  ['waits for what the user has staked, however little they are verified', true, null],
  ['knows that nothing is staked where nothing can be', false, 0],
])('%s', (_what, ENABLE_STAKING, allocated) => {
  const { store } = setUp()
  store.dispatch(setAuthenticated(false))
  store.dispatch(setFeatureFlags({ ENABLE_STAKING }))
  store.dispatch(setCsrfAuth('held'))
  store.dispatch(setAuthenticated(true))
  store.dispatch(setAccountProfile({ tier_bucket: 'unverified' } as never))
  expect(select.earnAllocatedBalanceSelector(store.getState())).toBe(allocated)
})

it('sends an allocation once, and follows it to its end', async () => {
  const { client, clock, store, dispatched, earn } = setUp()
  store.dispatch(actions.earnSetListStrategies([strategy('A', 'DOT')]))
  store.dispatch(actions.earnAllocateStrategy('A', { amount: '2' }))
  store.dispatch(actions.earnAllocateStrategy('A', { amount: '2' }))
  await clock.pass()
  expect(client.allocateStrategy).toHaveBeenCalledTimes(1)
  expect(client.allocateStrategy).toHaveBeenCalledWith(
    expect.objectContaining({ path: { strategyId: 'A' }, payload: { amount: '2' } }),
  )
  expect(earn().allocateStrategyResult).toBe(true)
  expect(dispatched).toContainEqual(earnAllocationSuccess('DOT'))

  store.dispatch(actions.earnPollAllocateStrategyStatus('A'))
  store.dispatch(actions.earnPollAllocateStrategyStatus('A'))
  await clock.pass(1500)
  expect(client.getAllocateStrategyStatus).toHaveBeenCalledTimes(2)
  client.getAllocateStrategyStatus.mockResolvedValue({ data: { result: { pending: false } } })
  await clock.pass(1000)
  expect(earn().allocateStrategyStatusPending).toBe(false)
  // With the answer, and once it is carried out. The list may show both late.
  expect(client.listAllocations).toHaveBeenCalledTimes(2)
  await clock.pass(10_000)
  expect(client.listAllocations).toHaveBeenCalledTimes(4)
})

it('tells a refusal from an outcome that nobody knows', async () => {
  const { client, clock, store } = setUp()
  const errorOf = () => earnErrorForActionType(store.getState(), actions.earnAllocateStrategy.type)
  client.allocateStrategy.mockRejectedValueOnce(new ApiError('Insufficient funds', 400))
  store.dispatch(actions.earnAllocateStrategy('A', { amount: '2' }))
  await clock.pass()
  expect(errorOf()).toMatchObject({ message: 'Insufficient funds' })
  expect(client.listAllocations).not.toHaveBeenCalled()

  client.allocateStrategy.mockRejectedValueOnce(new TypeError('Connection lost'))
  store.dispatch(actions.earnAllocateStrategy('A', { amount: '2' }))
  await clock.pass()
  await clock.pass(60_000)
  expect(errorOf()).toBe(EARN_OUTCOME_UNKNOWN)
  expect(client.allocateStrategy).toHaveBeenCalledTimes(2)
  expect(client.listAllocations).toHaveBeenCalled()
})

const REWARD = { ref_id: 'R', type: 'earn', subtype: 'reward', amount: '2' }
const returning = { total: {}, unbonding: { allocations: [{ native: '2', expires: 'June' }] } }

it.each([
  [
    'a stake in the history',
    actions.earnAllocateStrategy,
    { ledger: [{ ref_id: 'S', type: 'earn', subtype: 'spottostaking', amount: '-2' }], items: [] },
    'S',
  ],
  [
    'an unstake in the history',
    actions.earnDeallocateStrategy,
    { ledger: [{ ref_id: 'U', type: 'transfer', subtype: 'stakingtospot', amount: '2' }], items: [] },
    'U',
  ],
  [
    'an unstake that is on its way back',
    actions.earnDeallocateStrategy,
    { ledger: [], items: [{ strategy_id: 'A', native_asset: 'DOT', amount_allocated: returning }] },
    'A June 2',
  ],
])('finds %s when its answer got lost', async (_, move, { ledger, items }, found) => {
  const { client, clock, store, dispatched } = setUp()
  store.dispatch(actions.earnSetListStrategies([strategy('A', 'DOT')]))
  client.allocateStrategy.mockRejectedValue(new TypeError('Connection lost'))
  client.deallocateStrategy.mockRejectedValue(new TypeError('Connection lost'))
  store.dispatch(move('A', { amount: '2' }))
  await clock.pass()
  client.getLedgersInfo.mockResolvedValue({ data: { result: [REWARD, ...ledger] } })
  client.listAllocations.mockResolvedValue({ data: { result: { items, converted_asset: 'USD' } } } as never)
  await clock.pass(2000)
  expect(dispatched.filter(({ type }) => type === moneyLost.type)).toMatchObject([
    { payload: { sent: { asset: 'DOT' }, news: { name: 'searching' } } },
    { payload: { news: { name: 'found', found: { id: found } } } },
  ])
})

it.each([
  ['in another term', '2'],
  ['of another amount', '3'],
])('takes no later stake %s for the one whose answer got lost', async (_, amount) => {
  const { client, clock, store, dispatched } = setUp()
  store.dispatch(actions.earnSetListStrategies([strategy('A', 'DOT'), strategy('B', 'DOT')]))
  client.allocateStrategy.mockRejectedValueOnce(new TypeError('Connection lost'))
  store.dispatch(actions.earnAllocateStrategy('A', { amount: '2' }))
  await clock.pass()
  client.allocateStrategy.mockResolvedValueOnce({ data: { result: true } })
  store.dispatch(actions.earnAllocateStrategy('B', { amount }))
  await clock.pass()
  const booked = { ref_id: 'S', type: 'earn', subtype: 'spottostaking', amount: `-${amount}` }
  client.getLedgersInfo.mockResolvedValue({ data: { result: [booked] } })
  for (let second = 0; second < 40; second++) await clock.pass(1000)
  expect(dispatched.filter(({ type }) => type === moneyLost.type)).toMatchObject([
    { payload: { news: { name: 'searching' } } },
    { payload: { news: { name: 'missing', candidates: [] } } },
  ])
})

it('gives up on a request that the exchange never carries out, and stops at the sign-out', async () => {
  const { client, clock, store, earn } = setUp()
  store.dispatch(actions.earnPollAllocateStrategyStatus('A'))
  for (let second = 0; second < 40; second++) await clock.pass(1000)
  expect(client.getAllocateStrategyStatus).toHaveBeenCalledTimes(31)
  expect(earnErrorForActionType(store.getState(), actions.earnPollAllocateStrategyStatus.type)).toBe(
    RETRIES_EXHAUSTED,
  )
  store.dispatch(actions.earnPollAllocateStrategyStatus('A'))
  await clock.pass(500)
  store.dispatch(setAuthenticated(false))
  await clock.pass(5000)
  expect(client.getAllocateStrategyStatus).toHaveBeenCalledTimes(32)
  expect(earn()).toEqual({ earnStrategies: null, earnAllocations: null, errors: {} })
})

it('keeps the outcome of one strategy from a stake into another', async () => {
  const { client, clock, store, earn } = setUp()
  store.dispatch(actions.earnPollAllocateStrategyStatus('A'))
  await clock.pass(500)
  store.dispatch(actions.earnAllocateStrategy('B', { amount: '2' }))
  client.getAllocateStrategyStatus.mockResolvedValueOnce({ data: { result: { pending: false } } })
  await clock.pass(1000)
  expect(client.listAllocations).toHaveBeenCalledTimes(2)
  expect(earn()).toMatchObject({ allocateStrategyResult: true, allocateStrategyStatusPending: undefined })

  client.getAllocateStrategyStatus.mockResolvedValueOnce({ data: { result: { pending: false } } })
  store.dispatch(actions.earnPollAllocateStrategyStatus('B'))
  await clock.pass()
  expect(earn().allocateStrategyStatusPending).toBe(false)
})

it('counts what earns by itself in the spot balance alone, and rewards also of what the user has left', () => {
  const state = stateAfter(
    actions.earnSetListStrategies([strategy('A', 'DOT'), strategy('B', 'DOT', 'flex')]),
    actions.earnSetAllocations({
      converted_asset: 'USD',
      items: [
        allocation('A', 'DOT', 0.3, { legacy_held_on_spot: { native: '0.1' }, pending: { native: '0.2' } }),
        allocation('B', 'DOT', 5),
        allocation('C', 'ETH', 0.6),
        allocation('D', 'SOL', 0),
      ],
    }),
  )
  expect(select.earnAllocationByStrategyId(state, { strategyId: 'D' })).toBeUndefined()
  expect(select.earnAllocatedBalanceSelector(state)).toBe(9)
  expect(select.earnOnHoldBalanceSelector(state)).toBe(1)
  expect(select.earnAllocatedBalanceForAssetSelector(state, { assetName: 'DOT' })).toBe(0.3)
  expect(select.earnOnHoldBalanceForAssetSelector(state, { assetName: 'DOT' })).toBe(0.1)
  expect(select.earnTotalRewardsSelector(state)).toBe(4.4)
  expect(select.earnAllocationsPendingByAssetSelector(state, { assetName: 'DOT' })).toHaveLength(1)
  expect(select.earnAllocationsPendingByAssetSelector(state, { assetName: 'ETH' })).toEqual([])
})

it('counts no values of another currency, and loads those of the new one', async () => {
  const { client, clock, store } = setUp()
  const tellIn = (converted_asset: string) =>
    client.listAllocations.mockResolvedValue({
      data: { result: { items: [allocation('A', 'DOT', 5)], converted_asset } },
    } as never)
  tellIn('USD')
  store.dispatch(setFeatureFlags({ ENABLE_STAKING: true }))
  store.dispatch(actions.earnListAllocations())
  await clock.pass()
  expect(select.earnAllocatedBalanceSelector(store.getState())).toBe(50)

  tellIn('EUR')
  store.dispatch(setQuote('EUR'))
  expect(select.earnAllocatedBalanceSelector(store.getState())).toBeNull()
  await clock.pass()
  expect(client.listAllocations).toHaveBeenLastCalledWith({ query: { converted_asset: 'EUR' } })
  expect(select.earnAllocatedBalanceSelector(store.getState())).toBe(50)
})

it('asks what earns by itself with what is staked, and when the balance has changed, again once the list must show it', async () => {
  const { clock, store } = setUp()
  const ask = vi.fn(async () => [])
  const list = new QueryObserver(queryClient, { queryKey: listAllocations.cacheKeys(), queryFn: ask })
  onTestFinished(list.subscribe(() => undefined))
  await clock.pass()
  store.dispatch(BalancesActions.updateBalances({}, {}))
  await clock.pass()
  expect(ask).toHaveBeenCalledTimes(2)
  await clock.pass(SETTLED_AFTER_MS)
  expect(ask).toHaveBeenCalledTimes(3)
  store.dispatch(actions.earnListAllocations())
  await clock.pass()
  expect(ask).toHaveBeenCalledTimes(4)
})

it('joins the terms of an asset into one offer', () => {
  const estimate = (low: string, high: string) => ({ ...strategy(low, 'SOL'), apr_estimate: { low, high } })
  const state = stateAfter(
    actions.earnSetListStrategies([estimate('1', '2.50'), estimate('5', '6'), estimate('3', '4')]),
  )
  expect(mergedAllocatableEarnStrategiesSelector(state)).toMatchObject([
    { id: '3', formattedCombinedAPR: '1-6' },
  ])
})

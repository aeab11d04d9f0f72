import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { Fragment, useImperativeHandle } from 'react'
import { expect, it, onTestFinished, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import { connectionStatusChanged, setFeatureFlags } from '@veltra/app-shared/appShared'
import { getPollingInterval } from '@veltra/app-shared/polling/getPollingInterval'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import type { BottomSheetProps } from '@veltra/common-components/bottom-sheet'
import {
  earnListAllocations,
  earnSetAllocations,
  earnSetError,
  earnSetListStrategies,
} from '@veltra/earn/actions'
import { EarnPoller } from '@veltra/earn/EarnPoller'
import type { AmountsByAsset } from '@veltra/earn/selectors'
import type { Action } from '@veltra/framework/createAction'
import { addLoadingAction } from '@veltra/framework/loading'
import {
  getCurrentRoute,
  navigationService,
  navigatorRef,
  resetRoot,
} from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { MARKETS } from '@veltra/orders/testing'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { getAvailableToAllocate } from './getAvailableToAllocate'
import { useGetStakingAllocationSections } from './hooks/useGetStakingAllocationSections'
import { StakedAssetPanel } from './screens/StakedAssetPanel'
import { TransactionItemDetail } from './screens/TransactionItemDetail'

vi.mock('@veltra/market-data/conversion', async load => ({
  ...(await load<object>()),
  useAssetValueConvertPrice: () => 50_000,
}))

vi.mock('@veltra/common-components/bottom-sheet', async load => ({
  ...(await load<object>()),
  /** Closes at once. */
  BottomSheet: ({ ref, children }: BottomSheetProps) => {
    useImperativeHandle(ref, () => ({
      dismiss: async () => undefined,
      leadOn: next => next(),
      leadTo: navigationService.navigate,
    }))
    return children
  },
}))

const STRATEGY: EarnStrategy = {
  id: 'A',
  asset: 'XBT',
  lock_type: { type: 'instant', payout_frequency: 604_800 },
  apr_estimate: { low: '4.00', high: '7.5' },
  yield_source: { type: 'staking' },
  can_allocate: true,
  can_deallocate: true,
  user_min_allocation: '100',
  auto_compound: { type: 'disabled' },
  reward_asset: { type: 'base' },
}
const BONDED: Partial<EarnStrategy> = { lock_type: { type: 'bonded', unbonding_period: 864_000 } }
const OFF_CHAIN: Partial<EarnStrategy> = { yield_source: { type: 'opt_in_rewards' } }

const amount = (native: string) => ({ native, converted: native })
const allocate = (hoursToPayout: number, more: object = {}): EarnAllocation => ({
  strategy_id: 'A',
  native_asset: 'XBT',
  amount_allocated: { total: amount('0.5'), ...more },
  total_rewarded: amount('0.01'),
  payout: {
    estimated_reward: amount('0.003'),
    accumulated_reward: { native: '0.002' },
    period_end: new Date(Date.now() + hoursToPayout * 3_600_000).toISOString(),
  },
  auto_allocate_enabled: false,
})

const show = (
  Panel: typeof StakedAssetPanel,
  { strategy = {}, allocation = allocate(30), balance = '1' } = {} as {
    strategy?: Partial<EarnStrategy>
    allocation?: EarnAllocation
    balance?: string
  },
  id?: string,
) =>
  renderScreen(
    { screen: Panel, params: { strategyId: 'A', id } },
    setCsrfAuth('token'),
    setAuthenticated(true),
    setAccountSettings({} as AccountSettings),
    setAccountProfile({ tier_bucket: 'intermediate' }),
    setDocuments(null),
    ...MARKETS,
    BalancesActions.store({}, { XBT: { asset: 'XBT', balance, has_history: true } }),
    earnSetListStrategies([{ ...STRATEGY, ...strategy }]),
    earnSetAllocations({ items: [allocation], converted_asset: 'USD' }),
  )

interface Leaving {
  hours: number
  strategy?: Partial<EarnStrategy>
  button?: string
}

it.each<[string, Routes, Leaving]>([
  ['long before a payout', Routes.Staking, { hours: 30 }],
  ['shortly before a payout, with a warning', Routes.StakingNextReward, { hours: 2 }],
  ['after a payout that is due', Routes.StakingNextReward, { hours: -1 }],
  ['from a bonded strategy', Routes.Staking, { hours: 2, strategy: BONDED }],
  ['from rewards', Routes.Staking, { hours: 2, strategy: OFF_CHAIN, button: 'Opt out' }],
])('takes an amount out %s', async (_, name, { hours, strategy, button = 'Unstake' }) => {
  show(StakedAssetPanel, { strategy, allocation: allocate(hours) })
  fireEvent.click(screen.getByText(button))
  await waitFor(() =>
    expect(getCurrentRoute()).toMatchObject({ name, params: { strategyId: 'A', type: 'unstaking' } }),
  )
})

it('tells what is earned, and offers to add only what the strategy takes', () => {
  const { unmount } = show(StakedAssetPanel)
  expect(screen.getByText('4-7.5%')).toBeTruthy()
  expect(screen.getByText(/0\.0030* BTC$/)).toBeTruthy()
  expect(screen.getByText('Total rewards')).toBeTruthy()
  expect(screen.getByText('Stake more')).toBeTruthy()
  unmount()
  // At 50,000 dollars for one, the least is 0.002.
  show(StakedAssetPanel, { balance: '0.0019' })
  expect(screen.queryByText('Stake more')).toBeNull()
  expect(screen.getByText('Unstake')).toBeTruthy()
})

it('follows an amount on its way out, and leaves once it has arrived', async () => {
  const expires = new Date(Date.now() + 3 * 86_400_000).toISOString()
  const unbonding = { native: '0.2', allocations: [{ native: '0.2', expires }] }
  const { store } = show(
    TransactionItemDetail,
    { strategy: BONDED, allocation: allocate(30, { unbonding }) },
    'unbonding-A-0',
  )
  expect(screen.getByText('Unstaked')).toBeTruthy()
  expect(screen.getByText('3 days')).toBeTruthy()
  store.dispatch(earnSetAllocations({ items: [allocate(30)], converted_asset: 'USD' }))
  await waitFor(() => expect(screen.queryByText('Unstaked')).toBeNull())
})

it('counts no time down for an amount that is released later than announced', () => {
  const expires = new Date(Date.now() - 3_600_000).toISOString()
  const unbonding = { native: '0.2', allocations: [{ native: '0.2', expires }] }
  show(TransactionItemDetail, { allocation: allocate(30, { unbonding }) }, 'unbonding-A-0')
  expect(screen.getByText('Unbonding')).toBeTruthy()
  expect(screen.queryByText(/hour/)).toBeNull()
})

it('goes with an amount that has arrived also from below another screen, which stays', async () => {
  const name = Routes.TransactionItemDetail
  const params = { strategyId: 'A', id: 'pending-A' }
  const { store } = renderScreen(
    { screen: TransactionItemDetail, name, params },
    earnSetListStrategies([STRATEGY]),
    earnSetAllocations({ items: [allocate(30, { pending: { native: '0.2' } })], converted_asset: 'USD' }),
  )
  const routes = [{ name: Routes.PortfolioStaking }, { name, params }, { name: Routes.PortfolioHistory }]
  act(() => resetRoot({ index: 2, routes }))
  act(() => void store.dispatch(earnSetAllocations({ items: [allocate(30)], converted_asset: 'USD' })))
  await waitFor(() =>
    expect(navigatorRef.getRootState()?.routes.map(route => route.name)).toEqual([
      Routes.PortfolioStaking,
      Routes.PortfolioHistory,
    ]),
  )
})

it.each([
  ['more than the least', '0.0021', {}, undefined, ['0.0021']],
  ['exactly the least', '0.002', {}, undefined, []],
  [
    'an amount that an order holds',
    '1',
    { O: { type: 'limit', side: 'sell', pair: 'XBT/USD', size: '1', price: '60000' } },
    undefined,
    [],
  ],
  ['an amount whose orders are unknown', '1', {}, 'Busy', []],
  ['an amount of which a part earns already', '1', {}, undefined, ['0.4'], { XBT: 0.6 }],
])('judges %s', (_, balance, orders, error, expected, onHold: AmountsByAsset = {}) => {
  const assets = getAvailableToAllocate(
    [{ ...STRATEGY, formattedCombinedAPR: '4-7.5' }],
    { XBT: { asset: 'XBT', balance, has_history: true } },
    orders as never,
    {},
    error,
    () => ({ base: 'XBT', quote: 'USD' }) as never,
    onHold,
    () => 50_000,
  )
  expect(assets.map(item => item.balance)).toEqual(expected)
})

const showAllocations = (isLoading: boolean, ...actions: Action[]) => {
  const conversion = { getConvertedPriceToAppCurrency: () => 50_000 } as never
  let lengths: number[] = []
  const Allocations = () => {
    const sections = useGetStakingAllocationSections(conversion, isLoading)
    lengths = sections.map(({ data }) => data.length)
    return sections.map(({ footer }, index) => <Fragment key={index}>{footer}</Fragment>)
  }
  renderScreen(
    Allocations,
    setCsrfAuth('token'),
    setAuthenticated(true),
    ...MARKETS,
    BalancesActions.store({}, { XBT: { asset: 'XBT', balance: '1', has_history: true } }),
    ...actions,
  )
  return lengths
}

it.each([
  ['leaves the rows that are there', [allocate(30)], 1],
  ['never looks as if nothing were allocated', undefined, 0],
])('a failed load %s', async (_rule, items, rows) => {
  const lengths = showAllocations(
    false,
    earnSetListStrategies([{ ...STRATEGY, ...BONDED }]),
    ...(items ? [earnSetAllocations({ items, converted_asset: 'USD' })] : []),
    earnSetError(earnListAllocations.type, new Error('Service unavailable') as never),
  )
  await screen.findByRole('alert')
  expect(lengths).toEqual([rows])
})

it('lists what is allocated as on its way until the strategies have come', () =>
  expect(
    showAllocations(true, earnSetAllocations({ items: [allocate(30)], converted_asset: 'USD' })),
  ).toEqual([0]))

it('looks what another device has moved while the page is seen, and leaves a load that has failed to its pauses', async () => {
  vi.useFakeTimers()
  onTestFinished(() => void vi.useRealTimers())
  const { store, dispatched } = renderScreen(
    EarnPoller,
    setCsrfAuth('token'),
    setAuthenticated(true),
    setFeatureFlags({ ENABLE_STAKING: true }),
    connectionStatusChanged('CONNECTED'),
  )
  const countLoads = () => dispatched.filter(({ type }) => type === earnListAllocations.type).length
  const passInterval = () => act(() => vi.advanceTimersByTimeAsync(getPollingInterval()))
  expect(countLoads()).toBe(1)
  await passInterval()
  expect(countLoads()).toBe(2)
  act(() => void store.dispatch(addLoadingAction(earnListAllocations.type)))
  await passInterval()
  expect(countLoads()).toBe(2)
})

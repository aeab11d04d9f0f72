import { fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { EarnAllocation, EarnStrategy } from '@veltra/api/operations/earnRecords'
import type { Asset, AssetPair } from '@veltra/api/operations/marketRecords'
import * as earn from '@veltra/earn/actions'
import type { Action } from '@veltra/framework/createAction'
import { setAssets, setPairs } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setTradeType } from '@veltra/order-form/draft/actions'
import { orderFormSelector } from '@veltra/order-form/draft/selectors'
import { setAccountAvailablePairs } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { useGetAsset } from './hooks/useGetAsset'
import { NotOwnedAssetPanel } from './screens/NotOwnedAssetPanel'
import { StakingBondedWarning } from './screens/StakingBondedWarning'
import { StakingNextRewardPanel } from './screens/StakingNextRewardPanel'
import { StakingSelectTerm } from './screens/StakingSelectTerm'
import { WhatIsStaking } from './screens/WhatIsStaking'

vi.mock('@veltra/common-components/video', () => ({ YoutubeContainer: () => null }))

const FLEXIBLE: EarnStrategy = {
  id: 'A',
  asset: 'XBT',
  lock_type: { type: 'instant' },
  apr_estimate: { low: '4', high: '7' },
  yield_source: { type: 'staking' },
  can_allocate: true,
  can_deallocate: true,
  auto_compound: { type: 'disabled' },
  reward_asset: { type: 'base' },
}
const BONDED: EarnStrategy = {
  ...FLEXIBLE,
  id: 'B',
  lock_type: { type: 'bonded', unbonding_period: 129_600 },
}
const OFF_CHAIN: EarnStrategy = { ...FLEXIBLE, yield_source: { type: 'opt_in_rewards' } }

const know = (...strategies: EarnStrategy[]): readonly Action[] => [
  setAssets([{ asset: 'XBT', name: 'Bitcoin', virtual: true, decimals: 8 } as Asset], 'currency'),
  BalancesActions.store({}, { XBT: { asset: 'XBT', balance: '2', has_history: true } }),
  earn.earnSetListStrategies(strategies),
]
const expectRoute = (name: Routes, params: object) =>
  waitFor(() => expect(getCurrentRoute()).toMatchObject({ name, params }))

it.each([
  [/at any time/, Routes.StakingInputAmount, 'A'],
  [/locked for 1\.5 days/, Routes.StakingBondedWarning, 'B'],
])(
  'leads from the term that says %s to %s, with the amount that was bought',
  async (text, route, strategyId) => {
    const params = { assetId: 'XBT', type: 'staking', amount: '0.5' }
    renderScreen({ screen: StakingSelectTerm, params }, ...know(FLEXIBLE, BONDED))
    fireEvent.click(screen.getByText(text))
    await expectRoute(route, { ...params, strategyId })
  },
)

it('names a term of a new kind by what is known of it, and promises nothing', () => {
  const newKind = (id: string, period?: number) =>
    ({
      ...FLEXIBLE,
      id,
      lock_type: { type: 'new_kind', unbonding_period: period },
    }) as unknown as EarnStrategy
  const params = { assetId: 'XBT', type: 'staking' }
  renderScreen({ screen: StakingSelectTerm, params }, ...know(newKind('A'), newKind('B', 172_800)))
  expect(screen.getByText('Staking')).toBeTruthy()
  expect(screen.getByText('Bonded')).toBeTruthy()
  expect(screen.getByText(/locked for 2 days/)).toBeTruthy()
  expect(screen.queryByText(/at any time/)).toBeNull()
})

it.each([
  ['a day', 86_400, /locked for 1 day$/, 'This day can’t be shortened.'],
  ['some days', 259_200, /locked for 3 days$/, 'The 3 days can’t be shortened.'],
])('warns of %s without the asset', (_span, unbonding_period, lock, limit) => {
  const strategy: EarnStrategy = { ...BONDED, lock_type: { type: 'bonded', unbonding_period } }
  renderScreen(
    { screen: StakingBondedWarning, params: { strategyId: 'B' } },
    ...know(strategy),
    earn.earnSetAllocations({ items: [], converted_asset: 'USD' }),
  )
  expect(screen.getByText(lock)).toBeTruthy()
  expect(screen.getByText(limit)).toBeTruthy()
})

it('explains the one asset that was bought, and goes on with its amount', async () => {
  const params = { assetId: 'XBT', type: 'staking', strategyId: 'B', amount: '0.5' }
  renderScreen({ screen: WhatIsStaking, params }, ...know(BONDED))
  expect(screen.queryByText('Bitcoin')).toBeNull()
  fireEvent.click(screen.getByText('Stake BTC'))
  await expectRoute(Routes.StakingBondedWarning, params)
})

it('offers no way to buy what has no market', () => {
  renderScreen({ screen: NotOwnedAssetPanel, params: { assetId: 'XBT' } }, ...know(FLEXIBLE, BONDED))
  expect(screen.getByText('4-7%')).toBeTruthy()
  expect(screen.getByText(/deposit it from elsewhere/)).toBeTruthy()
  expect(screen.queryByText('Buy')).toBeNull()
})

it('opens a form to buy, also where the user has left one to sell', () => {
  const pair = { name: 'XBTUSD', base_asset: 'XBT', quote_asset: 'USD' } as AssetPair
  const Buy = () => <button onClick={useGetAsset('XBT').buy}>Buy</button>
  const { store } = renderScreen(
    Buy,
    setPairs([pair], 'currency'),
    setAccountAvailablePairs(['XBTUSD']),
    setTradeType('XBTUSD', 'sell'),
  )
  fireEvent.click(screen.getByText('Buy'))
  expect(getCurrentRoute()).toMatchObject({ name: Routes.AssetPairDetails, params: { baseSymbol: 'XBT' } })
  expect(orderFormSelector(store.getState(), { pair: 'XBTUSD' }).tradeType).toBe('buy')
})

it.each([
  ['unstakes', FLEXIBLE, '0.01', 'Unstake Bitcoin', /unstake now.* 0\.01000000 BTC, worth .*30.* EUR\.$/],
  ['opts out', OFF_CHAIN, '0', 'Opt out with Bitcoin', /opt out now.* -- BTC, worth -- EUR\.$/],
])('tells who %s which reward they give up', (_, strategy, native, title, text) => {
  const payout = {
    estimated_reward: { native, converted: String(Number(native) * 3000) },
    period_end: new Date(Date.now() + 90_000).toISOString(),
  }
  renderScreen(
    { screen: StakingNextRewardPanel, params: { strategyId: 'A', type: 'unstaking' } },
    ...know(strategy),
    earn.earnSetAllocations({
      items: [{ strategy_id: 'A', payout, amount_allocated: { total: { native: '5' } } } as EarnAllocation],
      // The app counts in dollars by now.
      converted_asset: 'EUR',
    }),
  )
  expect(screen.getByText(title)).toBeTruthy()
  expect(screen.getByText(text)).toBeTruthy()
  expect(screen.getByRole('timer').textContent).toMatch(/^00:01:(30|29)$/)
})

import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { AccountSettings } from '@veltra/api/operations/accountRecords'
import type { EarnStrategy } from '@veltra/api/operations/earnRecords'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setAuthenticated, setCsrfAuth } from '@veltra/authentication/auth'
import {
  earnListAllocations,
  earnSetAllocations,
  earnSetError,
  earnSetListStrategies,
} from '@veltra/earn/actions'
import { formatAprEstimate } from '@veltra/earn/apr'
import type { Action } from '@veltra/framework/createAction'
import { setAssets, setGeorestrictedPairNames } from '@veltra/market-data/assets/actions'
import { getCurrentRoute } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setDocuments } from '@veltra/onboarding/state/verificationActions'
import { MARKETS } from '@veltra/orders/testing'
import { setTransferStatuses, transferSent } from '@veltra/portfolio/balances/actions'
import { fetchLedgerEntries, storeLedgerEntries } from '@veltra/portfolio/ledger/actions'
import { setAccountProfile, setAccountSettings } from '@veltra/user-account/actions'
import { renderScreen } from '../../../testing'
import { StakeButton } from './components/StakeButton'
import { PortfolioAssetScreen } from './screens/PortfolioAssetScreen'

const offered = vi.hoisted(() => ({ deposit: true, withdraw: true }) as Record<string, boolean | undefined>)
vi.mock('@veltra/funding/sdk/methodQueries', async load => ({
  ...(await load<object>()),
  useIsAssetHasFundingMethods: ({ mode }: { mode: string }) => ({
    data: offered[mode],
    isLoading: offered[mode] === undefined,
  }),
}))
vi.mock('@veltra/market-data/conversion', async load => ({
  ...(await load<object>()),
  useAssetValueConvertPrice: (asset: string) => ({ USD: 1, XBT: 50_000 })[asset] ?? null,
}))

beforeEach(() => void vi.useFakeTimers({ shouldAdvanceTime: true }))
afterEach(() => void vi.useRealTimers())

const ASSETS = [
  { asset: 'XBT', name: 'Bitcoin', decimals: 10, display_decimals: 5, virtual: true },
  { asset: 'USD', name: 'US Dollar', decimals: 4, display_decimals: 2, virtual: false },
]
const entry = (asset: string, balance: string) => ({ [asset]: { asset, balance, has_history: true } })
const EARN_KNOWN = earnSetAllocations({ items: [], converted_asset: 'USD' })
const open = (assetId: string, ...actions: Action[]) =>
  renderScreen(
    { screen: PortfolioAssetScreen, params: { assetId }, name: Routes.PortfolioAsset },
    setAuthenticated(true),
    ...MARKETS,
    setAssets(ASSETS as Asset[], 'currency'),
    setGeorestrictedPairNames(['XBTUSD']),
    BalancesActions.store(entry('USD', '100'), { ...entry('XBT', '0.5'), ...entry('FEE', '7') }),
    ...actions,
  )
const EXPRESS = [
  setCsrfAuth('held'),
  setAuthenticated(true),
  setAccountSettings({} as AccountSettings),
  setAccountProfile({ tier_bucket: 'express' }),
  setDocuments(null),
]
const actionsShown = () =>
  ['Deposit', 'Withdraw', 'Trade'].filter(name => screen.queryByRole('button', { name }))

it.each([
  [{ low: '4', high: '6' }, '4-6%'],
  [{ low: '5.0', high: '5' }, '5%'],
  [{ low: '3.10' }, '3.1%'],
  [undefined, '-'],
])('writes an estimate of %o a year as %s', (estimate, text) =>
  expect(formatAprEstimate(estimate)).toBe(text),
)

it('shows how much there is of an asset, what it is worth, and loads what happened with it', () => {
  const { container, dispatched } = open('XBT', EARN_KNOWN)
  expect(container.textContent).toContain('0.50000000')
  expect(container.textContent).toContain('In spot0.50000000')
  expect(container.textContent).toContain('$25,000.00 USD')
  expect(dispatched.filter(({ type }) => type === fetchLedgerEntries.type)).toMatchObject([
    { payload: { params: { asset: ['XBT'] } } },
  ])
})

const TRANSFER = {
  id: 'L',
  ref_id: 'T',
  type: 'transfer',
  subtype: 'spottofutures',
  asset: 'XBT',
  amount: '-0.2',
  time: 1,
}
const UNDER_WAY = setTransferStatuses('futures', [
  { reference_id: 'T', status: 'Pending', direction: 'SpotToFutures' },
])
const sent = (balanceBefore: number) => transferSent({ record: TRANSFER as never, balanceBefore })

it('counts what is on its way to futures, and says so, also before the history knows it', () => {
  const { container, store } = open('XBT', EARN_KNOWN, UNDER_WAY)
  // The balance is as it was: it still counts the money.
  act(() => void store.dispatch(sent(0.5)))
  expect(container.textContent).not.toContain('On its way to futures')
  expect(screen.getAllByText('Transfer to futures')).toHaveLength(2)
  for (const news of [sent(0.7), storeLedgerEntries({ entries: { L: TRANSFER } } as never)]) {
    act(() => void store.dispatch(news))
    expect(container.textContent).toContain('0.70000000')
    expect(container.textContent).toContain('On its way to futures0.20000000')
    expect(screen.getByText('Pending transactions')).toBeTruthy()
  }
})

it('says beside a transfer that is under way that stakes on their way could not be loaded', () => {
  open('XBT', UNDER_WAY, sent(0.7), earnSetError(earnListAllocations.type, 'EGeneral:Unavailable' as never))
  expect(screen.getAllByText('Transfer to futures')).toHaveLength(2)
  expect(screen.getByText('We couldn’t load your pending transactions')).toBeTruthy()
})

it('says what is missing of an asset that may earn too, beside what is known', () => {
  const { container } = open(
    'XBT',
    setFeatureFlags({ appErrorStatesEnabled: true }),
    earnSetError(earnListAllocations.type, 'EGeneral:Unavailable' as never),
  )
  expect(screen.getByText('Without Earn')).toBeTruthy()
  expect(container.textContent).toContain('$25,000.00 USD')
})

it('says how the asset earns once that is known', () => {
  const item = { strategy_id: 'S', native_asset: 'XBT', amount_allocated: { total: { native: '0.2' } } }
  const { container, store } = open(
    'XBT',
    earnSetAllocations({ items: [item as never], converted_asset: 'USD' }),
  )
  expect(container.textContent).toContain('Earn0.20000000')
  const strategy = {
    id: 'S',
    asset: 'XBT',
    yield_source: { type: 'staking' },
    lock_type: { type: 'instant' },
  }
  act(() => void store.dispatch(earnSetListStrategies([strategy as never])))
  expect(container.textContent).toContain('Staked0.20000000')
})

it('calls what is on its way as the history will call it', () => {
  const strategy = {
    id: 'S',
    asset: 'XBT',
    yield_source: { type: 'opt_in_rewards' },
    lock_type: { type: 'instant' },
  }
  const amount_allocated = { total: { native: '0.2' }, pending: { native: '0.2' } }
  open(
    'XBT',
    earnSetListStrategies([strategy as never]),
    earnSetAllocations({
      items: [{ strategy_id: 'S', native_asset: 'XBT', amount_allocated } as never],
      converted_asset: 'USD',
    }),
  )
  // The balance has the same name.
  expect(screen.getAllByText('Opted in to rewards')).toHaveLength(2)
})

it('tells apart what is staked, what is on its way back, and what earns by itself', () => {
  const strategies = ['bonded', 'flex'].map(type => ({
    id: type,
    asset: 'XBT',
    yield_source: { type: 'staking' },
    lock_type: { type },
    can_allocate: true,
  }))
  const unbonding = { native: '0.3', allocations: [] }
  const items = [
    { strategy_id: 'bonded', amount_allocated: { total: { native: '0.4' }, unbonding } },
    { strategy_id: 'flex', amount_allocated: { total: { native: '0.5' } }, auto_allocate_enabled: true },
  ].map(item => ({ ...item, native_asset: 'XBT' }))
  const { container } = open(
    'XBT',
    earnSetListStrategies(strategies as never),
    earnSetAllocations({ items: items as never, converted_asset: 'USD' }),
  )
  expect(container.textContent).toContain('0.90000000')
  expect(container.textContent).toMatch(
    /In spot0\.50+ BTCStaked0\.10+ BTCUnbonding0\.30+ BTCAvailable0\.50+ BTC/,
  )
  // The title, and one row.
  expect(screen.getAllByText('Bitcoin')).toHaveLength(2)
})

it('invites to stake again once all that was staked is on its way back', () => {
  const strategy = {
    id: 'S',
    asset: 'XBT',
    apr_estimate: { low: '4', high: '6' },
    yield_source: { type: 'staking' },
    lock_type: { type: 'bonded' },
    can_allocate: true,
  }
  const allocate = (amount_allocated: object) =>
    earnSetAllocations({
      items: [{ strategy_id: 'S', native_asset: 'XBT', amount_allocated } as never],
      converted_asset: 'USD',
    })
  const total = { native: '0.2' }
  const { store } = open('XBT', earnSetListStrategies([strategy as never]), allocate({ total }))
  expect(screen.queryByText('Earn 4-6% a year')).toBeNull()
  act(() => void store.dispatch(allocate({ total, unbonding: { ...total, allocations: [] } })))
  expect(screen.getByText('Earn 4-6% a year')).toBeTruthy()
})

it.each([
  ['to earning while nobody knows what is free', [], Routes.Staking],
  ['first to buying for who has none', [BalancesActions.store({}, {})], Routes.NotOwnedAssetPanel],
  ['first to the verification for who is not far enough', EXPRESS, Routes.StakingAdditionalVerificationPanel],
])('leads %s', async (_, actions: readonly Action[], name) => {
  const strategy = { id: 'S', asset: 'XBT', yield_source: { type: 'staking' } } as EarnStrategy
  const tested = () => <StakeButton assetId="XBT" strategy={strategy} hasMultipleTerms={false} />
  renderScreen(tested, ...actions)
  fireEvent.click(screen.getByText('Stake'))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(name))
})

it.each([
  ['a coin', 'XBT', {}, {}, ['Deposit', 'Withdraw', 'Trade']],
  ['a coin that can not be withdrawn', 'XBT', {}, { withdraw: false }, ['Deposit', 'Trade']],
  ['a coin while the ways to withdraw it load', 'XBT', {}, { withdraw: undefined }, ['Deposit', 'Trade']],
  ['a coin while coins are not funded', 'XBT', { ENABLE_FUNDING_CRYPTO: false }, {}, ['Trade']],
  ['a currency', 'USD', { ENABLE_FUNDING_CRYPTO: false }, {}, ['Deposit', 'Withdraw']],
])('offers what can be done with %s', (_, assetId, flags, methods, expected) => {
  Object.assign(offered, { deposit: true, withdraw: true }, methods)
  open(assetId, setFeatureFlags(flags))
  expect(actionsShown()).toEqual(expected)
})

it.each([
  ['with the asset', [], { name: Routes.Funding, params: { assetId: 'XBT', type: 'deposit' } }],
  [
    'with the verification for who has just opened an account',
    [setAccountProfile({ tier: 0, tier_bucket: 'none' })],
    { name: Routes.DepositAdditionalVerificationPanel, params: { assetId: 'XBT' } },
  ],
])('begins a deposit %s', async (_, actions: readonly Action[], route) => {
  Object.assign(offered, { deposit: true, withdraw: true })
  open('XBT', ...actions)
  fireEvent.click(screen.getByRole('button', { name: 'Deposit' }))
  await waitFor(() => expect(getCurrentRoute()).toMatchObject(route))
})

it('shows no chart and no value of credit for fees', () => {
  open('FEE')
  expect(screen.getByText('In spot')).toBeTruthy()
  expect(screen.queryByText('1M')).toBeNull()
})

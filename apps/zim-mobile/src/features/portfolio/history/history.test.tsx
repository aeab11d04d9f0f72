import { act, fireEvent, screen, waitFor } from '@testing-library/react'
import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { Asset } from '@veltra/api/operations/marketRecords'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import { setAuthenticated } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { typeOf } from '@veltra/framework/effects'
import type { Action } from '@veltra/framework/createAction'
import {
  addLoadingAction,
  markLoadingDone,
  markLoadingFailed,
  removeLoadingAction,
} from '@veltra/framework/loading'
import { changeSession } from '@veltra/framework/session'
import { loadDepositStatuses, setDepositStatuses } from '@veltra/funding/deposits/actions'
import * as futures from '@veltra/futures/history/actions'
import { setFuturesSignedIn } from '@veltra/futures/slice/actions'
import { setAssets, setGeorestrictedPairNames } from '@veltra/market-data/assets/actions'
import { getCurrentRoute, navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { MARKETS } from '@veltra/orders/testing'
import { transferSent } from '@veltra/portfolio/balances/actions'
import * as ledger from '@veltra/portfolio/ledger/actions'
import { renderScreen } from '../../../testing'
import { BalancesStackComponent } from '../BalancesStack'
import { getActivityLabel } from './ledgerTypes'
import { DeepLinkLedgerEntryDetail } from './screens/DeepLinkLedgerEntryDetail'
import { PortfolioAssetLedgerEntryDetailContainer } from './screens/PortfolioAssetLedgerEntryDetailContainer'
import { PortfolioHistoryFiltersAsset } from './screens/PortfolioHistoryFiltersAsset'
import { PortfolioHistoryScreen } from './screens/PortfolioHistoryScreen'

vi.mock('@veltra/market-data/conversion', async load => ({
  ...(await load<object>()),
  useAssetValueConvertPrice: (asset: string) => ({ USD: 1, XBT: 50_000 })[asset] ?? null,
}))

const record = (id: string, entry: Partial<LedgerRecord> = {}): LedgerRecord => ({
  id,
  ref_id: `ref-${id}`,
  time: 1_700_000_000,
  type: 'deposit',
  asset: 'XBT',
  amount: '1',
  balance: '1',
  ...entry,
})
const store = (records: LedgerRecord[], page: Partial<ledger.LedgerPage> = {}) =>
  ledger.storeLedgerEntries({ entries: Object.fromEntries(records.map(entry => [entry.id, entry])), ...page })

const ASSETS = [
  { asset: 'XBT', name: 'Bitcoin', decimals: 10, virtual: true },
  { asset: 'ETH', name: 'Ethereum', decimals: 10, virtual: true },
  { asset: 'USD', name: 'US Dollar', decimals: 4, display_decimals: 2, virtual: false },
]
const SIGNED_IN = [setAuthenticated(true), ...MARKETS, setAssets(ASSETS as Asset[], 'currency')]
const open = (params: object, ...actions: Action[]) =>
  renderScreen({ screen: PortfolioHistoryScreen, params }, ...SIGNED_IN, ...actions)

const loadsOf = (dispatched: readonly { type: string }[], load: string = ledger.fetchLedgerEntries.type) =>
  dispatched.filter(({ type }) => type === load) as ReturnType<typeof ledger.fetchLedgerEntries>[]

it.each([
  [{ type: 'staking', subtype: 'spottostaking' }, 'reward'],
  [{ type: 'transfer', subtype: 'spottostaking' }, 'staking'],
  [{ type: 'earn', subtype: 'autoallocation', category: 'staking-rewards' }, 'reward'],
  [{ type: 'earn', subtype: 'autoallocation' }, 'autoallocation'],
  [{ type: 'earn', subtype: 'allocation', source: 'opt-in-rewards' }, 'optIn'],
  [{ type: 'earn', subtype: 'deallocation', source: 'opt-in-rewards' }, 'optOut'],
  [{ type: 'transfer', subtype: 'futuresfromspot' }, 'spotToFutures'],
  [{ type: 'withdrawal', subtype: '' }, 'withdrawal'],
])('calls %o %s', (kind, label) => expect(getActivityLabel(kind)).toBe(label))

it('shows what came in or went out after its fee, and what that is worth', () => {
  open(
    {},
    store([
      record('A', { amount: '1.5', fee: '0.01' }),
      record('B', { type: 'withdrawal', amount: '-2', fee: '0.1' }),
      record('C', { asset: 'USD', amount: '100' }),
      record('D', { type: 'nobody-knows' as never }),
    ]),
  )
  const texts = screen.getByTestId('historyContent').textContent ?? ''
  expect(texts).toContain('+1.49000000 BTC$74,500.00 USD')
  expect(texts).toContain('-2.10000000 BTC-$105,000.00 USD')
  expect(texts).toMatch(/\+\$100\.00 USD(?!-?\$)/)
  expect(texts).toContain('Other activity')
})

it('loads the history of one asset, whatever the ledger held, shows nothing else, and limits no other', () => {
  const {
    dispatched,
    store: app,
    unmount,
  } = open(
    { assetId: 'ETH' },
    ledger.setLedgerAssetsFilter(['ETH']),
    store([record('A'), record('B', { asset: 'ETH.S', type: 'staking' }), record('C', { asset: 'ETH2.S' })]),
  )
  expect(loadsOf(dispatched).map(({ payload }) => payload.params)).toMatchObject([
    { type: 'all', asset: ['ETH'] },
  ])
  expect(screen.getByText('Reward')).toBeTruthy()
  expect(screen.getAllByText('Deposit')).toHaveLength(1)
  unmount()
  expect(app.getState().ledger.assetsFilter).toBeUndefined()
})

it('leaves the first load of all to its end, which tells whether the user is new', () => {
  const { dispatched, store: app } = open(
    { assetId: 'ETH' },
    ledger.fetchLedgerEntries({ isPullToRefresh: false }),
    addLoadingAction(ledger.fetchLedgerEntries.type),
  )
  expect(loadsOf(dispatched)).toHaveLength(0)
  act(() => void app.dispatch(store([])))
  expect(loadsOf(dispatched).map(({ payload }) => payload.params)).toMatchObject([{ asset: ['ETH'] }])
})

it('asks for what is new when it opens, and for all of each new filter', () => {
  const { dispatched, store: app } = open({}, store([record('A')]))
  expect(loadsOf(dispatched)).toHaveLength(1)
  expect(screen.getByText('Deposit')).toBeTruthy()
  act(() => void app.dispatch(ledger.setLedgerTypeFilter('trade')))
  // Those of the last filter would be taken for trades while these load, or when they can't be loaded.
  expect(screen.queryByText('Deposit')).toBeNull()
  act(() => void app.dispatch(ledger.setLedgerAssetsFilter(['XBT'])))
  expect(loadsOf(dispatched).map(({ payload }) => payload.params)).toMatchObject([
    { type: 'all', asset: [] },
    { type: 'trade', asset: [] },
    { type: 'trade', asset: ['XBT'] },
  ])
  // The choice has ended the load, though it changes nothing.
  act(() => void app.dispatch(ledger.setLedgerAssetsFilter(['XBT'])))
  expect(loadsOf(dispatched)).toHaveLength(4)
  expect(screen.getByRole('button', { name: 'Filters 2' })).toBeTruthy()
})

it('marks entries that could not be brought up to date', () => {
  const { dispatched, store: app } = open({}, store([record('A')]))
  act(() => void app.dispatch(markLoadingFailed(ledger.fetchLedgerEntries.type)))
  expect(screen.getByText('Deposit')).toBeTruthy()
  fireEvent.click(screen.getByRole('button', { name: 'Try again' }))
  expect(loadsOf(dispatched)).toHaveLength(2)
})

it('tells a failed load from an empty history, and tries again', async () => {
  const { dispatched, store: app } = open({})
  const load = ledger.fetchLedgerEntries.type
  act(() => void app.dispatch(markLoadingFailed(load)))
  fireEvent.click(await screen.findByRole('button', { name: 'Try again' }))
  expect(loadsOf(dispatched)).toHaveLength(2)
  act(() => void app.dispatch(markLoadingDone(load)))
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull()
})

it('offers more of the futures log only below a page that is there, and filters it behind the panel', async () => {
  const { dispatched, store: app } = open({ defaultTab: 'futures' }, setFuturesSignedIn(true))
  expect(loadsOf(dispatched, typeOf(futures.fetchFuturesAccountLog))).toHaveLength(1)
  expect(screen.queryByText('Load more')).toBeNull()
  const entry = {
    id: 1,
    asset: 'xbt',
    info: 'cross-exchange transfer',
    old_balance: 0.3,
    new_balance: 0.1,
    date: new Date().toISOString(),
  }
  const odd = { ...entry, id: 2, info: 'new kind' }
  act(() => void app.dispatch(futures.setFuturesAccountLog([entry, odd], '*', false)))
  expect(screen.getByText('Other activity')).toBeTruthy()
  expect(screen.getByText('Transfer to spot')).toBeTruthy()
  expect(screen.getByTestId('historyContent').textContent).toContain('-0.20000000 BTC')
  expect(screen.getByText('Load more')).toBeTruthy()
  act(() => navigationService.navigate(Routes.PortfolioHistoryFuturesFilters))
  act(() => void app.dispatch(futures.setFuturesHistoryTypeFilter('settlement')))
  expect(loadsOf(dispatched, typeOf(futures.fetchFuturesAccountLog))).toHaveLength(2)
})

it('tells of a next page that has failed', () => {
  const { store: app } = open({}, store([record('A')], { isLastPageFull: true, total: 2 }))
  fireEvent.click(screen.getByText('Load more'))
  act(() => void app.dispatch(markLoadingFailed(ledger.fetchMoreLedgerEntries.type)))
  expect(screen.getByText(/^We couldn’t load/)).toBeTruthy()
})

it('closes with the session, and leaves who is signed out on the first page of the balances', () => {
  const { store: app } = renderScreen(BalancesStackComponent, ...SIGNED_IN)
  act(() => navigationService.navigate(Routes.PortfolioHistory))
  expect(getCurrentRoute()?.name).toBe(Routes.PortfolioHistory)
  act(() => void app.dispatch(setAuthenticated(false)))
  expect(getCurrentRoute()?.name).toBe(Routes.Balances)
})

it('turns from the futures log to what a link to the open history names', () => {
  const place = { screen: PortfolioHistoryScreen, name: Routes.PortfolioHistory }
  const { store: app } = renderScreen({ ...place, params: { defaultTab: 'futures' } }, ...SIGNED_IN)
  act(() => navigationService.navigate(place.name, { assetId: 'XBT', defaultTab: 'spot' }))
  act(() => void app.dispatch(store([record('A')])))
  expect(screen.getByText('Deposit')).toBeTruthy()
})

it('leaves the ledger to a link that opens over the history of an asset', () => {
  const place = { screen: PortfolioHistoryScreen, name: Routes.PortfolioHistory }
  const { store: app, dispatched } = renderScreen({ ...place, params: { assetId: 'XBT' } }, ...SIGNED_IN)
  act(() => navigationService.navigate(Routes.DeepLinkLedgerEntryDetail, { refId: 'ref-A' }))
  act(() => void app.dispatch(ledger.fetchLedgerEntries({ isPullToRefresh: false })))
  expect(loadsOf(dispatched)).toHaveLength(2)
  act(() => navigationService.navigate(place.name, { assetId: 'XBT' }))
  expect(loadsOf(dispatched)).toHaveLength(3)
})

it.each([
  ['limits the history to the assets that are chosen when the screen closes', () => {}, ['USD', 'XBT']],
  ['limits nothing for the next user when the end of a session closes the screen', changeSession, ['USD']],
])('%s', (_, endSession, expected) => {
  const { store: app, unmount } = renderScreen(
    PortfolioHistoryFiltersAsset,
    ...SIGNED_IN,
    setGeorestrictedPairNames(['XBTUSD']),
    ledger.setLedgerAssetsFilter(['USD']),
  )
  fireEvent.change(screen.getByPlaceholderText('Search assets'), { target: { value: 'btc' } })
  fireEvent.click(screen.getByText('Bitcoin'))
  expect(app.getState().ledger.assetsFilter).toEqual(['USD'])
  act(endSession)
  unmount()
  expect(app.getState().ledger.assetsFilter).toEqual(expected)
})

it('shows a booked entry while nobody knows where the transfers stand, and then what has become of it', () => {
  const { store: app } = renderScreen(
    {
      screen: PortfolioAssetLedgerEntryDetailContainer,
      params: { assetId: 'XBT', ledgerId: 'A', type: 'deposit' },
    },
    ...SIGNED_IN,
    store([record('A')]),
  )
  expect(screen.getByText('ref-A')).toBeTruthy()
  const deposit = { reference_id: 'ref-A', asset: 'XBT', amount: '1', created_time: 1_700_000_000 }
  act(() => void app.dispatch(setDepositStatuses([{ ...deposit, status: 'Failure' }])))
  expect(screen.getByText('Failed')).toBeTruthy()
})

it('tells the balance after a transfer once the history has it, also when that is a debt', () => {
  const sent = record('T', {
    ref_id: 'T',
    type: 'transfer',
    subtype: 'spottofutures',
    time: Date.now() / 1000,
    balance: '',
  })
  const { store: app } = renderScreen(
    {
      screen: PortfolioAssetLedgerEntryDetailContainer,
      params: { assetId: 'XBT', ledgerId: 'T', type: 'transfer' },
    },
    ...SIGNED_IN,
    transferSent({ record: sent, balanceBefore: 3 }),
  )
  expect(screen.getByText('Reference ID')).toBeTruthy()
  expect(screen.queryByText('Balance after')).toBeNull()
  act(() => void app.dispatch(store([{ ...sent, id: 'L', balance: '-2' }])))
  expect(screen.getByText('Balance after')).toBeTruthy()
})

it.each([
  ['opens the entry of a link over the history', 'ref-A', Routes.LedgerEntryDetail],
  ['stays nowhere for a link that names no entry of this account, and says so', 'ref-Z', undefined],
])('%s', async (_, refId, route) => {
  const tell = vi.spyOn(ToastService, 'show').mockReturnValue()
  const load = ledger.fetchLedgerEntries.type
  const { store: app, dispatched } = renderScreen(
    { screen: DeepLinkLedgerEntryDetail, params: { refId } },
    ...SIGNED_IN,
    addLoadingAction(load),
  )
  // The load of somebody else says nothing about the link.
  expect(loadsOf(dispatched)).toHaveLength(0)
  act(() => void app.dispatch(removeLoadingAction(load)))
  expect(loadsOf(dispatched)).toHaveLength(1)
  const before = getCurrentRoute()?.name
  act(() => void app.dispatch(addLoadingAction(load)))
  act(() => void app.dispatch(store([record('A')])))
  expect(getCurrentRoute()?.name).toBe(before)
  act(() => void app.dispatch(removeLoadingAction(load)))
  await waitFor(() => expect(getCurrentRoute()?.name).toBe(route ?? before))
  expect(tell).toHaveBeenCalledTimes(route ? 0 : 1)
})

it('tells that a deposit under way is not the whole history while that loads', () => {
  const deposit = { reference_id: 'D', asset: 'XBT', amount: '1', created_time: 1_700_000_000 }
  const { store: app } = open({}, setDepositStatuses([{ ...deposit, status: 'Pending' }]))
  const isLoading = () => !!screen.queryByText('Load more')
  act(() => void app.dispatch(addLoadingAction(ledger.fetchLedgerEntries.type)))
  expect([screen.queryAllByText('Deposit').length, isLoading()]).toEqual([1, true])
  act(() => void app.dispatch(store([])))
  act(() => void app.dispatch(removeLoadingAction(ledger.fetchLedgerEntries.type)))
  expect([screen.queryAllByText('Deposit').length, isLoading()]).toEqual([1, false])
})

it('follows a deposit that is under way, and loads the ledger once it has arrived', async () => {
  vi.useFakeTimers()
  const deposit = { reference_id: 'D', asset: 'XBT', amount: '1', created_time: 1_700_000_000 }
  const { store: app, dispatched } = open({}, setDepositStatuses([{ ...deposit, status: 'Pending' }]))
  const count = () => [loadDepositStatuses.type, undefined].map(type => loadsOf(dispatched, type).length)
  const [statuses = 0, ledgers = 0] = count()
  await act(() => vi.advanceTimersByTimeAsync(20_000))
  expect(count()).toEqual([statuses + 2, ledgers])
  await act(async () => void app.dispatch(setDepositStatuses([{ ...deposit, status: 'Success' }])))
  await act(() => vi.advanceTimersByTimeAsync(20_000))
  expect(count()).toEqual([statuses + 2, ledgers + 1])
  const hold = (balance: string) =>
    BalancesActions.store({ XBT: { asset: 'XBT', balance, has_history: true } }, {})
  await act(async () => void app.dispatch(hold('1')))
  await act(async () => void app.dispatch(hold('2')))
  expect(count()[0]).toBe(statuses + 3)
  vi.useRealTimers()
})

it('goes on following a transfer for the history behind while its details are open', async () => {
  vi.useFakeTimers()
  const deposit = { reference_id: 'D', asset: 'XBT', amount: '1', created_time: 1_700_000_000 }
  const { dispatched, store: app } = renderScreen(
    {
      screen: PortfolioAssetLedgerEntryDetailContainer,
      params: { assetId: 'XBT', ledgerId: 'D', type: 'deposit' },
    },
    ...SIGNED_IN,
    setDepositStatuses([{ ...deposit, status: 'Pending' }]),
    ledger.setLedgerTypeFilter('deposit'),
  )
  await act(() => vi.advanceTimersByTimeAsync(20_000))
  expect(loadsOf(dispatched, loadDepositStatuses.type)).toHaveLength(2)
  await act(async () => void app.dispatch(setDepositStatuses([{ ...deposit, status: 'Success' }])))
  expect(loadsOf(dispatched).map(({ payload }) => payload.params)).toMatchObject([{ type: 'deposit' }])
  vi.useRealTimers()
})

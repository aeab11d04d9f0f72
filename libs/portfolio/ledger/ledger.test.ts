import { expect, it, vi } from 'vitest'
import { BalancesActions } from '@veltra/api/apiSlice'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import { getLoading, markLoadingFailed } from '@veltra/framework/loading'
import { startStore } from '@veltra/testing/startStore'
import * as actions from './actions'
import { createLedgerEffects } from './effects'
import { transformEarnPendingAllocationToLedgerEntries } from './entries'
import * as selectors from './selectors'

const PAGE = selectors.MAX_RESULTS_PER_PAGE

const createRecord = (time: number) =>
  ({ id: `L${time}`, ref_id: `R${time}`, time, type: 'trade', asset: 'XBT', amount: '1' }) as LedgerRecord
/** Newest first, as the exchange gives them. */
const createPage = (newest: number, size: number) =>
  Array.from({ length: size }, (_, index) => createRecord(newest - index))

const setUp = () => {
  const getLedgers = vi.fn<Parameters<typeof createLedgerEffects>[0]>()
  const { store } = startStore(createLedgerEffects(getLedgers))
  const load = async (
    action: Parameters<typeof store.dispatch>[0],
    result: LedgerRecord[],
    total?: number,
  ) => {
    getLedgers.mockResolvedValueOnce({ result, total })
    store.dispatch(action)
    await vi.waitFor(() => expect(store.getState().loading[action.type]?.running).toBe(0))
    return getLedgers.mock.lastCall?.[0]
  }
  const read = <Result>(selector: (state: ReturnType<typeof store.getState>) => Result) =>
    selector(store.getState())
  return {
    store,
    load,
    read,
    getLedgers,
    countEntries: () => Object.keys(read(selectors.ledgerEntriesSelector)).length,
  }
}

const FIRST_PAGE = actions.fetchLedgerEntries({ isPullToRefresh: false })
const REFRESH = actions.fetchLedgerEntries({ isPullToRefresh: true })
const MORE = actions.fetchMoreLedgerEntries({ type: 'all', asset: [] })

it('goes back page by page, without gaps or repetitions', async () => {
  const { load, read, countEntries } = setUp()
  expect(read(selectors.hasLedgersEntriesSelector)).toBeNull()
  await load(FIRST_PAGE, createPage(1000, PAGE), PAGE + 3)
  expect(read(selectors.hasMoreLedgerEntriesSelector)).toBe(true)
  expect(await load(MORE, createPage(1001 - PAGE, 4))).toMatchObject({
    end: String(1001 - PAGE),
    limit: PAGE,
  })
  expect(countEntries()).toBe(PAGE + 3)
  expect(read(selectors.hasMoreLedgerEntriesSelector)).toBe(false)
  expect(read(selectors.hasLedgersEntriesSelector)).toBe(true)
})

it('asks only for what can be new when the user pulls, late entries too, unless there may be a gap', async () => {
  const { load, countEntries } = setUp()
  expect(await load(REFRESH, createPage(100, 3))).toMatchObject({ start: undefined })
  expect(await load(REFRESH, createPage(102, 2))).toMatchObject({ start: '40' })
  expect(countEntries()).toBe(5)
  await load(REFRESH, createPage(500, PAGE))
  expect(countEntries()).toBe(PAGE)
})

it('still offers older entries after the user has pulled, and no longer says that they have failed', async () => {
  const { store, load, read } = setUp()
  await load(FIRST_PAGE, createPage(1000, PAGE), 2 * PAGE)
  store.dispatch(markLoadingFailed(MORE.type))
  expect(await load(REFRESH, createPage(1002, 2), 2 * PAGE + 2)).toMatchObject({ start: '940' })
  expect(getLoading(store.getState(), MORE.type).hasFailed).toBe(false)
  expect(read(selectors.hasMoreLedgerEntriesSelector)).toBe(true)
  expect(await load(MORE, [])).toMatchObject({ end: String(1001 - PAGE) })
})

it('asks for all that a filter means, and remembers what the user chose', async () => {
  const { store, load, read } = setUp()
  const staked = { asset: 'ETH.S', balance: '1', has_history: true }
  store.dispatch(BalancesActions.store({}, { 'ETH.S': staked, 'DOT.S': { ...staked, asset: 'DOT.S' } }))
  const asset = ['ETH']
  const params = { type: 'staking', asset }
  const query = await load(actions.fetchLedgerEntries({ isPullToRefresh: false, params }), [])
  expect(query).toMatchObject({ type: ['earn', 'staking', 'reward'], asset: ['ETH', 'ETH.S'] })
  // A list that looks new would be loaded again without end.
  expect(read(selectors.ledgerEntriesAssetFilterSelector)).toBe(asset)
  expect(read(selectors.ledgerFilterCountSelector)).toBe(2)
  expect(selectors.ledgerFilterCountSelector(store.getState(), { assetId: 'ETH' })).toBe(1)
  expect(read(selectors.hasLedgersEntriesSelector)).toBeNull()

  await load(FIRST_PAGE, [])
  expect(read(selectors.ledgerEntriesHasFiltersSelector)).toBe(false)
  expect(read(selectors.hasLedgersEntriesSelector)).toBe(false)
})

it.each([
  ['another filter', actions.setLedgerTypeFilter('trade')],
  ['another list', actions.fetchLedgerEntries({ isPullToRefresh: true, params: { asset: ['ETH'] } })],
  ['the end of its page', actions.clearAllLedgerEntries()],
])('drops the entries and what is still on its way with %s', async (_, change) => {
  const { store, load, getLedgers, countEntries } = setUp()
  await load(FIRST_PAGE, createPage(1000, PAGE), 2 * PAGE)
  const answers: ((page: { result: LedgerRecord[] }) => void)[] = []
  getLedgers.mockImplementation(() => new Promise(resolve => answers.push(resolve)))
  store.dispatch(MORE)
  store.dispatch(FIRST_PAGE)
  store.dispatch(change)
  expect(countEntries()).toBe(0)
  for (const answer of answers.slice(0, 2)) answer({ result: createPage(900, PAGE) })
  await new Promise(resolve => setTimeout(resolve))
  expect(countEntries()).toBe(0)
})

it('lists what is on its way into a strategy or out of it', () => {
  const allocation = { strategy_id: 'S', native_asset: 'DOT' }
  const moving = (...amounts: string[]) => ({
    native: '0',
    allocations: amounts.map(native => ({ native, expires: '2030-01-02T00:00:00Z' })),
  })
  const describe = (amount_allocated: object) =>
    transformEarnPendingAllocationToLedgerEntries({ ...allocation, amount_allocated }).map(
      ({ id, amount, status }) => `${id} ${amount} ${status}`,
    )
  expect(describe({ bonding: moving('1', '2'), unbonding: moving('3') })).toEqual([
    'bonding-S-0 1 Bonding',
    'bonding-S-1 2 Bonding',
    'unbonding-S-0 3 Unbonding',
  ])
  expect(describe({ pending: { native: '4' }, bonding: moving('1') })).toEqual(['pending-S 4 Pending'])
})

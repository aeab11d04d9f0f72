import { keyBy } from 'es-toolkit/array'
import { merge, type Observable } from 'rxjs'
import { getLedgersInfo } from '@veltra/api/operations/ledgers'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import type { Envelope } from '@veltra/api/reply'
import type { Action } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { loadingActionSelector, markLoadingDone } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { stakingAndParachainAssetsForAssetsSelector } from '../balances/variants'
import {
  clearAllLedgerEntries,
  fetchLedgerEntries,
  fetchMoreLedgerEntries,
  removeLedgerAssetFilter,
  setLedgerAssetsFilter,
  setLedgerTypeFilter,
  storeLedgerEntries,
  type LedgerFilters,
  type LedgerPage,
  type LedgerRecords,
} from './actions'
import {
  ledgerEntriesLatestTimeSelector,
  ledgerEntriesOldestTimeSelector,
  ledgerEntriesSelector,
  ledgerEntriesTotalSelector,
  MAX_RESULTS_PER_PAGE,
} from './selectors'

/** What the user has staked of an asset belongs to it. */
const includeStakingAssets = (assets: LedgerFilters['asset'], state: RootState) =>
  assets?.length ? [...assets, ...stakingAndParachainAssetsForAssetsSelector(state, { assets })] : assets

const EARNING = ['earn', 'staking', 'reward']
const TYPES_OF_FILTER: Readonly<Record<string, readonly string[] | undefined>> = {
  nft: ['nfttrade', 'nftcreatorfee'],
  earn: EARNING,
  staking: EARNING,
}
const expandLedgerType = (type = '') => TYPES_OF_FILTER[type] ?? (type || undefined)

const createQuery = <Params extends LedgerFilters>(params: Params, state: RootState) => ({
  ...params,
  asset: includeStakingAssets(params.asset, state),
  type: expandLedgerType(params.type),
  limit: MAX_RESULTS_PER_PAGE,
})

/** An entry can come into the list after a newer one. */
const LONGEST_LAG_IN_SECONDS = 60

/** A cursor is left out while nothing is held. */
const toCursor = (time?: number) => (time === undefined ? undefined : String(time))

const findOldestAndLatestTimesOfLedgerItems = (entries: LedgerRecords) => {
  const times = Object.values(entries).map(({ time }) => Number(time))
  if (times.length === 0) return {}
  return {
    latestTime: times.reduce((a, b) => Math.max(a, b)),
    oldestTime: times.reduce((a, b) => Math.min(a, b)),
  }
}

const store = (entries: LedgerRecords, page: Pick<LedgerPage, 'total' | 'isLastPageFull'>) =>
  storeLedgerEntries({ entries, ...findOldestAndLatestTimesOfLedgerItems(entries), ...page })

type Query = NonNullable<Parameters<typeof getLedgersInfo>[0]>['query']
type GetLedgers = (query: Query) => Promise<Envelope<readonly LedgerRecord[]>>

/** An answer must not get into a list that has been left, or has other filters since. */
const becomesOther = (action$: Observable<Action>) =>
  action$.pipe(
    ofType(
      clearAllLedgerEntries.type,
      setLedgerTypeFilter.type,
      setLedgerAssetsFilter.type,
      removeLedgerAssetFilter.type,
    ),
  )

export const createLedgerEffects = (getLedgers: GetLedgers): readonly Effect[] => [
  createLoadingStateEpic(
    fetchLedgerEntries,
    ({ payload: { isPullToRefresh, params = {} } }, state) => {
      const latest = ledgerEntriesLatestTimeSelector(state)
      const start = isPullToRefresh ? toCursor(latest && latest - LONGEST_LAG_IN_SECONDS) : undefined
      return getLedgers({ ...createQuery(params, state), start })
    },
    ({ result, total }, { payload: { isPullToRefresh } }, state) => {
      const page = keyBy(result, ({ id }) => id)
      const isFull = result.length >= MAX_RESULTS_PER_PAGE
      const held = ledgerEntriesSelector(state)
      // Between a full page and the held entries there may be others, which no later page would bring.
      const isAddition = isPullToRefresh && !isFull && Object.keys(held).length > 0
      return [
        isAddition
          ? store({ ...held, ...page }, { total, isLastPageFull: state.ledger.isLastPageFull })
          : store(page, { total, isLastPageFull: isFull }),
        // One that has failed before was of another list, or of an earlier visit.
        markLoadingDone(fetchMoreLedgerEntries.type),
      ]
    },
    { cancelStream: becomesOther },
  ),
  createLoadingStateEpic(
    fetchMoreLedgerEntries,
    ({ payload: { params } }, state) => {
      const end = toCursor(ledgerEntriesOldestTimeSelector(state))
      return getLedgers({ ...createQuery(params, state), end })
    },
    ({ result, total }, _action, state) =>
      store(
        { ...ledgerEntriesSelector(state), ...keyBy(result, ({ id }) => id) },
        {
          total: total ?? ledgerEntriesTotalSelector(state),
          isLastPageFull: result.length >= MAX_RESULTS_PER_PAGE,
        },
      ),
    {
      // Those that come then may begin the list anew.
      filter: (_action, state) => !loadingActionSelector(state, fetchLedgerEntries.type),
      cancelStream: action$ => merge(becomesOther(action$), action$.pipe(ofType(fetchLedgerEntries.type))),
    },
  ),
]

export const ledgerEffects = createLedgerEffects(async query => (await getLedgersInfo({ query })).data)

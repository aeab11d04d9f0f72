import { keyBy } from 'es-toolkit/array'
import { getLedgersInfo } from '@veltra/api/operations/ledgers'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import type { Envelope } from '@veltra/api/reply'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { stakingAndParachainAssetsForAssetsSelector } from '../balances/variants'
import {
  clearAllLedgerEntries,
  fetchLedgerEntries,
  fetchMoreLedgerEntries,
  storeLedgerEntries,
  type LedgerFilters,
  type LedgerRecords,
} from './actions'
import {
  hasMoreLedgerEntriesSelector,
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

type Query = NonNullable<Parameters<typeof getLedgersInfo>[0]>['query']
type GetLedgers = (query: Query) => Promise<Envelope<readonly LedgerRecord[]>>

export const createLedgerEffects = (getLedgers: GetLedgers): readonly Effect[] => [
  createLoadingStateEpic(
    fetchLedgerEntries,
    ({ payload: { isPullToRefresh, params = {} } }, state) => {
      // Only whole pages tell that others follow, so a few new entries must not be added to them.
      const isAddition = isPullToRefresh && !hasMoreLedgerEntriesSelector(state)
      const start = isAddition ? toCursor(ledgerEntriesLatestTimeSelector(state)) : undefined
      return getLedgers({ ...createQuery(params, state), start })
    },
    ({ result, total }, { payload: { isPullToRefresh, params } }, state) => {
      const page = keyBy(result, ({ id }) => id)
      // Between a full page and the held entries there may be others, which no later page would bring.
      const isAdjacent = isPullToRefresh && result.length < MAX_RESULTS_PER_PAGE
      const entries = isAdjacent ? { ...ledgerEntriesSelector(state), ...page } : page
      return storeLedgerEntries({
        entries,
        ...findOldestAndLatestTimesOfLedgerItems(entries),
        total,
        assetsFilter: params?.asset,
        typeFilter: params?.type,
      })
    },
  ),
  createLoadingStateEpic(
    fetchMoreLedgerEntries,
    ({ payload: { params } }, state) => {
      const end = toCursor(ledgerEntriesOldestTimeSelector(state))
      return getLedgers({ ...createQuery(params, state), end })
    },
    ({ result, total }, _action, state) => {
      const entries = { ...ledgerEntriesSelector(state), ...keyBy(result, ({ id }) => id) }
      return storeLedgerEntries({
        entries,
        ...findOldestAndLatestTimesOfLedgerItems(entries),
        total: total ?? ledgerEntriesTotalSelector(state),
      })
    },
    // A page of the list before must not get into a new one.
    { cancelStream: action$ => action$.pipe(ofType(fetchLedgerEntries.type, clearAllLedgerEntries.type)) },
  ),
]

export const ledgerEffects = createLedgerEffects(async query => (await getLedgersInfo({ query })).data)

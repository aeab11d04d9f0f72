import { groupBy, merge, mergeMap, type SchedulerLike } from 'rxjs'
import { getApiErrorCode } from '@veltra/api/errorCodes/getApiErrorCode'
import type { BalanceHistory, BalanceHistoryQuery } from '@veltra/api/operations/accountRecords'
import { getHistoricalAccountBalances } from '@veltra/api/operations/account'
import { filterSignOutAction } from '@veltra/authentication/auth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { createExponentialBackoffRetryTimer } from '@veltra/framework/retryTimer'
import type { RootState } from '@veltra/framework/state'
import { accountProfileSelector } from '@veltra/user-account/identity'
import * as actions from './actions'
import type { HistoricalBalances, HistoryRequest } from './actions'
import { getChartKey, getChartKind } from './categories'
import { getStartEpochForRange } from './ranges'

const ALL_CATEGORIES = ['spot', 'staking', 'earn-locked', 'earn-liquid']
const ASSET_CATEGORIES = ['spot', 'staking']
const RESOLUTION = { usual: 1, all: 2 }

const createQuery = (request: HistoryRequest, state: RootState): BalanceHistoryQuery => {
  const { intervalKey, asset, selectedAssetCategory, selectedAccountPnlTypes, quote } = request
  const createdAt = Math.trunc(Number(accountProfileSelector(state)?.created_time ?? 0))
  return {
    start_date: String(getStartEpochForRange(intervalKey, createdAt)),
    selected_asset_categories: selectedAssetCategory ?? ALL_CATEGORIES,
    selected_assets: asset
      ? (selectedAssetCategory ?? ASSET_CATEGORIES).map(category => ({ name: asset, category }))
      : undefined,
    selected_account_pnl_types: selectedAccountPnlTypes,
    quote,
    resolution: intervalKey === 'ALL' ? RESOLUTION.all : RESOLUTION.usual,
  }
}

const SET_SERIES = {
  all: actions.setHistoricalBalances,
  spot: actions.setHistoricalBalancesSpot,
  staking: actions.setHistoricalBalancesStaking,
  futures: actions.setHistoricalBalancesFutures,
}

const toContext = ({ asset, assetCategory }: Partial<HistoryRequest>) => ({ assetName: asset, assetCategory })

const store = (request: HistoryRequest, series: HistoricalBalances) => {
  const kind = getChartKind(toContext(request))
  if (kind !== 'asset') return SET_SERIES[kind](series)
  return actions.setHistoricalBalancesAsset(request.asset!, request.intervalKey, series)
}

type GetHistory = (query: BalanceHistoryQuery) => Promise<BalanceHistory>

/** Of the loads for one chart only the newest counts: an answer to an earlier one would show another range. */
export const createHistoricalBalancesEffects = (
  getHistory: GetHistory,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  const loadSeries$ = createLoadingStateEpic(
    actions.loadHistoricalBalances,
    ({ payload }, state) => getHistory(createQuery(payload, state)),
    (history, { payload }) => [
      store(payload, { ...history, quote: payload.quote, intervalKey: payload.intervalKey }),
      actions.setHistoricalBalancesError(getChartKey(toContext(payload))),
    ],
    {
      timeout: 30_000,
      retries: Infinity,
      retryDelay: createExponentialBackoffRetryTimer({ base: 2, startingDelay: 2000, maxDelay: 30_000 }),
      onEachError: (error, { payload }) =>
        actions.setHistoricalBalancesError(getChartKey(toContext(payload)), getApiErrorCode(error)),
      // An answer after the page of an asset is left would choose its range for the next visit.
      cancelStream: action$ =>
        merge(filterSignOutAction(action$), action$.pipe(ofType(actions.clearPortfolioAssetData))),
      scheduler,
    },
  )
  const loadHistoricalBalances$: Effect = (action$, state$) =>
    action$.pipe(
      ofType<typeof actions.loadHistoricalBalances | typeof actions.clearPortfolioAssetData>(
        actions.loadHistoricalBalances,
        actions.clearPortfolioAssetData,
      ),
      groupBy(({ payload }) => getChartKey(toContext(payload))),
      mergeMap(chart$ => loadSeries$(merge(chart$, filterSignOutAction(action$)), state$)),
    )
  return [loadHistoricalBalances$]
}

export const historicalBalancesEffects = createHistoricalBalancesEffects(
  async query => (await getHistoricalAccountBalances({ query })).data.result,
)

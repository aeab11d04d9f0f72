import { omit } from 'es-toolkit/object'
import type { ApiErrorCode } from '@veltra/api/errorCodes/ApiErrorCode'
import { logout, logoutAll, setAuthenticated } from '@veltra/authentication/authActions'
import { createReducer } from '@veltra/framework/createReducer'
import * as actions from './actions'
import { getChartKey } from './categories'
import { DEFAULT_INTERVAL, type IntervalKey } from './ranges'

type Series = actions.HistoricalBalances | undefined

export interface HistoricalBalancesState {
  readonly historicalBalances?: Series
  readonly historicalBalancesSpot?: Series
  readonly historicalBalancesStaking?: Series
  readonly historicalBalancesFutures?: Series
  /** By the name of the asset. */
  readonly historicalBalancesAsset: Readonly<
    Record<string, { readonly data?: Series; readonly intervalKey: IntervalKey }>
  >
  readonly selectedIntervalKey: IntervalKey
  readonly spotSelectedIntervalKey: IntervalKey
  readonly stakingSelectedIntervalKey: IntervalKey
  readonly futuresSelectedIntervalKey: IntervalKey
  /** By chart. A load that has failed is repeated, but nobody waits for it any more. */
  readonly loads: Readonly<Record<string, { readonly isLoading: boolean; readonly error?: ApiErrorCode }>>
}

declare module '@veltra/framework/state' {
  interface RootState {
    historicalBalances: HistoricalBalancesState
  }
}

const INITIAL_STATE: HistoricalBalancesState = Object.freeze({
  historicalBalancesAsset: Object.freeze({}),
  selectedIntervalKey: DEFAULT_INTERVAL,
  spotSelectedIntervalKey: DEFAULT_INTERVAL,
  stakingSelectedIntervalKey: DEFAULT_INTERVAL,
  futuresSelectedIntervalKey: DEFAULT_INTERVAL,
  loads: Object.freeze({}),
})

const setAsset = (
  state: HistoricalBalancesState,
  asset: string,
  record: HistoricalBalancesState['historicalBalancesAsset'][string],
) => ({ ...state, historicalBalancesAsset: { ...state.historicalBalancesAsset, [asset]: record } })

export const historicalBalancesReducer = createReducer(INITIAL_STATE, on => [
  on(actions.setHistoricalBalances, (state, { payload }) => ({
    ...state,
    historicalBalances: payload.historicalBalances,
  })),
  on(actions.setHistoricalBalancesSpot, (state, { payload }) => ({
    ...state,
    historicalBalancesSpot: payload.historicalBalances,
  })),
  on(actions.setHistoricalBalancesStaking, (state, { payload }) => ({
    ...state,
    historicalBalancesStaking: payload.historicalBalances,
  })),
  on(actions.setHistoricalBalancesFutures, (state, { payload }) => ({
    ...state,
    historicalBalancesFutures: payload.historicalBalances,
  })),
  on(actions.setHistoricalBalancesAsset, (state, { payload }) =>
    setAsset(state, payload.asset, { data: payload.historicalBalances, intervalKey: payload.intervalKey }),
  ),
  on(actions.loadHistoricalBalances, (state, { payload: { asset, assetCategory } }) => ({
    ...state,
    loads: { ...state.loads, [getChartKey({ assetName: asset, assetCategory })]: { isLoading: true } },
  })),
  on(actions.setHistoricalBalancesError, (state, { payload: { chart, error } }) => ({
    ...state,
    loads: { ...state.loads, [chart]: { isLoading: false, error } },
  })),

  on(actions.setPortfolioChartIntervalKey, (state, { payload }) => ({
    ...state,
    selectedIntervalKey: payload.intervalKey,
  })),
  on(actions.setPortfolioSpotChartIntervalKey, (state, { payload }) => ({
    ...state,
    spotSelectedIntervalKey: payload.intervalKey,
  })),
  on(actions.setPortfolioStakingChartIntervalKey, (state, { payload }) => ({
    ...state,
    stakingSelectedIntervalKey: payload.intervalKey,
  })),
  on(actions.setPortfolioFuturesChartIntervalKey, (state, { payload }) => ({
    ...state,
    futuresSelectedIntervalKey: payload.intervalKey,
  })),
  // The old series stays in view until the new one comes.
  on(actions.setPortfolioAssetChartIntervalKey, (state, { payload: { asset, intervalKey } }) =>
    setAsset(state, asset, { ...state.historicalBalancesAsset[asset], intervalKey }),
  ),
  on(actions.clearPortfolioAssetData, (state, { payload }) => ({
    ...state,
    historicalBalancesAsset: omit(state.historicalBalancesAsset, [payload.asset]),
    loads: omit(state.loads, [payload.asset]),
  })),

  on(setAuthenticated, (state, { payload }) => (payload.authenticated ? state : INITIAL_STATE)),
  on(logout, () => INITIAL_STATE),
  on(logoutAll, () => INITIAL_STATE),
])

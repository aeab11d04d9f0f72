/*
 * Keeps the futures venue's service health and its daily high and low summaries in the store. Two
 * actions write here: one replaces the status as a whole, the other merges a new high or low into
 * a summary that is already there. Readers find the result under the `futures` field that is
 * declared here on the root state.
 */
import { createAction } from '@veltra/framework/createAction'
import { createReducer } from '@veltra/framework/createReducer'
import type { RootState } from '@veltra/framework/state'
import type { OhlcSummary } from './assetPairDetails/state'
import type { FuturesStatus } from './futuresHealth'

export const setFuturesStatus = createAction('FUTURES/SET_STATUS', (status: FuturesStatus) => ({ status }))

/** Changes the day's high or low of a market whose day is known. */
export const updateFuturesMarket24hOhlcSummary = createAction(
  'FUTURES/UPDATE_24H_OHLC',
  (symbol: string, update: Pick<OhlcSummary, 'high' | 'low'>) => ({ symbol, update }),
)

export interface FuturesState {
  readonly status: FuturesStatus
  /** Of the last day, by symbol. */
  readonly ohlc24hSummary: Readonly<Record<string, OhlcSummary>>
}

declare module '@veltra/framework/state' {
  interface RootState {
    futures: FuturesState
  }
}

const INITIAL_STATE: FuturesState = {
  status: {
    auth: 'operational',
    chart: 'operational',
    trade: 'operational',
    tradeWebsocket: 'operational',
  },
  ohlc24hSummary: {},
}

export const futuresReducer = createReducer<FuturesState>(INITIAL_STATE, on => [
  on(setFuturesStatus, (state, { payload }) => ({ ...state, ...payload })),
  on(updateFuturesMarket24hOhlcSummary, (state, { payload: { symbol, update } }) => {
    const known = state.ohlc24hSummary[symbol]
    // An update alone never starts an entry: for an unknown symbol the same state object goes
    // back.
    if (!known) return state
    // Fields in the update replace the known ones; the rest of the day's summary stays.
    return { ...state, ohlc24hSummary: { ...state.ohlc24hSummary, [symbol]: { ...known, ...update } } }
  }),
])

export const futuresOhlc24hSummary = ({ futures }: RootState, { instrument }: { instrument: string }) =>
  futures.ohlc24hSummary[instrument]

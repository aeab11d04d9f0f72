import { omit } from 'es-toolkit/object'
import { createReducer } from '@veltra/framework/createReducer'
import * as actions from './actions'
import type { TimePeriod } from './timePeriods'

type ByPeriod<Value> = Readonly<Partial<Record<TimePeriod, Value>>>
type ByPair = Readonly<Record<string, number>>

/** What the pairs did over each period. */
export interface MarketsState {
  /** In US dollars. */
  readonly marketsVolume: ByPeriod<ByPair>
  /** When the volumes came, in milliseconds since the epoch. */
  readonly marketsVolumeDateCached: ByPeriod<number>
  /** Why the last request for a period failed. */
  readonly volumeError: ByPeriod<string>
  readonly assetPairsVolatility: ByPeriod<ByPair>
  readonly volatilityDateCached: ByPeriod<number>
  readonly volatilityError: ByPeriod<string>
}

declare module '@veltra/framework/state' {
  interface RootState {
    markets: MarketsState
  }
}

const INITIAL_STATE: MarketsState = Object.freeze({
  marketsVolume: {},
  marketsVolumeDateCached: {},
  volumeError: {},
  assetPairsVolatility: {},
  volatilityDateCached: {},
  volatilityError: {},
})

export const marketsReducer = createReducer<MarketsState>(INITIAL_STATE, on => [
  on(actions.storeVolumeData, (state, { payload: { assetPairs, period, updated } }) => ({
    ...state,
    marketsVolume: { ...state.marketsVolume, [period]: assetPairs },
    marketsVolumeDateCached: { ...state.marketsVolumeDateCached, [period]: updated },
    volumeError: omit(state.volumeError, [period]),
  })),
  on(actions.fetchVolumeError, (state, { payload: { period, error } }) => ({
    ...state,
    volumeError: { ...state.volumeError, [period]: error },
  })),
  on(actions.storeVolatility, (state, { payload: { assetPairs, period, updated } }) => ({
    ...state,
    assetPairsVolatility: { ...state.assetPairsVolatility, [period]: assetPairs },
    volatilityDateCached: { ...state.volatilityDateCached, [period]: updated },
    volatilityError: omit(state.volatilityError, [period]),
  })),
  on(actions.fetchVolatilityError, (state, { payload: { period, error } }) => ({
    ...state,
    volatilityError: { ...state.volatilityError, [period]: error },
  })),
])

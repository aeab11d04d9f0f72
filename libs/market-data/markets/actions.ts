import { createAction } from '@veltra/framework/createAction'
import type { TimePeriod } from './timePeriods'

/** Figures of a period by pair id. */
export interface PeriodFigures {
  assetPairs: Readonly<Record<string, number>>
  period: TimePeriod
  /** When they came, in milliseconds since the epoch. */
  updated: number
}

interface PeriodFailure {
  period: TimePeriod
  error: string
}

/** Asks for the volumes of a period, unless those that are there are still fresh. */
export const fetchVolume = createAction('MARKETS/FETCH_VOLUME', (period: TimePeriod) => ({ period }))
export const storeVolumeData = createAction('MARKETS/STORE_VOLUME_DATA', (volumes: PeriodFigures) => volumes)
export const fetchVolumeError = createAction(
  'MARKETS/FETCH_VOLUME_ERROR',
  (failure: PeriodFailure) => failure,
)

/** Asks for the volatilities of a period, unless those that are there are still fresh. */
export const fetchVolatility = createAction('MARKETS/FETCH_VOLATILITY', (period: TimePeriod) => ({ period }))
export const storeVolatility = createAction(
  'MARKETS/STORE_VOLATILITY',
  (volatilities: PeriodFigures) => volatilities,
)
export const fetchVolatilityError = createAction(
  'MARKETS/FETCH_VOLATILITY_ERROR',
  (failure: PeriodFailure) => failure,
)

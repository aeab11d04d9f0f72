import { minutes } from '@veltra/app-shared/utils/time'
import type { RootState } from '@veltra/framework/state'
import type { TimePeriod } from './timePeriods'

interface PeriodParams {
  period: TimePeriod
}

interface PairParams extends PeriodParams {
  /** A pair's id. */
  assetId: string
}

const MAX_AGE_IN_MS = minutes(15)

const staleDateOf = (updated?: number) => (updated === undefined ? null : updated + MAX_AGE_IN_MS)
// It reads the clock at every call, so nothing may remember what it said.
const isDue = (staleDate: number | null) => staleDate === null || staleDate < Date.now()

/** Up to and including this moment the volumes of a period are fresh. Null without any. */
export const marketsVolumeCacheStaleDateSelector = ({ markets }: RootState, { period }: PeriodParams) =>
  staleDateOf(markets.marketsVolumeDateCached[period])
export const marketsVolatilityCacheStaleDateSelector = ({ markets }: RootState, { period }: PeriodParams) =>
  staleDateOf(markets.volatilityDateCached[period])

export const shouldFetchMarketsVolumeSelector = (state: RootState, params: PeriodParams) =>
  isDue(marketsVolumeCacheStaleDateSelector(state, params))
export const shouldFetchMarketsVolatilitySelector = (state: RootState, params: PeriodParams) =>
  isDue(marketsVolatilityCacheStaleDateSelector(state, params))

/** What each pair traded over a period, in US dollars; null while that isn't known. */
export const marketVolumeForPeriodSelector = ({ markets }: RootState, { period }: PeriodParams) =>
  markets.marketsVolume[period] ?? null

/** A pair's volume in another currency, `price` being what a US dollar costs there. */
export const marketVolumeForPeriodInBaseCurrencySelector = (
  state: RootState,
  { period, price, assetId }: PairParams & { price?: number | null },
) => {
  const volume = marketVolumeForPeriodSelector(state, { period })?.[assetId]
  return price && volume !== undefined ? volume * price : null
}

export const marketVolatilitiesForPeriodSelector = ({ markets }: RootState, { period }: PeriodParams) =>
  markets.assetPairsVolatility[period]

/** "-" while no volatilities of the period are known, nothing for a pair that they leave out. */
export const marketVolatilityForPeriodSelector = (state: RootState, { assetId, period }: PairParams) => {
  const volatilities = marketVolatilitiesForPeriodSelector(state, { period })
  return volatilities ? volatilities[assetId] : '-'
}

/** Why a period's volumes, or its volatilities, could not be had. */
export const volumeErrorSelector = ({ markets }: RootState) => markets.volumeError
export const volatilityErrorSelector = ({ markets }: RootState) => markets.volatilityError

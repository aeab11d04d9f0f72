import { createSelector } from 'reselect'
import { getCommonAssetName } from '@veltra/api/assetNames'
import {
  futuresEnabledSelector,
  futuresTradingCountryRestrictionsSelector,
  futuresTradingEnabledSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { createAction } from '@veltra/framework/createAction'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { userCountrySelector } from '@veltra/user-account/identity'
import type { OhlcSummary } from './assetPairDetails/state'

/** What the market lists need to know of a futures market. */
export interface FuturesInstrument {
  readonly symbol: string
  /** The exchange's code of the base asset, and the quote: "XBT/USD". */
  readonly pair: string
  /** "Perp", or when the contract matures. */
  readonly marketDescription: string
}

export const isCountryIn = (countries: unknown, country: string) =>
  Array.isArray(countries) && countries.includes(country.toUpperCase())

/**
 * Whether the app has a part of futures. Until the flags have been loaded once, those have it who have an account at the
 * venue: what they hold there must show.
 */
const createOfferSelector = (flagSelector: (state: RootState) => unknown) => (state: RootState) =>
  featureFlagsHaveLoadedSelector(state) ? !!flagSelector(state) : !!state.futures.hasFuturesAccount

export const areFuturesOfferedSelector = createOfferSelector(futuresEnabledSelector)
export const isFuturesTradingOfferedSelector = createOfferSelector(futuresTradingEnabledSelector)

/** Whether futures are hidden from the user. */
export const isFuturesRestrictedSelector = (state: RootState) =>
  !areFuturesOfferedSelector(state) ||
  (featureFlagsHaveLoadedSelector(state) &&
    isCountryIn(futuresTradingCountryRestrictionsSelector(state), userCountrySelector(state)))

/** Without flags nobody knows yet, and no one is led away. */
export const areFuturesKnownRestrictedSelector = (state: RootState) =>
  featureFlagsHaveLoadedSelector(state) && isFuturesRestrictedSelector(state)

/** Whether the markets of the venue are loaded and offered. */
export const isFuturesFetchEnabledSelector = (state: RootState) => !isFuturesRestrictedSelector(state)

export const futuresErrorSelector = ({ futures }: RootState) => futures.errors

export const futuresInstrumentsSelector = ({ futures }: RootState) => futures.instruments
export const hasFuturesInstrumentsLoadedSelector = (state: RootState) =>
  futuresInstrumentsSelector(state) !== null

export const mapFuturesInstrumentsSelector = createSelector([futuresInstrumentsSelector], instruments =>
  Object.fromEntries((instruments ?? []).map(instrument => [instrument.symbol, instrument])),
)

export const isFuturesTickersReadySelector = ({ futures }: RootState) => futures.futuresTickersReady
export const areFuturesReadySelector = (state: RootState) =>
  hasFuturesInstrumentsLoadedSelector(state) && isFuturesTickersReadySelector(state)

const baseOf = ({ pair }: FuturesInstrument) => getCommonAssetName(pair.split('/')[0] ?? '')

/** The symbols of an asset's futures. */
export const assetPairsFuturesByAssetSelector = createCachedSelector(
  ({ assetId }: { assetId: string }) => assetId,
  ({ assetId }) =>
    createSelector([mapFuturesInstrumentsSelector], instruments =>
      Object.values(instruments)
        .filter(instrument => baseOf(instrument) === getCommonAssetName(assetId))
        .map(({ symbol }) => symbol),
    ),
)

export const futureInstrumentSelector = (state: RootState, { symbol }: { symbol?: string }) =>
  symbol ? mapFuturesInstrumentsSelector(state)[symbol] : undefined

/** In the words for spot markets. */
export const futuresInstrumentStatusSelector = (state: RootState, instrument: { symbol: string }) =>
  futureInstrumentSelector(state, instrument)?.postOnly ? 'post_only' : 'online'

/** Changes the day's high or low of a market whose day is known. */
export const updateFuturesMarket24hOhlcSummary = createAction(
  'FUTURES/UPDATE_24H_OHLC',
  (symbol: string, update: Pick<OhlcSummary, 'high' | 'low'>) => ({ symbol, update }),
)

export const futuresOhlc24hSummary = (
  { futures }: RootState,
  { instrument }: { instrument: string },
): OhlcSummary | undefined => futures.ohlc24hSummary[instrument]

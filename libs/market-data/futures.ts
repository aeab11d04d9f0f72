import { createSelector } from 'reselect'
import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState, Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'

/** What the market lists need to know of a futures market. */
export interface FuturesInstrument {
  readonly symbol: string
  /** Both common names: "BTC/USD". */
  readonly pair: string
  /** "Perp", or when the contract matures. */
  readonly marketDescription: string
}

export interface FuturesErrors {
  readonly websocket?: string
}

const NO_ERRORS: FuturesErrors = Object.freeze({})
export const futuresErrorSelector: Selector<FuturesErrors> = toCome(
  'What fails of the futures markets',
  () => NO_ERRORS,
)

const NO_INSTRUMENTS: Readonly<Record<string, FuturesInstrument>> = Object.freeze({})

export const isFuturesRestrictedSelector: Selector<boolean> = toCome(
  'Who may see futures markets',
  () => true,
)
export const hasFuturesInstrumentsLoadedSelector: Selector<boolean> = toCome(
  'The futures markets, loaded',
  () => false,
)
export const mapFuturesInstrumentsSelector: Selector<Readonly<Record<string, FuturesInstrument>>> = toCome(
  'The futures markets',
  () => NO_INSTRUMENTS,
)
export const isFuturesTickersReadySelector: Selector<boolean> = toCome(
  'The tickers of the futures markets, loaded',
  () => false,
)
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

export const futureInstrumentSelector = (state: RootState, { symbol }: { symbol: string }) =>
  mapFuturesInstrumentsSelector(state)[symbol]
/** The words are those of a spot market. */
export const futuresInstrumentStatusSelector = toCome(
  'The status of a futures market',
  (_state: RootState, _instrument: { symbol: string }) => 'online',
)

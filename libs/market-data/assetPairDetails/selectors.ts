import { createSelector } from 'reselect'
import { recentTradesSelector } from '@veltra/api/apiSlice/selectors'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { createCachedSelector } from '@veltra/framework/selectors'
import type { RootState } from '@veltra/framework/state'
import { pairsMapSelector } from '../assets/selectors'
import { assetPairIdFromProps } from '../parameters'
import {
  assetPairDetailsSelectedTimeFrameIdMapSelector,
  chartIndicatorsSelector,
  ohlc1wSummarySelector,
  ohlc24hSummarySelector,
} from './fields'
import { intervals, type TimeFrameId } from './intervals'
import { convertAssetPairIdToInstrument } from './marketKey'

interface MarketParams {
  base: string
  quote: string
  instrument?: string
}

interface PairParams {
  assetPairId: string
}

/** The route of a screen that shows one market. */
interface MarketRoute {
  route: { params: { baseSymbol: string; quoteSymbol: string } }
}

const DEFAULT_TIME_FRAME: TimeFrameId = '1D'
const VOLUME = 'Volume'

const isTimeFrameId = (id = ''): id is TimeFrameId => Object.hasOwn(intervals, id)

/** The time frame that the user last chose for a market's chart. */
export const assetPairDetailSelectedTimeFrameIdSelector = (
  state: RootState,
  { base, quote, instrument }: MarketParams,
) => {
  const market = convertAssetPairIdToInstrument(base + quote, !!instrument)
  const id = assetPairDetailsSelectedTimeFrameIdMapSelector(state)[market]
  return isTimeFrameId(id) ? id : DEFAULT_TIME_FRAME
}
export const selectedTimeFrameSelector = (state: RootState, market: MarketParams) =>
  intervals[assetPairDetailSelectedTimeFrameIdSelector(state, market)]

/** What a market's chart shows beside the price. The volume is always there. */
export const assetPairChatIndicatorsSelector = createCachedSelector(
  ({ assetPairId = '', instrument }: { assetPairId?: string; instrument?: string }) =>
    assetPairId && convertAssetPairIdToInstrument(assetPairId, !!instrument),
  ({ assetPairId = '', instrument }) =>
    createSelector(
      [state => chartIndicatorsSelector(state)[convertAssetPairIdToInstrument(assetPairId, !!instrument)]],
      (chosen = EMPTY_ARRAY): readonly string[] => {
        if (!assetPairId) return EMPTY_ARRAY
        return chosen.includes(VOLUME) ? chosen : [VOLUME, ...chosen]
      },
    ),
)

export const ohlc24hSummaryByAssetPairSelector = (state: RootState, { assetPairId }: PairParams) =>
  ohlc24hSummarySelector(state)[assetPairId]
export const ohlc1wSummaryByAssetPairSelector = (state: RootState, { assetPairId }: PairParams) =>
  ohlc1wSummarySelector(state)[assetPairId]

/** A market's newest trades. Here it is known by both codes with a slash: "XBT/USD". */
export const recentTradesByAssetPairSelector = (state: RootState, { assetPairId }: PairParams) =>
  recentTradesSelector(state)[assetPairId] ?? EMPTY_ARRAY

export const getBaseAndQuoteSymbolsFromNavigationSelector = createSelector(
  [
    (_state: RootState, { route }: MarketRoute) => route.params.baseSymbol,
    (_state: RootState, { route }: MarketRoute) => route.params.quoteSymbol,
  ],
  (base, quote) => ({ base, quote }),
)
export const getBaseAndQuoteFromNavigationSelector = getBaseAndQuoteSymbolsFromNavigationSelector

export const getAssetPairIdFromNavigationSelector = (state: RootState, { route }: MarketRoute) =>
  pairsMapSelector(state)[route.params.baseSymbol]?.[route.params.quoteSymbol]?.name

export const assetPairNameFromProps = assetPairIdFromProps

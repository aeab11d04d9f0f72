import type { Routes } from '@veltra/navigation/Routes'
import type { HomeTabId } from './homeFilters/filters'
import type { TimePeriod } from './markets/timePeriods'

/** A market by its exchange codes; with the symbol of a future it is that one. */
interface MarketParams {
  baseSymbol: string
  quoteSymbol: string
  instrument?: string
}

interface PairPanelParams {
  assetPairId: string
  base: string
  quote: string
  period: TimePeriod
}

interface SearchParams {
  /** Offers popular markets also to who has searched before. */
  forcePopularMarkets?: boolean
  /** The market that is picked goes into the form of a price alert. */
  isCreatingPriceAlert?: boolean
}

export interface FuturesMarketPanelParams {
  instrument: string
  base: string
  quote: string
}

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.AssetPairDetails]: MarketParams
    [Routes.AssetPairFullChart]: MarketParams
    [Routes.AssetPairActionSheet]: PairPanelParams
    [Routes.AssetPairActionSheetInModal]: PairPanelParams
    [Routes.FuturesMarketActionSheet]: FuturesMarketPanelParams
    [Routes.FuturesMarketActionSheetInModal]: FuturesMarketPanelParams
    [Routes.HomeFilterPanel]: { selectedTabId: HomeTabId }
    [Routes.MarketsSearch]: SearchParams | undefined
  }
}

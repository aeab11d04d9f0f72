import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/app-shared/assetNames'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import type { TimePeriod } from '@veltra/market-data/markets/timePeriods'
import { NO_INSTRUMENT } from '@veltra/navigation/Link'
import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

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

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.AssetPairDetails]: MarketParams
    [Routes.AssetPairFullChart]: MarketParams
    [Routes.AssetPairActionSheet]: PairPanelParams
    [Routes.AssetPairActionSheetInModal]: PairPanelParams
    [Routes.HomeFilterPanel]: { selectedTabId: HomeTabId }
    [Routes.MarketsSearch]: SearchParams | undefined
  }
}

/** Links name assets as users do, also in lower case. */
const parseSymbol = (symbol: string) => getInverseCommonAssetName(symbol.toUpperCase())

const getMarketAddress = ({ baseSymbol, quoteSymbol, instrument }: Record<string, unknown>) => {
  const pair = `${getCommonAssetName(String(baseSymbol))}/${getCommonAssetName(String(quoteSymbol))}`
  return instrument ? `goToPair/futures/${pair}/${String(instrument)}` : `goToPair/${pair}`
}

export const links: readonly Link[] = [
  // The screen itself reads which tab is meant.
  { path: 'goToMarkets/:tab?', to: Routes.MarketsNavigation, getAddress: () => '' },
  {
    path: 'goToPair/:baseSymbol/:quoteSymbol/:instrument',
    to: Routes.AssetPairDetails,
    parse: {
      baseSymbol: parseSymbol,
      quoteSymbol: parseSymbol,
      instrument: value => (value === NO_INSTRUMENT ? undefined : value),
    },
    getAddress: getMarketAddress,
  },
]

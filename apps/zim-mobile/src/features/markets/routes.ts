import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/app-shared/assetNames'
import { NO_INSTRUMENT } from '@veltra/navigation/Link'
import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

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

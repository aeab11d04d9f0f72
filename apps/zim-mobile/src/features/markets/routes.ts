import { getCommonAssetName, getInverseCommonAssetName } from '@veltra/api/assetNames'
import { link, NO_INSTRUMENT } from '@veltra/navigation/Link'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'

declare module '@veltra/navigation/RouteParams' {
  interface RouteParams {
    [Routes.MarketsNavigation]: { tab?: string } | undefined
  }
}

/** Links name assets as users do, also in lower case. */
const parseSymbol = (symbol: string) => getInverseCommonAssetName(symbol.toUpperCase())

const getMarketAddress = ({ baseSymbol, quoteSymbol, instrument }: ParamsOf<Routes.AssetPairDetails>) => {
  const pair = `${getCommonAssetName(baseSymbol)}/${getCommonAssetName(quoteSymbol)}`
  return instrument ? `goToPair/futures/${pair}/${instrument}` : `goToPair/${pair}`
}

export const links = [
  // The screen itself reads which tab is meant.
  link('goToMarkets/:tab?', Routes.MarketsNavigation, { getAddress: () => '' }),
  link('goToPair/:baseSymbol/:quoteSymbol/:instrument', Routes.AssetPairDetails, {
    parse: {
      baseSymbol: parseSymbol,
      quoteSymbol: parseSymbol,
      instrument: value => (value === NO_INSTRUMENT ? undefined : value),
    },
    getAddress: getMarketAddress,
  }),
]

import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { quoteSelector } from '@veltra/app-shared/appShared'
import { MarketListItem } from '@veltra/common-components/market-rows/MarketListItem'
import { MarketItemSkeleton } from '@veltra/common-components/market-rows/MarketItemSkeleton'
import { useConstCallback } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { BaseAndQuoteParser, type BaseAndQuote } from '@veltra/market-data/assets/identifiers'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion/hooks'
import { TIME_FRAME_TO_TIME_PERIOD } from '@veltra/market-data/markets/timePeriods'
import {
  GetAssetPairIdsOfAssetSortedByVolume,
  tickerSymbolsOfPairsOfAssetSelector,
} from '@veltra/market-data/pairs/pairsOfAsset'
import { useTickers } from '@veltra/market-data/tickers/hooks'
import { useMissingMarkets } from '../../home/hooks/useMarketsFailure'
import { renderEmptyState, renderFailure, renderLoading, ROW_SPACING } from '../components/cardRows'
import { useMarketParams } from '../hooks/useMarketParams'
import { useSectionRows, type SectionRow } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'

const MAX_MARKETS = 10

/** The staked asset has no markets of its own. */
const getMarketAsset = (base: string) => (base === 'ETH2.S' ? 'ETH' : base)

/** The asset's markets in which most is traded, that one first. The order follows the live volumes. */
const useBusiestMarkets = (assetId: string) => {
  const convertedPrice = useAssetValueConvertPrice(assetId, useSelector(quoteSelector))
  const tickerList = useParameterizedSelector(tickerSymbolsOfPairsOfAssetSelector, { assetId })
  const { tickers } = useTickers(tickerList, { subscribeTo: ['volume'] })
  const ids = useParameterizedSelector(GetAssetPairIdsOfAssetSortedByVolume, {
    tickers,
    convertedPrice,
    assetId,
  })
  // As a text, which stays the same while the order does.
  const busiest = ids.filter(Boolean).slice(0, MAX_MARKETS).join()
  return useMemo(() => (busiest ? busiest.split(',') : []), [busiest])
}

const renderMarket = (id: string, { base, quote }: BaseAndQuote): SectionRow => ({
  key: `assetPair-${id}`,
  content: (
    <MarketListItem
      {...ROW_SPACING}
      {...(base && quote ? { base, quote } : { instrument: id })}
      period={TIME_FRAME_TO_TIME_PERIOD['24H']}
    />
  ),
})

/** All markets of the asset that is traded here. */
export const AllPairs = (props: SectionProps) => {
  const { t } = useTranslation()
  const ids = useBusiestMarkets(getMarketAsset(useMarketParams().baseSymbol))
  const parse = useSelector(BaseAndQuoteParser)
  const { areMissing, hasFailed, retry } = useMissingMarkets()
  const load = useConstCallback(retry)
  const rows = useMemo(() => {
    if (ids.length > 0) return ids.map(id => renderMarket(id, parse(id)))
    if (areMissing && hasFailed) return [renderFailure(load)]
    if (areMissing) return renderLoading(MarketItemSkeleton, 'markets')
    return [renderEmptyState(t('MarketDetails.emptyState.allPairs'))]
  }, [t, ids, parse, areMissing, hasFailed, load])
  useSectionRows(props, rows)
  return null
}

/*
 * Connects the market named by the route with the depth chart. The route parameters go to an inner
 * component, which gets the data and the selected range from useDepth and the formatters from the
 * store, and hands them all to DepthChart as plain props.
 */
import { useSelector } from 'react-redux'
import { numberLocaleSelector } from '@veltra/app-shared/formatting/selectors'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter, AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import type { BookMarket } from '@veltra/market-data/orderBook/messages'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { DepthChart } from './DepthChart'
import { useDepth } from './useDepth'

/**
 * Apart from Depth so that the key there can discard all the hook state held here.
 */
const MarketDepth = ({ base, quote, instrument }: BookMarket) => {
  const { data, maxSpan, selectedDepth, selectDepth } = useDepth({ base, quote, instrument })
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  // A future brings its own number of price decimals. Without one numDecimals is undefined, and
  // the formatter has just the pair to go by.
  const priceFormatter = useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals: future?.priceDecimals,
  })
  const volumeFormatter = useParameterizedSelector(AssetFormatter, { assetId: base })
  return (
    <DepthChart
      data={data}
      maxSpan={maxSpan}
      selectedDepth={selectedDepth}
      onSelectDepth={selectDepth}
      formatPrice={priceFormatter.format}
      formatVolume={volumeFormatter.format}
      locale={useSelector(numberLocaleSelector)}
    />
  )
}

/** The depth chart of the market that the route names. Another market begins anew. */
export const Depth = () => {
  const { baseSymbol, quoteSymbol, instrument } = useParams<Routes.AssetPairDetails>()
  // A changed key makes React unmount the old chart and mount a new one. The instrument is part of
  // it because two markets may share base and quote.
  return (
    <MarketDepth
      key={`${baseSymbol}/${quoteSymbol}/${instrument ?? ''}`}
      base={baseSymbol}
      quote={quoteSymbol}
      instrument={instrument}
    />
  )
}

import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import { ColumnHeadings } from '../components/ColumnHeadings'
import { SMALL_FONT_PRICE_THRESHOLD } from '../constants'
import { useHandlePricePress } from '../hooks/useHandlePricePress'
import { useInstrument } from '../hooks/useInstrument'
import { useMarketParams } from '../hooks/useMarketParams'
import { usePriceFormatter } from '../hooks/usePriceFormatter'
import { MarketTradesLoading } from './MarketTradesLoading'
import { TradeRow } from './TradeRow'
import { useMarketTrades } from './useMarketTrades'

const ROWS = 10

const COLUMNS = [
  ['price', 'start'],
  ['amount', 'end'],
  ['time', 'end'],
] as const

/** The newest trades of anybody in the market. */
export const MarketTrades = () => {
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useMarketParams()
  const trades = useMarketTrades({ base, quote, instrument })
  const priceFormatter = usePriceFormatter()
  const volumeFormatter = useParameterizedSelector(AssetFormatter, {
    assetId: base,
    decimalPrecision: 'display_decimals',
    shouldPadDecimals: true,
    numDecimals: useInstrument()?.quantityDecimals,
  })
  const { handlePricePress } = useHandlePricePress('Order Form - Prefill from recent trades')

  const [newest] = trades
  const needsSmallFont = !!newest && Number(newest.price) < SMALL_FONT_PRICE_THRESHOLD
  return (
    <>
      <ColumnHeadings columns={COLUMNS} />
      {!newest && <MarketTradesLoading needsSmallFont={needsSmallFont} />}
      {trades.slice(0, ROWS).map(trade => (
        <TradeRow
          key={trade.id}
          trade={trade}
          useSmallFont={needsSmallFont}
          priceFormatter={priceFormatter}
          volumeFormatter={volumeFormatter}
          onPress={handlePricePress}
        />
      ))}
    </>
  )
}

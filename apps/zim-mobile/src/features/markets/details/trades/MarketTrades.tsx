import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { SMALL_FONT_PRICE_THRESHOLD } from '../constants'
import { useHandlePricePress } from '../hooks/useHandlePricePress'
import { useMarketParams } from '../hooks/useMarketParams'
import { MarketTradesLoading } from './MarketTradesLoading'
import { TradeRow } from './TradeRow'
import { useMarketTrades } from './useMarketTrades'

const ROWS = 10

/** The newest trades of anybody in the market. */
export const MarketTrades = () => {
  const { baseSymbol: base, quoteSymbol: quote, instrument } = useMarketParams()
  const trades = useMarketTrades({ base, quote, instrument })
  const contract = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const { handlePricePress } = useHandlePricePress('Order Form - Prefill from recent trades', !!instrument)

  const [newest] = trades
  const needsSmallFont = !!newest && Number(newest.price) < SMALL_FONT_PRICE_THRESHOLD
  if (!newest) return <MarketTradesLoading needsSmallFont={needsSmallFont} />
  return trades
    .slice(0, ROWS)
    .map(trade => (
      <TradeRow
        key={trade.id}
        base={base}
        quote={quote}
        price={trade.price}
        volume={trade.volume}
        time={trade.time}
        buySell={trade.buySell}
        useSmallFont={needsSmallFont}
        priceDecimals={contract?.priceDecimals}
        quantityDecimals={contract?.quantityDecimals}
        onPress={handlePricePress}
      />
    ))
}

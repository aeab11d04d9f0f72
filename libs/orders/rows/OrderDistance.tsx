/*
 * Streams the distance between an order's price and the market price into a text. The market is
 * subscribed to as a one-entry ticker list, while its ticker stream is mapped to the displayed
 * text, so a new price reaches StreamText without a render of this component.
 */
import { useMemo } from 'react'
import { map } from 'rxjs'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { toTickerSymbol, type Market } from '@veltra/common-components/market-rows/market'
import { calmly } from '@veltra/common-components/market-rows/cells/calmly'
import { StreamText } from '@veltra/common-components/StreamText'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { useSubscribeTickerList } from '@veltra/market-data/tickers/hooks'
import { getTickerStream } from '@veltra/market-data/tickers/streams'
import type { TickerList } from '@veltra/market-data/tickers/tickerList'
import { getOrderDistanceToMarketPrice } from './orderPrice'

interface OrderDistanceProps extends Market {
  price?: string | number | null
  price2?: string | number | null
  triggered?: boolean
}

/** How many per cent the market has to move for an order, live. */
export const OrderDistance = ({ base, quote, instrument, price, price2, triggered }: OrderDistanceProps) => {
  // A futures market is listed by its instrument, a spot market as a pair such as ['BTC', 'USD'].
  // The memo keeps the same array until the market changes.
  const tickerList = useMemo(
    (): TickerList => [instrument ? [instrument] : [base, quote]],
    [base, quote, instrument],
  )
  useSubscribeTickerList({ tickerList, enabled: true })
  const symbol = toTickerSymbol({ base, quote, instrument })
  // Memoised so that StreamText keeps one stream between renders. Number makes NaN of an undefined
  // price and 0 of null.
  const value$ = useMemo(
    () =>
      getTickerStream(symbol, { subscribeTo: ['price'] }).pipe(
        calmly(),
        map(ticker => getOrderDistanceToMarketPrice(Number(price), Number(price2), ticker?.price, triggered)),
        map(distance => ({
          text: distance ? formatPercentage(distance.toNumber(), true, true, true) : DISPLAY_NULL_NUMBER,
          tone: 'neutral' as const,
        })),
      ),
    [symbol, price, price2, triggered],
  )
  return <StreamText value$={value$} placeholderWidth={40} />
}

import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import type { OpenOrder } from '@veltra/orders/order'
import { getOrderDistanceToMarketPrice } from '@veltra/orders/rows/orderPrice'

type DistanceToMarketPriceProps = Pick<OpenOrder, 'pair' | 'instrument' | 'price' | 'price2' | 'triggered'>

const PRICE = ['price'] as const

/** How far the market has to move for the order, live. */
export const DistanceToMarketPrice = ({ pair, instrument, ...order }: DistanceToMarketPriceProps) => {
  const [base = '', quote = ''] = pair.split('/')
  const marketPrice = useTicker(base, quote, { instrument, subscribeTo: PRICE })?.price
  const distance = getOrderDistanceToMarketPrice(order.price, order.price2, marketPrice, order.triggered)
  return (
    <DetailRow
      label="tradingActivity.details.distanceToMarketPrice"
      value={distance ? formatPercentage(distance.toNumber(), true) : '-'}
      unit={distance ? '%' : ''}
    />
  )
}

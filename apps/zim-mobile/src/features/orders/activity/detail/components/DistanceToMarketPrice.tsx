import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { useTicker } from '@veltra/market-data/tickers/hooks'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import { getOrderDistanceToMarketPrice } from '@veltra/orders/rows/orderPrice'

interface DistanceToMarketPriceProps {
  /** Exchange codes with a slash. */
  pair: string
  instrument?: string
  price?: number | null
  price2?: number | null
}

const PRICE = ['price'] as const

/** How far the market has to move for the order, live. */
export const DistanceToMarketPrice = ({ pair, instrument, price, price2 }: DistanceToMarketPriceProps) => {
  const [base = '', quote = ''] = pair.split('/')
  const marketPrice = useTicker(base, quote, { instrument, subscribeTo: PRICE })?.price
  const distance = getOrderDistanceToMarketPrice(price, price2, marketPrice)
  return (
    <DetailRow
      label="tradingActivity.details.distanceToMarketPrice"
      value={distance ? formatPercentage(distance.toNumber(), true) : '-'}
      unit={distance ? '%' : ''}
    />
  )
}

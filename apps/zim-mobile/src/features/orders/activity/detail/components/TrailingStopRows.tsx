import type { OrderSide, OrderType, TrailingUnit } from '@veltra/api/enumerations'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import type { OrderFormats } from '@veltra/orders/details/useOrderFormats'

interface TrailingStopRowsProps {
  order: {
    type: OrderType
    side: OrderSide
    trailingMaxDeviation?: number | null
    trailingUnit?: TrailingUnit | null
    peakOrTroughPrice?: number | null
  }
  formats: OrderFormats
  hasOffset?: boolean
}

/** How far a trailing stop follows the market, and from which price. */
export const TrailingStopRows = ({ order, formats, hasOffset = true }: TrailingStopRowsProps) => {
  const { type, side, trailingMaxDeviation: offset, trailingUnit, peakOrTroughPrice } = order
  const { formatPrice, quoteName } = formats
  if (type !== 'trailing-stop') return null
  const isAmount = trailingUnit === 'quote_currency'
  return (
    <>
      {hasOffset && !!offset && (
        <DetailRow
          label="tradingActivity.details.trailingOffset"
          value={isAmount ? formatPrice(offset) : formatPercentage(offset)}
          unit={isAmount ? quoteName : '%'}
        />
      )}
      {!!peakOrTroughPrice && (
        <DetailRow
          label={`tradingActivity.details.${side === 'buy' ? 'troughPrice' : 'peakPrice'}`}
          value={formatPrice(peakOrTroughPrice)}
          unit={quoteName}
        />
      )}
    </>
  )
}

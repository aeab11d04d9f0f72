import { useState } from 'react'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { OpenOrderEstimatedFee } from '@veltra/orders/openOrders/selectors'
import {
  isTradeVolumeAvailableForPairSelector,
  useTradeVolumeData,
} from '@veltra/user-account/tradeVolume/useTradeVolumeData'
import type { OrderFormats } from '../hooks/useOrderFormats'
import { DetailRow } from './DetailRow'

interface FeeProps {
  orderId: string
  /** The id of the pair: "XBTUSD". */
  ticker: string
  feeInBaseCurrency: boolean
  formats: OrderFormats
}

/** What an open order will cost in fees. It stays when the order is filled. */
export const Fee = ({ orderId, ticker, feeInBaseCurrency, formats }: FeeProps) => {
  useTradeVolumeData(ticker, { forceInitFetch: true })
  const areFeesKnown = useParameterizedSelector(isTradeVolumeAvailableForPairSelector, { ticker })
  const estimate = useParameterizedSelector(OpenOrderEstimatedFee, { orderId })
  const [lastSeen, setLastSeen] = useState(estimate)
  if (estimate && estimate !== lastSeen) setLastSeen(estimate)

  const { formatBase, formatQuote, baseName, quoteName } = formats
  const format = feeInBaseCurrency ? formatBase : formatQuote
  return (
    <DetailRow
      label="tradingActivity.details.fee"
      value={areFeesKnown ? format(estimate ?? lastSeen) : <SkeletonLoader.Text width={80} />}
      unit={feeInBaseCurrency ? baseName : quoteName}
    />
  )
}

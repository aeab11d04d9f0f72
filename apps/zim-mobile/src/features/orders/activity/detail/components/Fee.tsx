import { useSelector } from 'react-redux'
import { fetch as fetchTradeVolume } from '@veltra/api/apiSlice/actions/tradeVolume'
import {
  isTradeVolumeAvailableForPairSelector,
  useTradeVolumeData,
} from '@veltra/common-components/polling/useTradeVolumeData'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import type { OrderFormats } from '@veltra/orders/details/useOrderFormats'
import { useLastSeen } from '@veltra/orders/hooks/useLastSeen'
import { OpenOrderEstimatedFee } from '@veltra/orders/openOrders/selectors'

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
  const estimate = useLastSeen(useParameterizedSelector(OpenOrderEstimatedFee, { orderId }))

  const hasFailed = useSelector((state: RootState) => getLoading(state, fetchTradeVolume).hasFailed)

  const { formatBase, formatQuote, baseName, quoteName } = formats
  const format = feeInBaseCurrency ? formatBase : formatQuote
  if (!areFeesKnown) {
    const value = hasFailed ? '-' : <SkeletonLoader.Text width={80} />
    return <DetailRow label="CreateTrade.estimatedFee" value={value} />
  }
  return (
    <DetailRow
      label="CreateTrade.estimatedFee"
      value={format(estimate)}
      unit={feeInBaseCurrency ? baseName : quoteName}
    />
  )
}

import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useFuturesPosition } from '@veltra/futures/hooks/positions'
import {
  openPositionByMarketSelector,
  openPositionTransactionByIdSelector,
} from '@veltra/margin/positions/selectors'
import { useLastSeen } from './useLastSeen'

/** The margin positions of a market, summed up. */
export const useSafeGuardPosition = (assetPairId: string) =>
  useLastSeen(useParameterizedSelector(openPositionByMarketSelector, { assetPairId }))

/** One margin position, or with an instrument the position of that future. */
export const useSafeGuardPositionTransaction = (transactionId = '', instrument?: string) => {
  const onMargin = useParameterizedSelector(openPositionTransactionByIdSelector, { transactionId })
  const ofFuture = useFuturesPosition(instrument)
  return useLastSeen(ofFuture ?? onMargin)
}

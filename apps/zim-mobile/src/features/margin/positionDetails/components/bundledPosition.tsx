import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isPositionOfMarketClosedSelector } from '@veltra/margin/positions/selectors'
import { DetailNavBar } from '@veltra/orders/details/DetailNavBar'
import { useSafeGuardPosition } from '@veltra/orders/hooks/useSafeGuardPosition'
import { ClosedPosition } from './ClosedPosition'
import { OpenPositionDetail } from './OpenPositionDetail'
import { OpenPositionSummary } from './OpenPositionSummary'

interface OfMarket {
  assetPairId: string
}

export const OpenBundledPositionSummary = ({ assetPairId }: OfMarket) => {
  const position = useSafeGuardPosition(assetPairId)
  const isClosed = useParameterizedSelector(isPositionOfMarketClosedSelector, { assetPairId })
  return position ? <OpenPositionSummary position={position} isClosed={isClosed} /> : <DetailNavBar />
}

export const OpenBundledPositionDetail = ({ assetPairId }: OfMarket) => {
  const position = useSafeGuardPosition(assetPairId)
  const isClosed = useParameterizedSelector(isPositionOfMarketClosedSelector, { assetPairId })
  if (isClosed) return <ClosedPosition />
  return position && <OpenPositionDetail position={position} />
}

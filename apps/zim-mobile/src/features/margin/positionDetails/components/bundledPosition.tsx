import { DetailNavBar } from '@veltra/orders/details/DetailNavBar'
import { useSafeGuardPosition } from '@veltra/orders/hooks/useSafeGuardPosition'
import { OpenPositionDetail } from './OpenPositionDetail'
import { OpenPositionSummary } from './OpenPositionSummary'

interface OfMarket {
  assetPairId: string
}

export const OpenBundledPositionSummary = ({ assetPairId }: OfMarket) => {
  const position = useSafeGuardPosition(assetPairId)
  return position ? <OpenPositionSummary position={position} /> : <DetailNavBar />
}

export const OpenBundledPositionDetail = ({ assetPairId }: OfMarket) => {
  const position = useSafeGuardPosition(assetPairId)
  return position && <OpenPositionDetail position={position} />
}

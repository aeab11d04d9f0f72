import { Toast } from '@veltra/common-components/toast'
import { Screen } from '@veltra/design/screen'
import { OpenBundledPositionsPoller } from '@veltra/margin/positions/pollers'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { CheckPositionExists } from '@veltra/orders/lists/positionGuards'
import { OpenBundledPositionDetail, OpenBundledPositionSummary } from '../components/bundledPosition'

/** The only open position of a market. */
export const OpenSinglePositionScreen = () => {
  const { assetPairId = '' } = useParams<Routes.OpenSingleBundledPositionDetail>()
  return (
    <Screen isModal>
      <OpenBundledPositionSummary assetPairId={assetPairId} />
      <OpenBundledPositionDetail assetPairId={assetPairId} />
      <OpenBundledPositionsPoller />
      <CheckPositionExists />
      <Toast.Modal />
    </Screen>
  )
}

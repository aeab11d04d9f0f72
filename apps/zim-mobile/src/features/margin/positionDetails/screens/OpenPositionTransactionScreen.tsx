import { Toast } from '@veltra/common-components/toast'
import { Screen } from '@veltra/design/screen'
import { OpenPositionsPoller } from '@veltra/margin/positions/pollers'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { CheckPositionTransactionExists } from '@veltra/orders/lists/positionGuards'
import { useSafeGuardPositionTransaction } from '@veltra/orders/hooks/useSafeGuardPosition'
import { OpenPositionDetail } from '../components/OpenPositionDetail'
import { OpenPositionSummary } from '../components/OpenPositionSummary'

/** One of a market's open margin positions, or the position of a future. */
export const OpenPositionTransactionScreen = () => {
  const { transactionId, instrument } = useParams<Routes.OpenSinglePositionDetail>()
  const position = useSafeGuardPositionTransaction(transactionId, instrument)
  return (
    <Screen isModal>
      {position && (
        <>
          <OpenPositionSummary position={position} />
          <OpenPositionDetail position={position} />
        </>
      )}
      <OpenPositionsPoller />
      <CheckPositionTransactionExists />
      <Toast.Modal />
    </Screen>
  )
}

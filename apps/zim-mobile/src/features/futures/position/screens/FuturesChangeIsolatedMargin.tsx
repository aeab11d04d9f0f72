import { Toast } from '@veltra/common-components/toast'
import { useFuturesPosition } from '@veltra/futures/hooks'
import type { FuturesPosition } from '@veltra/futures/symbols/records'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useLastSeen } from '@veltra/orders/hooks/useLastSeen'
import { CheckPositionTransactionExists } from '@veltra/orders/lists/positionGuards'
import { PositionLeverage } from '../components/PositionLeverage'
import { PositionSheet } from '../components/PositionSheet'
import { useLeverageChoice } from '../hooks/useLeverageChoice'
import { usePreferencesUpdate } from '../hooks/usePreferencesUpdate'

const Panel = ({ position }: { position: FuturesPosition }) => {
  const choice = useLeverageChoice(position)
  const { isSubmitting, submit } = usePreferencesUpdate(position.instrument)
  return (
    <PositionSheet
      position={position}
      isIsolated
      applyButton={{
        loading: isSubmitting,
        disabled: choice.newLeverage === undefined || !!choice.problem,
        onPress: () => submit({ leverage: choice.newLeverage }),
      }}
    >
      <PositionLeverage position={position} choice={choice} isSubmitting={isSubmitting} />
    </PositionSheet>
  )
}

/** Changes the leverage of an isolated position from the order form. */
export const FuturesChangeIsolatedMargin = () => {
  const { instrument } = useParams<Routes.FuturesChangeIsolatedMarginPanel>()
  const position = useLastSeen(useFuturesPosition(instrument))
  return (
    <>
      {position && <Panel position={position} />}
      <CheckPositionTransactionExists />
      <Toast.Modal />
    </>
  )
}

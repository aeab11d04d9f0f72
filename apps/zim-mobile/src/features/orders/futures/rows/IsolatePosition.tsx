import { useDispatch, useSelector } from 'react-redux'
import { updateLeveragePreference } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderIsLeveragePreferenceSet,
  isActiveFuturesLeverageChangingSelector,
} from '@veltra/futures/orderForm/selectors'
import { SwitchOptionView } from '@veltra/order-form/rows/SwitchOptionView'
import { useIsIsolatedEligible } from '../hooks/useIsIsolatedEligible'

/** That of a position that has just been isolated. */
const FIRST_LEVERAGE = 10

/** Gives the position of this market a margin of its own. */
export const IsolatePosition = () => {
  const dispatch = useDispatch()
  const isIsolated = useSelector(activeFuturesCreateOrderIsLeveragePreferenceSet)
  const isChanging = useSelector(isActiveFuturesLeverageChangingSelector)
  const isEligible = useIsIsolatedEligible()
  return (
    <SwitchOptionView
      label="CreateFuturesTrade.isolatePosition"
      tooltip="CreateFuturesTrade.tooltip.isolatePosition"
      tooltipEvent="Futures Order Form - Help disclosure pressed"
      product="futures"
      testID={`FuturesIsolatePosition${isIsolated ? 'Enabled' : 'Disabled'}${isEligible ? 'On' : 'Off'}`}
      isActive={isIsolated}
      disabled={!isEligible || isChanging}
      onChange={() => dispatch(updateLeveragePreference(isIsolated ? undefined : FIRST_LEVERAGE))}
    />
  )
}

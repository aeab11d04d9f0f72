import { useDispatch, useSelector } from 'react-redux'
import { updateLeveragePreference } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderIsLeveragePreferenceSet,
  activeFuturesInstrumentSelector,
  isActiveFuturesLeverageChangingSelector,
} from '@veltra/futures/orderForm/selectors'
import { SwitchOptionView } from '@veltra/order-form/rows/SwitchOptionView'
import { useIsIsolatedEligible } from '../hooks/useIsIsolatedEligible'

/** That of a position that has just been isolated, unless its market offers less. */
const FIRST_LEVERAGE = 10

/** Gives the position of this market a margin of its own. */
export const IsolatePosition = () => {
  const dispatch = useDispatch()
  const isIsolated = useSelector(activeFuturesCreateOrderIsLeveragePreferenceSet)
  const isChanging = useSelector(isActiveFuturesLeverageChangingSelector)
  const isEligible = useIsIsolatedEligible()
  const maxLeverage = useSelector(activeFuturesInstrumentSelector)?.maxLeverage ?? FIRST_LEVERAGE
  const firstLeverage = Math.min(FIRST_LEVERAGE, maxLeverage)
  return (
    <SwitchOptionView
      label="CreateFuturesTrade.isolatePosition"
      tooltip="CreateFuturesTrade.tooltip.isolatePosition"
      tooltipEvent="Futures Order Form - Help disclosure pressed"
      product="futures"
      testID={`FuturesIsolatePosition${isIsolated ? 'Enabled' : 'Disabled'}${isEligible ? 'On' : 'Off'}`}
      isActive={isIsolated}
      disabled={!isEligible || isChanging}
      onChange={() => dispatch(updateLeveragePreference(isIsolated ? undefined : firstLeverage))}
    />
  )
}

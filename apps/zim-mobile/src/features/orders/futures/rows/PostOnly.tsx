import { useDispatch, useSelector } from 'react-redux'
import { setFuturesOrderPostOnly } from '@veltra/futures/orderForm/actions'
import {
  activeFuturesCreateOrderIOCSelector,
  activeFuturesCreateOrderOrderTypeSelector,
  activeFuturesCreateOrderPostOnlySelector,
  futuresCreateOrderActiveInstrumentSelector,
} from '@veltra/futures/orderForm/selectors'
import { SwitchOptionView } from '@veltra/order-form/rows/SwitchOptionView'

/** Keeps a limit order from trading at once. */
export const PostOnly = () => {
  const dispatch = useDispatch()
  const instrument = useSelector(futuresCreateOrderActiveInstrumentSelector) ?? ''
  const isPostOnly = useSelector(activeFuturesCreateOrderPostOnlySelector) ?? false
  const isIOC = useSelector(activeFuturesCreateOrderIOCSelector)
  if (useSelector(activeFuturesCreateOrderOrderTypeSelector) !== 'limit') return null
  return (
    <SwitchOptionView
      label="CreateTrade.postOnly"
      tooltip="CreateTrade.tooltip.postOnly"
      tooltipEvent="Futures Order Form - Help disclosure pressed"
      product="futures"
      testID="postOnlySwitch"
      isActive={isPostOnly}
      disabled={isIOC}
      onChange={() => dispatch(setFuturesOrderPostOnly(instrument, !isPostOnly))}
    />
  )
}

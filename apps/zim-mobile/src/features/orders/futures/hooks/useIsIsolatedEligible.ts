import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useHasFuturesPosition } from '@veltra/futures/hooks'
import { futuresCreateOrderActiveInstrumentSelector } from '@veltra/futures/orderForm/selectors'
import { hasOpenFuturesOrdersForInstrumentSelector } from '@veltra/futures/slice/orders'

/** Whether the market of the form may switch between cross and isolated margin: nothing may depend on either. */
export const useIsIsolatedEligible = () => {
  const instrument = useSelector(futuresCreateOrderActiveInstrumentSelector) ?? ''
  const hasOrders = useParameterizedSelector(hasOpenFuturesOrdersForInstrumentSelector, { instrument })
  return !useHasFuturesPosition(instrument) && !hasOrders
}

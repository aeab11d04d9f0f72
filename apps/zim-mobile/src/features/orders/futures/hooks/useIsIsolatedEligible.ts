import { useSelector } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useIsFuturesPositionClosed } from '@veltra/futures/hooks'
import {
  areLeveragePreferencesKnownSelector,
  futuresCreateOrderActiveInstrumentSelector,
} from '@veltra/futures/orderForm/selectors'
import {
  hasOpenFuturesOrdersForInstrumentSelector,
  isFuturesOpenOrdersLoadedSelector,
} from '@veltra/futures/slice/orders'

/**
 * Whether the market of the form may switch between cross and isolated margin: nothing may depend on either, and that has to
 * be known.
 */
export const useIsIsolatedEligible = () => {
  const instrument = useSelector(futuresCreateOrderActiveInstrumentSelector) ?? ''
  const hasOrders = useParameterizedSelector(hasOpenFuturesOrdersForInstrumentSelector, { instrument })
  const areOrdersKnown = useSelector(isFuturesOpenOrdersLoadedSelector)
  const areMarginsKnown = useSelector(areLeveragePreferencesKnownSelector)
  return useIsFuturesPositionClosed(instrument) && areMarginsKnown && areOrdersKnown && !hasOrders
}

import { useSelector } from 'react-redux'
import { Poller } from '@veltra/common-components/polling'
import { useHasFuturesPosition } from '@veltra/futures/hooks/positions'
import { fetchFuturesLeveragePreferences } from '@veltra/futures/orderForm/actions'
import { futuresCreateOrderIsOpenSelector } from '@veltra/futures/orderForm/selectors'
import { isFuturesSignedInSelector } from '@veltra/futures/slice/access'
import { hasOpenFuturesOrdersSelector } from '@veltra/futures/slice/orders'

const loadPreferences = () => fetchFuturesLeveragePreferences()

/** Keeps the user's leverage of futures up to date while something depends on it. */
export const FuturesLeveragePoller = () => {
  const isSignedIn = useSelector(isFuturesSignedInSelector)
  const isFormOpen = useSelector(futuresCreateOrderIsOpenSelector)
  const hasOrders = useSelector(hasOpenFuturesOrdersSelector)
  const hasPositions = useHasFuturesPosition()
  const isNeeded = isFormOpen || hasOrders || hasPositions
  return isSignedIn && isNeeded && <Poller fetchAction={loadPreferences} pollAction={loadPreferences} />
}

import { useSelector } from 'react-redux'
import { Poller } from '@veltra/common-components/polling'
import { useHasFuturesPosition } from '@veltra/futures/hooks'
import { fetchFuturesPnlPreferences } from '@veltra/futures/orderForm/actions'
import { isFuturesSignedInSelector } from '@veltra/futures/slice/access'

const load = () => fetchFuturesPnlPreferences()

/** Keeps the currencies of profits up to date while there are positions that make any. */
export const FuturesPnlPoller = () => {
  const isSignedIn = useSelector(isFuturesSignedInSelector)
  const hasPosition = useHasFuturesPosition(null)
  return isSignedIn && hasPosition ? <Poller fetchAction={load} pollAction={load} /> : null
}

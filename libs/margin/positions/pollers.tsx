import { useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Poller } from '@veltra/common-components/polling/Poller'
import { CountryWithMarginSelector } from '@veltra/market-data/pairs/pairFacts'
import { fetchBundledPositions, fetchOpenPositions, pollBundledPositions, pollOpenPositions } from './actions'

const useHasMargin = () => {
  const isOffered = useSelector(CountryWithMarginSelector)
  return useSelector(isAuthenticatedSelector) && isOffered
}

/** Keeps the positions of each market up to date while its screen is seen. */
export const OpenBundledPositionsPoller = () =>
  useHasMargin() && (
    <Poller fetchAction={fetchBundledPositions} pollAction={pollBundledPositions} fillsCoveredScreen />
  )

/** Keeps the single positions up to date while its screen is seen. */
export const OpenPositionsPoller = () =>
  useHasMargin() && <Poller fetchAction={fetchOpenPositions} pollAction={pollOpenPositions} />

import { useSelector } from 'react-redux'
import { useFuturesIsSignInLoading } from '@veltra/futures/hooks/useFuturesIsSignInLoading'
import { hasFuturesSignInErrorSelector, isFuturesSignedInSelector } from '@veltra/futures/slice/access'
import type { FuturesBalance } from './useFuturesBalance'

/** Whether the futures wallet that the caller holds is still to come. */
export const useIsFuturesBalancesLoading = (balance: FuturesBalance | null | undefined) => {
  const isSigningIn = useFuturesIsSignInLoading()
  const isSignedIn = useSelector(isFuturesSignedInSelector)
  const hasFailed = useSelector(hasFuturesSignInErrorSelector)
  return !hasFailed && (isSigningIn || (isSignedIn && !balance))
}

import { useDispatch, useSelector } from 'react-redux'
import { resubscribe } from '@veltra/api/apiSlice/actions/openOrders'
import { openOrdersWebSocketsHaveLoadedSelector } from '@veltra/api/apiSlice/selectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isOpenOrdersLoadingSelector } from '../openOrders/selectors'

/** How the open orders stand. `fetch(true)` asks the feed for all of them again. */
export const useOpenOrdersData = () => {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const hasLoaded = useSelector(openOrdersWebSocketsHaveLoadedSelector)
  return {
    isLoadingInitially: isSignedIn && !hasLoaded,
    isLoading: useSelector(isOpenOrdersLoadingSelector),
    fetch: (isRefresh?: boolean) => {
      if (isSignedIn && isRefresh) dispatch(resubscribe())
    },
  }
}

import { useIsFocused } from '@react-navigation/native'
import { useEffect, useId, useRef, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { UnknownAction } from 'redux'
import { RefreshActions, type RefreshMarks } from '@veltra/api/apiSlice'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { startInvoking } from '@veltra/app-shared/polling/startInvoking'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { getAppState } from '@veltra/platform/appState'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useIsLoadingFirstTime } from './useIsLoadingFirstTime'
import { watchForeground } from './watchForeground'

/** After a longer stay in the background the data counts as old. */
const FRESH_IN_BACKGROUND_MS = 30_000

export interface DataFetchingOptions {
  isActive?: boolean
  /** Fetches at the first chance, however new the data is. */
  forceInitFetch?: boolean
  fetch: () => UnknownAction
  poll?: () => UnknownAction
  pollKey?: string
  /** The mark that tells that the data is old. */
  needsRefreshKey?: keyof RefreshMarks
  /** Another value, such as another market, makes the data old. */
  needsRefreshDeps?: unknown
  loadingSelector?: (state: RootState) => boolean
  requiresAuth?: boolean
}

const neverLoading = () => false

const isOther = (value: unknown, before: unknown) =>
  value !== undefined && before !== undefined && value !== before

/** Keeps a screen's data fresh: fetches it on focus when it is old, and polls while the screen is seen. */
export const useDataFetching = ({
  isActive = true,
  forceInitFetch = false,
  fetch,
  poll,
  pollKey,
  needsRefreshKey,
  needsRefreshDeps,
  loadingSelector = neverLoading,
  requiresAuth = false,
}: DataFetchingOptions) => {
  const dispatch = useDispatch()
  const ownKey = `useDataFetching_${useId()}`
  const key = pollKey ?? ownKey
  const isFocused = useIsFocused()
  const isConnected = useSelector(appConnectionStatusSelector) === 'CONNECTED'
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const isLoading = useSelector(loadingSelector)
  const isMarked = useSelector(({ api }: RootState) =>
    needsRefreshKey ? api.dataRequiringUpdate[needsRefreshKey] : false,
  )
  const [fetchedDeps, setFetchedDeps] = useState(needsRefreshDeps)
  // The first one may come late, and the next has to differ from it.
  if (fetchedDeps === undefined && needsRefreshDeps !== undefined) setFetchedDeps(needsRefreshDeps)
  const isForced = useRef(forceInitFetch)
  /** The request under way may be for another market, so this one is still to be sent. */
  const isPostponed = useRef(false)
  const leftAt = useRef(0)
  /** There is one only while the screen is seen. */
  const polling = useRef<ReturnType<typeof startInvoking>>(undefined)

  const isStale = isMarked || isOther(needsRefreshDeps, fetchedDeps)
  const isAllowed = !requiresAuth || isAuthenticated
  const isPolling = !!poll && isAllowed

  const startPolling = () => {
    polling.current = poll && isAllowed ? startInvoking(key, () => dispatch(poll())) : undefined
  }
  const stopPolling = () => {
    polling.current?.stop()
    polling.current = undefined
  }

  const refetch = (force = false) => {
    if (!isFocused || !isAllowed || !(isStale || force)) return
    isPostponed.current = isLoading
    if (isLoading) return
    isForced.current = false
    setFetchedDeps(needsRefreshDeps)
    dispatch(fetch())
    // The next poll comes a whole interval later.
    if (polling.current) startPolling()
  }

  const refetchOnFocus = useEffectEvent(() => refetch(isForced.current))
  const beginPolling = useEffectEvent(startPolling)
  const markAfterLongAbsence = useEffectEvent(() => {
    if (!needsRefreshKey || !leftAt.current || Date.now() - leftAt.current <= FRESH_IN_BACKGROUND_MS) return
    leftAt.current = 0
    dispatch(RefreshActions.markRequiringUpdate({ [needsRefreshKey]: true }))
  })

  // Whether a request is under way is no reason to begin anew: one that fails would be sent again without end.
  useEffect(() => {
    if (!isFocused || !isActive || !isConnected) return undefined
    refetchOnFocus()
    if (getAppState() !== 'background') beginPolling()
    const stopWatching = watchForeground({
      onLeave: () => {
        leftAt.current = Date.now()
        stopPolling()
      },
      onReturn: () => {
        markAfterLongAbsence()
        if (!polling.current) beginPolling()
      },
    })
    return () => {
      stopWatching()
      stopPolling()
      isPostponed.current = false
    }
  }, [isFocused, isActive, isConnected, isPolling, isAllowed, isStale, needsRefreshDeps, key])

  useEffect(() => {
    if (!isLoading && isPostponed.current) refetchOnFocus()
  }, [isLoading])

  return {
    fetch: refetch,
    isLoading,
    isLoadingInitially: useIsLoadingFirstTime(isLoading, true) && isStale,
  }
}

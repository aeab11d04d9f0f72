import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { getPollingInterval } from '@veltra/app-shared/polling/getPollingInterval'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { getAppState } from '@veltra/platform/appState'
import { watchForeground } from './watchForeground'

/**
 * Fetches whenever the screen around gains focus, and polls at a fixed rate while the signed-in user sees it. Another function
 * begins anew.
 */
export const usePolling = (fetch: () => unknown, poll = fetch, fillsCoveredScreen = false) => {
  const isFocused = useIsFocused()
  const isConnected = useSelector(appConnectionStatusSelector) === 'CONNECTED'
  const isAuthenticated = useSelector(isAuthenticatedSelector)

  const isToFill = useRef(fillsCoveredScreen)

  useEffect(() => {
    if (!isConnected || !isAuthenticated) return undefined
    if (!isFocused) {
      if (isToFill.current) fetch()
      isToFill.current = false
      return undefined
    }
    isToFill.current = false
    const start = () => setInterval(poll, getPollingInterval())
    fetch()
    let timer = getAppState() === 'background' ? undefined : start()
    const stop = () => {
      clearInterval(timer)
      timer = undefined
    }
    const stopWatching = watchForeground({ onLeave: stop, onReturn: () => void (timer ??= start()) })
    return () => {
      stopWatching()
      stop()
    }
  }, [isFocused, isConnected, isAuthenticated, fetch, poll])
}

import { useIsFocused } from '@react-navigation/native'
import { memo, useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import type { UnknownAction } from 'redux'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { getPollingInterval } from '@veltra/app-shared/polling/getPollingInterval'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { watchForeground } from './watchForeground'

interface PollerProps {
  fetchAction: () => UnknownAction
  pollAction: () => UnknownAction
  /** Fetches for a screen, too, that a panel covers from the start, once. */
  fillsCoveredScreen?: boolean
}

/** Fetches whenever its screen gains focus, and polls at a fixed rate while the signed-in user sees the screen. */
export const Poller = memo(({ fetchAction, pollAction, fillsCoveredScreen = false }: PollerProps) => {
  const dispatch = useDispatch()
  const isFocused = useIsFocused()
  const isConnected = useSelector(appConnectionStatusSelector) === 'CONNECTED'
  const isAuthenticated = useSelector(isAuthenticatedSelector)

  const isToFill = useRef(fillsCoveredScreen)

  useEffect(() => {
    if (!isConnected || !isAuthenticated) return undefined
    if (!isFocused) {
      if (isToFill.current) dispatch(fetchAction())
      isToFill.current = false
      return undefined
    }
    isToFill.current = false
    const start = () => setInterval(() => dispatch(pollAction()), getPollingInterval())
    dispatch(fetchAction())
    let timer: ReturnType<typeof start> | undefined = start()
    const stop = () => {
      clearInterval(timer)
      timer = undefined
    }
    const stopWatching = watchForeground({ onLeave: stop, onReturn: () => void (timer ??= start()) })
    return () => {
      stopWatching()
      stop()
    }
  }, [dispatch, isFocused, isConnected, isAuthenticated, fetchAction, pollAction])

  return null
})

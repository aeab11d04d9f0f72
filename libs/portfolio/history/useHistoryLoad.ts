import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { useExchangeDay } from '@veltra/app-shared/formatting/today'
import { authenticatedSelector } from '@veltra/authentication/auth'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/**
 * Loads a history for a user who is signed in, and again when its subject changes, such as its currency. Each day adds a
 * point, and screens stay for as long as the app runs.
 */
export const useHistoryLoad = (load: () => void, subject: unknown) => {
  const isAuthenticated = useSelector(authenticatedSelector)
  const day = useExchangeDay()
  const loadNow = useEffectEvent(load)
  useEffect(() => {
    if (isAuthenticated) loadNow()
  }, [isAuthenticated, subject, day])
}

import { useEffect } from 'react'
import { useSelector } from 'react-redux'
import { takeNextStep } from '@veltra/navigation/nextStep'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { hasSettingsLockSelector } from './selectors'

/**
 * For screens on which the user changes what the lock of their settings protects. A link opens them past the rows that the
 * lock closes, and the user may lock their settings elsewhere meanwhile. Tells whether there is nothing to show.
 */
export const useSettingsLock = (leave: () => void) => {
  const { navigate } = useNavigation()
  const isLocked = useSelector(hasSettingsLockSelector)
  const explain = useEffectEvent(() => {
    leave()
    takeNextStep(() => navigate(Routes.GlsBlockInfoPanel))
  })
  useEffect(() => {
    if (isLocked) explain()
  }, [isLocked])
  return isLocked
}

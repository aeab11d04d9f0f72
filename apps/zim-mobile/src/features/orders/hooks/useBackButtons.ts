import { useIsFocused } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { onBrowserBack } from '@veltra/platform/browserBack'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** A browser's history moves a moment after the screen that it left. */
const SETTLED_AFTER_MS = 500

/** The first press on back, of a phone or a browser, closes the panel, the next one leaves the screen below it. */
export const useBackButtons = (close: () => void) => {
  const isClosing = useRef(false)
  /** Never, while the user is on another screen. */
  const returnedAt = useRef(Number.NEGATIVE_INFINITY)
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isFocused) return undefined
    returnedAt.current = Number.POSITIVE_INFINITY
    return () => {
      returnedAt.current = performance.now()
    }
  }, [isFocused])

  const handleBack = () => {
    if (isClosing.current) return false
    isClosing.current = true
    close()
    return true
  }
  useAndroidBackButton(handleBack)
  const handleBrowserBack = useEffectEvent(
    () => performance.now() - returnedAt.current > SETTLED_AFTER_MS && handleBack(),
  )
  useEffect(() => onBrowserBack(() => handleBrowserBack()), [])
}

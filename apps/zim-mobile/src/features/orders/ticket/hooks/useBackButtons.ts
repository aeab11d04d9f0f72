import { useIsFocused } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { onBrowserBack } from '@veltra/platform/browserBack'

/** A browser's history moves a moment after the screen that it left. */
const SETTLED_AFTER_MS = 500

/** The first press on back, of a phone or a browser, closes the ticket, the next one leaves the screen. */
export const useBackButtons = (close: () => void) => {
  const isClosing = useRef(false)
  const focusedAt = useRef(Number.POSITIVE_INFINITY)
  const isFocused = useIsFocused()
  useEffect(() => {
    focusedAt.current = isFocused ? performance.now() : Number.POSITIVE_INFINITY
  }, [isFocused])

  const handleBack = () => {
    if (isClosing.current) return false
    isClosing.current = true
    close()
    return true
  }
  useAndroidBackButton(handleBack)
  const handleBrowserBack = useEffectEvent(
    () => performance.now() - focusedAt.current > SETTLED_AFTER_MS && handleBack(),
  )
  useEffect(() => onBrowserBack(() => handleBrowserBack()), [])
}

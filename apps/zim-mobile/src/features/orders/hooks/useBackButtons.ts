import { useEffect, useRef } from 'react'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { onBrowserBack } from '@veltra/platform/browserBack'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** The first press on back, of a phone or a browser, closes the panel, the next one leaves the screen below it. */
export const useBackButtons = (close: () => void) => {
  const { isInFront } = useNavigation()
  const isClosing = useRef(false)
  const handleBack = () => {
    if (isClosing.current || !isInFront()) return false
    isClosing.current = true
    close()
    return true
  }
  useAndroidBackButton(handleBack)
  const handleBrowserBack = useEffectEvent(handleBack)
  useEffect(() => onBrowserBack(() => handleBrowserBack()), [])
}

import { useIsFocused } from '@react-navigation/native'
import { useEffect } from 'react'
import { raiseBrightness } from '@veltra/platform/brightness'

/** Keeps the display at its brightest while the screen is in front. */
export const useFullBrightnessOnFocus = (isDisabled = false) => {
  const isBright = useIsFocused() && !isDisabled
  useEffect(() => (isBright ? raiseBrightness() : undefined), [isBright])
}

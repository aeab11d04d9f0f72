import type { RefObject } from 'react'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isTyping } from '@veltra/platform/keyboard'
import { useTransitionEnd } from '@veltra/platform/screenTransition'

/**
 * Focuses a field once its screen has arrived: a keyboard that rises earlier makes the screen stumble. Who types already
 * goes on where they are, or their password might end up in the field for the name.
 */
export const useAutofocusAfterNavigationFocused = (field: RefObject<{ focus: () => void } | null>) => {
  const { isInFront } = useNavigation()
  useTransitionEnd(isClosing => {
    if (!isClosing && isInFront() && !isTyping()) field.current?.focus()
  })
}

import { useNavigation } from '@react-navigation/native'
import type { RefObject } from 'react'
import { useTransitionEnd } from '@veltra/platform/screenTransition'

/** Focuses a field once its screen has arrived: a keyboard that rises earlier makes the screen stumble. */
export const useAutofocusAfterNavigationFocused = (field: RefObject<{ focus: () => void } | null>) => {
  const navigation = useNavigation()
  useTransitionEnd(isClosing => {
    if (!isClosing && navigation.isFocused()) field.current?.focus()
  })
}

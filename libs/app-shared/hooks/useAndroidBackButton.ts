import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useConstCallback } from '@veltra/design/hooks'
import { onBackButton } from '@veltra/platform/backButton'

/** While the screen is focused, its handler gets the presses; it answers true when it has dealt with one. */
export const useAndroidBackButton = (handler: () => boolean) => {
  const press = useConstCallback(handler)
  useFocusEffect(useCallback(() => onBackButton(press), [press]))
}

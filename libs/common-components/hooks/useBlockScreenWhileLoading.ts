import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { isBrowserMoving } from '@veltra/platform/browserBack'

/** Keeps the back button from leaving a screen that waits for an answer, and that no gesture closes. */
export const useBlockBackWhileLoading = (isLoading: boolean) => {
  const navigation = useNavigation()
  useAndroidBackButton(() => isLoading)
  useEffect(() => {
    if (!isLoading) return undefined
    return navigation.addListener('beforeRemove', event => {
      if (isBrowserMoving()) event.preventDefault()
    })
  }, [navigation, isLoading])
}

/** Nobody leaves the screen by a gesture or the back button while it waits for an answer. */
export const useBlockScreenWhileLoading = (isLoading: boolean) => {
  const navigation = useNavigation()
  useBlockBackWhileLoading(isLoading)
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isLoading } as object)
  }, [navigation, isLoading])
}

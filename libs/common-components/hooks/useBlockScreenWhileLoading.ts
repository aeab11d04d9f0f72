import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { isBrowserMoving } from '@veltra/platform/browserBack'

/** Nobody leaves the screen by a gesture or the back button while it waits for an answer. */
export const useBlockScreenWhileLoading = (isLoading: boolean) => {
  const navigation = useNavigation()
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isLoading } as object)
  }, [navigation, isLoading])
  useAndroidBackButton(() => isLoading)
  useEffect(() => {
    if (!isLoading) return undefined
    return navigation.addListener('beforeRemove', event => {
      if (isBrowserMoving()) event.preventDefault()
    })
  }, [navigation, isLoading])
}

import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { isBrowserMoving } from '@veltra/platform/browserBack'

/** Keeps the back button of a phone or a browser from leaving the screen. */
export const useBlockBack = (isBlocked: boolean) => {
  const navigation = useNavigation()
  useAndroidBackButton(() => isBlocked)
  useEffect(() => {
    if (!isBlocked) return undefined
    return navigation.addListener('beforeRemove', event => {
      if (isBrowserMoving()) event.preventDefault()
    })
  }, [navigation, isBlocked])
}

import { useEffect } from 'react'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isBrowserMoving } from '@veltra/platform/browserBack'

/** Keeps the back button of a phone or a browser from leaving the screen. */
export const useBlockBack = (isBlocked: boolean) => {
  const { addListener } = useNavigation()
  useAndroidBackButton(() => isBlocked)
  useEffect(() => {
    if (!isBlocked) return undefined
    return addListener('beforeRemove', event => {
      if (isBrowserMoving()) event.preventDefault()
    })
  }, [addListener, isBlocked])
}

import { useFocusEffect, useNavigation } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { useBlockBack } from './useBlockBack'

/** Nobody leaves the screen by a gesture or the back button while it waits for an answer. */
export const useBlockScreenWhileLoading = (isLoading: boolean) => {
  const navigation = useNavigation()
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isLoading } as object)
  }, [navigation, isLoading])
  // iPhones show a whole flow as a sheet, which a finger pulls down together with the screen.
  const flow = navigation.getParent()
  useFocusEffect(
    useCallback(() => {
      if (!isLoading) return undefined
      flow?.setOptions({ gestureEnabled: false } as object)
      return () => flow?.setOptions({ gestureEnabled: true } as object)
    }, [flow, isLoading]),
  )
  useBlockBack(isLoading)
}

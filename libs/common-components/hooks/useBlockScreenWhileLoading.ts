import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useBlockBack } from './useBlockBack'

/** Nobody leaves the screen by a gesture or the back button while it waits for an answer. */
export const useBlockScreenWhileLoading = (isLoading: boolean) => {
  const navigation = useNavigation()
  useEffect(() => {
    navigation.setOptions({ gestureEnabled: !isLoading } as object)
  }, [navigation, isLoading])
  useBlockBack(isLoading)
}

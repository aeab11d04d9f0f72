import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Runs the handler each time this screen has finished opening, such as to focus its first field. */
export const useScreenOpened = (handler: () => void) => {
  const navigation = useNavigation()
  const onOpened = useEffectEvent(handler)
  useEffect(
    () =>
      // The event belongs to the stack, which the type of a bare navigation object doesn't know.
      navigation.addListener(
        'transitionEnd' as never,
        ((event: { data?: { closing?: boolean } }) => {
          if (!event.data?.closing) onOpened()
        }) as never,
      ),
    [navigation],
  )
}

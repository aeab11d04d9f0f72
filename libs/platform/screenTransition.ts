import { type NavigationProp, type ParamListBase, useNavigation, useRoute } from '@react-navigation/native'
import type { NativeStackNavigationEventMap } from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { useEffectEvent } from './useEffectEvent'

type StackNavigation = NavigationProp<
  ParamListBase,
  string,
  string | undefined,
  never,
  object,
  NativeStackNavigationEventMap
>

/** Screens that have arrived, by the keys of their routes. */
const arrived = new Set<string>()

/** To be told by a navigator whose screens may load their code only once they have arrived. */
export const noteTransitionEnd = (routeKey: string, isClosing: boolean) =>
  void (isClosing ? arrived.delete(routeKey) : arrived.add(routeKey))

/** Runs the handler each time this screen has finished opening, or closing, such as to focus its first field. */
export const useTransitionEnd = (handler: (isClosing: boolean) => void) => {
  const navigation = useNavigation<StackNavigation>()
  const { key } = useRoute()
  const onEnd = useEffectEvent(handler)
  useEffect(() => {
    if (arrived.has(key)) onEnd(false)
    return navigation.addListener('transitionEnd', event => onEnd(event.data.closing))
  }, [navigation, key])
}

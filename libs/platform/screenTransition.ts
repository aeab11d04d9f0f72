import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native'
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

/** Runs the handler each time this screen has finished opening, or closing, such as to focus its first field. */
export const useTransitionEnd = (handler: (isClosing: boolean) => void) => {
  const navigation = useNavigation<StackNavigation>()
  const onEnd = useEffectEvent(handler)
  useEffect(() => navigation.addListener('transitionEnd', event => onEnd(event.data.closing)), [navigation])
}

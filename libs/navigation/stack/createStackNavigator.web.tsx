import {
  createNavigatorFactory,
  StackActions,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  type StackRouterOptions,
} from '@react-navigation/native'
import type {
  createNativeStackNavigator,
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack'
import { useEffect } from 'react'
import { noteTransitionEnd } from '@veltra/platform/screenTransition'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useNavigation } from '../useNavigation'
import { createRouter } from './createRouter.web'
import { isStackFinished } from './finishedStacks'
import { StackView } from './StackView.web'

type State = StackNavigationState<ParamListBase>

type Props = StackRouterOptions &
  DefaultNavigatorOptions<
    ParamListBase,
    string | undefined,
    State,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap,
    unknown
  >

type TabPress = { defaultPrevented: boolean }
/** The tabs around a stack, if there are any, send an event that its own types don't have. */
type InTabs = { addListener?: (type: 'tabPress', listener: (event: TabPress) => void) => () => void }

/** Takes what the phones' native stack takes, and moves screens as phones do; that of React Navigation doesn't. */
const StackNavigator = (props: Props) => {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    State,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(createRouter, props)

  useEffect(() => {
    // A press on the tab that is open already leads back to its first screen.
    const onTabPress = (event: TabPress) => {
      const isFocused = navigation.isFocused()
      requestAnimationFrame(() => {
        const { index, key } = navigation.getState()
        if (!isFocused || !index || event.defaultPrevented) return
        navigation.dispatch({ ...StackActions.popToTop(), target: key })
      })
    }
    return (navigation as InTabs).addListener?.('tabPress', onTabPress)
  }, [navigation])

  // The browser's way back or forward has led to what is over: the way goes on to where it began.
  const isOver = isStackFinished(state.key)
  const leave = useEffectEvent(useNavigation().goBack)
  useEffect(() => {
    if (isOver) leave()
  }, [isOver])

  const reportEnd = (target: string, closing: boolean) => {
    noteTransitionEnd(target, closing)
    navigation.emit({ type: 'transitionEnd', target, data: { closing } })
  }

  return render(<StackView state={state} descriptors={descriptors} onTransitionEnd={reportEnd} />)
}

export const createStackNavigator: typeof createNativeStackNavigator = createNavigatorFactory(StackNavigator)

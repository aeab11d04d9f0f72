import { FlashList, type FlashListProps } from '@shopify/flash-list'
import { createElement } from 'react'
import { SectionList, type FlatList, type ScrollView } from 'react-native'
import Animated, { useAnimatedProps, useAnimatedScrollHandler } from 'react-native-reanimated'
import type { LiveNumber } from '@veltra/platform/liveNumber'

const AnimatedFlashList = Animated.createAnimatedComponent(FlashList)

/** Left to itself it would follow its first row to wherever a search or another order puts that. */
const SteadyFlashList = (props: FlashListProps<unknown>) =>
  createElement(AnimatedFlashList, { ...props, maintainVisibleContentPosition: { disabled: true } })

// In their animated form the containers hand each movement to the handler on the animation thread. They keep their own
// properties, which Reanimated's types lose.
export const Scrollers = {
  ScrollView: Animated.ScrollView as unknown as typeof ScrollView,
  FlatList: Animated.FlatList as unknown as typeof FlatList,
  SectionList: Animated.createAnimatedComponent(SectionList) as unknown as typeof SectionList,
  FlashList: SteadyFlashList as unknown as typeof FlashList,
}

/** Writes the offset of the content into the position with every movement. */
export const useScrollHandler = (scrollPosition: LiveNumber) =>
  useAnimatedScrollHandler(event => scrollPosition.set(event.contentOffset.y))

type IndicatorInsets = { top: number; bottom: number; animatedKeyboardHeight?: LiveNumber }

/** Keeps the scroll indicator clear of what lies over the content, and of the keyboard as it moves. */
export const useIndicatorProps = ({ top, bottom, animatedKeyboardHeight }: IndicatorInsets): object => ({
  animatedProps: useAnimatedProps(() => ({
    scrollIndicatorInsets: {
      top,
      bottom: bottom - (animatedKeyboardHeight ? animatedKeyboardHeight.get() : 0),
    },
  })),
})

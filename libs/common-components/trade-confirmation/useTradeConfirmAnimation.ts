import { Dimensions, type LayoutChangeEvent } from 'react-native'
import {
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withDelay,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Foundation } from '@veltra/design/Foundation'
import { isAndroid } from '@veltra/platform/os'
import { sizeSelect } from '@veltra/platform/sizeSelect'

const { spacing, borderRadius } = Foundation

export const SUCCESS_CARD_HEIGHT = 286

const HEADER_OFFSET = 32
/** Stands for the status bar on devices that report none. */
const TOP_INSET_ALT = 50
const BOTTOM_INSET_ALT = sizeSelect(spacing[7], spacing[4])
const PADDING_BOTTOM = spacing[5]
const PAUSE_IN_MS = 1200

/** It snaps to its end once nobody can see it move. */
const animationConfig = { damping: 15, mass: 1, stiffness: 100, energyThreshold: 1e-6 }

/**
 * Turns the review of a trade, which fills the screen, into a card that tells of its success. The card first shrinks
 * and rests in the upper half of the window; after a pause it drops to the bottom, where its text appears. The screen
 * lays out the views and gives each the style that is meant for it.
 */
export const useTradeConfirmAnimation = () => {
  const insets = useSafeAreaInsets()
  const { height: windowHeight } = Dimensions.get('window')

  const progress = useSharedValue(0)
  const stage2Progress = useSharedValue(0)
  const stage1Visible = useSharedValue(true)
  const offset = useSharedValue(HEADER_OFFSET + insets.top)
  const margin = useSharedValue(0)
  const cornerRadius = useSharedValue(0)
  const viewHeight = useSharedValue(windowHeight)
  const translateY = useSharedValue(0)
  const swipeScale = useSharedValue(1)
  const cardHeight = useSharedValue(0)

  const bottom = windowHeight - SUCCESS_CARD_HEIGHT - (insets.bottom || BOTTOM_INSET_ALT) - PADDING_BOTTOM

  const startStage2 = () => {
    'worklet'
    stage1Visible.set(false)
    translateY.set(withDelay(PAUSE_IN_MS, withSpring(bottom, animationConfig)))
    viewHeight.set(withDelay(PAUSE_IN_MS, withSpring(SUCCESS_CARD_HEIGHT, animationConfig)))
    stage2Progress.set(withDelay(PAUSE_IN_MS, withSpring(1, animationConfig)))
  }

  const startAnimation = () => {
    progress.set(withSpring(1, animationConfig))
    offset.set(withTiming(HEADER_OFFSET + (insets.top || TOP_INSET_ALT)))
    margin.set(withTiming(spacing[5]))
    cornerRadius.set(withSpring(borderRadius[8], animationConfig))
    viewHeight.set(withSpring(SUCCESS_CARD_HEIGHT, animationConfig))
    translateY.set(withSpring(windowHeight * 0.33, animationConfig, startStage2))
  }

  const setCardHeight = (height: number) => {
    cardHeight.set(height)
    return height
  }

  return {
    startAnimation,
    animatedHeaderStyle: useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] })),
    viewHeightStyle: useAnimatedStyle(() => ({
      marginLeft: margin.get(),
      marginRight: margin.get(),
      borderRadius: cornerRadius.get(),
      height: viewHeight.get(),
      transform: [{ translateY: translateY.get() }],
    })),
    navBarOpacity: useAnimatedStyle(() => ({ opacity: 1 - progress.get() })),
    /** For what the success takes the place of: it fades out. */
    successOpacity: useAnimatedStyle(() => ({ opacity: 1 - progress.get() })),
    // Android draws a view of scale 0 as if it had none.
    swipeSpinnerScale: useAnimatedStyle(() => ({
      transform: [{ scale: swipeScale.get() - progress.get() + (isAndroid ? 0.01 : 0) }],
    })),
    assetIconStyle: useAnimatedStyle(() => ({ opacity: 1 - stage2Progress.get() })),
    successTextStyle: useAnimatedStyle(() => ({ opacity: stage2Progress.get(), zIndex: 15 })),
    stage1Visible,
    stage2Finshed: useDerivedValue(() => stage2Progress.get() === 1),
    offset,
    onCardLayout: ({ nativeEvent }: LayoutChangeEvent) => void setCardHeight(nativeEvent.layout.height),
    setCardHeight,
  }
}

/*
 * Draws the handle and turns either a drag or an activation by keyboard or screen reader into a
 * confirmation. Both ways write the shared `progress`, from which the handle's position follows,
 * and both end in `complete`. Once the caller answers with `isComplete`, the handle glides back to
 * the left and its arrow gives way to a spinner.
 */
import { ActivityIndicator, StyleSheet } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, {
  cancelAnimation,
  clamp,
  Easing,
  FadeIn,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { triggerHaptic } from '@veltra/platform/haptics'
import { ArrowRight } from '../icons/ArrowRight'
import { color } from '../tokens/colors'
import { borderRadius } from '../tokens/metrics'
import { ConfirmButton } from './ConfirmButton'
import { DURATION, HANDLE, SIZE, SPACING, SWIPE_COLORS } from './constants'
import { useSwipeContext } from './SwipeProvider'

const useSwipeHandleStyles = () => {
  const { progress, swiperWidth, isComplete } = useSwipeContext()
  return useAnimatedStyle(() => {
    // `SIZE` counts the handle with its margins, so a track of 400 leaves 344 to travel.
    // `progress` may leave the range from 0 to 1 with the finger; the clamp below keeps the handle
    // on the track.
    const travel = swiperWidth === undefined ? 0 : swiperWidth - SIZE
    const translateX = isComplete
      ? withTiming(0, { duration: DURATION })
      : clamp(progress.get() * travel, 0, travel)
    return { transform: [{ translateX }] }
  })
}

const useSwipe = () => {
  const { progress, swiperWidth, isComplete, disabled, onComplete } = useSwipeContext()
  // Lets one drag confirm once: updates keep coming while the finger moves on past the end.
  const hasCompleted = useSharedValue(false)
  const touchedAt = useSharedValue(0)
  /** How far the finger went until it counted as a swipe, which `translationX` leaves out. */
  const lead = useSharedValue(0)

  // The gesture and animation callbacks run as worklets on the UI thread, so they reach this
  // ordinary function through `scheduleOnRN`.
  const complete = () => {
    triggerHaptic(['impactMedium', 'contextClick'])
    onComplete()
  }

  const gesture = Gesture.Pan()
    .withTestId('swipeToConfirm')
    .enabled(!disabled)
    .activeOffsetX([-1, 1])
    .onBegin(({ absoluteX }) => touchedAt.set(absoluteX))
    .onStart(({ absoluteX }) => {
      // A finger may catch the handle while it still moves by itself. Stopping a run that
      // `confirm` started also ends it unfinished, so it doesn't confirm.
      cancelAnimation(progress)
      hasCompleted.set(false)
      // A finger put down at 20 that counts as a swipe at 26 gives a lead of 6. Without it the
      // handle would trail the finger by that much.
      lead.set(absoluteX - touchedAt.get())
    })
    .onUpdate(({ translationX }) => {
      // What has been confirmed may be refused while the finger is still down: it no longer holds the handle.
      if (swiperWidth === undefined || isComplete || hasCompleted.get()) return
      // With a lead of 6 and a translation of 166, a track of 400 gives 172 / 344, which is 0.5.
      progress.set((translationX + lead.get()) / (swiperWidth - SIZE))
      if (progress.get() < 1) return
      // Set before the call is scheduled, so that the next update already returns early.
      hasCompleted.set(true)
      scheduleOnRN(complete)
    })
    .onEnd(() => {
      // After a full swipe the handle stays at the end until the request shows or the control is
      // reset; a swipe let go earlier slides back.
      if (swiperWidth === undefined || isComplete || progress.get() >= 1) return
      progress.set(withTiming(0, { duration: DURATION, easing: Easing.ease }))
    })

  /** Sends the handle to the end by itself; from there, where nothing came of it, back for another try. */
  const confirm = () => {
    const target = progress.get() < 1 ? 1 : 0
    progress.set(
      withTiming(target, { duration: DURATION }, isFinished => {
        // Neither an interrupted run nor the way back to 0 confirms anything.
        if (isFinished && target === 1) scheduleOnRN(complete)
      }),
    )
  }

  return { gesture, confirm }
}

export const SwipeHandle = ({ label }: { label: string }) => {
  const { tone, disabled, isComplete } = useSwipeContext()
  const { gesture, confirm } = useSwipe()
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <Animated.View
        style={[
          styles.handle,
          { backgroundColor: SWIPE_COLORS[tone].handle },
          disabled && styles.disabled,
          useSwipeHandleStyles(),
        ]}
      >
        <Handle isComplete={isComplete} />
        <ConfirmButton label={label} disabled={disabled} busy={isComplete} onPress={confirm} />
      </Animated.View>
    </GestureDetector>
  )
}

const Handle = ({ isComplete }: { isComplete: boolean }) => {
  // The arrow starts to fade after 125 ms and is gone at 625 ms; the spinner comes in from 250 to
  // 750 ms, so the two overlap. The arrow is back at once when `isComplete` turns false.
  const arrowStyle = useAnimatedStyle(() => ({
    opacity: isComplete ? withDelay(DURATION / 2, withTiming(0, { duration: 2 * DURATION })) : 1,
  }))
  return (
    <>
      <Animated.View style={arrowStyle}>
        <ArrowRight.foundational size={20} color={color.white.pure} />
      </Animated.View>
      {isComplete && (
        <Animated.View entering={FadeIn.duration(2 * DURATION).delay(DURATION)} style={styles.spinner}>
          <ActivityIndicator aria-hidden color={color.white.pure} />
        </Animated.View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  handle: {
    width: HANDLE,
    height: HANDLE,
    margin: SPACING,
    borderRadius: borderRadius[5],
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.4 },
  spinner: { position: 'absolute', inset: 0, justifyContent: 'center' },
})

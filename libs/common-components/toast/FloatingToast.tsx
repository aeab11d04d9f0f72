import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import { ShadowView, useContainerShadow } from '@veltra/design/container'
import { Foundation } from '@veltra/design/Foundation'
import { useConstCallback } from '@veltra/design/hooks'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { CloseSmall } from '@veltra/design/icons/CloseSmall'
import { Warning } from '@veltra/design/icons/Warning'
import { Notification, type NotificationTone } from '@veltra/design/notification'
import { useTheme } from '@veltra/design/theme'
import { areNoticesHeld } from '@veltra/navigation/heldNotices'
import { useReadOut } from '@veltra/platform/readOut'
import { ToastControllerService } from './ToastService'
import type { NotificationProps } from './types'

/** Where a toast is while hidden, in points above its place. */
export const DEFAULT_OFFSET = -25

export const DEFAULT_ICON: Partial<Record<NotificationTone, NotificationProps['icon']>> = {
  primary: CheckSmall,
  positive: CheckSmall,
  negative: CloseSmall,
  warning: Warning,
}

/** How far a finger may move while it taps, in points. */
const TAP_TOLERANCE = 8
const SPRING = { damping: 15, mass: 1, stiffness: 150 }
const { remove, startTimer, clearTimer } = ToastControllerService
const { borderRadius, spacing } = Foundation

/** Follows the finger less the further it goes. */
const damp = (distance: number) => {
  'worklet'
  return Math.sign(distance) * 10 * Math.log(1 + Math.abs(distance) / 10)
}

export interface FloatingToastProps {
  toast: NotificationProps
  /** Slides in with true, and out with false. */
  isOpen: boolean
  onHidden: () => void
}

/** Slides in and out by `isOpen`. A drag upwards closes it; one that ends too early starts its time anew. */
const useSlide = ({ toast, isOpen, onHidden }: FloatingToastProps) => {
  const offset = useSharedValue(DEFAULT_OFFSET)
  /** How far the finger has moved it. No drag keeps it from sliding out, for which the next toast waits. */
  const pull = useSharedValue(0)
  const isDragged = useSharedValue(false)
  const touchedAt = useSharedValue(0)
  const tellHidden = useConstCallback(onHidden)

  useEffect(() => {
    // Its time begins once it can be read: its code may have come late.
    if (isOpen) {
      pull.set(0)
      startTimer()
    }
    offset.set(
      withTiming(isOpen ? 0 : DEFAULT_OFFSET, undefined, isFinished => {
        if (isFinished && !isOpen) scheduleOnRN(tellHidden)
      }),
    )
  }, [isOpen, offset, pull, tellHidden, toast])

  const gesture = Gesture.Pan()
    .enabled(isOpen)
    .minDistance(TAP_TOLERANCE)
    .onBegin(({ absoluteY }) => {
      isDragged.set(false)
      touchedAt.set(absoluteY)
    })
    .onStart(() => {
      isDragged.set(true)
      scheduleOnRN(clearTimer)
    })
    // The gesture itself counts from where it was sure to be a drag.
    .onUpdate(({ absoluteY }) => pull.set(damp(absoluteY - touchedAt.get())))
    .onEnd(() => {
      if (pull.get() <= DEFAULT_OFFSET / 2) {
        scheduleOnRN(remove)
        return
      }
      pull.set(withSpring(0, SPRING))
      scheduleOnRN(startTimer)
    })

  const slideStyle = useAnimatedStyle(() => {
    const translateY = offset.get() + pull.get()
    return {
      opacity: interpolate(translateY, [DEFAULT_OFFSET, -5], [0, 1], Extrapolation.CLAMP),
      transform: [{ translateY }],
    }
  })

  return { gesture, slideStyle, isDragged }
}

/** Below the status bar, which the modal screens of iPhones leave free by themselves. */
const useTop = () => {
  const { top } = useSafeAreaInsets()
  return top > 20 ? top : top + spacing[3]
}

export const FloatingToast = (props: FloatingToastProps) => {
  const { onPress, onDismiss: _, tone = 'primary', ...toast } = props.toast
  const { gesture, slideStyle, isDragged } = useSlide(props)
  const isDark = useTheme() === 'dark'
  const shadow = useContainerShadow({ elevation: '2' })

  const press = () => {
    // A browser takes the end of a drag for a press.
    if (!onPress || isDragged.get() || areNoticesHeld()) return
    onPress()
    remove()
  }

  return (
    <GestureDetector gesture={gesture} touchAction="none">
      <Animated.View
        {...useReadOut([toast.title, toast.text].filter(part => typeof part === 'string').join('. '))}
        style={[styles.toast, { top: useTop() }, slideStyle]}
      >
        <ShadowView shadow={shadow} borderRadius={borderRadius[6]}>
          <Notification
            tone={tone}
            icon={DEFAULT_ICON[tone]}
            {...toast}
            onPress={onPress && press}
            zimHasBlurBackground={isDark}
            zimHasSolidBackground={!isDark}
          />
        </ShadowView>
      </Animated.View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  toast: {
    position: 'absolute',
    left: spacing[3],
    right: spacing[3],
    maxWidth: 480,
    marginHorizontal: 'auto',
  },
})

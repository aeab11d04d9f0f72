import { useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import { useTheme } from '@veltra/design/theme'
import { color } from '@veltra/design/tokens/colors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Widths in points. */
const DOT = 6
const BAR = 66

export interface CarouselTiming {
  /** How long a page shows, in milliseconds. */
  duration?: number
  isPaused?: boolean
  /** The time of the page is up. */
  onNext: () => void
}

interface CarouselDotProps extends CarouselTiming {
  isPrevious?: boolean
  isCurrent?: boolean
  isLast?: boolean
}

/** Stands for a page. That of the present one is a bar, which fills while the page shows. */
export const CarouselDot = ({
  isPrevious = false,
  isCurrent = false,
  isLast = false,
  duration = 5000,
  isPaused = false,
  onNext,
}: CarouselDotProps) => {
  const theme = useTheme()
  // Then every motion ends at once, and the pages would fly past.
  const isStill = useReducedMotion()
  const track = useSharedValue(isCurrent ? BAR : DOT)
  const fill = useSharedValue(DOT)
  const reached = useRef(0)
  const goOn = useEffectEvent(onNext)

  const run = useEffectEvent(() => {
    const rest = duration * (1 - reached.current / BAR)
    fill.set(
      withTiming(BAR, { duration: rest, easing: Easing.linear }, isFinished => {
        if (!isFinished) return
        if (!isLast) return scheduleOnRN(goOn)
        track.set(withTiming(DOT, { duration: 200 }))
        fill.set(withTiming(DOT, { duration: 200 }))
      }),
    )
  })

  useEffect(() => {
    reached.current = 0
    track.set(withTiming(isCurrent ? BAR : DOT, { duration: 400 }))
    fill.set(isCurrent ? DOT : withTiming(DOT, { duration: 400 }))
  }, [isCurrent, track, fill])

  useEffect(() => {
    if (!isCurrent || isPaused || isStill) return
    run()
    return () => {
      reached.current = fill.get()
      cancelAnimation(fill)
    }
  }, [isCurrent, isPaused, isStill, fill])

  const trackStyle = useAnimatedStyle(() => ({ width: track.get() }))
  const fillStyle = useAnimatedStyle(() => ({ width: fill.get() }))
  return (
    <Animated.View style={[styles.track, { backgroundColor: TRACK[theme] }, trackStyle]}>
      {(isPrevious || isCurrent) && (
        <Animated.View style={[styles.fill, { backgroundColor: FILL[theme] }, fillStyle]} />
      )}
    </Animated.View>
  )
}

const TRACK = { light: color.grey[400], dark: color.grey[900] }
const FILL = { light: color.grey[1200], dark: color.grey[50] }

const styles = StyleSheet.create({
  track: { height: DOT, borderRadius: DOT / 2, overflow: 'hidden' },
  fill: { height: DOT, borderRadius: DOT / 2 },
})

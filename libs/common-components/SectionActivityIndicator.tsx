import { memo } from 'react'
import { StatusBar, StyleSheet } from 'react-native'
import Animated, { Easing, useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { LoadingSpinner } from '@veltra/design/loading'
import { isAndroid } from '@veltra/platform/os'
import { useLingering } from './fade-in-out/useLingering'
import { LANDSCAPE_HEADER_HEIGHT } from './landscapeHeader'

const DURATION = 300
const FADE = { duration: DURATION, easing: Easing.inOut(Easing.quad) }

/** There the header and the status bar would push the spinner out of the middle of what is seen. */
const getLift = () => (isAndroid ? LANDSCAPE_HEADER_HEIGHT + (StatusBar.currentHeight ?? 0) : 0)

export type SectionActivityIndicatorProps = { isLoading: boolean; isLandscape?: boolean }

/** Lies over a part of a screen while its data loads, and lets every touch through. */
export const SectionActivityIndicator = memo(
  ({ isLoading, isLandscape = false }: SectionActivityIndicatorProps) => {
    const isThere = useLingering(isLoading, DURATION)
    const fade = useAnimatedStyle(() => ({ opacity: withTiming(isLoading ? 1 : 0, FADE) }))
    return (
      <Animated.View
        pointerEvents="none"
        aria-hidden={!isLoading}
        style={[styles.overlay, isLandscape && { paddingBottom: getLift() }, fade]}
      >
        {isThere && <LoadingSpinner />}
      </Animated.View>
    )
  },
)

const styles = StyleSheet.create({
  overlay: { position: 'absolute', inset: 0, zIndex: 222, alignItems: 'center', justifyContent: 'center' },
})

/*
 * Puts the slider together from a provider, which holds the handle's position and the drag
 * gesture, and the visible parts, which read them from context. Drags, presses on dots and changes
 * from the input all end up moving that one position. The track's width, measured on the outer
 * view, turns it into a value and back.
 */
import { StyleSheet, View, type Insets } from 'react-native'
import { GestureDetector } from 'react-native-gesture-handler'
import { useSpacingStyle } from '../hooks'
import type { SpacingProps } from '../styleUtils'
import { borderRadius } from '../tokens/metrics'
import { CONTAINER_HEIGHT, DEFAULT_MAX, DEFAULT_MIN, DEFAULT_STEP, SLIDER_HEIGHT } from './constants'
import { mapValueToX } from './mapping'
import { SliderInput } from './SliderInput'
import { SliderHandle, SliderProgress, SliderTrack } from './SliderParts'
import { SliderProvider, useSliderContext, type SliderProviderProps } from './SliderProvider'
import { SliderLabel, SliderTooltip } from './SliderTexts'
import { SnapPoints } from './SnapPoints'

type SliderBaseProps = SpacingProps & {
  /**
   * Stops drags and the input, and dims the slider. The caller can still move the handle with
   * `setValue` on the ref.
   */
  disabled?: boolean
  /** Dots on the track that take the handle to even parts of the range; one alone shows none. */
  numberOfSnapPoints?: number
  snapPointTestID?: string
  /**
   * Widens the touch area of the track, which has a default of its own when this is left out.
   */
  hitSlop?: Insets
  /** What the value is of, for screen readers. */
  accessibilityLabel?: string
}

/**
 * Moves by itself: the caller reads and sets the value through the ref, and the callbacks receive it on the grid of
 * steps that begins at `min`.
 */
export type SliderProps = SliderBaseProps & Partial<Omit<SliderProviderProps, 'disabled' | 'children'>>

export const Slider = ({
  ref,
  min = DEFAULT_MIN,
  max = DEFAULT_MAX,
  step,
  initialValue,
  label,
  onChangeStart,
  onChange,
  onChangeEnd,
  ...baseProps
}: SliderProps) => {
  // `||` also replaces a step of 0, which a default parameter would let through. The provider and
  // the base get the same range, so that both convert values alike. A `min` above `max` disables
  // the gesture and the input.
  const range = { min, max, step: step || DEFAULT_STEP }
  return (
    <SliderProvider
      ref={ref}
      {...range}
      disabled={baseProps.disabled || min > max}
      initialValue={initialValue}
      label={label}
      onChangeStart={onChangeStart}
      onChange={onChange}
      onChangeEnd={onChangeEnd}
    >
      <SliderBase {...range} {...baseProps} />
    </SliderProvider>
  )
}

const SliderBase = ({
  min,
  max,
  step,
  disabled = false,
  numberOfSnapPoints,
  snapPointTestID,
  hitSlop,
  accessibilityLabel,
  ...props
}: SliderBaseProps & { min: number; max: number; step: number }) => {
  // After the named props are taken out, the rest are the spacing props, which go to the outer
  // view.
  const { spacingStyle } = useSpacingStyle(props)
  // `slideTo` expects a fraction of the track, so the input's value is mapped with a `trackWidth`
  // of 1. A fraction of 0.25 on a track of 300 points then moves the handle to 75.
  const { onTrackLayout, slideGesture, slideTo, handleSnapPointPress, formattedLabel } = useSliderContext()
  return (
    <View onLayout={onTrackLayout} style={[spacingStyle, disabled && styles.disabled]}>
      <SliderTooltip />
      <GestureDetector gesture={slideGesture} touchAction="pan-y">
        <View collapsable={false} style={styles.gestureArea}>
          <SliderInput
            accessibilityLabel={accessibilityLabel}
            min={min}
            max={max}
            step={step}
            disabled={disabled || min > max}
            text={formattedLabel}
            // At once, so that a key that is held down counts each step.
            onChange={value => slideTo(mapValueToX(value, { min, max, trackWidth: 1 }), 0)}
          >
            <View style={styles.clipBox}>
              <SliderTrack hitSlop={hitSlop}>
                <SliderProgress />
              </SliderTrack>
              <SnapPoints
                numberOfSnapPoints={numberOfSnapPoints}
                disabled={disabled}
                onSnapPointPress={handleSnapPointPress}
                snapPointTestID={snapPointTestID}
              />
            </View>
            <SliderLabel />
          </SliderInput>
        </View>
      </GestureDetector>
      <SliderHandle />
    </View>
  )
}

/**
 * `clipBox` rounds off the track and its dots. The handle is rendered outside it, because it
 * reaches past the left end of the track and would be cut off.
 */
const styles = StyleSheet.create({
  disabled: { opacity: 0.4 },
  gestureArea: { height: CONTAINER_HEIGHT },
  clipBox: {
    height: SLIDER_HEIGHT,
    borderRadius: borderRadius.round,
    justifyContent: 'center',
    overflow: 'hidden',
  },
})

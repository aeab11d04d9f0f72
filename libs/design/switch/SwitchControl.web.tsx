import type { CSSProperties } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { borderRadius } from '../tokens/metrics'
import type { SwitchControlProps } from './SwitchControl'

const WIDTH = 51
const HEIGHT = 31
const MARGIN = 2
const THUMB = HEIGHT - 2 * MARGIN

/** A check box in the look and the size of an iPhone's switch: browsers have no switch of their own. */
export const SwitchControl = ({
  value,
  onValueChange,
  disabled,
  thumbColor,
  trackColor,
  accessibilityLabel,
  testID,
  style,
}: SwitchControlProps) => (
  <View style={[styles.track, { backgroundColor: trackColor[`${value}`] }, style]}>
    <View
      style={[
        styles.thumb,
        { backgroundColor: thumbColor },
        value && { transform: [{ translateX: WIDTH - HEIGHT }] },
      ]}
    />
    <input
      type="checkbox"
      role="switch"
      aria-label={accessibilityLabel}
      data-testid={testID}
      checked={value}
      // Browsers take the focus from what is disabled, as a switch is while its change is saved.
      aria-disabled={disabled}
      tabIndex={disabled ? -1 : undefined}
      onChange={event => disabled || onValueChange?.(event.target.checked)}
      // A switch in a row that can be pressed flips alone.
      onClick={event => event.stopPropagation()}
      style={inputStyle}
    />
  </View>
)

const transition = { transitionDuration: '150ms', transitionTimingFunction: 'ease-out' }

const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: HEIGHT,
    padding: MARGIN,
    borderRadius: borderRadius.round,
    transitionProperty: 'background-color',
    ...transition,
  } as ViewStyle,
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: borderRadius.round,
    boxShadow: '0 2px 5px rgba(0, 0, 0, 0.16)',
    transitionProperty: 'transform, background-color',
    ...transition,
  } as ViewStyle,
})

const inputStyle: CSSProperties = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  margin: 0,
  appearance: 'none',
  borderRadius: borderRadius.round,
  cursor: 'inherit',
}

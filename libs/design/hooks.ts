import { useCallback, useInsertionEffect, useRef, useState } from 'react'
import { StyleSheet, type LayoutChangeEvent, type LayoutRectangle } from 'react-native'
import {
  spacingToStyle,
  type Bleed,
  type SpacingMode,
  type SpacingProps,
  type SpacingStyle,
} from './styleUtils'

export { useTypeStyle } from './text/useTypeStyle'

const NO_SPACING: SpacingStyle = {}
const spacingStyles = new Map<string, SpacingStyle>()

/**
 * Splits a component's props into the style of its spacing props and the rest. Equal spacing gives the
 * identical record everywhere: nearly every element asks for one, and the few that exist are made once.
 */
export const useSpacingStyle = <Props extends SpacingProps>(
  props: Props,
  bleed?: Bleed,
  mode?: SpacingMode,
) => {
  const {
    spacing,
    spacingVertical,
    spacingHorizontal,
    spacingTop,
    spacingBottom,
    spacingStart,
    spacingEnd,
    ...restProps
  } = props
  const style = spacingToStyle(
    { spacing, spacingVertical, spacingHorizontal, spacingTop, spacingBottom, spacingStart, spacingEnd },
    bleed,
    mode,
  )
  const key = JSON.stringify(style)
  let spacingStyle = key === '{}' ? NO_SPACING : spacingStyles.get(key)
  if (!spacingStyle) {
    spacingStyle = StyleSheet.create({ style }).style
    spacingStyles.set(key, spacingStyle)
  }
  return { spacingStyle, restProps }
}

/** A value made once and kept for the component's life. */
export const useConst = <Value>(create: () => Value) => useState(create)[0]

/** A callback whose identity never changes; it runs the function of the latest render. */
export const useConstCallback = <Args extends unknown[], Result>(callback: (...args: Args) => Result) => {
  const latest = useRef(callback)
  useInsertionEffect(() => {
    latest.current = callback
  })
  return useCallback((...args: Args) => latest.current(...args), [])
}

const NOT_LAID_OUT: LayoutRectangle = { x: 0, y: 0, width: 0, height: 0 }

/** The frame of the view that `onLayout` is attached to. */
export const useLayout = () => {
  const [layout, setLayout] = useState(NOT_LAID_OUT)
  const onLayout = useCallback((event: LayoutChangeEvent) => setLayout(event.nativeEvent.layout), [])
  return { layout, onLayout }
}

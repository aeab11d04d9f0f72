import { useCallback, useState } from 'react'
import type { LayoutChangeEvent, LayoutRectangle } from 'react-native'
import { memoizeStyle } from './memoizeStyle'
import {
  spacingToStyle,
  toBleedByAxis,
  type Bleed,
  type BleedByAxis,
  type SpacingMode,
  type SpacingProps,
} from './styleUtils'

export { useTypeStyle } from './text/useTypeStyle'

const getSpacingStyle = memoizeStyle(
  ({ mode, horizontal, vertical, ...props }: SpacingProps & BleedByAxis & { mode?: SpacingMode }) =>
    spacingToStyle(props, { horizontal, vertical }, mode),
)

/**
 * Splits a component's props into the style of its spacing props and the rest. Equal spacing gives the identical
 * record everywhere: nearly every element of a screen asks for one.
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
  const spacingStyle = getSpacingStyle({
    mode,
    ...toBleedByAxis(bleed),
    spacing,
    spacingVertical,
    spacingHorizontal,
    spacingTop,
    spacingBottom,
    spacingStart,
    spacingEnd,
  })
  return { spacingStyle, restProps }
}

/** A value made once and kept for the component's life. */
export const useConst = <Value>(create: () => Value) => useState(create)[0]

/** A callback whose identity never changes; it runs the function of the latest render. */
export { useEffectEvent as useConstCallback } from '@veltra/platform/useEffectEvent'

const NOT_LAID_OUT: LayoutRectangle = { x: 0, y: 0, width: 0, height: 0 }

/** The frame of the view that `onLayout` is attached to. */
export const useLayout = () => {
  const [layout, setLayout] = useState(NOT_LAID_OUT)
  const onLayout = useCallback((event: LayoutChangeEvent) => setLayout(event.nativeEvent.layout), [])
  return { layout, onLayout }
}

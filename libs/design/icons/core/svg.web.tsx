import type { CSSProperties, ReactNode } from 'react'

/**
 * The browser draws vectors by itself. The vector package would wrap every element in a component and
 * load a hundred kilobytes before the first icon shows.
 */
export const Svg = ({
  style,
  testID,
  ...props
}: {
  viewBox?: string
  style: CSSProperties
  testID?: string
  children?: ReactNode
}) => (
  <svg {...props} aria-hidden data-testid={testID} style={{ display: 'block', flexShrink: 0, ...style }} />
)

export const Path = 'path'
export const Line = 'line'
export const Circle = 'circle'
export const Rect = 'rect'
export const ClipPath = 'clipPath'
export const Defs = 'defs'
export const G = 'g'
export const Mask = 'mask'
export const LinearGradient = 'linearGradient'
export const Stop = 'stop'

import type { AccessibilityProps } from 'react-native'
import { spacing, type SpacingStep } from './tokens/metrics'

export type Spacing = SpacingStep | 'bleed'

export type SpacingProps = {
  spacing?: Spacing
  spacingVertical?: Spacing
  spacingHorizontal?: Spacing
  spacingTop?: Spacing
  spacingBottom?: Spacing
  spacingStart?: Spacing
  spacingEnd?: Spacing
}

/** Takes what a component has left of its props, and refuses to compile where that is more than spacing. */
export const onlySpacing = <Rest extends SpacingProps>(
  rest: Rest & Record<Exclude<keyof Rest, keyof SpacingProps>, never>,
): SpacingProps => rest

export type BleedByAxis = { horizontal?: number; vertical?: number }
export type Bleed = number | BleedByAxis
export type SpacingMode = 'margin' | 'padding'

const SIDES = ['Top', 'Bottom', 'Left', 'Right'] as const
export type SpacingStyle = Partial<Record<`${SpacingMode}${(typeof SIDES)[number]}`, number>>

const toPoints = (value: Spacing | undefined, bleed = 0) =>
  value === 'bleed' ? -bleed : value === undefined ? undefined : spacing[value]

export const toBleedByAxis = (bleed?: Bleed) =>
  typeof bleed === 'number'
    ? { horizontal: bleed, vertical: bleed }
    : { horizontal: bleed?.horizontal, vertical: bleed?.vertical }

/** A side wins over its axis, the axis over `spacing`; 0 defers to the next. */
export const spacingToStyle = (props: SpacingProps, bleed?: Bleed, mode?: SpacingMode): SpacingStyle => {
  const { horizontal, vertical } = toBleedByAxis(bleed)
  const block = props.spacingVertical || props.spacing
  const inline = props.spacingHorizontal || props.spacing
  const points = [
    toPoints(props.spacingTop || block, vertical),
    toPoints(props.spacingBottom || block, vertical),
    toPoints(props.spacingStart || inline, horizontal),
    toPoints(props.spacingEnd || inline, horizontal),
  ]
  const prefix = mode === 'padding' ? 'padding' : 'margin'
  const style: SpacingStyle = {}
  SIDES.forEach((side, index) => {
    const value = points[index]
    if (value) style[`${prefix}${side}`] = value
  })
  return style
}

/** A gradient is written as in CSS, which is also how both platforms take it; a plain colour gives nothing. */
export const processGradient = (color: unknown) =>
  typeof color === 'string' && /^(linear|radial)-gradient\(/.test(color) ? color : undefined

const ACCESSIBILITY_PROP = /^(accessib|aria-|onAccessibility|importantForAccessibility$|role$)/

/** Picks what screen readers are told out of a component's props. */
export const getAccessibilityProps = (props: object): AccessibilityProps =>
  Object.fromEntries(Object.entries(props).filter(([name]) => ACCESSIBILITY_PROP.test(name)))

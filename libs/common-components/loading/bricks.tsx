/*
 * Sized placeholders on top of LoadingBackground. LoadingBrick turns size, margins and rounding
 * into one style and passes the other props on; its Foundation variant fixes the colour set by the
 * theme, and the circle takes half its size as radius.
 */
import { memo } from 'react'
import type { DimensionValue, ViewStyle } from 'react-native'
import { useTheme } from '@veltra/design/theme'
import { LoadingBackground, type LoadingBackgroundProps } from './LoadingBackground'

export type LoadingBrickProps = LoadingBackgroundProps &
  Pick<ViewStyle, 'marginTop' | 'marginBottom' | 'marginLeft' | 'marginRight'> & {
    width?: DimensionValue
    height?: number
    /** Makes a pill, or a circle. */
    rounded?: boolean
    borderRadius?: number
  }

export const LoadingBrick = ({
  width = 50,
  height = 14,
  marginTop,
  marginBottom,
  marginLeft,
  marginRight,
  rounded = false,
  borderRadius,
  style,
  ...props
}: LoadingBrickProps) => {
  // A width such as '50%' can't be compared with a number, so the height is taken. More than half
  // the shorter side still gives round ends.
  const roundRadius = typeof width === 'number' ? Math.min(width, height) : height
  // A borderRadius of 0 counts as none given, so together with rounded it still makes a pill.
  const box = {
    width,
    height,
    marginTop,
    marginBottom,
    marginLeft,
    marginRight,
    borderRadius: borderRadius || (rounded ? roundRadius : 0),
  }
  return <LoadingBackground {...props} style={[box, style]} />
}

/** In the greys of skeletons. */
export const FoundationLoadingBrick = (props: LoadingBrickProps) => (
  <LoadingBrick {...props} colorSet={`${useTheme()}Foundation`} />
)

type LoadingCircleProps = Pick<LoadingBackgroundProps, 'colorSet' | 'opacity' | 'style'> & { size: number }

export const LoadingCircle = memo(({ size, style, ...props }: LoadingCircleProps) => (
  <LoadingBackground {...props} style={[{ width: size, height: size, borderRadius: size / 2 }, style]} />
))

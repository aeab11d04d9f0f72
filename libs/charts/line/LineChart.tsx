/*
 * Draws a series of numbers as an SVG line, optionally with an area beneath it. The points first
 * pass through useMovingPoints, which may hand back in-between values, and drawShape then turns
 * them and the size given by Drawing into the paths. An animated view around it all fades and
 * lifts the chart as loading ends. Colours come from the theme unless the caller brings its own.
 */
import { memo, useEffect, type ComponentProps } from 'react'
import { View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { Defs, LinearGradient, Path, Stop } from '@veltra/design/icons/core/svg'
import { useThemeContext } from '@veltra/design/palette/useThemeContext'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { Drawing } from '../drawing/Drawing'
import { drawShape, type Curve } from '../drawing/paths'
import type { Insets } from '../drawing/scale'
import { useSvgId } from '../drawing/useSvgId'
import { DEFAULT_LINE_CHART_HEIGHT } from './constants'
import { useMovingPoints } from './hooks/useMovingPoints'

interface GradientProps {
  start?: ComponentProps<typeof Stop>
  end?: ComponentProps<typeof Stop>
  props?: ComponentProps<typeof LinearGradient>
}

export interface LineChartProps {
  /** From left to right, evenly spaced. */
  points?: readonly number[]
  /** A colour of the theme; wins over `lineColor`. */
  strokeColor?: string
  lineColor?: string
  /** Hides the chart. */
  isLoading?: boolean
  height?: number
  contentInset?: Insets
  /** Fills the area under the line, with the background or the gradient. */
  useArea?: boolean
  hasGradient?: boolean
  strokeWidth?: number
  curve?: Curve
  gradientProps?: GradientProps
  /** Lets the line move to its new points. */
  animateChange?: boolean
}

const DURATION = 200
const RISE = 10
/**
 * One shared array, so that missing points keep the same reference from render to render; a fresh
 * one would rerun the layout effect in useMovingPoints each time.
 */
const NO_POINTS: readonly number[] = []

/** The chart comes up from a little below. */
const useAppearance = (isLoading: boolean, hasPoints: boolean) => {
  const shown = useSharedValue(0)
  const appear = useEffectEvent(() => {
    // When loading starts, both steps aim at 0, so the chart vanishes at once instead of fading
    // out. When it ends with points at hand, the chart starts from 0 and takes 200 ms to reach 1.
    if (hasPoints || isLoading) shown.set(0)
    shown.set(withTiming(isLoading ? 0 : 1, { duration: DURATION }))
  })
  // New points alone don't let the chart come again.
  useEffect(() => appear(), [isLoading])
  // Halfway, at 0.5, the chart is half opaque and 5 points below its place.
  return useAnimatedStyle(() => ({
    opacity: shown.get(),
    transform: [{ translateY: RISE * (1 - shown.get()) }],
  }))
}

/**
 * The id follows the spread props, so that gradientProps can't replace it and break the reference
 * from the fill. In the stops the spread comes last, so start and end may override any default.
 */
const Gradient = ({ id, color, start, end, props }: GradientProps & { id: string; color: string }) => (
  <Defs>
    <LinearGradient x1="0%" y1="20%" x2="0%" y2="100%" {...props} id={id}>
      <Stop offset="0%" stopColor={color} stopOpacity="0.05" {...start} />
      <Stop offset="90%" stopColor={color} stopOpacity="0" {...end} />
    </LinearGradient>
  </Defs>
)

/**
 * memo compares by reference: a new array with the same numbers renders again and, with
 * animateChange, starts another move.
 */
export const LineChart = memo(
  ({
    points,
    strokeColor,
    lineColor,
    isLoading = false,
    height = DEFAULT_LINE_CHART_HEIGHT,
    contentInset,
    useArea = false,
    hasGradient = false,
    strokeWidth = 2,
    curve,
    gradientProps,
    animateChange = false,
  }: LineChartProps) => {
    const { theme } = useThemeContext()
    // A strokeColor that the theme doesn't know falls through to lineColor, then to the primary
    // colour.
    const stroke = (strokeColor && theme[strokeColor]) || lineColor || theme.primary
    const gradientId = useSvgId('gradient')
    // An empty array still counts as points here; only a missing one doesn't.
    const appearance = useAppearance(isLoading, !!points)
    const values = useMovingPoints(points ?? NO_POINTS, animateChange)
    const fill = hasGradient ? `url(#${gradientId})` : theme.backgroundPrimary
    // The strip at the bottom is as high as the lower inset and has the colour of the plain area.
    // It is left out with a gradient, or with fewer than two values.
    return (
      <Animated.View style={appearance}>
        {useArea && !hasGradient && values.length > 1 && (
          <View
            style={{
              position: 'absolute',
              bottom: 0,
              width: '100%',
              height: contentInset?.bottom ?? 0,
              backgroundColor: theme.backgroundPrimary,
            }}
          />
        )}
        <Drawing style={{ height }}>
          {size => {
            // The index serves as x, which spaces the points evenly: 7, 9, 8 become (0, 7), (1,
            // 9), (2, 8).
            const shape = drawShape({ points: values.map((y, x) => ({ x, y })), size, contentInset, curve })
            return (
              <>
                {hasGradient && <Gradient id={gradientId} color={stroke} {...gradientProps} />}
                {useArea && <Path d={shape.area} fill={fill} />}
                <Path
                  d={shape.line}
                  fill="none"
                  stroke={stroke}
                  strokeWidth={strokeWidth}
                  strokeLinecap="round"
                  strokeLinejoin="round"
                />
              </>
            )
          }}
        </Drawing>
      </Animated.View>
    )
  },
)

import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { toGradientStyle } from '@veltra/design/gradient'
import { toRgb } from './toRgb'

export interface GradientPoint {
  x: number
  y: number
}

interface GradientContainerProps {
  color: string
  height?: number
  /** Fills the end of its parent, instead of reaching out above it. */
  absolute?: boolean
  start?: GradientPoint
  end?: GradientPoint
  children?: ReactNode
}

const TOP: GradientPoint = { x: 0.5, y: 0 }
const BOTTOM: GradientPoint = { x: 0.5, y: 1 }

const toAngle = (start: GradientPoint, end: GradientPoint) =>
  90 + (Math.atan2(end.y - start.y, end.x - start.x) * 180) / Math.PI

/** Lets content fade out below what lies over it. */
export const GradientContainer = ({
  color,
  height = 16,
  absolute = false,
  start = TOP,
  end = BOTTOM,
  children,
}: GradientContainerProps) => {
  const rgb = toRgb(color)
  const gradient = toGradientStyle(
    `linear-gradient(${toAngle(start, end)}deg, rgba(${rgb},0) 0%, rgba(${rgb},1) 80%)`,
  )
  return (
    <View style={absolute && [styles.pinned, { height }]}>
      <View
        style={[absolute ? StyleSheet.absoluteFill : [styles.pinned, { height, top: -height }], gradient]}
      />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  pinned: { position: 'absolute', right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
})

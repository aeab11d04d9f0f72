import type { ReactNode } from 'react'
import { StyleSheet, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native'
import { Foundation } from '@veltra/design/Foundation'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { useTheme } from '@veltra/design/theme'
import { createPulsingView } from './createPulsingView'

const { grey } = Foundation.color
const PulsingView = createPulsingView({ from: 1, to: 0.4, periodInMs: 1600, isEased: true })

const FILL = { light: grey['opacity-12'], dark: grey['opacity-16'] }

export type SkeletonLoaderProps = SpacingProps & {
  width?: DimensionValue
  height?: DimensionValue
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

export const Box = ({ width, height, style, children, ...props }: SkeletonLoaderProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <PulsingView
      style={[styles.box, { backgroundColor: FILL[useTheme()], width, height }, style, spacingStyle]}
    >
      {children}
    </PulsingView>
  )
}

const styles = StyleSheet.create({ box: { borderRadius: 4 } })

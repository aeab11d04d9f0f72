import type { ReactNode } from 'react'
import { StyleSheet, View, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native'
import { PAIR_ICON_SIZE, type PairIconSize } from '@veltra/design/asset-icon'
import { Foundation } from '@veltra/design/Foundation'
import { useSpacingStyle } from '@veltra/design/hooks'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { Text, type TextType } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { PulsingView } from './PulsingView'

const { grey } = Foundation.color
const FILL = { light: grey['opacity-12'], dark: grey['opacity-16'] }

export type SkeletonLoaderProps = SpacingProps & {
  width?: DimensionValue
  height?: DimensionValue
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

const Box = ({ width, height, style, children, ...props }: SkeletonLoaderProps) => {
  const { spacingStyle } = useSpacingStyle(props)
  return (
    <PulsingView
      style={[styles.box, { backgroundColor: FILL[useTheme()], width, height }, style, spacingStyle]}
    >
      {children}
    </PulsingView>
  )
}

/** As high as a line of that type, whatever the size of the system's font. */
const TextBox = ({ type = 'label1', ...props }: SkeletonLoaderProps & { type?: TextType }) => (
  <View>
    <Box {...props}>
      <Text type={type}> </Text>
    </Box>
  </View>
)

const AssetPairCircle = ({ size = 'lg', ...props }: SkeletonLoaderProps & { size?: PairIconSize }) => {
  const points = PAIR_ICON_SIZE[size]
  return <Box width={points} height={points} style={{ borderRadius: points / 2 }} {...props} />
}

/** Stands in for content that is still loading, with variants as large as the real thing, so that nothing jumps. */
export const SkeletonLoader = Object.assign(Box, { Text: TextBox, ZimAssetPair: AssetPairCircle })

const styles = StyleSheet.create({ box: { borderRadius: 4 } })

import { StyleSheet, View } from 'react-native'
import { useZimBadgeStyle, type BadgeSize } from '@veltra/design/badge/useZimBadgeStyle'
import type { ButtonEmphasis } from '@veltra/design/button/colors'
import { useZimButtonSizes, type ButtonDirection, type ButtonSize } from '@veltra/design/button/sizes'
import { Foundation } from '@veltra/design/Foundation'
import { useZimIconButtonSizes } from '@veltra/design/icon-button/styles'
import { ICON_SIZE } from '@veltra/design/icons/core/constants'
import { useZimInputSizes, type InputSize } from '@veltra/design/input/sizes'
import { Box, type SkeletonLoaderProps } from './Box'
import { BlankLine } from './shapes'

const { borderRadius, spacing } = Foundation

// The outlines of the real controls, from the same tables.

type ButtonBoxProps = SkeletonLoaderProps & {
  direction?: ButtonDirection
  emphasis?: ButtonEmphasis
  fullWidth?: boolean
  size?: ButtonSize
}

export const Button = ({
  direction = 'horizontal',
  emphasis = 'high',
  fullWidth = false,
  size = 'lg',
  ...props
}: ButtonBoxProps) => {
  const { iconSize, iconMargin, textType, textMargin, ...box } = useZimButtonSizes(direction, size, emphasis)
  return (
    <Box style={[styles.clipped, box, fullWidth && styles.fullWidth]} {...props}>
      <View style={[styles.content, { gap: iconMargin }]}>
        {direction === 'vertical' && <Square size={ICON_SIZE[iconSize]} />}
        <View style={{ marginVertical: textMargin }}>
          <BlankLine type={textType} />
        </View>
      </View>
    </Box>
  )
}

export const IconButton = ({
  emphasis = 'high',
  size = 'xl',
  ...props
}: SkeletonLoaderProps & { emphasis?: ButtonEmphasis; size?: ButtonSize | 'xxl' }) => {
  // The largest has no surface, and the icon of the one below.
  const isLargest = size === 'xxl'
  const { iconSize, ...box } = useZimIconButtonSizes(isLargest ? 'xl' : size)
  const isBare = emphasis === 'none'
  return (
    <Box style={[styles.clipped, !isBare && !isLargest && box]} {...props}>
      <View style={styles.content}>
        <Square size={isBare ? iconSize : ICON_SIZE.sm} />
      </View>
    </Box>
  )
}

/** The room that an icon takes. */
const Square = ({ size }: { size: number }) => <View style={{ width: size, height: size }} />

export const Input = ({ size = 'lg' }: { size?: InputSize }) => (
  <Box style={[styles.input, { minHeight: useZimInputSizes(size).minHeight }]} />
)

export const Badge = ({ size = 'lg', ...props }: SkeletonLoaderProps & { size?: BadgeSize }) => {
  const { textType, paddingHorizontal, paddingVertical, borderRadius } = useZimBadgeStyle({
    emphasis: 'low',
    tone: 'neutral',
    size,
  })
  return (
    <Box style={[styles.clipped, { paddingHorizontal, paddingVertical, borderRadius }]} {...props}>
      <BlankLine type={textType} />
    </Box>
  )
}

export const TabButton = (props: SkeletonLoaderProps) => (
  <Box style={styles.tab} {...props}>
    <BlankLine type="label1" />
  </Box>
)

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  fullWidth: { flex: 1 },
  content: { alignItems: 'center', justifyContent: 'center' },
  input: { borderRadius: borderRadius[5] },
  tab: { borderRadius: borderRadius[4], paddingHorizontal: spacing[3], paddingVertical: 6 },
})

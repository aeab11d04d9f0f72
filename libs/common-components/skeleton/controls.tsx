import { StyleSheet, View } from 'react-native'
import type { BadgeSize } from '@veltra/design/badge/useZimBadgeStyle'
import type { ButtonEmphasis } from '@veltra/design/button/colors'
import { useZimButtonSizes, type ButtonDirection, type ButtonSize } from '@veltra/design/button/sizes'
import { Foundation } from '@veltra/design/Foundation'
import { useZimIconButtonSizes } from '@veltra/design/icon-button/styles'
import { ICON_SIZE } from '@veltra/design/icons/core/constants'
import { useZimInputSizes, type InputSize } from '@veltra/design/input/sizes'
import type { TypeToken } from '@veltra/design/tokens/typography'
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
}: SkeletonLoaderProps & { emphasis?: ButtonEmphasis; size?: ButtonSize }) => {
  const { iconSize, ...box } = useZimIconButtonSizes(size)
  const isBare = emphasis === 'none'
  return (
    <Box style={[styles.clipped, !isBare && box]} {...props}>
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

const BADGES: Record<BadgeSize, { radius: number; horizontal: number; vertical: number; type: TypeToken }> = {
  sm: { radius: borderRadius[3], horizontal: spacing[2], vertical: spacing[1], type: 'plex/10/regular' },
  md: { radius: borderRadius[4], horizontal: spacing[3], vertical: spacing[2], type: 'plex/12/regular' },
  lg: { radius: borderRadius[5], horizontal: spacing[4], vertical: spacing[3], type: 'plex/12/regular' },
}

export const Badge = ({ size = 'lg', ...props }: SkeletonLoaderProps & { size?: BadgeSize }) => {
  const { radius, horizontal, vertical, type } = BADGES[size]
  const box = { borderRadius: radius, paddingHorizontal: horizontal, paddingVertical: vertical }
  return (
    <Box style={[styles.clipped, box]} {...props}>
      <BlankLine type={type} />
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

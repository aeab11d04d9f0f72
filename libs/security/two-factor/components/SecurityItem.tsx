/*
 * Draws a pressable row with an icon and a label on the left and an optional badge on the right.
 * The whole row is one button, and the badge is plain display.
 */
import { StyleSheet } from 'react-native'
import { Badge, type BadgeProps } from '@veltra/design/badge'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'

interface SecurityItemProps {
  onPress: () => void
  icon: IconComponent
  text: string
  /**
   * Without a text no badge is drawn, even if a tone is given. Size stays out of the type because
   * the row sets it, and a size spread in afterwards would override that.
   */
  badge?: Pick<BadgeProps, 'text' | 'tone'>
}

/** Leads to one of the ways in which the account is protected, and tells how that one stands. */
export const SecurityItem = ({ onPress, icon, text, badge }: SecurityItemProps) => (
  <Touchable
    accessibilityRole="button"
    activeOpacity={1}
    activeBackgroundColor={color.purple['opacity-16']}
    style={styles.row}
    onPress={onPress}
  >
    <Layout horizontal align="center" gap={3} shrink>
      <CircleIcon size="md" tone="primary" icon={icon} />
      <Layout shrink>
        <Text type="label1">{text}</Text>
      </Layout>
    </Layout>
    {badge?.text && <Badge size="md" {...badge} />}
  </Touchable>
)

/**
 * The space between pushes the badge to the far end, while the label's shrinking layout gives way
 * to it when the text is long.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing[3],
    paddingVertical: spacing[3],
    borderRadius: borderRadius[4],
    backgroundColor: color.transparent,
  },
})

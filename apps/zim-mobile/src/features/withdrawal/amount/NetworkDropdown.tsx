import { ChevronDownSmall } from '@veltra/design/icons/ChevronDownSmall'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'

interface NetworkDropdownProps {
  label: string
  network: string
  /** There is no other. */
  disabled: boolean
  onPress?: () => void
}

/** How the money travels, and the way to choose that. */
export const NetworkDropdown = ({ label, network, disabled, onPress }: NetworkDropdownProps) => (
  <Layout horizontal align="center" justify="between" gap={5}>
    <Text type="body2" tone="neutral">
      {label}
    </Text>
    <Touchable
      accessibilityRole={disabled ? undefined : 'button'}
      accessibilityLabel={`${label}, ${network}`}
      disabled={disabled}
      hitSlop={12}
      style={{ flexShrink: 1 }}
      onPress={onPress}
    >
      <Layout horizontal align="center" gap={2}>
        <Layout shrink>
          <Text type="label1" numberOfLines={1}>
            {network}
          </Text>
        </Layout>
        {!disabled && <ChevronDownSmall size="sm" />}
      </Layout>
    </Touchable>
  </Layout>
)

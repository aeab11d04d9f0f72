import type { ReactNode } from 'react'
import { AssetIcon } from '@veltra/design/asset-icon'
import { ChevronDownSmall } from '@veltra/design/icons/ChevronDownSmall'
import { Globe } from '@veltra/design/icons/Globe'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'

interface DropdownProps {
  label: string
  value?: string
  icon?: ReactNode
  onPress?: () => void
}

/** What the address belongs to, and the way to another. */
const Dropdown = ({ label, value = '', icon, onPress }: DropdownProps) => (
  <Layout horizontal align="center" justify="between" gap={5}>
    <Text type="label1" tone="neutral">
      {label}
    </Text>
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={`${label}, ${value}`}
      hitSlop={12}
      style={{ flexShrink: 1 }}
      onPress={onPress}
    >
      <Layout horizontal align="center" gap={2}>
        {icon}
        <Layout shrink>
          <Text type="label1" numberOfLines={1}>
            {value}
          </Text>
        </Layout>
        <ChevronDownSmall size="sm" />
      </Layout>
    </Touchable>
  </Layout>
)

export const NetworkDropdown = ({
  network,
  ...props
}: Omit<DropdownProps, 'value' | 'icon'> & { network?: string }) => (
  <Dropdown
    {...props}
    value={network}
    icon={network ? <AssetIcon isNetwork asset={network} size="sm" /> : <Globe size="sm" />}
  />
)

export const MethodDropdown = ({
  method,
  ...props
}: Omit<DropdownProps, 'value' | 'icon'> & { method?: string }) => <Dropdown {...props} value={method} />

import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface DepositMethodButtonProps {
  title: string
  description: string
  icon: IconComponent
  onPress: () => void
  accessibilityLabel: string
}

export const DepositMethodButton = ({
  title,
  description,
  icon,
  onPress,
  accessibilityLabel,
}: DepositMethodButtonProps) => (
  <Card accessible accessibilityLabel={accessibilityLabel} onPress={onPress}>
    <Layout gap={4}>
      <Layout horizontal align="center" gap={4}>
        <CircleIcon icon={icon} size="md" />
        <Layout shrink>
          <Text type="heading5" accessibilityRole="text" aria-level={undefined}>
            {title}
          </Text>
        </Layout>
      </Layout>
      <Text type="body2" tone="neutral">
        {description}
      </Text>
    </Layout>
  </Card>
)

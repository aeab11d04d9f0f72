import type { ReactElement } from 'react'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface YubiKeyOptionListItemProps {
  title: string
  description: string
  icon: ReactElement
  onPress: () => void
}

/** One way to use a key. */
export const YubiKeyOptionListItem = ({ title, description, icon, onPress }: YubiKeyOptionListItemProps) => (
  <Card onPress={onPress}>
    <Layout horizontal align="center" justify="between" gap={3}>
      <Layout flex gap={3}>
        <Text type="heading5">{title}</Text>
        <Text type="body1" tone="neutral">
          {description}
        </Text>
      </Layout>
      {icon}
    </Layout>
  </Card>
)

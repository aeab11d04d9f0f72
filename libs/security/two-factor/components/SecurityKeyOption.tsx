/*
 * Draws a card with a title, a description and an arrow that hints at a next step.
 */
import { Card, type CardProps } from '@veltra/design/card'
import { ChevronRightSmall } from '@veltra/design/icons/ChevronRightSmall'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/**
 * Both card props are passed straight through: the press handler, and the position that tells the
 * card where it stands in a group.
 */
interface SecurityKeyOptionProps extends Pick<CardProps, 'onPress' | 'groupPosition'> {
  title: string
  description: string
}

/** One way to use a security key. */
export const SecurityKeyOption = ({ title, description, ...props }: SecurityKeyOptionProps) => (
  <Card {...props}>
    <Layout horizontal align="center" justify="between" gap={3}>
      <Layout shrink>
        <Text type="label1">{title}</Text>
        <Text type="body2" tone="neutral">
          {description}
        </Text>
      </Layout>
      <ChevronRightSmall tone="dimmed" />
    </Layout>
  </Card>
)

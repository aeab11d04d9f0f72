import type { ReactNode } from 'react'
import { CircleIcon } from '@veltra/design/circle-icon'
import { CheckSmall } from '@veltra/design/icons/CheckSmall'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface AutoEarnHeaderItemProps {
  title: string
  /** A text, or an element that shows as it is. */
  description: ReactNode
}

/** One thing that speaks for it. */
export const AutoEarnHeaderItem = ({ title, description }: AutoEarnHeaderItemProps) => (
  <Layout horizontal gap={4}>
    <CircleIcon icon={CheckSmall} size="sm" />
    <Layout flex gap={1}>
      <Text type="label1">{title}</Text>
      {typeof description === 'string' ? (
        <Text type="body2" tone="neutral">
          {description}
        </Text>
      ) : (
        description
      )}
    </Layout>
  </Layout>
)

import type { ReactNode } from 'react'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Bell } from '@veltra/design/icons/Bell'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface PriceAlertsEmptyStateProps {
  title: string
  subtitle: string
  /** What the user can do about it. */
  children?: ReactNode
}

export const PriceAlertsEmptyState = ({ title, subtitle, children }: PriceAlertsEmptyStateProps) => (
  <Layout flex align="center" justify="center" spacingHorizontal={7}>
    <CircleIcon icon={Bell} size="xl" />
    <Text type="label1" textAlign="center" spacingTop={5}>
      {title}
    </Text>
    <Text type="body2" textAlign="center" spacingTop={2} spacingBottom={5}>
      {subtitle}
    </Text>
    {children}
  </Layout>
)

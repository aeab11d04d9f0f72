import type { ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface GroupProps {
  title: string
  children: ReactNode
}

export const Group = ({ title, children }: GroupProps) => (
  <Layout gap={3}>
    <Text type="heading5" accessibilityRole="header">
      {title}
    </Text>
    {children}
  </Layout>
)

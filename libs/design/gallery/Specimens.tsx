import type { ReactNode } from 'react'
import { Layout } from '../layout'
import { Text } from '../text'

/** Variants under a common name, in a row that wraps. */
export const Specimens = ({ title, children }: { title: string; children: ReactNode }) => (
  <Layout gap={3}>
    <Text type="caption1" tone="neutral">
      {title}
    </Text>
    <Layout horizontal wrap align="center" gap={4}>
      {children}
    </Layout>
  </Layout>
)

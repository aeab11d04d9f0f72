import { memo, type ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/** A titled group of rows. */
export const SecuritySection = memo(({ title, children }: { title: string; children?: ReactNode }) => (
  <Layout gap={4}>
    <Text type="label2" tone="neutral" accessibilityRole="header">
      {title}
    </Text>
    {children}
  </Layout>
))

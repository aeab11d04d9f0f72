import type { ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

/** One filter of a panel, under its name. */
export const FilterSection = ({ title, children }: { title: string; children: ReactNode }) => (
  <Layout>
    <Text accessibilityRole="header" spacingBottom={3}>
      {title}
    </Text>
    {children}
  </Layout>
)

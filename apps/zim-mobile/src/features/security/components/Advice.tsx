import type { ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface AdviceProps {
  left: ReactNode
  title: string
  text: string
  /** A link or a button below the text. */
  children?: ReactNode
}

/** One thing that the user has to know or to do. */
export const Advice = ({ left, title, text, children }: AdviceProps) => (
  <Layout horizontal align="start" gap={4}>
    {left}
    <Layout flex align="start" gap={1}>
      <Text type="heading5">{title}</Text>
      <Text type="body2" tone="neutral">
        {text}
      </Text>
      {children}
    </Layout>
  </Layout>
)

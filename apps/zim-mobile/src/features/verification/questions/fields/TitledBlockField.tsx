import type { ReactNode } from 'react'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

interface TitledBlockFieldProps {
  title: string
  /** The number of the step. */
  index?: number | string
  children?: ReactNode
}

/** One step of an instruction. */
export const TitledBlockField = ({ title, index, children }: TitledBlockFieldProps) => (
  <Layout gap={4}>
    <Layout horizontal gap={2}>
      {!!index && <Text type="label1">{`${index}.`}</Text>}
      <Layout shrink>
        <Text type="label1">{title}</Text>
      </Layout>
    </Layout>
    <Layout gap={4} spacingStart={5}>
      {children}
    </Layout>
  </Layout>
)

import { Check } from '@veltra/design/icons/Check'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'

export const CheckRow = ({ title }: { title: string }) => (
  <Layout horizontal gap={3}>
    <Check size="sm" tone="positive" />
    <Layout shrink>
      <Text>{title}</Text>
    </Layout>
  </Layout>
)

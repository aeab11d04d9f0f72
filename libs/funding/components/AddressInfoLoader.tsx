import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Card } from '@veltra/design/card'
import { Layout } from '@veltra/design/layout'
import type { SpacingProps } from '@veltra/design/styleUtils'

/** Stands in place of a saved address while it loads. */
export const AddressInfoLoader = (props: SpacingProps) => (
  <Card {...props}>
    <Layout horizontal align="center" gap={5}>
      <SkeletonLoader.AssetIcon size="md" />
      <Layout gap={1}>
        <SkeletonLoader.Text width={150} />
        <SkeletonLoader.Text width={100} type="caption1" />
      </Layout>
    </Layout>
  </Card>
)

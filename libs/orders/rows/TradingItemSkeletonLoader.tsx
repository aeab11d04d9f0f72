import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'

/** A row of orders, positions or trades while they load. */
export const TradingItemSkeletonLoader = () => (
  <Layout horizontal justify="between">
    <SkeletonLoader.ZimAssetPair spacingVertical={2} />
    <Layout flex gap={1} spacingHorizontal={4}>
      <SkeletonLoader.Text width={80} />
      <SkeletonLoader.Text type="body2" width={80} />
      <SkeletonLoader.Text type="body2" width={80} />
    </Layout>
    <Layout align="end" gap={1}>
      <SkeletonLoader.Text width={40} />
      <SkeletonLoader.Text width={40} />
    </Layout>
  </Layout>
)

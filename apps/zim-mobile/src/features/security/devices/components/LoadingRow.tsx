import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'

export const LoadingRow = () => (
  <Layout horizontal align="center" gap={4} spacing={4}>
    <SkeletonLoader.CircleIcon size="lg" />
    <Layout>
      <SkeletonLoader.Text type="label1" width={100} />
      <SkeletonLoader.Text type="body2" width={150} spacingTop={1} />
    </Layout>
  </Layout>
)

import { memo } from 'react'
import { Layout } from '@veltra/design/layout'
import { AssetIcon, TextBox } from '../skeleton/shapes'

/** A balance while it loads. */
export const BalanceLoadingRow = memo(() => (
  <Layout horizontal align="center" gap={4}>
    <AssetIcon size="lg" />
    <Layout flex gap={2}>
      <TextBox width={70} />
      <TextBox type="label2" width={50} />
    </Layout>
    <Layout align="end" gap={2}>
      <TextBox width={70} />
      <TextBox type="label2" width={50} />
    </Layout>
  </Layout>
))

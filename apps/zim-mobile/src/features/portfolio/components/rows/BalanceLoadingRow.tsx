import { memo } from 'react'
import { BalanceLoadingRow as BalanceSkeleton } from '@veltra/common-components/asset-list-item'
import { Layout } from '@veltra/design/layout'
import { ListItem } from '@veltra/design/list-item'

/** The row of a list that loads. */
export const BalanceLoadingRow = memo(({ isFirst, isLast }: { isFirst?: boolean; isLast?: boolean }) => (
  <ListItem spacingTop={isFirst ? 3 : undefined} spacingBottom={isLast ? 3 : undefined}>
    <Layout flex>
      <BalanceSkeleton />
    </Layout>
  </ListItem>
))

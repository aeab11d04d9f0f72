import type { ComponentProps } from 'react'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { useOrdersHistory } from '@veltra/orders/closedOrders/useOrdersHistory'

type Props = Partial<Omit<ComponentProps<typeof RefreshControl>, 'isLoading' | 'onRefresh'>>

/** Loads the closed orders anew. The open ones are live. */
export const OpenOrdersScreenRefreshControl = (props: Props) => {
  const { isFetching, refetch } = useOrdersHistory({ notifyOnChangeProps: ['isFetching'] })
  return <RefreshControl {...props} progressViewOffset={0} isLoading={isFetching} onRefresh={refetch} />
}

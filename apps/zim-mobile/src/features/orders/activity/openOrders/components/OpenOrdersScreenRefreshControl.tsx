import { useState, type ComponentProps } from 'react'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { useOrdersHistory } from '@veltra/orders/closedOrders/useOrdersHistory'

type Props = Partial<Omit<ComponentProps<typeof RefreshControl>, 'isLoading' | 'onRefresh'>>

/** Loads the closed orders anew. The open ones are live. */
export const OpenOrdersScreenRefreshControl = (props: Props) => {
  const { refetch } = useOrdersHistory({ notifyOnChangeProps: [] })
  // The query itself says that it loads only after the next render, when the control has given up already.
  const [isRefreshing, setIsRefreshing] = useState(false)
  const refresh = async () => {
    setIsRefreshing(true)
    await refetch()
    setIsRefreshing(false)
  }
  return (
    <RefreshControl
      {...props}
      progressViewOffset={0}
      isLoading={isRefreshing}
      onRefresh={() => void refresh()}
    />
  )
}

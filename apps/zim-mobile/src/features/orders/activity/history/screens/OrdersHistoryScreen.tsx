import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { MAX_ORDERS_PER_PAGE } from '@veltra/orders/closedOrders/orderHistoryQuery'
import { useOrdersHistory } from '@veltra/orders/closedOrders/useOrdersHistory'
import type { ClosedOrderWithAssets } from '@veltra/orders/order'
import { OrdersHistoryItem } from '@veltra/orders/rows/OrdersHistoryItem'
import { toOrdersHistoryItem } from '@veltra/orders/rows/toOrdersHistoryItem'
import { HistoryList } from '../components/HistoryList'
import { PagedListFooter } from '../components/PagedListFooter'

const getKey = ({ orderId }: ClosedOrderWithAssets) => orderId

const renderRow = (order: ClosedOrderWithAssets) => (
  <OrdersHistoryItem {...toOrdersHistoryItem(order)} spacingBottom={5} />
)

/** The user's closed spot and margin orders. */
export const OrdersHistoryScreen = () => {
  const { t } = useTranslation()
  const history = useOrdersHistory()
  const { data, groupedOrderHistory, isLoading, isFetching } = history
  const groups = useMemo(
    () => groupedOrderHistory.map(({ name, trades }) => ({ name, items: trades })),
    [groupedOrderHistory],
  )
  return (
    <HistoryList
      groups={groups}
      getKey={getKey}
      renderRow={renderRow}
      isLoading={isLoading}
      retry={history.isError ? history.refetch : undefined}
      empty={t('tradingActivity.orders.empty')}
      onFetchMore={history.onFetchMore}
      refreshControl={
        <RefreshControl
          progressViewOffset={0}
          isLoading={history.isFetchingNewItems}
          onRefresh={() => void history.fetchNewData()}
        />
      }
      ListFooterComponent={
        <PagedListFooter
          isShort={(data?.pages[0]?.closed.length ?? 0) < MAX_ORDERS_PER_PAGE}
          hasMore={history.hasNextPage}
          isLoadingMore={isFetching && !isLoading}
          retry={history.isError ? history.onFetchMore : undefined}
        />
      }
    />
  )
}

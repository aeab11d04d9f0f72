import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { LoadedRows } from '@veltra/common-components/list-state'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import * as actions from '@veltra/notifications/priceAlerts/actions'
import * as selectors from '@veltra/notifications/priceAlerts/selectors'

export interface AlertList<Item> extends LoadedRows<Item> {
  hasMore: boolean
  isLoadingMore: boolean
  loadMore: () => void
}

interface ListSource<Item> {
  itemsSelector: (state: RootState) => readonly Item[]
  isMissingSelector: (state: RootState) => boolean
  errorSelector: (state: RootState) => unknown
  hasMoreSelector: (state: RootState) => boolean
  isLoadingMoreSelector: (state: RootState) => boolean
  load: () => Action
  loadMore: () => Action
}

/** A list of alerts whose first page loads whenever the user comes to it. */
const createAlertList =
  <Item>(source: ListSource<Item>) =>
  (): AlertList<Item> => {
    const { dispatch } = useStore<RootState, Action>()
    const items = useSelector(source.itemsSelector)
    const isMissing = useSelector(source.isMissingSelector)
    const load = useCallback(() => void dispatch(source.load()), [dispatch])
    useFocusEffect(load)
    return {
      data: isMissing ? undefined : items,
      isError: !!useSelector(source.errorSelector),
      refetch: load,
      hasMore: useSelector(source.hasMoreSelector),
      isLoadingMore: useSelector(source.isLoadingMoreSelector),
      loadMore: () => dispatch(source.loadMore()),
    }
  }

/** The alerts that wait for their price. */
export const useActiveAlerts = createAlertList({
  itemsSelector: selectors.formattedActivePriceAlertItemsSelector,
  isMissingSelector: selectors.isActivePriceAlertsLoadingInitiallySelector,
  errorSelector: selectors.errorFetchActiveAlertsSelector,
  hasMoreSelector: selectors.hasMoreActivePriceAlertsSelector,
  isLoadingMoreSelector: selectors.loadMoreActivePriceAlertsLoadingSelector,
  load: actions.loadActivePriceAlerts,
  loadMore: actions.loadMoreActivePriceAlerts,
})

/** The alerts that have gone off. */
export const useHistoryAlerts = createAlertList({
  itemsSelector: selectors.formattedHistoryPriceAlertItemsSelector,
  isMissingSelector: selectors.isHistoryPriceAlertsLoadingInitiallySelector,
  errorSelector: selectors.errorFetchHistoryAlertsSelector,
  hasMoreSelector: selectors.hasMoreHistoryPriceAlertsSelector,
  isLoadingMoreSelector: selectors.loadMoreHistoryPriceAlertsLoadingSelector,
  load: actions.loadHistoryPriceAlerts,
  loadMore: actions.loadMoreHistoryPriceAlerts,
})

import { useFocusEffect } from '@react-navigation/native'
import { useCallback } from 'react'
import { useSelector, useStore } from 'react-redux'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { loadContentCards } from '@veltra/notifications/contentCards/actions'
import {
  contentCardsCountSelector,
  haveContentCardsFailedSelector,
  isContentCardsLoadingInitiallySelector,
  loadContentCardsLoadingSelector,
} from '@veltra/notifications/contentCards/selectors'
import {
  loadHistoryPriceAlerts,
  loadMoreHistoryPriceAlerts,
  refetchHistoryPriceAlerts,
} from '@veltra/notifications/priceAlerts/actions'
import {
  errorFetchHistoryAlertsSelector,
  formattedHistoryPriceAlertItemsSelector,
  hasLoadMoreHistoryPriceAlertsFailedSelector,
  isHistoryPriceAlertsLoadingInitiallySelector,
  loadHistoryPriceAlertsLoadingSelector,
} from '@veltra/notifications/priceAlerts/selectors'

/** The exchange's messages, and the alerts that have gone off. Both load anew whenever the user comes to them. */
export const useNotificationsTab = () => {
  const { dispatch, getState } = useStore<RootState, Action>()
  const alerts = useSelector(formattedHistoryPriceAlertItemsSelector)
  const hasFailed = !!useSelector(errorFetchHistoryAlertsSelector)
  const isMissingAlerts = useSelector(isHistoryPriceAlertsLoadingInitiallySelector)
  const isMissingCards = useSelector(isContentCardsLoadingInitiallySelector)
  const haveCardsFailed = useSelector(haveContentCardsFailedSelector)
  const cardsCount = useSelector(contentCardsCountSelector)
  const isLoadingAlerts = useSelector(loadHistoryPriceAlertsLoadingSelector)
  const isLoadingCards = useSelector(loadContentCardsLoadingSelector)

  const refresh = useCallback(() => {
    const isFirst = isHistoryPriceAlertsLoadingInitiallySelector(getState())
    dispatch(isFirst ? loadHistoryPriceAlerts() : refetchHistoryPriceAlerts())
    dispatch(loadContentCards())
  }, [dispatch, getState])
  useFocusEffect(refresh)

  return {
    alerts,
    hasFailed,
    isWaiting: (isMissingAlerts && !hasFailed) || (isMissingCards && !haveCardsFailed),
    isEmpty: alerts.length === 0 && cardsCount === 0 && !hasFailed && !isMissingCards,
    isLoading: isLoadingAlerts || isLoadingCards,
    refresh,
    loadMore: () => {
      // The list, still at its end, would ask again without end.
      if (!hasLoadMoreHistoryPriceAlertsFailedSelector(getState())) dispatch(loadMoreHistoryPriceAlerts())
    },
  }
}

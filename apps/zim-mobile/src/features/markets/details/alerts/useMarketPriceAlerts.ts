import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { appConnectionStatusSelector } from '@veltra/app-shared/appShared'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import {
  loadActivePriceAlerts,
  loadActivePriceAlertsByAssetPair,
  type AlertMarket,
} from '@veltra/notifications/priceAlerts/actions'
import {
  isActivePriceAlertsLoadingInitiallySelector,
  MARKET_ALERTS_LIMIT,
  marketDetailsPriceAlertsSelector,
  priceAlertsOfMarketSelector,
} from '@veltra/notifications/priceAlerts/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useRefetchPassedAlerts } from './useRefetchPassedAlerts'

/** Whether alerts are missing because a request for them has failed. */
const hasFailedSelector = (state: RootState) =>
  [loadActivePriceAlerts, loadActivePriceAlertsByAssetPair].some(load => getLoading(state, load).hasFailed)

/** Loads the alerts of a market, and with them a few of others. */
export const useMarketPriceAlerts = ({ base, quote, instrument }: AlertMarket) => {
  const dispatch = useDispatch()
  const market = { base, quote, instrument }
  const load = () => {
    dispatch(loadActivePriceAlertsByAssetPair({ ...market, limit: MARKET_ALERTS_LIMIT }))
    dispatch(loadActivePriceAlerts({ limit: MARKET_ALERTS_LIMIT }))
  }
  const loadNow = useEffectEvent(load)
  const connection = useSelector(appConnectionStatusSelector)
  // What has failed for want of a connection comes with the next one.
  useEffect(() => loadNow(), [base, quote, instrument, connection])

  const areOthersMissing = useSelector(isActivePriceAlertsLoadingInitiallySelector)
  const isMissing = !useParameterizedSelector(priceAlertsOfMarketSelector, market) || areOthersMissing
  const hasFailed = useSelector(hasFailedSelector) && isMissing
  const alerts = useParameterizedSelector(marketDetailsPriceAlertsSelector, market)
  useRefetchPassedAlerts(market, alerts.currentAssetScreenAlerts)
  return {
    ...alerts,
    isLoading: isMissing && !hasFailed,
    hasFailed,
    load,
  }
}

import { useEffect } from 'react'
import { useDispatch, useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { resetFuturesOrderForm, setFuturesOrderFormActiveInstrument } from '@veltra/futures/orderForm/actions'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { getAssetPairIdFromNavigationSelector } from '@veltra/market-data/assetPairDetails/selectors'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { getRouteState } from '@veltra/navigation/routeHelpers'
import type { RouteParams } from '@veltra/navigation/RouteParams'
import { Routes } from '@veltra/navigation/Routes'
import { resetOrderForm, setOrderFormAssetPairId } from '@veltra/order-form/draft/actions'
import { persistOrderFormDetailsSelector } from '@veltra/order-form/draft/selectors'
import { useMarketParams } from './useMarketParams'

/** The browser's way back to the pair before opens a screen of its own in the place of this one. */
const isPairOpen = () => {
  const market = getRouteState(navigatorRef.current?.getRootState(), Routes.AssetPairDetails)
  return !!market && !(market.params as RouteParams[Routes.AssetPairDetails]).instrument
}

/** Points the order form at the market of the screen, and leaves it as the next market should find it. */
export const useMarketDetails = () => {
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const params = useMarketParams()
  const { instrument } = params
  const pairOfAssets = useParameterizedSelector(getAssetPairIdFromNavigationSelector, { route: { params } })
  // The pair is known once the markets have loaded. For a future that changes nothing, and must not empty its form.
  const assetPairId = instrument ? undefined : pairOfAssets

  // Clean-ups run before any effect: the form that is left is reset while it is still the active one. The draft of a pair
  // waits for who only looks at another pair, but not beyond the visit, also when that was reloaded.
  useEffect(
    () => () => {
      if (persistOrderFormDetailsSelector(getState())) return
      if (instrument) dispatch(resetFuturesOrderForm(instrument))
      else if (!isPairOpen()) {
        for (const pair of Object.keys(getState().spotCreateOrder.orderForms)) dispatch(resetOrderForm(pair))
      }
    },
    [dispatch, getState, instrument],
  )

  useEffect(() => {
    if (instrument) dispatch(setFuturesOrderFormActiveInstrument(instrument))
    else if (assetPairId) dispatch(setOrderFormAssetPairId(assetPairId))
  }, [dispatch, instrument, assetPairId])

  useEffect(
    () => () => {
      if (showTradeTicketSelector(getState())) dispatch(setShowTradeTicket(false))
    },
    [dispatch, getState],
  )
}

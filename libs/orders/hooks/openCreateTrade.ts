import type { Store } from 'redux'
import type { Action } from '@veltra/framework/createAction'
import type { RootState } from '@veltra/framework/state'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { loadUntilThere } from '@veltra/navigation/lazyScreen'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/** Works from the tab bar, too, which is no screen. Who opens something else before the code has loaded stays there. */
export const openCreateTrade = async ({
  dispatch,
  getState,
}: Pick<Store<RootState, Action>, 'dispatch' | 'getState'>) => {
  const pressedOn = navigationService.getCurrentRoute()?.key
  const { getLastTradedMarket } = await loadUntilThere(() => import('../lastTradedMarket'))
  if (navigationService.getCurrentRoute()?.key !== pressedOn) return
  const { asksForForm, market } = getLastTradedMarket(getState())
  dispatch(setShowTradeTicket(asksForForm))
  navigationService.navigate(Routes.AssetPairDetails, market)
}

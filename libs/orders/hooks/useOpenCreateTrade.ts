import { useStore } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import type { RootState } from '@veltra/framework/state'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'

/** Opens the order form over the market that the user traded last, or what has to be done before the first trade. */
export const useOpenCreateTrade = () => {
  const { dispatch, getState } = useStore<RootState>()

  // The button is there from the start, and what it reads is not. Who has opened something else meanwhile stays there.
  const open = async () => {
    const pressedOn = navigationService.getCurrentRoute()?.key
    const { getLastTradedMarket } = await import('../lastTradedMarket')
    if (navigationService.getCurrentRoute()?.key !== pressedOn) return
    const { mayTrade, market } = getLastTradedMarket(getState())
    dispatch(setShowTradeTicket(mayTrade))
    navigationService.navigate(Routes.AssetPairDetails, market)
  }
  return { onOpenCreateTrade: () => void open().catch(recordError) }
}

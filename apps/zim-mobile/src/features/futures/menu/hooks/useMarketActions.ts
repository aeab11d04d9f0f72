import { LayoutAnimation } from 'react-native'
import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { addFutureToBookmarks, removeFutureFromBookmarks } from '@veltra/market-data/assetsList/actions'
import type { FuturesMarketPanelParams } from '@veltra/market-data/routes'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

export type MarketAction = 'addWatchlist' | 'removeWatchlist' | 'goToMarket' | 'transfer'

/** Carries out what was chosen for a futures market, once its menu is closed. */
export const useMarketActions = ({ base, quote, instrument }: FuturesMarketPanelParams) => {
  const dispatch = useDispatch()
  const { navigate, leadOn } = useNavigation()
  const favorite = { location: 'Asset pair action sheet', instrument }

  const actions: Record<MarketAction, () => void> = {
    addWatchlist: () => {
      trackEvent('Pair favorited', favorite)
      dispatch(addFutureToBookmarks(instrument))
    },
    removeWatchlist: () => {
      trackEvent('Pair unfavorited', favorite)
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut)
      dispatch(removeFutureFromBookmarks(instrument))
    },
    goToMarket: () => {
      trackEvent('Panel Go To Futures Market', { instrument })
      navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote, instrument })
    },
    transfer: () => {
      trackEvent('Panel Go To Futures Transfer', { instrument })
      navigate(Routes.Transfer, { screen: Routes.TransferSelectAsset })
    },
  }
  return (action: MarketAction) => leadOn(actions[action])
}

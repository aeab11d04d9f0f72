import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { NumberValue } from '@veltra/framework/NumberValue'
import { requestRecentSearchMarketsUpdate } from '@veltra/market-data/marketsSearch/actions'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { setAlertForm } from '@veltra/notifications/priceAlerts/formActions'
import { MAX_RECENT_COUNT_ITEMS } from '../constants'

interface Market {
  base: string
  quote: string
  instrument?: string
}

/** What a press on a market that was found does: it opens, or goes into the form of a price alert. */
export const useSearchResult = ({ base, quote, instrument }: Market) => {
  const dispatch = useDispatch()
  const { navigate, goBack } = useNavigation()
  const { isCreatingPriceAlert } = useParams<Routes.MarketsSearch>()

  const fillAlert = (ticker?: Ticker) => {
    if (ticker) {
      const price = new NumberValue(ticker.ask ?? 0)
      dispatch(setAlertForm({ asset: `${base}/${quote}`, price, instrument: instrument ?? null }))
    }
    goBack()
  }
  const open = () => {
    dispatch(requestRecentSearchMarketsUpdate(instrument ?? base + quote, MAX_RECENT_COUNT_ITEMS))
    navigate(Routes.AssetPairDetails, { baseSymbol: base, quoteSymbol: quote, instrument })
  }
  return {
    isCreatingPriceAlert: !!isCreatingPriceAlert,
    handlePress: isCreatingPriceAlert ? fillAlert : open,
  }
}

export const trackFavorite = (isFavorite: boolean, market: { pair: string } | { instrument: string }) =>
  trackEvent(isFavorite ? 'Pair unfavorited' : 'Pair favorited', { location: 'Search results', ...market })

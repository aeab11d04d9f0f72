import { memo } from 'react'
import { useDispatch, useStore } from 'react-redux'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { RootState } from '@veltra/framework/state'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { addFutureToBookmarks, removeFutureFromBookmarks } from '@veltra/market-data/assetsList/actions'
import { isFutureBookmarkedSelector } from '@veltra/market-data/assetsList/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import type { Ticker } from '@veltra/market-data/tickers/Ticker'
import { trackFavorite, useSearchResult } from '../hooks/useSearchResult'
import { BaseSearchListItem } from './BaseSearchListItem'

export const FuturesSearchListItem = memo(({ instrument }: { instrument: string }) => {
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const future = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const isFavorite = useParameterizedSelector(isFutureBookmarkedSelector, { instrument })
  const [base = '', quote = ''] = future?.pair.split('/') ?? []
  const { handlePress, isCreatingPriceAlert } = useSearchResult({ base, quote, instrument })

  const toggleFavorites = () => {
    dispatch(isFavorite ? removeFutureFromBookmarks(instrument) : addFutureToBookmarks(instrument))
    trackFavorite(isFavorite, { instrument })
  }
  const press = (ticker?: Ticker) => {
    // An order form that is open stays so only for who can trade futures.
    if (!isCreatingPriceAlert && showTradeTicketSelector(getState())) {
      dispatch(setShowTradeTicket(!!hasFuturesAccountSelector(getState())))
    }
    handlePress(ticker)
  }
  return (
    <BaseSearchListItem
      base={base}
      quote={quote}
      instrument={instrument}
      marketDescription={future?.marketDescription}
      leverage={future?.maxLeverage}
      isFavorite={isFavorite}
      toggleFavorites={toggleFavorites}
      handlePress={press}
    />
  )
})

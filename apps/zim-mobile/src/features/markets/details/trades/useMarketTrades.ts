import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { subscribe, unsubscribe, type RecentTrade } from '@veltra/api/apiSlice/actions/recentTrades'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { RootState } from '@veltra/framework/state'
import { subscribeFuturesMarketTrades, unsubscribeFuturesMarketTrades } from '@veltra/futures/slice/actions'
import { futuresMarketTradesPerInstrumentSelector } from '@veltra/futures/slice/markets'
import { recentTradesByAssetPairSelector } from '@veltra/market-data/assetPairDetails/selectors'
import type { BookMarket } from '@veltra/market-data/orderBook/messages'

/** The newest trades of anybody in a market, followed while the screen shows them. */
export const useMarketTrades = ({ base, quote, instrument }: BookMarket): readonly RecentTrade[] => {
  const dispatch = useDispatch()
  useEffect(() => {
    dispatch(instrument ? subscribeFuturesMarketTrades(instrument) : subscribe(base, quote))
    return () =>
      void dispatch(instrument ? unsubscribeFuturesMarketTrades(instrument) : unsubscribe(base, quote))
  }, [dispatch, base, quote, instrument])

  return useSelector((state: RootState) =>
    instrument
      ? (futuresMarketTradesPerInstrumentSelector(state, { instrument }) ?? EMPTY_ARRAY)
      : recentTradesByAssetPairSelector(state, { assetPairId: `${base}/${quote}` }),
  )
}

import { useInfiniteQuery } from '@tanstack/react-query'
import { useSelector } from 'react-redux'
import { mapFuturesInstrumentsSelector } from '@veltra/market-data/futures'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { futuresTradesOptions } from '../../history/hooks/useFuturesTradeHistory'
import { readTrades } from '../../history/state/futuresTrades'
import { TradeHistoryDetails } from '../components/TradeHistoryDetails'
import { MissingTrade } from './TradeHistoryDetailsScreen'

/** A trade of the futures history, out of the pages that its list has loaded. */
export const FuturesTradeHistoryDetailsScreen = () => {
  const { transactionId } = useParams<Routes.FuturesTradeHistoryDetailsModal>()
  const { data } = useInfiniteQuery({ ...futuresTradesOptions, enabled: false })
  const instruments = useSelector(mapFuturesInstrumentsSelector)
  const trade = readTrades(data, instruments).find(({ transaction_id }) => transaction_id === transactionId)
  return trade ? <TradeHistoryDetails trade={trade} /> : <MissingTrade />
}

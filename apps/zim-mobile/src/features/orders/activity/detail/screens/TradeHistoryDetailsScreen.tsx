import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { TransactionScreen } from '@veltra/orders/details/TransactionScreen'
import { userTradeByIdSelector } from '@veltra/orders/trades/selectors'
import type { Trade } from '@veltra/orders/trades/Trade'
import { TradeHistoryDetails } from '../components/TradeHistoryDetails'

/** A trade that is no longer among those that are loaded. */
export const MissingTrade = () => (
  <TransactionScreen>
    <EmptyState grow copy={useTranslation().t('tradingActivity.trades.notFound')} />
  </TransactionScreen>
)

/** A spot or margin trade, or a fill of the futures feed. */
export const TradeHistoryDetailsScreen = () => {
  const { transactionId: tradeId } = useParams<Routes.TradeHistoryDetailsModal>()
  const trade = useParameterizedSelector(userTradeByIdSelector, { tradeId })
  return trade.transaction_id ? <TradeHistoryDetails trade={trade as Trade} /> : <MissingTrade />
}

import { useRoute } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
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
  const { transactionId: tradeId } = useRoute().params as ParamsOf<Routes.TradeHistoryDetailsModal>
  const trade = useParameterizedSelector(userTradeByIdSelector, { tradeId })
  return trade.transaction_id ? <TradeHistoryDetails trade={trade as Trade} /> : <MissingTrade />
}

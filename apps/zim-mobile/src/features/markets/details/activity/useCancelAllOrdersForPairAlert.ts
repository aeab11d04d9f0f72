import { useTranslation } from 'react-i18next'
import type { TradeType } from '@veltra/market-data/tickers/Ticker'
import { useCancelOrders } from '@veltra/orders/hooks/useCancelOrders'
import { showDialog } from '@veltra/platform/dialogs'

interface PairOrders {
  pairOrderIds: readonly string[]
  type: TradeType
  onConfirmCallback?: () => void
}

/** Asks before it cancels the open orders of one market. */
export const useCancelAllOrdersForPairAlert = ({ pairOrderIds, type, onConfirmCallback }: PairOrders) => {
  const { t } = useTranslation()
  const { cancelOrders } = useCancelOrders({ orderIds: pairOrderIds, type })
  const confirm = () => {
    onConfirmCallback?.()
    cancelOrders()
  }
  return {
    openDialog: () =>
      void showDialog({
        title: t('Trades.Orders.cancelAllDialog.titleAssetPair'),
        message: t('Trades.Orders.cancelAllDialog.descriptionAssetPair'),
        buttons: [
          { text: t('Trades.Orders.cancelAllDialog.yes'), style: 'destructive', onPress: confirm },
          { text: t('Trades.Orders.cancelAllDialog.cancel') },
        ],
      }),
  }
}

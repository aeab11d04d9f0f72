import { useTranslation } from 'react-i18next'
import type { TradeType } from '@veltra/market-data/tickers/Ticker'
import { showDialog } from '@veltra/platform/dialogs'
import { CANCEL_ALL, useCancelOrders } from './useCancelOrders'

interface CancelAllOptions {
  /** The open orders of one market, in place of all. */
  orderIds?: readonly string[]
  type?: TradeType
  onConfirmCallback?: () => void
}

/** Asks before it cancels every open order. */
export const useCancelAllOrdersAlert = ({ orderIds, type, onConfirmCallback }: CancelAllOptions = {}) => {
  const { t } = useTranslation()
  const { cancelOrders, isCancelling } = useCancelOrders({ orderIds: orderIds ?? CANCEL_ALL, type })
  const scope = orderIds ? 'AssetPair' : ''
  const confirm = () => {
    onConfirmCallback?.()
    cancelOrders()
  }
  return {
    isCancelling,
    openDialog: () =>
      void showDialog({
        title: t(`Trades.Orders.cancelAllDialog.title${scope}`),
        message: t(`Trades.Orders.cancelAllDialog.description${scope}`),
        buttons: [
          {
            text: t('Trades.Orders.cancelAllDialog.yes'),
            style: 'destructive',
            isBinding: true,
            onPress: confirm,
          },
          { text: t('Trades.Orders.cancelAllDialog.cancel'), style: 'cancel' },
        ],
      }),
  }
}

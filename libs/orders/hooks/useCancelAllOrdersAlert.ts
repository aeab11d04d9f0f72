import { useTranslation } from 'react-i18next'
import { showDialog } from '@veltra/platform/dialogs'
import { CANCEL_ALL, useCancelOrders } from './useCancelOrders'

/** Asks before it cancels every open order. */
export const useCancelAllOrdersAlert = ({ onConfirmCallback }: { onConfirmCallback?: () => void } = {}) => {
  const { t } = useTranslation()
  const { cancelOrders } = useCancelOrders({ orderIds: CANCEL_ALL })
  const confirm = () => {
    onConfirmCallback?.()
    cancelOrders()
  }
  return {
    openDialog: () =>
      void showDialog({
        title: t('Trades.Orders.cancelAllDialog.title'),
        message: t('Trades.Orders.cancelAllDialog.description'),
        buttons: [
          { text: t('Trades.Orders.cancelAllDialog.yes'), style: 'destructive', onPress: confirm },
          { text: t('Trades.Orders.cancelAllDialog.cancel') },
        ],
      }),
  }
}

import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { CloseCircle } from '@veltra/design/icons/CloseCircle'
import { Edit } from '@veltra/design/icons/Edit'
import { File } from '@veltra/design/icons/File'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useCancelOrders } from '@veltra/orders/hooks/useCancelOrders'
import { useIsEditOrderAvailable } from '@veltra/orders/hooks/useIsEditOrderAvailable'
import type { OpenOrder } from '@veltra/orders/order'
import { isAndroid } from '@veltra/platform/os'
import type { MenuItem } from './ItemMenu'
import { useMarketMenu } from './useMarketMenu'

/** What can be done with an open order. */
export const useOrderActions = (order: OpenOrder): MenuItem[] => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { orderId, instrument } = order
  const [base = '', quote = ''] = order.pair.split('/')
  const { leave, closeAndRun, goToMarket } = useMarketMenu({ base, quote, instrument })
  const { cancelOrders, isCancelling } = useCancelOrders({
    orderIds: [orderId],
    type: instrument ? 'futures' : 'spot',
    onSuccess: leave,
    onError: leave,
  })
  const { isEditOrderEnabled, onHandleEditOrder } = useIsEditOrderAvailable({
    orderType: order.type,
    hasConditionalClose: !!order.conditionalClose,
    hasPartialFill: !!order.volumeExecuted,
  })

  const openOrder = (showEditOrderForm?: boolean) =>
    navigate(Routes.OpenOrderDetailModal, {
      orderId,
      showEditOrderForm,
      isModal: !isAndroid,
    })

  const view: MenuItem = {
    text: t('ActionSheet.viewDetails'),
    icon: File,
    onPress: closeAndRun(() => {
      trackEvent('Panel View Order Pressed')
      openOrder()
    }),
  }
  const edit: MenuItem = {
    text: t('ActionSheet.EditOrder'),
    icon: Edit,
    onPress: closeAndRun(() => {
      trackEvent('Panel Edit Order Pressed', { product: instrument ? 'futures' : 'spotMargin' })
      if (!onHandleEditOrder()) openOrder(true)
    }),
  }
  const cancel: MenuItem = {
    text: t('ActionSheet.CancelOrder'),
    icon: CloseCircle,
    tone: 'negative',
    // The menu stays until the order is cancelled, or couldn't be.
    onPress: () => {
      trackEvent('Panel Cancel Order Pressed')
      if (!isCancelling) cancelOrders()
    },
  }
  return [view, ...(isEditOrderEnabled ? [edit] : []), goToMarket, cancel]
}

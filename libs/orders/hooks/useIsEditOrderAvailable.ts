import { useTranslation } from 'react-i18next'
import type { OrderType } from '@veltra/api/enumerations'
import { showDialog } from '@veltra/platform/dialogs'

const EDITABLE: readonly (OrderType | undefined)[] = [
  'limit',
  'stop-loss',
  'take-profit',
  'stop-loss-limit',
  'take-profit-limit',
  'iceberg',
  'trailing-stop',
]

interface EditedOrder {
  readonly orderType?: OrderType
  readonly hasConditionalClose: boolean
  readonly hasPartialFill: boolean
}

/** Whether an order may be edited. `onHandleEditOrder` tells the user why it can't be now, and then gives true. */
export const useIsEditOrderAvailable = ({ orderType, hasConditionalClose, hasPartialFill }: EditedOrder) => {
  const { t } = useTranslation()
  return {
    isEditOrderEnabled: EDITABLE.includes(orderType),
    onHandleEditOrder: () => {
      if (!hasConditionalClose && !hasPartialFill) return false
      const reason = hasConditionalClose ? 'conditionalMessage' : 'partiallyFilled'
      void showDialog({
        title: t('EditOrderNotAvailable.title'),
        message: t(`EditOrderNotAvailable.${reason}`),
      })
      return true
    },
  }
}

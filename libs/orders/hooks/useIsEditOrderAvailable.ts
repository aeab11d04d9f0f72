import type { OrderType } from '@veltra/api/enumerations'
import { toCome } from '@veltra/framework/toCome'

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
export const useIsEditOrderAvailable = toCome(
  'Why an order cannot be edited now',
  ({ orderType, hasConditionalClose, hasPartialFill }: EditedOrder) => ({
    isEditOrderEnabled: EDITABLE.includes(orderType),
    onHandleEditOrder: () => hasConditionalClose || hasPartialFill,
  }),
)

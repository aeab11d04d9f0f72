import type { ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { toCome } from '@veltra/framework/toCome'
import type { ClosedOrderWithAssets } from '../order'

type ShownFields =
  | 'base'
  | 'quote'
  | 'price'
  | 'price2'
  | 'side'
  | 'size'
  | 'percentFill'
  | 'averagePrice'
  | 'status'
  | 'closedTime'
  | 'flags'
  | 'orderId'
  | 'leverage'
  | 'volumeExecuted'

export interface OrdersHistoryItemProps extends Pick<ClosedOrderWithAssets, ShownFields>, SpacingProps {
  orderType: ClosedOrderWithAssets['type']
  isTriggered: boolean
  /** Without it, orders that were cancelled before anything was filled are dimmed. */
  isDimmed?: boolean
  style?: StyleProp<ViewStyle>
}

/** A closed order in a list; a press opens it. */
export const OrdersHistoryItem = toCome(
  'The row of closed orders',
  (_props: OrdersHistoryItemProps): ReactNode => null,
)

import type { ReactNode } from 'react'
import type { OrderSide } from '@veltra/api/enumerations'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { toCome } from '@veltra/framework/toCome'

export interface TradeHistoryItemProps extends SpacingProps {
  base: string
  quote: string
  price: string | number
  volume: string | number
  type: OrderSide
  /** Unix seconds. */
  time: string | number
  transactionId: string
  leverage?: string | number
  instrument?: string
  isModal?: boolean
  testID?: string
}

/** A trade of the user in a list; a press opens it. */
export const TradeHistoryItem = toCome(
  'The row of trades',
  (_props: TradeHistoryItemProps): ReactNode => null,
)

import type { ReactNode } from 'react'
import type { OrderSide } from '@veltra/api/enumerations'
import type { SpacingProps } from '@veltra/design/styleUtils'
import { toCome } from '@veltra/framework/toCome'

export interface OpenOrderItemProps extends SpacingProps {
  orderId?: string
  /** Exchange codes with a slash. */
  pair: string
  side: OrderSide
  type: string
  price?: string | number | null
  price2?: string | number | null
  size: string | number
  triggered?: boolean
  leverage?: string | number
  volumeInQuoteCurrency?: boolean
  hasConditionalOrder?: boolean
  instrument?: string
  /** In place of the distance to the market price; null shows neither. */
  percentFill?: number | null
  isShowingFill?: boolean
  unit?: 'quoteCurrency' | 'percent'
  disabled?: boolean
  iconLabel?: ReactNode
  dimmedIcon?: boolean
}

/** An open order in a list; a press opens it. */
export const OpenOrderItem = toCome('The row of open orders', (_props: OpenOrderItemProps): ReactNode => null)

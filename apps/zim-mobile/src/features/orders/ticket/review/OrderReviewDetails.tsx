import { toCome } from '@veltra/framework/toCome'
import type { FatFinger } from '@veltra/orders/form/fatFinger'
import type { TradeDetails } from '@veltra/orders/form/TradeDetails'

type Reviewed = Pick<
  TradeDetails,
  | 'base'
  | 'quote'
  | 'total'
  | 'price'
  | 'amount'
  | 'tradeType'
  | 'orderType'
  | 'leverage'
  | 'postOnly'
  | 'reduceOnly'
  | 'expireTime'
  | 'ioc'
  | 'trigger'
  | 'closingCondition'
  | 'closeTrailingStopMaxDeviation'
  | 'closeTrailingStopDeviationUnit'
  | 'displayVolume'
> &
  Partial<Pick<TradeDetails, 'feeEstimation' | 'feeCurrency'>>

export interface OrderReviewDetailsProps extends Reviewed {
  readonly fatFingerDetails?: FatFinger | null
  readonly isFatFingerWarning?: boolean
  /** Leaves out the options of the order, from post-only to its conditional close. */
  readonly hideAdditionalFields?: boolean
  readonly notification?: string | null
  /** The symbol of a future. */
  readonly instrument?: string
}

/** The rows of an order's review, of futures too. */
export const OrderReviewDetails = toCome(
  'What an order comes to, in rows',
  (_props: OrderReviewDetailsProps) => null,
)

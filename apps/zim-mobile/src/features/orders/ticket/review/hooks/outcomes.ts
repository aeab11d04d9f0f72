import type { AcceptedAs, ReduceOnlyReason } from '@veltra/order-form/draft/actions'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'

/** How the request of a confirmation ends. Each request ends in exactly one of these ways. */
export interface Outcomes {
  /** A new order comes with what it has traded. */
  readonly onAccepted: (acceptedAs?: AcceptedAs, order?: TradeDetails) => void
  /** The exchange asks whether the order suits the user. */
  readonly onLimitExceeded: () => void
  readonly onReduceOnly: (reason: ReduceOnlyReason) => void
  readonly onCodeRefused: () => void
  /** The user is told why by whoever has sent the request. */
  readonly onFailed: () => void
}

import type { PlacedOrder, ReduceOnlyReason } from '@veltra/order-form/draft/actions'

/** How the request of a confirmation ends. Each request ends in exactly one of these ways. */
export interface Outcomes {
  readonly onAccepted: (placed: PlacedOrder) => void
  /** The exchange asks whether the order suits the user. */
  readonly onLimitExceeded: () => void
  readonly onReduceOnly: (reason: ReduceOnlyReason) => void
  readonly onCodeRefused: () => void
  /** Nothing was sent, as another order is on its way. */
  readonly onBusy: () => void
  /** The user is told why by whoever has sent the request. */
  readonly onFailed: () => void
}

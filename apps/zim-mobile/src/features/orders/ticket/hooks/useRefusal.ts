import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import type { ReduceOnlyReason } from '@veltra/order-form/draft/actions'
import { explainRefusal, type OrderRefusal } from '@veltra/orders/form/refusal'
import { useRefusedCode } from '@veltra/orders/hooks/useRefusedCode'
import { hasTradingTfaForOrderCreationSelector } from '@veltra/user-account/tradingProtection'
import { useSuitabilityQuestion } from './useSuitabilityQuestion'

interface RefusalOptions {
  /** The type of the action that was refused. */
  about: string
  /** Says why, where nothing can be done about it here. */
  tell: (error: unknown) => void
  /** Sends it once more, with what the exchange has asked for. */
  onRetry: () => void
  /** The user has been told, or has said no. */
  onOver: (refusal: OrderRefusal['name']) => void
  /** Tells it in a review. */
  onReduceOnly?: (reason: ReduceOnlyReason) => void
  isModal?: true
}

/**
 * What follows once the exchange has refused an order or its change: whatever the reason, the user is asked or told about it,
 * and only once. Serves the screen that has sent it, and who has left that meanwhile.
 */
export const useRefusal = (options: RefusalOptions) => {
  const { about, tell, onRetry, onOver, onReduceOnly, isModal } = options
  const whenInFront = useWhenInFront()
  const mayAskForCode = useRefusedCode({
    isNeeded: hasTradingTfaForOrderCreationSelector,
    about,
    canAsk: whenInFront,
  })
  const askWhetherSuitable = useSuitabilityQuestion({
    onConfirmed: onRetry,
    onCanceled: () => onOver('suitability'),
  })

  return async (error: unknown) => {
    const refusal = explainRefusal(error)
    if (refusal.name === 'code') return (await mayAskForCode()) ? onRetry() : onOver('code')
    if (refusal.name === 'suitability' && (await askWhetherSuitable(isModal && { isModal }))) return
    if (refusal.name === 'reduce-only' && onReduceOnly && (await whenInFront())) {
      return onReduceOnly(refusal.reason)
    }
    tell(error)
    onOver(refusal.name)
  }
}

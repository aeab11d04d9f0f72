import { ToastService } from '@veltra/common-components/toast/ToastService'
import { submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import { futuresCreateOrderErrorSelector } from '@veltra/futures/orderForm/selectors'
import { describeFailure } from '../orderToasts'
import { useOutcome } from './useOutcome'

interface CreationHandlerOptions {
  /** `hasLeft`: the component has gone meanwhile, and can show nothing itself. */
  onSuccess: (hasLeft: boolean) => void
  /** Gets the exchange's word for what went wrong. */
  onError: (error: string, hasLeft: boolean) => void
  disabled?: boolean
}

const TEXTS = { title: 'Shared.error', unknown: 'FuturesOrderErrors.OUTCOME_UNKNOWN' }

/** Follows a new order to its end, and shows why it failed. */
export const useFutureOrderCreationHandler = ({ onSuccess, onError, disabled }: CreationHandlerOptions) => {
  useOutcome({
    type: submitFuturesOrder.type,
    errorSelector: futuresCreateOrderErrorSelector,
    disabled,
    onSuccess,
    onError: (error, hasLeft) => {
      const { message, ...failure } = describeFailure(error, TEXTS)
      ToastService.show({ ...failure, text: message })
      onError(error, hasLeft)
    },
  })
}

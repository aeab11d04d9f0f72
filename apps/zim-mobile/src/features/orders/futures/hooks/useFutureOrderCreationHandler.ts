import { useTranslation } from 'react-i18next'
import { submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import { futuresCreateOrderErrorSelector } from '@veltra/futures/orderForm/selectors'
import { showFuturesOrderError } from '../orderToasts'
import { useOutcome } from './useOutcome'

interface CreationHandlerOptions {
  /** `hasLeft`: the component has gone meanwhile, and can show nothing itself. */
  onSuccess: (hasLeft: boolean) => void
  /** Gets the exchange's word for what went wrong. */
  onError: (error: string) => void
  disabled?: boolean
}

/** Follows a new order to its end, and shows why it failed. */
export const useFutureOrderCreationHandler = ({ onSuccess, onError, disabled }: CreationHandlerOptions) => {
  const { t } = useTranslation()
  useOutcome({
    type: submitFuturesOrder.type,
    errorSelector: futuresCreateOrderErrorSelector,
    disabled,
    onSuccess,
    onError: error => {
      showFuturesOrderError(t('Shared.error'), error)
      onError(error)
    },
  })
}

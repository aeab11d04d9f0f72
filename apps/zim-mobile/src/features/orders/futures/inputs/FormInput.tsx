import { useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { TextInput, type TextInputProps } from '@veltra/design/input'
import type { RootState } from '@veltra/framework/state'
import type { FuturesFormControl } from '@veltra/futures/orderForm/state'
import { getForm } from '../forms'

/** Notes in which control the user works, and gives the one before: of two values that depend on each other it stays. */
export const useFocusedControl = (isEditing = false) => {
  const store = useStore<RootState>()
  const form = getForm(isEditing)
  return (control: FuturesFormControl) => {
    const before = form.focusedControl(store.getState())
    if (before !== control) store.dispatch(form.setFocusedControl(control))
    return before
  }
}

interface FormInputProps extends TextInputProps {
  /** Under which name its use is counted. */
  field: 'price' | 'price2' | 'size' | 'total'
}

/** A number of a futures order. */
export const FormInput = ({ field, onFocus, ...props }: FormInputProps) => (
  <TextInput
    keyboardType="decimal-pad"
    {...props}
    onFocus={event => {
      trackEvent('Order Form - Input field in focus', { field, product: 'futures' })
      onFocus?.(event)
    }}
  />
)

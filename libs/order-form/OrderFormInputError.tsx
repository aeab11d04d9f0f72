import type { GroupPosition } from '@veltra/design/groupPosition'
import { InputError } from '@veltra/design/input/InputError'

interface OrderFormInputErrorProps {
  error: string
  groupPosition?: GroupPosition
  testID?: string
}

/** What is wrong with a field of the group. */
export const OrderFormInputError = ({ error, ...props }: OrderFormInputErrorProps) => (
  <InputError text={error} {...props} />
)

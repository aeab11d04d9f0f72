import { TextInput, type TextInputProps } from '@veltra/design/input'
import type { CountDownOptions } from '../hooks/useCountDown'
import { CodeCountDown } from './CodeCountDown'

/** A field for the code from the e-mail, with the time that it is still good. */
export const ActivationCodeInput = ({
  expirationDate,
  onExpired,
  ...props
}: TextInputProps & CountDownOptions) => (
  <TextInput {...props} addon={<CodeCountDown expirationDate={expirationDate} onExpired={onExpired} />} />
)

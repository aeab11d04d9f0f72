import type { AuthError } from '@veltra/authentication/useAuthError'
import { Warning } from '@veltra/design/icons/Warning'
import { Notification } from '@veltra/design/notification'

export const SignInError = ({ title, errorText }: AuthError) => (
  <Notification tone="negative" icon={Warning} title={title} text={errorText} />
)

import { SessionEnded } from '@veltra/framework/SessionEnded'
import { parseApiError } from '@veltra/api/errorCodes/parseApiError'
import { useMutationOnce } from '@veltra/api/useMutationOnce'
import { useStepUpToken } from '../StepUpTokenProvider'
import { useReloadSecurity } from './useReloadSecurity'

export interface MutationHandlers<Result> {
  onSuccess?: (result: Result) => void
  onError?: (error: unknown) => void
}

interface Settings<Result> extends MutationHandlers<Result> {
  mutationKey?: readonly unknown[]
  onSettled?: () => void
}

/** What the exchange says of a token that it takes no longer. */
export const STEP_UP_REQUIRED = 'Step-up authentication required'

/** For requests that carry codes and passwords: nothing of them stays in the cache, and no next user hears of their end. */
export const useSecretMutation = <Variables, Result>(
  send: (variables: Variables) => Promise<Result>,
  { onSuccess, onError, onSettled, mutationKey }: Settings<Result> = {},
) => {
  const { setStepUpToken } = useStepUpToken()
  const reload = useReloadSecurity()
  return useMutationOnce({
    mutationKey,
    send,
    gcTime: 0,
    onSuccess: result => onSuccess?.(result),
    onError: error => {
      if (error instanceof SessionEnded) return
      // The exchange takes the token no longer, whatever this device's clock says, or the account got its first second factor
      // on another device.
      if (parseApiError(error).message === STEP_UP_REQUIRED) {
        setStepUpToken()
        reload()
      }
      onError?.(error)
    },
    onSettled: (_result, error) => {
      if (!(error instanceof SessionEnded)) onSettled?.()
    },
  })
}

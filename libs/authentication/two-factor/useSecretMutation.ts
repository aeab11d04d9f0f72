import { useMutation } from '@tanstack/react-query'
import { SessionEnded } from '@veltra/framework/SessionEnded'

export interface MutationHandlers<Result> {
  onSuccess?: (result: Result) => void
  onError?: (error: unknown) => void
}

interface Settings<Result> extends MutationHandlers<Result> {
  mutationKey?: readonly unknown[]
  onSettled?: () => void
}

/** For requests that carry codes and passwords: nothing of them stays in the cache, and no next user hears of their end. */
export const useSecretMutation = <Variables, Result>(
  send: (variables: Variables) => Promise<Result>,
  { onSuccess, onError, onSettled, mutationKey }: Settings<Result> = {},
) =>
  useMutation({
    mutationKey,
    mutationFn: send,
    gcTime: 0,
    onSuccess: result => onSuccess?.(result),
    onError: error => {
      if (!(error instanceof SessionEnded)) onError?.(error)
    },
    onSettled: (_result, error) => {
      if (!(error instanceof SessionEnded)) onSettled?.()
    },
  })

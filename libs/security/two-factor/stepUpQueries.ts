import { useQuery } from '@tanstack/react-query'
import type { StepUpTokenScope, TfaId } from '@veltra/api/enumerations'
import { getTwoFactorConfigurations } from '@veltra/api/operations/secondFactors'
import { createStepUpToken } from '@veltra/api/operations/stepUp'
import { queryOf } from '@veltra/api/queryOf'
import { useMutationOnce } from '@veltra/api/useMutationOnce'
import type { StepUpToken } from './stepUpToken'

/** What the account's passkeys have to sign for a step-up. */
export const useGetWebauthnStepUpChallenge = (variant: TfaId) =>
  useQuery({
    ...queryOf(getTwoFactorConfigurations, { path: { variant } }),
    select: ({ result }) => result.challenge,
    // Another one would take the place of the one that the user is signing.
    refetchOnWindowFocus: false,
    refetchOnReconnect: false,
    // Each can be signed once.
    gcTime: 0,
  })

interface Handlers {
  onSuccess: (stepUp: StepUpToken) => void
  onError: (error: unknown) => void
}

interface StepUpRequest {
  scope: StepUpTokenScope
  payload: { otp: string; otp_id?: string }
}

/** Turns a second factor into a token that counts for a while. Who has cancelled meanwhile hears no answer. */
export const useCreateStepUpToken = (handlers: Handlers) => {
  const { mutate, isPending, error } = useMutationOnce({
    send: async ({ scope, payload }: StepUpRequest): Promise<StepUpToken> =>
      (await createStepUpToken({ path: { scope }, payload })).data.result,
    // The answer must not stay in the cache.
    gcTime: 0,
  })
  // Given to the hook itself, the handlers would outlive the screen.
  return { mutate: (request: StepUpRequest) => mutate(request, handlers), isPending, error }
}

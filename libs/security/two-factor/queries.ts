import { useQuery } from '@tanstack/react-query'
import type { TfaId } from '@veltra/api/enumerations'
import { readSettings } from '@veltra/api/operations/account'
import {
  confirmAccountTfa,
  getAccountSecretKeyInfo,
  getAccountTfa,
  removeTwoFactorConfiguration,
} from '@veltra/api/operations/secondFactors'
import { queryOf } from '@veltra/api/queryOf'
import { addFactor, removeFactor } from './changeFactors'
import { useReloadSecurity } from './useReloadSecurity'
import { useSecretMutation, type MutationHandlers } from './useSecretMutation'

export const useReadAccountSettings = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({ ...queryOf(readSettings), enabled })

/** Whether the user has locked the account's settings against changes. */
export const useAreSettingsLocked = () => useReadAccountSettings().data?.settings_lock ?? false

/** The one second factor that is kept for a purpose. */
export const useGetAccountTfa = (id: TfaId) => useQuery(queryOf(getAccountTfa, { path: { id } }))

/** Tells about the master key to who knows it. */
export const useGetAccountSecretKeyInfo = () => {
  const mutation = useSecretMutation(
    async (code: string) => (await getAccountSecretKeyInfo({ payload: { code } })).data.result,
  )
  return { ...mutation, secretInfo: mutation.data, getAccountSecretKeyInfo: mutation.mutate }
}

/** Ends the set-up of a second factor for the sign-in, for a caller that holds a step-up already. */
export const useConfirmAccountTfa = ({ stepUpCode }: { stepUpCode?: string }) =>
  useSecretMutation(
    ({ code }: { code: string }) =>
      addFactor(() => confirmAccountTfa({ path: { id: 'main' }, payload: { step_up: stepUpCode, code } })),
    { mutationKey: ['account', 'confirmAccountTfa', stepUpCode] },
  )

interface Removal {
  variant: TfaId
  tfaId: string
  stepUpToken?: string
}

export const useRemoveTwoFactorConfiguration = ({ onSuccess, onError }: MutationHandlers<unknown>) => {
  const reload = useReloadSecurity()
  return useSecretMutation(
    ({ variant, tfaId, stepUpToken }: Removal) =>
      removeFactor(tfaId, () =>
        removeTwoFactorConfiguration({ path: { variant, id: tfaId }, payload: { step_up: stepUpToken } }),
      ),
    // A refusal may mean that the list is out of date.
    { onSuccess, onError, onSettled: reload },
  )
}

/*
 * Hooks that change the account's password and second factors, each built on `useSecretMutation`.
 * Confirming a factor goes through `addFactor` and renaming one through `changeFactors`, while
 * creating one calls the exchange directly, since it counts only once it is confirmed.
 */
import { useSelector } from 'react-redux'
import { changePassword } from '@veltra/api/operations/account'
import {
  confirmAccountTfa,
  createTwoFactorConfiguration,
  updateTwoFactorConfiguration,
} from '@veltra/api/operations/secondFactors'
import type { TfaId } from '@veltra/api/enumerations'
import { sendNewPassword } from '@veltra/authentication/newPassword'
import { userEmailSelector } from '@veltra/user-account/identity'
import { addFactor, changeFactors } from './changeFactors'
import { renamedFactors } from './listFactors'
import { useReloadSecurity } from './useReloadSecurity'
import { useSecretMutation, type MutationHandlers } from './useSecretMutation'

/**
 * The body that an operation's promise resolves to, so that handlers are typed without naming the
 * record.
 */
type DataOf<Operation extends (...args: never[]) => Promise<{ data: unknown }>> = Awaited<
  ReturnType<Operation>
>['data']

type PasswordChange = Parameters<typeof changePassword>[0]['payload']

export const useChangePassword = () => {
  const username = useSelector(userEmailSelector)
  // The email from the store goes along with the new password to `sendNewPassword`, which is given
  // the request as a function.
  return useSecretMutation((payload: PasswordChange) =>
    sendNewPassword(() => changePassword({ payload }), { username, password: payload.password }),
  )
}

type Confirmation = Parameters<typeof confirmAccountTfa>[0]

/** Ends the set-up of a second factor, with its first code. */
export const useConfirmAccountTfa = ({ onSuccess, onError }: MutationHandlers<unknown>) => {
  const reload = useReloadSecurity()
  return useSecretMutation((request: Confirmation) => addFactor(() => confirmAccountTfa(request)), {
    onError,
    // The reload is started first and not awaited, so the caller's handler may run before fresh
    // data is there. A failure goes to `onError` without a reload.
    onSuccess: answer => {
      reload()
      onSuccess?.(answer)
    },
  })
}

type Creation = Parameters<typeof createTwoFactorConfiguration>[0]

export const useCreateTwoFactorConfiguration = (
  handlers: MutationHandlers<DataOf<typeof createTwoFactorConfiguration>>,
) =>
  useSecretMutation(async (request: Creation) => (await createTwoFactorConfiguration(request)).data, handlers)

interface Change {
  id: string
  variant: TfaId
  description?: string
}

export const useUpdateTwoFactorConfiguration = (handlers: MutationHandlers<unknown>) =>
  useSecretMutation(async ({ id, variant, ...payload }: Change) => {
    // The description stays in the payload and is also compared by the check below, which looks
    // for this id with its new name.
    const { description } = payload
    await changeFactors(
      () => updateTwoFactorConfiguration({ path: { id, variant }, payload }),
      factors => factors.some(factor => factor.id === id && factor.description === description),
    )
    // Reached only when the change went through, so a refused name isn't kept. An empty name is
    // kept too, as just undefined is skipped.
    if (description !== undefined) renamedFactors.keep({ [id]: description })
  }, handlers)

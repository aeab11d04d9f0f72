import i18next from 'i18next'
import { API_AUTH_ACCOUNT_UNCONFIRMED, getApiErrorCode } from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { createAccount, createAccountCancel } from '@veltra/api/operations/account'
import type { NewAccount, ProofOfWork } from '@veltra/api/operations/accountRecords'
import { getTfaUsernamePassword } from '@veltra/api/operations/secondFactors'
import { localisedSignUpFeatureSelector } from '@veltra/app-shared/flags/selectors'
import { getLocaleByLangTag } from '@veltra/app-shared/intl/locale'
import { readResult, solveChallenge } from '@veltra/authentication/signIn'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { createAccountParamsSelector } from '@veltra/onboarding/state/accountSelectors'
import { readCreationFailure, type CreationFailure } from './creationFailures'
import { forgetOpened, mayWaitHere, noteOpened } from './openedHere'

const readNewAccount = (state: RootState) => ({
  ...createAccountParamsSelector(state),
  language: localisedSignUpFeatureSelector(state)
    ? getLocaleByLangTag(i18next.resolvedLanguage ?? 'en').toLowerCase()
    : undefined,
})

/** The exchange tells this only to who knows the password. */
const isWaitingForCode = async ({ email = '', password = '' }: NewAccount, headers: ProofOfWork) => {
  try {
    await readResult(getTfaUsernamePassword({ payload: { username: email, password }, headers }))
    return false
  } catch (error) {
    if (!isRefusal(error)) throw error
    return getApiErrorCode(error) === API_AUTH_ACCOUNT_UNCONFIRMED
  }
}

/** By an account of somebody else, or by the one that the user has opened before. */
const TAKEN: readonly CreationFailure[] = ['EMAIL_TAKEN', 'USERNAME_TAKEN']

/** Gives what asks the exchange for an account with what the user has typed. */
export const createAccountOpener = (send = createAccount, solve = solveChallenge) => {
  /** May be open, and its mail on the way, as the answer got lost. Asked again, the exchange calls the address taken. */
  let lost: NewAccount | undefined
  sessionChange$.subscribe(() => {
    lost = undefined
  })

  return async (state: RootState, signal: AbortSignal, slid?: string) => {
    const options = { signal }
    const payload = readNewAccount(state)
    // With another name or password it would be closed to its user.
    const wasLost = (['email', 'username', 'password'] as const).every(key => payload[key] === lost?.[key])
    const open = async () => {
      const headers = await solve(signal, slid)
      try {
        await send({ payload, headers, options })
        lost = undefined
        noteOpened(payload.email)
      } catch (error) {
        if (!isRefusal(error)) {
          lost = payload
          noteOpened(payload.email)
        }
        throw error
      }
    }

    try {
      await open()
    } catch (error) {
      if (!TAKEN.includes(readCreationFailure(error).code)) throw error
      const mayWait = mayWaitHere(payload.email)
      const isWaiting = (wasLost || !mayWait) && (await isWaitingForCode(payload, await solve(signal)))
      if (wasLost && isWaiting) return void (lost = undefined)
      // Who opens the same account again has lost the code, or the password. The exchange mails a code with a new account only.
      if (!isWaiting && !mayWait) throw error
      await createAccountCancel({ query: { username: payload.email }, options }).catch((failure: unknown) => {
        if (!isRefusal(failure)) throw failure
        // Such as an account that is in use by now.
        forgetOpened(payload.email)
        throw error
      })
      await open()
    }
  }
}

import i18next from 'i18next'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { createAccount } from '@veltra/api/operations/account'
import type { NewAccount } from '@veltra/api/operations/accountRecords'
import { localisedSignUpFeatureSelector } from '@veltra/app-shared/flags/selectors'
import { getLocaleByLangTag } from '@veltra/app-shared/intl/locale'
import { solveChallenge } from '@veltra/authentication/signIn'
import { sessionChange$ } from '@veltra/framework/session'
import type { RootState } from '@veltra/framework/state'
import { createAccountParamsSelector } from '@veltra/onboarding/state/accountSelectors'
import { readCreationFailure } from './creationFailures'

const readNewAccount = (state: RootState) => ({
  ...createAccountParamsSelector(state),
  language: localisedSignUpFeatureSelector(state)
    ? getLocaleByLangTag(i18next.resolvedLanguage ?? 'en').toLowerCase()
    : undefined,
})

/** Gives what asks the exchange for an account with what the user has typed. */
export const createAccountOpener = (send = createAccount, solve = solveChallenge) => {
  /** Is open by now, or may be, as the answer got lost. Asked again, the exchange calls the address taken. */
  let own: NewAccount | undefined
  sessionChange$.subscribe(() => {
    own = undefined
  })

  return async (state: RootState, signal: AbortSignal, slid?: string) => {
    const headers = await solve(signal, slid)
    const payload = readNewAccount(state)
    try {
      await send({ payload, headers, options: { signal } })
    } catch (error) {
      // With another password it would be closed to its user.
      const isOwn = payload.email === own?.email && payload.password === own?.password
      if (!isRefusal(error)) own = payload
      if (!isOwn || readCreationFailure(error).code !== 'EMAIL_TAKEN') throw error
    }
    own = payload
  }
}

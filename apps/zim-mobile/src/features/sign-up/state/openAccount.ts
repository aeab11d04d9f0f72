import i18next from 'i18next'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { createAccount } from '@veltra/api/operations/account'
import { localisedSignUpFeatureSelector } from '@veltra/app-shared/flags/selectors'
import { getLocaleByLangTag } from '@veltra/app-shared/intl/locale'
import { solveChallenge } from '@veltra/authentication/signIn'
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
  /** Has an account by now, or may have one, as the answer got lost. Asked again, the exchange calls it taken. */
  let ownEmail: string | undefined

  return async (state: RootState, signal: AbortSignal, slid?: string) => {
    const headers = await solve(signal, slid)
    const payload = readNewAccount(state)
    try {
      await send({ payload, headers, options: { signal } })
    } catch (error) {
      const isOwn = payload.email === ownEmail
      if (!isRefusal(error)) ownEmail = payload.email
      if (!isOwn || readCreationFailure(error).code !== 'EMAIL_TAKEN') throw error
    }
    ownEmail = payload.email
  }
}

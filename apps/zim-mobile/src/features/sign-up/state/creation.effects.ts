import i18next from 'i18next'
import { EMPTY, filter, from, ignoreElements, mergeMap, of, tap } from 'rxjs'
import { dateTimePresets } from '@veltra/app-shared/intl/dateTimePresets'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { createAction } from '@veltra/framework/createAction'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { navigationService } from '@veltra/navigation/navigationService'
import { accountCreationSubmitted, clearError, setError } from '@veltra/onboarding/state/accountActions'
import { showDialog } from '@veltra/platform/dialogs'
import { getActivationExpiry } from '@veltra/onboarding/signUp/isActivationPossible'
import { isInSignUp } from '@veltra/onboarding/signUp/isInSignUp'
import { createAccount } from './createAccount'
import { readCreationFailure, type CreationFailure } from './creationFailures'
import { createAccountOpener } from './openAccount'
import { getWaysOut } from './waysOut'

const TIMEOUT_IN_MS = 30_000
const TEXTS = 'ONBOARDING.CREATE_ACCOUNT.ERROR'

/** To be told by an alert. */
const creationFailed = createAction(
  'ONBOARDING/ACCOUNT/CREATE_FAILED',
  (code: CreationFailure, options: ReturnType<typeof createAccount>['payload']) => ({ code, options }),
)

const createCreationEffect = (openAccount = createAccountOpener()): Effect =>
  createLoadingStateEpic(
    createAccount,
    ({ payload: { slid } }, state, signal) => openAccount(state, signal, slid),
    () => accountCreationSubmitted(),
    {
      // However often the button is pressed, and on which screen: there must never be two accounts.
      whileRunning: 'ignore',
      filter: (_action, state) => !isAuthenticatedSelector(state),
      timeout: TIMEOUT_IN_MS,
      onBeforeAsyncAction: () => clearError(),
      onCatchError: (error, { payload: options }) => {
        const { code, field } = readCreationFailure(error)
        const message = i18next.t(`${TEXTS}.${code}`)
        trackEvent('Onboarding - Country: Create account error', { error: message })
        const isTold = options.suppressAlert && field === 'USERNAME'
        return [setError({ message, field }), ...(isTold ? [] : [creationFailed(code, options)])]
      },
    },
  )

const formatTime = dateTimePresets.TIME_SIMPLE()

/** The exchange tells nobody whether an account waits for its code, but none does for longer. */
const getLongestWait = () => formatTime(getActivationExpiry(new Date().toISOString()))

/** Says what went wrong, and leads to where the user can mend it. */
const explainFailure$: Effect = action$ =>
  action$.pipe(
    ofType(creationFailed),
    mergeMap(({ payload: { code, options } }) => {
      const retry = { text: i18next.t('ONBOARDING.CREATE_ACCOUNT.RETRY') }
      const explanation = [i18next.t(`${TEXTS}.${code}`)]
      if (code === 'EMAIL_TAKEN')
        explanation.push(i18next.t(`${TEXTS}.EMAIL_WAITS`, { time: getLongestWait() }))
      const answer = showDialog({
        title: i18next.t(`${TEXTS}.${code}_TITLE`),
        message: explanation.join(' '),
        buttons: [...getWaysOut(code), ...(code === 'GENERIC' ? [retry] : [])],
      })
      return from(answer).pipe(mergeMap(button => (button === retry ? of(createAccount(options)) : EMPTY)))
    }),
  )

/** Who has left the sign-up meanwhile finds the way to the code on the first screens of the app. */
const openActivation$: Effect = action$ =>
  action$.pipe(
    ofType(accountCreationSubmitted),
    filter(isInSignUp),
    tap(() => navigationService.navigate('OnboardingVerifyEmail')),
    ignoreElements(),
  )

export const creationEffects: readonly Effect[] = [createCreationEffect(), explainFailure$, openActivation$]

import { filter, from, map, switchMap } from 'rxjs'
import { API_GENERAL_BAD_REQUEST, findTextOfCode } from '@veltra/api/errorCodes'
import { appStateChanged } from '@veltra/app-shared/appShared'
import { setWasCreatePasscodeScreenShown } from '@veltra/app-shared/appState/actions'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { sessionLeft } from '@veltra/authentication/authActions'
import { showSignedIn } from '@veltra/authentication/signIn.effects'
import { saveSession } from '@veltra/authentication/zimAuth'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { runInSession } from '@veltra/framework/session'
import * as actions from '../state/accountActions'
import { accountCreatedDateSelector } from '../state/accountSelectors'
import { ActivationFailure, confirmAccount } from './confirmAccount'
import { isActivationPossible } from './isActivationPossible'

const getText = ({ reason }: ActivationFailure) =>
  typeof reason === 'string'
    ? `ONBOARDING.VERIFY_EMAIL.ERROR.${reason}`
    : (findTextOfCode(reason) ?? API_GENERAL_BAD_REQUEST.value)

const createActivationEffect = (confirm = confirmAccount): Effect => {
  // Then the account may be active already, and no code is right any more.
  let isUnsure = false

  return createLoadingStateEpic(
    actions.verifyEmail,
    ({ payload: { verificationCode, hasEmailAndPasswordCached, ...credentials } }, _state, signal) => {
      const sessionStarted = hasEmailAndPasswordCached && !isUnsure
      return runInSession(checkSession =>
        confirm({ ...credentials, code: verificationCode, sessionStarted }, signal, checkSession),
      )
    },
    ({ csrfAuth, fdtId }) => {
      isUnsure = false
      return actions.accountCreationSuccess(csrfAuth, fdtId)
    },
    {
      // A link or a full code may come while another is being checked. Abandoned, that one would have been used up.
      whileRunning: 'ignore',
      timeout: 30_000,
      filter: (_action, state) => !isAuthenticatedSelector(state),
      onBeforeAsyncAction: () => [actions.setVerificationError(), actions.setVerificationLoading(true)],
      onCatchError: error => {
        const failure = error instanceof ActivationFailure ? error : new ActivationFailure('CONNECTION', true)
        isUnsure = failure.isUnsure
        // It may have opened a session that isn't kept.
        return [actions.setVerificationError(getText(failure)), sessionLeft()]
      },
      onAfterAsyncAction: () => actions.setVerificationLoading(false),
    },
  )
}

/** The session is stored by now. The app opens for the new user as after any sign-in. */
export const accountCreated$: Effect = action$ =>
  action$.pipe(
    ofType(actions.accountCreationSuccess),
    switchMap(({ payload }) =>
      from([
        ...showSignedIn(payload),
        // The passcode of an earlier user must not lock this one out.
        setWasCreatePasscodeScreenShown(true),
        saveSession(),
        actions.setRewardCode(),
      ]),
    ),
  )

/** From now on the account waits for its code, also after a restart. */
const recordAccountCreation$: Effect = action$ =>
  action$.pipe(
    ofType(actions.accountCreationSubmitted),
    map(() => actions.setAccountCreatedDate(new Date().toISOString())),
  )

/** Who comes back too late has to begin anew. */
export const checkAccountCreationValidityOnRefocus$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(appStateChanged),
    filter(({ payload }) => payload.appState === 'active'),
    map(() => accountCreatedDateSelector(state$.value)),
    filter(created => !!created && !isActivationPossible(created)),
    switchMap(() => from([actions.setAccountCreatedDate(), actions.resetAccountCreation()])),
  )

export const signUpEffects: readonly Effect[] = [
  createActivationEffect(),
  accountCreated$,
  recordAccountCreation$,
  checkAccountCreationValidityOnRefocus$,
]

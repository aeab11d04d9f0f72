import { ignoreElements, tap } from 'rxjs'
import { trackEvent } from '@veltra/app-shared/tracking'
import { logout } from '@veltra/authentication/auth'
import { ofType, type ActionFrom, type ActionSource, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { accountCreationSubmitted } from '@veltra/onboarding/state/accountActions'
import {
  documentUploadComplete,
  verificationTier2Complete,
  verificationTier2Submitted,
} from '@veltra/onboarding/state/verificationActions'
import { tier3VerificationSuccessful } from '@veltra/onboarding/state/verificationActions'

type Details = Readonly<Record<string, string>>

/** Sends the event on each such action; not when `describe` answers null. */
const report =
  <Source extends ActionSource>(
    event: string,
    source: Source,
    describe: (action: ActionFrom<Source>, state: RootState) => Details | null | undefined = () => undefined,
  ): Effect =>
  (action$, state$) =>
    action$.pipe(
      ofType(source),
      tap(action => {
        const details = describe(action, state$.value)
        if (details !== null) trackEvent(event, details)
      }),
      ignoreElements(),
    )

const tierOf = (isExpress: boolean) => ({ tier: isExpress ? 'express' : 'starter' })

const UPLOAD_LOCATIONS = { ftue: 'ftue flow', funding: 'funding flow' }

export const onLogout$ = report('Logout Success', logout)

export const onAccountCreated$ = report('Account creation submitted', accountCreationSubmitted)

export const onT2VerificationSubmitted$ = report(
  'T2 verification submitted',
  verificationTier2Submitted,
  ({ payload }) => tierOf(payload.isExpress),
)

export const onT2VerificationSuccess$ = report(
  'T2 verification successful',
  verificationTier2Complete,
  ({ payload: { isExpress, isStarter } }) => (isExpress || isStarter ? tierOf(isExpress) : null),
)

export const onAllRequiredDocumentsUploaded$ = report(
  'T3 verification submitted',
  documentUploadComplete,
  (_action, { app: { verificationFlowOrigin: origin } }) => ({
    location: origin ? UPLOAD_LOCATIONS[origin] : 'signup flow',
  }),
)

export const onT3VerificationSuccess$ = report('T3 verification successful', tier3VerificationSuccessful)

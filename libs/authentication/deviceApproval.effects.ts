import i18next from 'i18next'
import { EMPTY, ignoreElements, interval, map, merge, startWith, switchMap, takeUntil, tap } from 'rxjs'
import { SessionType } from '@veltra/api/enumerations'
import {
  API_DEVICE_APPROVAL_FAILED,
  API_DEVICE_APPROVAL_NOT_FOUND,
  getApiErrorCode,
  translateApiErrorCode,
} from '@veltra/api/errorCodes'
import { isRefusal } from '@veltra/api/errorCodes/isRefusal'
import { approveDevice } from '@veltra/api/operations/devices'
import { getRetryAfter } from '@veltra/api/retryAfter'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { showDialog } from '@veltra/platform/dialogs'
import {
  approveDeviceLongToken,
  checkDeviceApproval,
  deviceLongTokenApproved,
  setCheckDeviceApprovalStatus,
  setDeviceApprovalLinkExpired,
  startCheckDeviceApproval,
  stopCheckDeviceApproval,
} from './authActions'
import { signInApprovedDevice } from './signIn'
import { showSignedIn } from './signIn.effects'

const CHECK_INTERVAL_IN_MS = 10_000
const CHECK_TIMEOUT_IN_MS = 30_000

/** Who follows a link has to hear of it. A dialog waits for the app to be drawn, which a link may have opened only now. */
const tell = (title: string, message: string) =>
  void showDialog({
    title: i18next.t(`APPROVAL.${title}`),
    message,
    buttons: [{ text: i18next.t('Shared.ok') }],
    cancelable: true,
  })

/** A link that is refused for another reason, as for too many requests, is still good. */
const explainFailure = (error: unknown) => {
  if (!isRefusal(error)) return i18next.t('APPROVAL.NO_ANSWER_BODY')
  const code = getApiErrorCode(error)
  return code === API_DEVICE_APPROVAL_FAILED ? i18next.t('APPROVAL.FAILED_BODY') : translateApiErrorCode(code)
}

/**
 * The exchange answers an approval with a session of the link's account. Without cookies this phone neither takes it
 * nor loses its own, whoever has sent the link; the device that waits signs in by itself.
 */
export const approveDeviceLongToken$ = createLoadingStateEpic(
  approveDeviceLongToken,
  ({ payload: { token } }) =>
    approveDevice({
      payload: { token, session_type: SessionType.Extended },
      options: { credentials: 'omit' },
    }),
  ({ data }) => (data.result ? deviceLongTokenApproved() : undefined),
  {
    onCatchError: error => {
      tell('FAILED_TITLE', explainFailure(error))
      return [
        setCheckDeviceApprovalStatus(false),
        ...(getApiErrorCode(error) === API_DEVICE_APPROVAL_FAILED
          ? [setDeviceApprovalLinkExpired(true, API_DEVICE_APPROVAL_FAILED)]
          : []),
      ]
    },
  },
)

/** The approval counts once: a check that may have used it up is not abandoned for the next one. */
export const checkDeviceApproval$ = createLoadingStateEpic(
  checkDeviceApproval,
  ({ payload: { username } }, _state, signal) => signInApprovedDevice(username, signal),
  session => [setCheckDeviceApprovalStatus(true), ...showSignedIn(session)],
  {
    whileRunning: 'ignore',
    timeout: CHECK_TIMEOUT_IN_MS,
    cancelStream: action$ => action$.pipe(ofType(stopCheckDeviceApproval)),
    // The exchange is left alone for as long as it wants. Other failures leave the next check to the loop.
    retries: Infinity,
    retryDelay: CHECK_INTERVAL_IN_MS,
    retryUntil: error => getRetryAfter(error) === 0,
    onEachError: error => [
      ...(getApiErrorCode(error) === API_DEVICE_APPROVAL_NOT_FOUND
        ? [setDeviceApprovalLinkExpired(true)]
        : []),
      setCheckDeviceApprovalStatus(false),
    ],
  },
)

export const checkDeviceApprovalLoop$: Effect = action$ =>
  action$.pipe(
    ofType(startCheckDeviceApproval),
    switchMap(({ payload: { username } }) =>
      merge(interval(CHECK_INTERVAL_IN_MS), action$.pipe(ofType(deviceLongTokenApproved))).pipe(
        map(() => checkDeviceApproval(username)),
        takeUntil(action$.pipe(ofType(stopCheckDeviceApproval))),
      ),
    ),
  )

/** Who waits for the approval right here sees it by being signed in. */
export const tellDeviceApproved$: Effect = action$ =>
  merge(
    action$.pipe(
      ofType(startCheckDeviceApproval),
      map(() => true),
    ),
    action$.pipe(
      ofType(stopCheckDeviceApproval),
      map(() => false),
    ),
  ).pipe(
    startWith(false),
    switchMap(isWaiting => (isWaiting ? EMPTY : action$.pipe(ofType(deviceLongTokenApproved)))),
    tap(() => tell('APPROVED_TITLE', i18next.t('APPROVAL.APPROVED_BODY'))),
    ignoreElements(),
  )

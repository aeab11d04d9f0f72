/*
 * Ties push messages to the signed-in user. When the user changes, the former user's streams end,
 * a token held for somebody else is deleted, and a new round begins if someone is signed in.
 * Within a round, permission comes first; then messages are heard, while a token is fetched and
 * registered on its own path. Messages that arrive in front become toasts, price alerts also
 * refresh the list, and tapped ones are opened.
 */
import { uniq } from 'es-toolkit/array'
import i18next from 'i18next'
import {
  catchError,
  concat,
  concatMap,
  connect,
  defer,
  distinctUntilChanged,
  EMPTY,
  filter,
  from,
  fromEventPattern,
  ignoreElements,
  map,
  merge,
  mergeMap,
  of,
  share,
  switchMap,
  take,
  tap,
  type Observable,
  type SchedulerLike,
} from 'rxjs'
import { doesSupportAndroidNotificationPermission } from '@veltra/app-shared/doesSupportAndroidNotificationPermission'
import { recordError } from '@veltra/app-shared/recordError'
import { ToastService } from '@veltra/common-components/toast'
import { Bell } from '@veltra/design/icons/Bell'
import { bufferDebounce } from '@veltra/framework/bufferDebounce'
import type { Action } from '@veltra/framework/createAction'
import { ofType, type Effect } from '@veltra/framework/effects'
import { areNoticesHeld } from '@veltra/navigation/heldNotices'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { getNotificationPermission } from '@veltra/platform/notificationPermission'
import { isAndroid } from '@veltra/platform/os'
import { pushMessages, type PushMessage, type PushMessages } from '@veltra/platform/pushMessages'
import { notificationPermissionsGranted } from '../permission/actions'
import {
  loadNotificationPreferences,
  registerDeviceToken,
  setIsSubscriptionActive,
} from '../preferences/actions'
import { refetchActivePriceAlerts } from '../priceAlerts/actions'
import { createTokenKeeper } from './createTokenKeeper'
import { isPriceAlert, openPushMessage } from './openPushMessage'
import { signedInUserSelector } from './signedInUser'

const TOGETHER_WITHIN_MS = 300

/** Older versions of Android notify without a permission. */
const hasNotificationPermission = async () =>
  (isAndroid && !doesSupportAndroidNotificationPermission()) ||
  (await getNotificationPermission()) === 'granted'

/**
 * The platform's listen functions return the function that stops them. RxJS hands that back as the
 * second argument on unsubscribing, so ending the stream removes the listener.
 */
const listenTo = <Value>(listen: (listener: (value: Value) => void) => () => void) =>
  fromEventPattern<Value>(listen, (_handler, stopListening: () => void) => stopListening())

/**
 * Records the error and completes without a value. Used inside inner streams, it lets the outer
 * one live on after a failure.
 */
const report = (error: unknown) => {
  recordError(error)
  return EMPTY
}

const showToast = (message: PushMessage) =>
  ToastService.show({
    title: message.title,
    text: message.body,
    tone: 'warning',
    icon: Bell,
    onPress: () => open(message),
  })

/** Comes back as a toast where it would close what the user waits for. */
const open = (message: PushMessage) => {
  // Asked at the moment of the tap. The toast shown instead calls this again when pressed, so the
  // message isn't lost while notices are held.
  if (areNoticesHeld()) showToast(message)
  else void openPushMessage(message).catch(recordError)
}

/** A market that moves sets many alerts off at once. One notice after the other would cover the top of the screen for long. */
const showAlerts = (alerts: readonly PushMessage[]) => {
  const [first, ...others] = alerts
  // A single alert keeps its own title, text and target; an empty list shows nothing.
  if (!first || others.length === 0) return alerts.forEach(showToast)
  ToastService.show({
    title: i18next.t('priceAlerts.several'),
    text: uniq(alerts.map(({ title }) => title)).join(', '),
    tone: 'warning',
    icon: Bell,
    onPress: () =>
      areNoticesHeld()
        ? showAlerts(alerts)
        : navigationService.navigate(Routes.PriceAlertsNavigatorFullScreen, { tab: 'history' }),
  })
}

/** Has the notices of the signed-in user reach this device, and those of nobody else. */
export const createPushEffects = (
  pushes: PushMessages,
  isPermitted: () => Promise<boolean> = hasNotificationPermission,
  scheduler?: SchedulerLike,
): readonly Effect[] => {
  // One keeper for all users, because its queue has to put one user's deletion before the next
  // user's request.
  const keeper = createTokenKeeper(pushes)

  // The two branches share one listener through connect. A message without title and body is
  // dropped here, before it could show an empty toast or cause a fetch.
  const inFront$ = listenTo(pushes.onMessage).pipe(
    filter(({ title, body }) => !!title || !!body),
    connect(message$ =>
      merge(
        message$.pipe(
          filter(message => !isPriceAlert(message)),
          tap(showToast),
          ignoreElements(),
        ),
        message$.pipe(
          filter(isPriceAlert),
          bufferDebounce(TOGETHER_WITHIN_MS, scheduler),
          tap(showAlerts),
          map(() => refetchActivePriceAlerts()),
        ),
      ),
    ),
  )
  // Joins taps on the running app with the message that launched it, if there was one. Opening is
  // a side effect, so no action comes out.
  const tapped$ = merge(
    listenTo(pushes.onOpened),
    defer(pushes.takeLaunching).pipe(
      filter(message => message !== undefined),
      catchError(report),
    ),
  ).pipe(tap(open), ignoreElements())

  /** What is still sent to another user's token is not for this one. */
  const mayListen = async (user: string) => {
    // If the deletion fails, this rejects before the permission is asked, and the user hears no
    // notices until a later grant tries again.
    await keeper.endForOthers(user)
    return isPermitted()
  }

  const subscribe = (user: string, action$: Observable<Action>) => {
    // Whoever hasn't allowed notifications yet may do so at any time.
    const permitted$ = merge(of(undefined), action$.pipe(ofType(notificationPermissionsGranted))).pipe(
      concatMap(() => from(mayListen(user)).pipe(catchError(report))),
      filter(Boolean),
      share(),
    )
    // A failed request is reported, and the next grant may try again; after the first token the
    // asking ends. Sharing it keeps the registration and the subscription from requesting one
    // token each.
    const first$ = permitted$.pipe(
      concatMap(() => from(keeper.getToken(user)).pipe(catchError(report))),
      filter(token => token !== undefined),
      take(1),
      share(),
    )
    // Tokens that the system renews come in here as well; the same one twice in a row is
    // registered once.
    const registrations$ = merge(listenTo(pushes.onToken), first$).pipe(
      distinctUntilChanged(),
      map(token => registerDeviceToken(isAndroid ? 'android' : 'ios', token)),
    )
    const subscription$ = first$.pipe(
      mergeMap(() => of(setIsSubscriptionActive(true), loadNotificationPreferences())),
    )
    // The exchange may know a token of this device already when none can be had now.
    const notices$ = permitted$.pipe(
      take(1),
      mergeMap(() => merge(inFront$, tapped$)),
    )
    // The shared streams start with the first branch, but their values come through promises, so
    // the branches subscribed after it miss nothing.
    return merge(registrations$, subscription$, notices$)
  }

  // An undecided user, undefined, is skipped so that a start of the app doesn't count as signing
  // out. Null does pass: it deletes the token and starts nothing. A failed deletion is reported,
  // and the round that follows tries it once more.
  const onSetupFirebase$: Effect = (action$, state$) =>
    state$.pipe(
      map(signedInUserSelector),
      filter(user => user !== undefined),
      distinctUntilChanged(),
      switchMap(user =>
        concat(
          from(keeper.endForOthers(user)).pipe(ignoreElements(), catchError(report)),
          user ? subscribe(user, action$) : EMPTY,
        ),
      ),
    )

  return [onSetupFirebase$]
}

export const pushEffects = createPushEffects(pushMessages)

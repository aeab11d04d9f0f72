/*
 * Answers the permission actions with store updates and keeps the push subscription of the
 * customer messages in line with them. A request goes to the service, and the status it returns is
 * stored and may also count as a refusal. A block or a reset unsubscribes first and then stores
 * the new status. A reset runs on through the snooze action, whose effect here sets the next
 * asking time.
 */
import { addMonths } from 'date-fns'
import { concatMap, from, map, tap } from 'rxjs'
import { recordError } from '@veltra/app-shared/recordError'
import { createLoadingStateEpic } from '@veltra/framework/createLoadingStateEpic'
import { ofType, type Effect } from '@veltra/framework/effects'
import { customerMessaging } from '@veltra/platform/customerMessaging'
import * as actions from './actions'
import { notificationsService, type NotificationsService } from './NotificationsService'

/** The first refusal leaves the question open, the second ends it on Android. */
const isCountedRefusal = (status: actions.NotificationPermission, timesDenied: number) =>
  (status === 'NOT_SET' && timesDenied === 0) || (status === 'BLOCKED' && timesDenied === 1)

export const createPermissionEffects = (
  service: Pick<NotificationsService, 'requestNotificationsPermission'>,
): readonly Effect[] => {
  const block$: Effect = action$ =>
    action$.pipe(
      ofType(actions.blockNotifications),
      tap(() => customerMessaging.setPushSubscription('unsubscribed')),
      map(() => actions.setNotificationsPermission('BLOCKED')),
    )

  const request$ = createLoadingStateEpic(
    actions.requestNotificationsPermission,
    (_action, { notifications }) =>
      service.requestNotificationsPermission(notifications.timesDeniedNativePopup),
    (status, _action, { notifications }) => {
      const answer = actions.setNotificationsPermission(status)
      if (status === 'ALLOWED') {
        customerMessaging.setPushSubscription('subscribed')
        return [answer, actions.notificationPermissionsGranted()]
      }
      // At a count of 0, NOT_SET raises it to 1, and BLOCKED then raises it to 2. BLOCKED at 0
      // changes the status alone.
      return isCountedRefusal(status, notifications.timesDeniedNativePopup)
        ? [answer, actions.incrementTimesDeniedNativePopup()]
        : answer
    },
    { onCatchError: error => recordError(error) },
  )

  // NOT_SET has to come before the snooze, whose effect ends in SNOOZED; the other way round,
  // NOT_SET could overwrite that status.
  const resetNotificationsStatus$: Effect = action$ =>
    action$.pipe(
      ofType(actions.resetNotificationsStatus),
      tap(() => customerMessaging.setPushSubscription('unsubscribed')),
      concatMap(() =>
        from([actions.setNotificationsPermission('NOT_SET'), actions.snoozeNotificationsPermission()]),
      ),
    )

  // The calendar decides the length, so 31 January leads to the last day of February. The reducer
  // stores SNOOZED together with this time.
  const snooze$: Effect = action$ =>
    action$.pipe(
      ofType(actions.snoozeNotificationsPermission),
      map(() => actions.setNextNotificationsPermissionAskingTime(addMonths(new Date(), 1).getTime())),
    )

  return [block$, request$, resetNotificationsStatus$, snooze$]
}

export const notificationEffects = createPermissionEffects(notificationsService)

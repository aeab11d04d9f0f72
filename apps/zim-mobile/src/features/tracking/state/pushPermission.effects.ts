import { distinctUntilChanged, filter, ignoreElements, map, skip, tap } from 'rxjs'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent, trackingService } from '@veltra/app-shared/tracking'
import type { Effect } from '@veltra/framework/effects'
import {
  notificationsSourceSelector,
  notificationsStatusSelector,
} from '@veltra/notifications/permission/selectors'
import { customerMessaging } from '@veltra/platform/customerMessaging'
import { userHashSelector } from '@veltra/user-account/identity'

const PROPERTY = 'pushNotificationsAccess'

export const onNotificationPermissionUpdate$: Effect = (_action$, state$) =>
  state$.pipe(
    map(notificationsStatusSelector),
    distinctUntilChanged(),
    skip(1),
    filter(status => status !== 'NOT_SET'),
    tap(status => {
      trackingService.setUserProperty(PROPERTY, status, userHashSelector(state$.value)).catch(recordError)
      trackingService.flush().catch(recordError)
      customerMessaging.setCustomUserAttribute(PROPERTY, status)
      customerMessaging.requestImmediateDataFlush()
      trackEvent('Push Notification Access Changed', {
        [PROPERTY]: status,
        source: notificationsSourceSelector(state$.value) ?? 'account',
      })
    }),
    ignoreElements(),
  )

import { distinctUntilChanged, fromEventPattern, ignoreElements, map, mergeMap, tap } from 'rxjs'
import { rateApp } from '@veltra/app-shared/appState/actions'
import { recordError } from '@veltra/app-shared/recordError'
import { ofType, type Effect } from '@veltra/framework/effects'
import { navigationService } from '@veltra/navigation/navigationService'
import { notificationsStatusSelector } from '@veltra/notifications/permission/selectors'
import { refreshDeviceToken } from '@veltra/notifications/pushToken'
import { localChat } from '@veltra/platform/localChat'
import { hasReviewAction, isReviewAvailable, requestReview } from '@veltra/platform/storeReview'
import { inAppSupportModuleConfig } from '@veltra/support/chat/inAppSupportModule'
import { inAppSupportPushNotificationsFeatureSelector } from '@veltra/support/chat/selectors'
import { openStore } from '@veltra/support/openStore'

const askForReview = async () => {
  try {
    if ((await hasReviewAction()) && (await isReviewAvailable())) return await requestReview()
  } catch {
    // The store's page remains.
  }
  await openStore('veltra-zim')
}

export const onRateApp$: Effect = action$ =>
  action$.pipe(
    ofType(rateApp),
    mergeMap(() => askForReview().catch(recordError)),
    ignoreElements(),
  )

/** The support desk notifies whoever has allowed the app to. */
const toggleChatNotifications$: Effect = (_action$, state$) =>
  state$.pipe(
    map(
      state =>
        notificationsStatusSelector(state) === 'ALLOWED' &&
        inAppSupportPushNotificationsFeatureSelector(state),
    ),
    distinctUntilChanged(),
    tap(isOn => {
      inAppSupportModuleConfig('zendeskMessagingService')
        .toggleZendeskPushNotifications(isOn, refreshDeviceToken)
        .catch(recordError)
    }),
    ignoreElements(),
  )

const showLocalChat$: Effect = () =>
  fromEventPattern<void>(localChat.onStart, (_handler, stop) => stop()).pipe(
    tap(() => navigationService.navigate('SupportChat')),
    ignoreElements(),
  )

export const supportEffects: readonly Effect[] = [onRateApp$, toggleChatNotifications$, showLocalChat$]

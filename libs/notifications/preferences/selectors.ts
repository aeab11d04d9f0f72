import type { NotificationPreference } from '@veltra/api/operations/notifications'
import { createLoadingSelector, getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { notificationsStatusSelector, notificationSystemStatusSelector } from '../permission/selectors'
import { loadNotificationPreferences, updateNotificationPreferences, type NotificationScope } from './actions'
import './reducer'

/** Null until they have loaded. */
export const notificationPreferencesSelector = ({ zimNotifications }: RootState) =>
  zimNotifications.notificationPreferences
export const isSubscriptionActiveSelector = ({ zimNotifications }: RootState) =>
  zimNotifications.isSubscriptionActive

const isUpdatingSelector = createLoadingSelector(updateNotificationPreferences)
/** A load that has failed goes on trying, but nobody waits for it any more. */
const isLoadingSelector = (state: RootState) => {
  const { running, hasFailed } = getLoading(state, loadNotificationPreferences)
  return running > 0 && !hasFailed
}
/** A change is on its way to the exchange, or the preferences are on theirs to the app. */
export const isSavingNotificationPreferencesSelector = (state: RootState) =>
  isUpdatingSelector(state) || isLoadingSelector(state)

const isOf = (preference: NotificationPreference, scope: NotificationScope) =>
  preference.channel === 'mobile' && preference.product === 'zim' && preference.scope === scope

/** What nothing is known of is on, as it is at the exchange. */
export const isNotificationPreferenceScopeEnabled = (
  state: RootState,
  { scope }: { scope: NotificationScope },
) => notificationPreferencesSelector(state)?.find(preference => isOf(preference, scope))?.enabled ?? true

export const isPriceAlertsNotificationsEnabledSelector = (state: RootState) =>
  isNotificationPreferenceScopeEnabled(state, { scope: 'price-alerts' })

/** Whether an alert that goes off reaches the user. */
export const isPriceAlertsAndNotificationPermissionsEnabledSelector = (state: RootState) =>
  notificationSystemStatusSelector(state) === 'ALLOWED' &&
  notificationsStatusSelector(state) === 'ALLOWED' &&
  isPriceAlertsNotificationsEnabledSelector(state)

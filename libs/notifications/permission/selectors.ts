import { createSelector } from 'reselect'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState, Selector } from '@veltra/framework/state'
import { requestNotificationsPermission } from './actions'
import { doesOSDisplayNativePopup } from './doesOSDisplayNativePopup'
import './reducer'

export const notificationsStatusSelector = ({ notifications }: RootState) => notifications.status
/** What the system says, whatever the user has chosen in the app. */
export const notificationSystemStatusSelector = ({ notifications }: RootState) => notifications.systemStatus
export const notificationNextAskingTimeSelector = ({ notifications }: RootState) =>
  notifications.nextAskingTimeInMillis
export const accountCreationNotificationStatusSelector = ({ notifications }: RootState) =>
  notifications.accountCreationNotificationStatus
/** Where the user was when the permission last changed. */
export const notificationsSourceSelector = ({ notifications }: RootState) => notifications.source
export const isNotificationsEnabled = (state: RootState) => notificationsStatusSelector(state) === 'ALLOWED'
/** The user hasn't answered yet. */
export const isAskingForNotificationsSelector = createLoadingSelector(requestNotificationsPermission)

const isAskingTimeReachedSelector = createSelector(
  [notificationNextAskingTimeSelector],
  askingTime => Date.now() >= askingTime,
)

/** Whether it is time to ask for the permission to send notifications. */
export const shouldAskForNotificationPermissionSelector: Selector<boolean> = state => {
  const { status, timesDeniedNativePopup } = state.notifications
  const mayAsk =
    status === 'SNOOZED' || (status === 'NOT_SET' && doesOSDisplayNativePopup(timesDeniedNativePopup))
  return mayAsk && isAskingTimeReachedSelector(state)
}

import type { Store } from 'redux'
import type { RootState } from '@veltra/framework/state'
import { isPermissionOfBrowser } from '@veltra/platform/notificationPermission'
import { isAndroid } from '@veltra/platform/os'
import {
  blockNotifications,
  requestNotificationsPermission,
  resetNotificationsStatus,
  setNotificationsPermission,
  setNotificationsSystemPermissionStatus,
  type NotificationPermission,
} from './actions'
import { notificationsService } from './NotificationsService'
import { notificationsStatusSelector, notificationSystemStatusSelector } from './selectors'

interface Change {
  /** What the system says now. */
  system: NotificationPermission
  isNew: boolean
  /** What the app goes by. */
  status: NotificationPermission
}

const getAnswer = ({ system, isNew, status }: Change, isOfBrowser: boolean) => {
  if (system === 'ALLOWED') {
    // Older versions of Android allow notifications without a question.
    const isFirstTimeAndroidUser = isAndroid && status === 'NOT_SET'
    return isNew || isFirstTimeAndroidUser ? requestNotificationsPermission() : undefined
  }
  // The exchange would hear of a block or a reset, and leave the user's phone alone too.
  if (isOfBrowser) {
    return isNew || (system === 'BLOCKED' && status !== system)
      ? setNotificationsPermission(system)
      : undefined
  }
  if (system === 'BLOCKED') return blockNotifications()
  return isNew ? resetNotificationsStatus() : undefined
}

/** Follows what the user has changed in the system's settings. */
export const syncSystemNotificationPermissionStatus = async (
  { getState, dispatch }: Pick<Store<RootState>, 'getState' | 'dispatch'>,
  { service = notificationsService, isOfBrowser = isPermissionOfBrowser } = {},
) => {
  const system = await service.getSystemNotificationsStatus()
  const state = getState()
  const isNew = notificationSystemStatusSelector(state) !== system
  dispatch(setNotificationsSystemPermissionStatus(system))
  const answer = getAnswer({ system, isNew, status: notificationsStatusSelector(state) }, isOfBrowser)
  if (answer) dispatch(answer)
}

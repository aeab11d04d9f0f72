import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { blockNotifications, requestNotificationsPermission } from '@veltra/notifications/permission/actions'
import {
  isAskingForNotificationsSelector,
  isNotificationsEnabled,
} from '@veltra/notifications/permission/selectors'
import {
  isNotificationPreferenceScopeEnabled,
  isSavingNotificationPreferencesSelector,
} from '@veltra/notifications/preferences/selectors'
import { useChosenValue } from './useChosenValue'

/** The switch for all notifications. Both the device and the exchange have to agree. */
export const useHandleEnablePushNotifications = () => {
  const dispatch = useDispatch()
  const isAllowed = useSelector(isNotificationsEnabled)
  const isWanted = useParameterizedSelector(isNotificationPreferenceScopeEnabled, { scope: 'global' })
  const isAsking = useSelector(isAskingForNotificationsSelector)
  const isSaving = useSelector(isSavingNotificationPreferencesSelector)
  const [isSelected, setChoice] = useChosenValue(isAllowed && isWanted, isAsking || isSaving)

  const handleEnablePushNotifications = () => {
    const value = !isSelected
    dispatch(value ? requestNotificationsPermission() : blockNotifications())
    setChoice({ value, isSent: true })
    trackEvent(`Push Notifications ${value ? 'Enabled' : 'Disabled'}`)
  }
  return { isSelected, handleEnablePushNotifications }
}

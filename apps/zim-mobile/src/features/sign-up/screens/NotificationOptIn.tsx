import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { STORAGE_KEY_SHOW_ENABLE_PUSH_NOTIFICATIONS } from '@veltra/app-shared/storageKeys'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { syncStorageService } from '@veltra/framework/storage'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { blockNotifications, requestNotificationsPermission } from '@veltra/notifications/permission/actions'
import { openNotificationSettings } from '@veltra/notifications/permission/openNotificationSettings'
import {
  notificationsStatusSelector,
  notificationSystemStatusSelector,
} from '@veltra/notifications/permission/selectors'
import { SignUpScreenWrapper } from '@veltra/onboarding/frame/ScreenWrapper'
import { OnboardingSelectList } from '@veltra/onboarding/inputs/OnboardingSelectList'
import {
  getNotificationOptInSelectedValueFromNotificationStatus,
  getNotificationOptInSelectListOptions,
  NotificationOptInSelectOptions,
  type NotificationOptInChoice,
} from '../notificationOptIn'

/** Asks a new user whether the app may notify them. What is marked is what holds, not what was pressed. */
export const NotificationOptIn = () => {
  const { t } = useTranslation()
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const status = useSelector(notificationsStatusSelector)
  const isBlockedBySystem = useSelector(notificationSystemStatusSelector) === 'BLOCKED'

  useEffect(() => {
    // Who was asked here isn't asked again after the first sign-in.
    syncStorageService.set(STORAGE_KEY_SHOW_ENABLE_PUSH_NOTIFICATIONS, 'false')
  }, [])

  const choose = (choice: NotificationOptInChoice) => {
    if (choice === NotificationOptInSelectOptions.ALLOW && status !== 'ALLOWED') {
      trackEvent('Onboarding - Notifications allowed clicked', { version: 'v2' })
      dispatch(requestNotificationsPermission())
    } else if (choice === NotificationOptInSelectOptions.NOT_NOW && status !== 'BLOCKED') {
      trackEvent('Onboarding - Notifications not now clicked', { version: 'v2' })
      dispatch(blockNotifications())
    }
  }
  const openSettings = () => {
    const notificationStatus = status === 'ALLOWED' ? 'enabled' : 'disabled'
    trackEvent('Onboarding - Access settings clicked', { notificationStatus })
    openNotificationSettings().catch(recordError)
  }
  return (
    <SignUpScreenWrapper
      route="OnboardingNotificationOptIn"
      subtitle={`ONBOARDING.NOTIFICATION_OPT_IN.SUBTITLE_${status}`}
      primaryButtonDisabled={status === 'NOT_SET'}
      onPrimaryButtonPress={() => navigate('OnboardingCountry')}
      secondaryButtonText={isBlockedBySystem ? 'ONBOARDING.NOTIFICATION_OPT_IN.UPDATE_SETTINGS' : undefined}
      onSecondaryButtonPress={openSettings}
    >
      <OnboardingSelectList
        isAnimated={false}
        options={getNotificationOptInSelectListOptions(t)}
        selectedOptionOverride={getNotificationOptInSelectedValueFromNotificationStatus(status)}
        onSelect={choose}
      />
    </SignUpScreenWrapper>
  )
}

import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Notification } from '@veltra/design/notification'
import type { SpacingProps } from '@veltra/design/styleUtils'
import type { RootState } from '@veltra/framework/state'
import { requestNotificationsPermission } from '@veltra/notifications/permission/actions'
import { openNotificationSettings } from '@veltra/notifications/permission/openNotificationSettings'
import {
  notificationsStatusSelector,
  notificationSystemStatusSelector,
} from '@veltra/notifications/permission/selectors'
import {
  updateNotificationPreferences,
  type NotificationScope,
} from '@veltra/notifications/preferences/actions'
import {
  isPriceAlertsAndNotificationPermissionsEnabledSelector,
  isPriceAlertsNotificationsEnabledSelector,
} from '@veltra/notifications/preferences/selectors'

/** Turns on whatever keeps alerts from reaching the user. */
const useEnableAlerts = () => {
  const { dispatch, getState } = useStore<RootState>()
  const turnOn = (scope: NotificationScope) => dispatch(updateNotificationPreferences(scope, true, 'zim'))

  return () => {
    const state = getState()
    const systemStatus = notificationSystemStatusSelector(state)
    if (systemStatus === 'BLOCKED') return void openNotificationSettings()
    if (systemStatus === 'NOT_SET' || notificationsStatusSelector(state) !== 'ALLOWED') {
      dispatch(requestNotificationsPermission())
      trackEvent('Push Notifications Enabled')
    }
    if (!isPriceAlertsNotificationsEnabledSelector(state)) turnOn('price-alerts')
    turnOn('global')
  }
}

/** Shows as long as the user would not hear of an alert. */
export const DisabledPermissionsBanner = (props: SpacingProps) => {
  const { t } = useTranslation()
  const isHeard = useSelector(isPriceAlertsAndNotificationPermissionsEnabledSelector)
  const enable = useEnableAlerts()
  if (isHeard) return null
  return (
    <Notification
      {...props}
      tone="warning"
      direction="inline"
      zimHasBlurBackground
      title={t('priceAlerts.notificationsDisabledBanner.title')}
      text={t('priceAlerts.notificationsDisabledBanner.subtitle')}
      buttonPropsList={[{ text: t('priceAlerts.notificationsDisabledBanner.button'), onPress: enable }]}
    />
  )
}

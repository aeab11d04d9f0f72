import { useTranslation } from 'react-i18next'
import { Switch } from '@veltra/design/switch'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { useHandleEnablePushNotifications } from '../hooks/useHandleEnablePushNotifications'

export const PushNotificationsSwitchItem = () => {
  const { t } = useTranslation()
  const { isSelected, handleEnablePushNotifications } = useHandleEnablePushNotifications()
  const label = `switchAccessibilityLabel${isSelected ? 'Disable' : 'Enable'}Notifications`
  return (
    <AccountSectionItem
      isLastItem
      title={t('PushNotifications.pushNotifications')}
      right={
        <Switch
          selected={isSelected}
          onChange={handleEnablePushNotifications}
          accessibilityLabel={t(`PushNotifications.global.${label}`)}
        />
      }
    />
  )
}

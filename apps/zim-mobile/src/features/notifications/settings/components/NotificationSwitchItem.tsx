import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import { isNotificationsEnabled } from '@veltra/notifications/permission/selectors'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { useNotificationPreference } from '../hooks/useNotificationPreference'
import { SCOPES, type ListedScope } from '../scopes'

/** Turns notifications of one kind on and off, once the user allows any. */
export const NotificationSwitchItem = ({
  scope,
  isLastItem,
}: {
  scope: ListedScope
  isLastItem?: boolean
}) => {
  const { t } = useTranslation()
  const isAllowed = useSelector(isNotificationsEnabled)
  const { isOn, choose } = useNotificationPreference(scope)
  const { title, subtitle, enabledAccessibilityLabel, disabledAccessibilityLabel, getEvent } = SCOPES[scope]

  const change = () => {
    choose(!isOn)
    const event = getEvent(!isOn)
    if (event) trackEvent(event)
  }
  return (
    <AccountSectionItem
      title={t(title)}
      subtitle={
        <Text type="body2" tone="neutral">
          {t(subtitle)}
        </Text>
      }
      isLastItem={isLastItem}
      right={
        <Switch
          selected={isOn}
          disabled={!isAllowed}
          onChange={change}
          accessibilityLabel={t(isOn ? enabledAccessibilityLabel : disabledAccessibilityLabel)}
        />
      }
    />
  )
}

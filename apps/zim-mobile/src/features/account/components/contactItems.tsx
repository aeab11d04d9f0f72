import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { PushNotificationsEnabled } from '@veltra/app-shared/flags/featureSelectors'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Bell } from '@veltra/design/icons/Bell'
import { Help } from '@veltra/design/icons/Help'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { notificationsService } from '@veltra/notifications/permission/NotificationsService'
import { ZendeskBadgeCounter } from '@veltra/support/chat/ZendeskBadgeCounter'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

export const SupportSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      left={<CircleIcon icon={Help} />}
      title={t('Account.settings.support')}
      right={<ZendeskBadgeCounter />}
      onPress={() => navigate(Routes.Support)}
    />
  )
}

/** What the system blocks is no use to choose from, so who blocks it learns that first. */
export const PushNotificationsSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const open = async () => {
    const isBlocked = (await notificationsService.getSystemNotificationsStatus()) === 'BLOCKED'
    if (isBlocked) navigate(Routes.EnablePushNotificationsPanel, { isBlocked })
    else navigate(Routes.PushNotifications)
  }
  if (!useSelector(PushNotificationsEnabled)) return null
  return (
    <AccountSectionItem
      left={<CircleIcon icon={Bell} />}
      title={t('PushNotifications.notifications')}
      onPress={() => void open().catch(recordError)}
    />
  )
}

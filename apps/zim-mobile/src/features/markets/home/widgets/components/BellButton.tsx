import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { notificationCenterEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { IconButton } from '@veltra/design/icon-button'
import { Bell } from '@veltra/design/icons/Bell'
import { color } from '@veltra/design/tokens/colors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { unreadContentCardsCountSelector } from '@veltra/notifications/contentCards/selectors'
import { isAndroid } from '@veltra/platform/os'

const NotificationsButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const hasUnread = useSelector(unreadContentCardsCountSelector) > 0
  return (
    <View>
      <IconButton
        icon={Bell}
        size="sm"
        emphasis="medium"
        tone="neutral"
        accessibilityLabel={t('Markets.alertsCenter')}
        onPress={() => {
          trackEvent('Notification Center Opened')
          navigate(Routes.NotificationCenter)
        }}
      />
      {hasUnread && <View style={styles.dot} testID="unread" />}
    </View>
  )
}

const AlertsButton = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <IconButton
      icon={Bell}
      size="sm"
      emphasis="medium"
      tone="warning"
      accessibilityLabel={t('Markets.alertsCenter')}
      onPress={() => navigate(Routes.PriceAlertsNavigator, { isModal: !isAndroid, tab: 'active' })}
    />
  )
}

/** Leads to what the user has to hear of. */
export const BellButton = () =>
  useSelector(notificationCenterEnabledSelector) ? <NotificationsButton /> : <AlertsButton />

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: color.red[500],
    pointerEvents: 'none',
  },
})

/*
 * Draws a button that tracks the press and then opens the history on its orders tab.
 */
import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Button } from '@veltra/design/button'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** Leads to all closed orders. */
export const RecentlyClosedHistoryButton = ({ disabled = false }: { disabled?: boolean }) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  // Serves as both the visible text and the accessibility label, so the two cannot drift apart.
  const text = t('tradingActivity.history.ordersButton')
  return (
    <Button
      emphasis="medium"
      size="md"
      tone="neutral"
      text={text}
      accessibilityLabel={text}
      disabled={disabled}
      onPress={() => {
        // The origin is a fixed text, so presses from any screen are tracked alike.
        trackEvent('Open history', { from: 'View order history button' })
        navigate(Routes.HistoryNavigator, { tab: 'orders' })
      }}
    />
  )
}

import { useTranslation } from 'react-i18next'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { FloatingFooter } from '@veltra/common-components/FloatingFooter'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { DisabledPermissionsBanner } from '../../priceAlerts/components/DisabledPermissionsBanner'

/** Over the end of both tabs of the notification centre. */
export const NotificationCenterFloatingFooter = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <FloatingFooter>
      <Layout flex>
        <DisabledPermissionsBanner spacingBottom={3} />
        <Button
          emphasis="medium"
          zimHasBlurBackground
          text={t('notificationCenter.alertsTab.addPriceAlertButton')}
          onPress={() => {
            trackEvent('Add Price Alert')
            navigate(Routes.CreateAlertPanelInsideModal, { navigateToNotificationCenterAlertsTab: true })
          }}
        />
      </Layout>
    </FloatingFooter>
  )
}

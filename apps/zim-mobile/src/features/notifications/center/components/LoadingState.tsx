import { useTranslation } from 'react-i18next'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { LoadingPriceAlertItem } from '@veltra/notifications/priceAlerts/rows/LoadingPriceAlertItem'

const ROWS = Array.from({ length: 8 }, (_, index) => index)

/** Stands in for the whole tab of notifications. */
export const LoadingState = () => {
  const { t } = useTranslation()
  return (
    <Screen.ScrollView scrollEnabled={false}>
      <Layout role="progressbar" aria-label={t('Shared.loading')} gap={5} spacingHorizontal={5}>
        <SkeletonLoader.Text type="label2" width={60} />
        <Layout gap={3}>
          <SkeletonLoader.Notification />
          <SkeletonLoader.Notification />
          <SkeletonLoader.Button fullWidth />
        </Layout>
        <SkeletonLoader.Text type="label2" width={60} />
        {ROWS.map(row => (
          <LoadingPriceAlertItem key={row} />
        ))}
      </Layout>
    </Screen.ScrollView>
  )
}

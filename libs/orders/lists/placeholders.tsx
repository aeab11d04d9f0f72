import { useTranslation } from 'react-i18next'
import type { StyleProp, ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CheckCircle } from '@veltra/design/icons/CheckCircle'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { NAV_BAR_MIN_HEIGHT } from '@veltra/design/nav-bar'
import { Text } from '@veltra/design/text'

/** Fills a screen until its list is there. */
export const LoadingIndicatorPlaceholder = () => {
  const { bottom } = useSafeAreaInsets()
  return (
    <Layout flex align="center" justify="center" style={{ marginBottom: NAV_BAR_MIN_HEIGHT + bottom }}>
      <LoadingSpinner />
    </Layout>
  )
}

/** Stands at the end of a list that has been loaded page by page. */
export const AlltemsLoaded = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation()
  return (
    <Layout horizontal align="center" justify="center" gap={2} style={style}>
      <CheckCircle size="md" tone="neutral" />
      <Text tone="neutral">{t('tradingActivity.allLoaded')}</Text>
    </Layout>
  )
}

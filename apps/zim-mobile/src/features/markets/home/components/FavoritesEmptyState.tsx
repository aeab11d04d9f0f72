import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { Button } from '@veltra/design/button'
import { Star } from '@veltra/design/icons/Star'
import { Layout } from '@veltra/design/layout'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

export const FavoritesEmptyState = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <Layout align="center" gap={6} spacingVertical={8} spacingHorizontal={7}>
      <EmptyState icon={Star} copy={t('Markets.noResults.title')} />
      <Button
        size="md"
        emphasis="medium"
        tone="neutral"
        text={t('Markets.favoritesEmptyState.button')}
        onPress={() => navigate(Routes.MarketsSearch, { forcePopularMarkets: true })}
      />
    </Layout>
  )
}

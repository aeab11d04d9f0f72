import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { Button } from '@veltra/design/button'
import { Search } from '@veltra/design/icons/Search'
import { Layout } from '@veltra/design/layout'
import type { HomeNoticeKind } from '../hooks/useHomeList'
import { FavoritesEmptyState } from './FavoritesEmptyState'
import { MissingMarkets } from './MissingMarkets'

interface HomeNoticeProps {
  kind: HomeNoticeKind
  onRetry: () => void
  onClearSettings: () => void
}

/** What stands in the place of the markets. */
export const HomeNotice = ({ kind, onRetry, onClearSettings }: HomeNoticeProps) => {
  const { t } = useTranslation()
  switch (kind) {
    case 'loadingItems':
    case 'failed':
      return <MissingMarkets hasFailed={kind === 'failed'} retry={onRetry} />
    case 'emptyFavorites':
      return <FavoritesEmptyState />
    case 'noResults':
      return (
        <Layout align="center" gap={6} spacingVertical={8} spacingHorizontal={7}>
          <EmptyState icon={Search} copy={t('Components.emptyResult.title')} />
          <Button
            size="md"
            emphasis="medium"
            text={t('Components.emptyResult.reset')}
            onPress={onClearSettings}
          />
        </Layout>
      )
  }
}

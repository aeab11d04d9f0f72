import { useTranslation } from 'react-i18next'
import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
import { ListState } from '@veltra/common-components/list-state'
import { MarketItemSkeleton } from '@veltra/common-components/market-rows/MarketItemSkeleton'
import { Button } from '@veltra/design/button'
import { Search } from '@veltra/design/icons/Search'
import { Layout } from '@veltra/design/layout'
import type { HomeNoticeKind } from '../hooks/useHomeList'
import { FavoritesEmptyState } from './FavoritesEmptyState'

const SKELETON = <MarketItemSkeleton spacingHorizontal={4} spacingVertical={4} />
const noRows = () => null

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
      return (
        <ListState of={{ isError: kind === 'failed', refetch: onRetry }} empty="" skeleton={SKELETON}>
          {noRows}
        </ListState>
      )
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

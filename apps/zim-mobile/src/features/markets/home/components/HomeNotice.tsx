import { EmptyState } from '@veltra/common-components/empty-states/EmptyState'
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
  switch (kind) {
    case 'loadingItems':
    case 'failed':
      return <MissingMarkets hasFailed={kind === 'failed'} retry={onRetry} />
    case 'emptyFavorites':
      return <FavoritesEmptyState />
    case 'noResults':
      return <EmptyState.Container spacingTop={3} spacingHorizontal={3} onPress={onClearSettings} />
  }
}

import { useSelector } from 'react-redux'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { MAX_POSITIONS_PER_PAGE } from '@veltra/margin/history/effects'
import {
  hasMorePositionsHistorySelector,
  isLoadMorePositionsHistoryLoadingSelector,
  totalPositionsHistoryCountSelector,
} from '@veltra/margin/history/selectors'
import { AlltemsLoaded } from './placeholders'

export const PositionsHistoryListFooter = () => {
  const count = useSelector(totalPositionsHistoryCountSelector)
  const hasMore = useSelector(hasMorePositionsHistorySelector)
  const isLoadingMore = useSelector(isLoadMorePositionsHistoryLoadingSelector)

  if (count < MAX_POSITIONS_PER_PAGE) return <Layout spacingVertical={5} />
  if (!hasMore && count > MAX_POSITIONS_PER_PAGE) return <AlltemsLoaded />
  return isLoadingMore ? (
    <Layout align="center">
      <LoadingSpinner />
    </Layout>
  ) : null
}

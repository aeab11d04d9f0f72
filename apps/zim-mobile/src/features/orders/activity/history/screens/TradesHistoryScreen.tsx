import { useSelector } from 'react-redux'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { BelgiumRegulatoryBanner } from '@veltra/common-components/banners'
import { LoadFailure } from '@veltra/common-components/list-state'
import { Poller } from '@veltra/common-components/polling'
import { spacing } from '@veltra/design/tokens/metrics'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import { useFTUECardListStyle } from '@veltra/orders/firstSteps/useFTUECardListStyle'
import { TradesHistoryRefreshControl } from '@veltra/orders/lists/refreshControls'
import { TradesList } from '@veltra/orders/lists/TradesList'
import { loadTradesHistory } from '@veltra/orders/trades/actions'
import { groupedAllTradesHistorySelector } from '@veltra/orders/trades/selectors'
import { useMissingTrades } from '@veltra/orders/trades/useMissingTrades'
import { PagedListFooter } from '../components/PagedListFooter'

const NAME = 'TradesHistoryScreen'

const loadTrades = () => loadTradesHistory()

/** The latest trades of all markets, futures among them. */
export const TradesHistoryScreen = () => {
  useRunMarkerOnce(NAME)
  const groups = useSelector(groupedAllTradesHistorySelector)
  const isEmpty = groups.length === 0
  const { isMissing, hasFailed, refetch } = useMissingTrades()
  const { listContainerStyle } = useFTUECardListStyle({ listHasMore: false, listIsEmpty: isEmpty })
  return (
    <>
      <Poller fetchAction={loadTrades} pollAction={loadTrades} />
      {hasFailed && isEmpty ? (
        <LoadFailure refetch={refetch} />
      ) : (
        <TradesList
          hasNoTrades={isEmpty}
          tradesGroup={groups}
          isLoadingInitially={isEmpty && isMissing}
          RefreshControl={<TradesHistoryRefreshControl />}
          ListFooter={
            <>
              {isMissing && !isEmpty && (
                <PagedListFooter isShort={false} hasMore isLoadingMore={!hasFailed} retry={refetch} />
              )}
              <BelgiumRegulatoryBanner bannerLocation="bottom" spacingTop={3} spacingBottom={4} />
            </>
          }
          contentContainerStyle={[{ paddingBottom: spacing[6] }, listContainerStyle]}
        />
      )}
      <FTUECard />
      <TimeToRender name={NAME} />
    </>
  )
}

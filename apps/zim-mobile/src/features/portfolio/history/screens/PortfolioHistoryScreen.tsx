import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { FilterButton } from '@veltra/common-components/filter-panel'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { LoadNotice } from '@veltra/common-components/list-state'
import { RefreshControl } from '@veltra/common-components/RefreshControl'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Tabs } from '@veltra/design/tabs'
import { hasFuturesAccountSelector } from '@veltra/futures/slice/access'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { TOP_TABS_BOTTOM_SPACING } from '@veltra/orders/filters/selectors'
import { HistoryPlaceholder } from '../components/HistoryPlaceholder'
import { HistorySlice } from '../components/HistorySlice'
import { LoadMore } from '../components/LoadMore'
import type { HistoryTab } from '../historyTab'
import { usePortfolioHistoryFuturesData } from '../hooks/usePortfolioHistoryFuturesData'
import { usePortfolioHistorySpotData } from '../hooks/usePortfolioHistorySpotData'

const TABS = ['spot', 'futures'] as const
type TabId = (typeof TABS)[number]

const FILTERS = {
  spot: Routes.PortfolioHistoryFilters,
  futures: Routes.PortfolioHistoryFuturesFilters,
} as const
const TABS_HEIGHT = 48

/** What has happened on the account, or with one asset. */
export const PortfolioHistoryScreen = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const params = useParams<Routes.PortfolioHistory>()
  const { assetId, defaultTab = 'spot' } = params
  // A link from elsewhere may return to this screen, and name another tab.
  const [choice, setChoice] = useState<{ tab: TabId; params: object }>()
  const selectedTabId = choice?.params === params ? choice.tab : defaultTab
  const hasTabs = useSelector(hasFuturesAccountSelector) && !assetId

  const lists: Record<TabId, HistoryTab> = {
    spot: usePortfolioHistorySpotData(assetId),
    futures: usePortfolioHistoryFuturesData(selectedTabId === 'futures', assetId),
  }
  const list = lists[selectedTabId]
  const { items, filterCount } = list
  // A next page begins after the last entry, so that there has to be one.
  const loadMore = items.length > 0 ? list.loadMore : undefined

  return (
    <Screen
      scrollable
      estimatedNavBarChildrenSize={hasTabs ? TABS_HEIGHT : 0}
      header={
        <Screen.NavBar
          title={t('Portfolio.activities')}
          onBack={goBack}
          headerRight={
            <Layout spacingEnd={5}>
              <FilterButton
                size="md"
                emphasis="none"
                hitSlop={12}
                label={t('Portfolio.history.filters.title')}
                count={filterCount > 0 ? String(filterCount) : ''}
                onPress={() => navigate(FILTERS[selectedTabId], { assetName: assetId })}
              />
            </Layout>
          }
        >
          {hasTabs && (
            <Tabs
              tabs={TABS.map(id => ({ id, label: t(`Portfolio.history.tabs.${id}`) }))}
              selectedTabId={selectedTabId}
              onChange={tab => setChoice({ tab, params })}
              spacingHorizontal={5}
              spacingBottom={TOP_TABS_BOTTOM_SPACING}
            />
          )}
        </Screen.NavBar>
      }
    >
      <Screen.FlashList
        key={selectedTabId}
        testID={addTestID('historyContent')}
        data={items}
        keyExtractor={({ id }) => `portfolio-history-${id}`}
        renderItem={({ item, index }) => {
          const place = { isFirst: index === 0, isLast: index === items.length - 1 }
          return (
            <HistorySlice {...place} isLast={place.isLast && !loadMore}>
              {list.renderItem(item, place)}
            </HistorySlice>
          )
        }}
        ListHeaderComponent={
          list.hasFailed && items.length > 0 ? (
            <LoadNotice onRetry={list.fetchData} spacingHorizontal={5} spacingBottom={4} />
          ) : undefined
        }
        ListEmptyComponent={<HistoryPlaceholder {...list} />}
        ListFooterComponent={
          loadMore ? <LoadMore load={loadMore} isWaiting={list.isAwaited} /> : <Layout spacingBottom={3} />
        }
        refreshControl={<RefreshControl isLoading={list.isRefreshing} onRefresh={list.fetchData} />}
      />
    </Screen>
  )
}

import { useScrollToTop } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import { isInitialAssetPairsSetSelector } from '@veltra/app-shared/appState/selectors'
import { useRunMarkerOnce } from '@veltra/app-shared/performance/navigationMarks'
import { TimeToRender } from '@veltra/app-shared/performance/TimeToRender'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { ListFooterButton } from '@veltra/common-components/asset-list-item/ListFooterButton'
import { TopBanners, type ExtraBanner } from '@veltra/common-components/banners/TopBanners'
import { useLocalPagination } from '@veltra/common-components/hooks/useLocalPagination'
import type { RowListHandle } from '@veltra/common-components/rowList'
import { useConstCallback } from '@veltra/design/hooks'
import { useScreenBackgroundColor } from '@veltra/design/screen/colors'
import { UnseenTitle } from '@veltra/design/screen/UnseenTitle'
import { favoritesSortBySelector } from '@veltra/market-data/assetsList/selectors'
import { spotMarginSortBySelector } from '@veltra/market-data/homeFilters'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { useFTUECardListStyle } from '@veltra/orders/firstSteps/useFTUECardListStyle'
import { whenDrawn } from '@veltra/platform/whenDrawn'
import { HomeNotice } from '../components/HomeNotice'
import { HomeRefreshControl } from '../components/HomeRefreshControl'
import { HomeTabBar } from '../components/HomeTabBar'
import { InitFavorites } from '../components/InitFavorites'
import { MarketAssetPairList } from '../components/MarketAssetPairList'
import { useHomeList } from '../hooks/useHomeList'
import { useSelectedTabDeeplink } from '../hooks/useSelectedTabDeeplink'
import { MarketsTabContext } from '../MarketsTabContext'
import { WidgetsPlace } from '../components/WidgetsPlace'

const BANNERS: readonly ExtraBanner[] = [
  'futures-status',
  'belgium-regulatory',
  'uk-regulatory',
  'delta-pre-remediation',
]

const SORT_BY = {
  Favorites: favoritesSortBySelector,
  SpotMargin: spotMarginSortBySelector,
  Futures: undefined,
}

const loadLater = async () => {
  await whenDrawn()
  return import('../later')
}
const HomeWidgets = lazyPart(() => loadLater().then(later => later.HomeWidgets), <WidgetsPlace />)
const HomeBottomBanner = lazyPart(() => loadLater().then(later => later.HomeBottomBanner))
const HomeCompanions = lazyPart(() => loadLater().then(later => later.HomeCompanions))

/** The markets, in tabs. */
export const HomeScreen = () => {
  useRunMarkerOnce('Home')
  const { t } = useTranslation()
  const { top } = useSafeAreaInsets()
  const backgroundColor = useScreenBackgroundColor('primary')
  const [tab, setTab] = useState<HomeTabId>('Favorites')
  useSelectedTabDeeplink(setTab)
  const chooseTab = useConstCallback((chosen: HomeTabId) => {
    trackEvent('Markets tab changed', { tab: chosen })
    setTab(chosen)
  })

  const { page, setPage, resetPagination } = useLocalPagination('Home')
  const list = useHomeList(tab, page)
  const { listContainerStyle, listFooterStyle } = useFTUECardListStyle({
    listHasMore: list.hasMore,
    // What stands in the place of the markets has a button, which the card would cover on a low screen.
    listIsEmpty: false,
  })
  const areFavoritesSet = useSelector(isInitialAssetPairsSetSelector)

  const notice = list.notice && (
    <HomeNotice kind={list.notice} onRetry={list.retry} onClearSettings={list.onClearSettings} />
  )
  // That stands on a surface of its own, below the one of the tabs.
  const isFilteredOut = list.notice === 'noResults'

  const scroller = useRef<RowListHandle>(null)
  const bottomTab = useRef({
    scrollToTop: () => {
      scroller.current?.scrollToTop()
      resetPagination()
    },
  })
  useScrollToTop(bottomTab)

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <UnseenTitle>{t('Tabs.Markets')}</UnseenTitle>
      <TopBanners extraBanners={BANNERS} />
      <MarketsTabContext value={tab}>
        <MarketAssetPairList
          data={list.rows}
          listKey={tab}
          period={list.period}
          sortBySelector={SORT_BY[tab]}
          isChangingData={list.isChangingData}
          notice={isFilteredOut ? undefined : notice}
          header={<HomeWidgets />}
          stickyHeader={
            <HomeTabBar backgroundColor={backgroundColor} selectedTab={tab} setSelectedTab={chooseTab} />
          }
          footer={
            <>
              {isFilteredOut && notice}
              <HomeBottomBanner isLast={!list.hasMore} />
              <ListFooterButton hidden={!list.hasMore} onPress={setPage} style={listFooterStyle} />
            </>
          }
          refreshControl={<HomeRefreshControl />}
          contentContainerStyle={listContainerStyle}
          scrollRef={scroller}
        />
      </MarketsTabContext>
      {!areFavoritesSet && <InitFavorites />}
      <HomeCompanions tab={tab} period={list.period} sortBy={list.sortBy} />
      <TimeToRender name="Home" readyToInteract={!list.isChangingData} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })

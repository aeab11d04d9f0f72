import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { Layout } from '@veltra/design/layout'
import { Tabs } from '@veltra/design/tabs'
import { spacing } from '@veltra/design/tokens/metrics'
import { areFuturesKnownRestrictedSelector } from '@veltra/market-data/futures'
import type { HomeTabId } from '@veltra/market-data/homeFilters/filters'
import { useSearchTabs } from '../hooks/useSearchTabs'
import { HomeFilterButton } from './HomeFilterButton'
import { MarketsSearch } from './MarketsSearch'
import { SurfaceTop } from './SurfaceList'

interface HomeTabBarProps {
  /** Hides the rows that scroll beneath. */
  backgroundColor?: string
  selectedTab: HomeTabId
  setSelectedTab: (tab: HomeTabId) => void
}

/** Search, tabs and filters: the head of the surface on which the markets lie. */
export const HomeTabBar = ({ backgroundColor, selectedTab, setSelectedTab }: HomeTabBarProps) => {
  const { t } = useTranslation()
  const tabs = useSearchTabs()
  const isOutOfReach = useSelector(areFuturesKnownRestrictedSelector) && selectedTab === 'Futures'
  useEffect(() => {
    if (isOutOfReach) setSelectedTab('Favorites')
  }, [isOutOfReach, setSelectedTab])

  return (
    <View style={[styles.frame, { backgroundColor }]}>
      <SurfaceTop>
        <MarketsSearch />
        <Layout horizontal align="center" justify="between" gap={3}>
          <Layout shrink>
            <Tabs tabs={tabs} selectedTabId={selectedTab} onChange={setSelectedTab} />
          </Layout>
          <HomeFilterButton selectedTabId={selectedTab} accessibilityLabel={t('Shared.filters')} />
        </Layout>
      </SurfaceTop>
    </View>
  )
}

const styles = StyleSheet.create({ frame: { paddingTop: spacing[3] } })

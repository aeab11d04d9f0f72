import { useScrollToTop } from '@react-navigation/native'
import { useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { FlatList, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { BelgiumRegulatoryBanner } from '@veltra/common-components/banners/BelgiumRegulatoryBanner'
import { Layout } from '@veltra/design/layout'
import { spacing } from '@veltra/design/tokens/metrics'
import { positionsSummaryTabSelector } from '@veltra/margin/positions/selectors'
import { isFuturesRestrictedSelector } from '@veltra/market-data/futures'
import { FTUECard } from '@veltra/orders/firstSteps/FTUECard'
import { useFTUECardListStyle } from '@veltra/orders/firstSteps/useFTUECardListStyle'
import { useOpenPositionsCount } from '@veltra/orders/hooks/useNumberOfOpenPositions'
import { PositionsRefreshControl } from '@veltra/orders/lists/refreshControls'
import { SectionHeader } from '@veltra/orders/lists/SectionHeader'
import { PortfolioValueWarning } from '@veltra/portfolio/PortfolioValueWarning'
import { OpenPositionRow } from '../components/OpenPositionRow'
import { OpenPositionsFilterButton } from '../components/OpenPositionsFilterButton'
import { OpenPositionsHistoryButton } from '../components/OpenPositionsHistoryButton'
import { OpenPositionsPlaceholder } from '../components/OpenPositionsPlaceholder'
import { OpenPositionsScreenHeader } from '../components/OpenPositionsScreenHeader'
import type { ListedPosition } from '../hooks/sortOpenPositions'
import { useSortedOpenPositions } from '../hooks/useSortedOpenPositions'

/** The open positions on margin and of futures, below the accounts behind them. */
export const OpenPositionsScreen = () => {
  const { t, i18n } = useTranslation()
  const list = useRef<FlatList<ListedPosition>>(null)
  useScrollToTop(list)
  const positions = useSortedOpenPositions()
  const count = useOpenPositionsCount()
  const isEmpty = positions.length === 0
  const isFuturesRestricted = useSelector(isFuturesRestrictedSelector)
  const isFuturesOverview = useSelector(positionsSummaryTabSelector) === '2' && !isFuturesRestricted
  const { listContainerStyle } = useFTUECardListStyle({ listHasMore: false, listIsEmpty: isEmpty })

  return (
    <View style={styles.screen}>
      <FlatList
        ref={list}
        data={positions}
        keyExtractor={({ pair }, index) => `${pair}-${index}`}
        renderItem={({ item, index }) => (
          <OpenPositionRow
            position={item}
            isLast={index === positions.length - 1}
            footer={<OpenPositionsHistoryButton tab={isFuturesOverview ? 'futuresOrders' : 'positions'} />}
          />
        )}
        ListHeaderComponent={
          <>
            <Layout spacingVertical={3}>
              <OpenPositionsScreenHeader />
              <PortfolioValueWarning.Positions
                value={{ lacks: isEmpty ? [] : count.lacks, outdated: count.outdated }}
                spacingHorizontal={3}
                spacingTop={3}
              />
            </Layout>
            <SectionHeader
              title={t('Trades.Positions.open-positions').toLocaleUpperCase(i18n.language)}
              RightButton={OpenPositionsFilterButton}
            />
          </>
        }
        ListEmptyComponent={<OpenPositionsPlaceholder count={count} />}
        ListFooterComponent={
          <BelgiumRegulatoryBanner bannerLocation="bottom" spacingTop={3} spacingBottom={5} />
        }
        bounces={!isEmpty}
        refreshControl={<PositionsRefreshControl />}
        contentContainerStyle={[styles.content, listContainerStyle]}
      />
      <FTUECard />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: spacing[3], paddingBottom: spacing[4] },
})

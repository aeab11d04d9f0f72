import { useMemo, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSelector } from 'react-redux'
import { LoadingSpinner } from '@veltra/design/loading'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import { chartExpandedSelector } from '@veltra/market-data/assetPairDetails/fields'
import { lazyPart } from '@veltra/navigation/lazyScreen'
import { ResizingView } from '@veltra/platform/resizingView'
import { TOP_SECTION_HEIGHT } from '../constants'
import { OrderBook } from '../orderBook/OrderBook'
import type { TopTab } from '../sections'
import { MarketTrades } from '../trades/MarketTrades'
import { TabsSection } from './ListSection'

const Loading = () => (
  <View style={styles.loading}>
    <LoadingSpinner />
  </View>
)

// What draws them is large, and the figures above don't wait for it.
const MarketChart = lazyPart(
  () => import('@veltra/charts/technical/MarketChart').then(module => module.MarketChart),
  <Loading />,
)
const Depth = lazyPart(() => import('@veltra/charts/depth/Depth').then(module => module.Depth), <Loading />)

const PANELS = { chart: MarketChart, orderbook: OrderBook, depth: Depth, markettrades: MarketTrades }
const TABS: readonly TopTab[] = ['chart', 'orderbook', 'depth', 'markettrades']

/** What an expanded chart leaves of the screen, for the tabs above and the first section below. */
const ROOM_AROUND = 64 + 152

const usePanelHeight = (isExpanded: boolean, navBarHeight: number) => {
  const insets = useSafeAreaInsets()
  const window = useWindowDimensions()
  const expandedHeight = window.height - insets.top - insets.bottom - navBarHeight - ROOM_AROUND
  // The rows and buttons of the book fill it, and get higher with large letters.
  const growth = Math.min(Math.max(window.fontScale, 1), MAX_FONT_SCALE_IN_FIXED_BOX)
  const height = TOP_SECTION_HEIGHT * growth
  // A low window, as of a browser on a phone on its side, has no room to expand into.
  return isExpanded ? Math.max(expandedHeight, height) : height
}

/** The market's charts, book and trades, one at a time: the others neither draw nor load anything. */
export const TopSection = ({ navBarHeight }: { navBarHeight: number }) => {
  const { t } = useTranslation()
  const [selected, setSelected] = useState<TopTab>('chart')
  const isChartExpanded = useSelector(chartExpandedSelector)
  const height = usePanelHeight(isChartExpanded && selected === 'chart', navBarHeight)
  const tabs = useMemo(() => TABS.map(id => ({ id, label: t(`MarketDetails.sectionTabs.${id}`) })), [t])
  const Panel = PANELS[selected]
  return (
    <>
      <TabsSection tabs={tabs} selected={selected} onSelect={setSelected} />
      <ResizingView height={height} style={styles.panel}>
        <Panel />
      </ResizingView>
    </>
  )
}

const styles = StyleSheet.create({
  panel: { overflow: 'hidden' },
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})

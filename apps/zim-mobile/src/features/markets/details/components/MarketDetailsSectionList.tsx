import { useEffect, useMemo, useRef } from 'react'
import type { SectionList } from 'react-native'
import { useSelector } from 'react-redux'
import { priceAlertsEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { Screen } from '@veltra/design/screen'
import { useContentPadding } from '../hooks/useContentPadding'
import { useMarketParams } from '../hooks/useMarketParams'
import { useSectionTab } from '../hooks/useSectionTab'
import { Overview } from '../overview/Overview'
import { EMPTY_SECTION, type BottomTab, type MidTab, type SectionRecord } from '../sections'
import { MarketStats } from '../stats/MarketStats'
import { BottomTabsSection } from './BottomTabsSection'
import { BottomSectionRows, MidSectionRows } from './SectionRows'
import { MidTabsSection } from './MidTabsSection'
import { TopSection } from './TopSection'

type Section = SectionRecord & { id: 'midSection' | 'bottomSection' }

/** Shows the new market from its start when another one opens on the same screen. */
const useScrollUpOnNewMarket = () => {
  const list = useRef<SectionList<unknown, Section>>(null)
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const market = instrument ?? `${baseSymbol}/${quoteSymbol}`
  const shownMarket = useRef(market)
  useEffect(() => {
    if (shownMarket.current !== market) list.current?.getScrollResponder()?.scrollTo({ y: 0 })
    shownMarket.current = market
  }, [market])
  return list
}

/** All that there is on a market, in one list. `height` is what the navigation bar takes of the screen. */
export const MarketDetailsSectionList = ({ height }: { height: number }) => {
  const list = useScrollUpOnNewMarket()
  const isAuthenticated = useSelector(isAuthenticatedSelector)
  const hasAlerts = useSelector(priceAlertsEnabledSelector) && isAuthenticated
  const mid = useSectionTab<MidTab>(() => 'orders')
  const bottom = useSectionTab<BottomTab>(() => (hasAlerts ? 'priceAlerts' : 'overview'))

  // The alerts of who has signed out are nobody else's.
  if (bottom.tab === 'priceAlerts' && !hasAlerts) bottom.selectTab('overview')

  const isOverview = bottom.tab === 'overview'
  const bottomRecord = isOverview ? EMPTY_SECTION : bottom.record
  const sections = useMemo(
    (): Section[] => [
      { id: 'midSection', ...mid.record },
      { id: 'bottomSection', ...bottomRecord },
    ],
    [mid.record, bottomRecord],
  )

  return (
    <>
      <Screen.SectionList
        ref={list}
        sections={sections}
        stickySectionHeadersEnabled={false}
        contentContainerStyle={{ paddingBottom: useContentPadding() }}
        ListHeaderComponent={
          <>
            <MarketStats />
            <TopSection navBarHeight={height} />
          </>
        }
        renderSectionHeader={({ section }) =>
          section.id === 'midSection' ? (
            <MidTabsSection selected={mid.tab} setSelectedTab={mid.selectTab} />
          ) : (
            <BottomTabsSection selected={bottom.tab} setSelectedTab={bottom.selectTab} />
          )
        }
        ListFooterComponent={isOverview ? <Overview /> : null}
      />
      <MidSectionRows tab={mid.tab} setStateData={mid.setRecord} />
      <BottomSectionRows tab={bottom.tab} setStateData={bottom.setRecord} />
    </>
  )
}

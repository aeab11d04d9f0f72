import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { useConstCallback } from '@veltra/design/hooks'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useOpenPositionsCount } from '@veltra/orders/hooks/useNumberOfOpenPositions'
import { OpenPositionItem } from '@veltra/orders/rows/OpenPositionItem'
import { toOpenPositionItem } from '@veltra/orders/rows/toOpenPositionItem'
import { TradingItemSkeletonLoader } from '@veltra/orders/rows/TradingItemSkeletonLoader'
import { reloadPortfolio } from '@veltra/portfolio/reloadPortfolio'
import { MAX_ITEM_DISPLAY_COUNT } from '../constants'
import { useMarketParams } from '../hooks/useMarketParams'
import { useMarketTitle } from '../hooks/useMarketTitle'
import { useSectionRows, type SectionRow } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'
import { HistoryMenu } from './MoreOptionsButton'
import {
  renderNothingOwned,
  renderFailure,
  renderFooter,
  renderLoading,
  renderSectionHeader,
  ROW_SPACING,
} from '../components/cardRows'
import { useGroupedPositionsByAssetPair, type AnyPosition } from './useGroupedPositionsByAssetPair'
import { useSectionTransactionList } from './useSectionTransactionList'

const renderPosition = (position: AnyPosition): SectionRow => ({
  key: `position-${position.instrument ?? position.pair}`,
  content: <OpenPositionItem {...ROW_SPACING} {...toOpenPositionItem(position)} />,
})

const renderPositions = (positions: readonly AnyPosition[], isLoading: boolean, group: string) => [
  ...positions.slice(0, MAX_ITEM_DISPLAY_COUNT).map(renderPosition),
  ...(isLoading ? renderLoading(TradingItemSkeletonLoader, group) : []),
]

const useHistoryMenu = () => {
  const { t } = useTranslation()
  const { instrument } = useMarketParams()
  const { navigate } = useNavigation()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  const open = useConstCallback(() =>
    navigate(Routes.HistoryNavigator, { tab: instrument ? 'futuresOrders' : 'positions' }),
  )
  return useMemo(
    () =>
      isSignedIn ? <HistoryMenu label={t('MarketDetails.positionMenu.history')} onOpen={open} /> : undefined,
    [t, open, isSignedIn],
  )
}

/** The open positions of this market, then those of others. */
export const Positions = (props: SectionProps) => {
  const { t } = useTranslation()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const positions = useGroupedPositionsByAssetPair(baseSymbol + quoteSymbol, instrument)
  const { allOpenPositionsOfAssetPair: own, allOpenPositionsOfNotAssetPair: others } = positions
  const store = useStore<RootState>()
  const { isLoading, lacks } = useOpenPositionsCount()
  const areAllKnown = !isLoading && lacks.length === 0
  const { areOtherItemsVisible, toggleOtherItemsButton, hasMoreItems } = useSectionTransactionList({
    currentTab: 'positions',
    itemsOfAssetPair: own,
    itemsOfNotAssetPair: others,
  })
  const { navigate } = useNavigation()
  const showAll = useConstCallback(() => navigate(Routes.OpenPositionsModal))
  const title = useMarketTitle()
  const menu = useHistoryMenu()

  const ownRows = useMemo(() => {
    const emptyText =
      others.length > 0 ? 'MarketDetails.emptyState.positions' : 'Trades.Positions.no-open-positions'
    return [
      renderSectionHeader({ title, rightActionButton: menu }),
      ...renderPositions(own, isLoading, 'own'),
      ...(areAllKnown && own.length === 0 ? [renderNothingOwned(t(emptyText))] : []),
    ]
  }, [t, title, menu, own, others.length, isLoading, areAllKnown])

  const otherRows = useMemo(() => {
    if (!isLoading && others.length === 0) return []
    const header = renderSectionHeader({
      title: t('MarketDetails.shared.other'),
      rightActionButton: toggleOtherItemsButton,
    })
    if (!areOtherItemsVisible) return [header]
    return [header, ...renderPositions(others, isLoading, 'other')]
  }, [t, others, isLoading, areOtherItemsVisible, toggleOtherItemsButton])

  useSectionRows(
    props,
    useMemo(() => {
      const footer = hasMoreItems ? [renderFooter(showAll)] : []
      const failures = lacks.map(source =>
        renderFailure(
          () => void reloadPortfolio(store, [source]),
          t(`tradingActivity.positions.${source}Missing`),
        ),
      )
      return [...ownRows, ...otherRows, ...failures, ...footer]
    }, [t, store, ownRows, otherRows, lacks, hasMoreItems, showAll]),
  )
  return null
}

import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { fetchBundledPositions } from '@veltra/margin/positions/actions'
import {
  errorForBundledPositionsSelector,
  isLoadingFistTimeOpenBundledPositionsSelector,
} from '@veltra/margin/positions/selectors'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { OpenPositionItem } from '@veltra/orders/rows/OpenPositionItem'
import { toOpenPositionItem } from '@veltra/orders/rows/toOpenPositionItem'
import { TradingItemSkeletonLoader } from '@veltra/orders/rows/TradingItemSkeletonLoader'
import { MAX_ITEM_DISPLAY_COUNT } from '../constants'
import { useMarketParams } from '../hooks/useMarketParams'
import { useMarketTitle } from '../hooks/useMarketTitle'
import { useSectionRows, type SectionRow } from '../hooks/useSectionRows'
import type { SectionProps } from '../sections'
import { HistoryMenu } from './MoreOptionsButton'
import {
  renderEmptyState,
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

const renderPositions = (positions: readonly AnyPosition[], isLoading: boolean, group: string) =>
  isLoading
    ? renderLoading(TradingItemSkeletonLoader, group)
    : positions.slice(0, MAX_ITEM_DISPLAY_COUNT).map(renderPosition)

const useHistoryMenu = () => {
  const { t } = useTranslation()
  const { instrument } = useMarketParams()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  return useMemo(
    () =>
      isSignedIn ? (
        <HistoryMenu
          label={t('MarketDetails.positionMenu.history')}
          onOpen={() =>
            navigationService.navigate(Routes.HistoryNavigator, {
              tab: instrument ? 'futuresOrders' : 'positions',
            })
          }
        />
      ) : undefined,
    [t, instrument, isSignedIn],
  )
}

/** The open positions of this market, then those of others. */
export const Positions = (props: SectionProps) => {
  const { t } = useTranslation()
  const { baseSymbol, quoteSymbol, instrument } = useMarketParams()
  const positions = useGroupedPositionsByAssetPair(baseSymbol + quoteSymbol, instrument)
  const { allOpenPositionsOfAssetPair: own, allOpenPositionsOfNotAssetPair: others } = positions
  const dispatch = useDispatch()
  const isMissing = useSelector(isLoadingFistTimeOpenBundledPositionsSelector)
  const hasFailed = useSelector(errorForBundledPositionsSelector) !== null && isMissing
  const isLoading = isMissing && !hasFailed
  const hidesOwn = useSelector(isSMv2EnabledSelector)
  const { areOtherItemsVisible, toggleOtherItemsButton, hasMoreItems } = useSectionTransactionList({
    currentTab: 'positions',
    itemsOfAssetPair: own,
    itemsOfNotAssetPair: others,
  })
  const title = useMarketTitle()
  const menu = useHistoryMenu()

  const ownRows = useMemo(() => {
    if (hidesOwn) return []
    const emptyText =
      others.length > 0 ? 'MarketDetails.emptyState.positions' : 'Trades.Positions.no-open-positions'
    return [
      renderSectionHeader({ title, rightActionButton: menu }),
      ...renderPositions(own, isLoading, 'own'),
      // Those of futures come another way.
      ...(hasFailed ? [renderFailure(() => void dispatch(fetchBundledPositions()))] : []),
      ...(!isMissing && own.length === 0 ? [renderEmptyState(t(emptyText))] : []),
    ]
  }, [t, dispatch, title, menu, own, others.length, isMissing, isLoading, hasFailed, hidesOwn])

  const otherRows = useMemo(() => {
    if (!isLoading && others.length === 0 && !hidesOwn) return []
    const header = renderSectionHeader({
      title: t('MarketDetails.shared.other'),
      rightActionButton: toggleOtherItemsButton,
    })
    if (!areOtherItemsVisible) return [header]
    const isEmpty = !isLoading && others.length === 0
    return [
      header,
      ...renderPositions(others, isLoading, 'other'),
      ...(isEmpty ? [renderEmptyState(t('Trades.Positions.no-open-other-positions'))] : []),
    ]
  }, [t, others, isLoading, hidesOwn, areOtherItemsVisible, toggleOtherItemsButton])

  useSectionRows(
    props,
    useMemo(() => {
      const footer = hasMoreItems
        ? [renderFooter(() => navigationService.navigate(Routes.OpenPositionsModal))]
        : []
      return [...ownRows, ...otherRows, ...footer]
    }, [ownRows, otherRows, hasMoreItems]),
  )
  return null
}

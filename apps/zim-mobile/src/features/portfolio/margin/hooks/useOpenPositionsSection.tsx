import { useTranslation } from 'react-i18next'
import type { RootState } from '@veltra/framework/state'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import {
  openBundledPositionsByAssetSelector,
  spotOpenBundledPositionsFormattedSelector,
} from '@veltra/margin/positions/selectors'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import type { OpenPosition } from '@veltra/market-data/openPositions'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { OpenPositionItem } from '@veltra/orders/rows/OpenPositionItem'
import { toOpenPositionItem } from '@veltra/orders/rows/toOpenPositionItem'
import { createTradingSection } from '../components/createTradingSection'

const positionsSelector = (state: RootState, { assetId }: { assetId?: string }): readonly OpenPosition[] =>
  (assetId === undefined
    ? spotOpenBundledPositionsFormattedSelector(state)
    : openBundledPositionsByAssetSelector(state, { assetId })) ?? EMPTY_ARRAY

/** The open margin positions of an asset, or of all: the first, or all of them. */
export const useOpenPositionsSection = (assetId?: string, showAll = false) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return createTradingSection({
    title: t('Portfolio.openPositions'),
    rows: useParameterizedSelector(positionsSelector, { assetId }),
    getKey: ({ pair }) => `open-position-${pair}`,
    draw: position => <OpenPositionItem {...toOpenPositionItem(position)} />,
    isWhole: showAll,
    onShowMore: () => navigate(Routes.PortfolioOpenPositions, { assetId }),
  })
}

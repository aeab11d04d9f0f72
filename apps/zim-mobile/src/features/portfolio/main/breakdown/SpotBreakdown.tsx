import { useTranslation } from 'react-i18next'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { ListItem } from '@veltra/design/list-item'
import { getFigureStatus, type Figure } from '@veltra/framework/sum'
import { DISPLAY_NULL_NUMBER } from '@veltra/market-data/constants'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { getTextColor } from '../../amountTexts'
import { PortfolioBalanceRow } from './PortfolioBalanceRow'
import { FigureText } from './PortfolioBreakdownWarning'

/** What has come of a balance since the last day of its history. */
export interface Variation {
  /** In per cent; absent while it can't be told. */
  value?: number
  /** When that day ended, in seconds. */
  since?: number
  isLoading: boolean
}

interface SpotBreakdownProps {
  figure: Figure
  variation: Variation
}

/** The spot account, and what has come of it since the last full day. */
export const SpotBreakdown = ({ figure, variation }: SpotBreakdownProps) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  // What shows as nothing is neither a gain nor a loss.
  const shownVariation = variation.value === undefined ? undefined : Number(variation.value.toFixed(2))
  const date = variation.since && t('DATE_MED', { val: new Date(variation.since * 1000) })
  return (
    <PortfolioBalanceRow
      title="Portfolio.breakdown.spot"
      total={<FigureText figure={figure} part="Spot" />}
      isLoadingMainValue={getFigureStatus(figure) === 'loading'}
      variationLabel={
        date && (
          <ListItem.SecondaryLabel>
            {t('Portfolio.breakdown.spotVariation', { date })}
          </ListItem.SecondaryLabel>
        )
      }
      variationValue={
        shownVariation === undefined ? DISPLAY_NULL_NUMBER : formatPercentage(shownVariation, true, true)
      }
      variationColor={getTextColor(shownVariation)}
      isLoadingVariationValue={variation.isLoading}
      onPress={() => navigate(Routes.PortfolioSpot)}
      testID={addTestID('portfolioSpotValue')}
    />
  )
}

import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { signGain } from '@veltra/app-shared/formatting/signGain'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'
import type { TextTone } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useMarginHealth } from '@veltra/margin/account/health'
import { areMarginPositionsMissingSelector, marginSummarySelector } from '@veltra/margin/positions/selectors'
import { isMarginAccountKnownSelector } from '@veltra/margin/account/marginFigures'
import { usePositionPnl } from '@veltra/margin/usePositionPnl'
import { useTradeBalanceData } from '@veltra/common-components/polling/useTradeBalanceData'
import { SummaryCard } from './SummaryCard'

const getTone = (profit = 0): TextTone => {
  if (profit === 0) return 'primary'
  return profit > 0 ? 'positive' : 'negative'
}

/** How the user's margin account stands. */
export const MarginSummary = memo(() => {
  const { t } = useTranslation()
  const { appCurrency, freeMargin, leverage, marginLevel } = useSelector(marginSummarySelector)
  const { totalPnlValue, totalPnlPercent } = usePositionPnl()
  const arePositionsMissing = useSelector(areMarginPositionsMissingSelector)
  const { isLoading, isLoadingInitially } = useTradeBalanceData('margin-summary', appCurrency)
  const formatter = useParameterizedSelector(AssetFormatter, {
    assetId: appCurrency,
    decimalPrecision: 'display_decimals',
  })
  const health = useMarginHealth(marginLevel)
  const currency = getCommonAssetName(appCurrency)

  const isKnown = useSelector(isMarginAccountKnownSelector)
  // It may be known in another currency alone.
  const isToCome = isLoadingInitially || (isLoading && !isKnown)
  const showOnceLoaded = <Figure,>(figure: Figure) => {
    if (isToCome) return undefined
    return isKnown ? figure : '-'
  }
  const writePnl = () => {
    if (totalPnlValue === undefined) return arePositionsMissing ? '-' : undefined
    return `${signGain(formatter.format(totalPnlValue))} ${currency} (${totalPnlPercent})`
  }
  const level = marginLevel === undefined ? '-' : formatPercentage(marginLevel, false, true, true)
  return (
    <SummaryCard
      label={t('Trades.Positions.marginAvailable')}
      amount={showOnceLoaded(formatter.format(freeMargin ?? 0))}
      currency={currency}
      rows={[
        {
          label: t('Trades.Positions.leverage'),
          value: showOnceLoaded(
            <ZimTextDuo primaryText={formatPercentage(leverage)} secondaryText="x" textAlign="right" />,
          ),
          skeletonWidth: 40,
        },
        {
          label: t('Trades.Positions.profitAndLoss'),
          value: writePnl(),
          tone: getTone(totalPnlValue),
        },
        {
          label: t('Trades.Positions.marginHealth'),
          value: isToCome ? undefined : `${level} ${health?.text ?? ''}`,
          tone: health?.tone,
        },
      ]}
    />
  )
})

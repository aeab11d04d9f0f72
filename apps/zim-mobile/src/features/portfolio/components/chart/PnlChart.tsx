import { useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { localeSelector } from '@veltra/app-shared/appShared/selectors'
import { formatTimeLabel } from '@veltra/app-shared/formatting/formatTimeLabel'
import { ChartInteractions } from '@veltra/charts/line/ChartInteractions'
import type { ChartEntry } from '@veltra/charts/line/types'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingHistoricalBalancesSelector } from '@veltra/portfolio/history/selectors'
import type { ChartPoint } from '@veltra/portfolio/history/series'
import { getPnlSpan } from '../header/pnlLabels'
import { ChartArea } from './ChartArea'
import { ChartTimeFrames } from './ChartTimeFrames'
import { accumulatePnls, formatLabelByGroup, toLocalStart } from './pnls'
import { usePortfolioChartContext } from './PortfolioChartContext'
import { toEntries, type PortfolioHistoricalChartProps } from './PortfolioHistoricalChart'
import { useTimeFrame } from './useTimeFrame'

export interface PnlChartProps extends PortfolioHistoricalChartProps {
  /** What was gained and lost each day. */
  pnlChartData?: readonly ChartPoint[]
}

/** What the account gained and lost, a bar for each day, week or month. */
export const PnlChart = ({
  pnlChartData,
  asset,
  assetCategory,
  selectedAssetCategory,
  hasChartDisclaimer,
  hasError,
  intervalKey,
  isLoading,
  loadData,
  onStartScrubCallback,
  onEndScrubCallback,
}: PnlChartProps) => {
  const { t } = useTranslation()
  const locale = useSelector(localeSelector)
  const isHistoryLoading = useParameterizedSelector(loadingHistoricalBalancesSelector, {
    assetName: asset,
    assetCategory,
  })
  const selectTimeFrame = useTimeFrame({ asset, assetCategory })
  const context = usePortfolioChartContext()

  const span = getPnlSpan(intervalKey)
  const entries = useMemo(
    () => toEntries(span === 'daily' ? pnlChartData : accumulatePnls(pnlChartData, span)),
    [pnlChartData, span],
  )
  const formatDay = formatTimeLabel({ locale, yesterdayText: t('AssetDetail.chart.yesterday') })
  const formatLabel = (entry?: ChartEntry) =>
    span === 'daily' || !entry
      ? formatDay(entry)
      : formatLabelByGroup(toLocalStart(entry, span), { locale, group: span })

  return (
    <>
      <ChartArea
        isLoading={isLoading}
        isReloading={isHistoryLoading}
        hasError={hasError}
        onRetry={loadData}
        isEmpty={entries.length === 0}
      >
        <ChartInteractions
          data={entries}
          isLoading={isHistoryLoading}
          locale={locale}
          enableBarChartCorrection
          onActive={context?.onActive}
          onInteractionStart={onStartScrubCallback}
          onInteractionEnd={onEndScrubCallback}
        >
          <ChartInteractions.BarChart />
          <ChartInteractions.Label formatter={formatLabel} />
        </ChartInteractions>
      </ChartArea>
      <ChartTimeFrames
        intervalKey={intervalKey}
        onSelect={selectTimeFrame}
        categories={selectedAssetCategory}
        hasDisclaimer={hasChartDisclaimer}
      />
    </>
  )
}

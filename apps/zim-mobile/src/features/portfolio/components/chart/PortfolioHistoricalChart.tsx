import { memo, useMemo } from 'react'
import { useTranslation } from 'react-i18next'
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { localeSelector, quoteSelector } from '@veltra/app-shared/appShared/selectors'
import { ChartInteractions } from '@veltra/charts/line/ChartInteractions'
import type { ChartActiveEvent, ChartEntry } from '@veltra/charts/line/types'
import { useConstCallback } from '@veltra/design/hooks'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { assetSelector } from '@veltra/market-data/assets/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import type { ChartMark } from '@veltra/portfolio/history/performance'
import type { IntervalKey } from '@veltra/portfolio/history/ranges'
import { loadingHistoricalBalancesSelector } from '@veltra/portfolio/history/selectors'
import type { ChartPoint } from '@veltra/portfolio/history/series'
import { ChartArea } from './ChartArea'
import { High, Low } from './ChartMarks'
import { ChartTimeFrames } from './ChartTimeFrames'
import { usePortfolioChartContext } from './PortfolioChartContext'
import { useTimeFrame, type ChartSubject } from './useTimeFrame'

export interface PortfolioHistoricalChartProps extends ChartSubject {
  /** What the chart covers. */
  selectedAssetCategory?: readonly string[]
  chartData?: readonly ChartPoint[]
  hasChartDisclaimer: boolean
  hasError: boolean
  high?: ChartMark
  low?: ChartMark
  intervalKey: IntervalKey
  /** There is nothing to draw yet. */
  isLoading: boolean
  loadData: () => void
  onStartScrubCallback?: () => void
  onEndScrubCallback?: () => void
}

const FADE = { duration: 200, easing: Easing.ease }

/** Two points make a line. */
const FEWEST_POINTS = 2

/** Days of which nothing is known are left out. */
export const toEntries = (points: readonly ChartPoint[] = []): readonly ChartEntry[] =>
  points.flatMap(({ time, value }) => (value === null ? [] : { x: time, y: value }))

/** What the account, or one asset of it, was worth. */
export const PortfolioHistoricalChart = memo(
  ({
    asset,
    assetCategory,
    selectedAssetCategory,
    chartData,
    hasChartDisclaimer,
    hasError,
    high,
    low,
    intervalKey,
    isLoading,
    loadData,
    onStartScrubCallback,
    onEndScrubCallback,
  }: PortfolioHistoricalChartProps) => {
    const { t } = useTranslation()
    const quote = useSelector(quoteSelector)
    const { getFormattedValue } = useGetFormattedValueAndCommonName({
      assetId: quote,
      decimalPrecision: 'display_decimals',
    })
    const color = useParameterizedSelector(assetSelector, { assetName: asset ?? '' })?.metadata?.color_code
    const isHistoryLoading = useParameterizedSelector(loadingHistoricalBalancesSelector, {
      assetName: asset,
      assetCategory,
    })
    const selectTimeFrame = useTimeFrame({ asset, assetCategory })
    const entries = useMemo(() => toEntries(chartData), [chartData])
    const areMarksShown = !isHistoryLoading && !isLoading

    const opacity = useSharedValue(0)
    const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }))
    const context = usePortfolioChartContext()
    const onActive = useConstCallback((event: ChartActiveEvent) => {
      opacity.set(withTiming(event.isActive ? 0 : 1, FADE))
      context?.onActive(event)
    })

    const markProps = {
      pointCount: chartData?.length ?? 0,
      isShown: areMarksShown && entries.length >= FEWEST_POINTS,
      animatedStyle: fade,
      getFormattedValue,
      currency: getCommonAssetName(quote),
    }
    return (
      <>
        <High {...markProps} mark={high} />
        <ChartArea
          isLoading={isLoading}
          isReloading={isHistoryLoading}
          hasError={hasError}
          onRetry={loadData}
          isEmpty={entries.length < FEWEST_POINTS}
        >
          <ChartInteractions
            data={entries}
            color={color}
            isLoading={isHistoryLoading}
            locale={useSelector(localeSelector)}
            onActive={onActive}
            onInteractionStart={onStartScrubCallback}
            onInteractionEnd={onEndScrubCallback}
          >
            <ChartInteractions.ScrubberChart hasGradient />
            <ChartInteractions.Line />
            <ChartInteractions.Label yesterdayText={t('AssetDetail.chart.yesterday')} />
          </ChartInteractions>
        </ChartArea>
        <Low {...markProps} mark={low} />
        <ChartTimeFrames
          intervalKey={intervalKey}
          onSelect={selectTimeFrame}
          categories={selectedAssetCategory}
          hasDisclaimer={hasChartDisclaimer}
        />
      </>
    )
  },
)

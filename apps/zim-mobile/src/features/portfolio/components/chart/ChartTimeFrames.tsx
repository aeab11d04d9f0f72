import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { portfolioPnlChartEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { LineChartTimeFrames } from '@veltra/charts/line/LineChartTimeFrames'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { Layout } from '@veltra/design/layout'
import type { IntervalKey } from '@veltra/portfolio/history/ranges'
import {
  shouldChartIncludeFuturesBalance,
  shouldChartIncludeSpotMarginPnL,
} from '@veltra/portfolio/history/selectedCategories'

const TIME_FRAMES: readonly IntervalKey[] = ['1M', '3M', '6M', '1Y', 'ALL']
const DISCLAIMER_EVENT = 'Portfolio screen - Chart disclaimer pressed'

interface ChartTimeFramesProps {
  intervalKey: IntervalKey
  onSelect: (interval: IntervalKey) => void
  /** What the chart covers. */
  categories?: readonly string[]
  /** The user owns something that the chart doesn't cover. */
  hasDisclaimer: boolean
}

const getTooltip = (categories?: readonly string[]) => {
  const pnl = shouldChartIncludeSpotMarginPnL(categories) ? 'PnL' : ''
  const futures = shouldChartIncludeFuturesBalance(categories) ? 'Futures' : ''
  return `Portfolio.chartDisclaimer.tooltip${pnl}${futures}${pnl || futures ? 'Included' : ''}`
}

/** How far back the chart reaches, and what it leaves out. */
export const ChartTimeFrames = ({
  intervalKey,
  onSelect,
  categories,
  hasDisclaimer,
}: ChartTimeFramesProps) => {
  const { t } = useTranslation()
  const hasPnlChart = useSelector(portfolioPnlChartEnabledSelector)
  const explanation = {
    tooltipText: getTooltip(categories),
    openTooltipEvent: DISCLAIMER_EVENT,
  }
  const timeFrames = (
    <LineChartTimeFrames
      timeFrames={TIME_FRAMES.map(id => ({
        id,
        label: t(`CHART.INTERVALS.${id}`),
        tone: 'primary' as const,
      }))}
      selectedTimeFrameId={intervalKey}
      onPress={id => onSelect(id as IntervalKey)}
      spacingBottom={hasDisclaimer && !hasPnlChart ? 5 : undefined}
    />
  )
  if (hasPnlChart) {
    return (
      <Layout horizontal align="center" justify="center" gap={3}>
        {timeFrames}
        <LabelWithTooltip {...explanation} />
      </Layout>
    )
  }
  return (
    <>
      {timeFrames}
      {hasDisclaimer && (
        <Layout align="center" spacingHorizontal={5}>
          <LabelWithTooltip
            {...explanation}
            labelText="Portfolio.chartDisclaimer.text"
            labelType="caption1"
            labelTone="neutral"
          />
        </Layout>
      )}
    </>
  )
}

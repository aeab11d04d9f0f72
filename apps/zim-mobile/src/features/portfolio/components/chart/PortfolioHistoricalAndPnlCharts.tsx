import { useTranslation } from 'react-i18next'
import { Layout } from '@veltra/design/layout'
import { SegmentedControl } from '@veltra/design/segmented-control'
import { PnlChart, type PnlChartProps } from './PnlChart'
import { PortfolioHistoricalChart } from './PortfolioHistoricalChart'
import type { useChartType } from './useChartType'

const CHARTS = { balance: PortfolioHistoricalChart, pnl: PnlChart }

type Props = PnlChartProps & ReturnType<typeof useChartType>

/** What the account was worth, or what it gained and lost, as the user chooses. */
export const PortfolioHistoricalAndPnlCharts = ({ chartType, setChartType, ...props }: Props) => {
  const { t } = useTranslation()
  const Chart = CHARTS[chartType]
  return (
    <>
      <Layout align="center" spacingTop={4}>
        <SegmentedControl
          size="sm"
          itemSizing="flex"
          items={[
            { id: 'balance', label: t('Portfolio.chartType.balance') },
            { id: 'pnl', label: t('Portfolio.chartType.pnl') },
          ]}
          value={chartType}
          onChange={setChartType}
          accessibilityLabel={t('Portfolio.chartType.title')}
        />
      </Layout>
      <Chart {...props} />
    </>
  )
}

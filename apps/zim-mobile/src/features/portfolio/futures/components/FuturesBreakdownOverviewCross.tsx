import { useTranslation } from 'react-i18next'
import { percentFormatterSelector } from '@veltra/app-shared/formatting'
import { HorizontalInfoRow } from '@veltra/common-components/info-rows'
import { LabelWithTooltip } from '@veltra/common-components/label-with-tooltip'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useMarginHealth } from '@veltra/margin/account/health'
import type { AccountFigures } from '../breakdown'
import { FigureRow } from './FigureRow'

const TEXTS = 'Portfolio.futures.breakdown'
const WHOLE = { numDecimals: 0 }

const MarginState = ({ details }: { details?: AccountFigures }) => {
  const { t } = useTranslation()
  const percents = useParameterizedSelector(percentFormatterSelector, WHOLE)
  const level = details?.marginLevel
  const health = useMarginHealth(level)
  const text = health && level !== undefined ? `${percents.format(level / 100)} ${health.text}` : '-'
  return (
    <HorizontalInfoRow
      left={t(`${TEXTS}.marginState`)}
      right={details ? text : <SkeletonLoader.Text type="label1" width={40} />}
      rightTone={health?.tone}
    />
  )
}

interface FuturesBreakdownOverviewCrossProps {
  tab: 'overview' | 'cross'
  /** Absent while they are still to come. */
  details?: AccountFigures
  quoteCommonName: string
}

/** The figures of the whole futures account, or of what is on cross margin there. */
export const FuturesBreakdownOverviewCross = ({
  tab,
  details,
  quoteCommonName,
}: FuturesBreakdownOverviewCrossProps) => {
  const { t } = useTranslation()
  const drawRow = (name: Exclude<keyof AccountFigures, 'pnlTone' | 'marginLevel'>) => (
    <FigureRow
      label={t(`${TEXTS}.${name}`)}
      value={details?.[name]}
      quoteCommonName={quoteCommonName}
      tone={name === 'pnl' ? details?.pnlTone : undefined}
    />
  )
  return (
    <Layout gap={3}>
      {tab === 'overview' ? (
        drawRow('balance')
      ) : (
        <FigureRow
          label={
            <LabelWithTooltip
              labelText={`${TEXTS}.crossBalance`}
              labelType="body2"
              labelTone="neutral"
              tooltipText={`${TEXTS}.crossBalanceTooltip.text`}
              openTooltipEvent="Portfolio Futures screen - Cross balance tooltip pressed"
            />
          }
          value={details?.balance}
          quoteCommonName={quoteCommonName}
        />
      )}
      {drawRow('collateralValue')}
      {drawRow('pnl')}
      {drawRow('marginEquity')}
      {drawRow('initialMargin')}
      {drawRow('availableMargin')}
      {drawRow('maintenanceMargin')}
      <MarginState details={details} />
    </Layout>
  )
}

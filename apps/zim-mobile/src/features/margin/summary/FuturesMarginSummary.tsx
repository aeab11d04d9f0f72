import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { BulletDot } from '@veltra/design/bullets'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { useFuturesIsolatedCrossMarginPositionsCount } from '@veltra/futures/hooks'
import { knownFuturesAccountSelector } from '@veltra/futures/slice/access'
import { useMarginHealthTranslation } from '@veltra/margin/account/health'
import { marginSummarySelector } from '@veltra/margin/positions/selectors'
import { portfolioBalanceFuturesHasErrorSelector } from '@veltra/portfolio/balances/errorStates'
import { useBalancesConversionFunctions } from '@veltra/portfolio/hooks/useBalancesConversionFunctions'
import { FuturesGetStarted } from './FuturesGetStarted'
import { SummaryCard, type SummaryRow } from './SummaryCard'
import { useFuturesSummary } from './useFuturesSummary'

/** How the user's futures account stands, or the way to one. */
export const FuturesMarginSummary = memo(() => {
  const { t } = useTranslation()
  const hasAccount = useSelector(knownFuturesAccountSelector)
  const hasFailed = useSelector(portfolioBalanceFuturesHasErrorSelector)
  const currency = getCommonAssetName(useSelector(marginSummarySelector).appCurrency)
  const summary = useFuturesSummary(useBalancesConversionFunctions({ useOwnedAssets: true }))
  const health = useMarginHealthTranslation(summary?.marginHealth)
  const { isolated, crossMargin } = useFuturesIsolatedCrossMarginPositionsCount()
  if (hasAccount === false) return <FuturesGetStarted />

  // Until it is known whether there is an account, nothing is said of it.
  const figures = hasAccount ? summary : undefined
  const unknown = hasFailed ? '-' : undefined
  const hasLevel = crossMargin > 0 && figures?.marginLevel !== undefined
  const isolatedRow: SummaryRow = {
    label: t('Trades.Positions.isolatedPositions'),
    value: figures && (
      <Layout horizontal align="center" gap={2}>
        <Layout style={styles.dot}>
          <BulletDot />
        </Layout>
        <Text type="label1">{t('Trades.Positions.positions', { count: isolated })}</Text>
      </Layout>
    ),
  }
  return (
    <SummaryCard
      label={t('Trades.Positions.futuresAvailableMargin')}
      amount={figures ? figures.availableMargin || '-' : unknown}
      currency={currency}
      rows={[
        {
          label: t('Trades.Positions.profitAndLossRoE'),
          value: figures ? `${figures.pnl} ${currency} (${figures.roe})` : unknown,
          tone: figures?.pnlTone,
        },
        {
          label: t(`Trades.Positions.${isolated > 0 ? 'crossMarginLevel' : 'marginLevel'}`),
          value: hasLevel ? `${figures.marginLevel} ${health?.text ?? ''}` : figures ? '-' : unknown,
          tone: health?.tone,
        },
        ...(isolated > 0 ? [isolatedRow] : []),
      ]}
    />
  )
})

// Takes back the space by which the dot hangs beside the first line of a list's point.
const styles = StyleSheet.create({ dot: { marginTop: -spacing[3] } })

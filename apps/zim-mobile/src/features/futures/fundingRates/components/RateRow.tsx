import { memo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet } from 'react-native'
import { numberFormatterSelector } from '@veltra/app-shared/formatting'
import { SkeletonLoader } from '@veltra/common-components/skeleton'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { FundingRateRow } from '../months'

const FUNDING_RATE_DECIMALS = 5
const FORMAT = { numDecimals: FUNDING_RATE_DECIMALS, shouldPadDecimals: true }

interface ColumnsProps {
  left: ReactNode
  relativeRate: ReactNode
  rate: ReactNode
}

const Columns = ({ left, relativeRate, rate }: ColumnsProps) => (
  <Layout horizontal align="center" gap={3} spacingHorizontal={6} spacingBottom={3}>
    <Layout flex align="start">
      {left}
    </Layout>
    <Layout align="end" style={styles.cell}>
      {relativeRate}
    </Layout>
    <Layout align="end" style={styles.cell}>
      {rate}
    </Layout>
  </Layout>
)

const Title = ({ children }: { children: string }) => (
  <Text type="label3" tone="neutral" textAlign="right">
    {children}
  </Text>
)

const Rate = ({ value }: { value: string | number }) => {
  const formatter = useParameterizedSelector(numberFormatterSelector, FORMAT)
  return (
    <Text type="body2" tone={Number(value) >= 0 ? 'positive' : 'negative'} textAlign="right">
      {formatter.format(value)}
    </Text>
  )
}

/** A day, or one of its rates. */
export const RateRow = memo(({ row }: { row: FundingRateRow }) => {
  const { t } = useTranslation()
  if (row.type === 'header') {
    return (
      <Layout spacingTop={4}>
        <Columns
          left={<Title>{t('DATE_MED', { val: row.date })}</Title>}
          relativeRate={<Title>{t('HistoricalFundingRates.relativeFundingRate')}</Title>}
          rate={<Title>{t('HistoricalFundingRates.fundingRate')}</Title>}
        />
      </Layout>
    )
  }
  return (
    <Columns
      left={<Text type="body2">{t('TIME_SIMPLE', { val: row.date })}</Text>}
      relativeRate={<Rate value={new NumberValue(row.relativeFundingRate).multiply(100).toString()} />}
      rate={<Rate value={row.fundingRate} />}
    />
  )
})

const SKELETON = <SkeletonLoader.Text type="body2" width={100} />

/** In place of rates that are still to come. */
export const RATE_SKELETONS = Array.from({ length: 30 }, (_, index) => (
  <Layout key={index} horizontal justify="between" spacingHorizontal={6} spacingBottom={3}>
    {SKELETON}
    {SKELETON}
  </Layout>
))

const styles = StyleSheet.create({ cell: { minWidth: 100 } })

import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { getNumberFormatter } from '@veltra/app-shared/formatting'
import { getPercentShape } from '@veltra/app-shared/formatting/numberShape'
import { numberLocaleSelector } from '@veltra/app-shared/formatting/selectors'
import { Foundation } from '@veltra/design/Foundation'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { getCurrentTier, type FeeTierRow } from '../feeTiers'

/** The higher tiers differ in hundredths of a basis point. */
const MOST_DECIMALS = 4

interface RowProps extends Record<'volume' | 'maker' | 'taker', ReactNode> {
  isMarked?: boolean
}

const Row = ({ volume, maker, taker, isMarked = false }: RowProps) => (
  <View style={[styles.row, isMarked && styles.marked]}>
    <View style={styles.volume}>{volume}</View>
    {maker}
    <View style={styles.taker}>{taker}</View>
  </View>
)

interface FeeInfoTableProps {
  fees: readonly FeeTierRow[]
  /** What the user has traded; absent while nobody knows. */
  currentVolume?: number
}

/** What makers and takers pay from which volume on. The tier that the user is in stands out. */
export const FeeInfoTable = ({ fees, currentVolume }: FeeInfoTableProps) => {
  const { t } = useTranslation()
  const dollars = useAmountFormatter('USD', { minDecimals: 0 })
  const locale = useSelector(numberLocaleSelector)
  const numbers = getNumberFormatter(locale, { maxFractions: MOST_DECIMALS })
  // Turkish begins with the sign.
  const [before, after] = getPercentShape(locale).positive
  const currentTier = getCurrentTier(fees, currentVolume)

  const showTitle = (name: string) => (
    <Text type="label2" tone="neutral">
      {t(`Account.feeDetails.table.${name}`)}
    </Text>
  )
  const showFee = (fee?: number) =>
    fee === undefined ? (
      <Text>–</Text>
    ) : (
      <ZimTextDuo
        secondaryType="label3"
        primaryText={before + numbers.format(fee)}
        secondaryText={after.trim()}
      />
    )
  return (
    <View>
      <Row volume={showTitle('volume')} maker={showTitle('maker')} taker={showTitle('taker')} />
      {fees.map(tier => (
        <Row
          key={tier.volume}
          isMarked={tier === currentTier}
          volume={
            <ZimTextDuo
              secondaryType="label3"
              primaryText={dollars.format(tier.volume)}
              secondaryText="USD"
            />
          }
          maker={showFee(tier.maker)}
          taker={showFee(tier.taker)}
        />
      ))}
    </View>
  )
}

const { spacing, borderRadius, color } = Foundation

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[3],
    borderRadius: borderRadius[4],
    paddingHorizontal: spacing[3],
    paddingVertical: spacing[3],
  },
  marked: { backgroundColor: color.grey['opacity-16'] },
  volume: { flex: 1 },
  taker: { minWidth: 100, alignItems: 'flex-end' },
})

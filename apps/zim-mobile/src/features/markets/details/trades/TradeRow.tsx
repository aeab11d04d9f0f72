import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { RecentTrade } from '@veltra/api/apiSlice/actions/recentTrades'
import type { NumberFormatter } from '@veltra/app-shared/formatting/numberFormatter'
import { Text } from '@veltra/design/text'
import { MAX_FONT_SCALE_IN_FIXED_BOX } from '@veltra/design/text/fontScale'
import { spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'

interface TradeRowProps {
  trade: RecentTrade
  useSmallFont: boolean
  priceFormatter: NumberFormatter
  volumeFormatter: NumberFormatter
  onPress: (price: number | string, isBuy: boolean) => void
}

/** Somebody's trade in the market. A press takes its price into the order form. */
export const TradeRow = memo(
  ({ trade, useSmallFont, priceFormatter, volumeFormatter, onPress }: TradeRowProps) => {
    const { buySell, price, volume, time } = trade
    const textProps = {
      type: useSmallFont ? 'label4' : 'label3',
      numberOfLines: 1,
      maxFontSizeMultiplier: MAX_FONT_SCALE_IN_FIXED_BOX,
    } as const
    const isBuy = buySell === 'buy'
    const tone = isBuy ? 'positive' : 'negative'
    return (
      <Touchable style={styles.row} activeOpacity={0.6} onPress={() => onPress(price, isBuy)}>
        <View style={styles.column}>
          <Text {...textProps} tone={tone}>
            {priceFormatter.format(price)}
          </Text>
        </View>
        <View style={styles.column}>
          <Text {...textProps} tone={tone} textAlign="right">
            {volumeFormatter.format(volume)}
          </Text>
        </View>
        <View style={styles.column}>
          <Text {...textProps} textAlign="right">
            {time}
          </Text>
        </View>
      </Touchable>
    )
  },
)

const styles = StyleSheet.create({
  row: { height: 24, flexDirection: 'row', alignItems: 'center', paddingHorizontal: spacing[5] },
  column: { flex: 1 },
})

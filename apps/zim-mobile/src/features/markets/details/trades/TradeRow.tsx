import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { AssetFormatter, AssetPriceFormatter } from '@veltra/app-shared/formatting/selectors'
import { Text } from '@veltra/design/text'
import { spacing } from '@veltra/design/tokens/metrics'
import { Touchable } from '@veltra/design/touchable'
import { useParameterizedSelector } from '@veltra/framework/hooks'

interface TradeRowProps {
  base: string
  quote: string
  buySell: 'buy' | 'sell'
  price: number | string
  volume: number | string
  time: string
  useSmallFont: boolean
  /** Only futures have their own. */
  priceDecimals?: number
  quantityDecimals?: number
  onPress: (price: number | string, isBuy: boolean) => void
}

/** Somebody's trade in the market. A press takes its price into the order form. */
export const TradeRow = memo(
  ({
    base,
    quote,
    buySell,
    price,
    volume,
    time,
    useSmallFont,
    priceDecimals,
    quantityDecimals,
    onPress,
  }: TradeRowProps) => {
    const priceFormatter = useParameterizedSelector(AssetPriceFormatter, {
      base,
      quote,
      numDecimals: priceDecimals,
    })
    const volumeFormatter = useParameterizedSelector(AssetFormatter, {
      assetId: base,
      decimalPrecision: 'display_decimals',
      shouldPadDecimals: true,
      numDecimals: quantityDecimals,
    })
    const type = useSmallFont ? 'label4' : 'label3'
    const isBuy = buySell === 'buy'
    const tone = isBuy ? 'positive' : 'negative'
    return (
      <Touchable style={styles.row} activeOpacity={0.6} onPress={() => onPress(price, isBuy)}>
        <View style={styles.column}>
          <Text type={type} tone={tone} numberOfLines={1}>
            {priceFormatter.format(price)}
          </Text>
        </View>
        <View style={styles.column}>
          <Text type={type} tone={tone} numberOfLines={1} textAlign="right">
            {volumeFormatter.format(volume)}
          </Text>
        </View>
        <View style={styles.column}>
          <Text type={type} numberOfLines={1} textAlign="right">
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

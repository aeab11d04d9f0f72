import { StyleSheet, View } from 'react-native'
import { NavBarPercentChange } from './NavBarPercentChange'
import { NavBarPrice } from './NavBarPrice'

interface PricePercentageProps {
  price?: number
  percentChange?: number
}

export const PricePercentage = ({ price, percentChange }: PricePercentageProps) => (
  <View style={styles.column}>
    <NavBarPrice price={price} />
    <View style={styles.change}>
      <NavBarPercentChange percentChange={percentChange} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  column: { alignItems: 'flex-end', maxWidth: '80%' },
  // In line with the volume beside it, though the price above is larger.
  change: { marginTop: -4 },
})

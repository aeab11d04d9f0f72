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
    <NavBarPercentChange percentChange={percentChange} />
  </View>
)

const styles = StyleSheet.create({ column: { alignItems: 'flex-end', maxWidth: '80%' } })

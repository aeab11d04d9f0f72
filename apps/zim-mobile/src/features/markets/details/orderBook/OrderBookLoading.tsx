import { StyleSheet, View } from 'react-native'
import { TextBox } from '@veltra/common-components/skeleton/shapes'
import { spacing } from '@veltra/design/tokens/metrics'
import { ROW_GAP, ROW_HEIGHT } from './OrderBookRow'

interface OrderBookLoadingProps {
  numRows: number
  isUsingSmallFont: boolean
}

export const OrderBookLoading = ({ numRows, isUsingSmallFont }: OrderBookLoadingProps) => {
  const type = isUsingSmallFont ? 'label4' : 'label3'
  return (
    <View style={styles.rows}>
      {Array.from({ length: numRows }, (_, index) => (
        <View key={index} style={styles.row}>
          <View style={styles.half}>
            <TextBox type={type} width={48} />
            <TextBox type={type} width={88} />
          </View>
          <View style={styles.half}>
            <TextBox type={type} width={88} />
            <TextBox type={type} width={48} />
          </View>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { gap: ROW_GAP, paddingHorizontal: spacing[5] },
  row: { height: ROW_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: spacing[5] },
  half: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
})

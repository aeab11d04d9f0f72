import { StyleSheet, View } from 'react-native'
import { TextBox } from '@veltra/common-components/skeleton/shapes'
import { spacing } from '@veltra/design/tokens/metrics'

export const MarketTradesLoading = ({ needsSmallFont }: { needsSmallFont: boolean }) => {
  const type = needsSmallFont ? 'label4' : 'label3'
  return (
    <View style={styles.rows}>
      {Array.from({ length: 10 }, (_, index) => (
        <View key={index} style={styles.row}>
          <TextBox type={type} width={80} />
          <TextBox type={type} width={80} />
          <TextBox type={type} width={80} />
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  rows: { gap: spacing[3], paddingVertical: spacing[2], paddingHorizontal: spacing[5] },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
})

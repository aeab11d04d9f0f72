import { StyleSheet, View } from 'react-native'
import { Layout } from '@veltra/design/layout'
import { color } from '@veltra/design/tokens/colors'
import { borderRadius, spacing } from '@veltra/design/tokens/metrics'

/** Heads a sheet; what follows starts below the bar. */
export const DragHandle = () => (
  <>
    <View style={styles.bar} />
    <Layout spacingTop={4} />
  </>
)

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: spacing[3],
    alignSelf: 'center',
    width: 40,
    height: 4,
    borderRadius: borderRadius[2],
    backgroundColor: color.grey[500],
  },
})

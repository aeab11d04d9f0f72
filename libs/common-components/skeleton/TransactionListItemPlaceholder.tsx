import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { isScreenWide } from '@veltra/app-shared/formatting/selectors'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { AssetIcon, TextBox } from './shapes'

const { spacing } = Foundation

/** A row of the user's orders while they load. */
export const TransactionListItemPlaceholder = memo(() => (
  <View style={styles.row}>
    <AssetIcon size="lg" spacingVertical={2} spacingHorizontal={5} />
    <Layout horizontal flex justify="between">
      <Layout justify="center" gap={1}>
        {[110, 90, 100].map(width => (
          <TextBox key={width} type="body2" width={width} />
        ))}
      </Layout>
      <Layout align="end" gap={1}>
        <TextBox type="body2" width={50} />
        <TextBox type="body2" width={50} />
      </Layout>
    </Layout>
  </View>
))

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    minHeight: 76,
    paddingRight: spacing[5],
    paddingLeft: isScreenWide ? 0 : spacing[5],
  },
})

import { StyleSheet, View } from 'react-native'
import type { AssetIconSize } from '@veltra/design/asset-icon/sizes'
import { Foundation } from '@veltra/design/Foundation'
import { Layout } from '@veltra/design/layout'
import { ICON_GAP, ROW } from '@veltra/design/list-item/metrics'
import { Box } from './Box'
import { AssetIcon, CircleIcon, TextBox } from './shapes'

const { borderRadius, spacing } = Foundation

export const ListItem = ({ iconSize = 'lg' }: { iconSize?: AssetIconSize }) => (
  <View style={[styles.row, ROW]}>
    <AssetIcon size={iconSize} />
    <Layout flex align="start">
      <Box width={75} height={20} />
    </Layout>
    <Layout align="end">
      <Box width={50} height={12} spacingBottom={2} />
      <Box width={35} height={10} />
    </Layout>
  </View>
)

export const Notification = () => (
  <Box style={styles.notification}>
    <CircleIcon size="md" />
    <Layout gap={1}>
      <TextBox width={70} type="label1" />
      <TextBox width={180} type="body2" />
    </Layout>
  </Box>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: ICON_GAP, paddingHorizontal: spacing[5] },
  notification: {
    flexDirection: 'row',
    gap: spacing[5],
    padding: borderRadius[5],
    borderRadius: borderRadius[6],
  },
})

import { ScrollView, StyleSheet } from 'react-native'
import { spacing } from '@veltra/design/tokens/metrics'
import type { AnyPosition } from '../position'
import { OpenPositionCloseSettleButtons } from './OpenPositionCloseSettleButtons'
import { OpenPositionRows } from './OpenPositionRows'

/** An open position in full. One among several of a market ends together with them. */
export const OpenPositionDetail = ({ position }: { position: AnyPosition }) => (
  <>
    <ScrollView bounces={false} style={styles.fill} contentContainerStyle={styles.content}>
      <OpenPositionRows position={position} />
    </ScrollView>
    {!('transaction_id' in position && position.transaction_id) && (
      <OpenPositionCloseSettleButtons position={position} />
    )}
  </>
)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: spacing[6] },
})

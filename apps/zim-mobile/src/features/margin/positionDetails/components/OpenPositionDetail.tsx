import { useTranslation } from 'react-i18next'
import { ScrollView, StyleSheet } from 'react-native'
import { Divider } from '@veltra/design/divider'
import { spacing } from '@veltra/design/tokens/metrics'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import type { AnyPosition } from '../position'
import { OpenPositionCloseSettleButtons } from './OpenPositionCloseSettleButtons'
import { OpenPositionRows } from './OpenPositionRows'

interface OpenPositionDetailProps {
  position: AnyPosition
  /** It is shown as it was last seen. */
  isClosed?: boolean
}

const ClosedStatus = () => {
  const { t } = useTranslation()
  return (
    <>
      <DetailRow label="tradingActivity.details.status" value={t('Trades.Positions.DetailsTable.closed')} />
      <Divider spacingBottom={4} />
    </>
  )
}

/** An open position in full. One among several of a market ends together with them. */
export const OpenPositionDetail = ({ position, isClosed = false }: OpenPositionDetailProps) => (
  <>
    <ScrollView bounces={false} style={styles.fill} contentContainerStyle={styles.content}>
      {isClosed && <ClosedStatus />}
      <OpenPositionRows position={position} isClosed={isClosed} />
    </ScrollView>
    {!isClosed && !('transaction_id' in position && position.transaction_id) && (
      <OpenPositionCloseSettleButtons position={position} />
    )}
  </>
)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: spacing[6] },
})

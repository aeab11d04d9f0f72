import { ScrollView, StyleSheet } from 'react-native'
import { LoadingSpinner } from '@veltra/design/loading'
import { Layout } from '@veltra/design/layout'
import { spacing } from '@veltra/design/tokens/metrics'
import { OpenOrderDetailButtons } from '../../actions/OpenOrderDetailButtons'
import { useEditOrder } from '../EditOrderContext'
import { useIsOrderOver } from '../hooks/useIsOrderOver'
import { useOpenOrder } from '../hooks/useOpenOrder'
import { EndedOrderRows } from './EndedOrderRows'
import { OpenOrderRows } from './OpenOrderRows'

/** An open order with all its terms, to be edited or cancelled. */
export const OpenOrderDetail = ({ leave }: { leave: () => void }) => {
  const { orderId } = useEditOrder()
  const order = useOpenOrder(orderId)
  const isOver = useIsOrderOver(orderId)
  if (!order) {
    return (
      <Layout flex align="center" justify="center">
        <LoadingSpinner />
      </Layout>
    )
  }
  return (
    <>
      <ScrollView bounces={false} style={styles.fill} contentContainerStyle={styles.content}>
        {isOver ? <EndedOrderRows order={order} orderId={orderId} /> : <OpenOrderRows order={order} />}
      </ScrollView>
      <OpenOrderDetailButtons
        order={order}
        isOver={isOver}
        onCancelOrderSuccess={leave}
        onOrderUnknown={leave}
      />
    </>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { padding: spacing[6] },
})

import { ScrollView, StyleSheet } from 'react-native'
import type { OrderSide } from '@veltra/api/enumerations'
import { BackHistory } from '@veltra/design/icons/BackHistory'
import { spacing } from '@veltra/design/tokens/metrics'
import { OpenOrderItem } from '@veltra/orders/rows/OpenOrderItem'
import { useEditOrder } from '../EditOrderContext'

/** A price with a percent sign is a distance, which may have a sign of its own. */
const readConditionalPrice = (text = '') =>
  text.includes('%')
    ? { unit: 'percent' as const, price: text.replaceAll(/[+%-]/g, '') }
    : { unit: 'quoteCurrency' as const, price: text }

const OPPOSITE: Record<OrderSide, OrderSide> = { buy: 'sell', sell: 'buy' }

/** The order that will be placed once this one is filled. */
export const ConditionalOrders = () => {
  const { order } = useEditOrder()
  if (!order?.contingent) return null
  const side = OPPOSITE[order.side]
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <OpenOrderItem
        disabled
        dimmedIcon
        hasConditionalOrder
        percentFill={null}
        triggered={false}
        side={side}
        pair={order.pair}
        size={order.size}
        leverage={order.leverage}
        volumeInQuoteCurrency={order.flags?.volumeInQuoteCurrency}
        type={order.contingent.orderType}
        iconLabel={<BackHistory size="xs" tone={side === 'sell' ? 'negative' : 'positive'} />}
        {...readConditionalPrice(order.contingent.price)}
      />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { padding: spacing[6] } })

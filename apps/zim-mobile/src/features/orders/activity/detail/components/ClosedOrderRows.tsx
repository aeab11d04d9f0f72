import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { OrderType } from '@veltra/api/enumerations'
import { Divider } from '@veltra/design/divider'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import type { OrderFormats } from '@veltra/orders/details/useOrderFormats'
import { getLeverageString } from '@veltra/orders/hooks/useTradingBadges'
import type { ClosedOrderWithAssets } from '@veltra/orders/order'
import { getOrderStatus } from '@veltra/orders/rows/orderStatus'
import { TruncateCopyText } from '@veltra/orders/rows/TruncateCopyText'
import { MarginRow } from './MarginRow'
import { OrderPriceRows } from './OrderPriceRows'
import { TrailingStopRows } from './TrailingStopRows'

interface ClosedOrderRowsProps {
  order: ClosedOrderWithAssets
  quantity: string
  /** A trailing stop that never set off is told by its offset, others by their price. */
  hasTrailingOffset: boolean
  formats: OrderFormats
}

/** The price of these is the average one already. */
const AVERAGE_TYPES: readonly OrderType[] = ['market', 'settle-position']

/** All that is known of a closed order. */
export const ClosedOrderRows = ({ order, quantity, hasTrailingOffset, formats }: ClosedOrderRowsProps) => {
  const { t } = useTranslation()
  const hasSMv2 = useSelector(isSMv2EnabledSelector)
  const leverage = hasSMv2 ? '' : getLeverageString(order.leverage)
  const { formatBase, formatPrice, formatQuote, baseName, quoteName } = formats
  const isFeeInBase = order.flags.feeInBaseCurrency
  return (
    <>
      <DetailRow
        label="tradingActivity.details.status"
        value={getOrderStatus(order.percentFill, order.status, t)}
      />
      <Divider spacingBottom={4} />
      <DetailRow label="tradingActivity.details.pair" value={`${baseName}/${quoteName}`} />
      <DetailRow label="tradingActivity.details.quantity" value={quantity} unit={baseName} />
      <TrailingStopRows order={order} formats={formats} hasOffset={hasTrailingOffset} />
      <OrderPriceRows order={order} formats={formats} />
      {!!order.volumeExecuted && !AVERAGE_TYPES.includes(order.type) && (
        <DetailRow
          label="OrderDetail.priceType.avg-price"
          value={formatPrice(order.averagePrice)}
          unit={quoteName}
        />
      )}
      <DetailRow label="tradingActivity.details.total" value={formatQuote(order.cost)} unit={quoteName} />
      <Divider spacingBottom={4} />
      {order.trigger && (
        <DetailRow
          label="tradingActivity.details.triggerSignal"
          value={t(`CreateTrade.trigger-price.${order.trigger === 'index' ? 'index' : 'last'}`)}
        />
      )}
      <DetailRow
        label="tradingActivity.details.fee"
        value={(isFeeInBase ? formatBase : formatQuote)(order.fee)}
        unit={isFeeInBase ? baseName : quoteName}
      />
      <MarginRow margin={order.margin} />
      <DetailRow
        label="tradingActivity.details.volumeExecuted"
        value={formatBase(order.volumeExecuted)}
        unit={baseName}
      />
      {!!order.reason && <DetailRow label="tradingActivity.details.reason" value={order.reason} />}
      {!!leverage && <DetailRow label="tradingActivity.details.leverage" value={leverage} />}
      <DetailRow
        label="tradingActivity.details.closeTime"
        value={t('DATETIME_MED_WITH_SECONDS', { val: order.closedTime })}
      />
      <DetailRow label="tradingActivity.details.orderId" value={<TruncateCopyText value={order.orderId} />} />
    </>
  )
}

import { useTranslation } from 'react-i18next'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { EmptyState } from '@veltra/common-components/empty-states'
import { Divider } from '@veltra/design/divider'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { futuresHistoricalOrderSelector } from '@veltra/futures/history/selectors'
import type { FuturesHistoryOrder } from '@veltra/futures/symbols/orderHistory'
import { parseSymbol } from '@veltra/market-data/parseSymbol'
import { futureInstrumentSelector } from '@veltra/futures/slice/selectors'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import { TransactionScreen } from '@veltra/orders/details/TransactionScreen'
import { useOrderFormats } from '@veltra/orders/details/useOrderFormats'
import { useFuturesOutcome } from '@veltra/orders/hooks/useFuturesOutcome'
import { useLastSeen } from '@veltra/orders/hooks/useLastSeen'
import { getOrderPriceLabel } from '@veltra/orders/rows/getOrderPriceLabel'
import { TransactionDetailSummary } from '@veltra/orders/rows/TransactionDetailSummary'
import { TruncateCopyText } from '@veltra/orders/rows/TruncateCopyText'

/** What happened to an order that may still wait. */
const TIMES: Readonly<Partial<Record<FuturesHistoryOrder['event'], string>>> = {
  OrderPlaced: 'tradingActivity.details.openTime',
  OrderUpdated: 'Trades.Orders.status.updated',
  OrderEditRejected: 'Trades.Orders.status.editRejected',
}

const toType = ({ orderType, limitPrice }: FuturesHistoryOrder) => {
  if (orderType === 'Stop') return limitPrice ? 'stop-loss-limit' : 'stop-loss'
  return orderType === 'Limit' ? 'limit' : 'market'
}

const Order = ({ order }: { order: FuturesHistoryOrder }) => {
  const { t } = useTranslation()
  const { tradeable: instrument, limitPrice, stopPrice } = order
  const market = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  // A market that has matured is no longer listed, but its name still tells what was traded.
  const pair = market?.pair ?? parseSymbol(instrument).pair
  const [baseCode = '', quote = ''] = pair.split('/')
  const base = getInverseCommonAssetName(baseCode)
  const sizes = useAmountFormatter(base, { maxDecimals: market?.quantityDecimals })
  const { baseName, quoteName, formatPrice, formatQuote } = useOrderFormats({
    base,
    quote,
    priceDecimals: market?.priceDecimals,
  })
  const type = toType(order)
  const side = order.direction === 'Buy' ? 'buy' : 'sell'
  // Whether a stop order was to save a gain or to limit a loss, the history doesn't tell.
  const title = { Liquidation: 'orderType.liquidation', Stop: `direction.${side}` }[order.orderType]
  const { status, filled, cost, averagePrice } = useFuturesOutcome(order)
  const isExecuted = Number(filled) > 0
  const size = new NumberValue(order.filled).add(order.quantity)
  const timeLabel = size.gt(filled) ? TIMES[order.event] : undefined

  return (
    <TransactionScreen
      base={base}
      quote={quote}
      instrument={instrument}
      summary={
        <TransactionDetailSummary
          base={base}
          quote={quote}
          size={sizes.format(size.toString())}
          type={type}
          orderTitle={title && t(`OrderDetail.${title}`)}
          side={side}
          price={Number(limitPrice ?? stopPrice ?? 0)}
          triggerPrice={Number(stopPrice ?? 0)}
          instrument={instrument}
        />
      }
    >
      <DetailRow label="tradingActivity.details.status" value={status} />
      <Divider spacingBottom={4} />
      <DetailRow label="tradingActivity.details.pair" value={`${baseName}/${quoteName}`} />
      <DetailRow
        label="tradingActivity.details.quantityExecuted"
        value={isExecuted ? sizes.format(filled) : '-'}
        unit={isExecuted ? baseName : undefined}
      />
      {!!stopPrice && (
        <DetailRow label="tradingActivity.priceType.stop" value={formatPrice(stopPrice)} unit={quoteName} />
      )}
      {!!limitPrice && (
        <DetailRow
          label={`tradingActivity.priceType.${getOrderPriceLabel(type)}`}
          value={formatPrice(limitPrice)}
          unit={quoteName}
        />
      )}
      {averagePrice && (
        <DetailRow
          label="OrderDetail.priceType.avg-price"
          value={formatPrice(averagePrice)}
          unit={quoteName}
        />
      )}
      <DetailRow
        label="tradingActivity.details.total"
        value={cost ? formatQuote(cost) : '-'}
        unit={cost && quoteName}
      />
      <Divider spacingBottom={4} />
      {order.reduceOnly && <DetailRow label="tradingActivity.details.reduceOnly" value={t('Shared.yes')} />}
      <DetailRow
        label={timeLabel ?? 'tradingActivity.details.closeTime'}
        value={t('DATETIME_MED_WITH_SECONDS', { val: new Date(order.timestamp) })}
      />
      <DetailRow label="tradingActivity.details.orderId" value={<TruncateCopyText value={order.uid} />} />
    </TransactionScreen>
  )
}

/** What has become of a futures order. */
export const FuturesHistoricalOrderDetailModal = () => {
  const { t } = useTranslation()
  const { orderId } = useParams<Routes.FuturesHistoricalOrderDetailModal>()
  // Each new event pushes the last one off the page that is held.
  const order = useLastSeen(useParameterizedSelector(futuresHistoricalOrderSelector, { orderId }))
  if (order) return <Order order={order} />
  return (
    <TransactionScreen>
      <EmptyState grow copy={t('tradingActivity.orders.notFound')} />
    </TransactionScreen>
  )
}

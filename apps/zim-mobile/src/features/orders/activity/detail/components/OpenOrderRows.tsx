import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { Divider } from '@veltra/design/divider'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { hasTraded, type OrderOutcome } from '@veltra/order-form/outcome'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import { useOrderFormats, type OrderFormats } from '@veltra/orders/details/useOrderFormats'
import { useOrderStatus } from '@veltra/orders/hooks/useOrderStatus'
import { getLeverageString } from '@veltra/orders/hooks/useTradingBadges'
import type { OpenOrder } from '@veltra/orders/order'
import { TruncateCopyText } from '@veltra/orders/rows/TruncateCopyText'
import { DistanceToMarketPrice } from './DistanceToMarketPrice'
import { Fee } from './Fee'
import { MarginRow } from './MarginRow'
import { OrderPriceRows } from './OrderPriceRows'
import { TrailingStopRows } from './TrailingStopRows'

interface RowsProps {
  order: OpenOrder
  formats: OrderFormats
}

/** Amounts of orders that are given in the quote asset are written as such. */
const AmountRows = ({ order, formats }: RowsProps) => {
  const { formatBase, formatQuote, baseName, quoteName } = formats
  const isInQuote = order.flags?.volumeInQuoteCurrency
  const format = isInQuote ? formatQuote : formatBase
  const unit = isInQuote ? quoteName : baseName
  return (
    <>
      <DetailRow label="tradingActivity.details.quantity" value={format(order.size)} unit={unit} />
      {!!order.displayVolume && (
        <DetailRow
          label="tradingActivity.details.displayVolume"
          value={format(order.displayVolume)}
          unit={unit}
        />
      )}
    </>
  )
}

const TermRows = ({ order, formats }: RowsProps) => {
  const { t } = useTranslation()
  const hasSMv2 = useSelector(isSMv2EnabledSelector)
  const leverage = hasSMv2 ? '' : getLeverageString(order.leverage)
  return (
    <>
      {order.trigger && (
        <DetailRow
          label="tradingActivity.details.triggerSignal"
          value={t(`CreateTrade.trigger-price.${order.trigger === 'index' ? 'index' : 'last'}`)}
        />
      )}
      {!order.instrument && (
        <Fee
          key={order.orderId}
          orderId={order.orderId}
          ticker={order.pair.replace('/', '')}
          feeInBaseCurrency={!!order.flags?.feeInBaseCurrency}
          formats={formats}
        />
      )}
      {order.flags?.postOnly && (
        <DetailRow label="tradingActivity.details.postOnly" value={t('Shared.yes')} />
      )}
      {order.reduceOnly && <DetailRow label="tradingActivity.details.reduceOnly" value={t('Shared.yes')} />}
      {!!leverage && <DetailRow label="tradingActivity.details.leverage" value={leverage} />}
      <DetailRow
        label="tradingActivity.details.openTime"
        value={t('DATETIME_MED_WITH_SECONDS', { val: order.openedTime })}
      />
      <DetailRow
        label="tradingActivity.details.timeInForce"
        value={
          order.expireTime
            ? t('DATETIME_MED_WITH_SECONDS', { val: order.expireTime })
            : t('tradingActivity.details.goodTilCancelled')
        }
      />
      <DetailRow label="tradingActivity.details.orderId" value={<TruncateCopyText value={order.orderId} />} />
    </>
  )
}

/** What was traded of the order by now, and once it has ended, at which price. */
const TradedRows = ({ order, outcome, formats }: RowsProps & { outcome?: OrderOutcome }) => {
  const { formatBase, formatPrice, formatQuote, baseName, quoteName } = formats
  const traded = outcome && hasTraded(outcome) ? outcome.traded : undefined
  const amount = traded?.amount ?? order.volumeExecuted
  return (
    <>
      {!!Number(amount) && (
        <DetailRow
          label="tradingActivity.details.quantityExecuted"
          value={formatBase(amount ?? 0)}
          unit={baseName}
        />
      )}
      {traded && (
        <>
          <DetailRow
            label="OrderDetail.priceType.avg-price"
            value={formatPrice(new NumberValue(traded.cost).divide(traded.amount).toString())}
            unit={quoteName}
          />
          <DetailRow
            label="tradingActivity.details.total"
            value={formatQuote(traded.cost)}
            unit={quoteName}
          />
        </>
      )}
    </>
  )
}

interface OpenOrderRowsProps {
  order: OpenOrder
  /** Tells how an order that is no longer open stands, in place of its own status. */
  status?: ReactNode
  /** What has become of an order that is no longer open. */
  outcome?: OrderOutcome
}

/** All that is known of an open order. */
export const OpenOrderRows = ({ order, status, outcome }: OpenOrderRowsProps) => {
  const ownStatus = useOrderStatus(order)
  const market = useParameterizedSelector(futureInstrumentSelector, { symbol: order.instrument })
  const [base = '', quote = ''] = order.pair.split('/')
  const formats = useOrderFormats({ base, quote, priceDecimals: market?.priceDecimals })
  return (
    <>
      {/* One that is over waits for no price. */}
      {status === undefined && <DistanceToMarketPrice {...order} />}
      <DetailRow label="tradingActivity.details.status" value={status ?? ownStatus} />
      <Divider spacingBottom={4} />
      <DetailRow label="tradingActivity.details.pair" value={`${formats.baseName}/${formats.quoteName}`} />
      <MarginRow margin={order.margin} />
      <AmountRows order={order} formats={formats} />
      <TrailingStopRows order={order} formats={formats} />
      <OrderPriceRows order={order} formats={formats} />
      <TradedRows order={order} outcome={outcome} formats={formats} />
      <Divider spacingBottom={4} />
      <TermRows order={order} formats={formats} />
    </>
  )
}

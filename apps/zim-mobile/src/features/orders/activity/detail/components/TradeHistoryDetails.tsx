import { useTranslation } from 'react-i18next'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import type { OrderType } from '@veltra/api/enumerations'
import { Divider } from '@veltra/design/divider'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import type { FuturesTrade } from '@veltra/futures/symbols/records'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { DetailRow } from '@veltra/orders/details/DetailRow'
import { TransactionScreen } from '@veltra/orders/details/TransactionScreen'
import { useOrderFormats } from '@veltra/orders/details/useOrderFormats'
import { useFormattedOrderDate } from '@veltra/orders/hooks/useFormattedOrderDate'
import { useOrderSize } from '@veltra/orders/hooks/useOrderSize'
import { TransactionDetailSummary } from '@veltra/orders/rows/TransactionDetailSummary'
import { TruncateCopyText } from '@veltra/orders/rows/TruncateCopyText'
import type { Trade } from '@veltra/orders/trades/Trade'
import { CanadaRegulatory } from './CanadaRegulatory'

type AnyTrade = Trade | FuturesTrade

/** Spot trades without margin have none; "0" is one that margin was offered for. */
const getLeverage = (trade: AnyTrade) => {
  if ('instrument' in trade) return undefined
  const leverage = Number(trade.leverage)
  return Number.isNaN(leverage) ? undefined : leverage
}

/** Fills of the futures feed name their market by the pair alone. */
const getAssets = ({ base, quote, pair }: AnyTrade) =>
  base && quote ? [base, quote] : pair.split('/').map(getInverseCommonAssetName)

/** All that is known of a trade. */
export const TradeHistoryDetails = ({ trade }: { trade: AnyTrade }) => {
  const { t } = useTranslation()
  const [base = '', quote = ''] = getAssets(trade)
  const instrument = 'instrument' in trade ? trade.instrument : undefined
  const market = useParameterizedSelector(futureInstrumentSelector, { symbol: instrument })
  const { baseName, quoteName, formatPrice, formatBase, formatQuote } = useOrderFormats({
    base,
    quote,
    priceDecimals: market?.priceDecimals,
  })
  const quantity = useOrderSize({ pair: `${base}/${quote}`, size: trade.volume })
  const { tradeDate, tradeTime } = useFormattedOrderDate({ time: trade.time })
  const leverage = getLeverage(trade)
  const feeCurrency = 'fee_currency' in trade && getInverseCommonAssetName(trade.fee_currency)
  const fees = useOrderFormats({ base, quote: feeCurrency || quote })

  return (
    <TransactionScreen
      base={base}
      quote={quote}
      instrument={instrument}
      summary={
        <TransactionDetailSummary
          base={base}
          quote={quote}
          size={quantity}
          type={trade.order_type as OrderType}
          side={trade.type}
          price={Number(trade.price)}
          isTraded
          instrument={instrument}
        />
      }
    >
      <DetailRow label="tradingActivity.details.pair" value={`${baseName}/${quoteName}`} />
      <DetailRow label="tradingActivity.details.quantity" value={quantity} unit={baseName} />
      <DetailRow label="tradingActivity.price" value={formatPrice(trade.price)} unit={quoteName} />
      {!!trade.cost && (
        <DetailRow label="tradingActivity.details.cost" value={formatQuote(trade.cost)} unit={quoteName} />
      )}
      <DetailRow
        label="tradingActivity.details.fee"
        value={(feeCurrency === base ? formatBase : fees.formatQuote)(trade.fee)}
        unit={fees.quoteName}
      />
      {leverage !== undefined && (
        <DetailRow
          label="tradingActivity.details.leverage"
          value={leverage ? `${leverage}x` : t('Shared.none')}
        />
      )}
      <Divider spacingBottom={4} />
      <DetailRow label="tradingActivity.executed" value={tradeDate} unit={tradeTime} />
      <CanadaRegulatory />
      <DetailRow
        label="tradingActivity.details.tradeId"
        value={<TruncateCopyText value={trade.transaction_id} />}
      />
      <Divider spacingBottom={4} />
      <DetailRow
        label="tradingActivity.details.orderId"
        value={trade.order_transaction_id ? <TruncateCopyText value={trade.order_transaction_id} /> : '-'}
      />
    </TransactionScreen>
  )
}

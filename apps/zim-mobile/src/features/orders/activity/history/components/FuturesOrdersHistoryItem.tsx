import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import { getInverseCommonAssetName } from '@veltra/api/assetNames'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { onlySpacing, type SpacingProps } from '@veltra/design/styleUtils'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { FuturesHistoryOrder, FuturesOrderEventType } from '@veltra/futures/symbols/orderHistory'
import { parseSymbol } from '@veltra/market-data/parseSymbol'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { useRowDate } from '@veltra/orders/hooks/useFormattedOrderDate'
import { useFuturesOutcome } from '@veltra/orders/hooks/useFuturesOutcome'
import { useOrderSize } from '@veltra/orders/hooks/useOrderSize'
import { TradingItem } from '@veltra/orders/rows/TradingItem'

/** After these the order was as before, or gone. */
const FRUITLESS: readonly FuturesOrderEventType[] = ['OrderCancelled', 'OrderEditRejected', 'OrderRejected']

interface FuturesOrdersHistoryItemProps extends SpacingProps {
  item: FuturesHistoryOrder
  closedTime: Date
}

/** What has become of a futures order; a press opens it. */
export const FuturesOrdersHistoryItem = memo(
  ({ item, closedTime, ...spacingProps }: FuturesOrdersHistoryItemProps) => {
    const { t } = useTranslation()
    const { navigate } = useNavigation()
    const market = useParameterizedSelector(futureInstrumentSelector, { symbol: item.tradeable })
    const [baseName = '', quote = ''] = (market?.pair ?? parseSymbol(item.tradeable).pair).split('/')
    const base = getInverseCommonAssetName(baseName)
    const size = useOrderSize({
      pair: `${base}/${quote}`,
      size: new NumberValue(item.quantity).add(item.filled).toString(),
    })
    const prices = useAmountFormatter(quote, { minDecimals: 0, maxDecimals: market?.priceDecimals })
    const { status, isTraded } = useFuturesOutcome(item)
    // A stop order without a limit waits for its stop price.
    const price = [item.limitPrice, item.stopPrice].find(it => Number(it) > 0)
    const type = item.orderType === 'Liquidation' ? 'liquidation' : 'market'
    const side = item.direction === 'Buy' ? 'buy' : 'sell'

    return (
      <TradingItem
        base={base}
        quote={quote}
        baseSuffix={market?.marketDescription}
        side={side}
        sideText={t(`OrderDetail.direction.${side}`)}
        size={size}
        price={price && prices.format(price)}
        orderType={price ? undefined : t(`OrderDetail.orderType.${type}`)}
        date={useRowDate(closedTime.getTime() / 1000)}
        value={status}
        isDimmed={!isTraded && FRUITLESS.includes(item.event)}
        spacingProps={onlySpacing(spacingProps)}
        onPress={() => {
          trackEvent('Open history order details', { product: 'futures' })
          navigate(Routes.FuturesHistoricalOrderDetailModal, { orderId: item.id })
        }}
      />
    )
  },
)

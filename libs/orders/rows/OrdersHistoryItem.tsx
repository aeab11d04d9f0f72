/*
 * Shows a closed order as a TradingItem row with its size, price, date, status and leverage. The
 * price depends on how the order ended: getClosedOrderPrice picks between the average price, the
 * order's own price and a trigger-with-limit text. Rows are memoised, and a press is tracked
 * before the details open by order ID. Unless the caller says otherwise, a cancelled order with no
 * fill is dimmed.
 */
import { memo } from 'react'
import { useTranslation } from 'react-i18next'
import type { StyleProp, ViewStyle } from 'react-native'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import {
  isTriggerWithLimitPriceOrderType,
  orderListItemTriggerLimitOrderPriceDisplay,
} from '@veltra/app-shared/utils/orders'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { onlySpacing, type SpacingProps } from '@veltra/design/styleUtils'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useRowDate } from '../hooks/useFormattedOrderDate'
import { useOrderSize } from '../hooks/useOrderSize'
import { useTradingBadges } from '../hooks/useTradingBadges'
import type { ClosedOrderWithAssets } from '../order'
import { getOrderStatus } from './orderStatus'
import { TradingItem } from './TradingItem'

/**
 * What the row reads of an order, so callers need not supply the whole of it.
 */
type ShownFields =
  | 'base'
  | 'quote'
  | 'price'
  | 'price2'
  | 'side'
  | 'size'
  | 'percentFill'
  | 'averagePrice'
  | 'status'
  | 'closedTime'
  | 'flags'
  | 'orderId'
  | 'leverage'
  | 'volumeExecuted'

export interface OrdersHistoryItemProps extends Pick<ClosedOrderWithAssets, ShownFields>, SpacingProps {
  /**
   * The order's own field is called type; it is renamed here.
   */
  orderType: ClosedOrderWithAssets['type']
  isTriggered: boolean
  /** Without it, orders that were cancelled before anything was filled are dimmed. */
  isDimmed?: boolean
  style?: StyleProp<ViewStyle>
}

type Prices = Pick<
  OrdersHistoryItemProps,
  'orderType' | 'percentFill' | 'price' | 'price2' | 'averagePrice' | 'isTriggered'
>

/** What was paid, or what the order waited for when it ended. */
const getClosedOrderPrice = (
  { orderType, percentFill, price, price2, averagePrice, isTriggered }: Prices,
  formatter: { format: (value: number) => string },
) => {
  // Exactly 100 is needed, so an order filled to 99.9 still counts as unfilled.
  const isFilled = percentFill === 100
  if (isTriggerWithLimitPriceOrderType(orderType) && !isFilled)
    return orderListItemTriggerLimitOrderPriceDisplay({
      formatter,
      price: price ?? 0,
      price2: price2 ?? 0,
      triggered: isTriggered,
    })
  // A limit order at 100 that filled completely at an average of 99 shows 99; had it stopped at 40
  // per cent, it would show 100. A market order shows its average price either way, and a missing
  // price is formatted as 0.
  return formatter.format((orderType === 'market' || isFilled ? averagePrice : price) ?? 0)
}

/** A closed order in a list; a press opens it. */
export const OrdersHistoryItem = memo(
  ({
    base,
    quote,
    price,
    price2,
    side,
    size,
    orderType,
    percentFill,
    averagePrice,
    status,
    closedTime,
    flags,
    isTriggered,
    orderId,
    leverage,
    volumeExecuted,
    isDimmed = status === 'canceled' && !percentFill,
    style: _style,
    ...spacingProps
  }: OrdersHistoryItemProps) => {
    const { t } = useTranslation()
    const { navigate } = useNavigation()
    const formatter = useParameterizedSelector(AssetPriceFormatter, { base, quote })
    // Orders whose volume is in the quote currency show what was executed in place of their size,
    // or 0 if nothing is given.
    const volume = flags.volumeInQuoteCurrency ? (volumeExecuted ?? 0) : size
    const prices = { orderType, percentFill, price, price2, averagePrice, isTriggered }

    // The closing time is a Date in milliseconds, while useRowDate is given seconds: 1700000000000
    // becomes 1700000000. The hooks inside this JSX must run on each render, so nothing may return
    // before it.
    return (
      <TradingItem
        base={base}
        quote={quote}
        side={side}
        sideText={t(`OrderDetail.direction.${side}`)}
        size={useOrderSize({ pair: `${base}/${quote}`, size: volume })}
        price={getClosedOrderPrice(prices, formatter)}
        date={useRowDate(closedTime.getTime() / 1000)}
        value={getOrderStatus(percentFill, status, t)}
        badges={useTradingBadges({ leverage })}
        isDimmed={isDimmed}
        spacingProps={onlySpacing(spacingProps)}
        testID={addTestID(`Order${t(side)}${getCommonAssetName(base)}`)}
        onPress={() => {
          trackEvent('Open history order details', { product: 'spotMargin' })
          navigate(Routes.HistoricalOrderDetailModal, { orderId })
        }}
      />
    )
  },
)

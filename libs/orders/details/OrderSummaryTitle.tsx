import { camelCase } from 'es-toolkit/string'
import { Trans, useTranslation } from 'react-i18next'
import { View } from 'react-native'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { OrderSide, OrderType, TrailingUnit } from '@veltra/api/enumerations'
import { formatPercentage } from '@veltra/app-shared/formatting/numberFormatter'
import { isTriggerOrderType, isTriggerWithLimitPriceOrderType } from '@veltra/app-shared/utils/orders'
import { Badge } from '@veltra/design/badge'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isSMv2EnabledSelector } from '@veltra/margin/account/selectors'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { isAccepted, type OrderStatus } from '@veltra/order-form/summary/OrderSummaryHeaderIcon'
import { useAmountFormatter } from '@veltra/order-form/useAmountFormatter'
import { useReadOut } from '@veltra/platform/readOut'
import { useTradingBadges } from '../hooks/useTradingBadges'

const TEXTS = 'CreateTrade.OrderConfirmation'

export interface OrderSummaryTitleProps {
  base: string
  quote: string
  orderType: OrderType
  tradeType: OrderSide
  /** In the base asset. */
  amount: number
  price?: number
  price2?: number
  leverage?: number | null
  isFatFingerWarning?: boolean
  orderStatus?: OrderStatus | null
  /** The symbol of a future. */
  instrument?: string
  isIsolated?: boolean
  /** The price is that of the trade. */
  isTraded?: boolean
  trailingStopMaxDeviation?: number
  trailingStopDeviationUnit?: TrailingUnit
}

const isWithoutOrder = (status?: OrderStatus | null) => status === 'unfilled' || status === 'rejected'

const getTitleKey = ({ orderStatus, orderType, tradeType }: OrderSummaryTitleProps) => {
  if (isWithoutOrder(orderStatus)) return `${TEXTS}.successTitle.${orderStatus}`
  if (!isAccepted(orderStatus)) return `Trades.Orders.titles.${tradeType}.${camelCase(orderType)}`
  const isAtMarket = orderType === 'market' || orderType === 'settle-position'
  const kind = orderStatus === 'edited' ? 'edited' : isAtMarket ? 'market' : 'limit'
  return `${TEXTS}.successTitle.${kind}`
}

/** What an order is about: its kind, size and prices. */
export const OrderSummaryTitle = (props: OrderSummaryTitleProps) => {
  const { base, amount, tradeType, leverage, isFatFingerWarning, orderStatus, isIsolated } = props
  const { t } = useTranslation()
  const instrument = useParameterizedSelector(futureInstrumentSelector, { symbol: props.instrument })
  const formatter = useAmountFormatter(base)
  const badges = useTradingBadges({ leverage, isIsolated })
  const isAlarming =
    isWithoutOrder(orderStatus) || (!isAccepted(orderStatus) && (isFatFingerWarning || tradeType === 'sell'))

  const title = t(getTitleKey(props))
  const isOver = isWithoutOrder(orderStatus) || isAccepted(orderStatus)

  return (
    <Layout spacingTop={6} align="center" testID="OrderSummaryTitle">
      <View {...useReadOut(isOver ? title : undefined)}>
        <Text type="heading3" textAlign="center" tone={isAlarming ? 'negative' : 'positive'}>
          {title}
        </Text>
      </View>
      <Layout horizontal wrap align="center" justify="center">
        <ZimTextDuo
          type="heading2"
          textAlign="center"
          primaryText={formatter.format(amount)}
          secondaryText={[getCommonAssetName(base), instrument?.marketDescription].filter(Boolean).join(' ')}
        />
        {instrument &&
          badges?.map(({ name, tone = 'neutral' }) => (
            <Badge key={name} text={name} size="sm" tone={tone} spacingStart={2} />
          ))}
      </Layout>
      <OrderPrices {...props} />
    </Layout>
  )
}

/** At which price the order trades, and what it waits for. */
const OrderPrices = (props: OrderSummaryTitleProps) => {
  const { base, quote, orderType, price, price2, leverage, isTraded } = props
  const { trailingStopMaxDeviation: offset, trailingStopDeviationUnit: unit } = props
  const { t } = useTranslation()
  const isSMv2Enabled = useSelector(isSMv2EnabledSelector)
  const instrument = useParameterizedSelector(futureInstrumentSelector, { symbol: props.instrument })
  const formatter = useParameterizedSelector(AssetPriceFormatter, {
    base,
    quote,
    numDecimals: instrument?.priceDecimals,
  })
  const currency = getCommonAssetName(quote)
  const hasBothPrices = !isTraded && isTriggerWithLimitPriceOrderType(orderType)
  const sayWith = (key: string, value = 0) => (
    <Trans
      i18nKey={`${TEXTS}.${key}`}
      values={{ leverage }}
      components={[
        <ZimTextDuo
          key="price"
          type="body1"
          primaryText={formatter.format(value)}
          secondaryText={currency}
        />,
      ]}
    />
  )
  const isLeveraged = !isSMv2Enabled && !instrument && !!leverage

  if (orderType === 'trailing-stop' && !isTraded) {
    if (!offset) return null
    const distance =
      unit === 'quote_currency'
        ? `${formatter.format(offset)} ${currency}`
        : formatPercentage(Number(offset), false, true)
    return (
      <Text type="body1" tone="neutral" textAlign="center" spacingTop={2}>
        {t('tradingActivity.orderSummary.withTrailingOffset', { offset: distance })}
      </Text>
    )
  }
  return (
    <>
      <Text type="body1" tone="neutral" textAlign="center">
        {instrument && orderType === 'market' && !isTraded
          ? t(`${TEXTS}.atMarketPrice`)
          : sayWith(isLeveraged ? 'atWithLeverage' : 'at', hasBothPrices ? price2 : price)}
      </Text>
      {isTriggerOrderType(orderType) && price2 !== undefined && !isTraded && (
        <Text type="body1" tone="neutral" textAlign="center">
          {sayWith('headings.willTriggerAt', hasBothPrices ? price : price2)}
        </Text>
      )}
    </>
  )
}

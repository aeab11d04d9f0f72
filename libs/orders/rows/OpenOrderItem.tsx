import { useRoute } from '@react-navigation/native'
import { camelCase } from 'es-toolkit/string'
import { memo, type ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import type { OrderSide } from '@veltra/api/enumerations'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { formatPercentage } from '@veltra/app-shared/formatting'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { trackEvent } from '@veltra/app-shared/tracking'
import {
  isTriggerWithLimitPriceOrderType,
  orderListItemTriggerLimitOrderPriceDisplay,
} from '@veltra/app-shared/utils/orders'
import { addTestID } from '@veltra/common-components/legacy/addTestID'
import { onlySpacing, type SpacingProps } from '@veltra/design/styleUtils'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { isAndroid } from '@veltra/platform/os'
import { useOrderSize } from '../hooks/useOrderSize'
import { useTradeItemLeverageInfo } from '../hooks/useTradeItemLeverageInfo'
import { useTradingBadges } from '../hooks/useTradingBadges'
import { OrderDistance } from './OrderDistance'
import { TradingItem } from './TradingItem'

export interface OpenOrderItemProps extends SpacingProps {
  orderId?: string
  /** Exchange codes with a slash. */
  pair: string
  side: OrderSide
  type: string
  price?: string | number | null
  price2?: string | number | null
  size: string | number
  triggered?: boolean
  leverage?: string | number
  volumeInQuoteCurrency?: boolean
  hasConditionalOrder?: boolean
  instrument?: string
  /** In place of the distance to the market price; null shows neither. */
  percentFill?: number | null
  isShowingFill?: boolean
  unit?: 'quoteCurrency' | 'percent'
  disabled?: boolean
  iconLabel?: ReactNode
  dimmedIcon?: boolean
}

type Order = OpenOrderItemProps & { base: string; quote: string }

const usePriceText = ({ base, quote, instrument, type, price, price2, triggered, unit }: Order) => {
  const numDecimals = useParameterizedSelector(futureInstrumentSelector, {
    symbol: instrument,
  })?.priceDecimals
  const formatter = useParameterizedSelector(AssetPriceFormatter, { base, quote, numDecimals })
  if (unit === 'percent') return formatPercentage(Number(price ?? 0))
  // It has a price once the market has been seen at its best.
  if (type === 'trailing-stop' && !Number(price)) return undefined
  return orderListItemTriggerLimitOrderPriceDisplay({
    formatter,
    price: price ?? 0,
    price2: price2 ?? 0,
    triggered: triggered && isTriggerWithLimitPriceOrderType(type),
  })
}

/** What a press does; nothing for an order that has no id, as the one that follows another. */
const usePresses = ({ orderId, pair, instrument, hasConditionalOrder }: OpenOrderItemProps) => {
  const { name: openedFrom } = useRoute()
  const { navigate } = useNavigation()
  if (!orderId) return {}
  const product = instrument ? 'futures' : 'spotMargin'
  return {
    onPress: () => {
      trackEvent('Open order details', { assetId: pair, product, openedFrom })
      navigate(Routes.OpenOrderDetailModal, { orderId, hasConditionalOrder, isModal: !isAndroid })
    },
    onLongPress: () => {
      trackEvent('Open Long press menu: Open Orders', { product })
      navigate(Routes.OrderActionSheet, { orderId })
    },
  }
}

/** An open order in a list; a press opens it, and a long one what can be done with it. */
export const OpenOrderItem = memo((props: OpenOrderItemProps) => {
  const {
    orderId,
    pair,
    side,
    type,
    price,
    price2,
    size,
    triggered,
    leverage,
    volumeInQuoteCurrency,
    hasConditionalOrder,
    instrument,
    percentFill,
    isShowingFill,
    unit,
    disabled = false,
    iconLabel,
    dimmedIcon,
    ...spacingProps
  } = props
  const { t, i18n } = useTranslation()
  const [base = '', quote = ''] = pair.split('/')
  const order = { ...props, base, quote }
  const { isIsolated, displayLeverage } = useTradeItemLeverageInfo({ instrument, leverage })
  const marketDescription = useParameterizedSelector(futureInstrumentSelector, {
    symbol: instrument,
  })?.marketDescription
  const typeKey = `tradingActivity.shortOrderType.${camelCase(type)}`
  const sideText = t(`OrderDetail.direction.${side}`)

  return (
    <TradingItem
      base={base}
      quote={quote}
      side={side}
      sideText={sideText}
      size={useOrderSize({ pair, size })}
      isSizeInQuote={volumeInQuoteCurrency}
      price={usePriceText(order)}
      unit={unit}
      orderType={i18n.exists(typeKey) ? t(typeKey) : undefined}
      badges={useTradingBadges({ leverage: displayLeverage, isIsolated, hasConditionalOrder })}
      percentage={percentFill}
      distance={
        percentFill === undefined && (
          <OrderDistance {...{ base, quote, instrument, price, price2, triggered }} />
        )
      }
      isShowingFill={isShowingFill}
      marketDescription={marketDescription}
      iconLabel={iconLabel}
      dimmedIcon={dimmedIcon}
      disabled={disabled || !orderId}
      spacingProps={onlySpacing(spacingProps)}
      testID={addTestID(`Order${sideText}${getCommonAssetName(base)}`)}
      {...usePresses(props)}
    />
  )
})

import { camelCase } from 'es-toolkit/string'
import i18next from 'i18next'
import { convertFuturesErrorCodeToTranslationKey } from '@veltra/api/errorCodes/translationKeys'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import { ALREADY_PLACED, OUTCOME_UNKNOWN } from '@veltra/futures/orderForm/constants'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { maskRefId } from '@veltra/orders/maskRefId'
import { isAndroid } from '@veltra/platform/os'

/** Such as "Buy limit BTC Perp @ 60,000.0 USD". */
const describeFuturesOrder = (state: RootState, order: FuturesOrderSummary) => {
  const { base, quote, instrument, tradeType, orderType, price } = order
  const market = futureInstrumentSelector(state, { symbol: instrument })
  const formatter = AssetPriceFormatter(state, { base, quote, numDecimals: market?.priceDecimals })
  // A trailing stop follows the market at a distance.
  const hasPrice = orderType !== 'market' && orderType !== 'trailing-stop'
  const parts = [
    i18next.t(`Trades.Orders.titles.${tradeType}.${camelCase(orderType)}`),
    getCommonAssetName(base),
    market?.marketDescription,
    hasPrice && `@ ${formatter.formatToParts(price).formattedValue} ${quote}`,
  ]
  return parts.filter(Boolean).join(' ')
}

interface OrderToast {
  /** A key of the texts. */
  title: string
  orderId?: string | null
  order: FuturesOrderSummary
  onPress?: () => void
}

export const showFuturesOrderToast = (state: RootState, { title, orderId, order, onPress }: OrderToast) => {
  const reference = maskRefId(orderId)
  ToastService.show({
    title: [i18next.t(title), reference].filter(Boolean).join(': '),
    text: describeFuturesOrder(state, order),
    onPress,
  })
}

/** A press opens the order. */
export const showFuturesOrderCreated = (
  state: RootState,
  order: FuturesOrderSummary,
  orderId: string | null,
) =>
  showFuturesOrderToast(state, {
    title: 'CreateTrade.OrderConfirmation.orderCreatedAlert',
    orderId,
    order,
    onPress: () => {
      if (orderId) {
        navigationService.navigate(Routes.OpenOrderDetailModal, { orderId, isModal: !isAndroid })
      }
    },
  })

/** An order that the exchange has already, or of which nobody knows yet how it stands, has not failed. */
const NO_FAILURES = {
  [OUTCOME_UNKNOWN]: { title: 'CreateFuturesTrade.outcomeUnknown', tone: 'warning' },
  [ALREADY_PLACED]: { title: 'CreateTrade.OrderConfirmation.successTitle.repeated', tone: 'info' },
} as const

const isNoFailure = (error: string): error is keyof typeof NO_FAILURES => error in NO_FAILURES

export const describeFailure = (error: string, texts: { title: string; unknown: string }) => {
  const { title, tone } = isNoFailure(error)
    ? NO_FAILURES[error]
    : ({ title: texts.title, tone: 'negative' } as const)
  const message = error === OUTCOME_UNKNOWN ? texts.unknown : convertFuturesErrorCodeToTranslationKey(error)
  return { title: i18next.t(title), message: i18next.t(message), tone }
}

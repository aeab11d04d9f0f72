import { camelCase } from 'es-toolkit/string'
import i18next from 'i18next'
import { convertFuturesErrorCodeToTranslationKey } from '@veltra/api/errorCodes/translationKeys'
import { getCommonAssetName } from '@veltra/app-shared/assetNames'
import { AssetPriceFormatter } from '@veltra/app-shared/formatting'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import { OUTCOME_UNKNOWN } from '@veltra/futures/orderForm/constants'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { maskRefId } from '@veltra/orders/maskRefId'

/** Such as "Buy limit BTC Perp @ 60,000.0 USD". */
const describeFuturesOrder = (state: RootState, order: FuturesOrderSummary) => {
  const { base, quote, instrument, tradeType, orderType, price } = order
  const market = futureInstrumentSelector(state, { symbol: instrument })
  const formatter = AssetPriceFormatter(state, { base, quote, numDecimals: market?.priceDecimals })
  const parts = [
    i18next.t(`Trades.Orders.titles.${tradeType}.${camelCase(orderType)}`),
    getCommonAssetName(base),
    market?.marketDescription,
    orderType !== 'market' && `@ ${formatter.formatToParts(price).formattedValue} ${quote}`,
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

/** An order of which nobody knows yet whether it stands has not failed. */
export const showFuturesOrderError = (title: string, error: string) =>
  ToastService.show({
    title: error === OUTCOME_UNKNOWN ? i18next.t('CreateFuturesTrade.outcomeUnknown') : title,
    text: i18next.t(convertFuturesErrorCodeToTranslationKey(error)),
    tone: error === OUTCOME_UNKNOWN ? 'warning' : 'negative',
  })

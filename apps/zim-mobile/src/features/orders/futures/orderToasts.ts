import { camelCase } from 'es-toolkit/string'
import i18next from 'i18next'
import type { Store } from 'redux'
import { getApiErrorCode } from '@veltra/api/errorCodes/getApiErrorCode'
import { findReason } from '@veltra/api/errorCodes/translateApiErrorCode'
import { convertFuturesErrorCodeToTranslationKey } from '@veltra/api/errorCodes/translationKeys'
import { getCommonAssetName } from '@veltra/api/assetNames'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import { getErrorKey } from '@veltra/futures/api/getErrorKey'
import { submitFuturesEditOrder } from '@veltra/futures/editOrder/actions'
import { submitFuturesOrder } from '@veltra/futures/orderForm/actions'
import type { PlacedFuturesOrder } from '@veltra/futures/orderForm/reviewedOrder'
import type { FuturesOrderSummary } from '@veltra/futures/orderForm/summary'
import { AssetPriceFormatter } from '@veltra/market-data/formatting/selectors'
import { futureInstrumentSelector } from '@veltra/market-data/futures'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { isUnfilled, type OrderOutcome } from '@veltra/order-form/outcome'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { isOrderFuturesOrderSelector } from '@veltra/orders/cancelling/selectors'
import { maskRefId } from '@veltra/orders/maskRefId'
import { showDialog } from '@veltra/platform/dialogs'
import { isAndroid } from '@veltra/platform/os'
import { describeTaken } from '../ticket/orderToasts'

type AppStore = Pick<Store<RootState>, 'getState'>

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

/** What still waits can be changed there; the history tells the rest. */
const openOrder = ({ orderId }: OrderOutcome, state: RootState) => {
  if (isOrderFuturesOrderSelector(state, { orderId })) {
    navigationService.navigate(Routes.OpenOrderDetailModal, { orderId, isModal: !isAndroid })
  } else navigationService.navigate(Routes.HistoryNavigator, { tab: 'futuresOrders' })
}

const CONFIRMATION = 'CreateTrade.OrderConfirmation'

const UNFILLED = {
  title: `${CONFIRMATION}.orderCanceledAlert`,
  text: `${CONFIRMATION}.foundNothing`,
  tone: 'warning',
} as const
const TEXTS = {
  [TradingActionContext.CREATE]: {
    accepted: `${CONFIRMATION}.orderCreatedAlert`,
    refused: 'Shared.error',
    about: submitFuturesOrder.type,
  },
  [TradingActionContext.EDIT]: {
    accepted: `${CONFIRMATION}.orderEditedAlert`,
    refused: 'EditFuturesTrade.errors.editOrderTitle',
    about: submitFuturesEditOrder.type,
  },
} as const

const showAccepted = ({ getState }: AppStore, { order, outcome }: PlacedFuturesOrder, title: string) => {
  const state = getState()
  // It may trade while the notice stands there.
  const onPress = () => openOrder(outcome, getState())
  if (isUnfilled(outcome)) {
    const texts = { title: i18next.t(UNFILLED.title), text: i18next.t(UNFILLED.text) }
    return ToastService.show({ ...texts, tone: UNFILLED.tone, onPress })
  }
  ToastService.show({
    title: [i18next.t(title), maskRefId(outcome.orderId)].filter(Boolean).join(': '),
    text: describeTaken({ outcome, description: describeFuturesOrder(state, order) }, order, state),
    onPress,
  })
}

/** What stands in front of the venue refuses in its own way, such as too many requests. */
const explainRefusal = (error: unknown) => {
  const key = getErrorKey(error)
  const reason = key === 'GENERIC' ? findReason(getApiErrorCode(error)) : undefined
  return reason ?? i18next.t(convertFuturesErrorCodeToTranslationKey(key))
}

/** The venue refuses what can't trade at once, and its user has asked for just that. */
const isUnfilledAtOnce = (error: unknown) => getErrorKey(error) === 'IOC_WOULD_NOT_EXECUTE'

const chooseTitle = (end: Extract<MoneyEnd, { error: unknown }>, context: TradingActionContext) => {
  if (end.name === 'unknown') return 'CreateFuturesTrade.outcomeUnknown'
  return isUnfilledAtOnce(end.error) ? UNFILLED.title : TEXTS[context].refused
}

/** Why a new or a changed order wasn't taken. One of which nobody knows yet how it stands has not failed. */
export const showFuturesOrderFailure = (state: RootState, end: MoneyEnd, context: TradingActionContext) => {
  if (!('error' in end)) return
  const isUnknown = end.name === 'unknown'
  // A new one is looked for, and the search tells of it.
  if (isUnknown && context === TradingActionContext.CREATE) return
  const title = i18next.t(chooseTitle(end, context))
  const text = isUnknown ? i18next.t('EditFuturesTrade.errors.outcomeUnknown') : explainRefusal(end.error)
  // An open order may trade as it was; only who trades without confirmations isn't held up.
  if (context === TradingActionContext.EDIT && !skipOrderConfirmationSelector(state)) {
    return void showDialog({ title, message: text, buttons: [{ text: i18next.t('Shared.ok') }] })
  }
  ToastService.show({
    title,
    text,
    tone: isUnknown || isUnfilledAtOnce(end.error) ? 'warning' : 'negative',
    about: TEXTS[context].about,
  })
}

/** Tells how a new or a changed order has ended to who doesn't see it in a review. */
export const showFuturesOrderEnd = (
  store: AppStore,
  end: MoneyEnd<PlacedFuturesOrder>,
  context: TradingActionContext,
) => {
  if (end.name === 'accepted') showAccepted(store, end.result, TEXTS[context].accepted)
  else showFuturesOrderFailure(store.getState(), end, context)
}

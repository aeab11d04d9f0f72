import i18next from 'i18next'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { openInDeviceBrowser } from '@veltra/app-shared/openInDeviceBrowser'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import type { RootState } from '@veltra/framework/state'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import { skipOrderConfirmationSelector } from '@veltra/order-form/draft/selectors'
import { isUnfilled } from '@veltra/order-form/outcome'
import { showDialog } from '@veltra/platform/dialogs'
import { describePlacedOrder, type TradedMarket } from '../describeTrade'
import { getRefusalMessage } from '../form/refusal'
import { editOrder } from './actions'
import { explainEditRefusal, type EditRefusal } from './refusals'

const TEXTS = 'CreateTrade.OrderConfirmation'

export const showOrderChanged = (placed: PlacedOrder, order: TradedMarket, state: RootState) =>
  isUnfilled(placed.outcome)
    ? ToastService.show({
        title: i18next.t(`${TEXTS}.orderCanceledAlert`),
        text: i18next.t(`${TEXTS}.foundNothing`),
        tone: 'warning',
      })
    : ToastService.show({
        title: i18next.t(`${TEXTS}.orderEditedAlert`),
        text: describePlacedOrder(placed, order, state),
      })

/** In a toast to who trades without confirmations, else in a dialog: the open order may trade as it was. */
const showFailure = (refusal: EditRefusal, order: TradedMarket, state: RootState) => {
  const { title, message, link } = explainEditRefusal(refusal, order, state)
  const openLink = () => link && void openInDeviceBrowser(link.url)
  if (skipOrderConfirmationSelector(state)) {
    return ToastService.show({
      title,
      text: message,
      tone: 'negative',
      about: editOrder.type,
      onPress: openLink,
    })
  }
  const buttons = [
    { text: i18next.t('Shared.ok') },
    ...(link ? [{ text: link.text, onPress: openLink }] : []),
  ]
  void showDialog({ title, message, buttons })
}

/**
 * Tells how the change of an order has ended to who doesn't see it in a review. One of which nobody knows how it has ended is
 * looked for, and the search tells of it.
 */
export const showEditEnd = (end: MoneyEnd<PlacedOrder>, order: TradedMarket, state: RootState) => {
  if (end.name === 'accepted') showOrderChanged(end.result, order, state)
  if (end.name === 'refused') {
    const reason = findReason(getApiErrorCode(end.error))
    showFailure({ code: getRefusalMessage(end.error) || 'Generic', reason }, order, state)
  }
}

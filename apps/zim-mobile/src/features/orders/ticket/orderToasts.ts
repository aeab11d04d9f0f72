import i18next from 'i18next'
import { API_BM_LIMIT_EXCEEDED } from '@veltra/api/errorCodes/codes'
import { translateApiErrorCode } from '@veltra/api/errorCodes/translateApiErrorCode'
import { ToastService } from '@veltra/common-components/toast/ToastService'
import { navigationService, navigatorRef } from '@veltra/navigation/navigationService'
import type { CreateOrderCallbacks } from '@veltra/order-form/draft/actions'
import { prettifyOrderSubmissionDescription } from '@veltra/orders/prettifyOrderSubmissionDescription'

export const showOrderPlaced: CreateOrderCallbacks['onCreated'] = (description, order, acceptedAs) => {
  if (acceptedAs === 'unfilled') {
    return ToastService.show({
      title: i18next.t('CreateTrade.OrderConfirmation.orderCanceledAlert'),
      text: i18next.t('CreateTrade.OrderConfirmation.foundNothing'),
      tone: 'warning',
    })
  }
  if (acceptedAs === 'repeated') {
    return ToastService.show({
      title: i18next.t('CreateTrade.OrderConfirmation.successTitle.repeated'),
      text: i18next.t('FuturesOrderErrors.DUPLICATE_CLIENT_ORDER_ID'),
      tone: 'info',
    })
  }
  const suffix = order.leverage ? 'withLeverage' : 'noLeverage'
  ToastService.show({
    title: i18next.t('CreateTrade.OrderConfirmation.orderCreatedAlert'),
    text: i18next.t(`CreateTrade.OrderConfirmation.orderSubmissionSuffixMessages.${suffix}`, {
      message: prettifyOrderSubmissionDescription(description),
    }),
    onPress: () => {
      if (navigatorRef.canGoBack()) navigationService.popToTop()
    },
  })
}

/** For an order whose screen is gone, so that nobody can ask the user to confirm it. */
export const showLimitExceeded = () =>
  ToastService.show({
    title: i18next.t('Shared.error'),
    text: translateApiErrorCode(API_BM_LIMIT_EXCEEDED),
    tone: 'negative',
  })

/** For an edit; of a new order it is told by whoever has sent it. */
export const showCodeRefused = () => {
  const error = 'Errors.General_Permission_denied_2FA_authentication_failed'
  ToastService.show({
    title: i18next.t(`${error}.title`),
    text: i18next.t(`${error}.message`),
    tone: 'negative',
  })
}

import i18next from 'i18next'
import { ToastService } from '@veltra/common-components/toast'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { prettifyOrderSubmissionDescription } from '../prettifyOrderSubmissionDescription'

/** In the exchange's words, why it closed an order. */
export const INSUFFICIENT_MARGIN_REASON = 'Insufficient margin'

/** Takes back what the feed has told once the history, which knows each order, tells of the same ones. */
export const TOLD_BY_FEED = 'closedForMargin'

const showNotice = (name: 'singleOrder' | 'bundled', values: Record<string, unknown>, about?: string) =>
  new Promise<void>(resolve => {
    const key = `Notifications.InsufficientMargin.${name}`
    ToastService.show({
      title: i18next.t(`${key}.title`, values),
      text: i18next.t(`${key}.description`, values),
      tone: 'negative',
      about,
      onPress: () => navigationService.navigate(Routes.HistoryNavigator, { tab: 'orders' }),
      onDismiss: resolve,
    })
  })

/** Resolves when the notice is gone. */
export const showSingleOrderInsufficientMarginToast = (orderDescription: string) =>
  showNotice('singleOrder', { message: prettifyOrderSubmissionDescription(orderDescription) })
export const showBundledOrderInsufficientMarginToast = (ordersCount: number, about?: string) =>
  showNotice('bundled', { ordersCount, count: ordersCount }, about)

import { useStore } from 'react-redux'
import type { MoneyEnd, Tell } from '@veltra/api/createMoneyEpic'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import type { RootState } from '@veltra/framework/state'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { suitabilityLimitConfirmationStatusSelector } from '@veltra/order-form/draft/selectors'
import { editOrder } from '@veltra/orders/edit/actions'
import type { EditedOrderParams } from '../routes'

/** Sends the edit that was reviewed. Who leaves the confirmation meanwhile still learns how it ended. */
export const useSendEdit = (
  edited: EditedOrderParams | undefined,
  reviewed: TradeDetails | undefined,
  tellElsewhere: Tell<PlacedOrder>,
) => {
  const { getState } = useStore<RootState>()
  const request = useMoneyRequest(tellElsewhere)
  return async (code?: string): Promise<MoneyEnd<PlacedOrder>> => {
    if (!edited || !reviewed) return { name: 'busy' }
    const isConfirmed = suitabilityLimitConfirmationStatusSelector(getState()) === 'confirmed'
    const { base, quote, tradeType } = reviewed
    const change = {
      txid: edited.orderId,
      otp: code,
      pair: base + quote,
      volume: edited.amount,
      price: edited.price,
      price2: edited.price2,
      post_only: edited.post_only,
      display_volume: edited.displayVolume,
      skip_regional_checks: isConfirmed || undefined,
    }
    const end = await request(tell => editOrder(change, { base, quote, tradeType }, tell))
    if (end.name === 'accepted') trackEvent('Edit Order: Edit Success', { product: 'spotMargin' })
    return end
  }
}

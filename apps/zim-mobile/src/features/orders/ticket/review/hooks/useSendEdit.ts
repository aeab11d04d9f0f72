import { useStore } from 'react-redux'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useMoneyRequest } from '@veltra/common-components/hooks/useMoneyRequest'
import type { RootState } from '@veltra/framework/state'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import type { PlacedOrder } from '@veltra/order-form/draft/actions'
import type { TradeDetails } from '@veltra/order-form/draft/TradeDetails'
import { suitabilityLimitConfirmationStatusSelector } from '@veltra/order-form/draft/selectors'
import { editOrder } from '@veltra/orders/edit/actions'
import { showEditEnd } from '@veltra/orders/edit/notices'
import { explainRefusal } from '@veltra/orders/form/refusal'
import type { EditedOrderParams } from '../routes'
import type { Outcomes } from './outcomes'

/** Sends the edit that was reviewed. Who leaves the confirmation meanwhile still learns how it ended. */
export const useSendEdit = (
  edited: EditedOrderParams | undefined,
  reviewed: TradeDetails | undefined,
  outcomes: Outcomes,
) => {
  const { getState } = useStore<RootState>()
  const leaveOrder = useLeaveScreen(2)
  const tellEnd = (end: MoneyEnd<PlacedOrder>) => {
    if (reviewed) showEditEnd(end, reviewed, getState())
  }
  const request = useMoneyRequest(tellEnd)

  return async (code?: string) => {
    if (!edited || !reviewed) return
    const isConfirmed = suitabilityLimitConfirmationStatusSelector(getState()) === 'confirmed'
    const change = {
      txid: edited.orderId,
      otp: code,
      pair: reviewed.base + reviewed.quote,
      volume: edited.amount,
      price: edited.price,
      price2: edited.price2,
      post_only: edited.post_only,
      display_volume: edited.displayVolume,
      skip_regional_checks: isConfirmed || undefined,
    }
    const end = await request(tell => editOrder(change, tell))
    if (end.name === 'accepted') {
      trackEvent('Edit Order: Edit Success', { product: 'spotMargin' })
      return outcomes.onAccepted(end.result)
    }
    if (end.name === 'busy') return outcomes.onBusy()
    const refusal = end.name === 'refused' ? explainRefusal(end.error).name : undefined
    if (refusal === 'code') return outcomes.onCodeRefused()
    if (refusal === 'suitability') return outcomes.onLimitExceeded()
    tellEnd(end)
    // The list of orders tells whether another one has taken the place of the edited one.
    if (end.name === 'unknown') leaveOrder()
    else outcomes.onFailed()
  }
}

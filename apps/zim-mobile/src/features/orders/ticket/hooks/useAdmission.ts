import { useEffect, useState } from 'react'
import { useStore } from 'react-redux'
import type { RootState } from '@veltra/framework/state'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { useKycTradeNavigation } from '@veltra/onboarding/useKycTradeNavigation'
import { sideFormPurposeSelector } from '@veltra/order-form/draft/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/** Whether the ticket opens for the order that ends a position. */
const isClosing = (state: RootState) =>
  !!state.futuresCreateOrder.closingForm || sideFormPurposeSelector(state) === 'closing'

/**
 * Whether the ticket may open for this user. Who has something to answer or to wait for before the next trade is led there
 * instead, whichever way they have come, but nobody is kept in a position. A ticket that is open stays so.
 */
export const useAdmission = (isRequested: boolean) => {
  const { dispatch, getState } = useStore<RootState>()
  const { isTradingBlocked, navigateToKycFlow } = useKycTradeNavigation()
  const [isAdmitted, setIsAdmitted] = useState(false)

  const decide = useEffectEvent(() => {
    const isAllowed = isRequested && (isClosing(getState()) || !isTradingBlocked())
    setIsAdmitted(isAllowed)
    // Another market below may have a ticket of its own, which has decided already.
    if (!isRequested || isAllowed || !showTradeTicketSelector(getState())) return
    dispatch(setShowTradeTicket(false))
    navigateToKycFlow()
  })
  useEffect(() => decide(), [isRequested])
  return isRequested && isAdmitted
}

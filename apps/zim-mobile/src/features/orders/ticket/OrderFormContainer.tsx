import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { setShowTradeTicket } from '@veltra/market-data/assetPairDetails/actions'
import { showTradeTicketSelector } from '@veltra/market-data/assetPairDetails/fields'
import { isAndroid } from '@veltra/platform/os'
import { BaseOrderForm } from './BaseOrderForm'
import { useAdmission } from './hooks/useAdmission'
import { useCurrentPair } from './hooks/useCurrentPair'
import { useLeaveClosingOrder } from './hooks/useLeaveClosingOrder'

/** The order ticket over an open market, for as long as somebody asks for it. */
export const OrderFormContainer = () => {
  const dispatch = useDispatch()
  const isRequested = useSelector(showTradeTicketSelector)
  const isAdmitted = useAdmission(isRequested)
  const isCurrentPair = useCurrentPair()
  useLeaveClosingOrder()
  // A ticket that comes together with its screen lets the screen be drawn first.
  const [isReady, setIsReady] = useState(isAndroid || !isRequested)
  useEffect(() => {
    if (isReady || !isRequested) return undefined
    const frame = requestAnimationFrame(() => setIsReady(true))
    return () => cancelAnimationFrame(frame)
  }, [isReady, isRequested])

  const dismiss = () => {
    trackEvent('Order Form - Close')
    dispatch(setShowTradeTicket(false))
  }
  return isAdmitted && isReady && isCurrentPair ? <BaseOrderForm onDismiss={dismiss} /> : null
}

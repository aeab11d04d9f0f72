import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { setSuitabilityLimitConfirmationStatus } from '@veltra/order-form/draft/actions'
import { suitabilityLimitConfirmationStatusSelector } from '@veltra/order-form/draft/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

interface Answers {
  /** What is sent now carries the confirmation. */
  onConfirmed: () => void
  onCanceled: () => void
}

/**
 * Asks the user about an order that exceeds what suits them. Several flows lie over one another and all see the answer: it
 * belongs to the one that has asked.
 */
export const useSuitabilityQuestion = ({ onConfirmed, onCanceled }: Answers) => {
  const dispatch = useDispatch()
  const isAsking = useRef(false)
  const answer = useSelector(suitabilityLimitConfirmationStatusSelector)

  const take = useEffectEvent(() => {
    if (!isAsking.current) return
    isAsking.current = false
    if (answer === 'confirmed') return onConfirmed()
    dispatch(setSuitabilityLimitConfirmationStatus(null))
    onCanceled()
  })
  useEffect(() => {
    if (answer) take()
  }, [answer])

  return (params?: { isModal: true }) => {
    isAsking.current = true
    dispatch(setSuitabilityLimitConfirmationStatus(null))
    navigationService.navigate(Routes.OrderSuitabilityLimitExceededPanel, params)
  }
}

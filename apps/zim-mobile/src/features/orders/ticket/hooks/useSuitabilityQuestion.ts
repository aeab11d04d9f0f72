import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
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
  const { navigate } = useNavigation()
  const whenInFront = useWhenInFront()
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

  /** False when nobody is there to be asked. */
  return async (params?: { isModal: true }) => {
    isAsking.current = true
    dispatch(setSuitabilityLimitConfirmationStatus(null))
    // The exchange may answer while the user looks at something else.
    if (!(await whenInFront())) return false
    navigate(Routes.OrderSuitabilityLimitExceededPanel, params)
    return true
  }
}

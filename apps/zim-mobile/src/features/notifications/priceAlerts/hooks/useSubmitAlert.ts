import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import {
  createPriceAlert,
  editPriceAlert,
  setCreateAlertError,
  setEditAlertError,
} from '@veltra/notifications/priceAlerts/formActions'
import { alertFormSelector } from '@veltra/notifications/priceAlerts/formSelectors'
import { formattedPairName } from '@veltra/notifications/priceAlerts/priceAlertItem'

/** Sends the form. Alerts that are reactivated elsewhere use the same state, so only the answer to the own press counts. */
export const useSubmitAlert = () => {
  const dispatch = useDispatch()
  const { isEditting = false, alertToEditId } = useParams<Routes.CreateAlertPanel>()
  const form = useSelector(alertFormSelector)
  const [isSent, setIsSent] = useState(false)
  const [isCreated, setIsCreated] = useState(false)

  const forgetError = useConstCallback(() => {
    dispatch(setCreateAlertError(null))
    dispatch(setEditAlertError(null))
  })
  // It was about the market before.
  useEffect(() => forgetError(), [forgetError, form.selectedAsset, form.instrument])

  const submit = (price: NumberValue) => {
    forgetError()
    const { selectedAsset, predicate, instrument } = form
    const pairName = formattedPairName({ pairName: selectedAsset, action: 'create' })
    setIsSent(true)
    if (isEditting && alertToEditId !== undefined) {
      dispatch(editPriceAlert(alertToEditId, predicate, price.toString(), pairName, instrument))
      return
    }
    const onSuccess = () => {
      setIsCreated(true)
      trackEvent('Price alert created', { assetId: pairName, trigger: predicate, price })
    }
    dispatch(createPriceAlert({ pairName, predicate, price: price.toString(), instrument, onSuccess }))
  }
  return {
    submit,
    error: isSent ? form.error : undefined,
    forgetError,
    isLoading: isSent && form.isLoading,
    isSuccess: isEditting ? isSent && form.isSuccess : isCreated,
  }
}

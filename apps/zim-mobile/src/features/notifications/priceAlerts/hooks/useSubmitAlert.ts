import { useEffect, useState } from 'react'
import { useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useConstCallback } from '@veltra/design/hooks'
import type { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import {
  createPriceAlert,
  editPriceAlert,
  setCreateAlertError,
  setEditAlertError,
} from '@veltra/notifications/priceAlerts/formActions'
import { alertFormSelector } from '@veltra/notifications/priceAlerts/formSelectors'
import { formattedPairName } from '@veltra/notifications/priceAlerts/priceAlertItem'
import { showAlertFailure } from '@veltra/notifications/priceAlerts/showAlertFailure'

const getMarket = ({ selectedAsset, instrument }: ReturnType<typeof alertFormSelector>) =>
  [selectedAsset, instrument].join()

/**
 * Sends the form. Alerts that are reactivated elsewhere use the same state, so only the answer to the own press counts, and
 * only for the market that it was about.
 */
export const useSubmitAlert = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { isEditting = false, alertToEditId } = useParams<Routes.CreateAlertPanel>()
  const form = useSelector(alertFormSelector)
  const market = getMarket(form)
  const [sentFor, setSentFor] = useState<string>()
  const [createdFor, setCreatedFor] = useState<string>()
  const isSent = sentFor === market
  const { isInFront } = useNavigation()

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
    // Whoever has chosen another market meanwhile, or left the panel, wouldn't see it there.
    const onError = (code: string) => {
      const isShown = isInFront() && getMarket(alertFormSelector(getState())) === market
      const { type } = isEditting ? editPriceAlert : createPriceAlert
      if (!isShown) showAlertFailure(type, code, pairName)
    }
    setSentFor(market)
    if (isEditting && alertToEditId !== undefined) {
      dispatch(editPriceAlert(alertToEditId, predicate, price.toString(), pairName, instrument, onError))
      return
    }
    const onSuccess = () => {
      setCreatedFor(market)
      trackEvent('Price alert created', { assetId: pairName, trigger: predicate, price })
    }
    dispatch(
      createPriceAlert({ pairName, predicate, price: price.toString(), instrument, onSuccess, onError }),
    )
  }
  return {
    submit,
    error: isSent ? form.error : undefined,
    forgetError,
    isLoading: sentFor !== undefined && form.isLoading,
    isSuccess: isEditting ? isSent && form.isSuccess : createdFor === market,
  }
}

import { useLayoutEffect, useState } from 'react'
import { useStore } from 'react-redux'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { resetPriceAlertForm, setAlertForm } from '@veltra/notifications/priceAlerts/formActions'
import { panelSelectedAssetSelector } from '@veltra/notifications/priceAlerts/formSelectors'
import { alertPriceDecimalsSelector } from '@veltra/notifications/priceAlerts/priceDecimals'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

/**
 * Puts what the route names into the form, and tells when it is there. The form keeps market, condition and price of the
 * last alert, and the outcome of one that was reactivated.
 */
export const useFilledForm = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { initialAsset, initialPrice, initialPredicate, instrument } = useParams<Routes.CreateAlertPanel>()
  const [isFilled, setIsFilled] = useState(false)

  const fill = useEffectEvent(() => {
    dispatch(resetPriceAlertForm())
    const asset = initialAsset ?? panelSelectedAssetSelector(getState())
    const [base = '', quote = ''] = asset.split('/')
    const toPrice = (price: string) =>
      new NumberValue(price, alertPriceDecimalsSelector(getState(), { base, quote, instrument, price }))
    dispatch(
      setAlertForm({
        asset,
        predicate: initialPredicate,
        price: initialPrice ? toPrice(initialPrice) : undefined,
        instrument: instrument ?? null,
      }),
    )
    setIsFilled(true)
  })
  useLayoutEffect(() => {
    fill()
    return () => void dispatch(resetPriceAlertForm())
  }, [dispatch])
  return isFilled
}

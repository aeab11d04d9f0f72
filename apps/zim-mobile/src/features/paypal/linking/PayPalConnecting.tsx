import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { PayPalSvg } from '@veltra/common-components/brand-marks'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import type { RootState } from '@veltra/framework/state'
import { ConnectionView } from '@veltra/funding/components/ConnectionView'
import { linkPayPalAccount, PAYPAL_METHOD } from '@veltra/funding/payPal/actions'
import { handlePayPalError } from '@veltra/funding/payPal/errors'
import { PayPalServiceError } from '@veltra/funding/payPal/PayPalServiceError'
import { firstActivePayPalAccountSelector } from '@veltra/funding/payPal/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { usePayPalFailure } from '../hooks/usePayPalFailure'

const accountCountSelector = ({ payPal }: RootState) => payPal.accounts?.length ?? 0

/** PayPal's own window lies over this while the user chooses an account there. */
export const PayPalConnecting = () => {
  const { t } = useTranslation()
  const params = useParams<Routes.PayPalConnecting>()
  const { assetId } = params
  const dispatch = useDispatch()
  const store = useStore<RootState>()
  const { replace, goBack: back } = useNavigation()
  const whenInFront = useWhenInFront()
  useBlockScreenWhileLoading(true)

  usePayPalFailure('link', error => {
    if (error instanceof PayPalServiceError && error.isCancelled) return back()
    trackEvent('Paypal: Error', { error, assetId })
    handlePayPalError(error, 'linking', (title, description, action) =>
      replace(Routes.PayPalError, { assetId, title, description, action }),
    )
  })

  useEffect(() => {
    // Somebody who gets here once more, by a browser's way forward, needs no second account.
    if (firstActivePayPalAccountSelector(store.getState())) return
    dispatch(linkPayPalAccount({ asset: assetId, method: PAYPAL_METHOD }))
  }, [dispatch, store, assetId])

  const hasActive = useSelector(firstActivePayPalAccountSelector) !== undefined
  const count = useSelector(accountCountSelector)
  const [countBefore] = useState(count)
  // Nothing leads back from here, so nobody waits for PayPal or us to check an account that is linked already.
  const isLinked = hasActive || count > countBefore
  const goOn = useEffectEvent(async () => {
    trackEvent('Paypal: Wallet connected', { ...params })
    if (await whenInFront()) replace(Routes.PayPalConnectionFinishing, params)
  })
  useEffect(() => {
    if (isLinked) void goOn()
  }, [isLinked])

  return (
    <ConnectionView
      logo={<PayPalSvg size={56} />}
      title={t('Funding.connectingBank')}
      text={t('Funding.paypal.connectAccount')}
      description={t('Funding.paypal.veltraUsesPayPal')}
    />
  )
}

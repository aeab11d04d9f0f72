import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { PayPalSvg } from '@veltra/common-components/brand-marks'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { createLoadingSelector } from '@veltra/framework/loading'
import { ConnectionView } from '@veltra/funding/components/ConnectionView'
import { loadAssetDepositMethods } from '@veltra/funding/deposits/actions'
import { firstActivePayPalAccountSelector } from '@veltra/funding/payPal/selectors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const SHORTEST_STAY_MS = 1000

const isLoadingSelector = createLoadingSelector(loadAssetDepositMethods)

/** Leads on to the amount, from the account that has just been linked. */
export const PayPalConnectionFinishing = () => {
  const { t } = useTranslation()
  const { assetId } = useParams<Routes.PayPalConnectionFinishing>()
  const dispatch = useDispatch()
  const { replace, goBack: back } = useNavigation()
  const whenInFront = useWhenInFront()
  const accountId = useSelector(firstActivePayPalAccountSelector)?.account_id
  const isLoading = useSelector(isLoadingSelector)
  const [isReady, setReady] = useState(false)
  const [isReloaded, setReloaded] = useState(false)
  useBlockScreenWhileLoading(true)

  useEffect(() => {
    const timer = setTimeout(setReady, SHORTEST_STAY_MS, true)
    return () => clearTimeout(timer)
  }, [accountId])

  /** Null when none can be found. */
  const linked = accountId ?? (isReloaded && !isLoading ? null : undefined)
  const goOn = useEffectEvent(async () => {
    if (linked === undefined) {
      if (isReloaded) return
      // What was asked before the account was linked, but answered after it, doesn't know the account.
      dispatch(loadAssetDepositMethods(assetId, true))
      return setReloaded(true)
    }
    if (!(await whenInFront())) return
    if (linked) replace(Routes.PayPalInputAmount, { assetId, accountId: linked })
    else back()
  })
  useEffect(() => {
    if (isReady) void goOn()
  }, [isReady, linked])

  return (
    <ConnectionView
      logo={<PayPalSvg size={56} />}
      title={t('Funding.finishingConnection')}
      text={t('Funding.paypal.veltraUsesPayPal')}
      waiting={t('Shared.finishing')}
    />
  )
}

/*
 * Prepares a bank payment from the screen's parameters and reports the link token once it arrives.
 * The returned function only dispatches the request; the answer comes back through the state,
 * where an effect notices the new token and calls onSuccess.
 */
import { useEffect, useRef } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { buildConfig } from '@veltra/framework/buildConfig'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { device } from '@veltra/platform/device'
import { isAndroid } from '@veltra/platform/os'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { loadPlaidLinkToken } from './actions'
import { plaidEUDepositAddressSelector, plaidLinkTokenSelector } from './selectors'

interface Payment {
  isSepaInstant: boolean
  onSuccess: (linkToken: string) => void
}

/**
 * The way from the bank's page back into the app: Android is told the package name, other
 * platforms a redirect address.
 */
const WAY_BACK = isAndroid
  ? { android_package_name: device.bundleId }
  : { redirect_uri: buildConfig.PLAID_REDIRECT_URL }

/** Gives what prepares the payment that the screen's parameters describe, with a one-time code where one is needed. */
export const useHandlePlaidLinkToken = ({ isSepaInstant, onSuccess }: Payment) => {
  const dispatch = useDispatch()
  const { amount, institutionId, assetId } = useParams<Routes.PlaidConfirmation>()
  const method = useSelector(plaidEUDepositAddressSelector)?.name ?? 'Plaid'
  const linkToken = useSelector(plaidLinkTokenSelector)

  // One that is left of an earlier payment is no answer to this one.
  const known = useRef(linkToken)
  // Calls the latest onSuccess without making it a dependency, so a new callback on each render
  // doesn't run the effect again.
  const tell = useEffectEvent(onSuccess)
  useEffect(() => {
    if (!linkToken || linkToken === known.current) return
    // Noted before the call, so the same token is reported only once.
    known.current = linkToken
    tell(linkToken)
  }, [linkToken])

  return (otp?: string) =>
    void dispatch(
      loadPlaidLinkToken({
        method,
        amount: String(new NumberValue(amount)),
        institution_id: institutionId,
        asset: assetId,
        language: 'en',
        is_instant_sepa: isSepaInstant,
        ...(otp && { otp }),
        ...WAY_BACK,
      }),
    )
}

import { useDispatch } from 'react-redux'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import { loadPlaidLinkToken, resetPlaidLinkToken } from '@veltra/funding/plaidEU/actions'
import { useHandlePlaidConfirmation } from '@veltra/funding/plaidEU/useHandlePlaidConfirmation'
import { useHandlePlaidLinkToken } from '@veltra/funding/plaidEU/useHandlePlaidLinkToken'
import { useHandlePlaidLinkTokenErrors } from '@veltra/funding/plaidEU/useHandlePlaidLinkTokenErrors'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { usePaymentTracking } from '../usePaymentTracking'
import { PlaidConfirmationView } from './PlaidConfirmationView'
import { usePaymentDetails } from './usePaymentDetails'

const openTerms = () => void openInAppBrowser('plaidTerms').catch(recordError)

/** The last look at a payment before the user approves it at the bank. */
export const PlaidConfirmation = () => {
  const dispatch = useDispatch()
  const { navigate, goBack } = useNavigation()
  const whenInFront = useWhenInFront()
  const params = useParams<Routes.PlaidConfirmation>()
  const { amount, assetId, isSepaInstant = false } = params
  const infoList = usePaymentDetails(params)
  const tracked = usePaymentTracking()

  const isLoading = useParameterizedSelector(loadingActionSelector, loadPlaidLinkToken.type)
  useBlockScreenWhileLoading(isLoading)
  const { swipeRef } = useHandlePlaidConfirmation({ isLoading })
  const preparePayment = useHandlePlaidLinkToken({
    isSepaInstant,
    onSuccess: async () => {
      if (await whenInFront()) navigate(Routes.PlaidLoading, { ...params, infoList })
    },
  })
  useHandlePlaidLinkTokenErrors()
  // What comes later must not begin the payment of the next review.
  useUnmount(() => dispatch(resetPlaidLinkToken()))

  return (
    <PlaidConfirmationView
      amount={amount}
      assetId={assetId}
      infoList={infoList}
      isConfirmLoading={isLoading}
      onBack={() => {
        trackEvent('Plaid: Review cancel', tracked)
        goBack()
      }}
      onConfirm={() => {
        trackEvent('Plaid: Review confirmation', tracked)
        preparePayment()
      }}
      onPoweredByPlaidPress={() => navigate(Routes.WhatIsPlaid)}
      onTermsPress={openTerms}
      swipeRef={swipeRef}
    />
  )
}

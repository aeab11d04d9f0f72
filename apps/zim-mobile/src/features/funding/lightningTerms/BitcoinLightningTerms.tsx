import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { FundingMode } from '@veltra/funding/fundingMode'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { setBitcoinLightningAgreement } from '@veltra/user-account/agreements'
import { BitcoinLightningTermsView } from './BitcoinLightningTermsView'

/** What applies to Bitcoin over Lightning. Back from the next step does not lead here again. */
export const BitcoinLightningTerms = () => {
  const { type } = useParams<Routes.BitcoinLightningTerms>()
  const dispatch = useDispatch()
  const { replace, goBack } = useNavigation()

  const decline = () => {
    trackEvent('Bitcoin Lightning ToS Declined')
    goBack()
  }
  const accept = () => {
    trackEvent('Bitcoin Lightning ToS Accepted')
    dispatch(setBitcoinLightningAgreement(true))
    if (type === FundingMode.Deposit) replace(Routes.BitcoinLightningInputAmount)
    if (type === FundingMode.Withdraw) replace(Routes.NewBitcoinLightningRequest, {})
  }
  return <BitcoinLightningTermsView onBack={decline} onAcceptTermsPress={accept} />
}

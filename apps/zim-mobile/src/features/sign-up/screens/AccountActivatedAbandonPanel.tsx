import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { navigationService } from '@veltra/navigation/navigationService'
import type { Routes } from '@veltra/navigation/Routes'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'
import { useParams } from '@veltra/navigation/useParams'
import { useVerificationNavigation } from '@veltra/onboarding/useVerificationNavigation'
import { LeavePanel } from '../components/LeavePanel'

/** Asks whether the new user wants to be verified now or later. */
export const AccountActivatedAbandonPanel = () => {
  const { goBackTo } = useParams<Routes.AccountActivatedAbandonPanel>()
  const sheet = useBottomSheetRef()
  const closeFlow = useLeaveFlow()
  const { navigateToTheNextScreen } = useVerificationNavigation()

  const verify = async () => {
    trackEvent('Onboarding - Activate activated: Begin verification')
    await sheet.current?.dismiss()
    navigateToTheNextScreen()
  }
  const verifyLater = async () => {
    trackEvent('Onboarding - Activate activated: Verify later')
    await sheet.current?.dismiss()
    if (goBackTo) navigationService.navigate(goBackTo as Routes.Root)
    else closeFlow()
  }
  return (
    <LeavePanel
      sheet={sheet}
      texts="ONBOARDING.ACCOUNT_ACTIVATED.ABANDON_PANEL"
      onGoOn={verify}
      onLeave={verifyLater}
    />
  )
}

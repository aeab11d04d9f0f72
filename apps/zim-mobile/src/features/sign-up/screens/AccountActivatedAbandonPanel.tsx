import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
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

  const verify = () => {
    trackEvent('Onboarding - Activate activated: Begin verification')
    sheet.current?.leadOn(navigateToTheNextScreen)
  }
  const verifyLater = () => {
    trackEvent('Onboarding - Activate activated: Verify later')
    if (goBackTo) sheet.current?.leadTo(goBackTo as Routes.Root)
    else sheet.current?.leadOn(closeFlow)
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

import { useDispatch } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBottomSheetRef } from '@veltra/common-components/bottom-sheet'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'
import { usePreviousRouteName } from '@veltra/navigation/usePreviousRouteName'
import { resetAccountCreation } from '@veltra/onboarding/state/accountActions'
import { LeavePanel } from '../components/LeavePanel'

/** Asks whether the user gives up the new account, with all that they have typed. */
export const CreateAccountAbandonPanel = () => {
  const dispatch = useDispatch()
  const currentScreen = usePreviousRouteName()
  const sheet = useBottomSheetRef()
  const closeFlow = useLeaveFlow()

  const stay = () => {
    trackEvent('Onboarding - Create account abandon: No', { currentScreen })
    void sheet.current?.dismiss()
  }
  const leave = () => {
    trackEvent('Onboarding - Create account abandon: Yes', { currentScreen })
    dispatch(resetAccountCreation())
    sheet.current?.leadOn(closeFlow)
  }
  return <LeavePanel sheet={sheet} texts="ONBOARDING.ABANDON_PANEL" onGoOn={stay} onLeave={leave} />
}

import { goInTurn } from '@veltra/navigation/goInSteps'
import { navigatorRef } from '@veltra/navigation/navigationService'
import { useLeaveFlow } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from './configuration'
import { isInSignUp } from './signUp/isInSignUp'

/** Leads out of the verification, to where the user came from. */
export const useLeaveVerification = () => {
  const { navigate } = useNavigation()
  const closeFlow = useLeaveFlow()
  return () =>
    goInTurn(navigatorRef, closeFlow, () => {
      // Who has just opened an account isn't asked once more whether to verify it.
      if (isInSignUp()) navigate(config.homeScreen)
    })
}

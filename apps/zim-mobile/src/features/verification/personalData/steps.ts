import { useSelector } from 'react-redux'
import { useAskOnce } from '@veltra/navigation/useAskOnce'
import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { firstVerificationScreenSelector } from '@veltra/onboarding/state/flagSelectors'

/** What the user is asked, by what comes first. What else the exchange wants to know follows the address. */
const ORDERS = {
  OnboardingPhoneNumber: [
    'OnboardingPhoneNumber',
    'OnboardingName',
    'OnboardingDateOfBirth',
    'OnboardingAddress',
  ],
  OnboardingName: ['OnboardingName', 'OnboardingDateOfBirth', 'OnboardingPhoneNumber', 'OnboardingAddress'],
} as const

type Step = (typeof ORDERS)[keyof typeof ORDERS][number]

/** Gives what leads from a step to the one after it. */
export const useNextStep = (step: Exclude<Step, 'OnboardingAddress'>) => {
  const { navigate } = useNavigation()
  // A browser's forward button would pass over what was changed in the step before.
  useAskOnce(!useIsFirstScreen())
  const order = ORDERS[useSelector(firstVerificationScreenSelector)]
  return () => navigate(order[order.indexOf(step as never) + 1] ?? 'OnboardingAddress')
}

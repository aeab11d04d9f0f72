import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { VerificationNews } from './VerificationNews'

/** What the user has told was enough. */
export const ExpressVerificationSuccess = () => {
  const { replace } = useNavigation()
  const fund = () => replace(Routes.Funding, { type: 'deposit' })
  return <VerificationNews name="SUCCESS" picture="checkMark" onPress={fund} />
}

/** The exchange needs the whole social security number. */
export const ExpressVerificationFailed = () => {
  const { replace } = useNavigation()
  const tellMore = () =>
    replace(Routes.Onboarding, { screen: 'OnboardingSSN', params: { requiresOccupation: false } })
  return <VerificationNews name="FAILED" picture="warning" onPress={tellMore} />
}

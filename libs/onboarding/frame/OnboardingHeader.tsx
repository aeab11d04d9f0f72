import { Screen } from '@veltra/design/screen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import '../routes'
import type { ProgressSection } from './sections'

export interface OnboardingHeaderProps {
  intlPrefix: string
  section?: ProgressSection
  showBackButton: boolean
  showCloseButton: boolean
}

/** Leads back, and out of the onboarding once the user has confirmed that. */
export const OnboardingHeader = ({
  intlPrefix,
  section,
  showBackButton,
  showCloseButton,
}: OnboardingHeaderProps) => {
  const { navigate, goBack, canGoBack } = useNavigation()
  const close = () => {
    if (section === 'CREATE_ACCOUNT') navigate('CreateAccountAbandonPanel')
    else if (section) navigate('VerificationAbandonPanel', { intlPrefix, section })
  }
  return (
    <Screen.NavBar
      onBack={showBackButton && canGoBack() ? goBack : undefined}
      onClose={showCloseButton ? close : undefined}
    />
  )
}

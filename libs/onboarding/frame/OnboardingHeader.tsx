import { useRoute } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { TopBanners } from '@veltra/common-components/banners/TopBanners'
import { Layout } from '@veltra/design/layout'
import { NavBar } from '@veltra/design/nav-bar'
import { ProgressBar } from '@veltra/design/progress'
import { Screen } from '@veltra/design/screen'
import { useIsFirstScreen } from '@veltra/navigation/useIsFirstScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import '../routes'
import type { ProgressSection } from './sections'
import { useSteps } from './useSteps'

export interface OnboardingHeaderProps {
  intlPrefix: string
  section?: ProgressSection
  showBackButton: boolean
  showCloseButton: boolean
  /** The controls stay where they are, and lead nowhere. */
  isBusy?: boolean
}

/** Where people in the United Kingdom have to read of the risks before they open an account. */
const WITH_UK_BANNER = ['OnboardingEmail', 'OnboardingUsername', 'OnboardingPassword', 'OnboardingCountry']
const UK_BANNER = ['uk-regulatory'] as const

const Progress = ({ intlPrefix, section }: Pick<OnboardingHeaderProps, 'intlPrefix' | 'section'>) => {
  const { t } = useTranslation()
  const { currentStepNumber: step, totalStepsCount: total } = useSteps({ intlPrefix, section })
  if (!step || !total) return null
  return (
    <Layout flex spacingHorizontal={5}>
      <ProgressBar
        min={0}
        max={total}
        value={step}
        accessibilityLabel={t('ONBOARDING.PROGRESS', { step, total })}
      />
    </Layout>
  )
}

/** Shows how far the user has come, and leads back, or out of the onboarding once the user has confirmed that. */
export const OnboardingHeader = ({
  intlPrefix,
  section,
  showBackButton,
  showCloseButton,
  isBusy = false,
}: OnboardingHeaderProps) => {
  const { navigate, goBack } = useNavigation()
  const { name } = useRoute()
  const isFirst = useIsFirstScreen()
  const canGoBack = showBackButton && !isFirst

  const close = () => {
    if (isBusy) return
    dismissKeyboard()
    if (section === 'CREATE_ACCOUNT') navigate('CreateAccountAbandonPanel')
    else if (section) navigate('VerificationAbandonPanel', { intlPrefix, section })
  }
  useAndroidBackButton(() => {
    if (canGoBack && !isBusy) return false
    if (showCloseButton) close()
    return true
  })
  return (
    <Screen.NavBar
      onBack={canGoBack ? () => !isBusy && goBack() : undefined}
      onClose={showCloseButton ? close : undefined}
      headerCenter={<Progress intlPrefix={intlPrefix} section={section} />}
    >
      {WITH_UK_BANNER.includes(name) && (
        <NavBar.Top>
          <TopBanners extraBanners={UK_BANNER} />
        </NavBar.Top>
      )}
    </Screen.NavBar>
  )
}

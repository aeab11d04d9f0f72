import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import {
  nativeOnboardingEnabledSelector,
  signUpUrlParamsSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { recordError } from '@veltra/app-shared/recordError'
import { CircleIcon } from '@veltra/design/circle-icon'
import { User } from '@veltra/design/icons/User'
import { UserPlus } from '@veltra/design/icons/UserPlus'
import { recordView } from '@veltra/navigation/recordView'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'

export const CreateAccountSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const isOpenedInApp = useSelector(nativeOnboardingEnabledSelector)
  const campaign = useSelector(signUpUrlParamsSelector)

  const signUp = () => {
    if (isOpenedInApp) return navigate(Routes.OnboardingSignUp, { screen: 'OnboardingEmail' })
    recordView('Account screen -> Create Account')
    openInAppBrowser('signUp', campaign).catch(recordError)
  }
  return (
    <AccountSectionItem left={<CircleIcon icon={UserPlus} />} title={t('Shared.sign-up')} onPress={signUp} />
  )
}

export const LoginSectionItem = () => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  return (
    <AccountSectionItem
      isLastItem
      left={<CircleIcon icon={User} />}
      title={t('Shared.login')}
      onPress={() => navigate(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn })}
    />
  )
}

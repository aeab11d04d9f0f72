import { useSelector } from 'react-redux'
import { nativeOnboardingEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { recordError } from '@veltra/app-shared/recordError'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { trackEvent } from '@veltra/app-shared/tracking'
import { recordView } from '@veltra/navigation/recordView'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'

/** The ways back in for who has forgotten the password or the username: in the app where it can, else on the site. */
export const useForgotten = () => {
  const { navigate } = useNavigation()
  const isNative = useSelector(nativeOnboardingEnabledSelector)

  const openPage = (view: string, page: 'forgotPassword' | 'forgotUsername') => {
    recordView(view)
    openInAppBrowser(page).catch(recordError)
  }
  return {
    onForgotPassword: () => {
      if (!isNative) return openPage('Forgot Password', 'forgotPassword')
      trackEvent('Onboarding - Sign in: Forgot password')
      navigate(Routes.SignInForgotPassword)
    },
    onForgotUsername: () => {
      if (!isNative) return openPage('Forgot Username', 'forgotUsername')
      trackEvent('Onboarding - Sign in: Forgot username')
      navigate(Routes.SignInForgotUsername)
    },
  }
}

import { useSelector } from 'react-redux'
import {
  nativeOnboardingEnabledSelector,
  signUpUrlParamsSelector,
} from '@veltra/app-shared/flags/featureSelectors'
import { useAndroidBackButton } from '@veltra/app-shared/hooks/useAndroidBackButton'
import { recordError } from '@veltra/app-shared/recordError'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { resetRoot } from '@veltra/navigation/navigationService'
import { recordView } from '@veltra/navigation/recordView'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { accountCreatedDateSelector } from '@veltra/onboarding/state/accountSelectors'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'

const PENDING = 'Onboarding - Activate account - Resume activation screen'

const startAt = (name: Routes, screen: string) =>
  resetRoot({ index: 0, routes: [{ name, params: { screen } }] })

/** The ways into the app. Who has opened an account here that still waits for its code is led to that first. */
export const useWelcome = () => {
  const isNative = useSelector(nativeOnboardingEnabledSelector)
  const isPending = !!useSelector(accountCreatedDateSelector)
  const campaign = useSelector(signUpUrlParamsSelector)
  const { navigate, closeFlow: leave } = useNavigation()
  const openSignUp = (screen: 'OnboardingEmail' | 'OnboardingVerifyEmail') =>
    navigate(Routes.OnboardingSignUp, { screen })

  const explore = () => {
    if (isNative) trackEvent('Onboarding - Welcome: Explore app')
    leave()
  }
  useAndroidBackButton(() => {
    explore()
    return true
  })

  return {
    isPending,
    explore,
    createAccount: () => {
      if (!isNative) {
        recordView('Auth Start Create Account')
        openInAppBrowser('signUp', campaign).catch(recordError)
      } else if (isPending) {
        trackEvent(`${PENDING} - Activate your account button: Tap`)
        openSignUp('OnboardingVerifyEmail')
      } else {
        trackEvent('Onboarding - Welcome: Create Account')
        startAt(Routes.OnboardingSignUp, 'OnboardingEmail')
      }
    },
    signIn: () => {
      if (isNative && isPending) {
        trackEvent(`${PENDING} - Start over button: Tap`)
        openSignUp('OnboardingEmail')
      } else {
        trackEvent('Onboarding - Welcome: Sign in')
        startAt(Routes.Login, Routes.AuthUsernamePasswordSignIn)
      }
    },
  }
}

export type Welcome = ReturnType<typeof useWelcome>

import { useNavigationState } from '@react-navigation/native'
import { useEffect } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { isAppReadySelector } from '@veltra/app-shared/appShared'
import { featureFlagsHaveLoadedSelector } from '@veltra/app-shared/flags/selectors'
import { STORAGE_KEY_USER_HAS_SEEN_FUNDING_SPLASH } from '@veltra/app-shared/storageKeys'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import type { RootState } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import { getCurrentNavigationRoute } from '@veltra/navigation/routeHelpers'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useOpenKycFlow } from '@veltra/onboarding/useStartKycFlowNavigation'
import {
  kycFlowReadySelector,
  nonDismissedLegalFlowSelector,
  nonDismissedRemediationFlowSelector,
} from '@veltra/onboarding/state/kycFlowSelectors'
import { showPasscodeScreenSelector } from '@veltra/authentication/zimAuth'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useRegulatoryDynamicContent } from '../../features/dynamic-content/hooks/useRegulatoryDynamicContent'
import { hasLedgersEntriesSelector } from '@veltra/portfolio/ledger/selectors'
import { updateFirstTimeSignInFlow, type FirstTimeSignInStep } from '@veltra/app-shared/appState/actions'
import {
  firstTimeSignInFlowSelector,
  isCreatePasscodeScreenVisibleSelector,
} from '@veltra/app-shared/appState/selectors'
import { getSelectorSnapshot } from '../store/store'
import { FIRST_TIME_SIGN_IN_STEPS } from './firstTimeSignInSteps'

/** A navigator's state is unknown until it first changes: until then the one around it names the screen. */
const MARKETS_HOME = new Set<string | undefined>([
  Routes.Root,
  Routes.Main,
  Routes.Markets,
  Routes.MarketsNavigation,
])

/** The user is in, and everything that decides about the prompts is known. */
const hasSettled = (state: RootState) =>
  isAppReadySelector(state) &&
  featureFlagsHaveLoadedSelector(state) &&
  !showPasscodeScreenSelector(state) &&
  isAuthenticatedSelector(state) &&
  isCreatePasscodeScreenVisibleSelector(state) &&
  hasLedgersEntriesSelector(state) !== null &&
  kycFlowReadySelector(state)

const useStepScreens = () => {
  const { navigate } = useNavigation()
  const openKycFlow = useOpenKycFlow()
  const legalFlow = useSelector(nonDismissedLegalFlowSelector)
  const kycFlow = useSelector(nonDismissedRemediationFlowSelector)
  return {
    // Alone: questions that nobody can answer now would take the place of the terms, and come up again for ever.
    kycLegal: () => openKycFlow({ legalFlow }),
    kycQuestionnaire: () => openKycFlow({ legalFlow, kycFlow, displayContextScreen: true }),
    pushNotifications: () => navigate(Routes.EnablePushNotificationsPanel, { isBlocked: false }),
    fundingSplash: () => {
      navigate(Routes.Funding, { screen: Routes.FundNewVerifiedAccount })
      syncStorageService.set(STORAGE_KEY_USER_HAS_SEEN_FUNDING_SPLASH, true)
    },
  }
}

/** Shows the prompts after a sign-in one at a time, each time the user is on the markets home. */
export const FirstTimeSignInFlow = () => {
  const dispatch = useDispatch()
  const screens = useStepScreens()
  const step = useSelector(firstTimeSignInFlowSelector)
  const isSettled = useSelector(hasSettled)
  const { regulatoryDynamicContentItems, isReady } = useRegulatoryDynamicContent()
  const route = useNavigationState(state => getCurrentNavigationRoute(state)?.name)
  const isDue = isSettled && isReady && regulatoryDynamicContentItems.length === 0 && MARKETS_HOME.has(route)

  const run = useEffectEvent((current: FirstTimeSignInStep) => {
    if (current === 'end') return
    const { isPending, next } = FIRST_TIME_SIGN_IN_STEPS[current]
    if (getSelectorSnapshot(isPending)) screens[current]()
    else dispatch(updateFirstTimeSignInFlow(next))
  })

  useEffect(() => {
    if (isDue) run(step)
  }, [isDue, step])
  return null
}
